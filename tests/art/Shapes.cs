using Brinecast.Engine;

namespace Brinecast.Tests;

static class Shapes
{
    /// <summary>False when a corner's place or normal is not a number. Some graphics cards draw a corner without a place as a long shard.</summary>
    public static bool IsWhole(this Shape shape) => shape.Points.Concat(shape.Normals).All(p => float.IsFinite(p.X + p.Y + p.Z));
}
