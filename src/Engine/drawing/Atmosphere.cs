using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// The light and the air that all models share at a time of day. Colours are red, green, blue from 0 to 1, and the fourth number says how
/// strong they are.
/// </summary>
public sealed record Atmosphere
{
    /// <summary>On lit sides; 1 1 1 leaves the model's own colour.</summary>
    public Vector4 Light { get; init; } = new(1.10f, 1.06f, 1.00f, 1);
    /// <summary>On sides turned away: cool, never black.</summary>
    public Vector4 Shade { get; init; } = new(0.70f, 0.68f, 0.86f, 1);
    /// <summary>What far things fade to.</summary>
    public Vector4 Haze { get; init; } = new(0.80f, 0.95f, 1.00f, 0.75f);
    /// <summary>Deep water, to which things below the surface (y under 0) fade; its strength is how murky it is.</summary>
    public Vector4 Water { get; init; } = new(0.02f, 0.46f, 0.80f, 1);
    /// <summary>Water near the viewer.</summary>
    public Vector4 Shallows { get; init; } = new(0.04f, 0.70f, 0.82f, 1);

    static readonly Func<Atmosphere, Vector4>[] Parts = [a => a.Light, a => a.Shade, a => a.Haze, a => a.Water, a => a.Shallows];
    static readonly string[] Names = ["light", "shade", "haze", "water", "shallows"];

    /// <summary>Hands a mixture to a shader.</summary>
    internal static void Set(Shading shading, List<Daylight> lights)
    {
        for (int part = 0; part < Parts.Length; part++)
        {
            var (sum, weight) = (Vector4.Zero, 0f);
            foreach (var light in lights)
            {
                sum += Parts[part](light.Atmosphere) * light.Strength;
                weight += light.Strength;
            }
            shading.Set(Names[part], weight > 0 ? sum / weight : Parts[part](Default));
        }
    }

    static readonly Atmosphere Default = new();
}

/// <summary>Lights the world while it is there. Where there are several, such as when one sky fades into the next, they mix.</summary>
public sealed class Daylight : Component
{
    MeshRenderer? _sky;

    public Atmosphere Atmosphere { get; set; } = new();
    internal float Strength => (_sky?.Tint.A ?? 255) / 255f;

    protected internal override void OnEnable()
    {
        _sky = GetComponent<MeshRenderer>();
        SceneView.Current.Lights.Add(this);
    }

    protected internal override void OnDisable() => SceneView.Current.Lights.Remove(this);
}
