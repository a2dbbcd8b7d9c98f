using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A short scene in which somebody of the harbour recommends something. Players who watch it to the end get the reward.</summary>
public sealed class Popup_HouseVideo : PopupViewController
{
    const float Length = 15;                             // seconds
    static readonly int[] Speakers = [7, 3, 70003];      // who speaks the texts "Advert_1", "Advert_2" and "Advert_3"
    static readonly int[] Moods = [1, 2, 5];             // calm, happy and proud: the speaker's faces, one after the other

    readonly StoryCharacter _speaker;
    readonly Label _title, _line, _seconds;
    readonly Ring _clock;
    readonly Widget _running, _finish;

    Action? _rewarded, _closed;
    int _number, _scene;
    double _end;

    public void Open(Action? rewarded, Action? closed)
    {
        _rewarded = rewarded;
        _closed = closed;
        _end = Time.RealNow + Length;
        // The cook recommends the soup of the player's own boat, so he only appears once he is aboard.
        bool hasCook = GameIoc.PartnerViewModel.IshavePartnerCheck(Speakers[^1]);
        _number = CV_Util.RandomRange(1, hasCook ? Speakers.Length + 1 : Speakers.Length);
        _speaker.Clear();
        _title.Text = CV_Localization.GetText($"Advert_{_number}_Title", eTextCategory.Advert);
        ShowScene(0);
        Count();
    }

    void ShowScene(int scene)
    {
        _scene = scene;
        _speaker.SetData(new(Speakers[_number - 1], Moods[scene], scene == 0 ? "" : "happy"), true);
        _line.Text = CV_Localization.GetText($"Advert_{_number}_{scene + 1}", eTextCategory.Advert);
    }

    protected override void OnUpdate()
    {
        if (IsVisible) Count();
    }

    void Count()
    {
        float left = Math.Max(0, (float)(_end - Time.RealNow));
        int scene = Math.Min((int)((Length - left) / Length * Moods.Length), Moods.Length - 1);
        if (scene != _scene) ShowScene(scene);
        _clock.Value = left / Length;
        _seconds.Text = $"{MathF.Ceiling(left)}";
        (_running.Active, _finish.Active) = (left > 0, left <= 0);
        if (left > 0) return;
        _rewarded?.Invoke();
        _rewarded = null;
    }

    void Close() => FlowNavigationHelper.Pop(this);

    // The caller is told of the end, whether the player watched all of it or left early.
    public override void Hide()
    {
        base.Hide();
        var closed = _closed;
        _rewarded = null;
        _closed = null;
        closed?.Invoke();
    }

    public override void ShowSample() => Open(null, null);
}
