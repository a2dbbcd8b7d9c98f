using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The start button, and what may keep the player from a cast.
partial class LW_InGame_Ui
{
    public void OnBtnStartFishing()
    {
        if (nowStatus != eInGameStatus.Cast_ready) return;
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Start);
        TutorialManager.Instance.OnClickTutorialObject();
        if (!CheckStartFishing()) return;
        SetStatus(eInGameStatus.Cast_pinMove);
        castBar.SetActive(true);
    }

    // The play goes on by itself until the player stops it, or something is missing for the next cast.
    public void OnBtnAuto()
    {
        if (nowStatus != eInGameStatus.Cast_ready) return;
        Data.SetAutoPlay(true);
        OnBtnStartFishing();
    }

    // A cup may ask for more hooks, or for something else than hooks at its entry.
    public int HookCost => Data.IsCupPlay && RunningCup is { CostIndex: (int)eConsumeItem.Hook } cup ? cup.CostCount : tbStage.CostHook;
    static tb_Mastercup? RunningCup => GameIoc.MasterCupViewModel.GetNowMasterCupDesc() is { } now ? TableData.Instance.GetMastercup(now.MasterCups.MasterCupIndex) : null;

    // Tells the player what is missing and offers the way there.
    bool CheckStartFishing()
    {
        if (GameIoc.PlayerViewModel.GetHook() < HookCost)
        {
            var next = TimeSpan.FromSeconds(GameIoc.PlayerViewModel.hookChargeRemainTime);
            return Refuse($"{CV_Localization.Format("Common_X_Lack_Question_Buy", eTextCategory.Common, ResourceHelper.ItemName(0, (int)eConsumeItem.Hook))}\n"
                + CV_Localization.Format("InGame_NextHook", eTextCategory.InGame, $"{next:m\\:ss}"), "", OpenPopupHookShop);
        }
        if (Data.itemData.CheckEquipItemForFishing() is var unfit and > 0)
            return Refuse(CV_Localization.Format("InGame_Warning_CantUseItem", eTextCategory.InGame, CV_Localization.GetText($"Item_Name_{unfit}", eTextCategory.Item)), "", () =>
            {
                GameIoc.InventoryViewModel.ShownList = (eInventoryListType)(unfit - 1);
                OpenPopupInventory();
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

    public void OpenPopupInventory()
    {
        uiButtons_Ready.ForgetItemInfo();
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui, new() { ["did_ok"] = (Action)ResetTopInfoMode });
    }

    void OpenPopupHookShop() =>
        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui, new() { ["shop_type"] = ShopType.Currency, ["tab_type"] = CurrencyShelf.Hook, ["did_ok"] = (Action)ResetTopInfoMode });

    public void GoFishTank(bool isFromInGamePopupMenu)
    {
        Data.isFromInGamePopupMenu = isFromInGamePopupMenu;
        FlowNavigationHelper.ChangeScene(eScene.FishTank, new() { ["exit"] = eScene.InGame });
    }
}
