using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Sky domes with their clouds, their sun and their light: morning, noon, sunset and night.</summary>
static class Sky
{
    const float Far = 300;

    sealed record Hour(Rgb Top, Rgb Middle, Rgb Low, Rgb CloudLight, Rgb CloudShade, Vector3 Sun, Rgb SunColour, float Glow, Atmosphere Air);

    static Vector4 Of(Rgb c, float strength = 1) => new(c.R, c.G, c.B, strength);

    static readonly Hour[] Hours =
    [
        new(0x4f9fe6, 0x9fd4f2, 0xffe9cf, 0xffffff, 0xe3d3ea, V(0.5f, 0.2f, 1), 0xfff2c8, 0.5f,
            new Atmosphere { Light = new(1.12f, 1.04f, 0.95f, 1), Haze = Of(0xffeedd, 0.7f), Water = Of(0x0b7fb4), Shallows = Of(0x22b4c6) }),
        new(0x1f86ea, 0x5fb9f6, 0xccf2ff, 0xffffff, 0xc4d9f4, V(-0.6f, 1.3f, 1), 0xffffff, 0.2f, new Atmosphere()),
        new(0x4a5fb8, 0xf59a86, 0xffd98a, 0xfff0d8, 0xe08a9c, V(-0.25f, 0.12f, 1), 0xfff4b8, 1,
            new Atmosphere { Light = new(1.12f, 0.96f, 0.82f, 1), Shade = new(0.66f, 0.56f, 0.78f, 1), Haze = Of(0xffd2a0, 0.8f), Water = Of(0x2c5c9c), Shallows = Of(0x2f93ac) }),
        new(0x0e1c4c, 0x27407f, 0x5a7fb8, 0xa9bde8, 0x4a5f9c, V(0.35f, 0.5f, 1), 0xfff8dc, 0.35f,
            new Atmosphere { Light = new(0.88f, 0.88f, 1.02f, 1), Shade = new(0.44f, 0.46f, 0.72f, 1), Haze = Of(0x5a7fb8, 0.8f), Water = Of(0x0f2f66), Shallows = Of(0x1d5f94) }),
    ];

    static readonly Shading Unlit = new("""
        in vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; out vec3 colour;
        void main() { colour = vertexColor.rgb; gl_Position = mvp * vec4(vertexPosition, 1.0); }
        """, "in vec3 colour; out vec4 frag; uniform vec4 colDiffuse; void main() { frag = vec4(colour, 1.0) * colDiffuse; }");

    static readonly Material Material = new(Unlit) { TwoSided = true };
    static readonly Shape?[] Made = new Shape?[Hours.Length];

    public static int Count => Hours.Length;

    public static void Build(SceneObject sky, int hour)
    {
        var renderer = sky.AddComponent<MeshRenderer>();
        (renderer.Shape, renderer.Material, renderer.Pass) = (Made[hour] ??= Model(Hours[hour], night: hour == 3), Material, Pass.Sky);
        sky.AddComponent<Daylight>().Atmosphere = Hours[hour].Air;
    }

    static Shape Model(Hour hour, bool night)
    {
        var clay = new Clay();
        var sun = Vector3.Normalize(hour.Sun);
        Rgb deep = new(hour.Air.Water.X, hour.Air.Water.Y, hour.Air.Water.Z), shallow = new(hour.Air.Shallows.X, hour.Air.Shallows.Y, hour.Air.Shallows.Z);
        // closer rings at the horizon, where the colours change
        clay.Net(25, 41, (i, j) =>
        {
            float t = i / 12f - 1, up = MathF.Sign(t) * MathF.Pow(MathF.Abs(t), 1.7f) * MathF.PI / 2;
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 40);
            var d = V(MathF.Cos(up) * sin, MathF.Sin(up), MathF.Cos(up) * cos);
            Rgb c = d.Y < 0 ? Rgb.Mix(Rgb.Mix(shallow, Rgb.White, 0.12f), deep * 0.9f, Smooth(0, 0.42f, -d.Y)) : Rgb.Mix(Rgb.Mix(hour.Low, hour.Middle, Smooth(0, 0.16f, d.Y)), hour.Top, Smooth(0.1f, 0.6f, d.Y));
            if (d.Y >= 0) c = Rgb.Mix(c, hour.SunColour, hour.Glow * 0.75f * MathF.Pow(MathF.Max(0, Vector3.Dot(d, sun)), 9));
            return new Clay.Corner(d * Far, -d, c);
        });
        Disc(clay, sun, hour.SunColour, night ? 13 : 17);
        if (night)
        {
            Disc(clay, Vector3.Normalize(sun + V(0.022f, 0.012f)), Rgb.Mix(hour.Top, hour.Middle, 0.45f), 11);     // a crescent
            for (int i = 0; i < 110; i++)
            {
                float a = Hash(i, 1) * MathF.Tau, y = 0.12f + 0.85f * Hash(i, 2), r = MathF.Sqrt(1 - y * y);
                Disc(clay, V(r * MathF.Cos(a), y, r * MathF.Sin(a)), Rgb.Mix(0xfff4c8, 0xd8e6ff, Hash(i, 3)), 0.35f + 0.65f * Hash(i, 4), 5);
            }
        }
        for (int i = 0; i < 17; i++)
        {
            float a = (i + 0.55f * Hash(i, 5)) * MathF.Tau / 17, low = i % 3 == 0 ? 0.5f : 1, far = 235, y = far * (0.08f + 0.30f * Hash(i, 6)) * low, size = (8 + 8 * Hash(i, 7)) * (0.7f + 0.3f * low);
            clay.At(far * MathF.Sin(a), y, far * MathF.Cos(a), c => Cloud(c, hour, i), turnY: a / Degree, scale: size);
        }
        return clay.Build();
    }

    static void Disc(Clay clay, Vector3 direction, Rgb colour, float radius, int corners = 24)
    {
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, direction));
        var up = Vector3.Cross(direction, side);
        float far = Far * (radius > 11 ? 0.97f : 0.95f);
        clay.Net(2, corners + 1, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / corners);
            return new Clay.Corner(direction * far + (side * cos + up * sin) * (radius * i), -direction, colour);
        });
    }

    /// <summary>Round puffs, flat as cards but shaded like balls. The sky is far, and corners are dear.</summary>
    static void Cloud(Clay clay, Hour hour, int seed)
    {
        int puffs = 4 + (int)(3 * Hash(seed, 9));
        const int corners = 28;
        for (int k = 0; k < puffs; k++)
        {
            float t = (k + 0.5f) / puffs * 2 - 1, r = (1 - 0.6f * t * t) * (0.75f + 0.35f * Hash(seed, 20 + k));
            var centre = V(t * 1.9f, r * 0.45f, -0.1f * k);
            clay.Net(3, corners + 1, (i, j) =>
            {
                var (sin, cos) = MathF.SinCos(j * MathF.Tau / corners);
                float far = i == 2 ? 1 : i * 0.62f;
                var n = V(cos * far, sin * far);
                return new Clay.Corner(centre + n * V(r, r * 0.82f), -Vector3.UnitZ, Rgb.Mix(hour.CloudShade, hour.CloudLight, Smooth(-0.65f, 0.3f, n.Y - 0.3f * n.X + 0.3f * (r - 0.6f))));
            });
        }
    }
}
