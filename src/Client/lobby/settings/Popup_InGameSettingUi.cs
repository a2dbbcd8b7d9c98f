namespace Brinecast.Client;

// What can be changed while a play waits.
public sealed class Popup_InGameSettingUi : SettingsPopup;
