using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>How the player has set the predator radar for one stage.</summary>
public class PredatorRadarData
{
    public int stageIndex;
    public bool active;
    public eRadarType radarType;
    public eRadarCostType selectRadarCostType;           // the currency for the radar in use

    // Both have an entry for each eRadarType.
    public eRadarCostType[] radarCostType = new eRadarCostType[2];
    public int[] failCount = new int[2];
}
