namespace Brinecast.Client;

// Opens the message boxes. The title of the plain ones is the template's.
public static class CV_PopupManager
{
    static BasePopup Push() => FlowNavigationHelper.PushSystem<BasePopup>("Popup");

    // The box's run task tells the answer.
    public static BasePopup Open(ePopupType type, string info, string title = "", Action? didOk = null, bool isLockBackKey = false)
    {
        var box = Push();
        box.Open(type, info, title, didOk, isLockBackKey);
        return box;
    }

    public static void OpenOkText(ePopupType type, string info, string title = "", string textOk = "", Action? didOk = null, bool isLockBackKey = false) =>
        Push().Open(type, info, title, textOk, didOk, isLockBackKey);

    public static void Open2did(ePopupType type, string info, string title = "", Action? didCancel = null, Action? didOk = null, bool isLockBackKey = false) =>
        FlowNavigationHelper.PushSystem<Popup_2did>(nameof(Popup_2did)).Open2did(type, info, title, didCancel, didOk, isLockBackKey);

    public static void OpenPopupLobby(ePopupType type, string info, string title = "", Action? didOk = null) =>
        FlowNavigationHelper.PushPopup<Popup_Lobby>(ePopupUi.Popup_Lobby).Open(type, info, title, didOk);

    // Whether the player has so much of a currency. Tells when not.
    public static bool CanPay(int currency, int amount)
    {
        if (GameIoc.PlayerViewModel.CompareConsumeItemCount(currency, amount)) return true;
        Open(ePopupType.ButtonType1, CV_Localization.Format("Common_Lack", eTextCategory.Common, ResourceHelper.ItemName(0, currency)));
        return false;
    }

    // Asks before something is bought. Without a title it is the popup's own.
    public static void AskToPay(int currency, int amount, string? title, string question, string ok, Action didOk) =>
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ConfirmConsumption, new()
        {
            ["title"] = title, ["desc"] = question, ["ok"] = ok, ["cancel"] = CV_Localization.GetTextCommon("Common_Cancel"),
            ["currency_index"] = currency, ["currency_amount"] = amount, ["did_ok"] = didOk,
        });

    // ---- what a play brings ----

    public static void OpenLandingFishHandleResult(LandingFishHandleResult result, Action didOk) =>
        FlowNavigationHelper.PushPopup<Popup_LandingFishHandleResult>(ePopupUi.Popup_LandingFishHandleResult).Open(result, didOk);

    public static void PopupPlayerLevelUp(int oldLevel, int oldTier, Action? didOk = null) => FlowNavigationHelper.PushPopup<Popup_LevelUp>(ePopupUi.Popup_LevelUp).Open(oldLevel, oldTier, didOk);
    public static void PopupPartnerLevelUp(Action? didOk = null) => FlowNavigationHelper.PushPopup<Popup_PartnerLevelUp>(ePopupUi.Popup_PartnerLevelUp).Open(didOk);
}
