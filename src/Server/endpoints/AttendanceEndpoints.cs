using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>
/// The boards that pay for each day on which the player comes: a permanent one, and those of events. A missed day costs nothing, as a board only goes
/// on when the player comes again.
/// </summary>
static class AttendanceEndpoints
{
    const string SevenDays = "e1", FourteenDays = "e2";              // what the client calls the two forms of an event's board

    // Key is the board's name in the account, Id the one for the client. Event is null for the permanent board.
    sealed record Board(string Key, string Id, List<Atdnc> Data, tb_EventDef? Event, Attendance State);

    public static AttendanceInfoService.ResponseContext List(Visit visit, AttendanceInfoService.RequestContext _)
    {
        var today = visit.Now.Date;
        var boards = Boards(visit);
        return new()
        {
            date = WireTime.Write(visit.Now), next_date = WireTime.Write(today.AddDays(1)),
            basic = boards.Find(board => board.Event == null) is { } basic
                ? new() { id = basic.Id, count = basic.State.Count, check = basic.State.Day == today, data = basic.Data }
                : new() { id = "", check = true, data = [] },
            events = [.. boards.Where(board => board.Event != null).Select(board => new EventAtdncInfo
            {
                id = board.Id, start_date = WireTime.Write(board.Event!.Start!.Value), end_date = WireTime.Write(board.Event.End!.Value),
                count = board.State.Count, check = board.State.Day == today, data = board.Data,
            })],
        };
    }

    public static AttendanceRewardService.ResponseContext Check(Visit visit, AttendanceRewardService.RequestContext _)
    {
        string midnight = WireTime.Write(visit.Now.Date.AddDays(1));
        var granted = Boards(visit).Where(board => board.State.Day != visit.Now.Date)
            .Select(board => (board, reward: Stamp(visit, board)))
            .ToList();
        return new()
        {
            curent_time = WireTime.Write(visit.Now), date = WireTime.Write(visit.Now), end_time = midnight, next_date = midnight,
            basic = granted.Find(one => one.board.Event == null).reward,
            events = [.. granted.Where(one => one.board.Event != null).Select(one => one.reward)],
        };
    }

    /// <summary>Starts the permanent board again. Today stays marked as paid, or a player could collect the first day again and again.</summary>
    public static AttendanceResetService.ResponseContext Reset(Visit visit, AttendanceResetService.RequestContext _)
    {
        var basic = Boards(visit).Find(board => board.Event == null) ?? throw new Refusal(ResultCode.NotYetOffered, "There is no board.");
        basic.State.Count = 0;
        return new() { atdnc_id = basic.Id };
    }

    // Marks the next day of the board, and sends its reward by mail.
    static Atdnc Stamp(Visit visit, Board board)
    {
        if (board.State.Count >= board.Data.Count) board.State.Count = 0;        // a new round
        board.State.Count++;
        board.State.Day = visit.Now.Date;
        visit.Account.Attendances[board.Key] = board.State;
        var reward = board.Data[board.State.Count - 1];
        visit.Post(reward.reward_index, reward.reward_count, MailTitle.Attendance, MailSender.HesperKnot);
        return reward;
    }

    // The boards of today. An event's board disappears on the day after it was filled.
    static List<Board> Boards(Visit visit)
    {
        var boards = new List<Board>();
        if (visit.Tables.BasicAttendance.FirstOrDefault()?.BasicAttendanceId is { } basic)
        {
            var rows = visit.Tables.BasicAttendance.Where(row => row.BasicAttendanceId == basic);
            boards.Add(new(basic, basic,
                [.. rows.Select(row => Day(row.Index, basic, row.AttendanceCount, row.RewardBg, row.RewardIndex, row.RewardCount))],
                null, State(basic)));
        }
        foreach (var happening in visit.RunningEvents)
        {
            var days = visit.Tables.EventAttendance.Where(row => row.EventAttendanceId == happening.EventAttendanceId).ToList();
            string id = days.Count > 7 ? FourteenDays : SevenDays;
            var state = State(happening.EventId);
            bool isFull = state.Count >= days.Count;
            if (days.Count == 0 || isFull && state.Day != visit.Now.Date) continue;
            boards.Add(new(happening.EventId, id,
                [.. days.Select(row => Day(row.Index, id, row.AttendanceCount, row.RewardBg, row.RewardIndex, row.RewardCount))],
                happening, state));
        }
        return boards;

        Attendance State(string key) => visit.Account.Attendances.GetValueOrDefault(key) ?? new();
        static Atdnc Day(int index, string id, int day, int special, int reward, int count) =>
            new() { index = index, id = id, count = day, reward_type = special, reward_index = reward, reward_count = count };
    }
}
