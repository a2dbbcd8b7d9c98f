using Brinecast.Engine;

namespace Brinecast.Client;

// A message box with a title, for what the framework itself has to ask.
public sealed class SystemPopup : ViewController
{
    readonly Label _title, _explain;
    readonly Button _cancel;
    Action? _okCallback, _cancelCallback;

    public static SystemPopup Spawn() => FlowNavigationHelper.PushSystem<SystemPopup>(nameof(SystemPopup));

    public static WaitForTask<int> Popup(string title, string explain, Action? okCallback) => Spawn().Fill(title, explain, okCallback, null, asks: false);

    public static WaitForTask<int> Popup(string title, string explain, Action? okCallback, Action? cancelCallback) =>
        Spawn().Fill(title, explain, okCallback, cancelCallback, asks: true);

    WaitForTask<int> Fill(string title, string explain, Action? okCallback, Action? cancelCallback, bool asks)
    {
        (_title.Text, _explain.Text, _cancel.Active) = (title, explain, asks);
        (_okCallback, _cancelCallback) = (okCallback, cancelCallback);
        return WaitForRun;
    }

    public void OnClickOk() => Close(_okCallback);
    public void OnClickCancel() => Close(_cancelCallback);

    void Close(Action? then)
    {
        if (!IsVisible) return;
        try { then?.Invoke(); }
        finally { FlowNavigationHelper.Pop(this); }
    }

    public override void OnEnterKey() => OnClickOk();

    public override void OnBackKey()
    {
        if (_cancel.Active) OnClickCancel();
        else OnClickOk();
    }

    public override void ShowSample() => Fill(CV_Localization.GetTextCommon("Common_Notify"), CV_Localization.GetProtocolResult(0), null, null, asks: true);
}
