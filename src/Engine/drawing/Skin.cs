using System.Numerics;

namespace Brinecast.Engine;

/// <summary>The bones that a corner follows. The second and the third one have a share each, and the first one has the rest of 1.</summary>
public readonly record struct Tie(byte First, byte Second = 0, float OfSecond = 0, byte Third = 0, float OfThird = 0);

/// <summary>Ties each corner of a shape to bones, which stood upright at these joints when the shape was modelled.</summary>
public sealed record Skin(IReadOnlyList<(string Name, Vector3 Joint)> Bones, IReadOnlyList<Tie> Corners);
