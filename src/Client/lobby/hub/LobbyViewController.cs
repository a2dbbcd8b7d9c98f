using Brinecast.Contract;
using Brinecast.Engine;
using R3;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The page in the harbour, from which every other one opens.</summary>
public sealed partial class LobbyViewController : ViewController
{
    readonly Widget SubMenuObj, _masterEffectObj, _dailyPackageAniObj;
    readonly List<Widget> MenuObj = [];
    readonly Widget _newMarkFishing, _newMarkMenu, _newMenuFishCollection, _newMarkMail, _newMarkMission, _newMarkFishTank, _newMarkTackle;
    readonly Widget _newMarkPartnerFishing, _newMarkPartnerRoom, _newMarkSupplyBox;

    readonly List<ContentsUnLockInfo> contentsUnLockInfos = [];

    LobbySceneController sceneMain = null!;

    static PlayerViewModel Player => GameIoc.PlayerViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        MoreManager.IsSecondJoin = true;
        sceneMain = World.Current.FindComponent<LobbySceneController>()!;
        SubMenuObj.Active = false;
        SkyManager.Instance.SetSkyForLobby();
        SetActiveForOptimize(true);
        InitLobbyPartner();
        PartnerTheme.Play();
        WatchMarks();
        CheckLobbyPopupContents();
        GameIoc.ShopViewModel.RefreshDailyPackageInfo();
        RequestSeasonRankingChart();
        RequestMasterCupAllInfo();
    }

    public override void Hide()
    {
        base.Hide();
        DisposableManager.Dispose(this);
        foreach (var partner in sceneMain.npc) partner.RelaseCharacter();
    }

    // ---- marks for news ----

    void WatchMarks()
    {
        DisposableManager.Dispose(this);
        Mark(Player.MailCount, _newMarkMail);
        Mark(Player.MissionRewardCount, _newMarkMission);
        Mark(Player.PartnerFishingResultCount, _newMarkPartnerFishing);
        Mark(Player.FishCollectionRewardCount, _newMarkMenu);        // the fish book is in the menu
        Mark(Player.FishCollectionRewardCount, _newMenuFishCollection);
        Show(Player.stageTierLock, _newMarkFishing);                 // a new water has opened
        Show(GameIoc.SupplyBoxViewModel.IsNewSupplyBox, _newMarkSupplyBox);
        Show(GameIoc.ShopViewModel.IsDailyPackage, _dailyPackageAniObj);
        CheckNewMark();

        void Mark(Observable<int> count, Widget mark) => Show(count.Select(news => news > 0), mark);
        void Show(Observable<bool> isShown, Widget mark) => DisposableManager.Add(this, isShown.Subscribe(shown => mark.Active = shown));
    }

    // Refreshes the marks that aren't watched above, because nothing announces their changes.
    void CheckNewMark()
    {
        contentsUnLockInfos.ForEach(badge => badge.SetData());
        GameIoc.SupplyBoxViewModel.CheckSupplyBoxNotification();
        _newMarkFishTank.Active = GameIoc.FishTankViewModel.IsExistMaxGrowthFishForFishTank();
        _newMarkTackle.Active = GameIoc.InventoryViewModel.IsExistNewHaveItem();
        CheckMasterCup();
        SetRankingView();                                            // the language may have changed
        _newMarkPartnerRoom.Active = GameIoc.PartnerViewModel.CheckPartnerAllNewMark();
    }

    // ---- what lies above ----

    public override void OnForeground(string closedName)
    {
        CheckNewMark();
        GoOnArriving();
        SetPartnerButton();                                          // the partner may have reached a new level

        // The partners' room has borrowed the models, and there may be a new partner.
        if (closedName == nameof(ePageUi.Partner_Ui)) InitLobbyPartner();
    }

    /// <summary>The harbour is switched off while the partners' room is shown instead.</summary>
    internal void SetActiveForOptimize(bool isActive)
    {
        SkyManager.Instance.SetActive(isActive);
        sceneMain.waterRenderer.SetActive(isActive);
        sceneMain.boat.SetActive(isActive);
        if (isActive) sceneMain.rod.Init();                          // hidden hands lose their animation
    }

    public override void OnBackKey()
    {
        if (SubMenuObj.Active) OnBtnMenuType(eLobbyMenu.Menu);
        else
        {
            CV_PopupManager.Open(
                ePopupType.ExitPopupType, CV_Localization.GetText("Popup_Exit_Info", eTextCategory.Popup), didOk: CV_App.Instance.GameQuit);
        }
    }

    // ---- the buttons ----

    public void OnBtnMenuType(eLobbyMenu _type)
    {
        CV_Sound.Instance.PlayEffect(
            _type == eLobbyMenu.Fishing ? eSound.FX_BT_Start
            : _type < eLobbyMenu.Option ? eSound.FX_BT_Main
            : eSound.FX_BT_Sub);
        OnBtnNpc(touchedPartnerArrIndex);                            // like a second touch, this ends the choice of a partner
        switch (_type)
        {
            case eLobbyMenu.Menu: SubMenuObj.Active = !SubMenuObj.Active; break;
            case eLobbyMenu.Mail: FlowNavigationHelper.PushPage(ePageUi.Mail_Ui); break;
            case eLobbyMenu.Mission: FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission); break;
            case eLobbyMenu.FishTank: FlowNavigationHelper.ChangeScene(eScene.FishTank); break;
            case eLobbyMenu.Tackle: Inventory_Ui.Open(); break;
            case eLobbyMenu.Shop: FlowNavigationHelper.PushPage(ePageUi.Shop_Ui); break;
            case eLobbyMenu.GradeShop: FlowNavigationHelper.PushPopup(ePopupUi.Popup_GradeShop); break;
            case eLobbyMenu.MasterCup: FlowNavigationHelper.PushPage(ePageUi.MasterCup_Ui); break;
            case eLobbyMenu.Fishing: GoFishing(); break;
            case eLobbyMenu.Partner: FlowNavigationHelper.PushCustomPage(ePageUi.Partner_Ui); break;
            case eLobbyMenu.PartnerFishing: FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishing); break;
            case eLobbyMenu.Option: FlowNavigationHelper.PushPopup(ePopupUi.Popup_Option); break;
            case eLobbyMenu.Help: FlowNavigationHelper.PushPopup(ePopupUi.Popup_Help); break;
            case eLobbyMenu.Attendance: FlowNavigationHelper.PushPopup(ePopupUi.Popup_Attendance); break;
            case eLobbyMenu.FishBook: FlowNavigationHelper.PushPage(ePageUi.Collection_Ui); break;
            case eLobbyMenu.Ranking: FlowNavigationHelper.PushPage(ePageUi.Ranking_Ui); break;
            case eLobbyMenu.Platform: ShowAchievements(); break;
            case eLobbyMenu.ItemTrade: FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemTrade); break;
            case eLobbyMenu.SupplyBox: FlowNavigationHelper.PushPopup(ePopupUi.Popup_SupplyBox); break;
            case eLobbyMenu.DailyPackage: FlowNavigationHelper.PushPopup(ePopupUi.Popup_Shop_Daily); break;
            case eLobbyMenu.ItemPackage: ShopViewController.GoTo(ShopType.Package); break;
            case eLobbyMenu.AdReward: FreeGift.ShowAd(); break;
            case eLobbyMenu.More: OtherGames.Show(); break;
        }

        // The guide to something new, if it is open, has waited for this button.
        FlowNavigationHelper.GetPopupViewController<Popup_LobbyContentsOpen>(ePopupUi.Popup_LobbyContentsOpen)?.OnBtnNext();
    }

    // Shows the achievements that the platform keeps with the player's account. A guest is asked to get such an account.
    static void ShowAchievements()
    {
        var game = PlatformService.Instance.Game;
        if (game.IsGuestUser) GameIoc.OptionViewModel.LinkPlatform();
        else game.ShowAchievementsUi();
    }

    /// <summary>Shows the game that CV_CrossPromotion recommends, if any. It is for a button in Lobby_Ui.xml, which has none for it yet.</summary>
    public void TryCrossPromotion()
    {
        if (CV_CrossPromotion.Instance.GetTexture() != null) FlowNavigationHelper.PushPopup(ePopupUi.CrossPromotion_Ui);
    }

    static void GoFishing() => SelectMap_Ui.Prepare(() =>
    {
        TutorialManager.Instance.OnClickTutorialObject();
        FlowNavigationHelper.PushPage(ePageUi.SelectMap_Ui);
    });
}
