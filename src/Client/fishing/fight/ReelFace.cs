using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The reel button as the player sees it. It is green and beating when a tap is wanted, and orange otherwise. In a fight it is hidden while the
/// player can only watch.
/// </summary>
public sealed class ReelFace : View
{
    const float BeatsASecond = 4;
    const string Tap = "InGame/InGame_Tap", Hold = "InGame/InGame_Hold", Reel = "InGame/InGame_Reel";

    readonly Button _button;
    readonly Label _word;

    LW_InGame_Ui? _page;

    public void HoldDown() => _button.HoldDown();
    public void LetUp() => _button.LetGo();

    protected override void OnUpdate()
    {
        if ((_page ??= Object.GetComponentInParents<LW_InGame_Ui>()) is not { } page) return;            // the button is shown as a sample
        bool isFighting = page.nowStatus == eInGameStatus.Fighting;
        bool wantsTap = page.nowStatus == eInGameStatus.Cast_pinMove
            || isFighting && page.nowFightingEvent is eFightingEvent.Fever_start or eFightingEvent.RunAway_pinMove;
        // Whoever only taps the reel in a fight keeps the line so slack that hardly anything hits the fish. That can go on for minutes.
        Say(wantsTap ? Tap : page.IsReeling && page.tensionBar.WantsHold ? Hold : Reel);
        _button.Active = wantsTap || page.IsReeling || !isFighting;
        _button.Alpha = wantsTap || isFighting ? 1 : 0.5f;               // until the fish bites there is nothing to reel
        _button.Scale = new(wantsTap ? 1 + 0.07f * MathF.Abs(MathF.Sin((float)Time.Now * BeatsASecond * MathF.PI)) : 1);
    }

    void Say(string word)
    {
        if (word == _word.Key) return;
        _word.Key = word;
        _button.Frame = word == Tap ? "round-green" : "round-orange";
    }

    public override void ShowSample() => Say(Tap);
}
