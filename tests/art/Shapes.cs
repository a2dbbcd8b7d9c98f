using Brinecast.Engine;

namespace Brinecast.Tests;

static class Shapes
{
    /// <summary>False when a corner's place is not a number: some graphics cards draw such corners as long shards.</summary>
    public static bool IsWhole(this Shape shape) => shape.Points.Concat(shape.Normals).All(p => float.IsFinite(p.X + p.Y + p.Z));
}
