using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// A vertex and a fragment program for the graphics card, which are compiled when they are first needed. They get these values if they
/// name them: mvp, matModel, colDiffuse (the tint) and texture0; eye, time, lamp, glint and sun; the colours of <see cref="Atmosphere"/>;
/// and the mesh renderer's motion. Positions are those of the left-handed world. To light things under water takes long, so there can be
/// a second fragment program for cameras that don't see under water.
/// </summary>
public sealed class Shading(string vertex, string fragment, string? dryFragment = null)
{
    sealed class Program(string vertex, string fragment)
    {
        readonly Dictionary<string, int> _places = [];
        Shader _shader;
        public int Picture;                                          // the last picture for which it got its values

        public Shader Handle => _shader.Id != 0
            ? _shader
            : _shader = Raylib.LoadShaderFromMemory("#version 330\n" + vertex, "#version 330\n" + fragment);

        public void Set(string name, Vector4 value)
        {
            if (!_places.TryGetValue(name, out int place)) _places[name] = place = Raylib.GetShaderLocation(Handle, name);
            if (place >= 0) Raylib.SetShaderValue(_shader, place, value, ShaderUniformDataType.Vec4);
        }
    }

    readonly Program _wet = new(vertex, fragment);
    readonly Program? _dry = dryFragment == null ? null : new(vertex, dryFragment);
    Program? _used;

    internal Shader Handle => (_used ?? _wet).Handle;

    internal void Set(string name, Vector4 value) => (_used ?? _wet).Set(name, value);

    /// <summary>Sets the values that are the same for all things in one picture.</summary>
    internal void Begin(int picture, bool isDry, in Vector4 eye, in Vector4 forward, in Vector4 time, in Vector4 sun, ReadOnlySpan<Vector4> air)
    {
        _used = isDry && _dry != null ? _dry : _wet;
        if (_used.Picture == picture) return;
        _used.Picture = picture;
        Set("eye", eye);
        // The lamp stands high on the camera's side. Surfaces glint that face halfway between the lamp and the camera.
        var lamp = Vector3.Normalize(new Vector3(-forward.X * 0.8f - 0.35f, 0.9f, -forward.Z * 0.8f));
        Set("lamp", new Vector4(lamp, 0));
        Set("glint", new Vector4(Vector3.Normalize(lamp - forward.AsVector3()), 0));
        Set("time", time);
        Set("sun", sun);
        Atmosphere.Set(this, air);
    }
}
