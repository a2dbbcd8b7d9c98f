using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Opens the message boxes.</summary>
public static class CV_PopupManager
{
    /// <summary>Opens a message box. Instead of giving actions, a routine can also wait for its WaitForRun and read the answer.</summary>
    public static BasePopup Open(
        ePopupType type,
        string info,
        Action? didOk = null,
        Action? didCancel = null,
        string title = "",
        string ok = "",
        bool isLockBackKey = false)
    {
        var box = FlowNavigationHelper.PushSystem<BasePopup>(nameof(ePopupUi.Popup));
        box.Open(type, info, didOk, didCancel, title, ok, isLockBackKey);
        return box;
    }

    /// <summary>Tells that what the player wanted is done. It has a sound of its own, as any other message box sounds like a refusal.</summary>
    public static void TellDone(string info, ePopupType type = ePopupType.ButtonType0)
    {
        Open(type, info);
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Ok);
    }

    /// <summary>True when the player has so much of a currency. If not, a message box says so.</summary>
    public static bool CanPay(int currency, int amount)
    {
        if (GameIoc.PlayerViewModel.CompareConsumeItemCount(currency, amount)) return true;
        Open(ePopupType.ButtonType1, CV_Localization.Format("Common_Lack", eTextCategory.Common, ItemLook.Of(currency).Name));
        return false;
    }

    /// <summary>Asks before something is bought. Without a title the popup shows its usual one.</summary>
    public static void AskToPay(int currency, int amount, string? title, string question, string ok, Action didOk) =>
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ConfirmConsumption, new()
        {
            ["title"] = title,
            ["desc"] = question,
            ["ok"] = ok,
            ["cancel"] = CV_Localization.GetTextCommon("Common_Cancel"),
            ["currency_index"] = currency,
            ["currency_amount"] = amount,
            ["did_ok"] = didOk,
        });

    // ---- rewards and level-ups after a play ----

    public static void OpenLandingFishHandleResult(LandingFishHandleResult result, Action didOk) =>
        FlowNavigationHelper.PushPopup<Popup_LandingFishHandleResult>(ePopupUi.Popup_LandingFishHandleResult).Open(result, didOk);

    public static void PopupPlayerLevelUp(int oldLevel, int oldTier, Action? didOk = null) =>
        FlowNavigationHelper.PushPopup<Popup_LevelUp>(ePopupUi.Popup_LevelUp).Open(oldLevel, oldTier, didOk);

    /// <summary>Celebrates the selected partner's new level, or that of another one.</summary>
    public static void PopupPartnerLevelUp(Action? didOk = null, PartnerDesc? partner = null) =>
        FlowNavigationHelper.PushPopup<Popup_PartnerLevelUp>(ePopupUi.Popup_PartnerLevelUp)
            .Open(partner ?? GameIoc.PartnerViewModel.GetSelectedPartner(), didOk);
}
