using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// The light and the air that all models share; a time of day sets it. Colours are red, green, blue from 0 to 1, and the fourth number
/// says how strong they are.
/// </summary>
public sealed class Atmosphere
{
    /// <summary>On lit sides; 1 1 1 leaves the model's own colour.</summary>
    public Vector4 Light { get; set; } = new(1.10f, 1.06f, 1.00f, 1);
    /// <summary>On sides turned away: cool, never black.</summary>
    public Vector4 Shade { get; set; } = new(0.70f, 0.68f, 0.86f, 1);
    /// <summary>What far things fade to.</summary>
    public Vector4 Haze { get; set; } = new(0.80f, 0.95f, 1.00f, 0.75f);
    /// <summary>What things below the surface (y under 0) fade to; its strength is for each unit of distance.</summary>
    public Vector4 Water { get; set; } = new(0.04f, 0.50f, 0.74f, 0.03f);
}
