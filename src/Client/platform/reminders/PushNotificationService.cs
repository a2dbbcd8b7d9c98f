using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Reminds the player while the window is minimised. The game stands still then, so background tasks wait for the time of each reminder and show it
/// as a notification of the desktop. The notifications are removed when the player returns.
/// </summary>
public sealed class PushNotificationService : CV_Singleton_SceneUnit<PushNotificationService>
{
    // The notifications since the window was minimised. The background tasks add to this list, so it is locked for each use.
    readonly List<(ePushId Id, Task<bool> IsShown)> _told = [];
    CancellationTokenSource? _away;

    protected override void OnPause(bool paused)
    {
        UnregisterAll();
        if (paused) RegisterAll();
    }

    void RegisterAll()
    {
        if (!CV_Platform.Instance.IsActivePush() || Object.World.Find<DesktopNotices>() is not { } notices) return;
        _away = new();
        foreach (var (id, push) in LiveOpsWrapper.Instance.LocalPushes)
        {
            var due = RealClock.Now + (push.PushTime - CV_Time.GetNowUtc());
            string title = LiveOpsWrapper.Title;
            string text = LiveOpsWrapper.TextOf(push);
            var until = _away.Token;
            _ = Task.Run(async () =>
            {
                while (RealClock.Now < due) await Task.Delay(1000, until);       // one long delay would stand still while the computer sleeps
                lock (_told)
                    if (!until.IsCancellationRequested) _told.Add((id, notices.Show(id, title, text)));
            }, until);
        }
    }

    void UnregisterAll()
    {
        lock (_told)
        {
            _away?.Cancel();
            _away = null;
            foreach (var (id, isShown) in _told)
            {
                // What the desktop didn't show stays planned, so LiveOpsWrapper shows it in the window.
                if (isShown is { IsFaulted: true } or { IsCompleted: true, Result: false }) continue;
                LiveOpsWrapper.Instance.UnregisterLocalPush(id);     // or it would be shown once more in the window
                Object.World.Find<DesktopNotices>()?.TakeBack(id);
            }
            _told.Clear();
        }
    }

    protected override void OnDestroy() => _away?.Cancel();
}
