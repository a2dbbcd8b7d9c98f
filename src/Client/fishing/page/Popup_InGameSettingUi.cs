using Brinecast.Contract;

namespace Brinecast.Client;

// Sound, trembling and the unit of distances, while a play waits.
public sealed class Popup_InGameSettingUi : SettingsPopup
{
    protected override void Refresh()
    {
        base.Refresh();
        _unit!.Key = CV_DataManager.Instance.distanceUnitType == CV_Enum.eUnitType.cm ? "InGame/InGame_UnitMetres" : "InGame/InGame_UnitYards";
    }
}
