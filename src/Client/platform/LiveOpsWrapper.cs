using System.Collections;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Reminds the player at the right time, while the game runs. Those who want no reminders get none, but may change their minds until then.
public class LiveOpsWrapper : CV_Singleton<LiveOpsWrapper>
{
    public record LocalPushData(string Message, DateTime PushTime);

    readonly Dictionary<ePushId, (LocalPushData Data, Routine Wait)> _localPushes = [];

    // A message that is the full key of a text is told in the language of that moment.
    public void RegisterLocalPush(string message, int second, ePushId pushId)
    {
        UnregisterLocalPush(pushId);
        if (second > 0) _localPushes[pushId] = (new(message, CV_Time.GetNowDateTime().AddSeconds(second)), CV_App.Instance.StartRoutine(Remind(pushId, message, second)));
    }

    IEnumerator Remind(ePushId pushId, string message, int second)
    {
        var due = CV_Time.GetNowUtc().AddSeconds(second);            // goes on while the window is away
        yield return Wait.Until(() => CV_Time.GetNowUtc() >= due);
        _localPushes.Remove(pushId);
        if (CV_Platform.Instance.IsActivePush()) CV_UiManager.Instance.notifyMessage.Tell(CV_Localization.GetText(message, eTextCategory.Null));
    }

    public void UnregisterLocalPush(ePushId pushId)
    {
        if (_localPushes.Remove(pushId, out var push)) push.Wait.Stop();
    }

    public LocalPushData? GetLocalPushData(ePushId pushId) => _localPushes.GetValueOrDefault(pushId).Data;
}
