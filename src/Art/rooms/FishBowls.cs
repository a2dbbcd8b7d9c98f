using Brinecast.Engine;
using Raylib_cs;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The bowls in which partners keep fishes. All have the same glass; what stands around it depends on the bowl's number, whose first digit is the
/// partner's. They look along +z.
/// </summary>
static class FishBowls
{
    const int Gold = 0xffc62e, White = 0xfffaf0, Wood = 0xc98a50, Red = 0xf0584f;
    static readonly Color Water = new(150, 225, 255, 70), Glass = new(255, 255, 255, 40);

    static readonly Dictionary<int, Action<Clay>> Around = new()
    {
        [11] = c =>                                                  // a pencil jar, with the pencils round it
        {
            int[] colours = [0xffd84a, 0xff6f5e, 0x57c98a, 0x35a8e8, 0x9a6ff0];
            for (int i = 0; i < 20; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 20);
                float tall = -0.66f + 0.08f * Hash(i, 2);
                c.Tube(colours[i % 5], 0.085f, 0.085f, V(0.56f * cos, -0.96f, 0.56f * sin), V(0.74f * cos, tall, 0.74f * sin))
                    .Tube(0xf0d0a0, 0.07f, 0.015f, V(0.755f * cos, tall + 0.05f, 0.755f * sin), V(0.79f * cos, tall + 0.16f, 0.79f * sin));
            }
        },
        [12] = c => Band(c, Wood, 0x9c6238).At(0, -0.62f, 0.8f,
            b => b.Cushion(0xe0a050, 0.08f, Clay.Round(0.27f), 0.4f).Ball(-0.08f, 0.06f, 0.07f, 0.045f, 0.045f, 0.03f, 0x7a4a28, 8)
            .Ball(0.1f, 0, 0.07f, 0.04f, 0.04f, 0.03f, 0x7a4a28, 8).Ball(-0.03f, -0.11f, 0.07f, 0.045f, 0.045f, 0.03f, 0x7a4a28, 8)),
        [21] = c => Band(c, 0x3a4a9c, Gold).Tube(Gold, 0.045f, 0.045f,
            [.. Enumerable.Range(0, 13).Select(i => i / 12f * MathF.PI).Select(a => V(0.78f * MathF.Cos(a), 0.68f + 0.72f * MathF.Sin(a)))])
            .At(0, 1.44f, 0, r => r.Tube(Gold, 0.04f, 0.04f, Circle(0, 0, 0, 0.12f, 14))),
        [22] = c =>                                                  // a basket with balls of wool
        {
            Band(c, 0xd8a468, 0xb88048);
            foreach (var (x, z, colour) in new[] { (-0.72f, 0.5f, 0xff9cc0), (0.74f, 0.42f, 0x74ccfa), (0.42f, 0.78f, 0xffe08a) })
                c.Ball(x, -0.78f, z, 0.24f, 0.24f, 0.24f, colour, 14).Tube(White, 0.02f, 0.02f, Circle(x, -0.78f, z + 0.03f, 0.235f, 14));
        },
        [31] = c => Band(c, White, 0x2fa8a0).Tube(White, 0.09f, 0.07f, V(-0.8f, -0.4f), V(-1.2f, -0.2f), V(-1.15f, 0.25f), V(-0.88f, 0.2f))
            .Band(White, 6, u => V(0.82f + 0.42f * u, -0.3f + 0.62f * u, 0.22f * (1 - u)),
                u => V(0.82f + 0.42f * u, -0.3f + 0.62f * u, -0.22f * (1 - u))),
        [32] = c =>
        {
            Band(c, Red, Gold);
            foreach (int s in new[] { -1, 1 })
                c.Tube(Gold, 0.07f, 0.07f, V(s * 0.82f, -0.45f), V(s * 1.16f, -0.4f), V(s * 1.16f, -0.12f), V(s * 0.88f, -0.1f));
            c.Tube(0xb8c6da, 0.045f, 0.04f, V(0.2f, 0.35f, -0.1f), V(0.52f, 1.2f, -0.1f), V(0.66f, 1.28f, -0.1f));
        },
    };

    /// <summary>A foot around the lower half of the glass.</summary>
    static Clay Band(Clay c, Rgb band, Rgb edge) =>
        c.Turned(band, (0.52f, -1), (0.6f, -0.98f), (0.86f, -0.5f)).Turned(edge, (0.84f, -0.52f), (0.9f, -0.47f), (0.86f, -0.42f));

    /// <summary>The bowl as an icon, with a goldfish in it.</summary>
    public static void Picture(Clay c, int bowl)
    {
        // The kettle's handle and the ladle in the soup stand out above.
        var (scale, down) = bowl switch { 21 => (0.8f, 0.14f), 32 => (0.86f, 0.06f), _ => (0.94f, 0) };
        c.At(0, -down, 0, b => b.At(0, 0, 0, Icons.All["tank"]).At(0, 0, 0, Around.GetValueOrDefault(bowl, Around[11])), scale: scale);
    }

    static void Frame(Clay c, int bowl)
    {
        c.Turned(White, (0.56f, 0.66f), (0.7f, 0.74f), (0.72f, 0.8f), (0.66f, 0.84f), (0.56f, 0.8f))
            .Turned(0xd8c8a0, (0.5f, -0.95f), (0.66f, -0.66f), (0.45f, -0.58f), (0, -0.54f));
        for (int i = 0; i < 9; i++)
            c.Ball(0.5f * MathF.Cos(i * 2.4f) * Hash(i, 3), -0.56f, 0.5f * MathF.Sin(i * 2.4f) * Hash(i, 3), 0.08f, 0.06f, 0.08f,
            i % 3 == 0 ? 0xff9cc0 : i % 3 == 1 ? White : 0x8fd0f0, 8);
        c.At(-0.25f, -0.58f, -0.2f, w => Harbour.Weed(w, 3), scale: 0.4f).At(0.34f, -0.58f, -0.1f, w => Harbour.Weed(w, 7), scale: 0.3f);
        c.Ball(-0.5f, 0.34f, 0.66f, 0.13f, 0.055f, 0.02f, Rgb.White, 10).Ball(-0.66f, 0.16f, 0.58f, 0.04f, 0.05f, 0.02f, Rgb.White, 8);
        Around.GetValueOrDefault(bowl, Around[11])(c);
    }

    /// <summary>
    /// Builds a bowl that stands on 0. Water and glass are parts of their own, which are drawn later, so that fishes can be seen in it.
    /// </summary>
    public static void Build(SceneObject thing, int bowl)
    {
        const float scale = 0.27f;
        Add("Frame", c => Frame(c, bowl), Color.White);
        Add("Water", c => c.Ball(0, -0.05f, 0, 0.88f, 0.82f, 0.84f, n => Rgb.Mix(0x38b4ee, 0xa8f0ff, n.Y + 0.5f), 30), Water);
        Add("Glass", c => c.Ball(0, -0.05f, 0, 0.95f, 0.88f, 0.9f, 0xf4fcff, 34), Glass);

        void Add(string part, Action<Clay> model, Color tint)
        {
            var renderer = new SceneObject(part, thing).AddComponent<MeshRenderer>();
            renderer.Shape = Clay.Once(part == "Frame" ? $"fish bowl {bowl}" : $"{part} of a fish bowl",
                c => c.At(0, scale, 0, model, scale: scale), 0.85f);
            renderer.Tint = tint;
            renderer.Pass = tint.A < 255 ? Pass.Clear : Pass.Solid;
        }
    }
}
