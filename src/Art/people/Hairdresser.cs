using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Models hair around the middle of a head (see <see cref="Head"/>), from a cap, locks and strands.</summary>
sealed class Hairdresser(Clay c, Rgb colour)
{
    readonly Rgb _deep = Rgb.Mix(colour * 0.72f, 0x4a2a60, 0.12f), _shine = Rgb.Mix(colour, 0xfff0d8, 0.34f);

    Rgb Shade(float depth) => Rgb.Mix(colour, _deep, depth);

    /// <summary>
    /// The hair that covers the head, open for the face. Angles are in degrees as seen from the middle of the head: it reaches `down` so far below
    /// the horizon at the sides, `nape` further down behind, and begins `brow` above the horizon over the face, which is `temples` wide to each
    /// side. `full` is how far it stands off, 1 being the skin, and `ends` how much more at the tips.
    /// </summary>
    public Hairdresser Cap(float down, float brow = 33, float full = 1.09f, float ends = 0.05f, float temples = 48, float nape = 0)
    {
        c.Surface(14, 48, (u, v) =>
        {
            float around = v * 360 - 180, side = MathF.Abs(around);
            float last = brow + (-down - brow) * Smooth(temples - 12, temples + 26, side) - nape * Smooth(88, 125, side);
            float up = 90 + (last - 90) * u;
            return Head.At(around, up, full + ends * u * u + 0.012f * MathF.Sin(around * 15 * Degree) * u) + V(0, 0.012f, -0.012f);
        }, (u, v) => Rgb.Mix(Rgb.Mix(colour, _deep, 0.75f * u * u), _shine,
            0.85f * Smooth(0.07f, 0.0f, MathF.Abs(u - 0.42f - 0.02f * MathF.Sin(v * 60)))), Vector3.Zero, sheet: true);
        return this;
    }

    /// <summary>
    /// A pointed lock that lies on the head, along points as <see cref="Head.At"/> takes them. `thick` is its radius in metres, `depth` darkens it:
    /// 0 is the hair's own colour, 1 its shadow.
    /// </summary>
    public Hairdresser Lock(float thick, float depth, params (float Right, float Up, float Lift)[] points)
    {
        Vector3[] path = [.. Smoothed(points.Select(p => Head.At(p.Right, p.Up, p.Lift)).ToArray(), 12)];
        c.Tube(t => Rgb.Mix(Shade(depth + 0.45f * t), _shine, 0.5f * Smooth(0.14f, 0, MathF.Abs(t - 0.35f))),
            t => thick * (0.55f + 0.45f * MathF.Sin(MathF.Min(1, t * 2) * MathF.PI / 2)) * MathF.Sqrt(MathF.Max(0.02f, 1 - t * t * t)), path);
        return this;
    }

    /// <summary>
    /// A strand that hangs freely, along points in metres from the middle of the head. `thick` gives its radius from 0, its root, to 1, its end.
    /// </summary>
    public Hairdresser Strand(Func<float, float> thick, float depth, params Vector3[] points)
    {
        c.Tube(t => Shade(depth + 0.35f * t), thick, [.. Smoothed(points, 9)]);
        return this;
    }

    /// <summary>
    /// Long hair that falls down the back in waves, `length` metres below the middle of the head. `wide` is half its width and `thick` half its
    /// thickness.
    /// </summary>
    public Hairdresser Fall(float length, float wide, float thick)
    {
        const int locks = 7;
        c.Net(15, 41, (i, j) =>
        {
            float u = i / 14f, around = j / 40f * MathF.Tau, wave = 0.035f * MathF.Sin(u * 9 + 0.6f) * u;
            float across = wide * (0.92f + 0.14f * MathF.Sin(u * 3.1f) - 0.35f * MathF.Pow(u, 5)), sin = MathF.Sin(around), cos = MathF.Cos(around);
            float groove = 1 + 0.16f * MathF.Abs(MathF.Cos(sin * locks * 0.5f * MathF.PI)) * (cos < 0 ? 1 : 0.2f);
            float end = u * (1 + 0.07f * MathF.Cos(sin * locks * MathF.PI) * u * u);
            float deep = thick * (2.1f - 1.1f * Smooth(0, 0.6f, u)) * groove * (1 - 0.6f * MathF.Pow(u, 6));
            var p = V(across * sin + wave, 0.06f - length * end, -0.20f - 0.09f * Smooth(0, 0.5f, u) + deep * cos + 0.10f * sin * sin * (1 - u));
            var n = V(sin / across, -0.2f + u * u * u * -2, cos / thick);
            var tone = Rgb.Mix(Shade(0.5f * (1.16f - groove) * 6), _shine,
                0.55f * Smooth(0.09f, 0, MathF.Abs(u - 0.3f - 0.05f * MathF.Cos(sin * 22))) + 0.35f * Smooth(0.07f, 0, MathF.Abs(u - 0.72f)));
            return new Clay.Corner(p, n, Rgb.Mix(tone, _deep, 0.35f * u));
        });
        return this;
    }

    /// <summary>
    /// A head full of round curls, each given by degrees right, degrees up and its radius in metres. They become one surface, the outside of all
    /// these balls together.
    /// </summary>
    public Hairdresser Curls(params (float Right, float Up, float Size)[] curls)
    {
        const float Outside = 0.5f;                                  // about how far the curls reach, in metres
        var balls = curls.Select(curl => (At: Head.At(curl.Right, curl.Up, 1.06f), curl.Size)).ToArray();
        c.Net(33, 67, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 66);
            float down = 0.02f + i / 32f * 2.15f;
            var ray = V(MathF.Sin(down) * sin, MathF.Cos(down), MathF.Sin(down) * cos);
            // Where curls meet they melt into each other: the further out a curl reaches here, the more it counts.
            const float sharp = 50;
            float sum = MathF.Exp(sharp * (0.3f - Outside)), tone = 0.6f * sum;
            var normal = ray * sum;
            for (int k = 0; k < balls.Length; k++)
            {
                float along = Vector3.Dot(balls[k].At, ray), rest = balls[k].Size * balls[k].Size - (balls[k].At - ray * along).LengthSquared();
                // Where the ray passes a ball, the surface falls into the head instead of ending: so the hair's edge on the face is round.
                float half = 0.5f * balls[k].Size, hit = along + (rest > half * half ? MathF.Sqrt(rest) : (half + rest / half) / 2);
                float weight = MathF.Exp(sharp * (hit - Outside));
                sum += weight;
                normal += weight * Vector3.Normalize(ray * hit - balls[k].At);
                tone += weight * 0.3f * Hash(k, 3);
            }
            normal = Vector3.Normalize(normal);
            return new Clay.Corner(ray * (Outside + MathF.Log(sum) / sharp), normal,
                Rgb.Mix(Shade(tone / sum + 0.4f * (0.5f - 0.5f * normal.Y)), _shine, 0.4f * Smooth(0.6f, 0.95f, Vector3.Dot(normal, ray))));
        });
        return this;
    }

    static IEnumerable<Vector3> Smoothed(Vector3[] points, int steps)
    {
        float[] x = [.. points.Select(p => p.X)], y = [.. points.Select(p => p.Y)], z = [.. points.Select(p => p.Z)];
        for (int i = 0; i < steps; i++)
        {
            float t = i / (steps - 1f);
            yield return V(Curve(x, t), Curve(y, t), Curve(z, t));
        }
    }
}
