using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>While this component is active, drops run down over the picture of the scene, as if water had splashed on the camera's glass.</summary>
public sealed class WetLens : Component
{
    /// <summary>How dry the glass is, from 0 to 1.</summary>
    public float Dryness { get; set; }
    /// <summary>Where no drops are besides the middle: from 0 to 1 across the picture, and from 0 at its lower end.</summary>
    public Vector2 Clear { get; set; } = new(0.5f, 0.5f);

    protected internal override void OnEnable() => SceneView.Current.Lens = this;
    protected internal override void OnDisable() => SceneView.Current.Lens = null;

    const int Side = 256;

    // The shader gets the scene as texture0. In the texture of the drops red and green tell in which direction a drop bends the light, blue how
    // thick it is, and alpha how late it dries up.
    static readonly Shading Shading = new("""
        in vec3 vertexPosition; in vec2 vertexTexCoord; uniform mat4 mvp; out vec2 uv;
        void main() { uv = vertexTexCoord; gl_Position = mvp * vec4(vertexPosition, 1.0); }
        """, """
        in vec2 uv; out vec4 frag; uniform sampler2D texture0, drops; uniform vec4 wet;
        void main() {
            vec2 at = vec2(uv.x, (1.0 - uv.y) * wet.y);
            vec4 d = texture(drops, at * 1.15 - vec2(0.0, wet.x * 0.9 * at.x * (1.2 - at.x)));
            vec2 off = uv - wet.zw, middle = uv - 0.5;
            float near = min(dot(off, off), dot(middle, middle));
            // This runs for every pixel, so it uses ramps, which are cheap.
            float thick = clamp(near * 5.9 - 0.3, 0.0, 1.0) * d.b * clamp((d.a * 0.88 - wet.x) * 8.3 + 1.0, 0.0, 1.0);
            vec2 bend = (d.rg - 0.5) * thick;
            vec3 c = texture(texture0, uv + bend * vec2(0.03, -0.03 / wet.y)).rgb;
            frag = vec4(c + thick * (0.05 + clamp(dot(bend, vec2(-1.95, -1.95)) - 0.6, 0.0, 0.5)), 1.0);
        }
        """);

    static readonly Texture Drops = new(Side, Side, Paint, repeat: true);

    internal void Show(in RenderTexture2D picture, int width, int height)
    {
        var shader = Shading.Handle;
        Raylib.BeginShaderMode(shader);
        Raylib.SetShaderValueTexture(shader, Raylib.GetShaderLocation(shader, "drops"), Drops.Handle);
        Shading.Set("wet", new Vector4(Dryness, (float)height / width, Clear.X, Clear.Y));
        Raylib.DrawTexturePro(picture.Texture,
            new Rectangle(0, 0, picture.Texture.Width, -picture.Texture.Height),
            new Rectangle(0, 0, width, height),
            default, 0, Color.White);
        Raylib.EndShaderMode();
    }

    static Color[] Paint()
    {
        var random = new Random(5);
        var drops = new List<(Vector2 Place, float Size, float Dry)>();
        for (int tries = 0; tries < 420; tries++)
        {
            float size = tries < 30 ? 0.035f + 0.035f * random.NextSingle() : 0.006f + 0.016f * random.NextSingle();
            var place = new Vector2(random.NextSingle(), random.NextSingle());
            if (drops.TrueForAll(d => Apart(place, d.Place).Length() > (size + d.Size) * 1.15f))
                drops.Add((place, size, size > 0.03f ? 0.4f + 0.6f * random.NextSingle() : 0.15f + 0.6f * random.NextSingle()));
        }
        var pixels = new Color[Side * Side];
        Array.Fill(pixels, new Color(128, 128, 0, 0));
        foreach (var (place, size, dry) in drops)
            for (int j = (int)((place.Y - 1.4f * size) * Side); j <= (place.Y + 1.4f * size) * Side; j++)
                for (int i = (int)((place.X - size) * Side) - 1; i <= (place.X + size) * Side + 1; i++)
                {
                    var d = (new Vector2(i + 0.5f, j + 0.5f) / Side - place) / size;
                    d.Y /= d.Y < 0 ? 1.35f : 1;                      // drops are drawn out at their upper end
                    float far = d.Length();
                    if (far >= 1) continue;
                    // The smaller a drop, the less it bends the light. Otherwise small drops would tear what lies behind them to shreds.
                    var bend = d * far * MathF.Min(1, size / 0.05f);
                    pixels[(j + Side) % Side * Side + (i + Side) % Side] = new Color((byte)(127.5f + 127 * bend.X), (byte)(127.5f + 127 * bend.Y),
                        (byte)(255 * MathF.Min(1, (1 - far) * 5)), (byte)(255 * dry));
                }
        return pixels;
    }

    /// <summary>The shortest way between two places of a texture that repeats.</summary>
    static Vector2 Apart(Vector2 a, Vector2 b)
    {
        var d = Vector2.Abs(a - b);
        return Vector2.Min(d, Vector2.One - d);
    }
}
