using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The desktop's own notifications, which the program brings along. Where there are none, reminders only show in the window.
public abstract class DesktopNotices
{
    // From any thread. False when the desktop didn't take it.
    public abstract Task<bool> Show(ePushId id, string title, string text);

    // The player has come to see for himself.
    public abstract void TakeBack(ePushId id);
}
