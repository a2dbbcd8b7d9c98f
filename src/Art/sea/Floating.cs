using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Lets a thing float: it goes up and down with the waves, and tilts with them.</summary>
sealed class Floating : Component
{
    /// <summary>Its length in metres; long things tilt less.</summary>
    public float Length { get; set; } = 2;
    float _depth;

    protected override void OnCreate() => _depth = Object.LocalPosition.Y;

    protected override void OnUpdate()
    {
        float time = (float)(Time.Now % 3600);
        float bow = HeightAt(Object.Forward * Length / 2), stern = HeightAt(-Object.Forward * Length / 2),
            side = HeightAt(Object.Right * 0.6f) - HeightAt(-Object.Right * 0.6f);
        Object.LocalPosition = Object.LocalPosition with { Y = _depth + (bow + stern) / 2 };
        float turn = Object.LocalAngles.Y;
        Object.LocalAngles = new Vector3((stern - bow) / Length / Degree, turn, side / 1.2f / Degree * 0.6f);

        float HeightAt(Vector3 offset) => Sea.HeightAt(Object.Position.X + offset.X, Object.Position.Z + offset.Z, time);
    }
}
