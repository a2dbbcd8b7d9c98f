using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>The hour at which each water looks best. It is used wherever a water is shown, except in the play: there the hour changes.</summary>
static class WaterLight
{
    const int Morning = 0, Noon = 1, Evening = 2, Night = 3;

    static readonly Dictionary<int, int> Hours = new()
    {
        [500] = Noon, [501] = Morning, [502] = Noon, [503] = Night, [504] = Noon, [505] = Morning, [506] = Evening,
        [507] = Noon, [508] = Morning, [509] = Evening, [510] = Night, [511] = Noon, [512] = Night, [513] = Evening,
    };

    public static void Build(SceneObject sky, int water) => Sky.Build(sky, Hours.GetValueOrDefault(water, Noon));
}
