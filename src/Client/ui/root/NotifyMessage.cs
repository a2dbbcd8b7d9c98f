using System.Collections;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// A strip of text that comes, stays a while and goes by itself. It is inactive while it is hidden, so CV_App runs the routines of notices that come
/// later.
/// </summary>
public sealed class NotifyMessage : View
{
    public enum eNotifyMessageInvokeType { MasterCup_StartBefore, MasterCup_Start, MasterCup_EndBefore, MasterCup_End }

    const float ComingTime = 0.35f, LeavingTime = 0.25f, HiddenAbove = 290;
    static readonly TimeSpan Before = TimeSpan.FromMinutes(10);

    readonly Label textMsg;
    readonly Widget _strip;

    readonly Queue<string> _next = [];
    readonly List<Routine> _masterCup = [];              // the notices about cups that were planned last

    static NotifyCompleteMissionObj Missions => CV_UiManager.Instance.notifyCompleteMissionObj;

    public float duringTime { get; set; } = 4;

    public void Open(string info)
    {
        textMsg.Text = info;
        if (IsInvoking(PlayAniOff)) return;                          // the strip is shown already, and still goes at the time that was set
        if (!Active) _strip.At = new(0, HiddenAbove);
        Active = true;
        Tween.Kill(_strip.Object);
        Tween.LocalY(_strip.Object, 0, ComingTime, Ease.OutBack).Unscaled();
        Invoke(PlayAniOff, MathF.Max(duringTime, CV_Localization.TimeToRead(info)));
    }

    void PlayAniOff()
    {
        Tween.Kill(_strip.Object);
        Tween.LocalY(_strip.Object, HiddenAbove, LeavingTime, Ease.InQuad).Unscaled().OnDone(() =>
        {
            Active = false;
            Missions.AnnounceNext();
            TellNext();
        });
    }

    /// <summary>
    /// Shows a text as soon as the place is free, where finished missions are announced, too. A text that is shown or waiting already isn't repeated.
    /// </summary>
    public void Tell(string info)
    {
        if (!_next.Contains(info) && !(Active && info == textMsg.Text)) _next.Enqueue(info);
        TellNext();
    }

    public void TellNext()
    {
        if (!Active && !Missions.Active && _next.TryDequeue(out string? info)) Open(info);
    }

    // ---- notices that wait for their time ----

    /// <summary>
    /// Plans the notices about the cups: for the end of the running one, or else for the start and the end of the next one. Each comes ten minutes
    /// before, or, when less time is left, at the moment itself.
    /// </summary>
    public void CheckMasterCupNotify()
    {
        var cups = GameIoc.MasterCupViewModel.GetMasterCupListDesc();
        var now = CV_Util.GetNowDateTime();
        foreach (var notice in _masterCup) notice.Stop();
        _masterCup.Clear();
        LiveOpsWrapper.Instance.UnregisterLocalPush(ePushId.MastercupStart);
        var running = GameIoc.MasterCupViewModel.GetNowMasterCupDesc();
        var next = cups.FirstOrDefault(cup => cup.Status == MasterCupStatus.PREPARING);
        if (running == null && next != null)
            Plan(next, next.BeginDate - now, eNotifyMessageInvokeType.MasterCup_StartBefore, eNotifyMessageInvokeType.MasterCup_Start);
        if ((running ?? next) is { } cup)
            Plan(cup, cup.EndDate - now, eNotifyMessageInvokeType.MasterCup_EndBefore, eNotifyMessageInvokeType.MasterCup_End);
        if (next != null)
        {
            LiveOpsWrapper.Instance.RegisterLocalPush(
                "Push/Push_MasterCup_Start",
                (int)(next.BeginDate - now).TotalSeconds,
                ePushId.MastercupStart,
                MasterCupViewController.TitleKeyOf(next.MasterCupType));
        }

        void Plan(MasterCupScheduleDesc cup, TimeSpan span, eNotifyMessageInvokeType before, eNotifyMessageInvokeType at)
        {
            bool isFar = span >= Before;
            var delay = isFar ? span - Before : span;
            if (delay <= TimeSpan.Zero) return;
            _masterCup.Add(CV_App.Instance.StartRoutine(TellLater(cup, isFar ? before : at, CV_Time.GetNowUtc() + delay)));
        }
    }

    // Waits for a time of the clock, as game time can stand still or slow down during a play.
    IEnumerator TellLater(MasterCupScheduleDesc cup, eNotifyMessageInvokeType type, DateTime due)
    {
        yield return Wait.Until(() => CV_Time.GetNowUtc() >= due);
        Tell(CV_Localization.Format(
            $"SystemMessage_MasterCup_{(int)type}", eTextCategory.SystemMessage, MasterCupViewController.TitleOf(cup.MasterCupType)));
    }

    public override void ShowSample() => Open("Receipt has taken somebody's lunch. Again.");
}
