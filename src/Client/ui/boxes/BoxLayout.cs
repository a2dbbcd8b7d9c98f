using Brinecast.Engine;

namespace Brinecast.Client;

// The parts that the message boxes share, and which of them each type shows. A tap beside the box confirms or cancels by the backdrops.
sealed class BoxLayout
{
    public required Widget BlindCancel, BlindOk, Cancel, Ok;
    public required Label Info, InfoCenter;

    public void Show(ePopupType type, string info, bool isLocked, bool tapsOutOfExit = false)
    {
        bool hasCancel = type is not (ePopupType.ButtonType0 or ePopupType.ButtonType1);
        Ok.Parent!.Active = type != ePopupType.ButtonType0;            // the row of both, so that it leaves no gap
        Ok.Active = type != ePopupType.ButtonType0;
        Cancel.Active = hasCancel;
        BlindOk.Active = type == ePopupType.ButtonType0 || (type == ePopupType.ButtonType1 && !isLocked);
        BlindCancel.Active = (type == ePopupType.ButtonType2 && !isLocked) || (type == ePopupType.ExitPopupType && tapsOutOfExit);
        InfoCenter.Active = InfoCenter.Parent!.Active = type == ePopupType.ButtonType0;
        Info.Active = !InfoCenter.Active;
        Info.Parent!.Solid = Info.Active;                              // a box without buttons closes wherever it is tapped
        (Info.Text, InfoCenter.Text) = (info, $"{info}\n<color=soft>{CV_Localization.GetTextCommon("Common_TapToGoOn")}</color>");
    }
}
