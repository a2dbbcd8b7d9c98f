using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Where the player chooses a radar for these waters, and how each cast pays for it. Each choice holds at once.
public sealed class InGame_PopupRadar : PopupViewController
{
    readonly List<InGame_RadarInfo> radarInfoList = [];
    readonly PredatorRadarData tempPredatorRadarData = new();
    Action? m_didOk;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        m_didOk = parameters.GetValueOrDefault<Action>("did_ok");
        var radar = CV_DataManager.Instance.playerData.GetPredatorRadar(parameters.GetValue<LW_InGame_Ui>("ingame_ui")!.tbStage.Index)!;
        var temp = tempPredatorRadarData;
        (temp.stageIndex, temp.active, temp.radarType, temp.selectRadarCostType) = (radar.stageIndex, radar.active, radar.radarType, radar.selectRadarCostType);
        (temp.radarCostType, temp.failCount) = ([.. radar.radarCostType], [.. radar.failCount]);
        for (int type = 0; type < radarInfoList.Count; type++) radarInfoList[type].SetData(this, (eRadarType)type, temp);
        if (TutorialManager.Instance.isTutorialPredatorRadar) TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Predator_Radar, 1);
    }

    public void SetRadarType()
    {
        foreach (var radar in radarInfoList) radar.SetRadarType();
    }

    // Keeps the choice, unless it can't be paid.
    public void Save()
    {
        var temp = tempPredatorRadarData;
        var row = TableData.Instance.GetPredationInfo(temp.stageIndex, (int)temp.radarType);
        if (row != null && (temp.radarCostType[(int)temp.radarType] == eRadarCostType.Ticket || !temp.active || CanPay(row))) CV_DataManager.Instance.playerData.SetPredatorRadar(temp);
    }

    // Tells the player when it is too dear.
    public static bool CanPay(tb_PredationInfo row)
    {
        if (GameIoc.PlayerViewModel.CompareConsumeItemCount(row.CostIndex, row.CostCount)) return true;
        CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.Format("Common_Lack", eTextCategory.Common, ResourceHelper.ItemName(0, row.CostIndex)));
        return false;
    }

    public override void Hide()
    {
        base.Hide();
        m_didOk?.Invoke();
    }

    void OnBtnCancel() => FlowNavigationHelper.Pop(this);
}
