using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A turning wheel. It appears only when something takes noticeably long, so that it doesn't flicker at quick answers.</summary>
public sealed class BusyIndicator : View
{
    const float Patience = 0.3f, FadeTime = 0.2f, DegreesPerSecond = 300;
    readonly Widget _wheel;
    double _since;

    protected override void OnEnable()
    {
        _since = Time.RealNow;
        Alpha = 0;
    }

    protected override void OnUpdate()
    {
        Alpha = Math.Clamp((float)(Time.RealNow - _since - Patience) / FadeTime, 0, 1);
        _wheel.Turn = -(float)(Time.RealNow * DegreesPerSecond % 360);
    }
}
