using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The desktop's own notifications. The program that runs the game provides them. Without them, reminders are only shown in the window.
public abstract class DesktopNotices
{
    // Shows a notification, and tells whether the desktop took it. Can be called from any thread.
    public abstract Task<bool> Show(ePushId id, string title, string text);

    // Removes a notification, because the player has come back to the game.
    public abstract void TakeBack(ePushId id);
}
