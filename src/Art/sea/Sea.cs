using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>The surface of the sea, which moves around y = 0.</summary>
static class Sea
{
    /// <summary>
    /// How high the sea is at a place, in metres, for what floats. The shader reckons in the same way below: change both together. Far from the
    /// origin the sea is flat.
    /// </summary>
    public static float HeightAt(float x, float z, float time) =>
        (0.055f * MathF.Sin(x * 0.9f + time * 1.3f) + 0.045f * MathF.Sin(z * 1.1f - x * 0.5f + time * 1.7f)) / (1 + 0.002f * (x * x + z * z));

    const string Wave = """
        float wave(vec2 p) { return (0.055 * sin(p.x * 0.9 + time.x * 1.3) + 0.045 * sin(p.y * 1.1 - p.x * 0.5 + time.x * 1.7)) / (1.0 + 0.002 * dot(p, p)); }
        """;

    // The texture holds the slopes of small waves in red and green, and the web of light that one sees on shallow ground in blue.
    static readonly Shading Surface = new("in vec3 vertexPosition; uniform mat4 mvp, matModel; uniform vec4 time; out vec3 world;\n" + Wave + """

        void main() {
            world = (matModel * vec4(vertexPosition, 1.0)).xyz;
            float y = wave(world.xz);
            world.y += y; gl_Position = mvp * vec4(vertexPosition + vec3(0.0, y, 0.0), 1.0);
        }
        """, """
        in vec3 world; out vec4 frag; uniform vec4 eye, time, light, haze, water, shallows, sun, glitter, colDiffuse, motion; uniform sampler2D texture0;
        void main() {
            vec3 v = eye.xyz - world; float far = length(v); v /= far;
            vec2 at = world.xz + motion.xy;                          // motion is how far a current has moved the water
            vec4 a = texture(texture0, at * 0.085 + vec2(time.x * 0.010, time.x * 0.014));
            vec4 b = texture(texture0, at.yx * 0.052 - vec2(time.x * 0.012, time.x * 0.006) + a.xy * 0.06);
            vec2 slope = (a.xy + b.xy - 1.0) / (1.0 + far * 0.03);
            float grazing = 1.0 - clamp(v.y, 0.0, 1.0); grazing *= grazing; grazing *= grazing;
            vec3 c = mix(shallows.rgb, water.rgb, smoothstep(6.0, 60.0, far));
            c += (slope.x + slope.y) * vec3(0.10, 0.16, 0.14);
            c = mix(c, haze.rgb, grazing * 0.46);
            c += a.b * b.b * vec3(0.55, 0.60, 0.50) * light.rgb * (1.1 - smoothstep(4.0, 45.0, far));
            // The sun glitters on the water between itself and the viewer.
            float way = max(-dot(v.xz, sun.xz), 0.0); way *= way; way *= way; way *= way; way *= way; way *= way; way *= way;
            way *= glitter.a * smoothstep(4.0, 24.0, far);
            float spark = smoothstep(0.30 - 0.36 * way, 0.42 - 0.30 * way, slope.x - slope.y) * smoothstep(4.0, 14.0, far);
            c = mix(c + spark * 0.35 * light.rgb, glitter.rgb, spark * min(way, 1.0));
            // Whoever looks steeply down into near water sees what swims in it.
            float clear = (1.0 - colDiffuse.a) * smoothstep(0.12, 0.55, v.y) * (1.0 - smoothstep(8.0, 26.0, far));
            frag = vec4(mix(c, haze.rgb, 0.92 * smoothstep(24.0, 190.0, far)), 1.0 - clear);
        }
        """);

    static readonly Texture RippleTexture = new(256, 256, static () => Ripples(256), repeat: true);
    static readonly Material Material = new(Surface) { Texture = RippleTexture };

    // Draws the web of light as it is seen under moving waves.
    static readonly Shading Net = new("""
        in vec3 vertexPosition; in vec2 vertexTexCoord; uniform mat4 mvp; out vec2 uv;
        void main() { uv = vertexTexCoord; gl_Position = mvp * vec4(vertexPosition, 1.0); }
        """, """
        in vec2 uv; out vec4 frag; uniform sampler2D texture0; uniform vec4 time;
        void main() {
            vec2 slope = texture(texture0, uv + time.x * vec2(0.031, 0.017)).xy + texture(texture0, uv.yx - time.x * vec2(0.013, 0.029)).xy - 1.0;
            frag = vec4(texture(texture0, uv + slope * 0.13).bbb, 1.0);
        }
        """);
    static readonly DrawnTexture Dancing = new(128);

    /// <summary>Lays the web of light, as it falls through waves, on all that is lit by that light under water.</summary>
    public static void Ruffle(Daylight light)
    {
        var net = light.Object.AddComponent<Caustics_Generator>();
        net.causticTexture = RippleTexture;
        net.renderTexture = Dancing;
        net.causticsMaterial = Net;
    }

    /// <summary>Builds the sea all around the origin.</summary>
    public static void Build(SceneObject sea)
    {
        const int n = 72;
        Add(sea, Grid(n, n, At, At));

        // The grid is finer where the sea is near.
        static float At(int i)
        {
            float t = i * 2f / n - 1;
            return t * (8 + 292 * t * t * t * t);
        }
    }

    /// <summary>
    /// Builds a sea that is cut open at z = 0, so that the viewer in front of it sees what is under water. The cut has a white rim.
    /// </summary>
    public static void BuildCut(SceneObject sea)
    {
        const int n = 56;
        Add(sea, Grid(n, n, i =>
        {
            float t = i * 2f / n - 1;
            return t * (7 + 293 * t * t * t * t);
        }, i =>
        {
            float t = i / (float)n;
            return 300 * t * t * t * t + 8 * t;
        }));
        var rim = new SceneObject("Rim", sea).AddComponent<MeshRenderer>();
        (float Y, Rgb Colour, float Strength)[] bands =
        [
            (0.012f, Rgb.White, 1), (-0.035f, Rgb.White, 1), (-0.06f, 0xb8f6ff, 0.5f), (-0.5f, 0x60e0f0, 0.14f), (-1.5f, 0x40c8e8, 0),
        ];
        const int columns = 48;
        rim.Shape = new Clay().Net(bands.Length, columns + 1,
            (i, j) => new Clay.Corner(new Vector3((j * 2f / columns - 1) * 12, bands[i].Y, -0.005f * i),
            -Vector3.UnitZ, bands[i].Colour, default, bands[i].Strength)).Build();
        rim.Material = new Material(RimShading) { Blend = Blend.Alpha };
        rim.Pass = Pass.Clear;
    }

    static readonly Shading RimShading = new("in vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp, matModel; uniform vec4 time; out vec4 colour;\n" + Wave + """

        void main() {
            float y = wave((matModel * vec4(vertexPosition, 1.0)).xz);
            colour = vertexColor; gl_Position = mvp * vec4(vertexPosition + vec3(0.0, y, 0.0), 1.0);
        }
        """, "in vec4 colour; out vec4 frag; uniform vec4 light; void main() { frag = vec4(colour.rgb * min(light.rgb, vec3(1.0)), colour.a); }");

    static void Add(SceneObject sea, Shape shape)
    {
        var renderer = sea.AddComponent<MeshRenderer>();
        renderer.Shape = shape;
        renderer.Material = Material;
        renderer.Pass = Pass.Sea;
    }

    static Shape Grid(int columns, int rows, Func<int, float> x, Func<int, float> z) =>
        new Clay().Net(rows + 1, columns + 1, (i, j) => new Clay.Corner(new Vector3(x(j), 0, z(i)), Vector3.UnitY, Rgb.White)).Build();

    /// <summary>Paints the texture of the sea. It can be laid side by side without a seam.</summary>
    static Raylib_cs.Color[] Ripples(int side)
    {
        var random = new Random(7);
        var waves = Enumerable.Range(0, 24)
            .Select(_ => (X: random.Next(-7, 8), Y: random.Next(-7, 8), Phase: random.NextSingle() * MathF.Tau))
            .Where(w => (w.X, w.Y) != (0, 0))
            .ToArray();
        const int cells = 7;
        var seeds = Enumerable.Range(0, cells * cells)
            .Select(i => new Vector2(i % cells + random.NextSingle(), i / cells + random.NextSingle()))
            .ToArray();
        var pixels = new Raylib_cs.Color[side * side];
        Painting.Rows(side, row =>
        {
            for (int column = 0; column < side; column++)
            {
                float x = column / (float)side, y = row / (float)side, sx = 0, sy = 0;
                foreach (var w in waves)
                {
                    float c = MathF.Cos(MathF.Tau * (w.X * x + w.Y * y) + w.Phase) / (1 + MathF.Sqrt(w.X * w.X + w.Y * w.Y));
                    sx += c * w.X;
                    sy += c * w.Y;
                }
                var p = new Vector2(x, y) * cells;
                // The web's lines run where the two nearest of the scattered points are equally far away.
                float first = 9, second = 9;
                foreach (var seed in seeds)
                {
                    var d = Vector2.Abs(p - seed);
                    float far = Vector2.Min(d, new Vector2(cells) - d).Length();
                    if (far < first) (first, second) = (far, first);
                    else if (far < second) second = far;
                }
                float web = MathF.Pow(Math.Clamp(1 - (second - first) * 2.6f, 0, 1), 2);
                pixels[row * side + column] = new Rgb(0.5f + sx * 0.09f, 0.5f + sy * 0.09f, web).ToColor();
            }
        });
        return pixels;
    }
}
