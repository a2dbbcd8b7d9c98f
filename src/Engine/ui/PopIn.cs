/*
 * Starts its animation anew whenever it is enabled, then advances it with each update until
 * Duration is reached.
 */
using System.Numerics;

namespace Brinecast.Engine;

/// <summary>A panel that opens with a small overshoot.</summary>
public class PopIn : Panel
{
    const float Duration = 0.22f;                                    // seconds
    float _time;

    public void Restart() => Show(0);
    protected internal override void OnEnable() => Restart();

    protected internal override void OnUpdate()
    {
        if (_time < Duration) Show(MathF.Min(Duration, _time + Time.Step));
    }

    void Show(float time)
    {
        _time = time;
        float left = 1 - time / Duration;
        // The bracket turns negative once left drops below 0.65, after 0.077 seconds, which lifts
        // the scale above 1.
        Scale = new Vector2(1 - left * left * (left - 0.65f));       // from 0.65 over 1.04 to 1
        Alpha = 1 - left * left * left;
    }
}
