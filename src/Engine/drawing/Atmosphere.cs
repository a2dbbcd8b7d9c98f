using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// The light and the air that all models share at a time of day. Colours are red, green and blue, where 1 is full and light may be brighter.
/// The fourth number says how strong they are.
/// </summary>
public sealed record Atmosphere
{
    /// <summary>The light on sides that face the lamp; 1 1 1 leaves the model's own colour.</summary>
    public Vector4 Light { get; init; } = new(1.10f, 1.06f, 1.00f, 1);
    /// <summary>The light on sides that are turned away: cool, never black.</summary>
    public Vector4 Shade { get; init; } = new(0.70f, 0.68f, 0.86f, 1);
    /// <summary>The colour to which far things fade.</summary>
    public Vector4 Haze { get; init; } = new(0.80f, 0.95f, 1.00f, 0.75f);
    /// <summary>The colour of deep water, to which things below the surface (y under 0) fade; its strength is how murky the water is.</summary>
    public Vector4 Water { get; init; } = new(0.02f, 0.46f, 0.80f, 1);
    /// <summary>The colour of water near the viewer.</summary>
    public Vector4 Shallows { get; init; } = new(0.04f, 0.70f, 0.82f, 1);
    /// <summary>A lamp that the viewer carries, so that near things keep their colours at night.</summary>
    public Vector4 Lantern { get; init; } = new(1.1f, 1, 0.88f, 0);
    /// <summary>The bright path that the sun or the moon draws on the water.</summary>
    public Vector4 Glitter { get; init; } = new(1, 1, 1, 0.25f);
    /// <summary>The light in which a <see cref="Climate"/>'s colours are seen at this hour; its strength is how much of them is left.</summary>
    public Vector4 Hour { get; init; } = Vector4.One;

    // Both lists have the same order: shaders know each part by its name.
    static readonly Func<Atmosphere, Vector4>[] Parts =
        [a => a.Light, a => a.Shade, a => a.Haze, a => a.Water, a => a.Shallows, a => a.Lantern, a => a.Glitter, a => a.Hour];
    static readonly string[] Names = ["light", "shade", "haze", "water", "shallows", "lantern", "glitter", "hour"];

    /// <summary>Mixes all lights that shine in the camera's picture, and gives air and water the colours of the place's climate.</summary>
    internal static void Mix(Camera camera, List<Daylight> lights, List<Climate> climates, Span<Vector4> mixed)
    {
        const int haze = 2, water = 3, shallows = 4;                 // places in the lists above
        float weight = 0;
        mixed.Clear();
        foreach (var light in lights)
        {
            if (!camera.Sees(light.Object)) continue;
            weight += light.Strength;
            for (int part = 0; part < Parts.Length; part++) mixed[part] += Parts[part](light.Atmosphere) * light.Strength;
        }
        for (int part = 0; part < Parts.Length; part++) mixed[part] = weight > 0 ? mixed[part] / weight : Parts[part](Default);
        Climate? climate = null;
        foreach (var one in climates)
            if (camera.Sees(one.Object)) climate = one;
        if (climate == null) return;
        var hour = mixed[^1];
        Tint(ref mixed[haze], climate.Haze);
        Tint(ref mixed[water], climate.Water, climate.Glow);
        Tint(ref mixed[shallows], climate.Shallows, climate.Glow);

        void Tint(ref Vector4 colour, Vector4 own, float glow = 0)
        {
            var now = Vector4.Lerp(hour, Vector4.One, glow);
            colour = Vector4.Lerp(colour, own * now, own.W * now.W) with { W = colour.W };
        }
    }

    internal static void Set(Shading shading, ReadOnlySpan<Vector4> mixed)
    {
        for (int part = 0; part < Names.Length; part++) shading.Set(Names[part], mixed[part]);
    }

    internal static int Count => Names.Length;

    static readonly Atmosphere Default = new();
}

/// <summary>Lights the world while it is active. Where there are several, such as when one sky fades into the next, they mix.</summary>
public sealed class Daylight : Component
{
    MeshRenderer? _sky;

    public Atmosphere Atmosphere { get; set; } = new();
    /// <summary>The direction to the sun or the moon, which turns with the sky.</summary>
    public Vector3 Sun { get; set; } = Vector3.UnitZ;
    /// <summary>The moving pattern of light that it throws on all that lies in the water.</summary>
    internal DrawnTexture? Cookie { get; set; }
    /// <summary>A light is as strong as its sky is opaque.</summary>
    internal float Strength => (_sky?.Tint.A ?? 255) / 255f;

    protected internal override void OnEnable()
    {
        _sky = GetComponent<MeshRenderer>();
        SceneView.Current.Lights.Add(this);
    }

    protected internal override void OnDisable() => SceneView.Current.Lights.Remove(this);
}

/// <summary>The colours that air and water have in a place at noon. Their fourth number says how much they cover the sky's own.</summary>
public sealed class Climate : Component
{
    public Vector4 Haze { get; set; }
    public Vector4 Water { get; set; }
    public Vector4 Shallows { get; set; }
    /// <summary>How far the water shines by itself, from 0 to 1.</summary>
    public float Glow { get; set; }

    protected internal override void OnEnable() => SceneView.Current.Climates.Add(this);
    protected internal override void OnDisable() => SceneView.Current.Climates.Remove(this);
}
