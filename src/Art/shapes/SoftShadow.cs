using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Soft dark spots below what stands on a floor. Without them it would seem to hover.</summary>
static class SoftShadow
{
    const float Above = 0.01f;                                       // metres between the floor and the shadow

    /// <summary>Adds the shadow of something that stands on a floor at x, y, z, with the radii rx and rz.</summary>
    public static Clay Shadow(this Clay c, float x, float y, float z, float rx, float rz, float strength = 0.45f) => c.Net(3, 25, (i, j) =>
    {
        var (sin, cos) = MathF.SinCos(j * MathF.Tau / 24);
        return new Clay.Corner(V(x + rx * cos * i / 2, y + Above, z + rz * sin * i / 2),
            Vector3.UnitY, 0x3a2438, default, strength * (i == 0 ? 1 : i == 1 ? 0.75f : 0));
    });

    /// <summary>Lays shadows below a thing, as a part of it. Things with the same name share their shape.</summary>
    public static void Lay(SceneObject thing, string name, Action<Clay> shadows)
    {
        var renderer = new SceneObject("Shadow", thing).AddComponent<MeshRenderer>();
        renderer.Shape = Clay.Once($"shadow {name}", shadows);
        renderer.Material = Scenery.Flat;
        renderer.Pass = Pass.Clear;
    }

    /// <summary>Lays the shadow of a person who stands there.</summary>
    public static void LayPerson(SceneObject thing) => Lay(thing, "person", c => c.Shadow(0, 0, 0, 0.42f, 0.42f));
}
