/*
 * Keeps the named colours, frames and attribute sets that the Templates constructor loads through
 * Read, before views are built, and that Paint and Templates then look up by name.
 */
using System.Xml.Linq;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>The looks that all templates share: colours, frames, and named sets of attributes, as the styles file gives them.</summary>
public sealed class Styles
{
    public static Styles Current => World.Current.Get<Styles>();

    internal Dictionary<string, Color> Colours { get; } = new() { ["white"] = Color.White, ["black"] = Color.Black, ["clear"] = Color.Blank };
    internal Dictionary<string, FrameStyle> Frames { get; } = new() { [""] = new() };
    /// <summary>
    /// Kept unparsed, because the type of a value depends on the property of the widget it is
    /// applied to.
    /// </summary>
    internal Dictionary<string, XElement> Sets { get; } = [];

    internal void Read(XElement root)
    {
        // Order matters: "navy*0.5" is looked up in Colours at once, so navy must stand above it.
        foreach (var element in root.Elements())
        {
            // A repeated name replaces the earlier entry of its kind, even white.
            string name = element.Attribute("name")?.Value ?? throw new FormatException($"a {element.Name} without a name");
            if (element.Name == "colour") Colours[name] = Paint.Parse(element.Attribute("value")!.Value).Top;
            else if (element.Name == "style") Sets[name] = element;
            else if (element.Name == "frame") Frames[name] = FrameStyle.Read(element, this);
            else throw new FormatException($"no kind of style '{element.Name}'");
        }
    }
}
