using System.Collections;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Reminds the player at a planned time, while the game runs: by a notification of the desktop when another window is in front, and otherwise by the
/// strip of NotifyMessage. Whether the player wants reminders is checked only at that time. Reminders that are still to come when the game ends are
/// kept for its next start.
/// </summary>
public sealed class LiveOpsWrapper : CV_Singleton<LiveOpsWrapper>
{
    const string StoreKey = "LOCAL_PUSHES";

    /// <summary>
    /// The time is in UTC. The message is the full key of a text, and so is the name that is put into it. Kept as keys, both are shown in the
    /// language of that later moment, and a text that one server has sent is never shown to a player of another server.
    /// </summary>
    public record LocalPushData(string Message, DateTime PushTime, string? Name = null);

    readonly Dictionary<ePushId, (LocalPushData Data, Routine Wait)> _localPushes = [];

    public LiveOpsWrapper()
    {
        foreach (var (pushId, push) in CV_Save.LoadStringLocalData<Dictionary<ePushId, LocalPushData>>(StoreKey) ?? [])
            if (push.PushTime > CV_Time.GetNowUtc()) Plan(pushId, push);
    }

    // Called whenever a reminder is planned or cancelled, so that a crash loses nothing. Reminders whose time passes while the game is closed are
    // left out at the next start.
    void Save() => CV_Save.SaveStringLocalData(StoreKey, _localPushes.ToDictionary(push => push.Key, push => push.Value.Data));

    public IEnumerable<(ePushId, LocalPushData)> LocalPushes => _localPushes.Select(push => (push.Key, push.Value.Data));

    public static string Title => CV_Localization.GetText("Title_AppName", eTextCategory.Title);

    public static string TextOf(LocalPushData push) => push.Name == null
        ? CV_Localization.GetText(push.Message, eTextCategory.Null)
        : CV_Localization.Format(push.Message, eTextCategory.Null, CV_Localization.GetText(push.Name, eTextCategory.Null));

    /// <summary>
    /// Plans a reminder in so many seconds, in place of an earlier one with the same id. Most replies of the server plan the one for the hooks
    /// again, so the same reminder at nearly the same time counts as no change.
    /// </summary>
    public void RegisterLocalPush(string message, int second, ePushId pushId, string? name = null)
    {
        const int Same = 2;                              // seconds
        var push = new LocalPushData(message, CV_Time.GetNowUtc().AddSeconds(second), name);
        if (second <= 0) UnregisterLocalPush(pushId);
        else if (GetLocalPushData(pushId) is not { } known
            || (known.Message, known.Name) != (message, name)
            || (known.PushTime - push.PushTime).Duration().TotalSeconds >= Same)
        {
            Drop(pushId);
            Plan(pushId, push);
            Save();
        }
    }

    void Plan(ePushId pushId, LocalPushData push) =>
        _localPushes[pushId] = (push, CV_App.Instance.StartRoutine(Remind(pushId, push)));

    // Waits for a time of the clock instead of counting seconds, as routines stand still while the window is minimised.
    IEnumerator Remind(ePushId pushId, LocalPushData push)
    {
        yield return Wait.Until(() => CV_Time.GetNowUtc() >= push.PushTime);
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
        if (Drop(pushId)) Save();
    }

    bool Drop(ePushId pushId)
    {
        if (!_localPushes.Remove(pushId, out var push)) return false;
        push.Wait.Stop();
        return true;
    }

    public void AllUnregisterLocalPush()
    {
        foreach (var pushId in Enum.GetValues<ePushId>()) Drop(pushId);
        Save();
    }

    public LocalPushData? GetLocalPushData(ePushId pushId) => _localPushes.GetValueOrDefault(pushId).Data;
}
