using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Plays for the player while auto play is on: it casts, keeps the tension between two values and stops the brake's pin. Nobody judges the tension
/// at which it lets go of the reel.
/// </summary>
public sealed class AutoPlayer : Component
{
    float _turnsAt;                                      // the tension at which the reel is let go or held again, chosen by chance each time

    LW_InGame_Ui Page => field ??= GetComponent<LW_InGame_Ui>()!;
    static CV_DataManager Data => CV_DataManager.Instance;
    static float Between(eGlobal from, eGlobal to) => CV_Util.RandomRange(CV_App.Instance.GetGlobal(from), CV_App.Instance.GetGlobal(to));

    /// <summary>Plans the next press. Called whenever the play moves on.</summary>
    public void Follow()
    {
        CancelInvoke();
        if (!Data.CheckAutoPlay()) return;
        if (Page.IsReeling) Turn();
        else if (Page.nowStatus == eInGameStatus.Fighting && Page.nowFightingEvent == eFightingEvent.RunAway_pinMove)
            Invoke(Press, CV_Util.RandomRange(1f, 2f));
        else if (Page.nowStatus == eInGameStatus.Cast_pinMove && Data.autoPlayCastResult == eCastResult.None)
            Invoke(Press, CV_App.Instance.GetGlobal(eGlobal.AUTO_CASTING_TIME));
        else if (Page.nowStatus == eInGameStatus.Cast_ready)
            Page.PressUnattended(Start, 0.1f);
    }

    // Begins the cast. While the player looks at the partner it waits, as the way back from there leads to the ready screen.
    void Start()
    {
        if (Page._partnerViewController.partnerViewStatus != eInGamePartnerViewStatus.Cast_Ready) Follow();
        else if (Data.CheckAutoPlay()) Page.OnBtnStartFishing();
    }

    void Press()
    {
        if (Data.CheckAutoPlay()) Page.PressReel();
    }

    protected override void OnFixedUpdate()
    {
        if (!Data.CheckAutoPlay() || !Page.IsReeling) return;
        var bar = Page.tensionBar;
        if (bar.IsRising ? bar.nowTensionValue >= _turnsAt : bar.nowTensionValue <= _turnsAt) Turn();
    }

    void Turn()
    {
        if (Page.isReelPress) Page.reel.LetGo();
        else Page.PressReel();
        _turnsAt = Page.tensionBar.IsRising
            ? Between(eGlobal.AUTO_HIGH_TENSION_MIN_VALUE, eGlobal.AUTO_HIGH_TENSION_MAX_VALUE)
            : Between(eGlobal.AUTO_LOW_TENSION_MIN_VALUE, eGlobal.AUTO_LOW_TENSION_MAX_VALUE);
    }
}
