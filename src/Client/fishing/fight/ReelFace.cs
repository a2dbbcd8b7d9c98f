using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The reel button as the player sees it. It says at each moment what to do with the reel, by its colour, its word and its beat; and at the top, where
// no fish swims, it tells why when the fish is up to something.
public sealed class ReelFace : View
{
    // Beats a second while nobody does what it says.
    sealed record Call(string Word, string Frame, float Beat = 0);

    static readonly Call Reel = new("InGame_Reel", "round-orange"), Hold = new("InGame_Call_Hold", "round-green", 1.5f), LetGo = new("InGame_Call_LetGo", "round-red", 3),
        Gently = new("InGame_Call_Gently", "round-gold", 3), Aim = new("InGame_Call_Perfect", "round-violet", 1), Flip = new("InGame_Call_Reverse", "round-blue", 1),
        Tap = new("InGame_Call_Tap", "round-green", 4);

    readonly Button _button;
    readonly Picture _reel, _eventIcon;
    readonly Label _word, _eventName, _eventInfo;
    readonly Panel _event;

    LW_InGame_Ui? _page;
    Call _call = Reel;
    tb_FishEventListEx? _shown;
    float _beat;

    static FishEventData Fish => CV_DataManager.Instance.fishEventData;

    public void HoldDown() => _button.HoldDown();
    public void LetUp() => _button.LetGo();

    // None while there is nothing to do but to watch.
    Call? Wanted(LW_InGame_Ui page) => (page.nowStatus, page.nowFightingEvent) switch
    {
        (eInGameStatus.Cast_pinMove, _) or (eInGameStatus.Fighting, eFightingEvent.Fever_start or eFightingEvent.RunAway_pinMove) => Tap,
        (eInGameStatus.Fighting, not (eFightingEvent.None or eFightingEvent.RunAway_warning)) => null,
        (eInGameStatus.Fighting, _) when page.fish?.IsDie() == true => Hold,
        (eInGameStatus.Fighting, _) => Fish.fishEventType switch
        {
            eFishEventType.Runaway or eFishEventType.HpRecovery or eFishEventType.Resurrection or eFishEventType.Excitement or eFishEventType.DecreaseDamage_FinalPin => Hold,
            eFishEventType.Jumping or eFishEventType.Hold => LetGo,
            eFishEventType.Angry or eFishEventType.LimitTension => Gently,
            eFishEventType.DecreaseDamage or eFishEventType.ResetCombo => Aim,
            eFishEventType.Reverse => Flip,
            _ => Reel
        },
        _ => Reel
    };

    protected override void OnUpdate()
    {
        if ((_page ??= Object.GetComponentInParents<LW_InGame_Ui>()) is not { } page) return;       // looked at alone
        var call = Wanted(page);
        _button.Active = call != null;
        if (call != null) Say(call);
        Tell(page is { IsReeling: true, partnerTalk.IsSpeaking: false } ? Fish.tbFishEvent : null);
        bool isDone = _call == Hold && page.isReelPress || _call == LetGo && !page.isReelPress;
        _beat = isDone ? 0 : _beat + _call.Beat * Time.Delta;
        _button.Scale = new(1 + 0.07f * MathF.Abs(MathF.Sin(_beat * MathF.PI)));
    }

    void Say(Call call)
    {
        if (call == _call) return;
        (_call, _beat) = (call, 0);
        (_button.Frame, _word.Text) = (call.Frame, CV_Localization.GetText(call.Word, eTextCategory.InGame));
        _reel.Turn = call == Flip ? 180 : 0;
    }

    void Tell(tb_FishEventListEx? row)
    {
        if (row == _shown) return;
        _shown = row;
        _event.Active = row != null;
        if (row == null) return;
        _eventIcon.Source = $"fishEvent_{row.EventType}";
        _eventName.Text = row.GetName();
        _eventInfo.Text = CV_Localization.GetText($"tb_FishEventList_info_{row.Index}", eTextCategory.tb_FishEventList);
        Tween.Kill(_event.Object);
        _event.Scale = new Vector2(0.7f);
        Tween.Scale(_event.Object, 1, 0.3f, Ease.OutBack);
    }

    public override void ShowSample()
    {
        Say(LetGo);
        Tell(tb_FishEventList.Manager.GetItemByIndex(1));
    }
}
