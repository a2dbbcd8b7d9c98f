/*
 * Gives the popups names that are checked at compile time. FlowNavigationHelper turns a member
 * into its text, which then finds the template, the registered prefetch and the history entry.
 * Renaming a member therefore still compiles, but changes what is looked up at run time.
 * ScreenNames lists the members as popups that can be opened, except those that it reserves.
 */
namespace Brinecast.Client;

/// <summary>
/// The popups. Each name is also that of the popup's template, and its key in the history. New ones go to the end, as the numbers must stay.
/// </summary>
public enum ePopupUi
{
    /// <summary>
    /// The numbers follow from the order, from Null as 0 and Popup as 1 to Popup_MissionStageInfo
    /// as 4, so a name inserted here would shift all later ones. A member without a view also has
    /// to go into ScreenNames.Reserved, or Popups and All will offer it.
    /// </summary>
    Null, Popup, Popup_2did, PartnerNotice, Popup_MissionStageInfo, Popup_MissionStageStory, Popup_MissionRewardReceiveNotify, Popup_PartnerItemShopInfo,
    Popup_Lobby, Popup_LandingFishHandleResult, Popup_LevelUp, Popup_PartnerChange, Popup_PartnerSkill, Popup_PartnerStatus, Popup_PartnerCloth,
    Popup_PartnerFishBowl, Popup_PartnerGift, Popup_PartnerInventory, Popup_Mission, Popup_DailyCompleteReward, Popup_Help, Popup_InputNickName,
    Popup_RankingRewardInfo, Popup_LandingReward, Popup_LandingReward_Effect, Popup_ChangePlayerImage, Popup_HelpDetail, Popup_FishTankBuy,
    Popup_SelectStageInfo, Popup_InputPartnerName, Popup_FishInfo, Popup_PlayerInfo, Popup_ItemReinforce, Popup_ItemRepair, Popup_ItemRepairAll,
    Popup_ItemSell, Popup_ItemReinforceResult, Popup_FishTankSlotBuy, Popup_FishTankChange, Popup_FishTankSellFish, InGame_PopupPause, InGame_PopupMenu,
    InGame_PopupFailUpgrade, InGame_PopupRadar, Popup_InGameSettingUi, Popup_CoinShopBuy, Popup_InventorySlotBuy, Popup_ItemTrade, Popup_ItemTradeResult,
    Popup_HaveItemSelectList, Popup_CommonItemInfo, Popup_MyProfile, Popup_PartnerFishing, Popup_PartnerFishingResult, Popup_Option, Popup_Attendance,
    Popup_Language, Popup_PartnerCheer, Popup_PartnerCheerInfo, Popup_PartnerSkillDetail, Popup_PartnerPassiveInfo, Popup_PartnerRoomItem,
    Popup_PartnerResultView, Popup_ConfirmConsumption, Popup_MasterCupResult, Popup_TutorialIntro, Popup_TutorialChapter, Popup_TutorialReward, Popup_Cs,
    Popup_GradeShop, Popup_SupplyBoxInfo, Popup_SupplyBox, Popup_PartnerlReward, Popup_MasterCupRankingRewardInfo, Popup_LobbyContentsOpen,
    /// <summary>
    /// A name needs no Popup_ prefix, as with MoreSceneUI: the layer comes from the helper's
    /// method, not from the name.
    /// </summary>
    Popup_ContentsOpenGuide, Popup_ContentsTutorial, MoreSceneUI, Popup_QuickEquipment, Popup_PartnerLevelUp, Popup_PartnerLevelUpNoti, Popup_StageClear,
    Popup_Shop_Daily,
    Popup_AgreeInfo, Popup_NewFriend, Popup_HouseVideo, CrossPromotion_Ui, Popup_GameSignIn, Popup_GameAccount, Popup_SettingUi
}
