using System.Collections;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Reminds the player at the right time, while the game runs: by the desktop's notifications when he is busy elsewhere, else by the strip. Those who want
// no reminders get none, but may change their minds until then.
public class LiveOpsWrapper : CV_Singleton<LiveOpsWrapper>
{
    public record LocalPushData(string Message, DateTime PushTime);

    readonly Dictionary<ePushId, (LocalPushData Data, Routine Wait)> _localPushes = [];

    public IEnumerable<(ePushId, LocalPushData)> LocalPushes => _localPushes.Select(push => (push.Key, push.Value.Data));

    public static string Title => CV_Localization.GetText("Title_AppName", eTextCategory.Title);
    public static string TextOf(LocalPushData push) => CV_Localization.GetText(push.Message, eTextCategory.Null);

    // A message that is the full key of a text is told in the language of that moment.
    public void RegisterLocalPush(string message, int second, ePushId pushId)
    {
        UnregisterLocalPush(pushId);
        if (second <= 0) return;
        var push = new LocalPushData(message, CV_Time.GetNowDateTime().AddSeconds(second));
        _localPushes[pushId] = (push, CV_App.Instance.StartRoutine(Remind(pushId, push, second)));
    }

    IEnumerator Remind(ePushId pushId, LocalPushData push, int second)
    {
        var due = CV_Time.GetNowUtc().AddSeconds(second);            // goes on while the window is away
        yield return Wait.Until(() => CV_Time.GetNowUtc() >= due);
        _localPushes.Remove(pushId);
        if (!CV_Platform.Instance.IsActivePush()) yield break;
        if (!Screen.Current.IsInFront && World.Current.Find<DesktopNotices>() is { } notices)
        {
            var told = notices.Show(pushId, Title, TextOf(push));
            yield return told;
            if (told.Result) yield break;
        }
        CV_UiManager.Instance.notifyMessage.Tell(TextOf(push));
    }

    public void UnregisterLocalPush(ePushId pushId)
    {
        if (_localPushes.Remove(pushId, out var push)) push.Wait.Stop();
    }

    public LocalPushData? GetLocalPushData(ePushId pushId) => _localPushes.GetValueOrDefault(pushId).Data;
}
