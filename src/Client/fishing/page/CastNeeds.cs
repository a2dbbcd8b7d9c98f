using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What a cast takes, and the ways to where that is to be had.
public static class CastNeeds
{
    static CV_DataManager Data => CV_DataManager.Instance;

    // A cup may ask for more hooks, or for something else than hooks at its entry.
    public static int HookCost => Data.IsCupPlay && RunningCup is { CostIndex: (int)eConsumeItem.Hook } cup ? cup.CostCount : Data.playerData.GetTbStage()!.CostHook;
    static tb_Mastercup? RunningCup => GameIoc.MasterCupViewModel.GetNowMasterCupDesc() is { } now ? TableData.Instance.GetMastercup(now.MasterCups.MasterCupIndex) : null;

    // Tells the player what is missing and offers the way there.
    public static bool CheckStartFishing(Action openBag)
    {
        if (GameIoc.PlayerViewModel.GetHook() < HookCost)
            return Refuse(CV_Localization.Format("Common_X_Lack_Question_Buy", eTextCategory.Common, ResourceHelper.ItemName(0, (int)eConsumeItem.Hook)), "", OpenPopupHookShop);

        if (Data.itemData.CheckEquipItemForFishing() is var unfit and > 0)
            return Refuse(CV_Localization.Format("InGame_Warning_CantUseItem", eTextCategory.InGame, CV_Localization.GetText($"Item_Name_{unfit}", eTextCategory.Item)), "", () =>
            {
                GameIoc.InventoryViewModel.ShownList = (eInventoryListType)(unfit - 1);
                openBag();
            });
        if (Data.IsStagePlay && !GameIoc.FishTankViewModel.CheckExistEmptyFishTank())
            return Refuse(CV_Localization.GetText("InGame_Warning_FullFishTank", eTextCategory.InGame), CV_Localization.GetTextCommon("Common_ShortCut"), () => GoFishTank(isFromInGamePopupMenu: false));
        return true;
    }

    static bool Refuse(string message, string textOk, Action shortCut)
    {
        Data.SetAutoPlay(false);
        CV_PopupManager.Open(ePopupType.ButtonType2, message, shortCut, ok: textOk);
        return false;
    }

    // ---- where it is to be had ----

    static void OpenPopupHookShop() =>
        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui, new() { ["shop_type"] = ShopType.Currency, ["tab_type"] = CurrencyShelf.Hook });

    public static void GoFishTank(bool isFromInGamePopupMenu)
    {
        Data.isFromInGamePopupMenu = isFromInGamePopupMenu;
        FlowNavigationHelper.ChangeScene(eScene.FishTank, new() { ["exit"] = eScene.InGame });
    }
}
