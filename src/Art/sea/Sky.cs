using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The sky with its clouds, its sun and the light that it gives: in the morning, at noon, at sunset and at night, which are counted from 0.
/// </summary>
static class Sky
{
    const float Far = 300;

    // The colours of the sky from above down to the horizon and those of the clouds; the sun's direction, its colour and the strength of its glow;
    // the light.
    sealed record Hour(Rgb Top, Rgb Middle, Rgb Low, Rgb Cloud, Rgb CloudShade, Vector3 Sun, Rgb SunColour, float Glow, Atmosphere Air);

    static Vector4 Of(Rgb c, float strength = 1) => new(c.R, c.G, c.B, strength);

    static readonly Hour[] Hours =
    [
        new(0x4f9fe6, 0x9fd4f2, 0xffe9cf, 0xfffaf2, 0xd9cbe4, V(0.35f, 0.2f, 1), 0xfff2c8, 0.5f, new Atmosphere
        {
            Light = new(1.12f, 1.04f, 0.95f, 1), Haze = Of(0xffeedd, 0.7f), Water = Of(0x0b7fb4), Shallows = Of(0x22b4c6), Glitter = Of(0xfff0c8, 0.7f), Hour = new(1.03f, 0.98f, 0.95f, 1),
        }),
        new(0x1f86ea, 0x5fb9f6, 0xccf2ff, 0xffffff, 0xb9d2f2, V(-0.6f, 1.3f, 1), 0xffffff, 0.2f, new Atmosphere()),
        new(0x5a5fb8, 0xf59a86, 0xffd98a, 0xfff0d8, 0xd9849c, V(-0.25f, 0.1f, 1), 0xfff4b8, 1, new Atmosphere
        {
            Light = new(1.12f, 0.96f, 0.82f, 1), Shade = new(0.66f, 0.56f, 0.78f, 1), Haze = Of(0xffd2a0, 0.8f), Water = Of(0x7c48b4), Shallows = Of(0x5a74dc),
            Lantern = new(1.14f, 1.00f, 0.88f, 0.6f), Glitter = Of(0xffdc98, 1.2f), Hour = new(1.0f, 0.80f, 0.80f, 0.4f),
        }),
        new(0x0e1c4c, 0x27407f, 0x5a7fb8, 0xa9bde8, 0x4a5f9c, V(0.35f, 0.2f, 1), 0xfff8dc, 0.35f, new Atmosphere
        {
            Light = new(0.84f, 0.81f, 1.00f, 1), Shade = new(0.48f, 0.45f, 0.74f, 1), Haze = Of(0x5a7fb8, 0.8f), Water = Of(0x0f2f66), Shallows = Of(0x1d5f94),
            Lantern = new(1.08f, 0.97f, 0.84f, 0.85f), Glitter = Of(0xe4ecff, 0.9f), Hour = new(0.36f, 0.46f, 0.74f, 0.7f),
        }),
    ];

    // Shader code that puts the sky behind everything else, however far that is.
    static string Behind(string depth) => $"vec4 p = mvp * vec4(vertexPosition, 1.0); gl_Position = vec4(p.xy, p.w * {depth}, p.w);";

    // The alpha of a corner's colour tells how much haze lies before it: at the horizon sky, sea and coast have the same colour.
    static readonly Shading Dome = new($$"""
        in vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; uniform vec4 haze; out vec3 colour;
        void main() { colour = mix(vertexColor.rgb, haze.rgb, vertexColor.a); {{Behind("0.99999")}} }
        """, "in vec3 colour; out vec4 frag; uniform vec4 colDiffuse; void main() { frag = vec4(colour, 1.0) * colDiffuse; }");

    static readonly Shading Hanging = new($$"""
        in vec3 vertexPosition; in vec4 vertexColor; in vec2 vertexTexCoord; uniform mat4 mvp; uniform vec4 haze, dark; out vec3 lit; out vec3 unlit; out vec2 uv;
        void main() { lit = mix(vertexColor.rgb, haze.rgb, vertexColor.a); unlit = mix(vertexColor.rgb * dark.rgb, haze.rgb, vertexColor.a); uv = vertexTexCoord; {{Behind("0.9999")}} }
        """, """
        in vec3 lit; in vec3 unlit; in vec2 uv; out vec4 frag; uniform vec4 colDiffuse; uniform sampler2D texture0;
        void main() { vec4 t = texture(texture0, uv); frag = vec4(mix(unlit, lit, t.r), t.a) * colDiffuse; }
        """);

    static readonly Material DomeMaterial = new(Dome) { TwoSided = true };
    static readonly (Shape Dome, Shape Clouds, Material Material)?[] Made = new (Shape, Shape, Material)?[Hours.Length];

    public static int Count => Hours.Length;

    public static void Build(SceneObject sky, int hour)
    {
        var (dome, clouds, material) = Made[hour] ??=
            (DomeOf(Hours[hour], night: hour == 3), CloudsOf(Hours[hour], hour), CloudMaterial(Hours[hour]));
        var renderer = sky.AddComponent<MeshRenderer>();
        renderer.Shape = dome;
        renderer.Material = DomeMaterial;
        renderer.Pass = Pass.Sky;
        var light = sky.AddComponent<Daylight>();
        light.Atmosphere = Hours[hour].Air;
        light.Sun = Vector3.Normalize(Hours[hour].Sun);
        Sea.Ruffle(light);
        var hanging = new SceneObject("Clouds", sky).AddComponent<MeshRenderer>();
        hanging.Shape = clouds;
        hanging.Material = material;
        hanging.Pass = Pass.Clear;
        hanging.Object.AddComponent<FadesWithSky>();
    }

    /// <summary>Lets the clouds appear and vanish together with their sky.</summary>
    sealed class FadesWithSky : Component
    {
        MeshRenderer _own = null!, _dome = null!;
        protected override void OnCreate()
        {
            _own = GetComponent<MeshRenderer>()!;
            _dome = Object.Parent!.GetComponent<MeshRenderer>()!;
        }

        protected override void OnLateUpdate() => _own.Tint = _dome.Tint;
    }

    static Shape DomeOf(Hour hour, bool night)
    {
        var clay = new Clay();
        var sun = Vector3.Normalize(hour.Sun);
        Rgb deep = new(hour.Air.Water.X, hour.Air.Water.Y, hour.Air.Water.Z),
            shallow = new(hour.Air.Shallows.X, hour.Air.Shallows.Y, hour.Air.Shallows.Z);
        // The rings are closer together at the horizon, where the colours change.
        clay.Net(29, 41, (i, j) =>
        {
            float t = i / 14f - 1, up = MathF.Sign(t) * MathF.Pow(MathF.Abs(t), 1.7f) * MathF.PI / 2;
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 40);
            var d = V(MathF.Cos(up) * sin, MathF.Sin(up), MathF.Cos(up) * cos);
            Rgb c = d.Y < 0 ? Rgb.Mix(Rgb.Mix(shallow, Rgb.White, 0.12f), deep * 0.9f, Smooth(0, 0.42f, -d.Y))
                : Rgb.Mix(Rgb.Mix(hour.Low, hour.Middle, Smooth(0, 0.16f, d.Y)), hour.Top, Smooth(0.1f, 0.6f, d.Y));
            if (d.Y >= 0) c = Rgb.Mix(c, hour.SunColour, hour.Glow * 0.75f * MathF.Pow(MathF.Max(0, Vector3.Dot(d, sun)), 9));
            return new Clay.Corner(d * Far, -d, c, default, d.Y > 0 ? Smooth(0.2f, -0.02f, d.Y) : Smooth(-0.06f, -0.03f, d.Y));
        });
        for (int i = 0; night && i < 130; i++)
        {
            float a = Hash(i, 1) * MathF.Tau, y = 0.1f + 0.87f * Hash(i, 2), r = MathF.Sqrt(1 - y * y);
            Star(clay, V(r * MathF.Cos(a), y, r * MathF.Sin(a)), Rgb.Mix(0xfff4c8, 0xd8e6ff, Hash(i, 3)), 0.35f + 0.75f * MathF.Pow(Hash(i, 4), 2));
        }
        return clay.Build();
    }

    static void Star(Clay clay, Vector3 direction, Rgb colour, float radius)
    {
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, direction));
        var up = Vector3.Cross(direction, side);
        clay.Net(2, 9, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 8);
            return new Clay.Corner(direction * (Far * 0.96f) + (side * cos + up * sin) * (radius * i * (j % 2 == 0 ? 1.5f : 0.6f)),
                -direction, colour);
        });
    }

    static Material CloudMaterial(Hour hour) =>
        new(Hanging)
        {
            Texture = SkyPaint.Texture, Blend = Blend.Alpha, TwoSided = true,
            ["dark"] = new(hour.CloudShade.R / hour.Cloud.R, hour.CloudShade.G / hour.Cloud.G, hour.CloudShade.B / hour.Cloud.B, 1)
        };

    static Shape CloudsOf(Hour hour, int seed)
    {
        var clay = new Clay();
        bool night = seed == 3;
        var sun = Vector3.Normalize(hour.Sun);
        float size = night ? 60 : 95;
        Card(clay, MathF.Atan2(sun.X, sun.Z), MathF.Asin(sun.Y), size, size, night ? SkyPaint.Moon : SkyPaint.Sun, hour.SunColour, 0);
        // From the farthest to the nearest, as each is drawn over those before it.
        for (int i = 0; i < 7; i++)
            Card(clay, (i + 0.6f * Hash(i, 60 + seed)) * MathF.Tau / 7, 0.35f + 0.3f * Hash(i, 61), 190, 80, SkyPaint.Veils[i % 2], hour.Cloud, 0.1f);
        for (int i = 0; i < 12; i++) Heap(i + 0.5f * Hash(i, 62 + seed), 12, 0.012f + 0.02f * Hash(i, 63), 70 + 50 * Hash(i, 64), 0.42f, 0.55f, i);
        for (int i = 0; i < 9; i++) Heap(i + 0.6f * Hash(i, 65 + seed), 9, 0.12f + 0.2f * Hash(i, 66), 50 + 65 * Hash(i, 67), 0.55f, 0.12f, i + 1);
        return clay.Build();

        void Heap(float place, int of, float up, float wide, float tall, float haze, int kind) =>
            Card(clay, place * MathF.Tau / of, up, wide, wide * tall, SkyPaint.Heaps[(kind + seed) % 4], hour.Cloud, haze, kind % 3 == 0);
    }

    /// <summary>
    /// Hangs a part of the painted sky up there, towards the viewer in the middle. `around` and `up` tell the direction in which it is seen, in
    /// radians; `haze` is how much of it is lost in the haze.
    /// </summary>
    static void Card(Clay clay, float around, float up, float wide, float tall, SkyPaint.Part part, Rgb colour, float haze, bool mirrored = false)
    {
        const float far = Far * 0.9f;
        var (sin, cos) = MathF.SinCos(around);
        clay.Net(2, 2, (i, j) => new Clay.Corner(
            V(sin, 0, cos) * (far * MathF.Cos(up)) + V(0, far * MathF.Sin(up)) + V(cos, 0, -sin) * ((j - 0.5f) * wide)
                + V(-sin * MathF.Sin(up), MathF.Cos(up), -cos * MathF.Sin(up)) * ((0.5f - i) * tall),
            V(-sin, 0, -cos), colour, new(part.X + part.W * (mirrored ? 1 - j : j), part.Y + part.H * i), haze), sheet: true);
    }
}
