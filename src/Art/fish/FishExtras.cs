/*
 * Adds the parts that set a species apart to a fish that is already modelled. FishBody.Build calls
 * the look's extra last, after its own skin and fins or after a body made by the look, and passes
 * itself for measuring and the clay to add to. Some extras ask On and Top for places on the skin
 * and so follow the fish's proportions; others use fixed coordinates, where the snout's tip is at
 * z = 0.5, and fit just a body of the right form. Nothing is stored here: the result is what has
 * been added to the clay.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>What only one or two species have, such as a hat, a beard or icicles. <see cref="FishLook.Extra"/> names it.</summary>
static class FishExtras
{
    /// <summary>
    /// Seven strands hang from the chin, and a white stroke lies high on each side of the head.
    /// </summary>
    public static void Beard(FishBody f, Clay c)
    {
        // The factor i * 0.2 spreads the roots from -0.6 to 0.6 of the body's width. The middle
        // strand hangs 0.13 down and the outermost 0.13 - 0.036 = 0.094, which gives the beard its
        // point.
        for (int i = -3; i <= 3; i++)
            c.Tube(Rgb.White, 0.017f, 0.004f, f.On(0.05f + 0.008f * MathF.Abs(i), -0.8f, i * 0.2f),
                f.On(0.07f, -0.8f, i * 0.25f) + V(i * 0.006f, -0.07f, 0.01f),
                f.On(0.07f, -0.8f, i * 0.25f) + V(i * 0.009f, -0.13f + 0.012f * MathF.Abs(i), 0.03f));
        // The factors 1.03 to 1.05 lift the strokes off the skin, which would otherwise swallow
        // more of them.
        foreach (int s in new[] { -1, 1 })
            c.Tube(Rgb.White, 0.014f, 0.01f, f.On(0.1f, 0.66f, s, 1.03f), f.On(0.15f, 0.78f, s, 1.04f), f.On(0.21f, 0.7f, s, 1.05f));
    }

    public static void Crown(FishBody f, Clay c)
    {
        // Sunk a little into the back, so that no gap shows under the flat base. Other extras that
        // stand on the back do the same with a negative second argument.
        var at = f.Top(0.22f, -0.006f);
        c.At(0, at.Y, at.Z, k =>
        {
            // Pairs in a turned profile are radius and height: the band widens from 0.042 to 0.05.
            k.Turned(0xffc62e, (0.042f, 0), (0.05f, 0.028f));
            for (int i = 0; i < 6; i++)
            {
                // Six spikes stand 60 degrees apart. They start at radius 0.047 and height 0.025,
                // just inside the band's upper edge, so that they join it.
                var (s, o) = MathF.SinCos(i * MathF.Tau / 6);
                k.Tube(0xffd84a, 0.012f, 0.004f, V(0.047f * s, 0.025f, 0.047f * o), V(0.056f * s, 0.066f, 0.056f * o))
                    .Ball(0.057f * s, 0.068f, 0.057f * o, 0.009f, 0.009f, 0.009f, 0xff5a5f, 6);
            }
        }, turnX: -12);
    }

    public static void Nightcap(FishBody f, Clay c)
    {
        var at = f.Top(0.2f, -0.012f);
        // The sine peaks near t = 0.57 and has fallen to 0.38 at the end, so the cap rises to 0.11
        // and its tip droops to about 0.04, behind and to one side.
        Vector3[] path = [.. Enumerable.Range(0, 15).Select(i => i / 14f)
            .Select(t => at + V(0.1f * t * t, 0.11f * MathF.Sin(2.75f * t), -0.2f * MathF.Pow(t, 1.3f)))];
        // The first tenth is the white brim. After it, integer division makes stripes two steps
        // wide: t = 0.3 gives 4 / 2 = 2, even and red, and t = 0.5 gives 7 / 2 = 3, odd and pale.
        c.Tube(t => t < 0.1f ? Rgb.White : (int)(t * 14) / 2 % 2 == 0 ? 0xE8505B : 0xfff0f0, t => 0.075f * (1 - 0.85f * t), path)
            .Ball(path[^1].X, path[^1].Y, path[^1].Z, 0.026f, 0.026f, 0.026f, Rgb.White, 9);
    }

    /// <summary>A hat with a corner before and one behind, so that one knows it from beside, and a feather.</summary>
    public static void AdmiralHat(FishBody f, Clay c)
    {
        var at = f.Top(0.13f, -0.014f);
        // The hat is modelled with its corners along x, at -0.122 and 0.122. The quarter turn
        // about y lays them along the fish.
        c.At(0, at.Y, at.Z, h => h.Ball(0, 0.026f, 0, 0.125f, 0.066f, 0.062f, 0x141d3a, 14)
            .Ball(0.02f, 0.045f, 0, 0.022f, 0.022f, 0.066f, 0xffd84a, 10)
            .Tube(0xffd84a, 0.016f, 0.016f, V(-0.122f, 0.03f), V(-0.07f, 0.082f), V(0, 0.1f), V(0.07f, 0.082f), V(0.122f, 0.03f))
            .Tube(0xfff4dc, 0.014f, 0.02f, V(0.02f, 0.08f), V(0.024f, 0.115f), V(0.04f, 0.143f), V(0.068f, 0.16f), V(0.1f, 0.162f),
            V(0.125f, 0.15f)), turnY: 90, turnZ: 12);
    }

    /// <summary>
    /// The colour goes by n.Y, from the plain light below to a pale yellow on top. The cap reaches
    /// from 0.7 to 1.3 times `size` above the centre and so covers the glass, which ends at 1.15.
    /// </summary>
    static void Lamp(Clay c, Vector3 at, Rgb light, float size) =>
        c.Ball(at.X, at.Y, at.Z, size, size * 1.15f, size, n => Rgb.Mix(light, 0xfff2b0, 0.5f + 0.5f * n.Y), 14)
        .Ball(at.X, at.Y + size, at.Z, size * 0.55f, size * 0.3f, size * 0.55f, 0x8a631c, 7);

    public static void Lantern(FishBody f, Clay c)
    {
        var at = f.Top(0.05f, -0.004f);
        // The root is at most 0.05 behind the snout's tip, so 0.11 forwards brings the lamp out in
        // front of the face.
        var end = at + V(0, 0.075f, 0.11f);
        // The stalk climbs to 0.105 before it sinks to the end at 0.075, so the lamp hangs from a
        // bow.
        c.Tube(0x5C568A, 0.009f, 0.005f, at, at + V(0, 0.07f, 0.01f), at + V(0, 0.105f, 0.06f), end);
        // The lamp's centre is 0.03 below the stalk's end. That end then lies within the cap,
        // whose middle is 0.034 above the centre.
        Lamp(c, end - V(0, 0.03f), 0xffc84d, 0.034f);
    }

    public static void Wick(FishBody f, Clay c)
    {
        var at = f.Top(0.26f, -0.01f);
        // The flame's sine starts at 0.89, is full at about a quarter of the way and ends near
        // 0.09, which makes a round foot and a pointed tip. The flame begins 0.01 above the end of
        // the wick.
        c.Tube(0xfff3dc, 0.014f, 0.01f, at, at + V(0, 0.08f, -0.015f), at + V(0, 0.14f, -0.05f))
            .Tube(t => Rgb.Mix(0xffd23c, 0xff6a1e, t), t => 0.026f * MathF.Sin(MathF.PI * (0.35f + 0.62f * t)), at + V(0, 0.15f, -0.055f),
            at + V(0, 0.175f, -0.06f), at + V(0, 0.215f, -0.068f));
    }

    /// <summary>Fan fins with light tips, as a chandelier.</summary>
    public static void Chandelier(FishBody f, Clay c)
    {
        for (int i = 0; i < 8; i++)
        {
            var at = f.Top(0.24f + i * 0.065f, -0.01f);
            // The fourth arm, i = 3, is the tallest with 0.2; the first reaches 0.164 and the last
            // 0.152.
            var tip = at + V(0, 0.2f - 0.012f * MathF.Abs(i - 3), -0.1f);
            // The middle point is raised 0.02 above the straight line, so that the arm curves.
            c.Tube(t => Rgb.Mix(0x8C2233, 0xf2d8c9, t), t => 0.01f - 0.004f * t, at, Vector3.Lerp(at, tip, 0.5f) + V(0, 0.02f), tip)
                .Ball(tip.X, tip.Y, tip.Z, 0.014f, 0.018f, 0.014f, 0xfff0a0, 7);
        }
        foreach (int s in new[] { -1, 1 })
            for (int i = 0; i < 5; i++)
            {
                // The five arms of a side share this root and fan out from it.
                var at = f.On(0.32f, -0.25f, s, 0.97f);
                // From i = 0 to 4 the tip goes from 0.1 above the root to 0.2 below it, while its
                // reach to the side shrinks from 0.17 to 0.09.
                var tip = at + V(s * (0.17f - 0.02f * i), 0.1f - 0.075f * i, -0.17f - 0.02f * i);
                c.Tube(t => Rgb.Mix(0x8C2233, 0xf2d8c9, t), t => 0.009f - 0.004f * t, at, Vector3.Lerp(at, tip, 0.5f) + V(s * 0.02f, 0.02f), tip)
                    .Ball(tip.X, tip.Y, tip.Z, 0.013f, 0.016f, 0.013f, 0xfff0a0, 7);
            }
    }

    /// <summary>
    /// Begins at z = 0.47, inside the head, so that the joint is hidden, and tapers from 0.024 to
    /// 0.0036.
    /// </summary>
    public static void Bill(FishBody f, Clay c) =>
        c.Tube(t => Rgb.Mix(0x5C1420, 0xffd0a0, t), t => 0.024f * (1 - 0.85f * t), V(0, 0.004f, 0.47f), V(0, 0.012f, 0.6f), V(0, 0.022f, 0.74f));

    /// <summary>A spoon for a snout, which is turned a little, so that one sees its bowl from beside.</summary>
    public static void Spoon(FishBody f, Clay c) =>
        c.At(0, -0.006f, 0.48f, s => s.Tube(0xb9c8d4, 0.012f, 0.009f, V(0, 0), V(0, 0, 0.09f))
            .Ball(0, 0, 0.14f, 0.05f, 0.014f, 0.065f, 0xe4edf4, 14)
            .Ball(0, 0.006f, 0.14f, 0.038f, 0.012f, 0.052f, 0x93a9bb, 14), turnX: -6, turnZ: 52);

    /// <summary>
    /// The two halves swap sides on their way forwards: their x is equal two fifths along, at z =
    /// 0.552. Different colours at the tips help to tell them apart.
    /// </summary>
    public static void CrossedJaws(FishBody f, Clay c) => c.Tube(0x2E5788, 0.012f, 0.005f, V(-0.008f, 0.004f, 0.48f), V(0.012f, 0.014f, 0.66f))
        .Tube(0x8fb8dc, 0.012f, 0.005f, V(0.008f, -0.008f, 0.48f), V(-0.012f, 0.002f, 0.66f))
        .Ball(0.013f, 0.014f, 0.665f, 0.012f, 0.012f, 0.012f, 0xf25c54, 8)
        .Ball(-0.013f, 0.002f, 0.665f, 0.012f, 0.012f, 0.012f, 0xffd23c, 8);

    public static void Fangs(FishBody f, Clay c)
    {
        // Both ends start from the same skin point on the lower part of the snout; the second is
        // moved 0.045 up, so the fangs point upwards.
        foreach (int s in new[] { -1, 1 })
            c.Tube(Rgb.White, 0.013f, 0.003f, f.On(0.035f, -0.35f, s, 1.02f) + V(0, -0.004f), f.On(0.035f, -0.35f, s, 1.02f) + V(0, 0.045f, 0.006f));
    }

    /// <summary>A trumpet at the snout, with three valves.</summary>
    public static void Horn(FishBody f, Clay c)
    {
        // The horn is turned about its own upright axis, and turnX: 90 lays that axis forwards. A
        // height of 0.18 in the profile thus becomes z = 0.48 + 0.18 = 0.66, the mouth of the
        // trumpet.
        c.At(0, 0, 0.48f, horn => horn.Lathe(t => Rgb.Mix(0xC08A1E, 0xffe08a, t), 12, true, (0.013f, 0), (0.014f, 0.07f), (0.018f, 0.12f),
            (0.034f, 0.155f), (0.075f, 0.18f)), turnX: 90);
        // The valves are placed in the fish's coordinates, outside the turned group. They start on
        // the horn's axis, so their lower part is hidden in the tube.
        for (int i = 0; i < 3; i++)
            c.Tube(0xfff0c0, 0.009f, 0.009f, V(0, 0, 0.525f + 0.024f * i), V(0, 0.03f, 0.525f + 0.024f * i));
    }

    public static void Pipes(FishBody f, Clay c)
    {
        for (int i = 0; i < 5; i++)
        {
            var at = f.Top(0.3f + i * 0.075f, -0.02f);
            // Gives 0.075, 0.105, 0.135, 0.105 and 0.075: the middle pipe is the tallest.
            float tall = 0.075f + 0.03f * (2 - MathF.Abs(i - 2));
            // The dark piece runs from the rim inwards and 0.008 down, so the pipe looks hollow.
            // The band's radius is 0.003 larger than the pipe's, or it would be lost in the wall.
            c.At(0, at.Y, at.Z, pipe => pipe.Turned(0xF0CC5C, (0.023f, 0), (0.023f, tall)).Turned(0x6b4c12, (0.023f, tall), (0, tall - 0.008f))
                .Turned(0xfff0b0, (0.026f, tall * 0.45f), (0.026f, tall * 0.45f + 0.014f)));
        }
    }

    public static void ButterCurl(FishBody f, Clay c)
    {
        var at = f.Top(0.2f, 0.004f);
        // On a flat pat the curl winds 9 radians, nearly one and a half turns, while its radius
        // shrinks from 0.035 to 0.007 and it climbs by 0.05.
        c.Ball(0, at.Y, at.Z, 0.07f, 0.014f, 0.055f, 0xfff6cf, 12)
            .Tube(0xfff0b0, 0.02f, 0.014f, [.. Enumerable.Range(0, 14).Select(i => i / 13f)
            .Select(t => at + V(0.035f * (1 - t * 0.8f) * MathF.Cos(t * 9), 0.02f + 0.05f * t, 0.035f * (1 - t * 0.8f) * MathF.Sin(t * 9)))]);
    }

    public static void LeftBoot(FishBody f, Clay c)
    {
        // The end of the cord, out from the fish's right side, below and behind its fastening.
        // Leg, foot and sole are all measured from here, so the boot moves as one.
        var at = f.On(0.4f, -0.5f, 1) + V(0.09f, -0.1f, -0.1f);
        c.Tube(0xd8c8a8, 0.004f, 0.004f, f.On(0.36f, -0.4f, 1), at).Tube(0x8a5430, 0.026f, 0.028f, at - V(0, 0.01f), at - V(0, 0.06f))
            .Ball(at.X, at.Y - 0.07f, at.Z + 0.022f, 0.028f, 0.022f, 0.048f, 0x8a5430, 10)
            .Ball(at.X, at.Y - 0.088f, at.Z + 0.02f, 0.03f, 0.008f, 0.05f, 0x3c2a20, 8);
        for (int i = 0; i < 12; i++)
        {
            // The term i % 2 * 2 - 1 is -1 for even and 1 for odd i, so six spots go on each side.
            // Taking them from Hash of the index needs no random generator.
            var p = f.On(0.3f + 0.5f * Hash(i), 0.35f + 0.5f * Hash(i, 1), i % 2 * 2 - 1, 0.995f);
            c.Ball(p.X, p.Y, p.Z, 0.013f, 0.011f, 0.013f, 0xd8dcd0, 6);
        }
    }

    public static void Scarf(FishBody f, Clay c)
    {
        // A fringe at the tail's end, which goes 0.04 beyond z = -0.5. The test for 0 works for
        // negative i as well, since -1 % 2 is -1 in C#.
        for (int i = -2; i <= 2; i++)
            c.Tube(i % 2 == 0 ? 0xC23B4E : 0xffffff, 0.006f, 0.003f, V(i * 0.003f, i * 0.008f, -0.47f), V(i * 0.006f, i * 0.018f, -0.54f));
    }

    public static void Watch(FishBody f, Clay c)
    {
        const float t = 0.88f;                                       // where the tail is as thin as a wrist
        // A circle of radius 1 is stretched by the body's measures at t, so the strap fits this
        // fish's tail.
        c.Tube(0x8a3c4c, 0.011f, 0.011f, [.. Circle(0, 0, 0, 1, 16).Select(p => V(f.Width(t) * p.X, f.Above(t) * p.Y, f.Z(t)))]);
        // The watch is modelled facing +z and turned by 80 degrees to look out from the side. The
        // hands lie at 0.019, just above the dial, whose top is at 0.018; any lower and they would
        // sink in.
        c.At(f.Width(t), 0, f.Z(t),
            w => w.Cushion(0xF2D14E, 0.012f, Clay.Round(0.034f), 0.3f, 24)
                .Ball(0.002f, 0, 0.012f, 0.025f, 0.025f, 0.006f, Rgb.White, 9)
                .Tube(0x2b3f6b, 0.003f, 0.003f, V(0, 0.015f, 0.019f), V(0, 0, 0.019f), V(0.01f, -0.005f, 0.019f)), turnY: 80);
    }

    public static void Tuft(FishBody f, Clay c)
    {
        for (int i = 0; i < 12; i++)
        {
            var at = f.Top(0.2f + i * 0.055f, -0.008f);
            // The remainder i % 3 sets both place and shade: the tufts at x = -0.012 are the
            // darkest, those at 0.012 the lightest.
            c.Ball(0.012f * (i % 3 - 1), at.Y, at.Z, 0.032f, 0.026f, 0.03f, Rgb.Mix(0x4E8C57, 0xb5e0a0, i % 3 * 0.4f), 8);
        }
    }

    /// <summary>
    /// Starts 0.03 behind the snout's tip, so that it seems to grow out of the head.
    /// </summary>
    public static void Carrot(FishBody f, Clay c) =>
        c.Tube(t => Rgb.Mix(0xff9a3c, 0xffb870, t), t => 0.03f * (1 - 0.8f * t), V(0, 0.02f, 0.47f), V(0, 0.024f, 0.53f), V(0, 0.02f, 0.6f));

    /// <summary>The three dark spots of a coconut, and some of its fibres.</summary>
    public static void Coconut(FishBody f, Clay c)
    {
        // Two spots lie side by side near the top of the head, and the third, with side 0, lower
        // on the middle line.
        foreach (var (t, height, side) in new[] { (0.075f, 0.82f, -0.5f), (0.075f, 0.82f, 0.5f), (0.03f, 0.5f, 0) })
        {
            var at = f.On(t, height, side, 0.99f);
            c.Ball(at.X, at.Y, at.Z, 0.026f, 0.024f, 0.022f, 0x2e1a0c, 9);
        }
        for (int i = 0; i < 9; i++)
        {
            var at = f.Top(0.13f + 0.015f * i, -0.01f);
            // Gives -1, 0 and 1 in turn, so the fibres fall to the left, stay in the middle or
            // fall to the right.
            float side = i % 3 - 1;
            c.Tube(i % 2 == 0 ? 0xc89a62 : 0x9a6c3c, 0.01f, 0.003f,
                at, at + V(0.02f * side, 0.045f), at + V(0.06f * side, 0.065f + 0.01f * (i % 4), -0.03f));
        }
    }

    /// <summary>Leaves along back and belly, as on a twig.</summary>
    public static void Leaves(FishBody f, Clay c)
    {
        for (int n = 0; n < 7; n++)
            foreach (int s in new[] { -1, 1 })
            {
                // Here s chooses back or belly, not left or right: it is the sign of the height.
                var root = f.On(0.25f + 0.105f * n, s * 0.9f, 0.01f);
                // Leaves shrink towards the tail, but odd ones are larger: 1.1, 1.23, 0.96, 1.09
                // and so on.
                float size = 1.1f - 0.07f * n + 0.2f * (n % 2);
                Vector3 along = V(0, s * 0.105f, -0.075f) * size, across = V(0, s * 0.02f, 0.03f) * size;
                Rgb leaf = n % 2 == 0 ? 0x4E9A44 : 0x7CC050;
                c.Net(7, 3, (i, j) =>
                {
                    // Here u runs from root to tip, and `side` is -1, 0 or 1 across the leaf.
                    float u = i / 6f, side = j - 1;
                    // The sine is 0 at both ends, which closes the leaf to a point there. The
                    // power moves the widest place to u = 0.4, nearer the root.
                    var place = root + along * u + across * (side * MathF.Sin(MathF.PI * MathF.Pow(u, 0.75f)));
                    // The normals differ between the halves, so the leaf looks folded along its
                    // pale rib. The last value is the looseness that fins have too: 0 at the root,
                    // so that it stays on the fish.
                    return new Clay.Corner(place, V(0.4f, 1, side), side == 0 ? Rgb.Mix(leaf, 0xe8f7c2, 0.3f) : leaf, default, u * 0.6f);
                }, sheet: true);
            }
    }

    public static void Icicles(FishBody f, Clay c)
    {
        for (int i = 0; i < 6; i++)
        {
            var at = f.Top(0.26f + i * 0.11f, -0.006f);
            // The icicles stand up from the back, alternately 0.03 and 0.055 high.
            c.Tube(t => Rgb.Mix(0xa8dcf5, Rgb.White, t), t => 0.014f * (1 - t * 0.9f), at, at + V(0, 0.03f + 0.025f * (i % 2), -0.02f));
        }
    }

    public static void Thimble(FishBody f, Clay c)
    {
        var at = f.Top(0.17f, -0.014f);
        // Rim, wall and top are separate pieces for their colours. Each starts at the radius and
        // height where the one before ends; change one of these pairs alone and a gap opens. The
        // scale makes the rim's 0.05 into 0.065.
        c.At(0, at.Y, at.Z, t => t.Turned(0x8d9cab, (0, 0), (0.05f, 0), (0.05f, 0.016f), (0.043f, 0.016f))
            .Turned(0xc4d0da, (0.043f, 0.016f), (0.034f, 0.064f))
            .Turned(0x8d9cab, (0.034f, 0.064f), (0.024f, 0.076f), (0, 0.078f)), turnX: -16, scale: 1.3f);
    }

    /// <summary>The pompom of a slipper.</summary>
    public static void Pompom(FishBody f, Clay c)
    {
        var at = f.Top(0.1f, 0.016f);
        c.Ball(0, at.Y + 0.016f, at.Z, 0.022f, 0.022f, 0.022f, 0xffc4d4, 7);
        for (int i = 0; i < 6; i++)
        {
            // Neighbours on a ring of six are as far apart as its radius, 0.02. With balls of
            // 0.022 they overlap and leave no holes.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            c.Ball(0.02f * sin, at.Y, at.Z + 0.02f * cos, 0.022f, 0.022f, 0.022f, i % 2 == 0 ? 0xffc4d4 : 0xfff0f4, 7);
        }
    }

    /// <summary>The collar of a choir singer.</summary>
    public static void Ruff(FishBody f, Clay c) =>
        c.Surface(44, 1, (u, v) =>
        {
            // Eleven pleats on 44 steps make four steps a pleat, which meet the wave at 0, 1, 0
            // and -1. With 22 steps every point would hit 0 and the collar would be flat. The
            // pleats must be a whole number, or the ends would not meet.
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            const float t = 0.3f;
            // The inner edge is at 0.95, just under the skin, and the outer at 1.5 times the
            // body's measure.
            float wide = 0.95f + 0.55f * v;
            return V(f.Width(t) * sin * wide, (cos > 0 ? f.Above(t) : f.Below(t)) * cos * wide, f.Z(t) + 0.022f * MathF.Sin(u * 11 * MathF.Tau));
        }, (u, v) => Rgb.Mix(0xb4c6d8, Rgb.White, 0.5f + 0.5f * MathF.Sin(u * 11 * MathF.Tau)), sheet: true);

    /// <summary>The green stalk of a pepper.</summary>
    public static void Stalk(FishBody f, Clay c)
    {
        var at = f.Top(0.19f, 0);
        // The flat green ball hides the foot of the stalk, which bends forwards and is thicker at
        // its cut end.
        c.Ball(0, at.Y, at.Z, 0.06f, 0.016f, 0.05f, 0x2E6B34, 12)
            .Tube(0x3f8a46, 0.016f, 0.021f, at, at + V(0, 0.045f, 0.004f), at + V(0, 0.085f, 0.03f));
    }

    /// <summary>Hair as after a short night.</summary>
    public static void BedHair(FishBody f, Clay c)
    {
        Vector3[] tips = [V(0.02f, 0.05f, 0.05f), V(-0.03f, 0.085f, 0.015f), V(0.03f, 0.07f, -0.02f), V(-0.01f, 0.06f, -0.06f)];
        for (int i = 0; i < tips.Length; i++)
        {
            var at = f.Top(0.14f + 0.037f * i, -0.006f);
            // The middle point has 0.6 of the height but 0.3 of the other ways, so a hair rises
            // steeply first and then bends over.
            c.Tube(0x4c5360, 0.014f, 0.003f, at, at + tips[i] * V(0.3f, 0.6f, 0.3f), at + tips[i]);
        }
    }

    /// <summary>Slices of toast for fins on the back.</summary>
    public static void Toast(FishBody f, Clay c)
    {
        foreach (float t in new[] { 0.38f, 0.66f })
            c.At(0, f.Above(t) + 0.045f, f.Z(t), slice =>
            {
                // The crust is larger and the crumb thicker, 0.018 against 0.013. The crumb
                // therefore stands out on both faces while the crust shows around it.
                foreach (var (colour, size, thick) in new[] { (0x8a4e1e, 1f, 0.013f), (0xf4cc88, 0.78f, 0.018f) })
                    slice.Box(0, 0, 0, thick * 2, 0.105f * size, 0.1f * size, 0.01f, colour)
                        .Ball(0, 0.045f * size, 0, thick, 0.032f * size, 0.062f * size, colour, 12);
            }, turnX: -14);
    }

    /// <summary>The slider of a zip.</summary>
    public static void ZipSlider(FishBody f, Clay c)
    {
        foreach (int s in new[] { -1, 1 })
        {
            var at = f.On(0.13f, 0.15f, s, 1.02f);
            // The tab hangs from the slider and leans away from the skin, by s to the proper side.
            c.Ball(at.X, at.Y, at.Z, 0.01f, 0.02f, 0.022f, 0xffd860, 8)
                .Tube(0xffd860, 0.007f, 0.01f, at + V(s * 0.006f, -0.01f), at + V(s * 0.012f, -0.052f, -0.01f));
        }
    }

    /// <summary>The pipes of a bagpipe, on a squid.</summary>
    public static void Drones(FishBody f, Clay c)
    {
        for (int i = 0; i < 3; i++)
        {
            // Fixed places, which don't follow the fish's measures. The tips spread from x = -0.03
            // to 0.03, and the pipes get shorter towards the back.
            Vector3 root = V(0, 0.1f, -0.02f - 0.09f * i), tip = root + V(0.03f * (i - 1), 0.2f - 0.03f * i, -0.1f);
            c.Tube(0x5a2f22, 0.014f, 0.016f, root, tip)
                .Tube(0xfff0d8, 0.022f, 0.022f, Vector3.Lerp(root, tip, 0.55f), Vector3.Lerp(root, tip, 0.65f))
                .Tube(0xfff0d8, 0.02f, 0.028f, tip, tip + V(0, 0.03f, -0.015f));
        }
    }

    /// <summary>The tail of a kite, tied to the fin on the back.</summary>
    public static void KiteTail(FishBody f, Clay c)
    {
        // The height of 0.27 is fixed, so it has to suit the back fin of the fish that wears it.
        Vector3[] path = [.. Enumerable.Range(0, 13).Select(i => i / 12f)
            .Select(t => V(0.02f * MathF.Sin(t * 9), 0.27f + 0.03f * MathF.Sin(t * 10), 0.02f - 0.5f * t))];
        c.Tube(0xfff0c0, 0.005f, 0.005f, path);
        // Bows sit at points 3, 6, 9 and 12, the last being the path's end. Two pieces that widen
        // away from the string make a bow, and odd and even points alternate the colours.
        for (int i = 3; i < 13; i += 3)
            foreach (int s in new[] { -1, 1 })
                c.Tube(i % 2 == 0 ? 0xF25C54 : 0xFFD23C, 0.006f, 0.022f, path[i], path[i] + V(0, s * 0.045f, 0.006f * s));
    }

    /// <summary>The long rays on an oarfish's head.</summary>
    public static void Plumes(FishBody f, Clay c)
    {
        for (int i = 0; i < 5; i++)
        {
            var at = f.Top(0.045f + 0.02f * i, -0.004f);
            float tall = 0.2f - 0.026f * i;
            // The sine passes its peak shortly before the end, and the square bends the ray
            // backwards more and more towards its tip.
            Vector3[] path = [.. Enumerable.Range(0, 7).Select(k => k / 6f).Select(t => at + V(0, tall * MathF.Sin(1.7f * t), -0.13f * t * t))];
            c.Tube(0xF25C9A, 0.007f, 0.004f, path).Ball(0, path[^1].Y, path[^1].Z, 0.009f, 0.012f, 0.022f, 0xFF9AC8, 7);
        }
    }

    /// <summary>For a ray, as they lie before eyes that look up.</summary>
    public static void Sunglasses(FishBody f, Clay c)
    {
        // The sign s mirrors place and tilt. The dark glass starts 0.002 below the frame's inner
        // edge, so no slit is left between them.
        foreach (int s in new[] { -1, 1 })
            c.At(s * 0.082f, 0.108f, 0.292f, g => g.Turned(0xE8604C, (0, 0), (0.058f, 0), (0.058f, 0.014f), (0.045f, 0.014f))
                .Turned(0x20283c, (0.045f, 0.012f), (0, 0.02f)), turnX: 28, turnZ: -s * 16);
        c.Tube(0xE8604C, 0.009f, 0.009f, V(-0.035f, 0.125f, 0.3f), V(0, 0.132f, 0.305f), V(0.035f, 0.125f, 0.3f));
    }

    /// <summary>The rim and the crown of a bell, on an octopus.</summary>
    public static void Bell(FishBody f, Clay c)
    {
        // The tube runs at the profile's first radius and height, 0.285 and -0.034, and so
        // thickens the bell's sharp lower edge.
        c.At(0, 0, 0.024f, rim => rim
            .Lathe(t => Rgb.Mix(0xC8963A, 0xE6C05F, t), 8, true, (0.285f, -0.034f), (0.24f, -0.002f), (0.215f, 0.025f), (0.2f, 0.05f))
            .Tube(0xE6B048, 0.014f, 0.014f, Circle(0, -0.034f, 0, 0.285f, 28, 0.285f)));
        c.Tube(0xE6B048, 0.015f, 0.015f, Circle(0, 0.455f, -0.05f, 0.04f, 14));
    }

    /// <summary>A saucer with a cup of tea, which an octopus balances on its head.</summary>
    public static void TeaCup(FishBody f, Clay c)
    {
        Rgb china = 0xf2f6ff, blue = 0x3F6FC8;
        // The cup's wall starts at (0.05, 0.012), where the saucer's upper side ends. The tea lies
        // at 0.1, below the brim at 0.12, and is 0.002 wider than the inner wall there, so that no
        // gap shows. The tilt applies to the whole group.
        c.At(0, 0.275f, -0.04f, s => s.Turned(china, (0.04f, 0), (0.2f, 0.04f), (0.05f, 0.012f))
            .Tube(blue, 0.007f, 0.007f, Circle(0, 0.042f, 0, 0.2f, 28, 0.2f))
            .Lathe(t => t > 0.8f ? blue : china, 10, (0.05f, 0.012f), (0.08f, 0.035f), (0.095f, 0.075f), (0.1f, 0.12f))
            .Turned(china, (0.1f, 0.12f), (0.092f, 0.1f))
            .Turned(0xb8703a, (0.094f, 0.1f), (0, 0.1f))
            .Tube(blue, 0.011f, 0.011f, V(0.09f, 0.1f), V(0.135f, 0.1f), V(0.14f, 0.06f), V(0.085f, 0.045f)), turnX: 6, turnZ: -5);
    }
}
