using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The reel button as the player sees it. It is green and beating when a tap is wanted, and orange otherwise. In a fight it is hidden while the
/// player can only watch.
/// </summary>
public sealed class ReelFace : View
{
    const float BeatsASecond = 4;

    readonly Button _button;
    readonly Label _word;

    LW_InGame_Ui? _page;
    bool _wantsTap;

    public void HoldDown() => _button.HoldDown();
    public void LetUp() => _button.LetGo();

    protected override void OnUpdate()
    {
        if ((_page ??= Object.GetComponentInParents<LW_InGame_Ui>()) is not { } page) return;            // the button is shown as a sample
        bool isFighting = page.nowStatus == eInGameStatus.Fighting;
        ShowTap(page.nowStatus == eInGameStatus.Cast_pinMove
            || isFighting && page.nowFightingEvent is eFightingEvent.Fever_start or eFightingEvent.RunAway_pinMove);
        _button.Active = _wantsTap || page.IsReeling || !isFighting;
        _button.Scale = new(_wantsTap ? 1 + 0.07f * MathF.Abs(MathF.Sin((float)Time.Now * BeatsASecond * MathF.PI)) : 1);
    }

    void ShowTap(bool wantsTap)
    {
        if (wantsTap == _wantsTap) return;
        _wantsTap = wantsTap;
        _button.Frame = wantsTap ? "round-green" : "round-orange";
        _word.Key = $"{eTextCategory.InGame}/{(wantsTap ? "InGame_Tap" : "InGame_Reel")}";
    }

    public override void ShowSample() => ShowTap(true);
}
