using Brinecast.Engine;

namespace Brinecast.Tests;

static class Shapes
{
    /// <summary>Some graphics cards draw corners that are nowhere as long shards.</summary>
    public static bool IsWhole(this Shape shape) => shape.Points.Concat(shape.Normals).All(p => float.IsFinite(p.X + p.Y + p.Z));
}
