using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>How the player has set the predator radar for one water.</summary>
public class PredatorRadarData
{
    public int stageIndex;
    public bool active;
    public eRadarType radarType;
    public eRadarCostType selectRadarCostType;           // whether the radar in use is paid with a ticket or with a currency

    // Both have an entry for each eRadarType.
    public eRadarCostType[] radarCostType = new eRadarCostType[2];
    public int[] failCount = new int[2];
}
