/*
 * Builds the fishing waters and the boat without a window and checks their geometry, flags and
 * movement. ArtBook.Register comes first in each test, as the blueprints, pictures and models are
 * looked up by name afterwards.
 */
using System.Numerics;
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class WaterTests : GameTest
{
    [Fact]
    public void Every_water_is_whole_and_light_and_leaves_the_fish_room()
    {
        ArtBook.Register();
        foreach (int stage in Enumerable.Range(500, 14))
        {
            var world = Blueprints.Find($"Prefabs/0_Pool/Map/World_{stage}")!.Make();
            Host.Run(0.1f);                                          // things that move by themselves need a moment to take their places
            var solid = world.GetComponentsInChildren<MeshRenderer>().Where(r => r.Pass == Pass.Solid).ToArray();
            Assert.All(world.GetComponentsInChildren<MeshRenderer>(),
                r => Assert.True(r.Shape!.IsWhole(), $"{r.Object.Name} of {stage} has corners that are nowhere"));
            int triangles = solid.Sum(r => r.Shape!.Triangles.Length / 3);
            Assert.True(triangles is > 500 and < 40_000, $"{stage} has {triangles} triangles");
            // A hooked fish swims up to 15 degrees to either side of the boat, and up to z = 36 nothing may stand in its way.
            var inTheWay = solid.SelectMany(r => r.Shape!.Points, (r, p) => r.Object.ToWorldPoint(p))
                .Where(p => p.Y is > 0.5f and < 4 && p.Z is > 3 and < 36 && MathF.Abs(p.X) < 0.27f * (p.Z + 3.6f));
            // The corridor starts at z = -3.6 and widens by 0.27, about the tangent of 15 degrees:
            // its half width is 1.8 at z = 3 and 10.7 at z = 36.
            Assert.True(!inTheWay.Any(), $"{stage} has something at {inTheWay.FirstOrDefault()}");
            world.DestroyNow();
        }
    }

    [Fact]
    public void Every_water_has_a_flag_of_its_own()
    {
        ArtBook.Register();
        var waters = TableReader.ReadFolder(ContentFolder.Tables).Stage;
        // Arrays with equal bytes still count as different keys, so the painted pixels become hex
        // text before they are grouped.
        Faults.None(waters.GroupBy(water => Convert.ToHexString(PictureBook.Paint(ResourceHelper.FlagName(water.Flag), 32).Data))
            .Where(alike => alike.Count() > 1)
            .Select(alike => $"The waters {string.Join(" and ", alike.Select(water => water.Index))} have the same flag."));
    }

    [Fact]
    public void A_boat_leans_with_the_waves_whichever_way_it_is_turned()
    {
        ArtBook.Register();
        var boats = new[] { 0, 90, 180 }.Select(turn => Model.Put("Object/Boat", turn: turn)).ToArray();
        float most = 0;
        for (int i = 0; i < 20; i++)
        {
            Host.Run(0.3f);
            // Between two unit vectors a small distance is about the angle in radians, so 0.03
            // means 1.7 degrees.
            most = MathF.Max(most, Vector3.Distance(boats[0].Up, Vector3.UnitY));
            Assert.Equal(0, Vector3.Distance(boats[0].Up, boats[2].Up), 0.001f);
            Assert.Equal(0, Vector3.Distance(boats[0].Up, boats[1].Up), 0.03f);
        }
        // Boats that never lean would agree with each other too, so the comparisons above prove
        // nothing without this.
        Assert.True(most > 0.03f, "The boat lies still.");
    }
}
