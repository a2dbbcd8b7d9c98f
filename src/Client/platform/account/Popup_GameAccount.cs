/*
 * Fills a popup with the picture and name of a GameAccount and with one list, either its
 * achievements or its best results. Open stores the account, then runs one of two queries that
 * turn account and tables into AccountLine records, which AccountLineCell draws. The count of
 * unlocked achievements is shown with both lists.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The player's account on this computer: what was achieved, or the best results.</summary>
public sealed class Popup_GameAccount : PopupViewController
{
    readonly PlayerPicture _picture;
    readonly Label _name, _count, _heading;
    readonly ScrollList _list;

    GameAccount _account = new();

    static IReadOnlyList<tb_MissionPlatformAchieve> All => TableData.Instance.MissionPlatformAchieve.Objects;

    public void Open(GameAccount account, bool showsScores)
    {
        // Has to be set before the list is filled, as Achievements and Scores read this field.
        _account = account;
        _picture.Show(PlayerSign.Write(account.Sign));
        _name.Text = account.Name;
        // Goes through the rows of the table, so an id that only the account knows adds nothing: 2
        // known ids and 1 unknown one with 30 rows give 2 / 30.
        int unlocked = All.Count(row => account.Achievements.ContainsKey(row.AchieveId));
        _count.Text = Numbers.Write($"{unlocked} / {All.Count}");
        _heading.Text = CV_Localization.GetText(showsScores ? "Account_Scores" : "Account_Achievements", eTextCategory.Account);
        _list.Show(showsScores ? [.. Scores()] : [.. Achievements()]);
    }

    // The newest achievement comes first, and those that are still to be done come last.
    IEnumerable<AccountLine> Achievements() =>
        from row in All
        let mission = Of(row.MissionIndex)
        where mission != null
        let time = _account.Achievements.TryGetValue(row.AchieveId, out var at) ? at : (DateTime?)null
        orderby time descending
        select new AccountLine(time == null ? "lock" : "star", mission.Title, mission.GetName(), "", time);

    /// <summary>
    /// Makes a bare Mission of index and type, from which MissionDataInfo finds the title and name.
    /// An index that the stage table knows becomes a Stage, any other an Achieve. On null,
    /// Achievements leaves the row out.
    /// </summary>
    static MissionDataInfo? Of(int mission) => MissionDataInfo.From(new()
    {
        mission_idx = mission, type = (int)(TableData.Instance.GetMissionStage(mission) != null ? eMissionType.Stage : eMissionType.Achieve)
    }, 0);

    IEnumerable<AccountLine> Scores() =>
        Leaderboard.Cups.Select(cup => Score(Leaderboard.Of(cup), $"icon_trophy_{(int)cup}", MasterCupViewController.TitleOf(cup), cup))
            .Prepend(Score(Leaderboard.Season, "ranking", CV_Localization.GetText("Account_BestSeason", eTextCategory.Account), eMasterCupType.None));

    /// <summary>
    /// Without a kept score the line has no time, and so the cell draws it as not reached yet.
    /// </summary>
    AccountLine Score(string id, string picture, string title, eMasterCupType kind) => _account.Scores.TryGetValue(id, out var score)
        ? new(picture, title, "", CupScore.Text(kind, (int)score.Best), score.Time)
        : new(picture, title, CV_Localization.GetText("Account_NoScore", eTextCategory.Account), "", null);

    void OnClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        var now = CV_Time.GetNowUtc();
        Open(new()
        {
            Name = "Moss",
            Sign = 3,
            Achievements = new()
            {
                ["achievement_01"] = now.AddDays(-9),
                ["achievement_02"] = now.AddDays(-4),
                ["achievement_14"] = now
            },
            Scores = new() { ["season"] = new(24680, now) },
        }, showsScores: false);
    }
}

/// <summary>A line of the list: an achievement or a best result. Without a time the player doesn't have it yet.</summary>
public sealed record AccountLine(string Picture, string Title, string Info, string Value, DateTime? Time);

public sealed class AccountLineCell : Cell<AccountLine>
{
    readonly Panel _card;
    readonly Picture _picture;
    readonly Label _title, _info, _value, _time;

    protected override void Show(AccountLine line)
    {
        _card.Frame = line.Time == null ? "card" : "card-ready";
        _picture.Source = line.Picture;
        _picture.Alpha = line.Time == null ? 0.45f : 1;
        (_title.Text, _info.Text, _value.Text) = (line.Title, line.Info, line.Value);
        // Times are kept in UTC, so the day can differ from the stored one: 23:30 UTC is already
        // the next day for a player two hours ahead.
        _time.Text = line.Time is { } time ? CV_Util.GetShortDate(time.ToLocalTime()) : "";
    }

    public override void ShowSample() => Shown = new("star", "Old Thursday", "Catch Old Thursday.", "", CV_Time.GetNowUtc());
}
