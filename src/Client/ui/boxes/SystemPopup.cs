/*
 * Both Popup methods lead to Open, which pushes the box, fills it and returns its WaitForRun for a
 * routine to wait on. The two buttons and the back key all end in Answer, which runs the matching
 * callback and closes the box.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A plain, silent box with a title of its own. The game's screens use CV_PopupManager instead.</summary>
public sealed class SystemPopup : ViewController
{
    readonly Label _title, _explain;
    readonly Button _cancel;

    Action? _okCallback, _cancelCallback;

    public static WaitForTask<int> Popup(string title, string explain, Action? okCallback) =>
        Open(title, explain, okCallback, null, canCancel: false);

    public static WaitForTask<int> Popup(string title, string explain, Action? okCallback, Action? cancelCallback) =>
        Open(title, explain, okCallback, cancelCallback, canCancel: true);

    /// <summary>
    /// canCancel is separate from the callback, so a null cancelCallback still shows the cancel
    /// button, which then just closes the box.
    /// </summary>
    static WaitForTask<int> Open(string title, string explain, Action? okCallback, Action? cancelCallback, bool canCancel)
    {
        var box = FlowNavigationHelper.PushSystem<SystemPopup>(nameof(SystemPopup));
        (box._title.Text, box._explain.Text) = (title, explain);
        box._cancel.Active = canCancel;
        (box._okCallback, box._cancelCallback) = (okCallback, cancelCallback);
        return box.WaitForRun;
    }

    void OnClickOk() => Answer(_okCallback);
    void OnClickCancel() => Answer(_cancelCallback);
    /// <summary>
    /// The cancel button's visibility serves as the record of canCancel: without that button the
    /// back key confirms.
    /// </summary>
    public override void OnBackKey() => Answer(_cancel.Active ? _cancelCallback : _okCallback);

    /// <summary>
    /// The callback runs while the box is still open, and the box goes afterwards.
    /// </summary>
    void Answer(Action? callback)
    {
        if (!IsVisible) return;                                      // it is closing already
        callback?.Invoke();
        FlowNavigationHelper.Pop(this);
    }

    public override void ShowSample() => (_title.Text, _explain.Text) = ("Harbour office", "The tide will be a little late today. Wait for it?");
}
