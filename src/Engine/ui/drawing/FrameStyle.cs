using System.Reflection;
using System.Xml.Linq;

namespace Brinecast.Engine;

/// <summary>
/// How a frame looks, from outside in: soft shadow, rim, lip (the darker edge below that makes a button look thick),
/// face with shine. All lengths in units.
/// </summary>
sealed record FrameStyle
{
    public float Radius { get; set; } = 24;
    public Paint Face { get; set; } = Paint.White;
    public float Rim { get; set; }
    public Paint RimColour { get; set; } = Paint.White;
    public float Lip { get; set; }
    public Paint LipColour { get; set; } = Paint.White;
    /// <summary>Strength of the light on the upper half.</summary>
    public float Shine { get; set; }
    /// <summary>Strength of the shade below the upper edge, for things let into the surface.</summary>
    public float Well { get; set; }
    public float Shadow { get; set; }
    public Paint ShadowColour { get; set; } = "#0a2a5059";
    /// <summary>Fills what round corners leave free of the box.</summary>
    public Paint Around { get; set; }

    /// <summary>Reads a frame from the styles file. It begins as a copy of the frame that it names in "like".</summary>
    public static FrameStyle Read(XElement element, Styles styles)
    {
        string like = element.Attribute("like")?.Value ?? "";
        var style = styles.Frames.TryGetValue(like, out var model) ? model with { } : throw new FormatException($"no frame '{like}'");
        foreach (var attribute in element.Attributes().Where(a => a.Name.LocalName is not ("name" or "like")))
        {
            const BindingFlags anyCase = BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase;
            var property = typeof(FrameStyle).GetProperty(attribute.Name.LocalName, anyCase)
                ?? throw new FormatException($"frames have no attribute '{attribute.Name}'");
            property.SetValue(style, Values.Parse(property.PropertyType, attribute.Value));
        }
        return style;
    }
}
