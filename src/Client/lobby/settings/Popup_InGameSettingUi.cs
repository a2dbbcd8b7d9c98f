namespace Brinecast.Client;

// The settings that can be changed while a play is paused.
public sealed class Popup_InGameSettingUi : SettingsPopup;
