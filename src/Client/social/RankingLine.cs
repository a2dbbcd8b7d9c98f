using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Somebody's place in a ranking, with all that others may know: face, flag, name, level, grade and result.</summary>
public sealed class RankingLine : View
{
    readonly PlacePlate _place;
    readonly Widget _somebody;
    readonly PlayerPicture _face;
    readonly Picture _flag, _grade;
    readonly Label _name, _level, _score;

    /// <summary>A place that nobody has taken shows its number only. Without a kind of cup the result is the season's points.</summary>
    public void Show(int place, RankingInfoDesc? row, eMasterCupType kind, string noPlace = "-")
    {
        _place.Show(place, noPlace);
        _somebody.Active = row != null;
        if (row == null) return;
        bool isMine = row.UserNickname == CV_DataManager.Instance.playerData.nickName;
        if (isMine) _face.ShowMine();
        else _face.Show(row.pf_img);
        _flag.Source = ResourceHelper.FlagName(row.coutryMark);
        _name.Text = row.ShownName;
        _name.Colour = isMine ? "amber" : "ink";
        var tables = TableData.Instance;
        _level.Text = $"Lv {row.UserLevel}  {tables.UserGradeLevel.GetItemByGradeLevel(row.UserGrade)?.GetUserGradeNumber()}";
        _grade.Source = ResourceHelper.GradeTitleName(row.UserGrade);
        _score.Text = CupScore.Text(kind, row.UserScore);
    }

    public override void ShowSample() => Show(2, new(new()
    {
        rank = 2, lang = "lanternreef", level = 14, grade = 7, nickname = "Clementine Vane", pf_img = VillagerFace.Write(602), score = 83456,
    }), eMasterCupType.TIME_ATTACK);
}

/// <summary>The number of a place, or a medal for the best three.</summary>
public sealed class PlacePlate : View
{
    readonly List<Widget> _medals = [];
    readonly Label _number;

    public Paint NumberColour { set => _number.Colour = value; }

    public void Show(int place, string noPlace = "-")
    {
        for (int i = 0; i < _medals.Count; i++) _medals[i].Active = place == i + 1;
        _number.Text = place is >= 1 and <= 3 ? "" : place > 0 ? $"{place}" : noPlace;
    }

    public override void ShowSample() => Show(1);
}

public sealed record RankingPlace(int Place, RankingInfoDesc? Row, eMasterCupType Kind)
{
    /// <summary>Lists a hundred places even when few are taken, but none at all when nobody has one.</summary>
    public static List<RankingPlace> ListOf(IReadOnlyList<RankingInfoDesc> rows, eMasterCupType kind) =>
        rows.Count == 0 ? [] :
        [
            .. Enumerable.Range(0, CV_Define.SHOW_RANKING_LIST_COUNT)
                .Select(i => i < rows.Count ? new RankingPlace(rows[i].Rank, rows[i], kind) : new(i + 1, null, kind)),
        ];
}

public sealed class RankingListItem : Cell<RankingPlace>
{
    readonly RankingLine _line;

    protected override void Show(RankingPlace place) =>
        _line.Show(place.Place, place.Row, place.Kind, place.Kind == eMasterCupType.None ? "-" : "- - - -");
    public override void ShowSample() => _line.ShowSample();
}
