using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Collects all that is to be seen in one water, one partner's room or one tank, and then builds it. In the waters the boat is at the origin with
/// its bow towards +z, and lengths are in metres: while the player waits for a fish, the view at z = 50 reaches from x = -7 to 27, and farther in a
/// wide window; a catch is shown in front of what lies towards +x. All things with the same kind of surface become one shape, as few large shapes
/// are drawn faster than many small ones.
/// </summary>
sealed class Scenery(float detail = 0.6f)
{
    /// <summary>Add to Ground what is dull, such as rock, sand and grass, and to Things what shines a little.</summary>
    public readonly Clay Ground = new(detail), Things = new(detail);
    /// <summary>Add to Lights what is as bright at night as by day, such as windows and lamps.</summary>
    public readonly Clay Lights = new(detail);
    readonly Clay _shine = new(), _shore = new(), _smoke = new();

    // The colours of haze and water in this place, and how far they replace those of the hour, from 0 to 1. WaterGlow: how far the water shines by
    // itself.
    public Rgb Haze = 0xffffff, Water = 0x0575b3, Shallows = 0x0ab2d1;
    public float HazeShare = 0.3f, WaterShare, WaterGlow;
    /// <summary>From where the beam of the lighthouse comes.</summary>
    public Vector3 Lighthouse = V(-60, 9, 120);

    readonly List<(string Name, Vector3 At, Clay Model, Action<SceneObject, float> Move)> _moving = [];

    /// <summary>Adds something that moves by itself: `move` is called in each step with its object and a time in seconds.</summary>
    public void Moving(string name, Vector3 at, Action<Clay> model, Action<SceneObject, float> move)
    {
        var clay = new Clay(detail);
        model(clay);
        _moving.Add((name, at, clay, move));
    }

    /// <summary>A glow around a lamp, which is the stronger the darker the hour is.</summary>
    public void Shine(float x, float y, float z, float radius, Rgb colour, float strength = 1) =>
        Shine(_shine, V(x, y, z), radius, colour, strength);

    /// <summary>Adds such a glow to something that is drawn with <see cref="Glow"/>.</summary>
    public static void Shine(Clay clay, Vector3 centre, float radius, Rgb colour, float strength)
    {
        var (side, up) = Facing(centre);
        clay.Net(3, 17, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 16);
            return new Clay.Corner(centre + (side * cos + up * sin) * (radius * i * i / 4), -Vector3.UnitZ, colour,
                default, strength * (i == 0 ? 0.9f : i == 1 ? 0.38f : 0));
        });
    }

    /// <summary>A slanting ray of light.</summary>
    public void Ray(Vector3 from, Vector3 to, float narrow, float wide, Rgb colour, float strength)
    {
        var side = Vector3.Normalize(Vector3.Cross(to - from, from - Viewer));
        _shine.Net(4, 3, (i, j) => new Clay.Corner(Vector3.Lerp(from, to, i / 3f) + side * ((j - 1) * float.Lerp(narrow, wide, i / 3f)),
            -Vector3.UnitZ, colour,
            default, j != 1 ? 0 : strength * (1 - i / 3f)));
    }

    // From where the waters are seen.
    static readonly Vector3 Viewer = V(0, 2.7f, -3.6f);

    /// <summary>The directions to the side and up for something flat that looks at the viewer.</summary>
    static (Vector3 Side, Vector3 Up) Facing(Vector3 centre)
    {
        var towards = Vector3.Normalize(Viewer - centre);
        var side = Vector3.Normalize(Vector3.Cross(towards, Vector3.UnitY));
        return (side, Vector3.Cross(side, towards));
    }

    /// <summary>
    /// The water around something that stands in it, with the radii rx and rz: a line of foam, the shallows, and a reflection in `colour` if it is
    /// `tall`.
    /// </summary>
    public void Shore(float x, float z, float rx, float rz, float tall = 0, Rgb? colour = null)
    {
        if (tall > 0)
        {
            var away = Vector3.Normalize(V(Viewer.X - x, 0, Viewer.Z - z));
            var side = V(-away.Z, 0, away.X);
            float length = MathF.Min(tall * 2.2f, 0.5f * V(x, 0, z).Length());
            _shore.Net(4, 5,
                (i, j) =>
                    new Clay.Corner(V(x, 0.05f, z) + away * (rz * 0.8f + length * i / 3f) + side * ((j / 2f - 1) * rx * (1 - 0.12f * i)),
                        Vector3.UnitY, colour ?? 0x3f7f5c, default, j is 0 or 4 ? 0 : 0.42f * (1 - i / 3f)));
        }
        (float Far, Rgb Colour, float Strength, float Wave)[] rings = [(0.9f, Rgb.White, 0.95f, 0), (1 + 0.25f / rx, Rgb.White, 0.9f, 0),
            (1 + 0.5f / rx, 0xc8fff4, 0.5f, 0), (1 + 2.4f / rx, 0xa0f4ec, 0.32f, 1), (1 + 5f / rx, 0x80e8e8, 0, 2)];
        _shore.Net(rings.Length, 33, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 32);
            float far = rings[i].Far + (i is 0 or 4 ? 0 : 0.35f / rx * MathF.Sin(j * MathF.Tau / 32 * 7 + x));
            return new Clay.Corner(V(x + rx * far * cos, 0.06f, z + (rx * (far - 1) + rz) * sin),
                Vector3.UnitY, rings[i].Colour, new(rings[i].Wave, 0), rings[i].Strength);
        });
    }

    /// <summary>
    /// A background behind everything else, in colours that change from below, -1, to above, 1. The game fits it to the picture by the size of its
    /// object; the shape is twice as large, to reach the edges even when the camera doesn't look at its middle.
    /// </summary>
    public void Backdrop(Vector3 at, float width, float height, params (float Height, Rgb Colour)[] colours)
    {
        var clay = new Clay();
        clay.Net(colours.Length, 2, (i, j) => new Clay.Corner(V(j * 2 - 1, colours[i].Height), -Vector3.UnitZ, colours[i].Colour));
        _backdrop = (at, V(width, height, 1), clay);
    }

    (Vector3 At, Vector3 Scale, Clay Model)? _backdrop;

    /// <summary>The soft shadow of something that stands on a floor.</summary>
    public void Shadow(float x, float z, float rx, float rz, float strength = 0.45f, float floor = 0) =>
        _shore.Shadow(x, floor, z, rx, rz, strength);

    /// <summary>Smoke: `count` puffs that rise `tall` metres from a place, and vanish in the wind.</summary>
    public void Smoke(float x, float y, float z, float tall, float size, Rgb colour, int count = 5, float strength = 0.8f)
    {
        for (int k = 0; k < count; k++)
        {
            float phase = (k + 0.4f * Hash(k, (int)(x * 7))) / count;
            _smoke.Net(2, 2, (i, j) => new Clay.Corner(V(x + 0.02f * j, y - 0.02f * i, z), Vector3.UnitY, colour * (0.92f + 0.08f * Hash(k, 3)),
                new(j + 2 * (MathF.Floor(phase * 64) + 64 * MathF.Floor(tall * 4)), i + 2 * MathF.Floor(size * 8)), strength));
        }
    }

    // ---- putting it together ----

    static readonly Shading Glowing = new("""
        in vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; uniform vec4 hour, motion; out vec4 colour;
        void main() { colour = vertexColor; colour.a *= clamp(1.45 - 1.1 * hour.g, 0.0, 1.0) * (1.0 + motion.x); gl_Position = mvp * vec4(vertexPosition, 1.0); }
        """, "in vec4 colour; out vec4 frag; void main() { frag = colour; }");

    // Colours that no light changes.
    static readonly Shading Bright = new("""
        in vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; out vec3 colour;
        void main() { colour = vertexColor.rgb; gl_Position = mvp * vec4(vertexPosition, 1.0); }
        """, "in vec3 colour; out vec4 frag; void main() { frag = vec4(colour, 1.0); }");

    // Foam and shallows, which grow fainter and stronger as waves reach the shore.
    static readonly Shading Wet = new("""
        in vec3 vertexPosition; in vec4 vertexColor; in vec2 vertexTexCoord; uniform mat4 mvp, matModel; uniform vec4 light, haze, eye; out vec4 colour; out float wave;
        void main() {
            float far = distance((matModel * vec4(vertexPosition, 1.0)).xyz, eye.xyz);
            colour = vec4(mix(vertexColor.rgb * min(light.rgb, vec3(1.0)), haze.rgb, smoothstep(30.0, 200.0, far)), vertexColor.a * (1.0 - smoothstep(80.0, 170.0, far)));
            wave = vertexTexCoord.x; gl_Position = mvp * vec4(vertexPosition, 1.0);
        }
        """, """
        in vec4 colour; in float wave; out vec4 frag; uniform vec4 time;
        void main() { frag = vec4(colour.rgb, colour.a * (wave == 0.0 ? 1.0 : 0.75 + 0.25 * sin(wave * 9.0 - time.x * 1.3))); }
        """);

    // Puffs of smoke. Each corner carries the data of its puff, packed into the texture's coordinates by Smoke.
    static readonly Shading Rising = new("""
        in vec3 vertexPosition; in vec4 vertexColor; in vec2 vertexTexCoord; uniform mat4 mvp; uniform vec4 time, light, haze; out vec4 colour; out vec2 uv;
        void main() {
            // The coordinates below 2 are the texture's own. Above that they tell when a puff starts, how high it gets and how large it is.
            vec2 data = floor(vertexTexCoord / 2.0);
            uv = vertexTexCoord - 2.0 * data;
            float phase = mod(data.x, 64.0) / 64.0, tall = floor(data.x / 64.0) / 4.0, t = fract(time.x * 0.055 + phase);
            vec3 right = normalize(vec3(mvp[0][0], mvp[1][0], mvp[2][0])), up = normalize(vec3(mvp[0][1], mvp[1][1], mvp[2][1]));
            vec2 corner = (uv - 0.5) * data.y / 8.0 * (0.45 + 1.3 * t);
            vec3 p = vertexPosition + vec3(-0.35 * tall * t * t + 0.06 * tall * sin(t * 9.0 + phase * 20.0), tall * t, 0.0) + right * corner.x - up * corner.y;
            colour = vec4(mix(vertexColor.rgb * min(light.rgb, vec3(1.0)), haze.rgb, 0.2), vertexColor.a * smoothstep(0.0, 0.12, t) * (1.0 - t * t));
            gl_Position = mvp * vec4(p, 1.0);
        }
        """, "in vec4 colour; in vec2 uv; out vec4 frag; uniform sampler2D texture0; void main() { vec4 t = texture(texture0, uv); frag = vec4(colour.rgb * t.rgb, colour.a * t.a); }");

    /// <summary>For what lies flat on water or on a floor: foam, shallows and shadows.</summary>
    public static readonly Material Flat = new(Wet) { Blend = Blend.Alpha, TwoSided = true };

    /// <summary>For light that is added to what lies behind it, the more the darker the hour is.</summary>
    public static readonly Material Glow = new(Glowing) { Blend = Blend.Add, TwoSided = true };

    static readonly Material Matte = new(Toon.Matte), Lit = new(Bright),
        Cloudy = new(Rising) { Blend = Blend.Alpha, TwoSided = true, Texture = Particles.Puff };

    /// <summary>Makes the shapes, and gives a function that sets them up below an object. It may be called for several objects.</summary>
    public Action<SceneObject> Finish()
    {
        (string Name, Shape Shape, Material Material, Pass Pass)[] still =
        [
            ("Ground", Ground.Build(), Matte, Pass.Solid),
            ("Things", Things.Build(), Material.Plain, Pass.Solid),
            ("Lights", Lights.Build(), Lit, Pass.Solid),
            ("Shore", _shore.Build(), Flat, Pass.Clear), ("Smoke", _smoke.Build(), Cloudy, Pass.Clear), ("Shine", _shine.Build(), Glow, Pass.Clear),
        ];
        var backdrop = _backdrop is { } behind ? (behind.At, behind.Scale, Shape: behind.Model.Build()) : default;
        var moving = _moving.Select(m => (m.Name, m.At, Shape: m.Model.Build(), m.Move)).ToArray();
        return world =>
        {
            foreach (var (name, shape, material, pass) in still)
                if (shape.Points.Length > 0) Add(name, default, shape, material, pass);
            if (backdrop.Shape != null) Add("Backdrop", backdrop.At, backdrop.Shape, Lit, Pass.Solid).LocalScale = backdrop.Scale;
            foreach (var (name, at, shape, move) in moving) Add(name, at, shape, Material.Plain, Pass.Solid).AddComponent<Moves>().Move = move;
            var climate = world.AddComponent<Climate>();
            climate.Haze = Of(Haze, HazeShare);
            climate.Water = Of(Water, WaterShare);
            climate.Shallows = Of(Shallows, WaterShare);
            climate.Glow = WaterGlow;

            SceneObject Add(string name, Vector3 at, Shape shape, Material material, Pass pass)
            {
                var renderer = new SceneObject(name, world) { LocalPosition = at }.AddComponent<MeshRenderer>();
                renderer.Shape = shape;
                renderer.Material = material;
                renderer.Pass = pass;
                return renderer.Object;
            }
        };

        static Vector4 Of(Rgb c, float share) => new(c.R, c.G, c.B, share);
    }

    sealed class Moves : Component
    {
        public Action<SceneObject, float> Move = null!;
        protected override void OnUpdate() => Move(Object, (float)(Time.Now % 3600));
    }
}
