using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// Notices clicks that the player doesn't mean. Something new may have come up since the last click in the same place: the second half of a double
/// click must not hit that. Whoever goes on clicking there means each further click, but after a while hardly looks any more what it costs.
/// </summary>
sealed class QuickClicks(Screen screen)
{
    const float Pause = 0.42f;                                       // seconds without a touch after which the player has looked again
    const float Long = 1;                                            // seconds of clicking without a pause after which nobody looks any more

    double _now;                                                     // seconds in which the player could touch something
    double _first, _last;                                            // when the touches without a pause began, and when the last of them ended
    Vector2 _place;                                                  // where the last of them began, in pixels
    Widget? _clicked;                                                // what was clicked last, if that was just before and in the same place
    double _othersFrom;                                              // from when on they click something else, too

    /// <summary>True when the present touch clicks nothing.</summary>
    public bool IsIgnored { get; private set; }

    public void Press(Widget? widget, Vector2 place)
    {
        float way = Vector2.Distance(place, _place) / screen.DragThreshold;
        // Whoever has clicked on after a double click has more time for the next one. Otherwise every second click would be lost at some pace.
        float pause = _last > _othersFrom ? Pause : Widget.DoubleClickTime;
        if (_now > _last + pause || way > 1) _clicked = null;        // what is farther off may be the next button
        if (_now > _last + Pause || way > 2) _first = _now;
        _place = place;
        bool isSecondHalf = _clicked != null && widget != _clicked && _now < _othersFrom;
        bool isCareless = widget is Button { Costly: true } && _now > _first + Long;
        IsIgnored = isSecondHalf || isCareless;
    }

    /// <summary>Called when the present touch has clicked something.</summary>
    public void Click(Widget widget)
    {
        if (_clicked == null || widget == _clicked) _othersFrom = _now + Widget.DoubleClickTime;
        _clicked = widget;
    }

    /// <summary>
    /// Called at the end of each step in which the player can touch something. Other time doesn't count, as what a click brings up may come only with
    /// the server's reply.
    /// </summary>
    public void Step(bool isTouched)
    {
        if (isTouched) _last = _now;
        _now += Time.Step;
    }
}
