using System.Diagnostics;
using System.Globalization;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows how much time passes from picture to picture. The number is smoothed.</summary>
public sealed class FPSDisplay : Label
{
    const float Follows = 0.1f;                          // how much the latest picture counts in the smoothed time
    const int PicturesATime = 10;                        // pictures until the text changes again, or nobody could read it

    float deltaTime;
    long _last = Stopwatch.GetTimestamp();
    int _pictures;

    protected override void DrawSelf(Canvas canvas)
    {
        deltaTime += ((float)Stopwatch.GetElapsedTime(_last).TotalSeconds - deltaTime) * Follows;
        _last = Stopwatch.GetTimestamp();
        if (_pictures++ % PicturesATime == 0)
            Text = string.Format(CultureInfo.InvariantCulture, "{0:0.0} ms ({1:0.} fps)", deltaTime * 1000, 1 / deltaTime);
        base.DrawSelf(canvas);
    }
}
