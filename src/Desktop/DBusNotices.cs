/*
 * Shows and withdraws notifications by calling the notification service on the session bus. Show
 * keeps the number that the desktop answers under the push id. A later Show with the same id sends
 * that number along, so that the desktop replaces the notification, and TakeBack closes it by the
 * same number. When the bus fails, Show answers false, while Close stays silent.
 */
using System.Collections.Concurrent;
using System.Security;
using Brinecast.Client;
using Brinecast.Engine;
using Tmds.DBus.Protocol;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Desktop;

/// <summary>Shows notifications on a Linux desktop, through the session's D-Bus.</summary>
sealed class DBusNotices : DesktopNotices
{
    const string Service = "org.freedesktop.Notifications", Path = "/org/freedesktop/Notifications";
    const int DesktopDecides = -1;                       // leaves it to the desktop how long a notification stays

    readonly ConcurrentDictionary<ePushId, uint> _shown = [];        // the desktop's numbers of the notifications that are shown

    public override async Task<bool> Show(ePushId id, string title, string text)
    {
        try
        {
            // An id without an entry sends 0, which replaces nothing. If the desktop answers 7,
            // the next Show of that id sends 7.
            _shown[id] = await DBusConnection.Session.CallMethodAsync(
                Notify(_shown.GetValueOrDefault(id), title, text), static (Message reply, object? _) => reply.GetBodyReader().ReadUInt32());
            return true;
        }
        catch (Exception e) when (e is DBusExceptionBase or InvalidOperationException)
        {
            Log.Info($"The desktop shows no notifications: {e.Message}");
            return false;
        }
    }

    public override void TakeBack(ePushId id)
    {
        // Nobody awaits Close, so it has to catch the errors of the bus itself.
        if (_shown.TryRemove(id, out uint number)) _ = Close(number);
    }

    static async Task Close(uint number)
    {
        try { await DBusConnection.Session.CallMethodAsync(Closing(number)); }
        catch (Exception e) when (e is DBusExceptionBase or InvalidOperationException) { }           // the notification was gone already
    }

    static MessageBuffer Notify(uint replaced, string title, string text)
    {
        using var writer = DBusConnection.Session.GetMessageWriter();
        // The writes below must follow this signature in order and type; even the empty array and
        // dictionary have to be written.
        writer.WriteMethodCallHeader(Service, Path, Service, "Notify", "susssasa{sv}i");
        writer.WriteString("Brinecast");
        writer.WriteUInt32(replaced);
        writer.WriteString("");                          // the icon: the desktop takes the program's own
        writer.WriteString(title);
        // The protocol allows markup in the body, so characters such as < are escaped here; the
        // title is plain text.
        writer.WriteString(SecurityElement.Escape(text));
        writer.WriteArray(Array.Empty<string>());
        writer.WriteDictionary(Array.Empty<KeyValuePair<string, VariantValue>>());
        writer.WriteInt32(DesktopDecides);
        return writer.CreateMessage();
    }

    static MessageBuffer Closing(uint number)
    {
        using var writer = DBusConnection.Session.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Path, Service, "CloseNotification", "u");
        writer.WriteUInt32(number);
        return writer.CreateMessage();
    }
}
