namespace Brinecast.Client;

// No button, one, two, or the question whether to leave the game.
public enum ePopupType { ButtonType0, ButtonType1, ButtonType2, ExitPopupType }
