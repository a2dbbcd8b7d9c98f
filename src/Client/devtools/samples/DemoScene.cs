using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// What the samples share: some water to look at, and its splashes. The samples run without the game, so these have a pool of their own.
/// </summary>
static class DemoScene
{
    const float SplashTime = 2;

    public static SceneObject Build(int water)
    {
        var world = new SceneObject("Sample");
        foreach (string name in new[] { $"Map/World_{water}", $"Sky/Water_{water}", "Object/Sea" })
            Model.Put(name, world, scale: name.StartsWith("Sky") ? 40 : 1);
        return world;
    }

    public static Camera AddCamera(SceneObject parent, Vector3 at, Vector3 angles)
    {
        var camera = new SceneObject("Camera", parent) { LocalPosition = at, LocalAngles = angles }.AddComponent<Camera>();
        camera.FieldOfView = 60;
        return camera;
    }

    public static void Splash(SceneObject world, Vector3 at)
    {
        var pools = NamedPoolManager.Instance;
        pools.LoadPool(new("Sample", CV_PoolManager.Root + "Effect/", "Water_Splash_2"));
        var splash = pools.Spawn("Sample", "Water_Splash_2", world)!;
        splash.LocalPosition = at;
        pools.Despawn(splash, SplashTime);
    }
}
