using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The desktop's own notifications. The program that runs the game provides them. Without them, reminders are only shown in the window.
/// </summary>
public abstract class DesktopNotices
{
    /// <summary>Shows a notification, and tells whether the desktop took it. Can be called from any thread.</summary>
    public abstract Task<bool> Show(ePushId id, string title, string text);

    /// <summary>Removes a notification, because the player has come back to the game.</summary>
    public abstract void TakeBack(ePushId id);
}
