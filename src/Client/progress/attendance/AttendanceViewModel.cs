using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Under these names the game also remembers whether the player has seen the latest stamp.</summary>
public enum AttendanceType { Basic, Event_07, Event_14 }

/// <summary>The boards that reward each day on which the player comes: the one that is always there, then those of events.</summary>
public class AttendanceViewModel
{
    /// <summary>Count is the number of days that are stamped. An event has an EndDate.</summary>
    public sealed record Board(AttendanceType Type, List<Atdnc> Days, int Count, DateTime? EndDate);

    const string SevenDays = "e1", FourteenDays = "e2";

    public List<Board> Boards { get; set; } = [];
    public DateTime EndTime { get; private set; }                    // when the next day begins
    public bool IsFirstAttendance { get; private set; }              // the server had counted today already when the boards were read

    public WaitForResponse RequestAttendanceRewardCheck() => AttendanceRewardService.Spawn().Request().OnSuccess(reply =>
    {
        var stamped = reply.events ?? [];
        SetSeen(AttendanceType.Basic, reply.basic == null);
        SetSeen(AttendanceType.Event_07, !stamped.Exists(day => day.id == SevenDays));
        SetSeen(AttendanceType.Event_14, !stamped.Exists(day => day.id == FourteenDays));
        CV_App.Instance.Parsing_server_time(reply.curent_time);
        EndTime = CV_Util.GetDateTimeCheck(reply.end_time);
    });

    public WaitForResponse<AttendanceInfoService.ResponseContext> RequestAttendanceInfo() =>
        AttendanceInfoService.Spawn().Request().OnSuccess(reply =>
        {
            IsFirstAttendance = reply.basic.check;
            Boards =
            [
                new(AttendanceType.Basic, reply.basic.data, reply.basic.count, null),
                .. (reply.events ?? []).Select(board => new Board(
                    board.id == SevenDays ? AttendanceType.Event_07 : AttendanceType.Event_14,
                    board.data, board.count, CV_Util.GetDateTimeCheck(board.end_date))),
            ];
        });

    public WaitForResponse RequestBasicAttendanceReset() => AttendanceResetService.Spawn().Request();

    /// <summary>Returns true only once for each new stamp, so that the player sees it fall once.</summary>
    public bool TakeNewStamp(Board board)
    {
        if (CV_PlayerPrefs.GetBool(board.Type.ToString())) return false;
        SetSeen(board.Type, true);
        return true;
    }

    static void SetSeen(AttendanceType board, bool isSeen) => CV_PlayerPrefs.SetBool(board.ToString(), isSeen);
}
