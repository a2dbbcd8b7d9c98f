/*
 * Puts together the tank with a given number under a scene object. Rooms says, for each number,
 * which method shapes the walls and ground, what the light is like and which ready-made things
 * stand where. Build has the shape made by that method on the first request, keeps the finisher
 * that comes out in Made, and then adds light and things to the tank. The methods at the end go
 * the other way: builders such as TeaBarrel call them while they are being run from Build.
 */
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The tanks of the aquarium from within, by their numbers. Fishes swim around the origin; the viewer is at z = -9, the floor at y = -3.4, the wall
/// behind at about z = 7 and the surface of the water at y = 5.
/// </summary>
static class TankRooms
{
    /// <summary>
    /// TeaBarrel reads Floor too, but ends its rays at a literal -3.4, which has to move along with
    /// it.
    /// </summary>
    public const float Floor = -3.4f, Surface = 5;

    sealed record Room(Action<Scenery> Build, Atmosphere Light, (string Name, Vector3 At, float Scale)[] Things);

    static Vector4 Of(Rgb c, float strength = 1) => new(c.R, c.G, c.B, strength);

    static readonly Dictionary<int, Room> Rooms = new()
    {
        [1] = new(TeaBarrel.Build, new()
        {
            Light = new(1.20f, 1.08f, 0.90f, 1), Shade = new(0.74f, 0.62f, 0.66f, 1), Water = Of(0x7a4a3c, 0.38f), Shallows = Of(0xd88a48),
            Hour = new(1, 0.4f, 0.4f, 1),
        }, [("Object/Weed1", V(-2.9f, Floor, 1.2f), 1.5f), ("Object/Weed2", V(3.4f, Floor, 5.2f), 2.3f), ("Object/Weed1", V(-2.9f, Floor, 4.6f), 2.2f),
        ("Object/CoralOrange", V(0.5f, Floor, 4.4f), 1.3f), ("Object/CoralPink", V(-0.7f, Floor, 5), 1.1f),
        ("Effect/Bubbles", V(-1.7f, Floor + 0.3f, 1.4f), 2),
        ("Effect/Motes", V(0, 0, 0), 1.5f)]),
        [2] = new(Bathtub.Build, new()
        {
            Light = new(1.12f, 1.08f, 1.06f, 1), Shade = new(0.72f, 0.80f, 0.96f, 1), Water = Of(0x9fdcf4, 0.34f), Shallows = Of(0xc4f6f8),
            Hour = new(1, 0.9f, 0.9f, 1),
        }, [("Effect/Bubbles", V(2.2f, Floor + 0.4f, 1.6f), 2.4f), ("Effect/Bubbles", V(-2.2f, Floor + 1.2f, 2.4f), 2),
        ("Effect/Bubbles", V(0.6f, Floor, 4), 2.6f), ("Effect/Sunbeams", V(0, 2, 2), 1.6f)]),
        [3] = new(GlassParlour.Build, new()
        {
            Light = new(1.14f, 1.04f, 1.06f, 1), Shade = new(0.66f, 0.58f, 0.90f, 1), Water = Of(0x5a3f9c, 0.40f), Shallows = Of(0xb48cf0),
            Hour = new(1, 0.6f, 0.9f, 1),
        }, [("Object/Weed2", V(3.4f, Floor + 0.7f, 4.4f), 1.3f), ("Effect/Bubbles", V(-2.5f, Floor + 1.2f, 2.6f), 2),
        ("Effect/Motes", V(0, 0, 0), 1.5f)]),
        [4] = new(MoonPool.Build, new()
        {
            Light = new(0.88f, 0.90f, 1.12f, 1), Shade = new(0.44f, 0.44f, 0.80f, 1), Water = Of(0x1a1f5c, 0.50f), Shallows = Of(0x2a4aa8),
            Hour = new(0.4f, 0.4f, 0.8f, 1),
        }, [("Object/Weed1", V(3.2f, Floor, 2.4f), 1.6f), ("Effect/Bubbles", V(-2.4f, Floor + 0.2f, 2), 2), ("Effect/Motes", V(0, 0, 0), 1.6f),
        ("Effect/Sunbeams", V(0.4f, 2, 3), 1.6f)]),
    };

    /// <summary>
    /// Holds the finisher for a number once its scenery has been built, so that a second tank of
    /// that number skips the modelling.
    /// </summary>
    static readonly Dictionary<int, Action<SceneObject>> Made = [];

    public static IEnumerable<int> Numbers => Rooms.Keys;

    public static void Build(SceneObject tank, int number)
    {
        // The number has to be one of Numbers; the dictionary throws on another.
        var room = Rooms[number];
        if (!Made.TryGetValue(number, out var finish))
        {
            var scenery = new Scenery { HazeShare = 0 };
            room.Build(scenery);
            // Stored after building and finishing, so a builder that throws leaves no entry and
            // the next call tries again.
            Made[number] = finish = scenery.Finish();
        }
        // Runs for a cached number as well, since the finisher is kept but each tank needs its own
        // content.
        finish(tank);
        var light = tank.AddComponent<Daylight>();
        light.Atmosphere = room.Light;
        Sea.Ruffle(light);
        foreach (var (name, at, scale) in room.Things)
        {
            // Names in Rooms are relative to this folder and must exist there. One may occur
            // twice, as Weed1 does in tank 1.
            var thing = Blueprints.Find("Prefabs/0_Pool/" + name)!.Make(tank);
            thing.LocalPosition = at;
            thing.LocalScale = new(scale);
        }
    }

    // ---- parts that several tanks share ----

    /// <summary>A wall that runs round the back. `colour` gets the row and column of a patch.</summary>
    public static void Wall(Clay c, float radius, int rows, int columns, Func<int, int, Rgb> colour) =>
        c.Patchwork(rows, columns, (u, v) =>
    {
        // The angle runs from -100 to 100 degrees, so the ends come round past the sides. With
        // radius 8 the middle is at x = 0, z = 7 and the ends at about x = 9.8 and -9.8, z = -2.4.
        var (sin, cos) = MathF.SinCos(float.Lerp(-100, 100, v) * Degree);
        return V(radius * 1.25f * sin, float.Lerp(Floor - 0.5f, Surface + 3, u), -1 + radius * cos);
    }, colour, V(0, 0, -1), sheet: true);

    /// <summary>Soft ground with low dunes.</summary>
    public static void Ground(Clay c, Rgb low, Rgb high, float dunes = 0.5f) =>
        c.Surface(16, 26, (u, v) => V((v * 2 - 1) * 12, Floor + dunes * (Noise(v * 9, u * 6) - 0.35f) + 0.5f * dunes * u, -5 + 13 * u),
            (u, v) => Rgb.Mix(low, high, Noise(v * 9, u * 6) * 0.8f + 0.2f * Noise(v * 60, u * 40)), V(0, -50));

    /// <summary>The water's surface as it is seen from below, brightest where the light falls in.</summary>
    public static void Sky(Scenery s, Rgb light, Rgb dark, float x = 0) =>
        s.Lights.Surface(10, 18, (u, v) => V((v * 2 - 1) * 12, Surface + 0.12f * MathF.Sin(v * 40 + u * 17), -3 + 12 * u),
            (u, v) => Rgb.Mix(light, dark, Smooth(0, 0.5f, MathF.Abs(v - 0.5f - x) + 0.12f * Noise(v * 30, u * 22))), V(0, 50), sheet: true);
}
