using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The rooms of the partners, by the partners' numbers, in metres. The partner stands at the origin and is seen from -z; the fish bowl stands to
/// the viewer's right, on something that is <see cref="BowlHeight"/> high.
/// </summary>
static class Rooms
{
    public const float BowlHeight = 0.82f, Back = 2.1f;
    public static readonly Vector3 Bowl = V(0.72f, BowlHeight, -0.1f);

    const float Strip = 0.25f;                                       // the colour of a wall may change at each multiple of this height
    // Half the room's width, its height, and where it ends behind the viewer, who steps back when a sheet covers a part of the window.
    const float Half = 2.3f, Tall = 3.25f, Front = -9;

    static readonly Dictionary<int, (Action<Scenery> Build, Atmosphere Light)> All = new()
    {
        [70001] = (ChartRoom.Build, new() { Light = new(1.14f, 1.06f, 0.94f, 1), Shade = new(0.78f, 0.68f, 0.76f, 1), Hour = new(1, 0.85f, 1, 1) }),
        [70002] = (LampRoom.Build, new() { Light = new(1.02f, 0.98f, 1.08f, 1), Shade = new(0.56f, 0.55f, 0.86f, 1), Hour = new(1, 0.45f, 1, 1) }),
        [70003] = (Galley.Build, new() { Light = new(1.16f, 1.06f, 0.92f, 1), Shade = new(0.76f, 0.66f, 0.72f, 1), Hour = new(1, 0.8f, 1, 1) }),
    };

    static readonly Dictionary<int, Action<SceneObject>> Made = [];

    /// <summary>Builds a partner's room. A partner without one is shown in Wren's.</summary>
    public static void Build(SceneObject room, int partner)
    {
        var (build, light) = All.GetValueOrDefault(partner, All[70001]);
        if (!Made.TryGetValue(partner, out var made))
        {
            var scenery = new Scenery(0.8f);
            build(scenery);
            Made[partner] = made = scenery.Finish();
        }
        made(room);
        room.Find("Shine")?.AddComponent<Flicker>();
        room.AddComponent<Daylight>().Atmosphere = light;
    }

    /// <summary>Lets the lamps of a room swell and fade.</summary>
    sealed class Flicker : Component
    {
        const double Seconds = 1.6;                                  // from the faintest to the brightest
        const float Least = -0.25f, Most = 0.75f;                    // how much of their light is taken away or added

        protected override void OnUpdate() =>
            GetComponent<MeshRenderer>()!.Motion = new(float.Lerp(Least, Most, 0.5f - 0.5f * (float)Math.Cos(Time.Now / Seconds * Math.PI)), 0, 0, 0);
    }

    // ---- what rooms are made of ----

    /// <summary>A floor of boards that run away from the viewer.</summary>
    public static void Boards(Scenery s, params Rgb[] colours)
    {
        const float wide = 0.31f;
        for (int i = 0; i < 2 * Half / wide; i++)
            s.Ground.Net(2, 2, (a, b) => new Clay.Corner(V(-Half + wide * (i + b * 0.965f), 0, a == 0 ? Front : Back),
                Vector3.UnitY, colours[i % colours.Length] * (0.92f + 0.1f * Hash(i, 5))));
        s.Ground.Net(2, 2, (a, b) => new Clay.Corner(V(b == 0 ? -Half : Half, -0.012f, a == 0 ? Front : Back), Vector3.UnitY, colours[0] * 0.55f));
    }

    /// <summary>
    /// The wall behind the partner and those at the sides, with the ceiling. `colour` gives their colour at a height. The window, an opening in the
    /// wall, has its middle at windowX, windowY; without a width there is none.
    /// </summary>
    public static void Walls(Scenery s, Func<float, Rgb> colour, float windowX = 0, float windowY = -9, float width = 0, float height = 0)
    {
        float left = windowX - width / 2, right = windowX + width / 2,
            low = MathF.Max(0, windowY - height / 2), high = MathF.Max(0, windowY + height / 2);
        if (width == 0) Piece(V(-Half, 0, Back), V(2 * Half, 0), 0, Tall);
        else
        {
            Piece(V(-Half, 0, Back), V(left + Half, 0), 0, Tall);
            Piece(V(right, 0, Back), V(Half - right, 0), 0, Tall);
            Piece(V(left, 0, Back), V(width, 0), 0, low);
            Piece(V(left, 0, Back), V(width, 0), high, Tall);
        }
        s.Ground.Net(2, 2, (i, j) => new Clay.Corner(V(j == 0 ? -Half : Half, Tall - 0.02f, i == 0 ? Front : Back),
            -Vector3.UnitY, colour(Tall) * 0.9f));
        Piece(V(-Half, 0, Back), V(0, 0, Front - Back), 0, Tall);
        Piece(V(Half, 0, Front), V(0, 0, Back - Front), 0, Tall);

        void Piece(Vector3 from, Vector3 along, float bottom, float top)
        {
            for (float low = bottom; low < top;)                     // in strips, between which the colour can change
            {
                float under = low, above = MathF.Min(top, (MathF.Floor(low / Strip + 0.001f) + 1) * Strip);
                s.Ground.Net(2, 2,
                    (i, j) => new Clay.Corner(from + along * j + V(0, i == 0 ? under : above), -Vector3.UnitZ,
                        colour(i == 0 ? under + 0.01f : above - 0.01f) * (along.X == 0 ? 0.9f : 1)));
                low = above;
            }
        }
    }

    /// <summary>
    /// Adds what hangs on the wall at the left (side -1) or at the right (1), which only wide windows show. In the model x runs along the wall, and
    /// 0 is beside the partner.
    /// </summary>
    public static Clay OnSide(this Clay c, int side, Action<Clay> model) => c.At(side * (Half - 0.03f), 0, 0, model, turnY: side * 90);

    /// <summary>A rail all along a side wall.</summary>
    public static Clay Rail(this Clay c, int side, float y, float tall, float deep, Rgb colour) =>
        c.At(side * (Half - 0.03f), y, (Back + Front) / 2, r => r.Box(0, 0, 0, deep, tall, Back - Front, 0.02f, colour));

    /// <summary>What is seen through the windows: the sky over the sea, with the horizon at the height of the viewer's eyes.</summary>
    public static void Outside(Scenery s, Rgb high, Rgb low, Rgb sea, Rgb shore) =>
        s.Backdrop(V(0, 1.7f, Back + 1.6f), 8, 6.4f, (-1, sea * 0.9f), (-0.3f, sea), (0, shore), (0, low), (0.32f, high), (1, high * 0.9f));

    public static void Cloud(Scenery s, float x, float y, float size, Rgb colour)
    {
        foreach (var (dx, dy, r) in new[] { (-0.5f, 0f, 0.3f), (-0.15f, 0.14f, 0.42f), (0.25f, 0.08f, 0.36f), (0.6f, -0.02f, 0.26f) })
            s.Lights.Ball(x + dx * size, y + dy * size, Back + 1.5f, r * size, r * size * 0.8f, 0.03f, colour, 14);
    }

    /// <summary>The ring of a porthole. It covers the corners of the window behind it, which is square.</summary>
    public static Clay Porthole(this Clay c, float x, float y, float z, float radius, Rgb frame, Rgb rivets)
    {
        c.Net(2, 41, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 40);
            float r = i == 0 ? radius * 0.98f : radius * 1.46f;
            return new Clay.Corner(V(x + r * cos, y + r * sin, z), -Vector3.UnitZ, frame * 0.9f);
        });
        foreach (float r in new[] { radius, radius * 1.44f }) c.Tube(frame, 0.05f * (radius + 0.4f), 0.05f * (radius + 0.4f), Circle(x, y, z, r, 40));
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 10);
            c.Ball(x + 1.22f * radius * cos, y + 1.22f * radius * sin, z - 0.01f, 0.035f, 0.035f, 0.025f, rivets, 8);
        }
        return c;
    }

    /// <summary>A little table for the fish bowl, and a stool that matches.</summary>
    public static void Stand(Scenery s, Rgb top, Rgb leg)
    {
        Stool(s, leg);
        s.Things.At(Bowl.X, 0, Bowl.Z,
            t => t.Turned(leg, (0.24f, 0), (0.22f, 0.05f), (0.06f, 0.12f), (0.05f, 0.4f), (0.09f, 0.55f), (0.05f, BowlHeight - 0.1f),
                (0.1f, BowlHeight - 0.06f))
                .Turned(top, (0.05f, BowlHeight - 0.07f), (0.33f, BowlHeight - 0.06f), (0.35f, BowlHeight - 0.03f), (0.33f, BowlHeight),
                    (0, BowlHeight)));
        s.Shadow(Bowl.X, Bowl.Z, 0.4f, 0.3f);
    }

    /// <summary>A stool on which the partner's weapon lies.</summary>
    static void Stool(Scenery s, Rgb seat)
    {
        s.Things.At(-0.84f, 0, 0.1f, t =>
        {
            t.Turned(seat, (0.2f, 0.37f), (0.23f, 0.4f), (0.21f, 0.44f), (0, 0.45f));
            for (int i = 0; i < 3; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3 + 0.5f);
                t.Tube(0x9c6238, 0.026f, 0.022f, V(0.12f * cos, 0.38f, 0.12f * sin), V(0.19f * cos, 0.02f, 0.19f * sin));
            }
        });
        s.Shadow(-0.84f, 0.1f, 0.32f, 0.24f);
    }

    public static void Rug(Scenery s, float radius, params Rgb[] rings)
    {
        for (int k = 0; k < rings.Length; k++)
        {
            float from = radius * k / rings.Length, to = radius * (k + 1) / rings.Length;
            s.Ground.Net(2, 49, (i, j) =>
            {
                var (sin, cos) = MathF.SinCos(j * MathF.Tau / 48);
                float r = i == 0 ? from : to;
                return new Clay.Corner(V(r * cos, 0.006f, r * 0.72f * sin), Vector3.UnitY, rings[k]);
            });
        }
    }

    public static Clay Books(this Clay c, float x, float y, float z, int count, int seed, float tall = 0.3f)
    {
        Rgb[] colours = [0xff6f5e, 0x35a8e8, 0xffd04a, 0x57c98a, 0x9a6ff0, 0xfff3dc];
        for (int i = 0; i < count; i++)
        {
            float wide = 0.05f + 0.03f * Hash(i, seed), high = tall * (0.75f + 0.25f * Hash(i, seed + 1));
            c.Box(x + wide / 2, y + high / 2, z, wide * 0.94f, high, 0.2f, 0.012f, colours[(i * 5 + seed) % colours.Length]);
            x += wide;
        }
        return c;
    }
}
