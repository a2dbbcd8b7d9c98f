/*
 * Answers the questions the game asks of its tables, either by a row's Index or by scanning rows
 * in file order. Single-row look-ups stop at the first fit, so several of them depend on how the
 * rows are sorted. A miss gives null, 0 or a neutral value, and only some methods also raise a
 * warning. The list methods build a new list on each call, but its entries are the table's own
 * records.
 */
namespace Brinecast.Contract;

// Look-ups in the tables that follow a rule of the game. Where several rows fit, the first one counts.
partial class TableSet
{
    public float GetFishScale(float _fishLength, bool _isFighting) =>
        FishScaleOf(_fishLength) is { } scale ? _isFighting ? scale.FightingScale : scale.ResultScale : 1;

    public int GetFishWaterParticleIndex(float _fishLength) => FishScaleOf(_fishLength)?.WaterParticleIndex ?? 0;

    /// <summary>
    /// Length is the upper bound of a row, so rows must stand in rising order or a long one hides
    /// the shorter ones after it. With rows of 50 and 100, a fish of 70 gets the second; one of 120
    /// gets null, which callers turn into scale 1 or particle 0.
    /// </summary>
    tb_FishScale? FishScaleOf(float length)
    {
        foreach (var row in FishScale)
            if (row.Length >= length) return row;
        return null;
    }

    public tb_PredationInfo? GetPredationInfo(int _stageIndex, int _radarType)
    {
        foreach (var row in PredationInfo)
            if (row.StageIndex == _stageIndex && row.RadarType == _radarType) return row;
        Warn($"PredationInfo: no row for stage {_stageIndex} and radar {_radarType}");
        return null;
    }

    public List<tb_Stage> GetStageToList() => [.. Stage];
    public List<tb_Help> GetHelpList() => [.. Help];

    public List<tb_MissionStageStory> GetMissionStageStory(int _missionIndex, int _startType) =>
        [.. MissionStageStory.Where(row => row.StageMissionIndex == _missionIndex && row.StartType == _startType)];

    public List<tb_MissionSuddenStory> GetMissionSuddenStory(int _missionIndex, int _startType) =>
        [.. MissionSuddenStory.Where(row => row.StageMissionIndex == _missionIndex && row.StartType == _startType)];

    public List<tb_TensionDamage> GetTbTensionDamageList(int perfectCount) => [.. TensionDamage.Where(row => row.DamagePinGroup == perfectCount)];
    /// <summary>
    /// Counts group 0 only, which speaks for the other groups because the content check wants
    /// equally many rows in each.
    /// </summary>
    public int GetTbTensionDamageLineCount() => TensionDamage.Count(row => row.DamagePinGroup == 0);

    public tb_FinalPinCombo? GetTbFinalPinCombo(int _comboCount) => FinalPinCombo.FirstOrDefault(row => row.ComboCount == _comboCount);

    public List<tb_FinalPinInfoEx> GetTbFinalPinInfo(int _group) => [.. FinalPinInfo.Where(row => row.GroupType == _group)];

    /// <summary>The row whose range holds the rate (without the range's upper end). Where no range does, the first row of the group counts.</summary>
    public tb_FinalPinInfoEx? GetTbFinalPinInfo(int _group, float _tensionRate)
    {
        tb_FinalPinInfoEx? first = null;
        foreach (var row in FinalPinInfo)
        {
            if (row.GroupType != _group) continue;
            if (row.MinRange <= _tensionRate && _tensionRate < row.MaxRange) return row;
            first ??= row;
        }
        // A rate in a gap between ranges falls back silently; the warning is for a group without
        // rows.
        if (first == null) Warn($"FinalPinInfo: no row of group {_group}");
        return first;
    }

    public float GetTbStackBoostInfoDamageIncRate(int _stackCount)
    {
        // Walks Index from 1 to Count, not file order, so a row whose Index exceeds Count is never
        // reached. With maxima 5 and 10, a stack of 7 takes the second row, while 11 gets 0 rather
        // than the last row's ratio.
        for (int index = 1; index <= StackBoostInfo.Count; index++)
            if (StackBoostInfo.GetItemByIndex(index) is { } row && row.StackCountMax >= _stackCount) return row.DamageRatio_Normalized;
        return 0;
    }

    public float GetTbGlobal(int _eGlobal)
    {
        // A percent row is returned as a fraction or multiple: 200 becomes 2.
        if (Global.GetItemByIndex(_eGlobal) is { } row) return row.IsPercent == 1 ? row.DefaultValue / 100 : row.DefaultValue;
        Warn($"Global: no row {_eGlobal} ({(CV_Enum.eGlobal)_eGlobal})");
        return 0;
    }

    public List<tb_ItemTradeEx> GetTbItemTradeList(int _tabType) => [.. ItemTrade.Where(row => row.TabType == _tabType)];
    public List<tb_ItemSetOptionEx> GetTbItemSetOptionList(int _itemSetType) => [.. ItemSetOption.Where(row => row.SetType == _itemSetType)];
}
