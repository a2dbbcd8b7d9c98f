using Brinecast.Contract;
using R3;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The player's name, level and bag, and what the server told about each water.</summary>
public class PlayerData
{
    readonly ReactiveProperty<int> _playerLevel = new(1), _playerExp = new(), _playerMaxExp = new(), _maxHook = new();
    readonly Dictionary<int, int> _retryCounts = [];
    readonly Dictionary<int, PredatorRateInfo> _radarRates = [];
    readonly Dictionary<int, StageSelectService.StageExtraInfo> _stageExtras = [];
    readonly Dictionary<int, PredatorRadarData> _predatorRadars = [];
    tb_CharacterInfoEx? _tbCharacterInfo;
    tb_Stage? _tbStage;
    int _totalPlayerExp, _tier, _inventorySlotCount, _inventorySlotAddTimes;
    bool _nameCheck;

    public string nickName = "";

    // ---- name, level, tier ----

    public ReadOnlyReactiveProperty<int> PlayerLevel => _playerLevel;
    public ReadOnlyReactiveProperty<int> PlayerExp => _playerExp;                // the experience within the level
    public ReadOnlyReactiveProperty<int> PlayerMaxExp => _playerMaxExp;          // the experience that the whole level needs
    public ReadOnlyReactiveProperty<int> MaxHook => _maxHook;                    // hooks grow back up to this number, which depends on the level

    public void SetUserNickName(string name) => nickName = name ?? "";

    public void SetPlayerLevel(int level)
    {
        level = Math.Min(level, TableData.Instance.GetCharacterInfoCount());
        if (TableData.Instance.GetCharacterInfo(level) is not { } row)
        {
            GameLog.Warning(GameLog.Category.Lobby, $"CharacterInfo: no row for level {level}");
            return;
        }
        _tbCharacterInfo = row;
        if (level < TableData.Instance.GetCharacterInfoCount()) _playerMaxExp.Value = row.Exp;
        _playerLevel.Value = level;
        _maxHook.Value = row.MaxFishingHook;
    }

    /// <summary>Sets the experience of all levels together. The level has to be set before.</summary>
    public void SetPlayerTotalExp(int total)
    {
        _totalPlayerExp = total;
        _playerExp.Value = total - (_tbCharacterInfo?.TotalExp ?? 0);
    }

    /// <summary>The experience that the whole level needs; 0 at the last one, where there is nothing left to gain.</summary>
    public int GetNeededExp() => _playerLevel.Value < TableData.Instance.GetCharacterInfoCount() ? _playerMaxExp.Value : 0;

    public int GetNowPlayerExp() => _playerExp.Value;
    public int GetTotalPlayerExp() => _totalPlayerExp;
    public void SetPlayerTier(int tier) => _tier = tier;
    public int GetPlayerTier() => _tier;
    public void SetPlayerNameCheck(bool nameCheck) => _nameCheck = nameCheck;
    public bool GetPlayerNameCheck() => _nameCheck;      // true after the free change of the name: the next one costs

    /// <summary>The ability that the level, the equipped gear and its complete sets give together.</summary>
    public float GetTotalAbility(eAbilityType type) =>
        (_tbCharacterInfo?.Ability[(int)type] ?? 0)
        + GameIoc.InventoryViewModel.GetEquipItemAbility(type)
        + CV_DataManager.Instance.itemData.GetItemSetAbility(type);

    // ---- waters: each is a row of the table Stage ----

    public tb_Stage? GetTbStage() => _tbStage;

    /// <summary>The water of the next play.</summary>
    public void SetStageData(tb_Stage stage) => _tbStage = stage;

    public void UpdateStageExtra(StageSelectService.ResponseContext reply)
    {
        _stageExtras.Clear();
        foreach (var extra in reply.stage_extras ?? [])
        {
            _stageExtras[extra.stage_idx] = extra;
            SetRetryCount(extra.stage_idx, extra.retry_info?.count ?? 0);
            SetRadarRate(extra.stage_idx, extra.predator_rate);
        }
    }

    public void SetRetryCount(int stage, int count) => _retryCounts[stage] = count;
    public int GetRetryCount(int stage) => _retryCounts.GetValueOrDefault(stage);

    public void SetRadarRate(int stage, PredatorRateInfo? rate)
    {
        if (rate != null) _radarRates[stage] = rate;
    }

    public int GetRadarRate(int stage, eRadarType type)
    {
        if (_radarRates.GetValueOrDefault(stage) is not { } rate) return 0;
        return type == eRadarType.Normal ? rate.rate_0 : rate.rate_1;
    }

    /// <summary>Null for a water that the server did not list. The methods below then return 0 or false.</summary>
    public List<FishWRPInfo>? GetStageFishRecord(int stage) => _stageExtras.GetValueOrDefault(stage)?.fish_wrps;
    IEnumerable<FishWRPInfo> CaughtIn(int stage) => (GetStageFishRecord(stage) ?? []).Where(fish => fish.player_max_length > 0);
    public int GetHaveFishHistoryCountForStage(int stage) => CaughtIn(stage).Count();
    public bool GetHaveBossFishHistoryForStage(int stage) => CaughtIn(stage).Any(fish => TableData.Instance.GetFish(fish.fish_idx)?.IsBoss() == true);
    public int GetStageAchieveStartCount(int stage) => _stageExtras.GetValueOrDefault(stage)?.star_count ?? 0;
    public bool IsStageRewardComplete(int stage) => _stageExtras.GetValueOrDefault(stage) is { clear_rewarded: not 0 };

    public void SetStageRewardComplete(int stage)
    {
        if (_stageExtras.GetValueOrDefault(stage) is { } extra) extra.clear_rewarded = 1;
    }

    public int greetedStageListIndex;                    // the water at which the partner said hello last

    public void SaveLastPlayStageListIndex(int index) => CV_PlayerPrefs.SetInt(CV_Define.KEY_LAST_PLAY_STAGE_LIST_INDEX, index);
    public int LoadLastPlayStageListIndex() => CV_PlayerPrefs.GetInt(CV_Define.KEY_LAST_PLAY_STAGE_LIST_INDEX);

    // ---- the predator radar ----

    /// <summary>Null when there is no such water.</summary>
    public PredatorRadarData? GetPredatorRadar(int stage)
    {
        if (!_predatorRadars.TryGetValue(stage, out var radar) && TableData.Instance.GetStage(stage) != null)
            _predatorRadars[stage] = radar = new() { stageIndex = stage };
        return radar;
    }

    /// <summary>Takes over all settings of the radar, but keeps its fail counts.</summary>
    public void SetPredatorRadar(PredatorRadarData data)
    {
        if (GetPredatorRadar(data.stageIndex) is not { } radar) return;
        radar.active = data.active;
        radar.radarType = data.radarType;
        radar.selectRadarCostType = data.radarCostType[(int)data.radarType];
        radar.radarCostType = [.. data.radarCostType];
    }

    public void ResetPredatorRadarFailCount(int stage)
    {
        if (GetPredatorRadar(stage) is { active: true } radar) radar.failCount[(int)radar.radarType] = 0;
    }

    public void AddPredatorRadarFailCount(int stage)
    {
        if (GetPredatorRadar(stage) is { active: true } radar) radar.failCount[(int)radar.radarType]++;
    }

    // ---- the size of the bag ----

    public void SetInventorySlotCount(int count) => _inventorySlotCount = count;
    public int GetInventorySlotCount() => _inventorySlotCount;
    public void SetInventorySlotAddTimes(int times) => _inventorySlotAddTimes = times;
    public int GetInventorySlotAddTimes() => _inventorySlotAddTimes;
    public bool IsMaxInventorySlot() => _inventorySlotCount >= CV_Define.MAX_INVENTORY_SLOT_COUNT;

    public void AddInventorySlotCount()
    {
        _inventorySlotCount += CV_Define.ADD_INVENTORY_SLOT_COUNT.ElementAtOrDefault(_inventorySlotAddTimes);
        _inventorySlotAddTimes++;
    }
}
