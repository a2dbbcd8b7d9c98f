namespace Brinecast.Engine;

/// <summary>How a change is spread over its time. Each curve but the linear one comes in three ways: slow start, slow end, both.</summary>
public enum Ease
{
    Linear,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce
}

public static class Eases
{
    /// <summary>The part of the change that is done after a part t of the time. Back and elastic curves also go below 0 and above 1.</summary>
    public static float At(this Ease ease, float t)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (ease == Ease.Linear) return t;
        var (curve, way) = Math.DivRem((int)ease - 1, 3);
        return way switch
        {
            0 => In(curve, t),
            1 => 1 - In(curve, 1 - t),
            _ => t < 0.5f ? In(curve, 2 * t) / 2 : 1 - In(curve, 2 - 2 * t) / 2
        };
    }

    /// <summary>The slow start of a curve. The numbers follow the order of <see cref="Ease"/>: 0 is the square, and the last one bounces.</summary>
    static float In(int curve, float t) => curve switch
    {
        0 => t * t,
        1 => t * t * t,
        2 => 1 - MathF.Sqrt(1 - t * t),
        3 => t * t * (2.70158f * t - 1.70158f),
        4 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        _ => 1 - Bounce(1 - t)
    };

    static float Bounce(float t)
    {
        const float width = 2.75f, steepness = width * width;
        if (t < 1 / width) return steepness * t * t;
        var (centre, height) = t < 2 / width ? (1.5f, 0.75f) : t < 2.5f / width ? (2.25f, 0.9375f) : (2.625f, 0.984375f);
        t -= centre / width;
        return steepness * t * t + height;
    }
}
