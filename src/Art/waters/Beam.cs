/*
 * Hangs a fan of light, built once and shared, on an object and turns that object a full round
 * every 15 units of Time.Now.
 */
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>The beam of the lighthouse, which turns over the water at night.</summary>
sealed class Beam : Component
{
    /// <summary>
    /// The far row, i = 3, is at z = 51 and 6.9 wide to each side; there the last value has faded
    /// to 0.
    /// </summary>
    static readonly Shape Shape = new Clay().Net(4, 5,
        (i, j) => new Clay.Corner(V((j / 2f - 1) * (0.3f + i * 2.2f), i * -0.4f, i * 17), Vector3.UnitY, 0xfff0b8, default,
        (1 - i / 3f) * j switch { 2 => 0.42f, 1 or 3 => 0.17f, _ => 0 })).Build();

    public static void Build(SceneObject beam)
    {
        var renderer = beam.AddComponent<MeshRenderer>();
        renderer.Shape = Shape;
        renderer.Material = Scenery.Glow;
        renderer.Pass = Pass.Clear;
        beam.AddComponent<Beam>();
    }

    protected override void OnUpdate() => Object.LocalAngles = new Vector3(0, (float)(Time.Now * 24 % 360), 0);
}
