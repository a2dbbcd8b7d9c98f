using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What features share as long as the game runs: their data, and the few choices that one screen leaves for the next.
public class CV_DataManager : CV_Singleton<CV_DataManager>
{
    public readonly PlayerData playerData = new();
    public readonly ItemData itemData = new();
    public readonly FishData fishData = new();
    public readonly FishEventData fishEventData = new();
    public readonly FishStatusData fishStatusData = new();
    public readonly MissionData missionData = new();
    public readonly MailData mailData = new();

    // Every reply tells which missions it advanced.
    public CV_DataManager() => NetworkService.Instance.OnPreSuccess += reply => missionData.SetNotifyCompleteMissionList(reply.perform_missions);

    // The next login may be another account's. The objects stay, as others hold them.
    public void ClearAccount()
    {
        playerData.Clear();
        fishData.Clear();
        missionData.Clear();
        (inGameType, masterCupType, isInGameStartSunglasses) = (default, default, true);
        (isAutoPlay, autoPlayCastResult, isFromInGamePopupMenu) = (false, eCastResult.None, false);
        (unlockContentsType, selectInventoryListType, beforeSelectMapListIndex, shortCutSelectMapListIndex) = (0, 0, 0, 0);
        (isCheckEnableItemTradeList, itemTradeSortType, nowItemReinforceCostType) = (false, 0, 0);
        (reserveOpenEquipItemInfoType, isItemInfoOpen) = (-1, true);
    }

    public eUnitType distanceUnitType;                   // lengths are shown in it

    // ---- the next or current play ----
    public eInGameType inGameType;
    public eMasterCupType masterCupType;
    public bool IsLesson => inGameType == eInGameType.Tutorial;
    public bool IsStagePlay => inGameType == eInGameType.Stage;
    public bool IsCupPlay => inGameType == eInGameType.MasterCup;
    public bool IsDamageRace => IsCupPlay && masterCupType == eMasterCupType.QKX;
    public bool isInGameStartSunglasses = true;          // it starts with the intro
    public bool CheckAutoPlay() => isAutoPlay;           // it runs without touches
    public void SetAutoPlay(bool isOn) => isAutoPlay = isOn;
    bool isAutoPlay;
    public eCastResult autoPlayCastResult = eCastResult.None;

    // ---- between screens ----
    public bool isFromInGamePopupMenu;                   // the play's menu led to the aquarium, and opens again after it
    public int unlockContentsType;                       // an eContentsUnlockCode whose guide is still to be shown, or 0
    public int selectInventoryListType;                  // the tab on which the bag opens
    public int beforeSelectMapListIndex, shortCutSelectMapListIndex;
    public bool isCheckEnableItemTradeList;
    public int itemTradeSortType, nowItemReinforceCostType;
    public int reserveOpenEquipItemInfoType = -1;        // the fishing play opens this kind's popup when it shows again
    public bool isItemInfoOpen = true;
}
