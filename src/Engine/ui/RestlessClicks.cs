using System.Numerics;

namespace Brinecast.Engine;

/// <summary>Notices when somebody clicks on and on in about one place. Such a player hardly looks any more what the next click costs.</summary>
sealed class RestlessClicks(Screen screen)
{
    const float Pause = 0.45f;                                       // seconds from touch to touch after which a player counts as having stopped
    const float Long = 1;                                            // seconds of clicking without a pause after which nobody looks any more

    double _since, _last;                                            // when the first and the last touch without a pause began, in real time
    Vector2 _place;                                                  // where the last one was, in pixels

    public bool IsCareless => _last > _since + Long;

    public void Press(Vector2 place)
    {
        if (Time.RealNow > _last + Pause || Vector2.Distance(place, _place) > 2 * screen.DragThreshold) _since = Time.RealNow;
        _last = Time.RealNow;
        _place = place;
    }

    /// <summary>Called while the player can't touch anything, which is no pause.</summary>
    public void Wait()
    {
        if (Time.RealNow < _last + Pause) _last = Time.RealNow;
    }
}
