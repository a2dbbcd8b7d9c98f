/*
 * One day's reward on an event's board; tb_EventDef.EventAttendanceId says which board an event
 * uses.
 */
namespace Brinecast.Contract;

public class tb_EventAttendance : BaseTable<tb_EventAttendance>
{
    public string EventAttendanceId;
    public int AttendanceCountType;
    public int AttendanceCount; // the day of the board
    public int RewardBg, RewardType, RewardIndex, RewardCount;
}
