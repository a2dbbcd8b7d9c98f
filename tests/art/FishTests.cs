using Brinecast.Art;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class FishTests : GameTest
{
    public FishTests() => ArtBook.Register();

    static Shape ShapeOf(SceneObject fish) => fish.GetComponentInChildren<MeshRenderer>()!.Shape!;

    [Fact]
    public void Every_fish_is_whole_and_light_and_can_be_held()
    {
        foreach (string code in FishLooks.Codes)
        {
            var fish = Blueprints.Find("Prefabs/0_Pool/Fish/" + code)!.Make();
            var shape = ShapeOf(fish);
            Assert.True(shape.IsWhole(), $"{code} has corners that are nowhere");
            Assert.True(shape.Triangles.Length / 3 is > 500 and < 4000, $"{code} has {shape.Triangles.Length / 3} triangles");
            foreach (string point in new[] { "Fish_root", "Fish_mouth", "Bone004" }) Assert.True(fish.Find(point) != null, $"{code} lacks {point}");
            fish.DestroyNow();
        }
    }

    // In the book and on the map, a fish that the player hasn't caught yet is only a dark shape.
    [Fact]
    public void Every_fish_has_a_shape_of_its_own()
    {
        var kinds = FishLooks.Codes.GroupBy(code => string.Join(" ", new FishBody(FishLooks.Of(code)).Build().Points));
        Assert.Empty(kinds.Where(alike => alike.Count() > 1).Select(alike => string.Join(" and ", alike)));
    }

    [Fact]
    public void An_unknown_code_gives_a_fish_of_its_own_that_stays_the_same()
    {
        Assert.Equal(FishLooks.Of("NobodyKnowsMe").Side, FishLooks.Of("NobodyKnowsMe").Side);
        Assert.NotEqual(FishLooks.Of("NobodyKnowsMe").Side, FishLooks.Of("NorMe").Side);
        // The fish must look the same in every start of the program. So the red of its side is written down here.
        Assert.Equal(0.260f, FishLooks.Of("NobodyKnowsMe").Side.R, 0.001f);
    }
}
