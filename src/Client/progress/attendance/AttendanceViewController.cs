using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The harbour's roll call: the player gets a stamp and a present by mail for each day with a visit.</summary>
public sealed class AttendanceViewController : PopupViewController
{
    const float RowHeight = 150, MostHeight = 776;

    readonly ScrollList _Content;
    readonly Label _boardName, _info2, _nextTimeText;
    readonly Widget _board;
    readonly Button _pagePrevBtn, _pageNextBtn, _resetBtn;

    int _page;

    static AttendanceViewModel Attendance => GameIoc.AttendanceViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _page = 0;
        _Content.Show([]);
        _boardName.Active = _pagePrevBtn.Interactable = _pageNextBtn.Interactable = false;
        _info2.Text = _nextTimeText.Text = "";
        StartRoutine(RequestAttendanceData(0));
    }

    // Has the server count today before it asks for the boards, as these show the days that are counted.
    // When either request fails, the screen stays as it was.
    IEnumerator RequestAttendanceData(int page)
    {
        var check = Attendance.RequestAttendanceRewardCheck();
        yield return check;
        var info = check.IsSuccess ? Attendance.RequestAttendanceInfo() : null;
        yield return info;
        // An event may have ended meanwhile, and its board with it.
        if (info?.IsSuccess == true && IsVisible) SetAttendanceInfo(Math.Min(page, Attendance.Boards.Count - 1));
    }

    void SetAttendanceInfo(int page)
    {
        _page = page;
        var board = Attendance.Boards[page];
        bool isEvent = board.Type != AttendanceType.Basic;
        bool isNewStamp = Attendance.TakeNewStamp(board) && !isEvent;            // no stamp falls on the board of an event
        _pagePrevBtn.Interactable = page > 0;
        _pageNextBtn.Interactable = page < Attendance.Boards.Count - 1;
        _resetBtn.Active = !isEvent;
        _boardName.Active = isEvent;
        if (isEvent) _boardName.Text = Text($"Attendance_Title_{board.Type}");
        _board.Size = new(0, Math.Min(MostHeight, (board.Days.Count + 3) / 4 * RowHeight));
        // The text names only the day of the month, so it isn't shown for an event that goes on for more than a year.
        _info2.Text = board.EndDate is { } end && end < CV_Util.GetNowDateTime().AddYears(1) ? EndText(end) : Text("Attendance_Description_2");
        _Content.Show(
        [
            .. board.Days.Select(day =>
                new AttendanceBaseItemViewController.Day(day, board.Count) { IsNew = isNewStamp && day.count == board.Count }),
        ]);
        _Content.ScrollTo(board.Count - 1);
        NextAttendanceTimeCheck();
    }

    // Events end a second before the full hour. The minute that is added makes the text name that hour.
    static string EndText(DateTime last)
    {
        var end = CV_Util.ToLocal(last.AddMinutes(1));
        return CV_Localization.Format("Attendance_Description_3", eTextCategory.Attendance, end.Day, end.Hour);
    }

    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Attendance);

    // Shows the time until the next day begins, and counts it down.
    void NextAttendanceTimeCheck()
    {
        CancelInvoke();
        _nextTimeText.Text = CupScore.TimeLeft(Attendance.EndTime - CV_Util.GetNowDateTime());
        Invoke(NextAttendanceTimeCheck, 1);
    }

    // ---- buttons ----

    void OnPage(int step)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);
        StartRoutine(RequestAttendanceData(_page + step));
    }

    void ButtonPagePrev() => OnPage(-1);
    void ButtonPageNext() => OnPage(1);

    void ButtonBasicReset()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        CV_PopupManager.Open(ePopupType.ButtonType2, Text("Attendance_PopupMsg_Reset"), didOk: () =>
            Attendance.RequestBasicAttendanceReset().OnSuccessContinueWith(() => StartRoutine(RequestAttendanceData(0))));
    }

    void ButtonClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoOn();
    }

    public override void ShowSample()
    {
        var days = TableData.Instance.BasicAttendance.Select(row =>
            new Atdnc { count = row.AttendanceCount, reward_type = row.RewardBg, reward_index = row.RewardIndex, reward_count = row.RewardCount });
        Attendance.Boards = [new(AttendanceType.Basic, [.. days], 9, null), new(AttendanceType.Event_07, [], 0, null)];
        SetAttendanceInfo(0);
    }
}

/// <summary>One day of a board.</summary>
public sealed class AttendanceBaseItemViewController : Cell<AttendanceBaseItemViewController.Day>
{
    public sealed record Day(Atdnc Reward, int StampedDays)
    {
        public bool IsNew;                                           // the player is still to see its stamp fall
        public bool IsRewarded => Reward.count <= StampedDays;
    }

    readonly Panel _ground;
    readonly ItemSlot _item;
    readonly Label _textIndex;
    readonly Widget _rewardedCheckObj;

    protected override void Show(Day day)
    {
        _textIndex.Text = Numbers.Write($"{day.Reward.count}");
        _item.Show(day.Reward.reward_index, day.Reward.reward_count);
        _ground.Frame = day.Reward.reward_type == 1 ? "rarity-5" : "card";
        _item.Alpha = day.IsRewarded ? 0.5f : 1;
        var stamp = _rewardedCheckObj;
        Tween.Kill(stamp.Object);
        stamp.Active = day.IsRewarded;
        stamp.Scale = new(1);
        if (day.IsNew) Stamp(stamp);
        day.IsNew = false;
    }

    static void Stamp(Widget stamp)
    {
        stamp.Scale = new(3);
        Tween.Scale(stamp.Object, 1, 0.35f, Ease.InQuad).After(0.4f).Unscaled().OnDone(() => CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Ok));
    }

    public override void ShowSample() => Shown = new(new() { count = 7, reward_index = 5801, reward_count = 1, reward_type = 1 }, 7);
}
