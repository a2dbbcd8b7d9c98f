using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// A strip of text that comes, stays a while and goes by itself. It is inactive meanwhile, and what it is to say later waits on.
public sealed class NotifyMessage : View
{
    public enum eNotifyMessageInvokeType { None = -1, MasterCup_StartBefore, MasterCup_Start, MasterCup_EndBefore, MasterCup_End }

    const float ComingTime = 0.35f, LeavingTime = 0.25f, HiddenAbove = 150;

    readonly Label textMsg;
    readonly Widget _strip;

    public float duringTime { get; set; } = 4;
    public Dictionary<eNotifyMessageInvokeType, string> dicMasterCup { get; } = [];

    public void Open(string info)
    {
        textMsg.Text = info;
        if (IsInvoking(PlayAniOff)) return;                          // it is there; its time runs on
        if (!Active) _strip.At = new(0, HiddenAbove);
        Active = true;
        Tween.Kill(_strip.Object);
        Tween.LocalY(_strip.Object, 0, ComingTime, Ease.OutBack).Unscaled();
        Invoke(PlayAniOff, duringTime);
    }

    void PlayAniOff()
    {
        Tween.Kill(_strip.Object);
        Tween.LocalY(_strip.Object, HiddenAbove, LeavingTime, Ease.InQuad).Unscaled().OnDone(() => Active = false);
    }

    // ---- notices that wait for their time ----

    // Tells of the running cup's end, or else of the next one's start and end: ten minutes before, or in the last ten minutes when it happens.
    public void CheckMasterCupNotify()
    {
        var (cups, now) = (GameIoc.MasterCupViewModel.GetMasterCupListDesc(), CV_Util.GetNowDateTime());
        CancelMasterCup();
        LiveOpsWrapper.Instance.UnregisterLocalPush(ePushId.MastercupStart);
        var (running, next) = (GameIoc.MasterCupViewModel.GetNowMasterCupDesc(), cups.FirstOrDefault(cup => cup.Status == MasterCupStatus.PREPARING));
        if (running == null && next != null) Plan(next.BeginDate - now, eNotifyMessageInvokeType.MasterCup_StartBefore, eNotifyMessageInvokeType.MasterCup_Start);
        if ((running ?? next) is { } cup) Plan(cup.EndDate - now, eNotifyMessageInvokeType.MasterCup_EndBefore, eNotifyMessageInvokeType.MasterCup_End);
        if (next != null) LiveOpsWrapper.Instance.RegisterLocalPush("Push/Push_MasterCup_Start", (int)(next.BeginDate - now).TotalSeconds, ePushId.MastercupStart);

        void Plan(TimeSpan span, eNotifyMessageInvokeType before, eNotifyMessageInvokeType at)
        {
            const int Before = 10;
            var isFar = span.TotalMinutes >= Before;
            var type = isFar ? before : at;
            dicMasterCup[type] = CV_Localization.GetText($"SystemMessage_MasterCup_{(int)type}", eTextCategory.SystemMessage);
            if ((float)span.TotalSeconds - (isFar ? Before * 60 : 0) is var delay and > 0) Invoke(InvokeOf(type), delay);
        }
    }

    void CancelMasterCup()
    {
        for (var type = eNotifyMessageInvokeType.MasterCup_StartBefore; type <= eNotifyMessageInvokeType.MasterCup_End; type++) CancelInvoke(InvokeOf(type));
        dicMasterCup.Clear();
    }

    Action InvokeOf(eNotifyMessageInvokeType type) => type switch
    {
        eNotifyMessageInvokeType.MasterCup_StartBefore => InvokeMasterCup0,
        eNotifyMessageInvokeType.MasterCup_Start => InvokeMasterCup1,
        eNotifyMessageInvokeType.MasterCup_EndBefore => InvokeMasterCup2,
        _ => InvokeMasterCup3
    };

    void InvokeMasterCup0() => OpenMasterCupMsg(eNotifyMessageInvokeType.MasterCup_StartBefore);
    void InvokeMasterCup1() => OpenMasterCupMsg(eNotifyMessageInvokeType.MasterCup_Start);
    void InvokeMasterCup2() => OpenMasterCupMsg(eNotifyMessageInvokeType.MasterCup_EndBefore);
    void InvokeMasterCup3() => OpenMasterCupMsg(eNotifyMessageInvokeType.MasterCup_End);

    void OpenMasterCupMsg(eNotifyMessageInvokeType type)
    {
        if (dicMasterCup.Remove(type, out var text)) Open(text);
    }

    public override void ShowSample() => Open("Receipt has taken somebody's lunch. Again.");
}
