using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>The hour at which each water is at its best, with a colour of its own over everything: for pictures of it, not for the play.</summary>
static class WaterLight
{
    const int Morning = 0, Noon = 1, Evening = 2, Night = 3;

    static readonly Dictionary<int, (int Hour, Rgb Tint)> Lights = new()
    {
        [500] = (Noon, Rgb.White), [501] = (Morning, 0xfff0ec), [502] = (Noon, 0xeaffd8), [503] = (Night, 0xffe8ff), [504] = (Evening, Rgb.White), [505] = (Noon, Rgb.White), [506] = (Morning, 0xf0e6ff),
        [507] = (Noon, 0xa8f0b8), [508] = (Night, 0xe0fff0), [509] = (Evening, 0xffb8a0), [510] = (Night, 0xf0f0ff), [511] = (Morning, 0xdcf4ff), [512] = (Night, 0xb0b8e8), [513] = (Evening, 0xffe8c8),
    };

    public static void Build(SceneObject sky, int water)
    {
        var (hour, tint) = Lights.GetValueOrDefault(water, (Noon, Rgb.White));
        Sky.Build(sky, hour);
        sky.GetComponent<MeshRenderer>()!.Tint = tint.ToColor();
        var (daylight, by) = (sky.GetComponent<Daylight>()!, new Vector4(tint.R, tint.G, tint.B, 1));
        var air = daylight.Atmosphere;
        daylight.Atmosphere = air with { Light = air.Light * by, Haze = air.Haze * by, Water = air.Water * by, Shallows = air.Shallows * by };
    }
}
