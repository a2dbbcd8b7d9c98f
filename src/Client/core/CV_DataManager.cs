using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Data about the player and the play that several features use. Like all view models it is made anew for each login.</summary>
public sealed class CV_DataManager : IDisposable
{
    readonly NetworkService _network = NetworkService.Instance;

    public static CV_DataManager Instance => GameIoc.ViewModel.GetInstance<CV_DataManager>();

    public readonly PlayerData playerData = new();
    public readonly ItemData itemData = new();
    public readonly FishData fishData = new();
    public readonly FishEventData fishEventData = new();
    public readonly FishStatusData fishStatusData = new();
    public readonly Fight fight = new();
    public readonly MissionData missionData = new();
    public readonly MasterCupData masterCupData = new();
    public readonly MailData mailData = new();

    /// <summary>Every reply tells which missions it advanced.</summary>
    public CV_DataManager() => _network.OnPreSuccess += NoteMissions;
    public void Dispose() => _network.OnPreSuccess -= NoteMissions;
    void NoteMissions(ResponseContextBase reply) => missionData.SetNotifyCompleteMissionList(reply.perform_missions);

    /// <summary>The unit in which lengths are shown.</summary>
    public eUnitType distanceUnitType = (eUnitType)CV_PlayerPrefs.GetInt(CV_Define.KEY_SETTING_UNIT_TYPE);

    // ---- the next or current play ----
    public eInGameType inGameType;
    public eMasterCupType masterCupType;
    public bool IsLesson => inGameType == eInGameType.Tutorial;
    public bool IsStagePlay => inGameType == eInGameType.Stage;
    public bool IsCupPlay => inGameType == eInGameType.MasterCup;
    public bool IsDamageRace => IsCupPlay && masterCupType == eMasterCupType.QKX;
    public bool isInGameStartSunglasses = true;          // the play starts with the intro
    public bool CheckAutoPlay() => isAutoPlay;           // the play runs without touches
    public void SetAutoPlay(bool isOn) => isAutoPlay = isOn;
    bool isAutoPlay;
    public eCastResult autoPlayCastResult = eCastResult.None;
    public bool isFromInGamePopupMenu;                   // the play's menu opens when the player returns from the aquarium

    /// <summary>An eContentsUnlockCode whose guide is still to be shown, or 0.</summary>
    public int unlockContentsType;
}
