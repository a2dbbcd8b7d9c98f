/*
 * Builds the scenery of a numbered stage out of Clay recipes. Worlds.Build takes the land from
 * Ground and what stands on it from Things, has Model turn each recipe into a Shape, and keeps the
 * pair in Made, so that a stage is modelled once and shared afterwards. It then hangs the shapes
 * under the given world object, with a Beam that starts switched off. The two tables share nothing
 * but stage numbers and coordinates, so whoever moves land in one must move what stands on it in
 * the other.
 */
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>What stands around the boat in each water. The boat is at the origin and looks towards +z.</summary>
static class Worlds
{
    const int Sand = 0xffe7ae, White = 0xffffff;

    /// <summary>
    /// A stage without an entry here gets Islands instead. The second argument of Hash differs from
    /// use to use, so that angle, distance and size don't follow one another.
    /// </summary>
    static readonly Dictionary<int, Action<Clay>> Ground = new()
    {
        [500] = c => c.At(-13, 0, 34, Harbour.Hills, scale: 1.1f),
        [501] = c =>                                                 // toast for cliffs, butter on top
        {
            // The crumb is 1.2 deep around z = -0.75 and so reaches -1.35, while the crust ends at
            // -1.1: it stands out by 0.25 on the side of the boat. Larger turns would hide it.
            foreach (var (x, z, s, turn) in new[] { (-24f, 62f, 1.5f, 12f), (19f, 74f, 1.9f, -14f), (-2f, 105f, 1.6f, 4f) })
                c.At(x, 0, z, t => t.Box(0, 0.6f, 0, 9, 1.6f, 5, 0.8f, Sand).Box(0, 3, 0, 7.4f, 4.6f, 2.2f, 0.7f, 0xd59a55).Box(0, 3, -0.75f, 6.4f, 3.8f, 1.2f, 0.5f, 0xf7d9a0).Box(0.2f, 5.4f, -0.2f, 2.2f, 0.7f, 1.9f, 0.25f, 0xffe36b), turnY: turn, scale: s);
        },
        [502] = c =>                                                 // woolly green shoals
        {
            for (int i = 0; i < 26; i++)
            {
                // An angle of 0 is straight ahead, as x goes with the sine and z with the cosine.
                // With Hash from 0 to 1 it stays within 1.2 radians, about 69 degrees, to either
                // side.
                float a = Hash(i, 1) * 2.4f - 1.2f, far = 20 + 70 * Hash(i, 2), r = 1.2f + 3.2f * Hash(i, 3);
                // Steps of 1.26 are a fifth of a full turn, so five balls close a ring around the
                // middle of the shoal.
                for (int k = 0; k < 5; k++) c.Ball(far * MathF.Sin(a) + r * 0.8f * MathF.Cos(k * 1.26f), 0, far * MathF.Cos(a) + r * 0.6f * MathF.Sin(k * 1.26f), r * 0.62f, r * (0.3f + 0.16f * Hash(i, k)), r * 0.6f, n => Rgb.Mix(0x3f9a5c, 0xa8e08a, n.Y + 0.25f * MathF.Sin(n.X * 22) * MathF.Sin(n.Z * 22)), 12);
            }
        },
        [503] = c =>
        {
            for (int i = 0; i < 11; i++) { float a = -1.1f + i * 0.22f, far = 34 + 34 * Hash(i, 4); c.At(far * MathF.Sin(a), -0.6f, far * MathF.Cos(a), k => Harbour.Coral(k, i % 3 == 0 ? 0xff7fa6 : i % 3 == 1 ? 0xffa04a : 0xa97bff), scale: 5 + 5 * Hash(i, 5)); }
        },
        [504] = c =>
        {
            // The grass is narrower than the sand but higher, which leaves a beach around it: at s
            // = 1 the sand rises to 1.2 and the grass to 2.0.
            foreach (var (x, z, s) in new[] { (-17f, 44f, 0.8f), (15f, 52f, 1f), (-3f, 84f, 1.2f), (34f, 90f, 1.1f) }) c.Ball(x, -0.3f, z, 9 * s, 1.5f * s, 5 * s, Sand, 20).Ball(x, 0.1f, z + s, 5.5f * s, 1.9f * s, 3 * s, 0x84d672, 18);
        },
        [505] = c =>                                                 // six round islets in two neat rows, each with four ponds
        {
            for (int i = 0; i < 6; i++)
            {
                // The division i / 3 is one of whole numbers and gives the row: islet 4 stands at
                // x = 0, z = 72.
                float x = (i % 3 - 1) * 17, z = 46 + i / 3 * 26;
                // One colour for each islet: a longer loop needs more colours here, or the index
                // runs out of range.
                int colour = new[] { 0xff8a7a, 0xffd04a, 0x8fd47a, 0x7ac4f0, 0xc59af0, 0xff9ac0 }[i];
                // The floor inside the rim lies at 0.55. The ponds reach up to 0.64, so they show
                // above the floor and stay below the rim at 0.9.
                c.At(x, 0.2f, z, b => { b.Turned(colour, (6.2f, -0.6f), (6.4f, 0.4f), (6, 0.9f), (5.2f, 0.9f), (5, 0.55f), (0, 0.55f)); foreach (int u in new[] { -1, 1 }) foreach (int v in new[] { -1, 1 }) b.Ball(u * 1.6f, 0.56f, v * 1.6f, 0.9f, 0.08f, 0.9f, 0x2aa5c8, 12); });
            }
        },
        [506] = c =>
        {
            // Hash gets i but not s, so both rows mirror each other. The rocks are 8 in radius and
            // at least 20 from the middle, which keeps a lane of 12 free on either side.
            foreach (int s in new[] { -1, 1 })
                for (int i = 0; i < 5; i++) c.Ball(s * (20 + 5 * Hash(i, 6)), 0, 34 + i * 17, 8, 9 + 7 * Hash(i, 7), 8, n => Rgb.Mix(0x9a8fb8, n.Y > 0.55f ? 0x84d672 : 0xd8cfe8, n.Y + 0.2f * MathF.Sin(n.Y * 25)), 18);
        },
        [507] = c =>                                                 // arches of kelp
        {
            for (int i = 0; i < 6; i++)
            {
                float z = 28 + i * 15, w = 9 + i * 1.5f, tall = 15 + 2.5f * i;
                c.Tube(t => Rgb.Mix(0x2f7f5c, 0x9ad07a, MathF.Sin(t * MathF.PI)), t => 1.25f - 0.5f * MathF.Sin(t * MathF.PI), [.. Enumerable.Range(0, 13).Select(k => k / 12f * MathF.PI).Select(a => V(-w * MathF.Cos(a) * (1 - 0.1f * MathF.Sin(a)), tall * MathF.Pow(MathF.Sin(a), 0.75f) - 1, z))]);
                foreach (int s in new[] { -1, 1 }) c.Tube(t => Rgb.Mix(0x2f7f5c, 0xb4e08a, t), t => 0.8f * (1 - 0.8f * t), V(s * (w + 4), -1, z + 5), V(s * (w + 5.5f), tall * 0.35f, z + 5), V(s * (w + 4), tall * 0.7f, z + 5), V(s * (w + 6), tall, z + 5));
            }
        },
        [508] = c => c.Ball(0, 0, 72, 25, 9, 12, n => Rgb.Mix(0x58b95c, 0xb2e68a, n.Y), 26).Ball(-19, 0, 68, 11, 7.5f, 9, 0x84d672, 22).Ball(-24, 3.6f, 61, 3, 2.4f, 3, 0xa9e28e, 14)       // somebody's head, belly and nose
            .Tube(0x3f7f4a, 0.35f, 0.35f, V(-22, 6.2f, 60), V(-20.5f, 5.7f, 59.3f), V(-19, 6.2f, 59.6f)).Tube(0x3f7f4a, 0.35f, 0.35f, V(-28, 5.6f, 62), V(-26.8f, 5.2f, 61.2f), V(-25.8f, 5.7f, 60.8f)).Ball(0, -0.3f, 68, 30, 1.1f, 16, Sand, 20),
        [509] = c =>
        {
            // Each step begins at the height where the edge of the one below ends, and is 0.5
            // wider than the hole in it, so no gap shows. The last leaves a hole of radius 1.5 at
            // height 11, above the glow in Things at 10.6.
            for (int i = 0; i < 6; i++) c.Turned(i % 2 == 0 ? 0x4a4458 : 0x5c5470, (20 - i * 3, i * 1.9f - 0.5f), (19.4f - i * 3, i * 1.9f + 1.4f), (16.5f - i * 3, i * 1.9f + 1.5f));
        },
        [510] = c =>
        {
            // The arc runs from -1.9 to 1.9 radians, more than half a circle, and thins from 1 in
            // the middle to 0.1 at its tips: a crescent. Its centre is at height r, so it rests on
            // the water.
            for (int i = 0; i < 12; i++) { float a = -1.15f + i * 0.21f, far = 38 + 42 * Hash(i, 8), r = 2 + 3.5f * Hash(i, 9); c.At(far * MathF.Sin(a), 0, far * MathF.Cos(a), m => m.Tube(t => Rgb.Mix(0xa9c4ff, White, t), t => 1 - 0.9f * MathF.Abs(t * 2 - 1), [.. Enumerable.Range(0, 11).Select(k => -1.9f + k * 0.38f).Select(b => V(r * MathF.Cos(b), r + r * MathF.Sin(b)))]), turnY: 40 * Hash(i, 10) - 20); }
        },
        [511] = c =>
        {
            for (int i = 0; i < 14; i++)
            {
                float a = -1.2f + i * 0.185f, far = 30 + 55 * Hash(i, 11), s = 2 + 4 * Hash(i, 12);
                c.At(far * MathF.Sin(a), 0, far * MathF.Cos(a), b => b.Box(0, 0.5f, 0, 2.4f, 2.2f, 2, 0.25f, 0xd8f2ff).Box(0.5f, 1.7f, 0.1f, 1.3f, 1.5f, 1.3f, 0.2f, White).Box(-0.4f, 1.3f, -0.3f, 0.9f, 0.8f, 0.9f, 0.15f, i % 4 == 0 ? 0xffe36b : 0xbfe6fa), turnY: 70 * Hash(i, 13), scale: s);
            }
        },
        [512] = c =>
        {
            // The foot starts 2 below the surface, so that waves don't uncover it.
            for (int i = 0; i < 9; i++) { float a = -1.1f + i * 0.27f, far = 40 + 34 * Hash(i, 14); c.Tube(t => Rgb.Mix(0x3c4a78, 0x8fa4d8, t), t => 4.4f * (1 - 0.82f * t), V(far * MathF.Sin(a), -2, far * MathF.Cos(a)), V(far * MathF.Sin(a) + 1.5f, 7, far * MathF.Cos(a)), V(far * MathF.Sin(a) + 5, 14 + 8 * Hash(i, 15), far * MathF.Cos(a))); }
        },
        [513] = c => c.At(0, 13, 95, b => { b.Cushion(0xe2b06a, 2, a => 14 + 0.7f * MathF.Cos(a * 24), 0.25f); for (int i = 0; i < 9; i++) { var (s, o) = MathF.SinCos(i * 0.7f); b.Ball(o * (i == 8 ? 0 : 7.5f), s * (i == 8 ? 0 : 7.5f), -1.9f, 0.7f, 0.7f, 0.3f, 0x9c6a3c, 8); } }),        // somebody drew a biscuit here
    };

    /// <summary>
    /// Kept apart from Ground because it is drawn with another material. A stage may be absent
    /// here, as 505 is, and then gets no such object.
    /// </summary>
    static readonly Dictionary<int, Action<Clay>> Things = new()
    {
        [500] = c => c.At(-13, 0, 34, Harbour.Village, scale: 1.1f).At(7, 0, 11, Harbour.Buoy),
        [501] = c => c.At(9, 0, 30, Harbour.Buoy, scale: 1.2f).At(-6, 0, 44, Harbour.Buoy),
        [502] = c => c.At(12, 0, 36, Harbour.Buoy),
        [503] = c =>
        {
            for (int i = 0; i < 8; i++)
            {
                float a = -0.9f + i * 0.26f, far = 24 + 22 * Hash(i, 16);
                c.At(far * MathF.Sin(a), 0, far * MathF.Cos(a), l => l.Tube(0x5c4a3c, 0.12f, 0.1f, V(0, -0.5f), V(0.1f, 2), V(0.7f, 3), V(1.4f, 2.9f)).Turned(0x2b3f6b, (0.3f, 2.0f), (0.42f, 2.05f)).Ball(1.4f, 2.3f, 0, 0.42f, 0.5f, 0.42f, n => Rgb.Mix(0xffb84a, 0xfff6c0, 0.5f + n.Y), 12).Turned(0x2b3f6b, (0, 0)), turnY: i * 50, scale: 1.2f);
            }
        },
        [504] = c =>
        {
            // Places are those of the sandy islets in Ground for the same stage: the first two
            // palms stand on the one at x = -17, z = 44.
            foreach (var (x, z, s, turn) in new[] { (-19f, 44f, 2f, 0f), (-13f, 43f, 2.2f, 160f), (12f, 51f, 2.4f, 30f), (18f, 52f, 2.1f, 200f), (-5f, 83f, 3f, 20f), (3f, 84f, 2.8f, 150f), (34f, 90f, 3f, 90f) }) c.At(x, 0.9f, z, Harbour.Palm, turnY: turn, scale: s);
            // It hangs between the first two palms and sags from 3.4 to 2.4, so it has to move
            // with them.
            c.Tube(0xff8a7a, 0.22f, 0.22f, V(-17.6f, 3.4f, 43.4f), V(-16.4f, 2.4f, 43.2f), V(-15.2f, 2.4f, 43), V(-13.9f, 3.4f, 42.8f));       // the hammock
        },
        [506] = c =>
        {
            // The four sails are turned around a hub at height 3.6, which sits at z = -1.1, in
            // front of the tower as seen from the boat.
            foreach (var (x, y, z) in new[] { (-15f, 10f, 48f), (15f, 12f, 66f) })
                c.At(x, y, z, m => { m.Turned(White, (1.3f, 0), (0.9f, 4)).Turned(0xff5f5a, (1.1f, 4), (0, 5.2f)); for (int k = 0; k < 4; k++) m.At(0, 3.6f, -1.1f, b => b.Box(0, 1.9f, 0, 0.8f, 3.2f, 0.12f, 0.05f, 0xfff0b0), turnZ: k * 90 + 25); }, scale: 1.5f);
        },
        [509] = c => c.Turned(0xff7a2e, (3.4f, 10.9f), (2.2f, 10.6f), (0, 10.6f)).Ball(0, 13.5f, 0, 2.2f, 1.5f, 2, 0xd8cfe0, 14).Ball(1.4f, 16, 0.4f, 2.8f, 1.9f, 2.4f, 0xe8e2f0, 14).Ball(3.4f, 19, 0.8f, 3.5f, 2.3f, 3, 0xf4f0fa, 14),
        [511] = c => c.At(10, 0, 24, Harbour.Buoy),
        [512] = c => c.At(-8, 0, 26, Harbour.Buoy, turnZ: 8).At(9, 0, 34, Harbour.Buoy, turnZ: -10),
    };

    static readonly Dictionary<int, (Shape? Ground, Shape? Things)> Made = [];
    static readonly Material Land = new(Toon.Matte);

    /// <summary>A stage that has no world of its own gets the islands.</summary>
    public static void Build(SceneObject world, int stage)
    {
        // Both shapes are made on the first call for a stage. Stage 505 yields its own ground and
        // null for things; an unknown number yields the islands and null.
        if (!Made.TryGetValue(stage, out var made)) Made[stage] = made = (Model(Ground.GetValueOrDefault(stage, Islands)), Things.TryGetValue(stage, out var things) ? Model(things) : null);
        // The steps of cinder are one mountain, built around their own middle.
        var place = stage == 509 ? V(4, 0, 74) : default;
        Add("Ground", made.Ground, Land);
        Add("Things", made.Things, Material.Plain);
        // The beam doesn't get the shift in `place`. At stage 500 its position has to fit the
        // village, which Things sets at (-13, 0, 34) with a scale of 1.1.
        var beam = new SceneObject("LongBeam", world) { LocalPosition = stage == 500 ? V(-19.3f, 5.8f, 33.5f) : V(-60, 9, 120) };
        Beam.Build(beam);
        beam.SetActive(false);                                       // until the evening

        void Add(string name, Shape? shape, Material material)
        {
            // Leaves before the object is created, so a stage without things has no empty child.
            if (shape == null) return;
            var renderer = new SceneObject(name, world) { LocalPosition = place }.AddComponent<MeshRenderer>();
            (renderer.Shape, renderer.Material) = (shape, material);
        }
    }

    static Shape Model(Action<Clay> model)
    {
        var clay = new Clay(0.6f);
        model(clay);
        return clay.Build();
    }

    static void Islands(Clay c) => c.At(-22, 0, 66, Harbour.Island, turnY: 20, scale: 1.4f).At(26, 0, 88, Harbour.Island, turnY: -15, scale: 1.6f);
}

/// <summary>The lighthouse's light, which turns over the water at night.</summary>
sealed class Beam : Component
{
    /// <summary>
    /// Takes the corners' colours as they are, without the light or haze of the hour.
    /// </summary>
    static readonly Shading Glow = new("""
        in vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; out vec4 colour;
        void main() { colour = vertexColor; gl_Position = mvp * vec4(vertexPosition, 1.0); }
        """, "in vec4 colour; out vec4 frag; void main() { frag = colour; }");

    /// <summary>
    /// The beam is a flat sheet that turns, so it must be drawn from both sides; adding it only
    /// brightens what is behind.
    /// </summary>
    static readonly Material Material = new(Glow) { Blend = Blend.Add, TwoSided = true };

    /// <summary>
    /// Row 0 is at the lamp and row 1 is 70 away, 2 lower. Half the width grows from 0.4 to 7.4,
    /// while alpha falls from 0.75 in the middle and 0.1 at the edges to 0, so the far end has no
    /// visible edge.
    /// </summary>
    static readonly Shape Shape = new Clay().Net(2, 3, (i, j) => new Clay.Corner(V((j - 1) * (0.4f + i * 7), i * -2, i * 70), Vector3.UnitY, 0xfff0b8, default, i == 0 ? (j == 1 ? 0.75f : 0.1f) : 0)).Build();

    public static void Build(SceneObject beam)
    {
        var renderer = beam.AddComponent<MeshRenderer>();
        (renderer.Shape, renderer.Material, renderer.Pass) = (Shape, Material, Pass.Clear);
        // Must be on the object that carries the renderer, since OnUpdate turns its own Object.
        beam.AddComponent<Beam>();
    }

    /// <summary>
    /// The angle comes from the clock and isn't summed up, so the frame rate doesn't change the
    /// speed. At Time.Now = 20 it is 480 % 360 = 120 degrees; a turn takes 15 units of time. The
    /// remainder is taken before the cast, which keeps the float small.
    /// </summary>
    protected override void OnUpdate() => Object.LocalAngles = new Vector3(0, (float)(Time.Now * 24 % 360), 0);
}
