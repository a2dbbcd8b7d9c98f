namespace Brinecast.Client;

/// <summary>How many buttons a message box has. Without any it closes wherever it is tapped. Who wants to leave the game is told of others, too.</summary>
public enum ePopupType { ButtonType0, ButtonType1, ButtonType2, ExitPopupType }
