using System.Numerics;
using Brinecast.Art;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The backs of surfaces aren't drawn. So where a model is open, or a surface looks the wrong way, one sees through it.
public sealed class SolidityTests : GameTest
{
    const int Size = 300;                                            // pixels along each side of the picture
    const int Tolerated = 40;                                        // pixels: thin slits that nobody notices

    public SolidityTests() => ArtBook.Register();

    [Fact]
    public void Nobody_looks_through_what_stands_in_waters_tanks_and_rooms()
    {
        foreach (int stage in Enumerable.Range(500, 14)) Look($"Map/World_{stage}", new(0.36f, 2.72f, -3.6f), 60);
        foreach (int tank in Enumerable.Range(1, 4)) Look($"Object/FishTank_{tank}", new(0, 0, -9), 50);
        foreach (int partner in Enumerable.Range(70001, 3)) Look($"Map/Room_{partner}", new(0, 1.2f, -3.4f), 45);
    }

    [Fact]
    public void Nobody_looks_through_a_fish_from_any_side()
    {
        // beside it, above, below, before and behind
        Vector3[] places = [new(3, 0.3f, 0.2f), new(0.4f, 3, 0.3f), new(0.4f, -3, 0.3f), new(0.5f, 0.5f, 3), new(0.5f, 0.5f, -3)];
        foreach (string code in FishLooks.Codes)
            foreach (var from in places) Look($"Fish/{code}", from, 20, Vector3.Normalize(-from));
    }

    // `view` is the camera's field of view in degrees. It looks along z unless another direction is given.
    void Look(string name, Vector3 from, float view, Vector3? ahead = null)
    {
        var thing = Blueprints.Find("Prefabs/0_Pool/" + name)!.Make();
        Host.Run(0.1f);                                              // things that move by themselves need a moment to take their places
        var camera = new SceneObject("Eye", thing) { LocalPosition = from }.AddComponent<Camera>();
        camera.Object.LocalRotation = Pose.Looking(ahead ?? Vector3.UnitZ, Vector3.UnitY);
        (camera.FieldOfView, camera.Aspect) = (view, 1);
        int open = CountOpen(thing, camera);
        Assert.True(open < Tolerated, $"One looks through {name} at {open} pixels, as seen from {from}");
        thing.DestroyNow();
    }

    // Draws only how near each surface is, and counts the pixels at which the nearest one shows its back, as all pixels around them do.
    static int CountOpen(SceneObject thing, Camera camera)
    {
        float[] fronts = new float[Size * Size], backs = new float[Size * Size];             // 1 / distance
        foreach (var part in thing.GetComponentsInChildren<MeshRenderer>().Where(part => part.Pass == Pass.Solid))
        {
            var seen = part.Shape!.Points.Select(p => camera.ToViewport(part.Object.ToWorldPoint(p)) * new Vector3(Size, Size, 1)).ToArray();
            for (int i = 0; i < part.Shape.Triangles.Length; i += 3)
                Draw(seen[part.Shape.Triangles[i]], seen[part.Shape.Triangles[i + 1]], seen[part.Shape.Triangles[i + 2]]);
        }
        return Enumerable.Range(Size, Size * (Size - 2)).Count(at => new[] { 0, -1, 1, -Size, Size }.All(step => IsOpen(at + step)));

        bool IsOpen(int at) => backs[at] > fronts[at] * 1.005f;

        void Draw(Vector3 a, Vector3 b, Vector3 c)
        {
            float area = Cross(b - a, c - a);
            if (MathF.Min(a.Z, MathF.Min(b.Z, c.Z)) < camera.Near || MathF.Abs(area) < 1e-3f) return;
            float[] nearest = area < 0 ? fronts : backs;
            var (low, high) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
            for (int y = Math.Max(0, (int)low.Y); y <= Math.Min(Size - 1, (int)high.Y); y++)
                for (int x = Math.Max(0, (int)low.X); x <= Math.Min(Size - 1, (int)high.X); x++)
                {
                    var p = new Vector3(x + 0.5f, y + 0.5f, 0);
                    float ofA = Cross(b - p, c - p) / area, ofB = Cross(c - p, a - p) / area, ofC = 1 - ofA - ofB;
                    if (ofA < 0 || ofB < 0 || ofC < 0) continue;
                    nearest[y * Size + x] = MathF.Max(nearest[y * Size + x], ofA / a.Z + ofB / b.Z + ofC / c.Z);
                }
        }
    }

    static float Cross(Vector3 a, Vector3 b) => a.X * b.Y - a.Y * b.X;
}
