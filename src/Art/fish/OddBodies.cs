/*
 * Builds seven kinds of sea animal out of balls, tubes and curved surfaces, all added to the Clay
 * that the caller passes in. Each public method makes one animal from fixed measures and takes its
 * colours, and for some its proportions, from the FishLook. Bodies that carry the skin pattern are
 * coloured white and get their place on the skin from FishSkin.BodyUv, while other parts take
 * plain colours. Eyes, Smile and Arm are shared by several animals. Nothing is kept between calls,
 * and the parts fit only because their numbers agree, so move neighbours together.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Sea animals that aren't shaped like fish. Like fish they look along +z, and are about 1 unit from end to end.</summary>
static class OddBodies
{
    static void Eyes(Clay clay, float x, float y, float z, float size, float ahead = 0.8f, float up = 0.15f)
    {
        // Mirrors one eye to both sides. The gaze is normalised from (side, up, ahead), so a
        // larger `ahead` turns both eyes to the front: 2.4 looks nearly forward, 0.5 mostly
        // sideways.
        foreach (int side in new[] { -1, 1 }) FishBody.EyeBall(clay, V(side * x, y, z), Vector3.Normalize(V(side, up, ahead)), size);
    }

    static void Smile(Clay clay, FishLook look, float y, float z, float wide)
    {
        // s runs from -1 to 1 in nine steps. The squares lift both corners and draw them back
        // round the face: with wide = 0.05 they lie 0.0175 higher and 0.0125 further back than the
        // middle.
        const float Bend = 0.35f;
        clay.Tube(Rgb.Mix(look.Back * 0.45f, 0x502030, 0.4f), wide * 0.1f, wide * 0.1f,
            [.. Enumerable.Range(-4, 9).Select(k => k / 4f).Select(s => V(s * wide, y + Bend * wide * s * s, z - 0.25f * wide * s * s))]);
    }

    /// <summary>An arm that curls at its end.</summary>
    static void Arm(Clay clay, Rgb colour, Rgb tip, float thick, Vector3 root, Vector3 out1, Vector3 curl)
    {
        // The cube leaves the root nearly straight and saves the curl for the tip: halfway along,
        // only an eighth of `curl` is added, at the end all of it.
        var path = Enumerable.Range(0, 9).Select(i => i / 8f).Select(t => root + out1 * t + curl * (t * t * t)).ToArray();
        // One row more than the path has points. In that last row the normal is `along` for every
        // column, so its corners fall together in one point just beyond the tip and close the arm.
        clay.Net(path.Length + 1, 9, (i, j) =>
        {
            int k = Math.Min(i, path.Length - 1);
            var along = Vector3.Normalize(path[Math.Min(k + 1, path.Length - 1)] - path[Math.Max(k - 1, 0)]);
            // The small offset keeps the cross product from being zero, and the normal from being
            // NaN, when an arm runs exactly along x.
            var side = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitX + V(0.01f, 0.02f)));
            // Column 8 comes round to the angle of column 0, which closes the tube.
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 8);
            var n = i == path.Length ? along : side * cos + Vector3.Cross(along, side) * sin;
            float t = k / (path.Length - 1f);
            return new Clay.Corner(path[k] + n * (thick * (1 - 0.75f * t)), n, Rgb.Mix(colour, tip, t), default, t * 0.9f);
        });
    }

    public static void Ray(FishLook look, Clay clay)
    {
        // t from the nose back, s across the wings
        float Half(float t) => 0.46f * look.Wide * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(t * 0.985f + 0.005f, 0.75f)), 1.15f);
        Vector3 Wing(float t, float s, float thick)
        {
            float far = MathF.Abs(s), bent = far * MathF.Min(1, 5 * t);          // at the nose the wings begin in one point
            // The part with `thick` vanishes at s = -1 and 1, so the upper and lower faces meet
            // along the wing edge whatever their thickness.
            return V(s * Half(t), thick * (1 - MathF.Pow(far, 1.4f)) * MathF.Sin(MathF.PI * MathF.Pow(t, 0.8f)) + 0.05f * far * bent,
                0.42f - 0.62f * t - 0.13f * bent * (1 - t));
        }
        foreach (int face in new[] { 1, -1 })
            clay.Net(17, 17, (i, j) =>
            {
                float t = i / 16f, s = j / 8f - 1, thick = face > 0 ? 0.10f : -0.035f;
                var p = Wing(t, s, thick);
                // The normal comes from small steps across and along the wing. t is held within 0
                // to 1, because Pow of a negative number would give NaN; s needs no limit, as only
                // its absolute value is raised to a power.
                var n = Vector3.Cross(Wing(t, s + 0.02f, thick) - Wing(t, s - 0.02f, thick),
                    Wing(MathF.Max(0, t - 0.02f), s, thick) - Wing(MathF.Min(1, t + 0.02f), s, thick));
                if (n.Y * face < 0) n = -n;
                // The cosine of the angle round a fish's body. Above, it falls from 0.95 at the
                // middle to 0.05 at the wing tips, so BodyUv gets about 0.05 to 0.24; below, -1
                // gives 0.5, the belly, everywhere. It must stay within -1 to 1 for Acos.
                float height = face > 0 ? 0.95f - 0.9f * MathF.Abs(s) : -1;
                // The tiny push gives a usable normal where the cross product is zero. It comes
                // after the flip, so it can't cancel n.
                return new Clay.Corner(p, n + V(0, face * 1e-4f), Rgb.White,
                    FishSkin.BodyUv(t, MathF.Acos(height) / MathF.Tau),
                    MathF.Pow(MathF.Abs(s), 1.6f) * 3);
            });
        clay.Tube(t => Rgb.Mix(look.Back, look.Fins, t), t => 0.018f * (1 - 0.8f * t), V(0, 0.03f, -0.14f), V(0, 0.035f, -0.26f), V(0, 0.03f, -0.4f),
            V(0, 0.02f, -0.56f));
        Eyes(clay, 0.075f, 0.085f, 0.27f, 0.042f, 0.5f, 0.7f);
        // The face below, as one sees a caught ray from there: a smile under two nostrils.
        clay.Tube(_ => look.Fins, _ => 0.008f,
            V(-0.065f, -0.03f, 0.235f), V(-0.035f, -0.034f, 0.205f), V(0, -0.035f, 0.195f), V(0.035f, -0.034f, 0.205f), V(0.065f, -0.03f, 0.235f));
        foreach (int side in new[] { -1, 1 }) clay.Ball(side * 0.04f, -0.028f, 0.27f, 0.013f, 0.008f, 0.013f, look.Fins, 8);
    }

    public static void Squid(FishLook look, Clay clay)
    {
        // u runs from the pointed rear at z = -0.5 forward to 0.12, so the skin coordinate is
        // turned round: 1 at the rear, 0.25 at the head.
        clay.Surface(18, 18, (u, v) =>
        {
            float r = 0.135f * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(u * 0.95f, 0.62f)), 0.8f) + 0.02f * u;
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            return V(r * sin, r * cos, -0.5f + 0.62f * u);
        }, (_, _) => Rgb.White, V(0, 0, -0.2f), uv: (u, v) => FishSkin.BodyUv(1 - u * 0.75f, v));
        foreach (int side in new[] { -1, 1 })                        // the two fins at the pointed end
            clay.Surface(7, 3, (u, v) => V(side * v * 0.2f * MathF.Sin(MathF.PI * MathF.Pow(u, 0.7f)), 0, -0.5f + 0.3f * u - 0.05f * v),
                (u, v) => Rgb.Mix(look.Side, look.Fins, v), V(0, -9, 0), sheet: true);
        // The head reaches from z = 0.06 to 0.24 and so hides both the open front of the body and
        // the roots of the arms.
        clay.Ball(0, 0, 0.15f, 0.115f, 0.108f, 0.09f, look.Side, 14);
        for (int i = 0; i < 8; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / 8;
            Arm(clay, look.Side, look.Fins, 0.028f, V(0.06f * MathF.Cos(a), 0.06f * MathF.Sin(a), 0.2f),
                V(0.06f * MathF.Cos(a), 0.05f * MathF.Sin(a), 0.26f), V(0.1f * MathF.Cos(a), 0.1f * MathF.Sin(a), -0.06f));
        }
        Eyes(clay, 0.098f, 0.035f, 0.16f, 0.058f, 0.45f);
    }

    public static void Octopus(FishLook look, Clay clay)
    {
        float tall = look.Tall;
        // Both skin coordinates depend on u alone, so the pattern runs in rings round the head.
        clay.Surface(18, 20, (u, v) =>
        {
            float a = u * MathF.PI, r = 0.24f * MathF.Sin(a) * (1 - 0.12f * MathF.Sin(MathF.Min(1, u * 1.34f) * MathF.PI));
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            return V(r * sin, 0.14f * tall + 0.25f * tall * MathF.Cos(a), r * cos - 0.05f * MathF.Cos(a));
        }, (_, _) => Rgb.White, V(0, 0.1f), uv: (u, v) => FishSkin.BodyUv(0.95f - u * 0.8f, u * 0.37f));
        for (int i = 0; i < 8; i++)
        {
            // The half step leaves a gap between two arms at the very front, below the face.
            float a = (i + 0.5f) * MathF.Tau / 8;
            var (sin, cos) = MathF.SinCos(a);
            // The arm sinks to about y = -0.08 before the curl lifts its tip to -0.03.
            Arm(clay, look.Side, look.Fins, 0.058f, V(0.13f * sin, 0, 0.13f * cos), V(0.26f * sin, -0.2f, 0.26f * cos),
                V(0.12f * sin, 0.17f, 0.12f * cos));
        }
        Eyes(clay, 0.115f, 0.12f, 0.155f, 0.068f, 1.6f);
        Smile(clay, look, 0.055f, 0.235f, 0.05f);
    }

    public static void Crab(FishLook look, Clay clay)
    {
        clay.Ball(0, 0, 0, 0.27f, 0.14f, 0.2f, n => n.Y < -0.1f ? look.Belly : Rgb.Mix(look.Side, look.Back, n.Y), 20);
        for (int i = 0; i < 5; i++)
            clay.Ball(-0.16f + i * 0.08f, 0.115f - 0.012f * MathF.Abs(i - 2), -0.05f + 0.03f * (i % 2), 0.022f, 0.012f, 0.022f, look.Belly, 7);
        foreach (int side in new[] { -1, 1 })
        {
            for (int leg = 0; leg < 3; leg++)
                clay.Tube(_ => look.Back, t => 0.032f - 0.02f * t, V(side * 0.2f, -0.03f, 0.06f - 0.1f * leg),
                    V(side * 0.36f, 0.03f, 0.07f - 0.14f * leg), V(side * 0.44f, -0.14f, 0.07f - 0.17f * leg));
            // the claws: two oven mitts, which it holds up
            clay.Tube(look.Back, 0.036f, 0.032f, V(side * 0.2f, 0, 0.12f), V(side * 0.36f, 0.03f, 0.2f));
            // The mitt is modelled upright round its own origin, then turned, scaled and placed.
            // The thumb points to the middle on either side, and the claw at positive x is larger.
            clay.At(side * 0.37f, 0.04f, 0.21f, mitt => mitt.Tube(look.Belly, 0.056f, 0.06f, V(0, 0), V(0, 0.03f))
                .Ball(0, 0.14f, 0, 0.088f, 0.115f, 0.055f, look.Fins, 16)
                .Tube(look.Fins, 0.04f, 0.032f, V(-side * 0.04f, 0.09f), V(-side * 0.105f, 0.15f)), turnZ: -side * 14, scale: side > 0 ? 1.2f : 1);
            clay.Tube(look.Side, 0.018f, 0.018f, V(side * 0.075f, 0.08f, 0.13f), V(side * 0.085f, 0.17f, 0.15f));
        }
        Eyes(clay, 0.088f, 0.2f, 0.155f, 0.055f, 2.4f);
        Smile(clay, look, -0.005f, 0.2f, 0.055f);
    }

    public static void Seahorse(FishLook look, Clay clay)
    {
        // the curl of the tail
        float[] heights = [-0.2f, -0.27f, -0.36f, -0.42f, -0.4f, -0.33f, -0.31f], depths = [-0.045f, 0.01f, 0.02f, -0.04f, -0.11f, -0.11f, -0.06f];
        // Heights and depths are read at the same t and pair up as points, so both lists need the
        // same length.
        clay.Tube(t => Rgb.Mix(look.Side, look.Back, t), t => 0.055f * (1 - 0.78f * t),
            [.. Enumerable.Range(0, 22).Select(i => i / 21f).Select(t => V(0, Curve(heights, t), Curve(depths, t)))]);
        clay.Surface(14, 14, (u, v) =>
        {
            // u is squeezed into 0.01 to 0.99 so that the sine stays positive; Pow of a negative
            // number would give NaN.
            float r = 0.05f + 0.075f * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(u * 0.98f + 0.01f, 0.8f)), 0.9f);
            r *= 1 + 0.05f * MathF.Cos(u * 34);
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            // Here cos points forward, so Abs(0.5 - v) puts the belly of the skin, 0.5, in front
            // and the back, 0, behind.
            return V(r * 0.82f * sin, -0.22f + 0.42f * u, -0.05f + 0.07f * MathF.Sin(u * 3) + r * cos);
        }, (_, v) => Rgb.White, V(0, 0, 0), uv: (u, v) => FishSkin.BodyUv(0.95f - 0.6f * u, MathF.Abs(0.5f - v)));
        clay.Ball(0, 0.255f, 0.02f, 0.078f, 0.085f, 0.1f, look.Side, 14).Tube(look.Side, 0.042f, 0.032f, V(0, 0.235f, 0.08f), V(0, 0.215f, 0.2f))
            .Ball(0, 0.213f, 0.215f, 0.036f, 0.036f, 0.02f, Rgb.Mix(look.Side, 0xff8a80, 0.5f), 8);
        for (int i = 0; i < 4; i++)
            clay.Tube(look.Fins, 0.02f, 0.006f, V(0, 0.3f - 0.045f * i, -0.05f - 0.012f * i), V(0, 0.38f - 0.075f * i, -0.08f - 0.03f * i));
        clay.Surface(7, 3, (u, v) => V(0, 0.1f - 0.2f * u, -0.1f - 0.13f * v * MathF.Sin(MathF.PI * (0.15f + 0.75f * u))),
            (u, v) => Rgb.Mix(look.Back, look.Fins, v), sheet: true);
        Eyes(clay, 0.066f, 0.265f, 0.045f, 0.044f, 0.5f);
    }

    public static void Jelly(FishLook look, Clay clay)
    {
        clay.Surface(14, 24, (u, v) =>
        {
            // 1.75 is a little more than a quarter turn, so the bell stays open and its rim draws
            // in slightly. The eight lobes grow with u from nothing at the top.
            float a = u * 1.75f, r = 0.26f * MathF.Sin(a) * (1 + 0.05f * MathF.Cos(v * 8 * MathF.Tau) * u);
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            return V(r * sin, 0.1f + 0.26f * MathF.Cos(a), r * cos);
        }, (u, v) => Rgb.Mix(look.Belly, look.Back, u * u + 0.15f * MathF.Cos(v * 8 * MathF.Tau)), V(0, 0.1f), sheet: true);
        for (int i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            // The drop is 0.42, 0.52 or 0.62 in turn. The curl swaps sin and cos, so the tips bend
            // in differing directions instead of all outward.
            Arm(clay, look.Side, look.Fins, 0.017f, V(0.17f * sin, 0.08f, 0.17f * cos), V(0.03f * sin, -0.42f - 0.1f * (i % 3), 0.03f * cos),
                V(0.07f * cos, 0, 0.07f * sin));
        }
        foreach (int side in new[] { -1, 1 })
            clay.Ball(side * 0.075f, 0.17f, 0.235f, 0.026f, 0.036f, 0.014f, 0x25304f, 10)
                .Ball(side * 0.14f, 0.125f, 0.205f, 0.03f, 0.016f, 0.012f, 0xff9aa8, 8);
        // At this height the front of the bell reaches about z = 0.27, so 0.272 lays the smile
        // just on its surface.
        Smile(clay, look, 0.125f, 0.272f, 0.03f);
    }
}
