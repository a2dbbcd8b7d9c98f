namespace Brinecast.Client;

/// <summary>
/// How many buttons a message box has. Without any it closes wherever it is tapped. ExitPopupType asks whether to leave the game, and has a third
/// button that leads to other games.
/// </summary>
public enum ePopupType { ButtonType0, ButtonType1, ButtonType2, ExitPopupType }
