namespace Brinecast.Art;

/// <summary>One period of a steady timbre, built from its harmonics: nothing above hearing, so it never rasps.</summary>
sealed class Cycle
{
    const int Size = 1024;

    public static readonly Cycle Sine = new(_ => 1, 1);

    readonly float[] _table = new float[Size + 1];

    public Cycle(Func<int, float> strength, int harmonics)
    {
        for (int k = 1; k <= harmonics; k++)
        {
            float gain = strength(k);
            if (gain == 0) continue;
            // a sine by recurrence: turning a vector is cheaper than a call per point
            var (sin, cos) = Math.SinCos(Math.Tau * k / Size);
            double x = 1, y = 0;
            for (int i = 0; i <= Size; i++)
            {
                _table[i] += gain * (float)y;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
    }

    /// <summary>The timbre for notes of this pitch: harmonics up to 12 kHz.</summary>
    public static Cycle For(float hertz, Func<int, float> strength) => new(strength, Math.Clamp((int)(12000 / hertz), 1, 60));

    public static Cycle Saw(float hertz) => For(hertz, k => .6f / k);
    public static Cycle Square(float hertz) => For(hertz, k => k % 2 == 1 ? .8f / k : 0);

    public float At(float phase)
    {
        float at = phase * Size;
        int i = (int)at;
        return _table[i] + (_table[i + 1] - _table[i]) * (at - i);
    }
}
