/*
 * Builds partners, their clothes and weapons, and the player from blueprints, and checks shapes
 * and the positions of joints after the world has run for a while without a window. The
 * constructor registers the art first, because every test looks its blueprints up by path. Times
 * are in seconds of the host's run, so a change to the length of a motion can move a pose out of
 * the moment that a test looks at.
 */
using Brinecast.Art;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class PeopleTests : GameTest
{
    const string Parts = "Prefabs/0_Pool/Partner/Parts/", Accessories = "Prefabs/0_Pool/Partner/Accessories/";

    public PeopleTests() => ArtBook.Register();

    [Fact]
    public void Partners_know_every_state_and_stay_whole_in_all_of_them()
    {
        foreach (int partner in new[] { 70001, 70002, 70003, 70009 })             // the last has no motions of her own
        {
            var body = Blueprints.Find($"{Parts}NPC_{partner}")!.Make();
            Assert.True(body.GetComponentsInChildren<MeshRenderer>().All(part => part.Shape!.IsWhole()), $"{partner} has corners that are nowhere");
            var animator = body.GetComponent<Animator>()!;
            foreach (var state in Enum.GetValues<CV_Enum.eNpcAniValue>().Where(state => state != CV_Enum.eNpcAniValue.None))
            {
                // The state is asked for by its number but compared by its name, so the animator's
                // states must be called exactly like the enum's members. The half second lets the
                // change happen before the joints are measured.
                animator.SetInteger(CV_Define.NPC_ACTION, (int)state);
                Host.Run(0.5f);
                Assert.Equal(state.ToString(), animator.State);
                foreach (string joint in new[] { "Head", "HandL", "HandR", "FootL", "FootR" })
                {
                    var at = body.Find(joint)!.Position;
                    // The sideways distances are added, so a hand at X 0.9 and Z 0.7 fails with
                    // 1.6, though neither is too far alone.
                    Assert.True(
                        MathF.Abs(at.X) + MathF.Abs(at.Z) < 1.5f && at.Y is > -0.3f and < 2.5f,
                        $"{state}: the {joint} of {partner} is at {at}");
                }
            }
            body.DestroyNow();
        }
    }

    [Fact]
    public void Whatever_partners_can_wear_is_there_and_light_enough()
    {
        // The rows below come from the published tables, so these must be set first; the base
        // class empties them again in Dispose.
        TableSet.Published = TableReader.ReadFolder(ContentFolder.Tables);
        foreach (var row in tb_PartnerItem.Objects.Where(row => PartnerRules.IsCostume(row.ItemType)))
        {
            // A costume without a blueprint fails here already, by the null that Make is called
            // on.
            var thing = Blueprints.Find(row.ItemType == PartnerItemType.Clothes
                ? $"{Parts}NPC_Clothes_{row.Index}"
                : $"{Accessories}NPC_Item_{row.Index}")!.Make();
            // Things with a SkinRenderer are measured by that, the others by their MeshRenderer.
            var shape = thing.GetComponent<SkinRenderer>()?.Shape ?? thing.GetComponent<MeshRenderer>()!.Shape!;
            Assert.True(shape.IsWhole(), $"{row.EventName} has corners that are nowhere");
            // Three entries make a triangle, so 300 entries count as 100. Both limits are
            // themselves excluded.
            Assert.True(shape.Triangles.Length / 3 is > 60 and < 5500, $"{row.EventName} has {shape.Triangles.Length / 3} triangles");
        }
    }

    [Theory]
    [InlineData("NPC_Weapon_311", true)]
    [InlineData("Flying_Weapon_311", false)]                         // the game itself moves this one across the water
    public void What_a_partner_throws_leaves_the_hand_but_not_the_water(string name, bool leaves)
    {
        var weapon = Blueprints.Find("Prefabs/0_Pool/Partner/Weapon/" + name)!.Make();
        Host.Run(2);
        // The distance is from the world's origin, and one part beyond 3 is enough to count as
        // having left.
        Assert.Equal(leaves, weapon.GetComponentsInChildren<MeshRenderer>().Any(part => part.Object.Position.Length() > 3));
    }

    [Theory]
    [InlineData(20)]
    [InlineData(-20)]
    public void The_rod_leans_away_from_the_fish_but_its_tip_bends_towards_it(float lean)
    {
        var player = Blueprints.Find("Prefabs/0_Pool/Player/Parts/Player_Body")!.Make();
        player.LocalAngles = new(0, 0, lean);
        player.GetComponent<Animator>()!.Play("h_tug_loop");
        Host.Run(0.5f);
        // With a lean of 20 the bend must have a positive X, with -20 a negative one; a rod that
        // stays straight gives 0 and fails both.
        Assert.Equal(MathF.Sign(lean), MathF.Sign(player.Find("Bend")!.LocalPosition.X));
    }

    [Fact]
    public void The_reel_is_cranked_away_from_her_over_its_top()
    {
        var player = Blueprints.Find("Prefabs/0_Pool/Player/Parts/Player_Body")!.Make();
        player.GetComponent<Animator>()!.Play("h_tug_loop");
        Host.Run(0.5f);
        // Follows the left hand for 20 steps in the reel's own space, so that movements of the
        // whole body don't count.
        var turn = Enumerable.Range(0, 20).Select(_ =>
        {
            Host.Step();
            return player.Find("Reel")!.ToLocal(player.Find("Hand_L")!.Position);
        }).ToArray();
        // Only samples 1 to 18 can be the top, so that it has a neighbour on either side for the
        // comparison of Z.
        int top = Enumerable.Range(1, turn.Length - 2).MaxBy(i => turn[i].Y);
        Assert.True(turn[top + 1].Z > turn[top - 1].Z);
    }

    [Fact]
    public void The_cast_bends_the_rod_back_until_the_lure_flies()
    {
        var player = Blueprints.Find("Prefabs/0_Pool/Player/Parts/Player_Body")!.Make();
        player.GetComponent<Animator>()!.Play("h_casting");
        Host.Run(0.44f);
        Assert.True(player.Find("Bend")!.LocalPosition.Y > 0.3f);
        // The runs add up: the rod is looked at after 0.44 and after 0.59 seconds, and its bend
        // must change sign in between.
        Host.Run(0.15f);
        Assert.True(player.Find("Bend")!.LocalPosition.Y < 0);
    }

    [Fact]
    public void Clothes_that_nobody_knows_are_plain_ones() =>
        Assert.NotNull(Blueprints.Find(Parts + "NPC_Clothes_7999")!.Make().GetComponent<SkinRenderer>()!.Shape);
}
