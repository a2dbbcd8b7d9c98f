using System.Runtime.CompilerServices;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Patterns for the skin of fishes. `count` and `density` tell how many marks there are: along the body, or for lines from the belly to the back. t
/// and y are a place along the body and up its side, as in <see cref="Mark"/>; `from` is where the pattern begins behind the snout.
/// </summary>
static class Marks
{
    /// <summary>Upright bars behind the head.</summary>
    public static Mark Bars(float count, float wide = 0.4f, float lean = 0.1f, float from = 0.22f) =>
        (t, y) => Wave(t * count + y * lean, wide) * Smooth(from, from + 0.05f, t) * Smooth(-0.85f, -0.5f, y);

    /// <summary>Lines along the body.</summary>
    public static Mark Lines(float count, float wide = 0.35f, float from = 0.26f, float lowest = -0.6f) =>
        (t, y) => Wave(y * count / 2 + 0.25f, wide) * Smooth(from, from + 0.04f, t) * Smooth(lowest - 0.15f, lowest, y);

    public static Mark Spots(float density, float size = 0.3f, float lowest = -0.45f, float from = 0.06f) => (t, y) =>
    {
        float u = t * density, w = y * density * 0.3f, nearest = 9;
        for (int a = -1; a < 2; a++)
            for (int b = -1; b < 2; b++)
            {
                int i = (int)MathF.Floor(u) + a, j = (int)MathF.Floor(w) + b;
                float dx = i + 0.2f + 0.6f * Hash(i, j) - u, dy = j + 0.2f + 0.6f * Hash(j + 91, i) - w;
                nearest = MathF.Min(nearest, (dx * dx + dy * dy) / (0.6f + 0.8f * Hash(i + 7, j)));
            }
        return Smooth(size * 1.15f, size * 0.85f, MathF.Sqrt(nearest)) * Smooth(lowest - 0.2f, lowest, y) * Smooth(from, from + 0.05f, t);
    };

    /// <summary>A row of even dots along the side.</summary>
    public static Mark Row(float count, float height = 0.1f, float size = 0.3f, float from = 0.28f) => (t, y) =>
    {
        float x = t * count;
        x -= MathF.Floor(x) + 0.5f;
        float dy = (y - height) * count * 0.28f;
        return Smooth(size * 1.2f, size * 0.8f, MathF.Sqrt(x * x + dy * dy)) * Smooth(from, from + 0.02f, t);
    };

    /// <summary>Large soft patches.</summary>
    public static Mark Patches(float density, float share = 0.5f, int seed = 7) =>
        (t, y) => Smooth(-0.03f, 0.03f, Noise(t * density, y * density * 0.32f + seed * 3.1f) - (1 - share));

    /// <summary>A soft cloud of darker and lighter skin.</summary>
    public static Mark Mottle(float density = 14) => (t, y) =>
        Smooth(0.45f, 0.85f, Noise(t * density, y * density * 0.3f) * 0.7f + Noise(t * density * 2.3f, y * density * 0.7f + 5) * 0.3f)
        * Smooth(-0.7f, -0.2f, y);

    /// <summary>Six-sided cells, as of a honeycomb: only the lines between them.</summary>
    public static Mark Comb(float density, float line = 0.12f, float from = 0.24f) => (t, y) =>
    {
        float u = t * density, w = y * density * 0.3f, first = 9, second = 9;
        for (int a = -1; a < 3; a++)
            for (int b = -1; b < 3; b++)
            {
                float j = MathF.Floor(w / 0.866f) + b, i = MathF.Floor(u) + a + ((int)j & 1) * 0.5f,
                    d = MathF.Sqrt((i - u) * (i - u) + (j * 0.866f - w) * (j * 0.866f - w));
                if (d < first) (first, second) = (d, first);
                else if (d < second) second = d;
            }
        return Smooth(line, line * 0.5f, second - first) * Smooth(from, from + 0.05f, t) * Smooth(-0.8f, -0.5f, y);
    };

    /// <summary>The lines between uneven panes, as of a church window.</summary>
    public static Mark Panes(float density, float line = 0.1f) => (t, y) =>
        Smooth(line, line * 0.5f, Pane(t, y, density).Gap) * Smooth(0.2f, 0.26f, t);

    /// <summary>
    /// The panes between the lines of <see cref="Panes"/>. They are divided at random into `kinds` groups, so that each group can have its own
    /// colour. `kind` is the number of the group to paint, from 0.
    /// </summary>
    public static Mark PanesOf(float density, int kind, int kinds) => (t, y) => Pane(t, y, density).Id % kinds == kind ? Smooth(0.2f, 0.26f, t) : 0;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]           // as FishSkin.Body, which calls it several times for every pixel
    static (float Gap, int Id) Pane(float t, float y, float density)
    {
        float u = t * density, w = y * density * 0.3f, first = 9, second = 9;
        int id = 0;
        for (int a = -1; a < 2; a++)
            for (int b = -1; b < 2; b++)
            {
                int i = (int)MathF.Floor(u) + a, j = (int)MathF.Floor(w) + b;
                float dx = i + 0.15f + 0.7f * Hash(i, j) - u, dy = j + 0.15f + 0.7f * Hash(j + 31, i) - w, d = MathF.Sqrt(dx * dx + dy * dy);
                if (d < first)
                {
                    second = first;
                    first = d;
                    id = (int)(Hash(i + 5, j + 11) * 1000);
                }
                else if (d < second) second = d;
            }
        return (second - first, id);
    }

    /// <summary>Slanted lines that cross.</summary>
    public static Mark Diamonds(float density, float line = 0.16f) => (t, y) =>
        MathF.Max(Wave(t * density + y * density * 0.16f, line), Wave(t * density - y * density * 0.16f, line))
            * Smooth(0.24f, 0.3f, t) * Smooth(-0.75f, -0.45f, y);

    /// <summary>Squares, every second one filled.</summary>
    public static Mark Checks(float density) => (t, y) =>
        (((int)MathF.Floor(t * density) + (int)MathF.Floor(y * density * 0.3f)) & 1) == 0 ? Smooth(0.22f, 0.25f, t) : 0;

    /// <summary>Thin curls.</summary>
    public static Mark Curls(float density, float line = 0.16f) => (t, y) =>
    {
        float w = y * density * 0.3f;
        int j = (int)MathF.Floor(w);
        float u = t * density + Hash(j, 2);
        int i = (int)MathF.Floor(u);
        float dx = u - i - 0.5f, dy = w - j - 0.5f, a = MathF.Atan2(dy, dx) / MathF.Tau, r = MathF.Sqrt(dx * dx + dy * dy);
        float turn = r * 4.4f - a + Hash(i, j);
        return Smooth(line * 1.3f, line * 0.7f, MathF.Abs(turn - MathF.Floor(turn) - 0.5f))
            * Smooth(0.5f, 0.4f, r) * Smooth(0.2f, 0.26f, t) * Smooth(-0.7f, -0.4f, y);
    };

    /// <summary>Wavy tongues that reach from the back down.</summary>
    public static Mark Drips(float count, float reach = 0.2f) => (t, y) =>
        Smooth(-0.04f, 0.04f, y - reach + 0.42f * MathF.Abs(MathF.Sin(t * count * MathF.PI)) * Hash((int)(t * count), 3) - 0.1f);

    /// <summary>All of the skin between two places along the body.</summary>
    public static Mark Band(float from, float to, float soft = 0.02f, float lean = 0) => (t, y) =>
        Smooth(from - soft, from + soft, t + lean * y * y)
        * Smooth(to + soft, to - soft, t + lean * y * y);

    /// <summary>All of the skin between two heights.</summary>
    public static Mark Layer(float low, float high, float soft = 0.08f, float from = 0) => (t, y) => Smooth(low - soft, low + soft, y)
        * Smooth(high + soft, high - soft, y) * (from == 0 ? 1 : Smooth(from, from + 0.03f, t));

    /// <summary>One round spot.</summary>
    public static Mark Dot(float at, float height, float size) => (t, y) =>
    {
        float dx = (t - at) / size, dy = (y - height) / size * 0.3f;
        return Smooth(1.1f, 0.85f, MathF.Sqrt(dx * dx + dy * dy));
    };

    public static Mark Ring(float at, float height, float size, float line = 0.25f) => (t, y) =>
    {
        float dx = (t - at) / size, dy = (y - height) / size * 0.3f;
        return Smooth(line, line * 0.6f, MathF.Abs(MathF.Sqrt(dx * dx + dy * dy) - 1));
    };

    /// <summary>A zigzag line along the side.</summary>
    public static Mark Zigzag(float count, float height, float line = 0.1f) => (t, y) =>
    {
        float x = t * count;
        x = MathF.Abs(x - MathF.Floor(x) - 0.5f) * 2;
        return Smooth(line, line * 0.6f, MathF.Abs(y - height - (x - 0.5f) * 0.5f)) * Smooth(0.24f, 0.3f, t);
    };

    public static Mark Stars(float density, float size = 0.3f) => (t, y) =>
    {
        float u = t * density, w = y * density * 0.3f;
        int i = (int)MathF.Floor(u), j = (int)MathF.Floor(w);
        if (Hash(i + 3, j) < 0.45f) return 0;
        float dx = u - i - 0.5f, dy = w - j - 0.5f, r = MathF.Sqrt(dx * dx + dy * dy);
        return Smooth(0.03f, -0.03f, r - size * (0.72f + 0.28f * MathF.Cos(5 * MathF.Atan2(dx, dy))))
            * Smooth(0.24f, 0.3f, t) * Smooth(-0.5f, -0.2f, y);
    };

    /// <summary>The same pattern, but painted more faintly.</summary>
    public static Mark Less(this Mark mark, float strength) => (t, y) => mark(t, y) * strength;
    /// <summary>The part of a pattern that lies within another one.</summary>
    public static Mark Within(this Mark mark, Mark other) => (t, y) => mark(t, y) * other(t, y);

    /// <summary>A stripe in each unit of x, which takes the part `wide` of it.</summary>
    static float Wave(float x, float wide)
    {
        x = MathF.Abs(x - MathF.Floor(x) - 0.5f) * 2;                // 1 at the edges, 0 in the middle
        return Smooth(wide + 0.07f, wide - 0.07f, x);
    }
}
