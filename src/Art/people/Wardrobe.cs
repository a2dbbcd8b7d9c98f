/*
 * Holds the partners' clothes as a table of outfits, each made of colours, measures and functions
 * that are run later. Cloth functions give the colour at a place and lean on the patterns, from
 * Open and Map to Check, which need nothing but their arguments. Extras functions get the clay and
 * a tailor, and sew on collars, belts, pockets and the like; they ask the tailor's On for points
 * on the body, so the same piece fits other builds. Find looks a number up, and makes a new plain
 * outfit, coloured by the number, when the table has none.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>All clothes of the partners, by their numbers in the table of partner items. What the values mean: <see cref="Outfit"/>.</summary>
static class Wardrobe
{
    const int Cream = 0xfff0d6, Linen = 0xf4f0ec, Gold = 0xffc62e, Navy = 0x2f4a78, Wood = 0x8a5430;

    /// <summary>
    /// The tests in a Cloth run from top to bottom and the first that holds wins, so edges must
    /// come before the ground they lie on. `Open(...) is var open` always holds; it only names the
    /// distance, so that later branches can use it as well.
    /// </summary>
    static readonly Dictionary<int, Outfit> Outfits = new()
    {
        [7101] = new(0xff8a3c, 0x3f6fc0, 0xff7a3c)                   // Wren's harbour jacket, open over a striped shirt
        {
            // the shirt, the jacket's edge, its hem and the jacket
            Cloth = (x, y) => Open(x, y, 0.13f, 0.10f) is var open && open < 0 ? y * 9 % 1 < 0.42f ? 0x4a7cc8 : Cream
                : open < 0.03f ? 0xffc06a
                : y < 0.06f ? 0xe8702a
                : Rgb.Mix(0xf67f32, 0xff9a4c, y),
            SleeveLength = 0.62f, Cuffs = 0xffc06a, TrouserLength = 0.42f,
            Extras = (c, t) =>
            {
                // The collar leaves 30 degrees free to each side of the front, which is where the
                // neckerchief's knot hangs.
                Collar(c, t, 0xff9a4c, 0.035f, 30);
                foreach (int s in new[] { -1, 1 }) Pocket(c, t, s * 48, 0.25f, 0.085f, 0.07f, 0xffa85c, Cream);
                Knot(c, t, 0xff5f5a);
            },
        },
        [7102] = new(0xf0dcae, 0x4a5f8c, Wood)                       // a coat with a map on it
        {
            Cloth = (x, y) => MathF.Abs(x) < 0.012f ? Wood : Map(x * 5.2f, y * 4.4f),
            SleeveCloth = t => t > 0.85f ? 0xb8804a : Rgb.Mix(0xf0dcae, 0xe0c489, t), SleeveLength = 0.86f, Cuffs = 0xb8804a,
            Hem = 0.52f, Flare = 1.5f, TrouserLength = 0.9f, BootHeight = 0.62f,
            Extras = (c, t) =>
            {
                Collar(c, t, 0xb8804a, 0.05f, 18);
                // Belt and buckle share the height 0.20 and must be moved together.
                Belt(c, t, 0.20f, 0.02f, Wood);
                Round(c, t, 0, 0.20f, 0.045f, Gold, 0xf4fbff);
            },
        },
        [7103] = new(0xffb8c8, 0xffe9c4, 0xffd86a)                   // the breakfast robe
        {
            Cloth = (x, y) => Open(x - 0.03f, y, -0.02f, 0.2f) is var open && open < 0 ? Cream
                : open < 0.045f ? 0xffd86a
                : Eggs(x * 6.5f, y * 5, 0xffb0c4),
            Sleeves = 0xffb0c4, PatternedSleeves = true, SleeveLength = 0.86f, SleeveWidth = 1.6f, Cuffs = 0xffd86a,
            Hem = 0.66f, Flare = 1.42f, TrouserLength = 0.95f, BootHeight = 0.1f, Soles = 0xffffff,
            Extras = (c, t) =>
            {
                Belt(c, t, 0.22f, 0.022f, 0xffd86a);
                // The same height as the belt, 0.22 of the torso, but 0.03 from the body instead
                // of 0.002, so that the knot lies on top of the belt. Both ends start in it and
                // swing forward a little as they fall, as the robe widens below.
                var knot = t.On(8, t.Plan.Legs + 0.22f * t.Plan.Torso, 0.03f);
                c.Ball(knot.X, knot.Y, knot.Z, 0.03f, 0.028f, 0.022f, 0xffc640, 9)
                    .Tube(0xffd86a, 0.017f, 0.021f, knot, knot + V(-0.03f, -0.13f, 0.02f))
                    .Tube(0xffd86a, 0.017f, 0.021f, knot, knot + V(0.035f, -0.11f, 0.018f));
                // A fried egg on each slipper. Tied binds it to the joint of its foot, -1 being
                // the left one, so that it goes along with the foot; the places are still measured
                // from the whole body, hence the stance. The yolk's top is at 0.147, above the
                // white's at 0.13.
                foreach (int s in new[] { -1, 1 })
                    c.Tied(_ => new((byte)(s < 0 ? Joint.FootL : Joint.FootR)),
                        f => f.Ball(s * t.Plan.Stance, 0.105f, 0.1f, 0.062f, 0.025f, 0.06f, 0xffffff, 10)
                            .Ball(s * t.Plan.Stance, 0.125f, 0.1f, 0.03f, 0.022f, 0.03f, 0xffb020, 9));
            },
        },

        [7201] = new(0x5cbcf0, 0x35507f, 0xffd04a)                   // Tamsin's sky jacket
        {
            Cloth = (x, y) => MathF.Abs(x) < 0.014f ? 0x2f7fb8
                : y is > 0.17f and < 0.25f ? Cream
                : Cloud(x * 4, y * 3.2f, Rgb.Mix(0x3f9fe0, 0x7cd0fc, y)),
            Cuffs = Cream, Hem = 0.34f, Flare = 1.32f, SleeveWidth = 1.45f,
            Extras = (c, t) =>
            {
                Collar(c, t, 0x3f9fe0, 0.06f, 10);
                // Toggles at 0.25, 0.47 and 0.69 of the torso, on the dark line that Cloth draws
                // down the front.
                for (int i = 0; i < 3; i++) Toggle(c, t, 0.25f + 0.22f * i);
            },
        },
        [7202] = new(0xff5f5a, 0x3a4f78, 0xf0e8dc)                   // a jumper that was meant for a buoy
        {
            Cloth = (x, y) => Knit(x * 22, y * 22, y < 0.07f ? 0xe8eef4 : (int)(y * 4.6f + 0.4f) % 2 == 0 ? 0xf0504c : 0xf8f4ee),
            Sleeves = 0xf0504c, PatternedSleeves = true, SleeveWidth = 1.62f, Cuffs = 0xe8eef4, Hem = 0.16f, Flare = 1.16f, TrouserWidth = 1.25f,
            Extras = (c, t) =>
            {
                // A rolled collar of three rings. Each is 0.028 higher and 0.006 narrower than the
                // last; being 0.024 thick to each side, they overlap and leave no gap.
                for (int i = 0; i < 3; i++)
                    Ring(c, t.Plan.Neck - 0.05f + 0.028f * i, 0.105f - 0.006f * i, 0.024f, i == 1 ? 0xf8f4ee : 0xf0504c);
            },
        },
        [7203] = new(0x5058b0, 0xd8dcf8, 0xffffff)                   // the night gown
        {
            Cloth = (x, y) => y < 0.035f ? 0xe8e4ff : Stars(x * 7, y * 6.5f, Rgb.Mix(0x333a8c, 0x7a80d8, y)),
            Sleeves = 0x7a80d8, PatternedSleeves = true, SleeveWidth = 1.75f, Hem = 0.78f, Flare = 1.72f, BootHeight = 0.1f, Soles = 0xd8e8ff,
            Extras = (c, t) =>
            {
                Ring(c, t.Plan.Neck - 0.035f, 0.10f, 0.022f, 0xe8e4ff);
                Round(c, t, 0, 0.72f, 0.035f, 0xffe27a, 0xffe27a);
            },
        },

        [7301] = new(Linen, 0x5a4a6a, Wood)                          // Barnaby's apron
        {
            // the shirt, the apron's edge, its pocket and the apron
            Cloth = (x, y) => Apron(x, y) is var edge && edge > 0.02f ? Linen
                : edge > 0 ? 0x1f7f7a
                : y is > 0.24f and < 0.44f && MathF.Abs(x) < 0.2f ? y > 0.42f || MathF.Abs(x) > 0.192f || y < 0.25f ? 0x1f7f7a : 0x42bcb2
                : 0x2fa8a0,
            SleeveLength = 0.56f, Cuffs = 0xe2e6ee, BootHeight = 0.2f, Hem = 0.3f, Flare = 1.04f,
            Extras = (c, t) =>
            {
                // The apron's straps climb from the chest to the sides of the neck, and stand off
                // a little more at each point, from 0.006 to 0.012, so that they don't sink into
                // the shirt.
                foreach (int s in new[] { -1, 1 })
                    c.Tube(0x1f7f7a, 0.014f, 0.014f, t.On(s * 40, t.Plan.Neck - 0.17f, 0.006f), t.On(s * 48, t.Plan.Neck - 0.09f, 0.008f),
                    t.On(s * 70, t.Plan.Neck - 0.03f, 0.012f));
                Knot(c, t, 0xff6f5e);
                // the spoon that he always has about him
                var spoon = t.On(-14, t.Plan.Legs + 0.32f * t.Plan.Torso, 0.022f);
                // The handle rises 0.14 and leans back slightly. The bowl's middle is 0.025 above
                // its end, less than the bowl's half height of 0.038, so the two are joined.
                c.Tube(0xc98346, 0.011f, 0.011f, spoon, spoon + V(0.01f, 0.14f, -0.01f))
                    .Ball(spoon.X + 0.012f, spoon.Y + 0.165f, spoon.Z - 0.012f, 0.028f, 0.038f, 0.014f, 0xd9985a, 9);
            },
        },
        [7302] = new(Cream, 0x6a4a38, 0x5a3a28)                      // a checked vest for the market
        {
            // the shirt at the opening and the neck, the vest's edge and the vest
            Cloth = (x, y) => Open(x, y, 0.015f, 0.42f) is var open && open < 0 && y > 0.35f || y > 0.93f
                ? x * 26 % 1 is > 0 and < 0.3f or < -0.7f ? 0xbcd4ea : Linen
                : open is >= 0 and < 0.025f ? 0x8a5a20
                : Check(x * 11, y * 8, 0x7a9a48, 0xc8b050),
            SleeveCloth = _ => 0xe6eef6, SleeveLength = 0.6f, Cuffs = Linen, BootHeight = 0.22f, TrouserWidth = 1.3f,
            Extras = (c, t) =>
            {
                Bow(c, t, 0xf0a020);
                for (int i = 0; i < 3; i++) Round(c, t, 3, 0.12f + 0.13f * i, 0.017f, 0x8a5a20, Gold);
                foreach (int s in new[] { -1, 1 })
                {
                    Pocket(c, t, s * 47, 0.16f, 0.14f, 0.11f, 0x66823a, Gold);
                    // Herbs that peep out of the pocket: their height of 0.275 against the
                    // pocket's 0.16 is about 0.07 m for Barnaby's torso of 0.62. The two outer
                    // leaves are 0.012 lower than the middle one.
                    var herbs = t.On(s * 47, t.Plan.Legs + 0.275f * t.Plan.Torso, 0.002f);
                    for (int i = -1; i <= 1; i++)
                        c.Ball(herbs.X + 0.022f * i, herbs.Y - 0.012f * i * i, herbs.Z, 0.016f, 0.034f, 0.012f, i == 0 ? 0x3f9a4a : 0x62b858, 8);
                }
                // A chain that starts beside the second button, at 0.12 + 0.13 = 0.25, and hangs
                // through a lower middle point towards the pocket.
                c.Tube(Gold, 0.007f, 0.007f, t.On(6, t.Plan.Legs + 0.25f * t.Plan.Torso, 0.012f),
                    t.On(22, t.Plan.Legs + 0.17f * t.Plan.Torso, 0.014f),
                    t.On(40, t.Plan.Legs + 0.24f * t.Plan.Torso, 0.01f));
            },
        },
        [7303] = new(0x9c2f48, 0x3a2c44, 0x2a2030)                   // the coat for banquets
        {
            // the shirt and the waistcoat, the coat's edge, its hem and the coat
            Cloth = (x, y) => Open(x, y, 0.10f, 0.16f) is var open && open < 0 ? y > 0.5f ? Linen : 0xe8c878
                : open < 0.022f ? Gold
                : y < 0.04f ? Gold
                : Rgb.Mix(0x84243c, 0xb03c58, y),
            Cuffs = Gold, SleeveWidth = 1.3f, Hem = 0.5f, Flare = 1.14f, BootHeight = 0.2f,
            Extras = (c, t) =>
            {
                foreach (int s in new[] { -1, 1 })
                {
                    for (int i = 0; i < 3; i++) Round(c, t, s * 36, 0.2f + 0.2f * i, 0.022f, Gold, 0xfff0a8);
                    // The fringe of a shoulder piece: six cords in two shades, going outwards and
                    // down. They are 0.03 apart at the shoulder and 0.035 at their ends, so they
                    // fan out.
                    for (int i = 0; i < 6; i++)
                        c.Tube(i % 2 == 0 ? Gold : 0xe8a018, 0.017f, 0.014f,
                            V(s * (t.Plan.Shoulders + 0.03f), t.Plan.Neck + 0.005f, -0.09f + 0.03f * i),
                            V(s * (t.Plan.Shoulders + 0.13f), t.Plan.Neck - 0.045f, -0.105f + 0.035f * i));
                }
                // A frill of three balls, each narrower than the one above. Their depth is asked
                // from the tailor at each height, so that the frill follows the chest; steps of
                // 0.05 with a half height of 0.035 make them overlap.
                for (int i = 0; i < 3; i++)
                    c.Ball(0, t.Plan.Neck - 0.06f - 0.05f * i, t.On(0, t.Plan.Neck - 0.06f - 0.05f * i).Z + 0.015f,
                        0.075f - 0.012f * i, 0.035f, 0.035f, Rgb.White, 10);
            },
        },
    };

    /// <summary>Clothes with a number that isn't listed here are plain ones, whose colour follows from the number.</summary>
    public static Outfit Find(int index) => Outfits.GetValueOrDefault(index) ?? new(Rgb.Hue(Hash(index), 0.55f, 0.95f), 0x3f5f9c, Wood);

    // ---- patterns: the colour of the cloth at a place ----

    /// <summary>
    /// How far a place is from the opening of a jacket, and below 0 within it. The opening is `below` wide to each side at the hem, and `more`
    /// wider at the neck.
    /// </summary>
    static float Open(float x, float y, float below, float more) => MathF.Abs(x) - below - more * y * y;

    /// <summary>How far a place is from the apron, and below 0 on it.</summary>
    static float Apron(float x, float y) => MathF.Max(MathF.Abs(x) - (0.52f - 0.27f * Smooth(0.48f, 0.72f, y)), y - 0.80f);

    /// <summary>
    /// An old sea chart. `land` is a height made of coarse and finer noise; 0.56 is the shore.
    /// </summary>
    static Rgb Map(float x, float y)
    {
        float land = 0.6f * Noise(x + 31, y + 7) + 0.4f * Noise(x * 2.1f, y * 2.1f);
        // Above the shore comes land; the 0.022 just below it is the coast line. Further out, down
        // to 0.47, the remainder draws thin depth lines, at 0.48 to 0.488 and 0.51 to 0.518. What
        // is left is open water.
        var c = land > 0.56f ? Rgb.Mix(0xb8cc7a, 0xd8c078, (land - 0.56f) * 5)
            : MathF.Abs(land - 0.56f) < 0.022f ? (Rgb)0x8a6038
            : land > 0.47f && land % 0.03f < 0.008f ? 0x9cc8d0
            : Rgb.Mix(0xf2dfb2, 0xc4e0dc, Smooth(0.5f, 0.3f, land));
        // The route is a wave around y = 2.3 that lies over land and sea alike. Adding 40 keeps
        // the remainder from going below 0 for x above -12.5, as a negative one would always pass
        // the test and join the dashes; 0.6 of each stretch is drawn.
        float route = y - 2.3f - 0.7f * MathF.Sin(x * 1.3f);
        return MathF.Abs(route) < 0.05f && (x * 3.2f + 40) % 1 < 0.6f ? 0xe04838 : c;
    }

    /// <summary>
    /// One fried egg in the middle of each square of side 1, on the colour `ground`.
    /// </summary>
    static Rgb Eggs(float x, float y, Rgb ground)
    {
        int row = (int)MathF.Floor(y);
        // Every second row is moved by half a square, so the eggs are staggered: row 0 has a yolk
        // at x = 0.5, row 1 at x = 0. `row & 1` works for rows below 0, too.
        x += 0.5f * (row & 1) + 20;
        float u = x - MathF.Floor(x) - 0.5f, v = y - row - 0.5f, angle = MathF.Atan2(v, u), r = MathF.Sqrt(u * u + v * v);
        // The edge of the white wobbles in three bulges, turned differently from egg to egg by row
        // and column. It reaches at most 0.325 from the middle, less than the 0.5 to the square's
        // border, so no egg is cut off.
        return r < 0.13f ? 0xffb424 : r < 0.29f + 0.035f * MathF.Sin(angle * 3 + row + MathF.Floor(x)) ? Rgb.White : ground;
    }

    static Rgb Stars(float x, float y, Rgb ground)
    {
        int i = (int)MathF.Floor(x), j = (int)MathF.Floor(y);
        // One star in each square, moved and sized by hashes of the square's numbers, so it is the
        // same at every call. With hashes from 0 to 1 its middle is at 0.3 to 0.7 and its size at
        // most 0.23, which keeps it inside the square. Swapping the arguments gives the two
        // directions different shifts.
        float u = x - i - 0.3f - 0.4f * Hash(i + 50, j), v = y - j - 0.3f - 0.4f * Hash(j, i + 50), size = 0.10f + 0.13f * Hash(i + 9, j + 5);
        // The power below 1 pulls the sides in and makes four points: along an axis the star
        // reaches its full size, along a diagonal only about 0.31 of it in each direction.
        float star = MathF.Pow(MathF.Abs(u), 0.6f) + MathF.Pow(MathF.Abs(v), 0.6f);
        return Rgb.Mix(ground, 0xffefa0, Smooth(MathF.Pow(size, 0.6f) + 0.06f, MathF.Pow(size, 0.6f) - 0.06f, star));
    }

    /// <summary>
    /// Clouds begin above y = 0.9, which is about 0.28 on the jacket as it passes y * 3.2, and so
    /// stay clear of the cream band. They add at most 30% white, and are flatter than wide as y
    /// runs faster in the noise.
    /// </summary>
    static Rgb Cloud(float x, float y, Rgb ground) => y > 0.9f
        ? Rgb.Mix(ground, Rgb.White, 0.30f * Smooth(0.54f, 0.62f, Noise(x + 11, y * 1.8f) * 0.7f + Noise(x * 2.6f, y * 4) * 0.3f))
        : ground;

    static Rgb Knit(float x, float y, Rgb wool)
    {
        // `u` is the distance from the middle of a column of stitches, from 0 to 0.5. Adding 0.9
        // of it to y slants each row, which drops by 0.45 of a stitch from the middle of a column
        // to its edge.
        float u = MathF.Abs(x - MathF.Floor(x) - 0.5f), v = y + u * 0.9f;
        return wool * (0.90f + 0.10f * Smooth(0.5f, 0.15f, MathF.Abs(v - MathF.Floor(v) - 0.5f)) - 0.06f * Smooth(0.42f, 0.5f, u));
    }

    static Rgb Check(float x, float y, Rgb a, Rgb b)
    {
        float u = MathF.Abs(x - MathF.Floor(x) - 0.5f), v = MathF.Abs(y - MathF.Floor(y) - 0.5f);
        // Bands of `b` in both directions add up: 0.45 where there is one, 0.9 where two cross.
        // The thin dark lines along the borders of the squares add up likewise, to 0.35 and 0.7,
        // and are mixed in last so that they lie on top.
        return Rgb.Mix(Rgb.Mix(a, b, (u < 0.13f ? 0.45f : 0) + (v < 0.13f ? 0.45f : 0)), 0x3a4a20, (u > 0.46f ? 0.35f : 0) + (v > 0.46f ? 0.35f : 0));
    }

    // ---- what is sewn on. `at` is a height from 0 at the hips to 1 at the neck, `around` the degrees from the front; sizes are in metres ----

    static void Ring(Clay c, float y, float radius, float thick, Rgb colour) =>
        c.Tube(colour, thick, thick, Arc(0, y, 0, radius, 90, -270, 14, 0.92f * radius));

    /// <summary>A collar that stands up around the neck, and is open in front by `open` degrees to each side.</summary>
    static void Collar(Clay c, Tailor t, Rgb colour, float high, float open) => c.Surface(3, 18, (u, v) =>
    {
        // `v` goes round the back from one edge of the gap to the other: with an `open` of 30,
        // from 30 to 330 degrees.
        var p = t.On(open + (360 - 2 * open) * v, t.Plan.Neck - 0.075f, 0.006f);
        // The collar widens from 0.95 to 1.07 of the body as `u` rises. The sine is highest at
        // about u = 0.71 and then sinks to 0.81 of `high`, so the upper edge folds over.
        return V(p.X * (0.95f + 0.12f * u), p.Y + 0.03f + high * MathF.Sin(u * 2.2f), p.Z * (0.95f + 0.12f * u));
    }, (u, _) => Rgb.Mix(colour * 0.9f, colour, u), sheet: true);

    /// <summary>
    /// Points every 15 degrees from 0 to 360: the 25th repeats the first, which closes the belt.
    /// </summary>
    static void Belt(Clay c, Tailor t, float at, float thick, Rgb colour) =>
        c.Tube(colour, thick, thick, [.. Enumerable.Range(0, 25).Select(i => t.On(i * 15, t.Plan.Legs + at * t.Plan.Torso, 0.002f))]);

    /// <summary>A button, a buckle or a medal.</summary>
    static void Round(Clay c, Tailor t, float around, float at, float size, Rgb rim, Rgb middle)
    {
        var p = t.On(around, t.Plan.Legs + at * t.Plan.Torso, 0.004f);
        // The middle reaches 0.58 of the size ahead and the rim 0.45, so it stands out. Turning by
        // `around` makes the piece face away from the body.
        c.At(p.X, p.Y, p.Z, b => b.Ball(0, 0, 0, size, size, size * 0.45f, rim, 10)
            .Ball(0, 0, size * 0.28f, size * 0.66f, size * 0.66f, size * 0.3f, middle, 9), turnY: around);
    }

    static void Pocket(Clay c, Tailor t, float around, float at, float wide, float high, Rgb colour, Rgb button)
    {
        var p = t.On(around, t.Plan.Legs + at * t.Plan.Torso, 0.002f);
        c.At(p.X, p.Y, p.Z, b => b.Box(0, 0, 0, wide, high, 0.03f, 0.012f, colour)
            .Ball(0, high * 0.25f, 0.016f, 0.011f, 0.011f, 0.007f, button, 6), turnY: around);
    }

    static void Toggle(Clay c, Tailor t, float at)
    {
        // The peg lies 0.012 off the cloth. Its cord is 0.006 further back and nearly twice as
        // long, so it shows at both ends.
        var p = t.On(0, t.Plan.Legs + at * t.Plan.Torso, 0.012f);
        c.Tube(0xffe0a0, 0.013f, 0.013f, p + V(-0.026f, 0), p + V(0.026f, 0))
            .Tube(Navy, 0.005f, 0.005f, p + V(-0.05f, 0, -0.006f), p + V(0.05f, 0, -0.006f));
    }

    /// <summary>A neckerchief, knotted in front.</summary>
    static void Knot(Clay c, Tailor t, Rgb colour)
    {
        float y = t.Plan.Neck - 0.045f;
        var p = t.On(0, y, 0.03f);
        // The ring takes its radius from the body's half width at this height and adds 0.008, so
        // that the scarf lies outside any build's neck.
        Ring(c, y, MathF.Abs(t.On(90, y).X) + 0.008f, 0.028f, colour);
        c.Ball(p.X, y - 0.012f, p.Z, 0.032f, 0.028f, 0.024f, colour * 0.92f, 9)
            .Tube(colour, 0.024f, 0.009f, V(-0.005f, y - 0.02f, p.Z), V(-0.05f, y - 0.085f, p.Z + 0.02f))
            .Tube(colour, 0.024f, 0.009f, V(0.005f, y - 0.02f, p.Z), V(0.045f, y - 0.095f, p.Z + 0.02f));
    }

    static void Bow(Clay c, Tailor t, Rgb colour)
    {
        var p = t.On(0, t.Plan.Neck - 0.07f, 0.035f);
        foreach (int s in new[] { -1, 1 }) c.Ball(s * 0.055f, p.Y, p.Z, 0.052f, 0.036f, 0.024f, colour, 10);
        // The wings end 0.003 from the middle on each side; this ball covers the gap and lies a
        // little ahead of them.
        c.Ball(0, p.Y, p.Z + 0.006f, 0.021f, 0.024f, 0.024f, colour * 0.85f, 8);
    }
}
