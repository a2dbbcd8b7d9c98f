using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// A pair of shader programs, compiled when it is first drawn with. All get these values if they name them:
/// mvp, matModel, colDiffuse (the tint), texture0; eye and time; the colours of <see cref="Atmosphere"/>; motion, of the mesh renderer.
/// Positions in them are the left-handed world's.
/// </summary>
public sealed class Shading(string vertex, string fragment)
{
    readonly Dictionary<string, int> _places = [];
    int _picture;
    Shader _shader;

    internal Shader Handle => _shader.Id != 0 ? _shader : _shader = Raylib.LoadShaderFromMemory("#version 330\n" + vertex, "#version 330\n" + fragment);

    int PlaceOf(string name)
    {
        if (!_places.TryGetValue(name, out int place)) _places[name] = place = Raylib.GetShaderLocation(Handle, name);
        return place;
    }

    internal void Set(string name, Vector4 value)
    {
        int place = PlaceOf(name);
        if (place >= 0) Raylib.SetShaderValue(_shader, place, value, ShaderUniformDataType.Vec4);
    }

    /// <summary>Sets what is the same for all things in one picture.</summary>
    internal void Begin(int picture, in Vector4 eye, in Vector4 time, List<Daylight> lights)
    {
        if (_picture == picture) return;
        _picture = picture;
        Set("eye", eye);
        Set("time", time);
        Atmosphere.Set(this, lights);
    }
}
