/*
 * Sets its buttons and marks afresh from the player's data each time it is shown, so a change made
 * while it is open doesn't appear until the next Show. Most buttons close the menu through the
 * inherited Leave and then navigate; Continue just pops it, and the options take its place. Hiding
 * it starts the sea ripple on the play's page again.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The menu of a play. It leads to the other pages, and marks those where something new waits.</summary>
public sealed class InGame_PopupMenu : InGame_PopupLeave
{
    readonly Widget btnSelectMap, btnMasterCup, _stageTierLockNewMark, _invenNewMark, _partnerNewMark, _collectionNewMark, _fishTankNewMark;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Active = true;
        var data = CV_DataManager.Instance;
        var player = GameIoc.PlayerViewModel;
        btnSelectMap.Active = data.IsStagePlay;
        btnMasterCup.Active = data.IsCupPlay;
        // The lock mark belongs to the map button, so it stays hidden in cup play even when the
        // flag is set.
        _stageTierLockNewMark.Active = btnSelectMap.Active && player.stageTierLock.Value;
        _collectionNewMark.Active = player.FishCollectionRewardCount.Value > 0;
        _fishTankNewMark.Active = GameIoc.FishTankViewModel.IsExistMaxGrowthFishForFishTank();
        _invenNewMark.Active = GameIoc.InventoryViewModel.IsExistNewHaveItem();
        _partnerNewMark.Active = GameIoc.PartnerViewModel.CheckPartnerAllNewMark();
    }

    public override void Hide()
    {
        // Uses the page that Show stored, so Show must have run before.
        inGameUi.PlayEffectSeaRipple();
        base.Hide();
    }

    void OnBtnContinue() => FlowNavigationHelper.Pop(this);

    void OnBtnLobby() => Leave(() => inGameUi.StopGame(true));
    void OnBtnMasterCup() => Leave(() => GoToLobby(ePageUi.MasterCup_Ui));
    void OnBtnShop() => Leave(() => ShopViewController.OpenAtOnce());
    void OnBtnFishBook() => Leave(() => FlowNavigationHelper.PushPage(ePageUi.Collection_Ui));
    void OnBtnFishTank() => Leave(() => CastNeeds.GoFishTank(isFromInGamePopupMenu: false));

    void OnBtnStage()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The menu stays open until Prepare runs the callback; just then does Leave close it and
        // change the scene.
        SelectMap_Ui.Prepare(() => Leave(() => GoToLobby(ePageUi.SelectMap_Ui)));
    }

    static void GoToLobby(ePageUi page) => FlowNavigationHelper.ChangeScene(eScene.Lobby, new() { ["sub_page"] = page });

    void OnBtnOption() => Popup_InGameSettingUi.OpenInPlaceOf(this, () =>
        inGameUi.rod.reelDistanceInfo?.Refresh());       // the player may have chosen another unit of length

    public override void ShowSample() => btnMasterCup.Active = false;
}
