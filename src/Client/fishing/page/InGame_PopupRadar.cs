using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Lets the player choose a radar for these waters, and whether each cast pays for it with money or with tickets. Each choice takes effect at once.
/// </summary>
public sealed class InGame_PopupRadar : PopupViewController
{
    readonly List<InGame_RadarInfo> radarInfoList = [];
    readonly PredatorRadarData tempPredatorRadarData = new();        // the choice on the screen; Save keeps it

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        var radar = CV_DataManager.Instance.playerData.GetPredatorRadar(parameters.GetValue<LW_InGame_Ui>("ingame_ui")!.tbStage.Index)!;
        var temp = tempPredatorRadarData;
        temp.stageIndex = radar.stageIndex;
        temp.active = radar.active;
        temp.radarType = radar.radarType;
        temp.selectRadarCostType = radar.selectRadarCostType;
        temp.radarCostType = [.. radar.radarCostType];
        temp.failCount = [.. radar.failCount];
        for (int type = 0; type < radarInfoList.Count; type++) radarInfoList[type].SetData(this, (eRadarType)type, temp);
        if (TutorialManager.Instance.isTutorialPredatorRadar)
            TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Predator_Radar, 1);
    }

    public void SetRadarType()
    {
        foreach (var radar in radarInfoList) radar.SetRadarType();
    }

    /// <summary>Keeps the choice, unless the player can't pay for it.</summary>
    public void Save()
    {
        var temp = tempPredatorRadarData;
        var row = TableData.Instance.GetPredationInfo(temp.stageIndex, (int)temp.radarType);
        if (row != null
            && (temp.radarCostType[(int)temp.radarType] == eRadarCostType.Ticket || CV_PopupManager.CanPay(row.CostIndex, row.CostCount)))
        {
            CV_DataManager.Instance.playerData.SetPredatorRadar(temp);
        }
    }

    public override void Hide()
    {
        base.Hide();
        Next?.Invoke();
    }

    void OnBtnCancel() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        tempPredatorRadarData.stageIndex = 503;
        tempPredatorRadarData.active = true;
        GameIoc.InventoryViewModel.AddStackItemCount(1, 5301, 2, 0);
        foreach (var (type, radar) in radarInfoList.Index()) radar.SetData(this, (eRadarType)type, tempPredatorRadarData);
    }
}
