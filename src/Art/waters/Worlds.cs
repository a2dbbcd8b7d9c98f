using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Builds what is to be seen around the boat, by the number of the stage. Each water has a file of its own; how they are written:
/// <see cref="Scenery"/>.
/// </summary>
static class Worlds
{
    static readonly Dictionary<int, Action<Scenery>> Waters = new()
    {
        [500] = OldPier.Build, [501] = BreakfastBay.Build, [502] = MittenShoals.Build, [503] = LanternReef.Build,
        [504] = HammockLagoon.Build, [505] = ButtonIsles.Build, [506] = WhistlingChannel.Build, [507] = KelpCathedral.Build,
        [508] = SnoringIsland.Build, [509] = CinderSteps.Build, [510] = MoonmilkDeep.Build, [511] = IceboxNarrows.Build,
        [512] = ThursdayTrench.Build, [513] = EdgeOfTheMap.Build,
    };

    static readonly Dictionary<int, (Action<SceneObject> Build, Vector3 Lighthouse)> Made = [];

    /// <summary>Builds the water of a stage. A stage that has none here gets a few islands.</summary>
    public static void Build(SceneObject world, int stage)
    {
        if (!Made.TryGetValue(stage, out var made))
        {
            var scenery = new Scenery();
            Waters.GetValueOrDefault(stage, Islands)(scenery);
            Made[stage] = made = (scenery.Finish(), scenery.Lighthouse);
        }
        made.Build(world);
        var beam = new SceneObject("LongBeam", world) { LocalPosition = made.Lighthouse };
        Beam.Build(beam);
        beam.SetActive(false);                                       // the game switches it on in the evening
    }

    static void Islands(Scenery s) =>
        s.Ground.At(-22, 0, 66, Harbour.Island, turnY: 20, scale: 1.4f).At(26, 0, 88, Harbour.Island, turnY: -15, scale: 1.6f);
}
