using Brinecast.Engine;

namespace Brinecast.Client;

// Sets the actors of a play into the scene. The page finds some of them by their names.
static class InGameScene
{
    public static void Build()
    {
        var main = Put<InGame_SceneMain>("InGame");
        new SceneObject("Camera").AddComponent<Camera>().Object.AddComponent<CV_Camera>();
        (main.mapParent, main.boat, main.brakeArrow) = (new("Map"), new("Boat"), new("BrakeArrow"));
        main.waterRenderer = new("Sea");
        (main.rod, main.npc) = (Put<LW_Rod>("Rod"), Put<LW_NPC>("Partner"));
        main.fishMoveDatumPoint = Put<FishMoveDatumPoint>("FishMoveDatumPoint");
        main.retryFishContainer = Put<LW_InGameRetryFishContainer>("RetryFish");
        main.waterSplashOnCamera = Put<WaterSplashOnCamera>("WaterSplash");
        foreach (string name in new[] { "fishParent", "predatorParent", "CameraFightingTarget", "LandingLine", "CameraPosForFishLimitX" }) _ = new SceneObject(name);
    }

    static T Put<T>(string name) where T : Component, new() => new SceneObject(name).AddComponent<T>();
}
