using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Client.PlayView;

namespace Brinecast.Client;

/// <summary>
/// Sets the actors of a play into the scene, and the cameras around them. The boat looks along +z. The page finds some actors by their names.
/// </summary>
static class InGameScene
{
    static readonly Vector3 Player = new(0.17f, 1.86f, -1.3f), Helm = new(0, 0, -3.6f);

    public static void Build()
    {
        var main = Put<InGame_SceneMain>("InGame");
        main.mapParent = new("MapParent");
        main.waterRenderer = Model.Put("Object/Sea");
        main.waterRenderer.AddComponent<SeaFlow>();
        main.waterRenderer.GetComponent<MeshRenderer>()!.Tint = new(255, 255, 255, 50);      // so clear that one sees the fishes in it

        main.boat = Put<LeaningBoat>("Boat");
        var deck = Model.Put("Object/Deck", main.boat.Object);       // rides the waves with all that stands on it
        main.rod = Put<LW_Rod>("Rod", deck);
        main.npc = Put<LW_NPC>("Partner", deck);
        main.rod.Object.LocalPosition = Player;
        Model.Put("Object/Gull", deck, new(-1.32f, 0.93f, 2.12f), 150);
        main.brakeArrow = new("BrakeArrow");
        main.sea = Put<SeaEffects>("SeaEffects");

        main.fishMoveDatumPoint = Put<FishMoveDatumPoint>("FishMoveDatumPoint");
        main.fishMoveDatumPoint.Object.LocalPosition = Helm;
        main.fishMoveDatumPoint.isShowLimitLine = World.Current.Find<CV_CheatKey>() != null;             // only with the developers' tools
        main.farFish = Put<FarFish>("FarFish");
        main.retryFishContainer = Put<LW_InGameRetryFishContainer>("RetryFish");
        main.waterSplashOnCamera = Put<WaterSplashOnCamera>("WaterSplash");
        foreach (string name in new[] { "fishParent", "predatorParent", "CameraPosForFishLimitX" }) _ = new SceneObject(name);
        var line = Put<LineRenderer>("LandingLine");
        line.SetCount(2);
        line[0] = new(0.72f, 6, 2.2f);

        main.mapParent.AddComponent<Fairway>().fish = main.mapParent.Scene.Find("fishParent")!;

        main.cameraMoods = PlaceCameras(deck, new SceneObject("CameraFightingTarget"), main.npc.Object);
    }

    static CameraMoods PlaceCameras(SceneObject deck, SceneObject fightingTarget, SceneObject partner)
    {
        var camera = Put<CV_Camera>("CameraRig");
        new SceneObject("Camera", camera.Object).AddComponent<Camera>().Far = 500;
        camera.cameraFightingTargetObj = fightingTarget;
        fightingTarget.LocalPosition = new(0, 0, 60);
        var closeUp = new SceneObject("PartnerActiveSkillCam").AddComponent<Camera>().Object.AddComponent<LW_InGame_PartnerActiveSkillCam>();
        closeUp.partner = partner;
        camera.PartnerActiveSkillCam = closeUp;

        var helm = new SceneObject("Helm", deck) { LocalPosition = Helm };
        var face = new SceneObject("PartnerFace", deck) { LocalPosition = new(1.1f, 1.62f, 0.2f) };
        // the intro: eye to eye with the partner, then from beside the boat, from above it and from behind the player
        OnBoat(PlayView.PartnerFace, new(-0.95f, 1.78f, 3.7f), face);
        OnBoat(BesideBoat, new(-3.1f, 3.3f, 1.6f), face);
        OnBoat(AboveBoat, new(-1.5f, 6.2f, -5.5f), fightingTarget, new(0, -24, 0));
        OnBoat(BehindPlayer, new(0.4f, 3.8f, -2.2f), fightingTarget, new(5, -14, 0));
        // ready to cast and waiting for a bite; then the view that follows the lure
        OnBoat(Ready, new(0.04f, 2.62f, 0.4f), fightingTarget, new(11, -11, 0));
        OnBoat(Lure, new(-0.6f, 4.6f, -0.8f), null);
        camera.motors[Lure].Frame = new(0, 0.5f);
        OnBoat(Fighting, new(-0.21f, 2.45f, 1.08f), fightingTarget, new(0, -2.51f, 0));
        OnBoat(PlayView.Partner, new(0.75f, 1.95f, 2.6f), new SceneObject("PartnerView", deck) { LocalPosition = new(2.03f, 1.5f, 0.72f) });

        // fishes in the air: at the strike, when they are caught, and when a predator comes
        foreach (int view in new[] { Strike, Catch, Predator })
        {
            var motor = camera.motors[view];
            motor.Angles = new(CameraMoods.LeapAngle, 0, 0);
            motor.Frame = new(0, 0.35f);
            motor.Fill = 0.62f;
        }
        camera.motors[Predator].Distance = 5;
        OnBoat(CatchFromBoat, new(-1.4f, 2.4f, 2.4f), null);
        camera.motors[CatchFromBoat].Frame = new(0, 0.12f);
        camera.motors[CatchFromBoat].Fill = 0.62f;
        // These fishes leap aslant, and a wide window would cut off their heads.
        foreach (int view in new[] { Strike, CatchFromBoat, Catch, Predator }) camera.motors[view].Tall = 0.7f;
        var predatorParent = deck.Scene.Find("predatorParent");
        foreach (var (view, side) in new[] { (PredatorFromRight, 1), (PredatorFromLeft, -1) })
        {
            var motor = camera.motors[view];
            motor.Anchor = predatorParent;
            motor.Target = predatorParent;
            motor.Offset = new(2.4f * side, 1.6f, -3.6f);
            motor.Frame = new(0, 0.4f);
            // A predator that looks at the boat is only half as wide in the picture as it is long.
            motor.Fill = 0.8f;
            motor.Tall = 0.8f;
        }
        // the landed fish, with the partner behind it
        var landing = camera.motors[Landing];
        landing.Anchor = new SceneObject("LandedFish") { LocalPosition = new(0.634f, 2.8f, 2.626f) };
        landing.Angles = new(9, 0, 0);
        landing.Frame = new(-0.46f, 0.27f);
        // a weak fish in the water, seen from near
        var weak = camera.motors[WeakFish];
        weak.Offset = new(0.9f, 0.3f, -7.4f);
        weak.TargetOffset = new(0, LW_Fish.SwimLift, 0);
        weak.Frame = new(0, 0.05f);
        weak.Fill = 0.3f;
        return camera.Object.AddComponent<CameraMoods>();

        void OnBoat(int view, Vector3 offset, SceneObject? target, Vector3 targetOffset = default)
        {
            var motor = camera.motors[view];
            motor.Anchor = helm;
            motor.Offset = offset;
            motor.Target = target;
            motor.TargetOffset = targetOffset;
            motor.Sway = 0.4f;
        }
    }

    static T Put<T>(string name, SceneObject? parent = null) where T : Component, new() => new SceneObject(name, parent).AddComponent<T>();
}
