/*
 * Lists the choices around a fishing trip; where None is -1, an unset value means the first real
 * choice.
 */
namespace Brinecast.Contract;

public static partial class CV_Enum
{
    public enum eInGameType { None = -1, Tutorial, Stage, MasterCup, Secret }
    public enum eMasterCupType { None, QKX, BIG_FISH, TIME_ATTACK }
    public enum eRadarType { None = -1, Normal, Premium, Max }
    public enum eRadarCostType { Default, Ticket }
    public enum eFinalPinResult { None, Miss, Cool, Perfect }
}
