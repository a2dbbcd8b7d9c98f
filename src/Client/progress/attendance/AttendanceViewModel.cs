using Brinecast.Contract;

namespace Brinecast.Client;

// The boards that reward each day on which the player comes: the one that is always there, then those of events.
public class AttendanceViewModel
{
    // A board with so many days stamped. Its new stamp is to be seen once.
    public sealed record Board(string Id, List<Atdnc> Days, int Count, DateTime? EndDate);

    readonly HashSet<string> _newStamps = [];
    bool _isFirstAttendance;                                         // today was counted when the server was last asked

    public List<Board> Boards { get; set; } = [];
    public DateTime EndTime { get; private set; }                    // when the next day begins
    public bool IsCounted => _isFirstAttendance && CV_Util.GetNowDateTime() < EndTime;

    public WaitForResponse RequestAttendanceRewardCheck() => AttendanceRewardService.Spawn().Request().OnSuccess(reply =>
    {
        if (reply.basic != null) _newStamps.Add(reply.basic.id);
        _newStamps.UnionWith((reply.events ?? []).Select(day => day.id));
        CV_App.Instance.Parsing_server_time(reply.curent_time);
    });

    public WaitForResponse<AttendanceInfoService.ResponseContext> RequestAttendanceInfo() => AttendanceInfoService.Spawn().Request().OnSuccess(reply =>
    {
        (_isFirstAttendance, EndTime) = (reply.basic.check, CV_Util.GetDateTimeCheck(reply.next_date));
        Boards = [new(reply.basic.id, reply.basic.data, reply.basic.count, null),
            .. (reply.events ?? []).Select(board => new Board(board.id, board.data, board.count, CV_Util.GetDateTimeCheck(board.end_date)))];
    });

    public WaitForResponse RequestBasicAttendanceReset() => AttendanceResetService.Spawn().Request();

    // True once for each new stamp.
    public bool TakeNewStamp(Board board) => _newStamps.Remove(board.Id);
}
