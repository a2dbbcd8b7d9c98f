namespace Brinecast.Contract;

public class tb_BasicAttendance : BaseTable<tb_BasicAttendance>
{
    public string BasicAttendanceId;
    public int AttendanceCount; // the day of the board
    public int RewardBg, RewardType, RewardIndex, RewardCount;
}
