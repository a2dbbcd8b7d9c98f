using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// A pair of shader programs, compiled when it is first drawn with. All get these values if they name them:
/// mvp, matModel, colDiffuse (the tint), texture0; eye, time, lamp and glint; the colours of <see cref="Atmosphere"/>; motion, of the mesh renderer.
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
    internal void Begin(int picture, in Vector4 eye, in Vector4 forward, in Vector4 time, List<Daylight> lights)
    {
        if (_picture == picture) return;
        _picture = picture;
        Set("eye", eye);
        // The lamp stands high on the camera's side, and shines back from what faces halfway between the two.
        var lamp = Vector3.Normalize(new Vector3(-forward.X * 0.8f - 0.35f, 0.9f, -forward.Z * 0.8f));
        Set("lamp", new Vector4(lamp, 0));
        Set("glint", new Vector4(Vector3.Normalize(lamp - forward.AsVector3()), 0));
        Set("time", time);
        Atmosphere.Set(this, lights);
    }
}
