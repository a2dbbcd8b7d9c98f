using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Heads without hair. Hair, hats and glasses are modelled around the middle of a head of this size.</summary>
static class Head
{
    /// <summary>The radius to the sides, up and ahead, in metres.</summary>
    public static readonly Vector3 Size = V(0.40f, 0.365f, 0.365f);

    // A texture holds all eyes and all mouths (see Face). The shader slides it on the upper half of the head to the eyes that are wanted, on the
    // lower half to the mouth.
    static readonly Shading Showing = Toon.Moving("slide = loose > 0.5 ? motion.xy : motion.zw;", gloss: false, textured: true);

    /// <summary>
    /// A point on the head: degrees to the right from the nose, and degrees up. `lift` 1 is on the skin, 1.1 a tenth of the radius above it.
    /// </summary>
    public static Vector3 At(float right, float up, float lift = 1)
    {
        var (sin, cos) = MathF.SinCos(right * Degree);
        var (sinUp, cosUp) = MathF.SinCos(up * Degree);
        return V(sin * cosUp, sinUp, cos * cosUp) * Size * lift;
    }

    public static (Shape, Material) Build(PersonLook look)
    {
        var clay = new Clay(0.8f);
        clay.At(0, look.Plan.HeadMiddle, 0, c => Skull(c, look), scale: look.Plan.Head);
        return (clay.Build(), new Material(Showing) { Texture = Face.Paint(look) });
    }

    static void Skull(Clay c, PersonLook look)
    {
        // The ring of corners at the seam is there twice: once for the half with the eyes, and once for the one with the mouth.
        const int above = 11, below = 7, around = 40;
        float seam = MathF.Acos(Face.Seam / Reach);
        c.Net(above + below, around + 1, (i, j) =>
        {
            bool upper = i < above;
            float down = upper ? seam * i / (above - 1) : seam + (MathF.PI - seam) * (i - above) / (below - 1);
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / around);
            var n = V(MathF.Sin(down) * sin, MathF.Cos(down), MathF.Sin(down) * cos);
            float cheek = n.Y < 0 ? 1 - 0.06f * n.Y - 0.20f * n.Y * n.Y : 1;      // round cheeks over a small chin
            bool front = n.Z > -0.02f;
            var uv = Face.Uv(-n.X * Reach, front ? n.Y * Reach : upper ? 9 : -9, upper);
            // Faces are lit as if they looked a little up, so that no hard shadow falls on them.
            return new Clay.Corner(n * Size * V(cheek, 1, cheek), n + V(0, 0.32f, front ? 0.1f : 0), Rgb.White, uv, upper ? 1 : 0);
        });
        var skin = Face.Uv(9, 9, true);
        foreach (int s in new[] { -1, 1 })
            Plain(c, skin, s * 0.385f, -0.045f, -0.01f, 0.055f, 0.08f, 0.045f, Rgb.White);
        // The moustache's colour is multiplied with the texture, which shows skin there: so the hair's colour is divided by the skin's first.
        if (look.Moustache)
            Moustache(c, new(look.HairColour.R / look.Skin.R, look.HairColour.G / look.Skin.G, look.HairColour.B / look.Skin.B), skin);
    }

    /// <summary>`uv` is the place in the texture that shows on it, if there is a texture.</summary>
    public static void Moustache(Clay c, Rgb hair, Vector2 uv = default)
    {
        foreach (int s in new[] { -1, 1 })
            for (int k = 0; k < 3; k++)
                Handlebar(c, uv, hair * (1 - 0.09f * k), 0.043f - 0.005f * k, V(s * 0.012f, -0.122f - 0.016f * k, 0.372f),
                    V(s * 0.09f, -0.140f - 0.02f * k, 0.368f), V(s * 0.18f, -0.150f - 0.01f * k, 0.335f),
                    V(s * (0.255f - 0.02f * k), -0.105f - 0.015f * k, 0.298f), V(s * (0.27f - 0.03f * k), -0.055f - 0.025f * k, 0.298f));
    }

    /// <summary>A strand of the moustache along a path, with a point at its end.</summary>
    static void Handlebar(Clay c, Vector2 uv, Rgb colour, float thick, params Vector3[] path)
    {
        const int steps = 12, around = 8;
        Vector3 At(float t) => V(Curve([.. path.Select(p => p.X)], t), Curve([.. path.Select(p => p.Y)], t), Curve([.. path.Select(p => p.Z)], t));
        c.Net(steps + 1, around + 1, (i, j) =>
        {
            float t = i / (float)steps, r = thick * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * (0.08f + 0.92f * t))), 0.7f) * (1 - 0.45f * t);
            var along = Vector3.Normalize(At(MathF.Min(1, t + 0.05f)) - At(MathF.Max(0, t - 0.05f)));
            var side = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ));
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / around);
            var n = side * cos + Vector3.Cross(side, along) * sin;
            return new Clay.Corner(At(t) + n * r, n, Rgb.Mix(colour, Rgb.White, 0.18f * MathF.Max(0, n.Y)), uv, 1);
        });
    }

    // A place on a head of radius 1, times this, is its place on the painted face.
    const float Reach = 1.04f;

    /// <summary>A ball that shows one point of the texture only, as an ear does.</summary>
    static void Plain(Clay c, Vector2 uv, float x, float y, float z, float rx, float ry, float rz, Rgb colour) =>
        c.Net(8, 11, (i, j) =>
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.PI / 7);
            var (sinB, cosB) = MathF.SinCos(j * MathF.Tau / 10);
            var n = V(sinA * cosB, cosA, sinA * sinB);
            return new Clay.Corner(V(x, y, z) + n * V(rx, ry, rz), n / V(rx, ry, rz), colour, uv, 1);
        });
}
