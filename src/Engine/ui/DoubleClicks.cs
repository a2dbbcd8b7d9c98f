using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// Notices when the second half of a double click hits something that the first half has just brought up. Players don't mean to click that, not even
/// with a third quick click. But whoever goes on clicking for longer means each further click.
/// </summary>
sealed class DoubleClicks(Screen screen)
{
    Widget? _clicked;                                                // what the last click hit
    Vector2 _place;                                                  // where that was, in pixels
    double _end;                                                     // until when another click there makes it a double click, in real time
    double _meantFrom = double.PositiveInfinity;                     // when a player who goes on clicking without a pause begins to mean it

    /// <summary>Whether the present touch is such a second half.</summary>
    public bool IsSecondHalf { get; private set; }

    public void Press(Widget? widget, Vector2 place)
    {
        bool isOther = widget != _clicked && Time.RealNow < _end && Vector2.Distance(place, _place) <= screen.DragThreshold;
        if (!isOther) _meantFrom = double.PositiveInfinity;
        IsSecondHalf = isOther && Time.RealNow < _meantFrom;
    }

    public void Click(Widget widget, Vector2 place)
    {
        // After a click that hit no button, the player only waits for one to appear, and has to see first what it does.
        if (IsSecondHalf && _clicked is Button) _meantFrom = Math.Min(_meantFrom, _end);
        else _clicked = widget;
        _place = place;
        _end = Time.RealNow + Widget.DoubleClickTime;
    }

    /// <summary>Called while the player can't touch anything: what the first half brings up may appear only afterwards.</summary>
    public void Wait()
    {
        if (Time.RealNow < _end) _end = Time.RealNow + Widget.DoubleClickTime;
    }
}
