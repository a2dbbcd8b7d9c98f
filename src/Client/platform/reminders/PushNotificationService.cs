using System.Collections.Concurrent;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// A minimised window takes no steps, so whatever falls due meanwhile is left with the desktop, and taken back when the player returns.
public sealed class PushNotificationService : CV_Singleton_SceneUnit<PushNotificationService>
{
    readonly ConcurrentQueue<ePushId> _told = new();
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
            var (wait, title, text, until) = (push.PushTime - CV_Time.GetNowDateTime(), LiveOpsWrapper.Title, LiveOpsWrapper.TextOf(push), _away.Token);
            _ = Task.Run(async () =>
            {
                if (wait > TimeSpan.Zero) await Task.Delay(wait, until);
                if (await notices.Show(id, title, text)) _told.Enqueue(id);
            }, until);
        }
    }

    void UnregisterAll()
    {
        _away?.Cancel();
        _away = null;
        while (_told.TryDequeue(out var id))
        {
            LiveOpsWrapper.Instance.UnregisterLocalPush(id);         // once is enough
            Object.World.Find<DesktopNotices>()?.TakeBack(id);
        }
    }

    protected override void OnDestroy() => _away?.Cancel();
}
