using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Checks whether the player has all that a cast needs, and leads to the pages where missing things can be had.</summary>
public static class CastNeeds
{
    static CV_DataManager Data => CV_DataManager.Instance;

    /// <summary>How many hooks a cast takes. A cup that is paid for in hooks has a number of its own; otherwise that of the waters counts.</summary>
    public static int HookCost => Data.IsCupPlay && RunningCup is { CostIndex: (int)eConsumeItem.Hook } cup
        ? cup.CostCount
        : Data.playerData.GetTbStage()!.CostHook;

    static tb_Mastercup? RunningCup => GameIoc.MasterCupViewModel.GetNowMasterCupDesc() is { } now
        ? TableData.Instance.GetMastercup(now.MasterCups.MasterCupIndex)
        : null;

    /// <summary>False when something is missing for a cast. Then the player is told what, and may go where it can be had.</summary>
    public static bool CheckStartFishing(Action openBag)
    {
        if (GameIoc.PlayerViewModel.GetHook() < HookCost)
        {
            string hook = ResourceHelper.ItemName(0, (int)eConsumeItem.Hook);
            return Refuse(CV_Localization.Format("Common_X_Lack_Question_Buy", eTextCategory.Common, hook), "", OpenPopupHookShop);
        }

        int unfitType = Data.itemData.CheckEquipItemForFishing();    // the type of an item that is missing or worn out, if any
        if (unfitType > 0)
        {
            string item = CV_Localization.GetText($"Item_Name_{unfitType}", eTextCategory.Item);
            return Refuse(CV_Localization.Format("InGame_Warning_CantUseItem", eTextCategory.InGame, item), "", () =>
            {
                GameIoc.InventoryViewModel.ShownList = (eInventoryListType)(unfitType - 1);
                openBag();
            });
        }

        if (Data.IsStagePlay && !GameIoc.FishTankViewModel.CheckExistEmptyFishTank())
        {
            string message = CV_Localization.GetText("InGame_Warning_FullFishTank", eTextCategory.InGame);
            return Refuse(message, CV_Localization.GetTextCommon("Common_ShortCut"), () => GoFishTank(isFromInGamePopupMenu: false));
        }
        return true;
    }

    // Ends auto play, and asks whether to go where the missing thing can be had. Always false, for the caller to return.
    static bool Refuse(string message, string textOk, Action shortCut)
    {
        Data.SetAutoPlay(false);
        CV_PopupManager.Open(ePopupType.ButtonType2, message, shortCut, ok: textOk);
        return false;
    }

    // ---- the pages where missing things can be had ----

    static void OpenPopupHookShop() =>
        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui, new() { ["shop_type"] = ShopType.Currency, ["tab_type"] = CurrencyShelf.Hook });

    public static void GoFishTank(bool isFromInGamePopupMenu)
    {
        Data.isFromInGamePopupMenu = isFromInGamePopupMenu;
        FlowNavigationHelper.ChangeScene(eScene.FishTank, new() { ["exit"] = eScene.InGame });
    }
}
