namespace Brinecast.Art;

/// <summary>
/// The timbre of a steady tone: one period of its wave, added up from its harmonics (tones of once, twice, three times the pitch and so on).
/// Harmonics that would be too high for the samples are left out, as they would come back as rasping noise.
/// </summary>
sealed class Cycle
{
    const int Size = 1024;

    public static readonly Cycle Sine = new(_ => 1, 1);

    readonly float[] _table = new float[Size + 1];

    /// <summary>`strength` gives the loudness of each harmonic; 1 is the tone itself.</summary>
    public Cycle(Func<int, float> strength, int harmonics)
    {
        for (int k = 1; k <= harmonics; k++)
        {
            float gain = strength(k);
            if (gain == 0) continue;
            // Turning a vector on by a little gives the sine of the next point, which is cheaper than working each one out.
            var (sin, cos) = Math.SinCos(Math.Tau * k / Size);
            double x = 1, y = 0;
            for (int i = 0; i <= Size; i++)
            {
                _table[i] += gain * (float)y;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
    }

    /// <summary>The timbre for notes of this pitch: harmonics up to 12 kHz, but no more than 60 of them.</summary>
    public static Cycle For(float hertz, Func<int, float> strength) => new(strength, Math.Clamp((int)(12000 / hertz), 1, 60));

    /// <summary>Bright, as of brass or bowed strings.</summary>
    public static Cycle Saw(float hertz) => For(hertz, k => .6f / k);
    /// <summary>Hollow, as of a clarinet or an old computer game.</summary>
    public static Cycle Square(float hertz) => For(hertz, k => k % 2 == 1 ? .8f / k : 0);

    /// <summary>The wave at a part of its period, from 0 to 1.</summary>
    public float At(float phase)
    {
        float at = phase * Size;
        int i = (int)at;
        return _table[i] + (_table[i + 1] - _table[i]) * (at - i);
    }
}
