using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

public enum Blend { None, Alpha, Add }

/// <summary>How a shape's surface looks: the shader, its texture and its own values. Many renderers may share one.</summary>
public sealed class Material(Shading shading)
{
    readonly List<(string Name, Vector4 Value)> _values = [];
    Raylib_cs.Material _native;

    /// <summary>The look of most things: toon light on the colours of the corners.</summary>
    public static readonly Material Plain = new(Toon.Still);

    public Shading Shading { get; } = shading;
    public Texture? Texture { get; init; }
    public Blend Blend { get; init; }
    /// <summary>For thin things that are seen from both sides.</summary>
    public bool TwoSided { get; init; }

    /// <summary>A value for the shader, by the name that it has there. All such values have four numbers.</summary>
    public Vector4 this[string name]
    {
        get => _values.Find(v => v.Name == name).Value;
        set
        {
            int at = _values.FindIndex(v => v.Name == name);
            if (at < 0) _values.Add((name, value));
            else _values[at] = (name, value);
        }
    }

    internal unsafe Raylib_cs.Material Prepare(Color tint, Texture2D cookie)
    {
        if (_native.Maps == null) _native = Raylib.LoadMaterialDefault();
        _native.Maps[1].Texture = cookie;
        if (Texture != null) _native.Maps[0].Texture = Texture.Handle;
        _native.Shader = Shading.Handle;
        _native.Maps[0].Color = tint;
        foreach (var (name, value) in _values) Shading.Set(name, value);
        return _native;
    }
}
