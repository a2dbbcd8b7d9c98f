using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// What flies across the water when a partner throws at a fish, by the skill's number: about half a metre long, and flying towards +z.
/// </summary>
static class Weapons
{
    // What is flat leans back: otherwise one would see only its edge from the boat.
    public static readonly Dictionary<int, Action<Clay>> All = new()
    {
        [111] = c => c.At(0, 0, 0, PaperDart, turnX: -20),
        [211] = Lantern,
        [311] = c => c.At(0, 0, 0, Pancake, turnX: -20),
    };

    static void PaperDart(Clay c)
    {
        foreach (int s in new[] { -1, 1 })
        {
            c.Surface(1, 1, (u, v) => V(s * 0.2f * v * (1 - u), 0.04f * v * (1 - u), -0.28f + 0.62f * u),
                (_, v) => v > 0.5f ? 0xffffff : 0xdfeaf8, sheet: true);
            c.Surface(1, 1, (u, v) => V(s * 0.012f * v, -0.1f * (1 - v) * (1 - u), -0.28f + 0.62f * u),
                (_, _) => s > 0 ? 0xff8a7a : 0xffb0a0, sheet: true);
        }
    }

    // A ball of light that comes out of the storm lamp, with six rays behind it.
    static void Lantern(Clay c)
    {
        c.Ball(0, 0, 0, 0.12f, 0.12f, 0.12f, n => Rgb.Mix(0xffc23c, 0xfffbd0, 0.6f + 0.5f * n.Y), 14);
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            c.Tube(t => Rgb.Mix(0xfff2a0, 0xffb84a, t), t => 0.035f * (1 - t), V(0.1f * cos, 0.1f * sin, -0.02f), V(0.2f * cos, 0.2f * sin, -0.12f),
                V(0.16f * cos, 0.16f * sin, -0.34f));
        }
    }

    static void Pancake(Clay c) => c.Turned(0xd98a3c, (0, -0.035f), (0.22f, -0.03f), (0.25f, 0))
        .Turned(0xf4c276, (0.25f, 0), (0.22f, 0.03f), (0, 0.035f))
        .Box(0.02f, 0.055f, 0.01f, 0.1f, 0.045f, 0.1f, 0.02f, 0xffe36b)
        .Ball(-0.08f, 0.035f, 0.06f, 0.09f, 0.012f, 0.07f, 0xc9701e, 10).Ball(0.12f, 0.035f, -0.05f, 0.07f, 0.012f, 0.06f, 0xc9701e, 10);
}
