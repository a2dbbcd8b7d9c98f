using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lets the player choose a number, with buttons for one less, one more, the least and the most.</summary>
public sealed class CountStepper : View
{
    const int Least = 1;

    readonly Button _min, _less, _more, _max;
    readonly Label _count;

    int _most;

    public int Value { get; private set; }

    /// <summary>Called with each number that is chosen, also with the one that stands there at first.</summary>
    public Action<int>? Change { get; set; }

    public void Set(int most)
    {
        _most = most;
        Choose(Least);
    }

    void Choose(int count)
    {
        Value = Math.Clamp(count, Least, _most);
        _count.Text = $"{Value}";
        _min.Interactable = _less.Interactable = Value > Least;
        _max.Interactable = _more.Interactable = Value < _most;
        Change?.Invoke(Value);
    }

    void OnStep(int step)
    {
        CV_Sound.Instance.PlayEffect(Contract.CV_Enum.eSound.FX_BT_Tok);
        Choose(Value + step);
    }

    void OnMin() => OnStep(Least - Value);
    void OnMax() => OnStep(_most - Value);

    public override void ShowSample() => Set(12);
}
