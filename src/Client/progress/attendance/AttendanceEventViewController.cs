using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Another layout for the board of an event: its days in a row that scrolls. The roll call doesn't use it, so the days hold made-up numbers.
/// </summary>
public sealed class AttendanceEventViewController : View
{
    const int Days = 14;

    readonly ScrollList item;

    public void Set() => item.Show(
        [.. Enumerable.Range(0, Days).Select(k => new AttendanceEventScrollItemViewController.Day(k + 1, 2 * k, "", IsSpecial: false))]);

    public override void ShowSample() => Set();
}

public sealed class AttendanceEventScrollItemViewController : Cell<AttendanceEventScrollItemViewController.Day>
{
    public sealed record Day(int Index, int Count, string Picture, bool IsSpecial);

    readonly Label textIndex, textCount;
    readonly Picture imageThumbnail;
    readonly Widget objectSpecial;

    protected override void Show(Day day)
    {
        (textIndex.Text, textCount.Text) = ($"{day.Index}", $"{day.Count}");
        imageThumbnail.Source = day.Picture;
        objectSpecial.Active = day.IsSpecial;
    }

    public override void ShowSample() => Shown = new(7, 20, "Item_6201", IsSpecial: true);
}
