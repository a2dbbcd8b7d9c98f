/*
 * Models a bay of breakfast things into the Scenery it is given. Build sets the colours of haze
 * and water, closes the horizon with ridges, and then places one islet after another, mostly with
 * a Shore around its foot at the same x and z. Those pairs are separate calls, so an islet that
 * moves needs its Shore, and any Smoke, moved too. Toast and Pancakes model the larger pieces, and
 * Slice gives the outline that loaf and toast have in common.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>A calm golden bay that smells of toast, and looks like it.</summary>
static class BreakfastBay
{
    const int Crust = 0xc98242, Crumb = 0xfbdca0, Butter = 0xffe25a, Cream = 0xfff6e2, Blue = 0x5aa8e8;

    public static void Build(Scenery s)
    {
        s.Haze = 0xffe6b8;
        s.HazeShare = 0.6f;
        s.Water = 0x1f93bc;
        s.Shallows = 0x5fd4c4;
        s.WaterShare = 0.8f;
        // The three ridges join at 60 and 170, and 300 is -60 again, so the coast closes the full
        // round. A changed end needs its neighbour changed as well.
        s.Ground.Ridge(-60, 60, 160, Land.Rolling(4, 17, 3), 0xe6b878, 0xfbe0a8);
        s.Ground.Ridge(60, 170, 140, Land.Rolling(7, 20, 7, 5), 0xd9a868, 0xfbdca0);
        s.Ground.Ridge(170, 300, 180, Land.Rolling(4, 14, 9), 0xe6b878, 0xfbe0a8);

        // slices that lean on a loaf
        s.Ground.Hill(-8, 62, 15, 2.2f, 9, (h, _) => Rgb.Mix(Land.Sand, 0xfff2cc, h), 2);
        s.Shore(-8, 62, 14, 8, 8, 0xd59a55);
        s.Things.At(-11, 6.2f, 66, l =>
        {
            // The crumb's outline is 5.1 against 5.6 for the crust, which leaves a brown border
            // around the cut face.
            l.At(0, 0, 2.5f, b => b.Cushion(Crust, 5.2f, Slice(5.6f), 0.2f, 60));
            l.At(0, 0, -2.4f, b => b.Cushion(Crumb, 0.6f, Slice(5.1f), 0.2f, 60));
        }, turnY: 24);
        // The test on x butters the second slice, at -0.8, and leaves the one at -4.2 dry.
        foreach (var (x, z, lean, turn) in new[] { (-4.2f, 61.5f, -8f, 10f), (-0.8f, 60.4f, -17f, 4f) })
            s.Things.At(x, 4.9f, z, t => Toast(t, 4.3f, x > -2), turnZ: lean, turnY: turn);

        // an egg in its cup, with a spoon
        s.Things.At(7, 0, 55, e =>
        {
            // Each profile begins at the point where the one before ends, such as (2.9, 0.4), so
            // the bands of colour meet without a gap.
            e.Turned(Cream, (3, -0.4f), (2.9f, 0.4f)).Turned(Blue, (2.9f, 0.4f), (1.3f, 1.3f), (1.1f, 2)).Turned(Cream, (1.1f, 2), (2.3f, 2.9f))
                .Turned(Blue, (2.3f, 2.9f), (2.9f, 3.9f)).Turned(Cream, (2.9f, 3.9f), (3.15f, 5.3f), (2.9f, 5.4f));
            // the shell, broken open in a zigzag
            e.Surface(7, 32, (u, v) =>
            {
                // The Abs term swings between 1 and 0 and gives eight teeth, with tips at 9.1 and
                // notches at 8.6. The radius follows an egg centred at 6.1 and 3.7 high to each
                // side, so the tips stay below its top at 9.8. Max keeps the root valid if they
                // are ever raised beyond it.
                float y = 4.6f + (4 + 0.5f * MathF.Abs(v * 16 % 2 - 1)) * u,
                    r = 2.75f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((y - 6.1f) / 3.7f, 2)));
                return V(r * MathF.Cos(v * MathF.Tau), y, r * MathF.Sin(v * MathF.Tau));
            }, (_, _) => 0xf8d8b4, V(0, 6, 0), sheet: true);
            e.Ball(0, 8.3f, 0, 1.85f, 1.1f, 1.85f, 0xffb020, 20)
                .Tube(0xb8c4d8, 0.16f, 0.2f, V(0.8f, 8.4f), V(2.6f, 11), V(3.9f, 13.4f))
                .Ball(4.1f, 13.8f, 0, 0.75f, 1, 0.35f, 0xd8e2f0, 10);
        }, scale: 0.92f);
        s.Shore(7, 55, 2.8f, 2.8f, 8, 0xffe6b0);

        Pancakes(s, 17.5f, 66);

        // a fried egg with a palm on the yolk, and a cup that somebody left
        s.Ground.Surface(5, 26, (u, v) =>
        {
            // The waves go round 3 and 5 whole times, so the outline meets itself. The cube in the
            // height keeps the white flat in the middle and brings it down to 0 at the rim.
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            float r = u * (4 + 0.7f * MathF.Sin(v * MathF.Tau * 3) + 0.4f * MathF.Sin(v * MathF.Tau * 5));
            return V(0.5f + r * cos, 0.5f - 0.5f * u * u * u, 45 + r * sin * 0.8f);
        }, (_, _) => 0xfffdf4, V(0.5f, -9, 45));
        s.Things.Ball(0.2f, 0.4f, 45, 1.7f, 1.1f, 1.5f, 0xffbe32, 16);
        s.Ground.At(0, 1.2f, 45, Harbour.Palm, scale: 1.3f);
        s.Shore(0.5f, 45, 4.2f, 3.4f);
        s.Things.At(-6.4f, 0, 43, c =>
        {
            c.Lathe(t => t > 0.82f ? Blue : Cream, 9, (0.6f, -0.1f), (1, 0.2f), (1.3f, 0.8f), (1.35f, 1.4f))
                .Turned(0xb8743a, (1.28f, 1.2f), (0, 1.22f))
                .Tube(Cream, 0.14f, 0.12f, V(-1.25f, 1.1f), V(-1.85f, 1.1f), V(-1.8f, 0.5f), V(-1.15f, 0.45f));
        }, scale: 1.4f);
        s.Shore(-6.4f, 43, 1.5f, 1.5f);
        // Smoke is placed outside the cup's scaled space: the drink's 1.22 times 1.4 is about 1.7,
        // and 1.9 is just above that.
        s.Smoke(-6.4f, 1.9f, 43, 4, 0.9f, 0xffffff, 5, 0.7f);
        s.Ground.Hill(58, 30, 10, 2, 12, (h, _) => Rgb.Mix(Land.Sand, 0xfff2cc, h), 5);
        s.Shore(58, 30, 10, 10);
        s.Things.At(60, 6.4f, 26, t => Toast(t, 5.4f, true), turnY: 65, turnZ: 6)
            .At(57, 5.8f, 34, t => Toast(t, 4.6f, false), turnY: 57, turnZ: -10);
        s.Smoke(0, 9, 61, 6, 2, 0xffffff, 5, 0.5f);
    }

    /// <summary>The outline of a slice of bread, as <see cref="Clay.Cushion"/> takes it.</summary>
    static Func<float, float> Slice(float size) => a =>
    {
        // The sine of a whole turn is slightly above 0. The outline has to end there as it begins, or the crust would have a thorn.
        float ear = MathF.Sin(a) > 0.01f ? 0.13f * Smooth(0.35f, 0.05f, MathF.Abs(MathF.Abs(MathF.Cos(a)) - 0.86f)) : -0.06f;
        // At about 31 and 149 degrees the cosine is 0.86 in size, the ear is 0.13 and the factor
        // 1.05. Straight up it is 0.92, and along the lower half 0.86, which makes the two bulges
        // at the top of the slice.
        return Clay.Oval(a, size, size, 6) * (0.92f + ear);
    };

    /// <summary>
    /// Stacks crust, a smaller pale face and, if wanted, butter, each at a lower z and so nearer to
    /// the viewer. The pat of butter grows with the size, but the drips have fixed lengths.
    /// </summary>
    static void Toast(Clay c, float size, bool buttered)
    {
        c.Cushion(Crust, 0.7f, Slice(size), 0.2f, 60).At(0, 0, -0.45f, f => f.Cushion(0xf0c27a, 0.4f, Slice(size * 0.88f), 0.2f, 60));
        if (!buttered) return;
        c.At(0, 0.6f, -0.95f, b => b.Box(0, 0, 0, size * 0.55f, size * 0.5f, 0.5f, 0.2f, Butter), turnZ: 12);
        foreach (var (x, y) in new[] { (-0.8f, -1.3f), (0.5f, -1.8f), (1.2f, -1) }) c.Tube(Butter, 0.28f, 0.34f, V(x, 0, -0.85f), V(x, y, -0.85f));
    }

    static void Pancakes(Scenery s, float x, float z)
    {
        s.Shore(x, z, 8.4f, 8.4f, 8, 0xd9964c);
        s.Things.At(x, 0, z, p =>
        {
            p.Turned(Cream, (7, -0.5f), (8.6f, 0.5f), (8.2f, 0.6f), (0, 0.6f));
            for (int i = 0; i < 5; i++)
                p.At(0.5f * MathF.Sin(i * 2.3f), 1.2f + i * 1.25f, 0.4f * MathF.Cos(i * 1.7f),
                d =>
                    d.Turned(0xe8b060, (4.9f, -0.75f), (5.7f, -0.45f), (6.2f, 0))
                        .Turned(0xf6cf88, (6.2f, 0), (5.8f, 0.5f))
                        .Turned(0xc9803c, (5.8f, 0.5f), (0, 0.62f)));
            // The last pancake sits at 1.2 + 4 * 1.25 = 6.2 and its top at 6.82. The runs of syrup
            // start at 6.9 and the syrup's disc at 6.8, so both must follow if the number of
            // pancakes changes.
            for (int i = 0; i < 7; i++)
            {
                // The angles go from 3.3 to 6.3, about half a turn with z below the centre, so the
                // syrup runs down the side that is seen. Hash gives each run its own length.
                var (sin, cos) = MathF.SinCos(3.3f + i * 0.5f);
                p.Tube(0x8f4a1c, 0.5f, 0.42f, V(4.6f * cos, 6.9f, 4.6f * sin), V(6.2f * cos, 6.6f, 6.2f * sin),
                    V(6.4f * cos, 5.4f - 2.4f * Hash(i, 3), 6.4f * sin));
            }
            p.Turned(0x8f4a1c, (5, 6.8f), (4.8f, 7.05f), (0, 7.1f)).Box(0, 7.7f, -0.6f, 2.6f, 1.2f, 2.4f, 0.3f, Butter);
        });
    }
}
