/*
 * Models each wearable item by adding simple shapes to the Clay that it is given. A caller looks
 * up an item's number in the table and runs the action found there with a Clay and the wearer's
 * look. The hair styles read the hair colour from that look and work mostly through a Hairdresser,
 * while the other items ignore it. Hats are built upright in a frame of their own, which is then
 * tilted; glasses and the sleep mask are laid out in degrees around the head and turned into
 * positions by Head.At. The actions keep nothing between calls, so they can run in any order.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Hair and everything else that partners wear besides clothes, by the numbers in the table of partner items. Each is modelled around the point on
/// which it is hung, such as the middle of the head or the wrist.
/// </summary>
static class Accessories
{
    /// <summary>
    /// These convert to Rgb where they are passed on. Some items write the same values out as
    /// literals, such as the pencil in the bun and the reading glasses, so a change here doesn't
    /// recolour those.
    /// </summary>
    const int Gold = 0xffc62e, Coral = 0xff6f5e;

    /// <summary>
    /// The third digit of a key groups the items: 1 for hair, 2 for hats, 3 for things at the eyes,
    /// 4 for shoulder, neck and chest, 5 for wrist and hand. A number entered twice would not
    /// throw, because the indexer lets the later entry replace the earlier one.
    /// </summary>
    public static readonly Dictionary<int, Action<Clay, PersonLook>> All = new()
    {
        [7111] = (c, look) =>                                        // Wren's bob
        {
            var hair = new Hairdresser(c, look.HairColour).Cap(down: 42, full: 1.10f, ends: 0.07f, temples: 52);
            // Only the first number of each point is multiplied by s, so both sides mirror each
            // other: 50 becomes -50, while height and distance stay.
            foreach (int s in new[] { -1, 1 })
                hair.Lock(0.085f, 0.1f, (s * 50, 40, 1.08f), (s * 62, 5, 1.13f), (s * 60, -25, 1.14f), (s * 47, -46, 1.08f))
                    .Lock(0.08f, 0.2f, (s * 80, 20, 1.1f), (s * 84, -15, 1.15f), (s * 74, -44, 1.12f));
            // The fringe stays out of the mirrored loop because it is parted at one side. Its
            // locks start between 10 and 36 and fan out to end at -30, 0, 36 and -50.
            hair.Lock(0.085f, 0, (30, 68, 1.08f), (10, 50, 1.12f), (-14, 36, 1.10f), (-30, 30, 1.06f))
                .Lock(0.08f, 0.08f, (36, 66, 1.07f), (26, 46, 1.11f), (10, 34, 1.09f), (0, 29, 1.06f))
                .Lock(0.075f, 0.04f, (34, 64, 1.07f), (42, 46, 1.10f), (42, 32, 1.07f), (36, 24, 1.05f))
                .Lock(0.08f, 0.12f, (10, 66, 1.07f), (-22, 52, 1.10f), (-44, 36, 1.09f), (-50, 20, 1.06f));
        },
        [7112] = (c, look) =>                                        // pinned up with a pencil
        {
            var hair = new Hairdresser(c, look.HairColour).Cap(down: 16, full: 1.07f, ends: 0.01f, temples: 50, nape: 34);
            foreach (int s in new[] { -1, 1 })
                hair.Lock(0.045f, 0.1f, (s * 56, 26, 1.07f), (s * 64, 0, 1.10f), (s * 60, -24, 1.12f), (s * 64, -40, 1.13f));
            // Two locks start close together, at 22 and 26, and part from there: one sweeps across
            // to -50, the other falls to 54.
            hair.Lock(0.085f, 0, (22, 70, 1.06f), (0, 54, 1.10f), (-26, 40, 1.09f), (-50, 24, 1.06f))
                .Lock(0.08f, 0.08f, (26, 68, 1.06f), (34, 50, 1.09f), (44, 34, 1.07f), (54, 18, 1.05f));
            // The bun sits low enough for the brim of the straw hat.
            c.At(0, -0.16f, -0.45f, bun => bun.Ball(0, 0, 0, 0.17f, 0.165f, 0.15f,
                    n => Rgb.Mix(look.HairColour * (0.82f + 0.18f * MathF.Sin(MathF.Atan2(n.Y, n.X) * 3 + n.Z * 7)), Rgb.White,
                        0.2f * Smooth(0.5f, 0.9f, n.Y)), 18)
                .Tube(0xffc62e, 0.019f, 0.019f, V(-0.40f, 0.10f, -0.01f), V(0.2f, -0.08f, -0.04f))
                .Tube(0xff8fa8, 0.022f, 0.022f, V(-0.43f, 0.109f, -0.008f), V(-0.41f, 0.103f, -0.01f))
                .Tube(0xf0d0a0, 0.019f, 0.003f, V(0.2f, -0.08f, -0.04f), V(0.25f, -0.095f, -0.043f)));
        },
        [7211] = (c, look) =>                                        // Tamsin's waves, down to the waist
        {
            var hair = new Hairdresser(c, look.HairColour).Cap(down: 38, full: 1.11f, ends: 0.05f, temples: 50);
            hair.Fall(0.95f, 0.39f, 0.10f);
            // These strands hang free of the head, so their points are plain coordinates and not
            // degrees. The square in the first function keeps them full for long and thins them
            // near the end: 0.072 at t = 0, 0.058 at 0.5 and 0.014 at 1.
            foreach (int s in new[] { -1, 1 })
                hair.Strand(t => 0.072f * (1 - 0.8f * t * t), 0.05f, V(s * 0.36f, 0.14f, 0.16f), V(s * 0.43f, -0.1f, 0.15f), V(s * 0.38f, -0.32f, 0.17f),
                V(s * 0.42f, -0.52f, 0.14f));
            // Here the parting is on the negative side. The third lock is narrower and short, and
            // fills the gap that the other two leave as they part.
            hair.Lock(0.085f, 0, (-10, 72, 1.07f), (-22, 52, 1.11f), (-34, 34, 1.09f), (-52, 14, 1.07f))
                .Lock(0.08f, 0.06f, (-6, 70, 1.07f), (8, 52, 1.11f), (24, 37, 1.10f), (50, 20, 1.06f))
                .Lock(0.06f, 0.1f, (-10, 66, 1.06f), (-12, 48, 1.10f), (-10, 36, 1.07f), (-4, 29, 1.05f));
        },
        [7212] = (c, look) =>                                        // a plait that fell asleep over her shoulder
        {
            var hair = new Hairdresser(c, look.HairColour).Cap(down: 34, full: 1.12f, ends: 0.03f, temples: 50, nape: 18);
            hair.Lock(0.085f, 0, (-10, 72, 1.07f), (-22, 52, 1.11f), (-38, 32, 1.09f), (-56, 10, 1.07f))
                .Lock(0.085f, 0.06f, (-6, 70, 1.07f), (10, 52, 1.11f), (30, 34, 1.10f), (54, 14, 1.06f))
                .Lock(0.06f, 0.1f, (-10, 66, 1.06f), (-14, 48, 1.10f), (-8, 33, 1.07f), (2, 25, 1.05f));
            // Each pass adds one link of the plait, from the top down.
            for (int i = 0; i < 9; i++)
            {
                // Dividing by 8f makes t run from exactly 0 to 1 over the nine links; a
                // whole-number division would give 0 until the last. The size shrinks from 0.098
                // to 0.054.
                float t = i / 8f, size = 0.098f * (1 - 0.45f * t * t);
                // Gives -1 for even links and 1 for odd ones, so that neighbouring links slant in
                // opposite directions.
                int s = i % 2 * 2 - 1;
                // A link starts on the side of s and ends on the other, which makes the crossing
                // pattern. It drops 0.06 and the next starts 0.075 lower, so a gap of 0.015 is
                // left for the thickness of the links to cover. Odd links are tinted a quarter of
                // the way to blue, to set them apart.
                c.Tube(Rgb.Mix(look.HairColour, 0x2f50a0, 0.25f * (i & 1)), size, size * 0.7f,
                    V(0.30f + 0.05f * MathF.Sin(t * 3) + s * 0.028f, -0.24f - 0.075f * i, 0.10f + 0.1f * MathF.Sin(t * 2.4f)),
                    V(0.30f + 0.05f * MathF.Sin(t * 3) - s * 0.035f, -0.30f - 0.075f * i, 0.11f + 0.1f * MathF.Sin(t * 2.4f)));
            }
            // The band and the tuft have fixed places just below the last link, which ends at a
            // height of -0.90. They must be moved by hand if the number of links or their spacing
            // changes.
            c.Ball(0.31f, -0.92f, 0.17f, 0.055f, 0.03f, 0.055f, 0xffd04a, 10).Ball(0.31f, -0.98f, 0.165f, 0.05f, 0.065f, 0.045f, look.HairColour, 10);
        },
        [7311] = (c, look) =>                                        // Barnaby's curls
        {
            // Five curls are placed by hand, as angle around, angle up and size: three along the
            // brow and one low on each side. They form the edge around the face, which the loop
            // below leaves open.
            var curls = new List<(float, float, float)> { (-30, 47, 0.11f), (0, 50, 0.115f), (29, 48, 0.105f), (-62, -16, 0.07f), (62, -16, 0.07f) };
            for (int i = 0; i < 40; i++)
            {
                // Steps of 137.5 degrees spread the curls evenly without visible rows. The
                // remainder is taken before 180 is subtracted, so the angle stays from -180 up to
                // just under 180. The height falls from about 83 degrees for the first curl to
                // about -21 for the last.
                float up = 86 - 108 * MathF.Pow((i + 0.5f) / 40, 0.8f), around = i * 137.5f % 360 - 180;
                // Keeps the face free: a curl is dropped if it is both within 52 degrees of the
                // front and no higher than 55. Curl 1, at -42.5 and about 78, stays; curl 9, at
                // -22.5 and about 52, goes.
                if (MathF.Abs(around) > 52 || up > 55) curls.Add((around, up, 0.115f + 0.03f * Hash(i)));
            }
            new Hairdresser(c, look.HairColour).Curls([.. curls]);
        },
        [7312] = (c, look) =>                                        // combed for once
        {
            var hair = new Hairdresser(c, look.HairColour).Cap(down: 10, brow: 46, full: 1.05f, ends: 0.01f, temples: 52, nape: 38);
            // The third numbers rise to 1.40 and fall again, so these locks stand up from the head
            // in a quiff. In the other styles they stay at 1.15 or less.
            hair.Lock(0.13f, 0, (-34, 50, 1.06f), (-20, 56, 1.28f), (6, 62, 1.40f), (36, 62, 1.30f), (54, 50, 1.12f))
                .Lock(0.11f, 0.12f, (-30, 60, 1.05f), (-14, 68, 1.22f), (20, 74, 1.28f), (60, 64, 1.16f))
                .Lock(0.09f, 0.06f, (-36, 44, 1.05f), (-26, 48, 1.20f), (0, 52, 1.30f), (24, 52, 1.22f));
            foreach (int s in new[] { -1, 1 }) hair.Lock(0.05f, 0.2f, (s * 70, 22, 1.04f), (s * 68, -2, 1.06f), (s * 62, -24, 1.04f));
        },

        [7121] = (c, _) => c.At(0, 0.155f, -0.045f, h => h                // the straw hat
            .Lathe(Weave, 9, true, (0.38f, 0.01f), (0.52f, -0.005f), (0.66f, -0.05f), (0.70f, -0.045f), (0.66f, -0.02f), (0.53f, 0.022f), (0.40f, 0.04f))
            .Lathe(Weave, 10, (0.455f, -0.01f), (0.45f, 0.1f), (0.42f, 0.215f), (0.30f, 0.295f), (0.0f, 0.31f)).Turned(Coral, (0.463f, 0.02f), (0.455f, 0.115f))
            .At(0.2f, 0.07f, -0.42f, b => b.Ball(-0.07f, 0.02f, 0, 0.075f, 0.05f, 0.03f, Coral, 10).Ball(0.07f, 0.02f, 0, 0.075f, 0.05f, 0.03f, Coral, 10)
            .Tube(Coral, 0.035f, 0.02f, V(-0.01f, 0), V(-0.06f, -0.13f, -0.05f)).Tube(Coral, 0.035f, 0.02f, V(0.01f, 0), V(0.05f, -0.15f, -0.04f)), turnY: -25), turnX: -13),
        [7221] = (c, _) => c.At(0, 0.195f, -0.05f, h => h                 // the yellow hat
            .Lathe(t => Rgb.Mix(0xf5b81c, 0xffdc50, t), 14, true, (0.52f, -0.02f), (0.62f, -0.15f), (0.54f, -0.04f), (0.465f, 0.03f), (0.45f, 0.14f),
            (0.36f, 0.27f), (0.2f, 0.335f), (0, 0.35f)).Turned(0xe8a010, (0.475f, 0.02f), (0.47f, 0.055f)), turnX: -19),
        [7321] = (c, _) => c.At(0.05f, 0.30f, -0.05f, h =>                // the cook's hat
        {
            h.Turned(0xffffff, (0.30f, -0.06f), (0.305f, 0.13f));
            // Seven puffs at steps of 0.9 radians make 6.3, just about a full circle, so the count
            // and the step have to change together.
            for (int i = 0; i < 7; i++)
                h.Ball(0.2f * MathF.Sin(i * 0.9f), 0.24f, 0.2f * MathF.Cos(i * 0.9f), 0.19f, 0.16f, 0.19f,
                    n => Rgb.Mix(0xdfe6f2, 0xffffff, n.Y + 0.7f), 12);
            // Fills the middle of the ring of puffs and rises above them, to 0.45 against their
            // 0.40.
            h.Ball(0, 0.31f, 0, 0.25f, 0.14f, 0.25f, 0xffffff, 14);
        }, turnZ: -10, turnX: -6),
        [7122] = (c, _) => c.At(0, 0.19f, -0.04f, h => h                  // the captain's hat
            .Lathe(_ => 0xf8fafc, 9, (0.45f, 0.09f), (0.50f, 0.17f), (0.52f, 0.24f), (0.36f, 0.30f), (0, 0.31f))
            .Turned(0x2b3f6b, (0, 0), (0.455f, 0), (0.458f, 0.12f)).Turned(Gold, (0.465f, 0.095f), (0.465f, 0.125f))
            .At(0, 0.02f, 0, p => Peak(p, 0x141c38))
            .At(0, 0.14f, 0.475f, a => a.Tube(Gold, 0.014f, 0.014f, V(0, 0.055f), V(0, -0.05f)).Tube(Gold, 0.013f, 0.013f, V(-0.035f, 0.03f), V(0.035f, 0.03f))
            .Tube(Gold, 0.014f, 0.014f, V(-0.052f, -0.015f), V(-0.03f, -0.046f), V(0, -0.056f), V(0.03f, -0.046f), V(0.052f, -0.015f)), turnX: -12), turnX: -12, turnZ: 4),
        [7222] = (c, _) => c.At(0, 0.20f, -0.05f, h => h                  // a cap with a small lighthouse on it
            .Lathe(t => Rgb.Mix(0x3c5484, 0x5c7cb8, t), 9, true,
                (0.56f, -0.03f), (0.47f, 0.01f), (0.45f, 0.10f), (0.36f, 0.19f), (0.2f, 0.215f), (0, 0.22f))
            .Turned(Rgb.White, (0.17f, 0.2f), (0.15f, 0.3f)).Turned(0xff5f5a, (0.15f, 0.3f), (0.135f, 0.38f)).Turned(Rgb.White, (0.135f, 0.38f), (0.12f, 0.45f))
            .Turned(0x2b3f6b, (0.17f, 0.45f), (0.17f, 0.475f), (0, 0.475f)).Ball(0, 0.53f, 0, 0.085f, 0.08f, 0.085f, 0xfff08a, 12).Turned(0xff5f5a, (0.13f, 0.58f), (0, 0.68f)), turnX: -10),
        [7322] = (c, _) => c.At(0, 0.20f, -0.04f, h => h                  // the soup pot, with what is left in it
            .Turned(0xb8c6da, (0, 0), (0.40f, 0), (0.46f, 0.02f), (0.46f, 0.32f)).Turned(0xdfe9f7, (0.485f, 0.31f), (0.485f, 0.35f), (0.44f, 0.355f))
            .Turned(0xf0903c, (0.44f, 0.33f), (0, 0.34f)).Ball(0.16f, 0.34f, 0.1f, 0.07f, 0.04f, 0.07f, 0x8fd47a, 9)
            .Ball(-0.12f, 0.34f, 0.18f, 0.06f, 0.04f, 0.06f, 0xffd86a, 9).Ball(-0.05f, 0.34f, -0.15f, 0.08f, 0.04f, 0.08f, 0xff6a4a, 9)
            .Tube(0x8a98b0, 0.028f, 0.028f, V(0.45f, 0.2f, -0.08f), V(0.58f, 0.21f, -0.07f), V(0.58f, 0.21f, 0.07f), V(0.45f, 0.2f, 0.08f))
            .Tube(0x8a98b0, 0.028f, 0.028f, V(-0.45f, 0.2f, -0.08f), V(-0.58f, 0.21f, -0.07f), V(-0.58f, 0.21f, 0.07f), V(-0.45f, 0.2f, 0.08f)), turnX: -8, turnZ: 6),

        [7131] = (c, _) =>                                           // reading glasses
        {
            foreach (int s in new[] { -1, 1 }) Rim(c, s * 23, -1, 0.122f, 0xff6f5e);
            // The bridge, which arches slightly between the two rims.
            Wire(c, 0xff6f5e, (-6, 3), (0, 5), (6, 3));
            // The sides start near the outer edge of each rim and run back to 88 degrees, beside
            // the head.
            foreach (int s in new[] { -1, 1 }) Wire(c, 0xff6f5e, (s * 42, 3), (s * 62, 4), (s * 88, 2));
        },
        [7231] = (c, _) =>                                           // a sleep mask, pushed up
        {
            // Here v runs from one side of the face to the other and u from the lower edge to the
            // upper. The height is about 29 degrees at v = 0.25 and 0.75, 16 in the middle and 0
            // at both ends. The power of 8 must stay an even whole number, since its base is
            // negative for v below 0.5.
            c.Surface(6, 28, (u, v) =>
            {
                // in degrees: highest over each eye, and round at the ends
                float high = (16 + 13 * MathF.Abs(MathF.Sin(v * MathF.Tau))) * MathF.Sqrt(1 - MathF.Pow(2 * v - 1, 8));
                // The mask bulges by 0.06 in the middle, and its upper edge stands 0.1 further out
                // than its lower one.
                return Head.At(-54 + 108 * v, 26 + (u - 0.5f) * high, 1.23f + 0.06f * MathF.Sin(v * MathF.PI) + 0.1f * u);
            }, (u, v) => Rgb.Mix(0x8a7cf0, 0xb8b0ff, u), Vector3.Zero);
            foreach (int s in new[] { -1, 1 })                       // the eyes on it, which are always open
            {
                // At this spot the mask lies at about 1.32, so 1.33 puts the eyes just in front of
                // it. If the mask's shape changes, this has to follow or the eyes sink in.
                var eye = Head.At(s * 24, 25, 1.33f);
                // White, pupil and glint each reach a little further forward than the one before,
                // to 0.020, 0.026 and 0.030, so that none is hidden. The turns make the eye face
                // outwards along the curve of the head.
                c.At(eye.X, eye.Y, eye.Z, e => e.Ball(0, 0, 0, 0.075f, 0.055f, 0.02f, Rgb.White, 14)
                    .Ball(0, -0.004f, 0.014f, 0.036f, 0.04f, 0.012f, 0x2b3f6b, 10)
                    .Ball(0.012f, 0.012f, 0.025f, 0.011f, 0.011f, 0.005f, Rgb.White, 6), turnX: -20, turnY: s * 24);
            }
            // The strap runs around the back in 13 points from 54 to 306 degrees, which is -54,
            // and so meets both ends of the mask. The fourth power keeps it close to the head at
            // 1.165 and lifts it to 1.265 only near those ends.
            c.Tube(0x5f52c0, 0.02f, 0.02f,
                [.. Enumerable.Range(-6, 13).Select(i => Head.At(180 + 21 * i, 26, 1.165f + 0.1f * MathF.Pow(i / 6f, 4)))]);
        },
        [7331] = (c, _) =>                                           // a monocle on a chain
        {
            Rim(c, 21, 1, 0.088f, Gold);
            // The chain starts near the lower outer edge of the rim and lies closer to the face
            // than other wires, at 1.05 instead of 1.115.
            Wire(c, Gold, 1.05f, (32, -7), (44, -20), (60, -26), (72, -40));
        },

        [7141] = (c, _) => c.At(-0.13f, -0.21f, 0.16f, p =>          // a parrot, folded from an old chart, which sits on her shoulder
        {
            // A flat piece of paper between four corners.
            void Fold(Rgb colour, Vector3 a, Vector3 b, Vector3 d, Vector3 e) =>
                p.Band(colour, 1, t => Vector3.Lerp(a, b, t), t => Vector3.Lerp(e, d, t));
            // These points all have x = 0. Both halves of the bird use them, so the halves meet
            // along the middle without a gap.
            Vector3 crown = V(0, 0.27f, 0.01f), brow = V(0, 0.22f, 0.075f), nape = V(0, 0.14f, -0.04f);
            Vector3 throat = V(0, 0.13f, 0.035f), breast = V(0, 0.06f, 0.08f), foot = V(0, -0.05f, 0.02f), back = V(0, 0.03f, -0.06f);
            foreach (int s in new[] { -1, 1 })
            {
                Vector3 temple = V(s * 0.07f, 0.235f, 0.005f), cheek = V(s * 0.06f, 0.15f, 0.01f);
                // The four corners go around the piece in order: the first two make one edge, and
                // the fourth and third the opposite one. Swapping the last two would twist the
                // paper.
                Fold(0xf0584c, crown, temple, cheek, brow);
                // Giving the throat twice shrinks one edge to a point and makes a triangle.
                Fold(0xf0584c, brow, cheek, throat, throat);
                Fold(0xd84438, crown, temple, cheek, nape);
                Fold(0xffb820, V(0, 0.225f, 0.07f), V(s * 0.028f, 0.18f, 0.065f), V(0, 0.115f, 0.1f), V(0, 0.18f, 0.12f));       // the beak
                p.Ball(s * 0.04f, 0.208f, 0.045f, 0.015f, 0.018f, 0.012f, 0x1c2440, 8);

                Vector3 shoulder = V(s * 0.075f, 0.125f, 0.01f), bend = V(s * 0.095f, 0.04f, 0.02f), edge = V(s * 0.045f, 0.05f, 0.062f);
                var tip = V(s * 0.05f, -0.1f, -0.03f);
                Fold(0xf0dcae, throat, shoulder, foot, breast);
                // The front and back of the wing use the same shoulder, bend and tip, which closes
                // it along its outer side. Move those points where they are declared, not in a
                // single fold.
                Fold(0x3fa0d8, throat, shoulder, bend, edge);        // a wing, in front and behind
                Fold(0x2a78b8, edge, bend, tip, foot);
                Fold(0x3fa0d8, nape, shoulder, bend, back);
                Fold(0x2a78b8, back, bend, tip, V(0, -0.05f, -0.05f));
                Fold(0xf0584c, V(0, -0.03f, -0.03f), V(s * 0.03f, -0.04f, -0.02f), V(s * 0.04f, -0.13f, -0.08f), V(0, -0.12f, -0.07f));
            }
        }, turnY: 12, turnZ: 8),
        [7241] = (c, _) =>                                           // a scarf, longer than she meant it to be
        {
            // Two full turns around the neck, the second 0.05 lower and 0.01 wider. The stripes
            // alternate twelve times along each turn; t = 1 gives 12, which is even like 0, so the
            // colour is the same where the ends meet.
            for (int k = 0; k < 2; k++)
                c.Tube(t => (int)(t * 12) % 2 == 0 ? 0xffd04a : 0xfff3dc, _ => 0.048f,
                    Arc(0, -0.02f - 0.05f * k, 0, 0.125f + 0.01f * k, 90, -270, 18, 0.115f + 0.01f * k));
            // The hanging end is a strip 0.09 wide and 0.62 long, whose two edges sway together.
            c.Band(0xffd04a, 14, u => V(0.055f, -0.05f - 0.62f * u, 0.165f + 0.03f * MathF.Sin(u * 3)),
                u => V(0.145f, -0.05f - 0.62f * u, 0.15f + 0.03f * MathF.Sin(u * 3)));
            // The stripes are separate boxes laid over the strip. Their 0.6 per step nearly
            // matches the strip's own sway, 0.12 / 0.62 * 3 = 0.58, so they follow its surface;
            // change both together.
            for (int i = 0; i < 5; i++) c.Box(0.10f, -0.13f - 0.12f * i, 0.162f + 0.03f * MathF.Sin(i * 0.6f), 0.1f, 0.05f, 0.022f, 0.01f, 0xfff3dc);
        },
        // a medal on a ribbon
        [7341] = (c, _) => c.At(-0.022f, 0.002f, 0.012f, r => r.Box(0, 0, 0, 0.04f, 0.105f, 0.012f, 0.004f, 0xff5f5a), turnZ: 24)
            .At(0.022f, 0.002f, 0.016f, r => r.Box(0, 0, 0, 0.04f, 0.105f, 0.012f, 0.004f, 0x4a7cc8), turnZ: -24)
            .At(0, -0.085f, 0.03f, m => m.Cushion(Gold, 0.018f, Clay.Round(0.058f), 0.4f, 40)
            .Tube(0xfff8e0, 0.007f, 0.007f, V(0.02f, 0.03f, 0.02f), V(-0.01f, -0.005f, 0.02f)).Ball(-0.018f, -0.014f, 0.02f, 0.018f, 0.016f, 0.009f, 0xfff8e0, 7)),

        // a watch with a compass needle
        [7151] = (c, _) => c.Turned(0x8a5430, (0.062f, -0.015f), (0.062f, 0.03f)).Turned(0x6a3c20, (0.06f, 0.03f), (0.06f, -0.015f))
            .At(-0.062f, 0.008f, 0, w => w.Cushion(Gold, 0.016f, Clay.Round(0.046f), 0.35f, 40)
            .At(0, 0, 0.008f, f => f.Cushion(0xf4fbff, 0.011f, Clay.Round(0.035f), 0.3f, 40))
            .Tube(0xff5f5a, 0.006f, 0.002f, V(0, 0, 0.022f), V(0.012f, 0.022f, 0.022f)), turnY: -90),
        [7251] = (c, _) => c.At(0, 0.04f, 0, w =>                    // a striped wool cuff, which fits over the widest of her sleeves
        {
            // Each rib is 0.03 high and begins where the one above ends: the first spans 0.066 to
            // 0.036, the second 0.036 to 0.006. They bulge from a radius of 0.104 to 0.120.
            for (int i = 0; i < 4; i++)
                w.Turned(i % 2 == 0 ? 0xff8fb8 : 0xfff3dc, (0.104f, 0.036f - 0.03f * i), (0.120f, 0.051f - 0.03f * i), (0.104f, 0.066f - 0.03f * i));
            // A darker underside closes the cuff up to an opening of radius 0.04, and a lining
            // covers the inside of the ribs.
            w.Turned(0x9a4862, (0.04f, -0.03f), (0.106f, -0.052f)).Turned(0xd8708f, (0.104f, 0.066f), (0.1f, -0.05f));
        }),
        [7351] = (c, _) =>                                           // an oven glove
        {
            c.Ball(0, -0.012f, 0, 0.072f, 0.115f, 0.092f, Coral, 18).Tube(Coral, 0.042f, 0.036f, V(0, 0.02f, 0.07f), V(0, -0.045f, 0.125f));
            // its cuff, and the loop by which it hangs beside the stove
            c.Lathe(_ => 0xfff3dc, 5, true, (0.078f, 0.05f), (0.088f, 0.06f), (0.09f, 0.095f), (0.084f, 0.105f))
                .Tube(0x2fa8a0, 0.007f, 0.007f, V(0, 0.09f, -0.085f), V(0, 0.115f, -0.12f), V(0, 0.075f, -0.125f), V(0, 0.07f, -0.088f));
            // Each dot is given by its height and depth as shares of the hand's radii, and the
            // square root finds how far out the surface is there: for 0.38 and 0.38 it is 0.84 of
            // 0.072. The two squares must not add up to more than 1, or the result is not a
            // number. The radii and the -0.012 repeat those of the ball above and must change with
            // it.
            foreach (int s in new[] { -1, 1 })                       // dots, on both sides of the hand
                foreach (var (up, ahead) in new[] { (0.38f, 0.38f), (0.37f, -0.43f), (-0.03f, 0), (-0.42f, 0.43f), (-0.43f, -0.4f), (-0.72f, 0) })
                    c.Ball(s * 0.072f * MathF.Sqrt(1 - up * up - ahead * ahead), 0.115f * up - 0.012f, 0.092f * ahead, 0.006f, 0.014f, 0.014f, 0xfff3dc, 8);
        },
    };

    /// <summary>The round frame of a pair of glasses. Its middle is given in degrees, as for <see cref="Head.At"/>.</summary>
    static void Rim(Clay c, float right, float up, float radius, Rgb colour)
    {
        var middle = Head.At(right, up, 1.1f);
        // Twenty steps need 21 points, the last of which falls on the first and closes the ring.
        // It is turned by only 0.8 of its angle, 18.4 degrees for a rim at 23, so a pair of rims
        // lies flatter than the face.
        c.At(middle.X, middle.Y, middle.Z, r => r.Tube(colour, 0.0125f, 0.0125f,
            [.. Enumerable.Range(0, 21).Select(i => i * MathF.Tau / 20)
                .Select(a => V(radius * MathF.Cos(a), radius * 1.05f * MathF.Sin(a)))]), turnY: right * 0.8f);
    }

    /// <summary>A wire along the head, such as the side of a pair of glasses.</summary>
    static void Wire(Clay c, Rgb colour, params (float Right, float Up)[] points) => Wire(c, colour, 1.115f, points);
    /// <summary>
    /// All points share one distance from the head. The shorter overload passes 1.115, slightly
    /// more than the 1.1 of the rims.
    /// </summary>
    static void Wire(Clay c, Rgb colour, float lift, params (float Right, float Up)[] points) =>
        c.Tube(colour, 0.0115f, 0.0115f, [.. points.Select(p => Head.At(p.Right, p.Up, lift))]);

    /// <summary>The peak of a cap, whose edge has its middle at 0.</summary>
    public static void Peak(Clay c, Rgb colour) => c.Surface(4, 16, (u, v) =>
    {
        // Spreads v over an arc of 1.05 radians, or 60 degrees, to each side of the front.
        var (sin, cos) = MathF.SinCos((v - 0.5f) * 2.1f);
        // How far a point lies ahead of the cap: 0 along the inner edge and at both ends, and 1
        // only at the middle of the outer edge. This narrows the peak to nothing at the sides.
        float ahead = u * MathF.Sqrt(1 - MathF.Pow(2 * v - 1, 2));
        // With ahead at 0 the points follow a circle of radius 0.45, which a cap's band has to
        // match. The middle of the outer edge comes to 0.62 forward and 0.09 down; the square
        // makes the slope steeper towards that edge.
        return V((0.45f + 0.03f * ahead) * sin, -0.09f * ahead * ahead, 0.45f * cos + 0.17f * ahead);
    }, (_, _) => colour, V(0, -1), sheet: true);

    /// <summary>
    /// Alternates light and dark straw almost nine times as t goes from 0 to 1. The share of the
    /// lighter colour swings between 0.10 and 1.00, so it stays within the range of the mix.
    /// </summary>
    static Rgb Weave(float t) => Rgb.Mix(0xe0a840, 0xffe08a, 0.55f + 0.45f * MathF.Sin(t * 55));
}
