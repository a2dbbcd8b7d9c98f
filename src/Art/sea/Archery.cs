using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Arrow, quiver and pennant for the archery on the boat.</summary>
static class Archery
{
    const int Coral = 0xff6f5e, Cream = 0xfff3dc, Wood = 0xd79a5c, Leather = 0x8a5430, Gold = 0xffd04a;

    /// <summary>An arrow whose tail is at 0, and which points to +z.</summary>
    public static void Arrow(Clay c)
    {
        c.Tube(Wood, 0.014f, 0.014f, V(0, 0), V(0, 0, 1)).Tube(0xdfe9f7, 0.032f, 0.004f, V(0, 0, 1), V(0, 0, 1.1f));
        for (int i = 0; i < 3; i++)
            c.At(0, 0, 0,
                f => f.Band(i == 0 ? Cream : Coral, 6, t => V(0, 0.01f, 0.04f + 0.2f * t),
                    t => V(0, 0.01f + 0.055f * MathF.Min(1, 2.5f * (1 - t)), 0.02f + 0.22f * t)), turnZ: 120 * i);
    }

    /// <summary>A quiver that stands on 0 and is open at height 0.62, where the arrows look out.</summary>
    public static void Quiver(Clay c) => c
        .Turned(Leather, (0, 0), (0.12f, 0.01f), (0.15f, 0.06f), (0.17f, 0.6f), (0.185f, 0.62f), (0.15f, 0.62f), (0.14f, 0.3f), (0, 0.3f))
        .Turned(Gold, (0.172f, 0.5f), (0.182f, 0.52f), (0.182f, 0.56f), (0.174f, 0.58f))
        .Turned(Coral, (0.152f, 0.1f), (0.165f, 0.12f), (0.166f, 0.17f), (0.157f, 0.19f));

    // ---- the pennant. Its waving is painted picture by picture, side by side in one texture ----

    // The number of pictures, and the size of one in pixels.
    const int Tiles = 24, Width = 64, Height = 48;

    // Motion tells which picture is shown: where it begins in the texture, and which part of the texture it takes.
    static readonly Material Cloth = new(Toon.Moving("slide = motion.xy + vertexTexCoord * (motion.zw - 1.0);", gloss: false, textured: true))
    { Texture = new Texture(Tiles * Width, Height, Paint), Blend = Blend.Alpha, TwoSided = true };

    static readonly Shape Sheet = new Clay().Net(2, 2,
        (i, j) => new(V(j, 0.75f * (1 - i)), -System.Numerics.Vector3.UnitZ, Rgb.White, new(j * 0.96f, i)), sheet: true).Build();

    /// <summary>The pennant is one unit long, and its pole is at the left.</summary>
    public static void BuildPennant(SceneObject thing)
    {
        var cloth = thing.AddComponent<MeshRenderer>();
        cloth.Shape = Sheet;
        cloth.Material = Cloth;
        cloth.Pass = Pass.Clear;
        new SceneObject("Pole", thing).AddComponent<MeshRenderer>().Shape = new Clay()
            .Tube(Leather, 0.04f, 0.025f, V(0, -4), V(0, 0.74f))
            .Ball(0, 0.77f, 0, 0.05f, 0.05f, 0.05f, Gold, 10)
            .Build();
    }

    static Raylib_cs.Color[] Paint()
    {
        var sheet = new Raylib_cs.Color[Tiles * Width * Height];
        for (int i = 0; i < sheet.Length; i++)
        {
            int column = i % (Tiles * Width);
            float x = column % Width / (Width - 1f), y = i / (Tiles * Width) / (Height - 1f),
                phase = MathF.Tau * (1.1f * x - column / Width / (float)Tiles);
            float off = y - 0.5f - 0.11f * x * MathF.Sin(phase), half = 0.36f * (1 - x / 0.93f);         // it narrows towards its tip
            Rgb colour = MathF.Abs(x - 0.34f) < 0.07f ? Cream : Coral;
            sheet[i] = (colour * (1 - 0.22f * x * MathF.Cos(phase))).ToColor((half - MathF.Abs(off)) * Height + 0.5f);
        }
        return sheet;
    }
}
