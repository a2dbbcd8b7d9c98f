namespace Brinecast.Contract;

public class tb_EventDef : BaseTable<tb_EventDef>
{
    public string EventId, EventStartDate, EventEndDate, EventAttendanceId;
}
