namespace Brinecast.Client;

/// <summary>The groups of texts. Each has a file in content/texts; a key of the group Null is a full one, such as "Common/Common_Ok".</summary>
public enum eTextCategory
{
    Null, Common, OnlyEn, Itemtrade, Title, Item, ItemExplain, Shop, Partner, AbilityName, FishTank, Setting, Popup, InGame, Help, tb_Fish,
    tb_FishTank, tb_Stage, tb_Item, tb_PartnerItem, tb_Shop, tb_MissionItem, tb_FishEventList, Mission, MissionTitle,
    MissionName, MissionInfo, MissionStageStory, MissionSuddenStory, MissionNpc, Cousin, Tutorial, TutorialStory, Update, UserGrade, PartnerFishing,
    PartnerFishBowl, Attendance, Ranking, Reinforce, Tier, StatusEffect, MasterCup, SystemMessage, Option, SupplyBox, MailBox, Collection,
    ContentsUnlock, ProtocolResult, Push, Advert, Privacy, Account
}
