using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lets the player choose a number, with buttons for one less, one more, the least and the most.</summary>
public sealed class CountStepper : View
{
    readonly Button _min, _less, _more, _max;
    readonly Label _count;

    int _least, _most;

    public int Value { get; private set; }

    /// <summary>Called with each number that is chosen, also with the one that stands there at first.</summary>
    public Action<int>? Change { get; set; }

    public void Set(int least, int most)
    {
        (_least, _most) = (least, most);
        Choose(least);
    }

    void Choose(int count)
    {
        Value = Math.Clamp(count, _least, _most);
        _count.Text = $"{Value}";
        _min.Interactable = _less.Interactable = Value > _least;
        _max.Interactable = _more.Interactable = Value < _most;
        Change?.Invoke(Value);
    }

    void OnStep(int step)
    {
        CV_Sound.Instance.PlayEffect(Contract.CV_Enum.eSound.FX_BT_Tok);
        Choose(Value + step);
    }

    void OnMin() => OnStep(_least - Value);
    void OnMax() => OnStep(_most - Value);

    public override void ShowSample() => Set(1, 12);
}
