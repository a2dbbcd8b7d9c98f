using Brinecast.Engine;

namespace Brinecast.Client;

// A strip of text that comes, stays a while and goes by itself. It is inactive meanwhile, and what it is to say later waits on.
public sealed class NotifyMessage : View
{
    public enum eNotifyMessageInvokeType { None = -1, MasterCup_StartBefore, MasterCup_Start, MasterCup_EndBefore, MasterCup_End }

    const float ComingTime = 0.35f, LeavingTime = 0.25f, HiddenAbove = 150;

    readonly Label textMsg;
    readonly Widget _strip;

    public float duringTime { get; set; } = 4;
    public eNotifyMessageInvokeType invokeType { get; set; }
    public float invokeTime { get; set; }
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

    // Plans the notice of invokeType after invokeTime seconds.
    public void CheckInvoke()
    {
        if (invokeType != eNotifyMessageInvokeType.None && invokeTime > 0) Invoke(InvokeOf(invokeType), invokeTime);
    }

    public void CancelMasterCup()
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
