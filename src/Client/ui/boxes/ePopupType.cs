namespace Brinecast.Client;

// How many buttons a message box has. Without any it closes wherever it is tapped.
public enum ePopupType { ButtonType0, ButtonType1, ButtonType2 }
