using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Explains the bonus that each tank gives to the fishes of all tanks. The bonuses of tanks that the player doesn't have are grey.
/// </summary>
public sealed class FishTank_BuffViewController : View
{
    readonly Label _explainText;

    public static string GetBuffText(tb_FishTank row) =>
        CV_Localization.Format($"FishTank_Buff_{(int)row.FishtankBuffType}", eTextCategory.FishTank, row.FishtankBuffValue);

    public void Show()
    {
        Active = true;
        _explainText.Text = string.Join("\n\n", GameIoc.FishTankViewModel.GetSortedFishTankList()
            .Select(tank => (tank.isOpen, Row: TableData.Instance.GetFishTank(tank.index)!))
            .Where(tank => tank.Row.FishtankBuffType != FishTankBuffType.None)
            .Select(tank => $"<color={(tank.isOpen ? "ink" : "#9ab0c8")}>{GetBuffText(tank.Row)}</color>"));
    }

    public void Hide()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Active = false;
    }

    public override void ShowSample() => Show();
}
