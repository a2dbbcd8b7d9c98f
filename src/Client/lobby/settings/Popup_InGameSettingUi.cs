using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The settings that can be changed while a play is paused.</summary>
public sealed class Popup_InGameSettingUi : SettingsPopup
{
    const float SwapTime = 0.2f;                         // seconds

    /// <summary>Opens the settings in the place of the popup that leads to them, which comes back when they close.</summary>
    public static void OpenInPlaceOf(ViewController popup, Action? onReturn = null)
    {
        var window = popup.Object.GetComponentInChildren<PopIn>()!;
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_InGameSettingUi, new() { ["did_ok"] = (Action)Return });
        // Only the window fades. The veil behind it stays until the settings have brought theirs, or the sea would flash up in between.
        Tween.Fade(window, 0, SwapTime).Unscaled().OnDone(() => popup.Active = false);

        void Return()
        {
            Tween.Kill(window);
            window.Alpha = 1;
            popup.Active = true;
            onReturn?.Invoke();
        }
    }
}
