/*
 * Tells the four kinds of mission apart; Stage is 0 and therefore the default.
 */
namespace Brinecast.Contract;

public enum eMissionType
{
    Stage = 0, Daily = 1, Achieve = 2, Sudden = 3
}
