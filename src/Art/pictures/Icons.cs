/*
 * Turns icon names into modelling recipes: a dictionary holds for each name a delegate that adds
 * coloured boxes, balls, tubes and turned pieces to the Clay it is handed. Nothing is modelled
 * while the dictionary is filled; the work is done when a caller runs a delegate, as IconModels
 * does in the background with the model it is given. Private helpers hold motifs that entries
 * place, recolour or turn. Control also crosses to ItemModels and back: reels, spool and capsule
 * are drawn there, while that class looks up recipes here by name and borrows Shell. No state
 * besides the dictionary is kept here.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The models of the icons, by the names that views and tables use. Each reaches from about -1 to 1 and looks along +z. To look at them all:
/// `./play --gallery DIR icons`.
/// </summary>
static class Icons
{
    /// <summary>
    /// Colours are written as red, green and blue bytes, so 0xff5a5f is 255, 90, 95, and they turn
    /// into Rgb by themselves where a call wants one. ItemModels repeats nine of these names with
    /// the same values; a change made in one class only would let icons and items drift apart.
    /// </summary>
    const int Red = 0xff5a5f, Orange = 0xff9a3c, Yellow = 0xffd23f, Green = 0x62cf5a, Blue = 0x3aa0f0, Deep = 0x2a62c0, Violet = 0xa97bff,
        Pink = 0xff8fb8, White = 0xffffff, Cream = 0xfff1d0, Wood = 0xc98346, Dark = 0x7a4a2a, Navy = 0x2b3f6b, Steel = 0xb8c6da, Gold = 0xffc62e, Amber = 0xf09a1a;

    /// <summary>A radar: a dish on a stand.</summary>
    static void Radar(Clay c, int dish, int rim) => c.Box(0, -0.82f, 0, 1.05f, 0.22f, 0.7f, 0.09f, Navy).Tube(Steel, 0.13f, 0.1f, V(0, -0.75f), V(0, -0.15f))
        .At(0.05f, 0.12f, 0.05f, d => d.Turned(dish, (0, -0.2f), (0.45f, -0.1f), (0.86f, 0.2f)).Turned(rim, (0.86f, 0.2f), (0.9f, 0.26f), (0.8f, 0.24f))
        .Turned(Rgb.Mix(dish, Rgb.White, 0.8f), (0.8f, 0.24f), (0.5f, 0.03f)).Turned(Rgb.Mix(dish, Rgb.White, 0.5f), (0.5f, 0.03f), (0.22f, -0.05f))
        .Turned(Rgb.Mix(dish, Rgb.White, 0.2f), (0.22f, -0.05f), (0, -0.08f)).Tube(Navy, 0.045f, 0.045f, V(-0.66f, 0.14f), V(0, 0.55f))
        .Tube(Navy, 0.045f, 0.045f, V(0.33f, 0, 0.57f), V(0, 0.55f)).Tube(Navy, 0.045f, 0.045f, V(0.33f, 0, -0.57f), V(0, 0.55f)).Ball(0, 0.6f, 0, 0.17f, 0.17f, 0.17f, Red),
        turnX: 26, turnZ: -42);

    /// <summary>A small fish that swims to the right.</summary>
    public static void Fish(Clay c, int colour, bool striped = false)
    {
        // The eye lies at x 0.21 and the tail at x -0.48, which makes +x the front. The fish is
        // drawn round the origin, about one unit long, so callers put it in place through At, as
        // the tank, the book and the fishing icon do. Its tail and back fin are the same
        // three-cornered outline in two sizes, turned by -90 and 25 degrees.
        c.Cushion(colour, 0.16f, a => Clay.Oval(a, 0.42f, 0.29f, 2), 0.7f).Ball(0.21f, 0.07f, 0.13f, 0.075f, 0.085f, 0.05f, Navy, 12)
            .At(-0.48f, 0, 0, t => t.Cushion(colour, 0.09f, Clay.Star(0.29f, 0.17f, 3), 0.5f), turnZ: -90)
            .At(-0.04f, 0.27f, 0, t => t.Cushion(colour, 0.07f, Clay.Star(0.17f, 0.1f, 3), 0.5f), turnZ: 25);
        // The stripe is a thin box through the body, moved forward to z 0.08 so that it shows on
        // the side that faces the viewer. It is 0.48 high where the body is at most 0.58, and so
        // does not stick out above or below.
        if (striped) c.Box(-0.02f, 0, 0.08f, 0.1f, 0.48f, 0.2f, 0.04f, White);
    }

    /// <summary>The upper half of a shell, like a fan.</summary>
    public static void Shell(Clay c, Rgb dark, Rgb light)
    {
        // Seven ribs spread from a narrow foot: x grows from 0.05 to 0.27 per rib, and the square
        // lowers the outer tips into an arch. The middle rib ends at (0, 0.62), the outermost at
        // (0.81, 0.08). Ribs thicken from 0.1 to 0.22 on the way up; neighbouring tips are at most
        // about 0.4 apart, less than two such radii, so no gap opens between them. Spread and
        // thickness must therefore change together.
        for (int i = -3; i <= 3; i++)
            c.Tube(t => Rgb.Mix(dark, light, t), t => 0.1f + 0.12f * t, V(0.05f * i, -0.6f), V(0.16f * i, 0), V(0.27f * i, 0.62f - 0.06f * i * i));
        // This block covers the feet of the ribs, which start at y -0.6, just where its top is.
        // Its colour is mixed from the same two, so a caller chooses only dark and light.
        c.Box(0, -0.72f, 0, 0.62f, 0.24f, 0.3f, 0.1f, Rgb.Mix(dark, light, 0.4f));
    }

    /// <summary>The teapot that is on the harbour's coins.</summary>
    static void Teapot(Clay c)
    {
        // One colour serves for the whole teapot, so only its shape sets the parts off from one
        // another and from the golden disc behind it.
        const int light = 0xfff0a0;
        // The spout climbs to the right as far as x 0.54. The handle is an arc of radius 0.19 from
        // 70 to 290 degrees, which passes through 180 and so bulges to the left, to about x -0.53.
        // Both ends thus stay within the coin's inner disc, whose radius is 0.76; a larger teapot
        // would hang over its rim.
        c.At(0, -0.08f, 0, p => p.Cushion(light, 0.12f, a => Clay.Oval(a, 0.34f, 0.3f, 2.4f), 0.4f))
            .Box(0, 0.25f, 0, 0.4f, 0.07f, 0.14f, 0.03f, light).Ball(0, 0.35f, 0, 0.08f, 0.08f, 0.07f, light)
            .Tube(light, 0.09f, 0.05f, V(0.26f, -0.16f), V(0.42f, -0.04f), V(0.54f, 0.2f))
            .Tube(light, 0.05f, 0.05f, Arc(-0.34f, -0.03f, 0, 0.19f, 70, 290));
    }

    /// <summary>
    /// Keys are plain strings that the compiler does not check. ItemModels fetches lure, bolt,
    /// chest, hook, coin, coral, pearl and heart with the indexer, so renaming one of them throws
    /// only when that item's model is run. A name entered twice raises no error either: with this
    /// form of initialiser the later entry replaces the earlier. As the entries are lambdas, they
    /// may use ItemModels freely without needing its tables while this dictionary is being built.
    /// </summary>
    public static readonly Dictionary<string, Action<Clay>> All = new()
    {
        ["radar_0"] = c => Radar(c, 0x7fcdf4, Blue),
        ["radar_1"] = c => Radar(c, Gold, Amber),

        // money
        ["coin"] = c => c.Cushion(Amber, 0.24f, Clay.Round(0.95f), 0.3f).At(0, 0, 0.17f, d => d.Cushion(Gold, 0.14f, Clay.Round(0.76f), 0.25f))
            .At(0, 0, 0.3f, Teapot),
        ["pearl"] = c => c.At(0, 0, 0, turnY: Pictures.Side, part: o => o.At(0, 0.2f, -0.1f, s => Shell(s, 0xff6f9f, 0xffc0d6), scale: 1.02f)
            .Ball(0, -0.66f, 0.2f, 0.92f, 0.26f, 0.55f, 0xff8fb4)
            .Ball(0, -0.2f, 0.4f, 0.56f, 0.56f, 0.5f, p => Rgb.Mix((Rgb)0xe8dcff, (Rgb)0xffffff, 0.6f + p.Y), 30)),
        ["coral"] = c => c.Tube(Red, 0.2f, 0.13f, V(0, -0.75f), V(0, -0.3f), V(0.04f, 0.3f), V(0, 0.85f))
            .Tube(Red, 0.16f, 0.12f, V(0, -0.4f), V(-0.5f, -0.05f), V(-0.62f, 0.5f)).Tube(Red, 0.15f, 0.12f, V(0, -0.1f), V(0.48f, 0.2f), V(0.6f, 0.7f))
            .Tube(Red, 0.12f, 0.1f, V(-0.5f, -0.05f), V(-0.88f, 0.12f)).Tube(Red, 0.12f, 0.1f, V(0.48f, 0.2f), V(0.85f, 0.18f))
            .Ball(0, -0.87f, 0, 0.5f, 0.13f, 0.35f, Cream),
        ["hook"] = c => c.Tube(0xdfe9f7, 0.14f, 0.13f, [V(0.28f, 0.6f), V(0.28f, -0.2f), .. Arc(-0.14f, -0.3f, 0, 0.42f, 0, -185)])
            .Tube(0xdfe9f7, 0.13f, 0.03f, V(-0.56f, -0.26f), V(-0.54f, 0.12f)).Tube(0xdfe9f7, 0.08f, 0.03f, V(-0.55f, 0.0f), V(-0.3f, -0.14f))
            .Tube(Gold, 0.09f, 0.09f, Circle(0.28f, 0.78f, 0, 0.17f, 14)).Ball(0.28f, 0.42f, 0, 0.17f, 0.14f, 0.17f, Red),

        // places and services
        ["bag"] = c => c.Box(0, -0.3f, 0, 1.9f, 0.95f, 0.95f, 0.14f, Orange).Box(0, 0.3f, 0, 1.96f, 0.42f, 1.0f, 0.16f, 0xffb75e).Box(0, 0.06f, 0, 1.98f, 0.09f, 1.02f, 0.04f, 0xc9601a)
            .Box(0, 0.02f, 0.5f, 0.36f, 0.4f, 0.12f, 0.05f, Gold).Tube(Navy, 0.1f, 0.1f, V(-0.5f, 0.5f), V(-0.42f, 0.86f), V(0.42f, 0.86f), V(0.5f, 0.5f)),
        ["shop"] = c => c.At(0, 0.07f, 0, b =>
        {
            // Box takes a centre and full sizes, whereas Ball takes half sizes. The wall is 0.8
            // deep, so its front is at z 0.4; door and window are centred on that plane and 0.08
            // thick, which lets them stand out by 0.04. Door and wall both end at y -0.9, inside
            // the ground slab, so no slit shows below them.
            b.Box(0, -0.35f, 0, 1.6f, 1.1f, 0.8f, 0.08f, Cream).Box(-0.36f, -0.45f, 0.4f, 0.5f, 0.9f, 0.08f, 0.03f, Wood)
                .Box(0.36f, -0.28f, 0.4f, 0.6f, 0.5f, 0.08f, 0.03f, 0x7fd4ff).Box(0, -0.93f, 0.05f, 1.8f, 0.12f, 1.0f, 0.05f, Steel);
            // The awning has five strips at a step of 0.4, each 0.41 wide, so they overlap
            // slightly and leave no cracks. Even strips are red, which puts red at both ends. The
            // part reads the loop variable i itself, not a copy, so the colours alternate only as
            // long as At runs its part before the loop goes on; run later, all five would see i as
            // 5 and be white.
            for (int i = 0; i < 5; i++)
                b.At(-0.8f + i * 0.4f, 0.45f, 0.3f, s => s.Box(0, 0, 0, 0.41f, 0.62f, 0.3f, 0.06f, i % 2 == 0 ? Red : White)
                .Ball(0, -0.3f, 0.02f, 0.2f, 0.16f, 0.15f, i % 2 == 0 ? Red : White), turnX: -32);
        }, scale: 0.94f),
        ["tank"] = c => c.Ball(0, -0.05f, 0, 0.95f, 0.85f, 0.8f, p => p.Y > 0.32f ? (Rgb)0xdff6ff : Rgb.Mix((Rgb)0x38b4ee, (Rgb)0x86e2ff, p.Y + 0.6f), 36)
            .Turned(0xf4fcff, (0.62f, 0.6f), (0.74f, 0.72f), (0.74f, 0.82f), (0.6f, 0.82f), (0.6f, 0.78f)).Turned(0x49b8ea, (0.6f, 0.78f), (0, 0.78f))
            .Box(0, -0.88f, 0, 0.95f, 0.14f, 0.7f, 0.06f, Gold)
            .At(0.3f, -0.12f, 0.78f, f => Fish(f, Orange, striped: true)),
        ["partner"] = c => Angler(c, Dark, Yellow, Red),             // Wren, in her straw hat
        ["player"] = c => Angler(c, 0x6a4a38, White, Blue),          // in the colours of the player's sleeves
        ["book"] = c => c.At(0, 0, 0, b => b.Box(0, 0, -0.02f, 1.45f, 1.8f, 0.42f, 0.08f, Deep).Box(0.06f, 0, 0, 1.44f, 1.66f, 0.3f, 0.03f, Cream)
            .Box(0, 0, 0.2f, 1.45f, 1.8f, 0.1f, 0.05f, Blue).Box(-0.62f, 0, 0.21f, 0.2f, 1.8f, 0.12f, 0.05f, Deep)
            .At(0.22f, 0.05f, 0.3f, f => Fish(f, Yellow))),
        // a ring of six points, one of which looks at the viewer
        ["crown"] = c => c.At(0, 0, 0, turnY: Pictures.Side, part: k =>
        {
            // The golden wall is one sheet: u climbs from the band to the edge and v runs once
            // round. With 72 steps round, each of the six points gets 12, so that tips and valleys
            // fall on steps and stay sharp. Another count should be a multiple of 12.
            k.Surface(4, 72, (u, v) =>
            {
                // A zigzag that rises and falls six times on the way round: v = 0 gives 0, v =
                // 1/24 gives 0.5, v = 1/12 gives 1, and v = 1 is back at 0, so the seam closes.
                // The radius grows from 0.78 below to 0.92 above, which makes the crown flare.
                float point = 1 - MathF.Abs(v * 6 % 1 * 2 - 1), radius = 0.78f + 0.14f * u;
                // The zigzag only stretches the height, and more so towards the top: at u = 1 the
                // edge is at -0.1 in a valley and at 0.62 on a tip, while at u = 0 it stays level
                // at -0.6. Depth is 0.7 of the width, which makes the ring oval.
                return V(radius * MathF.Cos(v * MathF.Tau), -0.6f + u * (0.5f + 0.72f * point), 0.7f * radius * MathF.Sin(v * MathF.Tau));
            }, (_, _) => Gold, V(0, 0, 0), sheet: true);
            // The last number flattens the band as the wall is flattened: 0.7 times 0.8 is 0.56.
            // Changed alone, either would let the band part from the wall.
            k.Tube(Amber, 0.13f, 0.13f, Circle(0, -0.58f, 0, 0.8f, 36, 0.56f));
            // The balls must sit on the six tips, so their number, angles and distances repeat
            // what the wall's formula gives.
            for (int i = 0; i < 6; i++)
            {
                // The first tip is at v = 1/12, which is 30 degrees, and the next ones follow
                // every 60. With i = 1 the angle is 90, the tip that looks along +z.
                var (sin, cos) = MathF.SinCos((30 + i * 60) * Degree);
                // The wall's upper radius is 0.92, and 0.7 of it is about 0.64 in depth. At y 0.66
                // the ball is centred just above the tip, which ends at 0.62.
                k.Ball(0.92f * cos, 0.66f, 0.64f * sin, 0.13f, 0.13f, 0.13f, Red, 12);
            }
            // The front of the wall is at about z 0.58 at this height, so the stone is half sunk
            // in it and half visible. A narrower crown would need a smaller z here.
            k.Ball(0, -0.16f, 0.6f, 0.17f, 0.2f, 0.08f, Red);
        }),
        ["trade"] = c =>
        {
            // One arrow is described once, pointing to the right. For s = 1 it is green and lies
            // above; for s = -1 it is blue, lies below and is turned by 180 degrees as a whole,
            // shaft and head together, so it points to the left.
            foreach (int s in new[] { -1, 1 })
                c.At(0, s * 0.42f, 0, a => a.Box(-0.18f, 0, 0, 1.2f, 0.36f, 0.34f, 0.12f, s > 0 ? Green : Blue)
                    .At(0.55f, 0, 0, t => t.Cushion(s > 0 ? Green : Blue, 0.2f, Clay.Star(0.56f, 0.3f, 3), 0.4f), turnZ: -90), turnZ: s > 0 ? 0 : 180);
        },
        ["calendar"] = c =>
        {
            // The red head is a little wider and deeper than the page: its front is at z 0.22 and
            // the page's at 0.17. It therefore covers the page's upper edge instead of sharing a
            // surface with it, which would flicker.
            c.Box(0, -0.08f, 0, 1.7f, 1.6f, 0.34f, 0.12f, White).Box(0, 0.5f, 0.02f, 1.74f, 0.5f, 0.4f, 0.12f, Red);
            foreach (float x in new[] { -0.45f, 0.45f }) c.Tube(Steel, 0.09f, 0.09f, V(x, 0.55f, 0.2f), V(x, 0.95f, 0.1f));
            // The remainder gives the column and the whole-number division the row: i = 4 is
            // column 1 in row 1, at (0, -0.52), and is the one marked orange. The division must
            // stay between integers, or the days would slope instead of forming two rows.
            for (int i = 0; i < 6; i++) c.Box(-0.45f + i % 3 * 0.45f, -0.1f - i / 3 * 0.42f, 0.17f, 0.28f, 0.26f, 0.08f, 0.04f, i == 4 ? Orange : 0x9fd4ff);
        },
        ["gift"] = c => c.Box(0, -0.34f, 0, 1.55f, 1.1f, 1.3f, 0.1f, Pink).Box(0, 0.3f, 0, 1.75f, 0.36f, 1.5f, 0.1f, 0xff6f9f).Box(0, -0.2f, 0, 0.34f, 1.42f, 1.56f, 0.04f, Yellow)
            .Ball(-0.34f, 0.68f, 0, 0.38f, 0.2f, 0.2f, Yellow).Ball(0.34f, 0.68f, 0, 0.38f, 0.2f, 0.2f, Yellow).Ball(0, 0.62f, 0.08f, 0.17f, 0.17f, 0.17f, Amber),
        ["chest"] = c => c.Box(0, -0.4f, 0, 1.8f, 0.85f, 1.1f, 0.08f, Wood).At(0, 0.05f, 0, l => l.Ball(0, 0, 0, 0.9f, 0.62f, 0.56f, 0xdd9a58).Box(0, 0.02f, 0, 1.86f, 0.2f, 1.16f, 0.06f, Gold))
            .Box(-0.62f, -0.28f, 0, 0.2f, 1.1f, 1.18f, 0.05f, Gold).Box(0.62f, -0.28f, 0, 0.2f, 1.1f, 1.18f, 0.05f, Gold)
            .Box(0, -0.06f, 0.58f, 0.4f, 0.46f, 0.14f, 0.07f, 0xffe27a).Ball(0, -0.04f, 0.67f, 0.08f, 0.1f, 0.04f, Dark),
        ["basket"] = c => c.Turned(Wood, (0, -0.9f), (0.72f, -0.88f), (0.95f, -0.1f), (1.0f, 0.02f), (0.9f, 0.04f))
            .Turned(0xdd9a58, (0.98f, -0.08f), (1.04f, 0.04f), (0.98f, 0.14f), (0.86f, 0.06f), (0, 0))
            .Tube(Dark, 0.075f, 0.075f, Arc(0, 0, 0, 0.92f, 0, 180))
            .Ball(-0.42f, 0.16f, 0.3f, 0.36f, 0.36f, 0.36f, Red).Ball(0.4f, 0.12f, 0.34f, 0.34f, 0.34f, 0.34f, Blue)
            .Ball(0.02f, 0.26f, 0.05f, 0.4f, 0.4f, 0.4f, Yellow).Ball(0.0f, 0.0f, 0.6f, 0.28f, 0.26f, 0.26f, Green),
        ["video"] = c => c.Box(0, 0, 0, 1.9f, 1.4f, 0.4f, 0.22f, Violet).Box(0, 0, 0.14f, 1.6f, 1.1f, 0.2f, 0.16f, 0xe9dcff)
            .At(-0.04f, 0, 0.28f, t => t.Cushion(Orange, 0.14f, Clay.Star(0.56f, 0.3f, 3), 0.4f), turnZ: -90),
        ["mail"] = c => c.Box(0, 0, 0, 1.9f, 1.3f, 0.3f, 0.12f, White).At(0, 0.3f, 0.13f, t => t.Cushion(0xbfe2ff, 0.1f, a =>
        {
            // The flap's outline is a distance from the middle for each angle. Taking x without
            // its sign makes left and right alike.
            float x = MathF.Abs(MathF.Cos(a)), y = MathF.Sin(a);
            // Above the middle the nearer of two straight edges counts, the top at 0.32 or the
            // side at 0.9; the floor of 0.01 keeps the other quotient finite where x or y nears
            // zero. Below it, the line x + 1.5|y| = 0.9 forms the point: straight down that gives
            // 0.9 / 1.5 = 0.6. Both rules give 0.9 at the sides, so the halves meet.
            return y > 0 ? MathF.Min(0.32f / MathF.Max(y, 0.01f), 0.9f / MathF.Max(x, 0.01f)) : 0.9f / (x + 1.5f * -y);
        }, 0.25f)).Ball(0, -0.12f, 0.22f, 0.2f, 0.2f, 0.1f, Red),
        ["mission"] = c =>
        {
            // Board, paper and clip lie in layers along z. The paper's front is at 0.18, ahead of
            // the board's at 0.13, so whatever is written on it must lie further forward still.
            c.Box(0, -0.05f, 0, 1.5f, 1.8f, 0.26f, 0.14f, Wood).Box(0, -0.1f, 0.12f, 1.24f, 1.5f, 0.12f, 0.05f, White).Box(0, 0.8f, 0.16f, 0.7f, 0.28f, 0.2f, 0.1f, Steel);
            // Three rows, 0.44 apart, each with a tick and a bar for its text. The first two ticks
            // are green and the last grey, which shows a list with two of three things done.
            for (int i = 0; i < 3; i++)
                c.Tube(i < 2 ? Green : Steel, 0.07f, 0.07f, V(-0.45f, 0.36f - i * 0.44f, 0.2f), V(-0.36f, 0.26f - i * 0.44f, 0.2f),
                V(-0.2f, 0.46f - i * 0.44f, 0.2f)).Box(0.2f, 0.36f - i * 0.44f, 0.18f, 0.56f, 0.13f, 0.06f, 0.03f, 0x9fb4cc);
        },
        ["trophy"] = c => c.Turned(Gold, (0.1f, -0.35f), (0.42f, -0.12f), (0.62f, 0.25f), (0.7f, 0.85f), (0.58f, 0.85f), (0.58f, 0.8f))
            .Turned(Amber, (0.58f, 0.8f), (0, 0.78f)).Turned(Gold, (0.42f, -0.72f), (0.14f, -0.6f), (0.12f, -0.3f))
            .Box(0, -0.82f, 0, 1.0f, 0.3f, 0.8f, 0.08f, Deep)
            .Tube(Amber, 0.08f, 0.08f, Arc(-0.66f, 0.42f, 0, 0.32f, 60, 290)).Tube(Amber, 0.08f, 0.08f, Arc(0.66f, 0.42f, 0, 0.32f, 120, -110))
            .At(0, 0.36f, 0, f => f.At(0, 0, 0.66f, s => s.Cushion(White, 0.08f, Clay.Star(0.28f, 0.14f), 0.5f)), turnY: Pictures.Side),
        ["ranking"] = c => c.Box(0, -0.3f, 0, 0.62f, 1.3f, 0.62f, 0.07f, Gold).Box(-0.64f, -0.5f, 0, 0.62f, 0.9f, 0.62f, 0.07f, Blue)
            .Box(0.64f, -0.6f, 0, 0.62f, 0.7f, 0.62f, 0.07f, Red).At(0, 0.68f, 0.05f, s => s.Cushion(Yellow, 0.16f, Clay.Star(0.42f, 0.22f), 0.5f))
            .At(0, -0.1f, 0.32f, s => s.Box(0, 0, 0, 0.13f, 0.5f, 0.08f, 0.03f, White)),
        ["gear"] = c => c.Cushion(Steel, 0.28f, Clay.Gear(1, 0.76f, 8), 0.25f, 240).At(0, 0, 0.2f, d => d.Cushion(0x8ea2bf, 0.14f, Clay.Round(0.5f), 0.3f))
            .At(0, 0, 0.28f, d => d.Cushion(Navy, 0.1f, Clay.Round(0.26f), 0.3f)),
        ["menu"] = c => { for (int i = 0; i < 3; i++) c.Box(0, 0.56f - i * 0.56f, 0, 1.6f, 0.34f, 0.34f, 0.15f, White); },
        ["help"] = c => c.Cushion(Blue, 0.3f, Clay.Round(0.95f), 0.4f)
            .Tube(White, 0.12f, 0.12f, [.. Arc(0, 0.24f, 0.3f, 0.3f, 170, -50), V(0, -0.14f, 0.3f), V(0, -0.25f, 0.3f)])
            .Ball(0, -0.54f, 0.28f, 0.14f, 0.14f, 0.12f, White),
        ["boat"] = c => c.At(0, -0.4f, 0, b => b.Cushion(White, 0.4f,
            a => MathF.Sin(a) > 0 ? MathF.Min(1, 0.1f / MathF.Max(0.01f, MathF.Sin(a)))
                : 1 / MathF.Sqrt(MathF.Pow(MathF.Cos(a), 2) + 3.4f * MathF.Pow(MathF.Sin(a), 2)), 0.4f).Box(0, 0.08f, 0, 1.96f, 0.18f, 0.86f, 0.08f, Red))
            .Tube(Wood, 0.07f, 0.06f, V(-0.05f, -0.3f), V(-0.05f, 1))
            .At(0.38f, 0.26f, 0, t => t.Cushion(Yellow, 0.12f, Clay.Star(0.64f, 0.34f, 3), 0.4f), turnZ: -6)
            .At(-0.42f, 0.16f, 0, t => t.Cushion(Orange, 0.1f, Clay.Star(0.44f, 0.24f, 3), 0.4f), turnZ: 6),
        ["fishing"] = c => Rod(c, Red).Tube(White, 0.025f, 0.025f, V(0.82f, 0.9f), V(0.86f, -0.05f))
            .At(0.7f, -0.42f, 0.1f, f => Fish(f, Blue), turnZ: 60),

        // gear
        ["rod"] = c => Rod(c, Red),
        ["rod-gold"] = c => Rod(c, Gold),
        ["reel"] = c => ItemModels.Reel(c, Blue, Navy, White, Dark),
        ["reel-red"] = c => ItemModels.Reel(c, Red, Navy, White, Dark),
        ["reel-gold"] = c => ItemModels.Reel(c, Gold, Navy, White, Dark),
        ["lure"] = c => Lure(c, Green, Yellow),
        ["line"] = c => ItemModels.Spool(c, 0x4a7fd0, White, 0x8ff0dc, 0x35c4ac),
        ["capsule"] = c => ItemModels.Fizz(c, 6),

        // signs
        ["star"] = c => c.Cushion(Gold, 0.3f, Clay.Star(1.02f, 0.56f), 0.5f),
        ["star-off"] = c => c.Cushion(0xa9bdd6, 0.2f, Clay.Star(1.02f, 0.56f), 0.4f),
        ["hat"] = c => c.At(0, -0.25f, 0, h => h.Turned(Yellow, (0, -0.1f), (1.05f, -0.12f), (1.08f, -0.04f), (0.62f, 0.08f))
            .Lathe(_ => Yellow, 14, (0.64f, 0), (0.63f, 0.3f), (0.48f, 0.6f), (0, 0.72f)).Turned(Red, (0.67f, 0.05f), (0.66f, 0.26f)), turnX: 14),
        ["shirt"] = c => c.Box(0, -0.15f, 0, 1.15f, 1.45f, 0.5f, 0.16f, Orange).Tube(Orange, 0.3f, 0.26f, V(-0.5f, 0.42f), V(-0.85f, -0.02f))
            .Tube(Orange, 0.3f, 0.26f, V(0.5f, 0.42f), V(0.85f, -0.02f)).Box(0, -0.15f, 0.2f, 0.5f, 1.4f, 0.2f, 0.05f, White)
            .Box(0, 0.1f, 0.3f, 0.5f, 0.17f, 0.04f, 0.02f, Blue).Box(0, -0.25f, 0.3f, 0.5f, 0.17f, 0.04f, 0.02f, Blue)
            .Box(0, -0.6f, 0.3f, 0.5f, 0.17f, 0.04f, 0.02f, Blue).Ball(0, 0.58f, 0.22f, 0.3f, 0.12f, 0.16f, Red),
        // a shark's fin, which cuts through the water to the left
        ["fin"] = c => c.Surface(16, 24, (u, v) =>
            {
                // The two edges of the fin at height u. At the foot they are at -0.86 and 0.72; at
                // the top at 0.48 and 0.62, so a blunt tip 0.14 wide leans to the right. The sine
                // hollows the rear edge: halfway up it is at 0.27.
                float front = -0.86f + 1.34f * MathF.Pow(u, 2.1f), back = 0.72f - 0.4f * MathF.Sin(u * MathF.PI) - 0.1f * u;
                var (sin, cos) = MathF.SinCos(v * MathF.Tau);
                // Each height is an oval between the two edges, and its half thickness shrinks
                // from 0.3 to 0.06 towards the tip. The edges must not cross for any u, or the
                // surface would turn inside out there.
                return V((front + back) / 2 + (back - front) / 2 * cos, -0.74f + 1.7f * u, 0.3f * (1 - 0.8f * u) * sin);
            }, (u, _) => Rgb.Mix(0x5577b4, 0x86a4dc, u), V(-0.1f, 0, 0))
            .Ball(0, -0.74f, 0, 1, 0.17f, 0.5f, 0x5fc8f0)
            .Ball(-0.74f, -0.62f, 0.2f, 0.26f, 0.2f, 0.2f, White).Ball(-0.4f, -0.68f, 0.36f, 0.22f, 0.15f, 0.16f, White)
            .Ball(0.68f, -0.66f, 0.16f, 0.26f, 0.13f, 0.2f, White),
        ["pen"] = c => c.Tube(Yellow, 0.2f, 0.2f, V(-0.42f, -0.42f), V(0.5f, 0.5f)).Tube(Cream, 0.2f, 0.05f, V(-0.42f, -0.42f), V(-0.8f, -0.8f))
            .Tube(Navy, 0.06f, 0.02f, V(-0.76f, -0.76f), V(-0.9f, -0.9f)).Tube(Pink, 0.21f, 0.21f, V(0.56f, 0.56f), V(0.72f, 0.72f)),
        ["pin"] = c => c.At(0, 0.3f, 0, turnY: Pictures.Side, part: p => p
            .At(0, 0, 0, d => d.Cushion(Red, 0.4f, Clay.Drop(0.64f, 1.28f), 0.6f), turnZ: 180)
            .At(0, 0, 0.34f, d => d.Cushion(White, 0.1f, Clay.Round(0.27f), 0.4f))),
        ["heart"] = c => c.Tube(Red, 0.5f, 0.13f, V(-0.42f, 0.3f), V(0, -0.74f)).Tube(Red, 0.5f, 0.13f, V(0.42f, 0.3f), V(0, -0.74f)),
        ["bolt"] = c => c.Tube(Yellow, 0.2f, 0.26f, V(0.35f, 0.85f), V(-0.2f, 0.08f)).Tube(Yellow, 0.26f, 0.26f, V(-0.2f, 0.08f), V(0.22f, 0.0f))
            .Tube(Yellow, 0.26f, 0.05f, V(0.22f, 0.0f), V(-0.36f, -0.92f)),
        ["close"] = c => c.Tube(White, 0.2f, 0.2f, V(-0.6f, -0.6f), V(0.6f, 0.6f)).Tube(White, 0.2f, 0.2f, V(-0.6f, 0.6f), V(0.6f, -0.6f)),
        ["check"] = c => c.Tube(Green, 0.2f, 0.2f, V(-0.7f, 0.02f), V(-0.2f, -0.5f), V(0.7f, 0.55f)),
        ["minus"] = c => c.Tube(White, 0.22f, 0.22f, V(-0.65f, 0), V(0.65f, 0)),
        ["plus"] = c => c.Tube(White, 0.22f, 0.22f, V(-0.65f, 0), V(0.65f, 0)).Tube(White, 0.22f, 0.22f, V(0, -0.65f), V(0, 0.65f)),
        ["back"] = c => c.Tube(White, 0.2f, 0.2f, V(0.3f, 0.7f), V(-0.4f, 0), V(0.3f, -0.7f)),
        ["next"] = c => c.Tube(White, 0.2f, 0.2f, V(-0.3f, 0.7f), V(0.4f, 0), V(-0.3f, -0.7f)),
        ["better"] = c => Arrow(c, Green),
        ["worse"] = c => c.At(0, 0, 0, a => Arrow(a, Red), turnZ: 180),
        ["lock"] = c => c.Tube(Steel, 0.13f, 0.13f, [V(-0.4f, 0), .. Arc(0, 0.35f, 0, 0.4f, 180, 0), V(0.4f, 0)])
            .Box(0, -0.35f, 0, 1.3f, 1.0f, 0.5f, 0.16f, Gold)
            .Ball(0, -0.3f, 0.26f, 0.14f, 0.16f, 0.06f, Navy),
        ["unlocked"] = c => c.Tube(Steel, 0.13f, 0.13f, [V(-0.4f, 0.34f), .. Arc(0, 0.5f, 0, 0.4f, 180, 0), V(0.4f, 0)])
            .Box(0, -0.35f, 0, 1.3f, 1.0f, 0.5f, 0.16f, Gold).Ball(0, -0.3f, 0.26f, 0.14f, 0.16f, 0.06f, Navy),
        ["clock"] = c => c.Cushion(Blue, 0.26f, Clay.Round(0.95f), 0.3f).At(0, 0, 0.18f, d => d.Cushion(White, 0.12f, Clay.Round(0.74f), 0.25f))
            .Tube(Navy, 0.08f, 0.08f, V(0, 0.45f, 0.34f), V(0, 0, 0.34f), V(0.3f, -0.16f, 0.34f)),
        ["eye"] = c => c.Cushion(White, 0.2f, a => 0.98f / MathF.Sqrt(MathF.Pow(MathF.Cos(a), 2) + 3 * MathF.Pow(MathF.Sin(a), 2)), 0.4f)
            .At(0, 0, 0.18f, d => d.Cushion(Blue, 0.14f, Clay.Round(0.42f), 0.4f)).At(0, 0, 0.3f, d => d.Cushion(Navy, 0.1f, Clay.Round(0.22f), 0.4f))
            .Ball(0.12f, 0.14f, 0.4f, 0.08f, 0.08f, 0.05f, White),
        ["camera"] = c => c.Box(0, -0.08f, 0, 1.8f, 1.2f, 0.6f, 0.2f, White).Box(0, 0.56f, 0, 0.7f, 0.3f, 0.5f, 0.1f, Steel)
            .At(0, -0.1f, 0.3f, d => d.Cushion(Navy, 0.2f, Clay.Round(0.48f), 0.3f)).At(0, -0.1f, 0.44f, d => d.Cushion(Blue, 0.14f, Clay.Round(0.32f), 0.4f))
            .Ball(0.62f, 0.28f, 0.3f, 0.1f, 0.1f, 0.06f, Red),
        ["drop"] = c => c.At(0, -0.26f, 0, d => d.Cushion(Blue, 0.34f, Clay.Drop(0.66f, 1.2f), 0.6f)),
    };

    /// <summary>A face under a hat with a broad brim.</summary>
    static Clay Angler(Clay c, int hair, int hat, int band) => c.Ball(0, -0.1f, 0, 0.78f, 0.72f, 0.66f, 0xffdcc2).Ball(0, 0.04f, -0.2f, 0.9f, 0.86f, 0.74f, hair)
        .Ball(-0.74f, -0.35f, 0, 0.18f, 0.42f, 0.2f, hair).Ball(0.74f, -0.35f, 0, 0.18f, 0.42f, 0.2f, hair)
        .Ball(-0.27f, 0.2f, 0.46f, 0.34f, 0.17f, 0.17f, hair).Ball(0.27f, 0.2f, 0.46f, 0.34f, 0.17f, 0.17f, hair)
        .Ball(-0.28f, -0.16f, 0.6f, 0.1f, 0.15f, 0.06f, Navy).Ball(0.28f, -0.16f, 0.6f, 0.1f, 0.15f, 0.06f, Navy)
        .Ball(-0.25f, -0.1f, 0.66f, 0.035f, 0.05f, 0.03f, White).Ball(0.31f, -0.1f, 0.66f, 0.035f, 0.05f, 0.03f, White)
        .Ball(-0.46f, -0.36f, 0.52f, 0.11f, 0.06f, 0.05f, 0xffa6a0).Ball(0.46f, -0.36f, 0.52f, 0.11f, 0.06f, 0.05f, 0xffa6a0)
        .Tube(0xc0444e, 0.026f, 0.026f, Arc(0, -0.33f, 0.595f, 0.11f, 205, 335, 8))
        .At(0, 0.42f, -0.05f, h => h.Turned(hat, (1.02f, -0.04f), (1.04f, 0), (0.78f, 0.1f)).Turned(band, (0.76f, 0.06f), (0.74f, 0.24f))
        .Turned(hat, (0.73f, 0.24f), (0.66f, 0.45f), (0.45f, 0.57f), (0, 0.6f)), turnX: 14);

    /// <summary>
    /// The shaft ends at y 0.5, below the corner of the head at 0.7, and has the same thickness, so
    /// its end vanishes in the head. The arrow is nearly centred, which lets "worse" turn it by 180
    /// degrees in place.
    /// </summary>
    static Clay Arrow(Clay c, int colour) => c.Tube(colour, 0.3f, 0.3f, V(0, -0.75f), V(0, 0.5f))
        .Tube(colour, 0.3f, 0.3f, V(-0.6f, 0.1f), V(0, 0.7f), V(0.6f, 0.1f));
    /// <summary>
    /// The last point, (0.82, 0.92), is the tip. The "fishing" icon starts its line at (0.82, 0.9),
    /// so moving the tip here means moving the line there too. This rod varies only in colour; the
    /// ten styles of the items have a method of their own in ItemModels.
    /// </summary>
    static Clay Rod(Clay c, int colour) => c.Tube(colour, 0.085f, 0.03f, V(-0.62f, -0.62f), V(-0.1f, 0.1f), V(0.42f, 0.66f), V(0.82f, 0.92f))
        .Tube(Wood, 0.13f, 0.12f, V(-0.92f, -0.95f), V(-0.55f, -0.52f))
        .Ball(-0.36f, -0.5f, 0.1f, 0.27f, 0.27f, 0.2f, Navy).Ball(-0.36f, -0.5f, 0.28f, 0.14f, 0.14f, 0.1f, Gold).Ball(0.1f, 0.32f, 0, 0.11f, 0.11f, 0.11f, White)
        .Ball(0.46f, 0.69f, 0, 0.09f, 0.09f, 0.09f, White);

    /// <summary>
    /// The body is one ball in two colours, divided slightly above its middle. Both hooks begin
    /// where their straight shanks end: an arc starts at its centre plus its radius, so -0.06 +
    /// 0.16 gives the shank's x of 0.1, and -0.66 + 0.16 gives -0.5. Body, tail and hooks are
    /// inside one part, so the tilt of 24 degrees keeps them together. Item 3001 uses this model as
    /// well.
    /// </summary>
    static Clay Lure(Clay c, int back, int belly) =>
        c.At(0, 0.08f, 0, l => l.Ball(0, 0, 0, 0.9f, 0.36f, 0.32f, p => p.Y > 0.05f ? (Rgb)back : (Rgb)belly, 30)
        .Ball(0.56f, 0.1f, 0.22f, 0.12f, 0.12f, 0.08f, White).Ball(0.58f, 0.1f, 0.29f, 0.07f, 0.07f, 0.04f, Navy)
        .At(-1.0f, 0.02f, 0, t => t.Cushion(back, 0.08f, Clay.Star(0.34f, 0.2f, 3), 0.5f), turnZ: -90)
        .Tube(Steel, 0.05f, 0.04f, [V(0.1f, -0.34f), V(0.1f, -0.6f), .. Arc(-0.06f, -0.62f, 0, 0.16f, 0, -190)])
        .Tube(Steel, 0.05f, 0.04f, [V(-0.5f, -0.24f), V(-0.5f, -0.5f), .. Arc(-0.66f, -0.52f, 0, 0.16f, 0, -190)]), turnZ: 24);
}
