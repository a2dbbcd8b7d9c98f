using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// A minimised window takes no steps, so whatever falls due meanwhile is left with the desktop, and taken back when the player returns.
public sealed class PushNotificationService : CV_Singleton_SceneUnit<PushNotificationService>
{
    readonly List<(ePushId Id, Task<bool> IsShown)> _told = [];      // also what is being told at this moment, by another thread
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
            var (due, title, text, until) = (RealClock.Now + (push.PushTime - CV_Time.GetNowUtc()), LiveOpsWrapper.Title, LiveOpsWrapper.TextOf(push), _away.Token);
            _ = Task.Run(async () =>
            {
                while (RealClock.Now < due) await Task.Delay(1000, until);     // one long delay would stand still while the computer sleeps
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
                if (isShown is { IsFaulted: true } or { IsCompleted: true, Result: false }) continue;  // the strip tells it now
                LiveOpsWrapper.Instance.UnregisterLocalPush(id);     // once is enough
                Object.World.Find<DesktopNotices>()?.TakeBack(id);
            }
            _told.Clear();
        }
    }

    protected override void OnDestroy() => _away?.Cancel();
}
