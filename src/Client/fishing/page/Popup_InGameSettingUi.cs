using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Sound, trembling and the unit of distances, while a play waits.
public sealed class Popup_InGameSettingUi : SettingsPopup
{
    readonly Label _unit;                                // on a button that changes it

    static bool IsMetric => CV_DataManager.Instance.distanceUnitType == eUnitType.cm;

    protected override void Refresh()
    {
        base.Refresh();
        _unit.Key = IsMetric ? "InGame/InGame_UnitMetres" : "InGame/InGame_UnitYards";
    }

    void OnBtnSetDistanceUnitType()
    {
        GameIoc.OptionViewModel.SetDistanceUnit(IsMetric ? eUnitType.ft : eUnitType.cm);
        Refresh();
    }
}
