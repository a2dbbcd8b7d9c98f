/*
 * Shows one radar of the popup's list and writes the player's choice into a record that the popup
 * shares among its rows. SetData fills the row and must run before any button is handled. The
 * buttons change the shared record, refresh the marks, and call the popup's Save, which decides
 * whether the choice is kept.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>One kind of radar: how likely it calls a predator, and what it costs.</summary>
public sealed class InGame_RadarInfo : View
{
    readonly Label txtRadarName, txtRadarRate, txtFailCount, txtDefaultCost, txtTicketCountInfo;
    readonly Picture iconRadar, iconDefaultCost, iconTicket;
    readonly Widget btnTicket, tiketCheckMark, btnUse, btnUnuse, imageRadarSelect;

    InGame_PopupRadar popup = null!;
    eRadarType radarType;
    /// <summary>
    /// The popup's own object, not a copy: what is written here is seen by the other rows and by
    /// Save.
    /// </summary>
    PredatorRadarData tempPredatorRadarData = null!;
    /// <summary>
    /// Null when the table has no such radar for these waters; the row is then hidden, so its
    /// buttons can't be pressed.
    /// </summary>
    tb_PredationInfo? tbPredationInfo;

    public void SetData(InGame_PopupRadar popup, eRadarType type, PredatorRadarData radar)
    {
        this.popup = popup;
        radarType = type;
        tempPredatorRadarData = radar;
        tbPredationInfo = TableData.Instance.GetPredationInfo(radar.stageIndex, (int)type);
        Active = tbPredationInfo != null;
        if (tbPredationInfo is not { } row) return;

        txtRadarName.Text = CV_Localization.GetText($"InGame_Rader_Name_{(int)type}", eTextCategory.InGame);
        iconRadar.Source = $"radar_{(int)type}";
        // The shown rate is capped: with a MaxRate of 30, a computed 35 appears as 30.
        txtRadarRate.Text = CV_Localization.Format(
            "InGame_Rader_Detection",
            eTextCategory.InGame,
            Math.Min(row.MaxRate, CV_DataManager.Instance.playerData.GetRadarRate(radar.stageIndex, type)));
        txtFailCount.Text = CV_Localization.Format("InGame_Rader_Fails", eTextCategory.InGame, radar.failCount[(int)type]);
        iconDefaultCost.Source = ResourceHelper.ItemSpriteName(row.CostIndex);
        bool canPay = GameIoc.PlayerViewModel.CompareConsumeItemCount(row.CostIndex, row.CostCount);
        txtDefaultCost.Text = $"<color={(canPay ? "ink" : "red")}>x{row.CostCount}</color>";
        iconTicket.Source = ResourceHelper.ItemSpriteName(row.TicketIndex);
        int held = GameIoc.InventoryViewModel.GetStackItemCount(row.TicketIndex);
        txtTicketCountInfo.Text = $"<color={(held < row.TicketCount ? "red" : "ink")}>{held}</color>/{row.TicketCount}";
        btnTicket.Active = held >= row.TicketCount;
        // Too few tickets switch the row back to money, as with 2 held and 3 needed. This has to
        // come before the check mark is set below, which reads CostType.
        if (held < row.TicketCount) CostType = eRadarCostType.Default;
        SetRadarType();
        tiketCheckMark.Active = CostType == eRadarCostType.Ticket;
    }

    /// <summary>
    /// Each radar type has its own slot, so switching between radars keeps the way of paying chosen
    /// for each.
    /// </summary>
    eRadarCostType CostType
    {
        get => tempPredatorRadarData.radarCostType[(int)radarType];
        set => tempPredatorRadarData.radarCostType[(int)radarType] = value;
    }

    public void SetRadarType()
    {
        // Both parts count: radarType keeps its value after the radar is switched off, so it alone
        // doesn't tell that one is in use.
        bool isUsed = tempPredatorRadarData.active && tempPredatorRadarData.radarType == radarType;
        btnUse.Active = !isUsed;
        btnUnuse.Active = imageRadarSelect.Active = isUsed;
    }

    void OnBtnUse()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Only money is checked here; SetData has already ruled out the ticket choice when too few
        // are held.
        if (CostType == eRadarCostType.Default && !CV_PopupManager.CanPay(tbPredationInfo!.CostIndex, tbPredationInfo.CostCount)) return;
        tempPredatorRadarData.active = true;
        tempPredatorRadarData.radarType = radarType;
        // Refreshes all rows, because the radar used until now must lose its mark.
        popup.SetRadarType();
        popup.Save();
    }

    void BtnUnuse()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        tempPredatorRadarData.active = false;
        // Refreshing this row is enough, since the others weren't in use.
        SetRadarType();
        popup.Save();
    }

    void OnBtnCheckTicket()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        CostType = CostType == eRadarCostType.Ticket ? eRadarCostType.Default : eRadarCostType.Ticket;
        tiketCheckMark.Active = CostType == eRadarCostType.Ticket;
        popup.Save();
    }
}
