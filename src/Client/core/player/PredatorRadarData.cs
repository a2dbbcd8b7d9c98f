using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>How the player has set the predator radar for one stage.</summary>
public class PredatorRadarData
{
    public int stageIndex;
    public bool active;
    public eRadarType radarType;
    public eRadarCostType selectRadarCostType;           // what the radar in use is paid with
    public eRadarCostType[] radarCostType = new eRadarCostType[2]; // by eRadarType, as is the next
    public int[] failCount = new int[2];
}
