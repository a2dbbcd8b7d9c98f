using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// Presses the buttons of what opens over the play while auto play is on, as nobody else would.
/// It waits while something else lies above the view or is about to open there, and for a moment after the page has changed.
/// </summary>
static class UnattendedPress
{
    public static void PressUnattended(this ViewController view, Action button, CV_Enum.eGlobal seconds) =>
        view.PressUnattended(button, CV_App.Instance.GetGlobal(seconds));

    public static void PressUnattended(this ViewController view, Action button, float seconds)
    {
        if (CV_DataManager.Instance.CheckAutoPlay()) view.Invoke(Press, seconds);

        void Press()
        {
            if (FlowNavigationHelper.InReach is { } top && view.Object.IsWithin(top.Object)) button();
            else view.PressUnattended(button, seconds);
        }
    }
}
