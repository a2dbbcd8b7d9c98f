namespace Brinecast.Contract;

public class tb_EventDef : BaseTable<tb_EventDef>
{
    public string EventId, EventStartDate, EventEndDate, EventAttendanceId;

    // Every question for what is on reads them.
    public override void PostProcess(string[] cells) => _ = (WireTime.Read(EventStartDate), WireTime.Read(EventEndDate));
}
