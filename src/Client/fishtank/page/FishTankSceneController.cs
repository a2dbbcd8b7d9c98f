using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The scene of the aquarium. It shows one tank at a time, with the fishes that live in it; the page FishTank_Ui lies above.</summary>
public sealed class FishTankSceneController : SceneController
{
    const float Depth = -5;                              // the height of the tank's middle; the surface of the sea is at 0
    const float Magnified = 1.25f;                       // the fishes look larger than they are, as through water

    public FishTankCamMove view = null!;
    public SchoolController school = null!;
    SceneObject? _background;
    List<HaveFishInfo> _fishes = [];                     // those that swim in the tank, in the order of the school

    public eScene Exit { get; private set; }             // the scene from which the player came, and to which the page leads back

    public static void Register() => World.Current.Scenes.Register(nameof(eScene.FishTank), () => Build());

    public static FishTankSceneController Build()
    {
        var scene = new SceneObject("FishTank").AddComponent<FishTankSceneController>();
        scene.school = new SceneObject("FishTank_Environment") { LocalPosition = new(0, Depth, 0) }.AddComponent<SchoolController>();
        scene.school.Touched = scene.OnTouchFish;
        scene.view = new SceneObject("Camera") { LocalPosition = new(0, Depth, -FishTankCamMove.Distance) }.AddComponent<FishTankCamMove>();
        return scene;
    }

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        Exit = parameters.GetValueOrDefault("exit", eScene.Lobby);
        SkyManager.Instance.SetActive(false);                        // the sky would be seen in the tank, and light it
        FlowNavigationHelper.PushPage<FishTank_Ui>(ePageUi.FishTank_Ui);
    }

    public void ShowTank(int tankIndex)
    {
        HideTank();
        // A new tank that nobody has modelled yet looks like the first one.
        if (!CV_PoolManager.IsModelled(CV_PoolManager.ePoolMgrCategory.Object, $"FishTank_{tankIndex}")) tankIndex = 1;
        _background = CV_PoolManager.Instance
            .Spawn(CV_PoolManager.ePoolMgrCategory.Object, $"FishTank_{tankIndex}")
            .SetParentLocalReset(school.Object);
        AutoFitCameraSize.FitBackdrop(_background, view.Camera);
    }

    public void HideTank()
    {
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Object, _background);
        _background = null;
    }

    /// <summary>Fills the tank anew. Fishes that were in it before swim on from where they are.</summary>
    public void ShowFishes(List<HaveFishInfo> fishes)
    {
        var before = _fishes.Zip(school._roamers).ToLookup(static pair => pair.First.id, static pair => pair.Second);
        school.FHAllRemoveFish();
        FollowCamera();
        for (int i = 0; i < fishes.Count; i++)
        {
            school.FHAddFish(i, fishes[i].fishIndex, new(Magnified * TableData.Instance.GetFishScale(fishes[i].size, false)));
            if (before[fishes[i].id].FirstOrDefault() is { } fish) school._roamers[i].GoOnFrom(fish);
        }
        _fishes = fishes;
    }

    protected override void OnUpdate() => FollowCamera();

    // The fishes follow the camera along the glass. In a wide window they have more room.
    void FollowCamera()
    {
        school.Middle = view.Object.LocalPosition.X;
        school.Room = new(Math.Clamp(view.HalfWidth * 0.9f, 1.6f, 4.5f), 2.1f, 1.9f);
    }

    void OnTouchFish(SchoolChild fish)
    {
        if (school._roamers.Exists(other => other.IsShown)) return;  // the player looks at one fish, and the finger turns it
        fish.Touch();
        school.Startle(fish.Object.Position);
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Aqua_Bubble);
        CV_PoolManager.Instance.SpawnEffect(
            "Effect_FishTouch_Bubble01", 2, school.Object.ToLocal(fish.Object.Position), Quaternion.Identity, school.Object);
    }

    /// <summary>Shows bubbles. The page calls this after fishes were sold or moved.</summary>
    public void PlayBubbles()
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Aqua_Bubble);
        for (int i = -1; i <= 1; i++)
            CV_PoolManager.Instance.SpawnEffect("Effect_Bubble03", 3, new(i * 0.9f, -2.2f, -1.5f), Quaternion.Identity, school.Object);
    }
}
