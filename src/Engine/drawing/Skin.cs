using System.Numerics;

namespace Brinecast.Engine;

/// <summary>Ties each corner of a shape to two bones, the second by a weight from 0 to 1. Bones stand upright where the shape was modelled.</summary>
public sealed record Skin(IReadOnlyList<(string Name, Vector3 Joint)> Bones, IReadOnlyList<(byte First, byte Second, float Weight)> Corners)
{
    /// <summary>What the shader has room for.</summary>
    public const int MaxBones = 32;
}
