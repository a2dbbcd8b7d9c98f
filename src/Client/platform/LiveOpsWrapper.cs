using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Remembers what the player wants to be reminded of, and when.
public class LiveOpsWrapper : CV_Singleton<LiveOpsWrapper>
{
    public record LocalPushData(string Message, DateTime PushTime);

    readonly Dictionary<ePushId, LocalPushData> _localPushes = [];

    public void RegisterLocalPush(string message, int second, ePushId pushId)
    {
        if (second > 0) _localPushes[pushId] = new(message, CV_Time.GetNowDateTime().AddSeconds(second));
    }

    public void UnregisterLocalPush(ePushId pushId) => _localPushes.Remove(pushId);

    public LocalPushData? GetLocalPushData(ePushId pushId) => _localPushes.GetValueOrDefault(pushId);
}
