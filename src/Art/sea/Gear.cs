using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Things that the player and partners hold or wear: a simple rod, a lure, sunglasses, a mug and watches.</summary>
static class Gear
{
    /// <summary>A rod that is held at 0 and points to +z, bent as by a fish.</summary>
    public static void Rod(Clay c) => c.Tube(0x8a5430, 0.032f, 0.03f, V(0, 0, -0.24f), V(0, 0, 0.1f))
        .Tube(t => t % 0.25f < 0.04f && t > 0.1f ? 0xfff3dc : 0xff5f5a, t => 0.024f - 0.017f * t,
        [.. Enumerable.Range(0, 13).Select(i => i / 12f).Select(t => V(0, 0.08f * t - 0.42f * t * t * t, 0.08f + 2.1f * t - 0.12f * t * t))])
        .Ball(0, -0.075f, 0.06f, 0.055f, 0.06f, 0.06f, 0x2b3f6b, 10).Ball(0.055f, -0.075f, 0.06f, 0.02f, 0.045f, 0.045f, 0xffd04a, 8);

    public static void Lure(Clay c) => c.Ball(0, -0.1f, 0, 0.07f, 0.075f, 0.07f, n => n.Y > 0 ? 0xff5f5a : 0xffffff, 12)
        .Tube(0xdfe9f7, 0.012f, 0.01f, V(0, -0.17f), V(0, -0.27f), V(0, -0.32f, 0.03f), V(0, -0.33f, 0.075f), V(0, -0.28f, 0.1f));

    /// <summary>Sunglasses through which one looks along +z.</summary>
    public static void BuildSunGlasses(SceneObject glasses)
    {
        glasses.AddComponent<MeshRenderer>().Shape = Clay.Once("sunglasses", Frame);
        var lenses = new SceneObject("Lenses", glasses).AddComponent<MeshRenderer>();
        lenses.Shape = Clay.Once("lenses", Lenses);
        lenses.Tint = new(255, 255, 255, 150);
        lenses.Pass = Pass.Clear;
    }

    // The outline of a glass: rounder below than above.
    static float Rim(float angle) => Clay.Oval(angle, 0.072f, MathF.Sin(angle) > 0 ? 0.048f : 0.06f, 2.6f);

    static void Frame(Clay c)
    {
        const int coral = 0xff7a4a;
        foreach (int s in new[] { -1, 1 })
            c.At(s * 0.088f, 0, 0, rim => rim.Tube(coral, 0.0095f, 0.0095f,
                [.. Enumerable.Range(0, 33).Select(i => i * MathF.Tau / 32).Select(a => V(Rim(a) * MathF.Cos(a), Rim(a) * MathF.Sin(a)))]))
                .Tube(coral, 0.011f, 0.008f, V(s * 0.158f, 0.018f), V(s * 0.168f, 0.018f, -0.02f), V(s * 0.168f, 0.016f, -0.14f),
                    V(s * 0.165f, -0.004f, -0.19f), V(s * 0.162f, -0.03f, -0.215f));
        c.Tube(coral, 0.01f, 0.01f, V(-0.024f, 0.012f), V(-0.01f, 0.02f), V(0.01f, 0.02f), V(0.024f, 0.012f));
    }

    static void Lenses(Clay c)
    {
        foreach (int s in new[] { -1, 1 }) c.At(s * 0.088f, 0, 0, lens => lens.Cushion(0x2b4a8c, 0.006f, Rim, 0.4f, 40)
            .Tube(0xe6f6ff, 0.006f, 0.006f, V(-0.045f, 0.002f, -0.004f), V(-0.02f, 0.03f, -0.004f))
            .Tube(0xe6f6ff, 0.0035f, 0.0035f, V(-0.04f, -0.016f, -0.004f), V(-0.006f, 0.022f, -0.004f)));
    }

    /// <summary>A mug of tea, modelled around the hand that holds its handle, and leaning a little towards the player.</summary>
    public static void Mug(Clay c)
    {
        const int enamel = 0x3d86dc, rim = 0xffffff, tea = 0xb5652f;
        c.At(0.15f, -0.05f, -0.03f,
            cup => cup.Turned(enamel, (0.02f, -0.1f), (0.07f, -0.1f), (0.08f, -0.085f), (0.088f, 0.085f))
                .Turned(rim, (0.088f, 0.085f), (0.094f, 0.095f), (0.09f, 0.103f), (0.08f, 0.095f), (0.079f, 0.07f))
                .Turned(tea, (0.079f, 0.072f), (0, 0.072f))
                .Tube(enamel, 0.014f, 0.014f, V(-0.08f, 0.06f), V(-0.135f, 0.055f), V(-0.15f, 0), V(-0.13f, -0.05f), V(-0.075f, -0.06f)), turnX: -14);
    }

    /// <summary>The colours of a watch's strap and face, for each grade of the player.</summary>
    public static readonly (int Strap, int Face)[] Watches =
        [
            (0x8a5430, 0xffffff), (0x2b3f6b, 0xbfe8ff), (0x36ab5e, 0xfff3dc), (0xff5f5a, 0xffffff), (0x9a6fe0, 0xffd0d8), (0xdfe9f7, 0x2b3f6b),
            (0xffd04a, 0xffffff), (0x23304f, 0xffd04a),
        ];

    public static void Watch(Clay c, int grade)
    {
        var (strap, face) = Watches[grade];
        c.Turned(strap, (0.054f, -0.014f), (0.06f, 0), (0.054f, 0.014f), (0.054f, -0.014f))
            .At(0, 0, 0.058f, w => w.Turned(strap, (0.034f, 0), (0.036f, 0.012f), (0.028f, 0.016f)).Turned(face, (0.028f, 0.016f), (0, 0.017f)),
                turnX: 90)
            .Tube(0xff5f5a, 0.0028f, 0.0028f, V(0, 0.017f, 0.078f), V(0, 0, 0.078f), V(0.012f, -0.006f, 0.078f));
    }
}
