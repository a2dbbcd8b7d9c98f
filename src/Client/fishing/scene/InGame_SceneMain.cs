/*
 * Registers InGameScene.Build as the builder of the play's scene; Build adds this component and
 * fills its public fields. Initialize needs those actors: it spawns the stage's map under
 * mapParent and starts the page. Finalized returns the pooled models.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The scene of a play: it shows the waters, opens the page and hands it the actors.</summary>
public sealed class InGame_SceneMain : SceneController
{
    public SceneObject mapParent = null!, brakeArrow = null!, waterRenderer = null!;
    public LeaningBoat boat = null!;
    public WaterSplashOnCamera waterSplashOnCamera = null!;
    public SeaEffects sea = null!;
    public CameraMoods cameraMoods = null!;
    public LW_Rod rod = null!;
    public LW_NPC npc = null!;
    public LW_InGameRetryFishContainer retryFishContainer = null!;
    public FishMoveDatumPoint fishMoveDatumPoint = null!;
    public FarFish farFish = null!;

    SceneObject? map;

    /// <summary>
    /// Compares with the name that Register uses, so the two must change together.
    /// </summary>
    public static bool IsOpen => World.Current.Scenes.Active.Name == nameof(eScene.InGame);
    public static void Register() => World.Current.Scenes.Register(nameof(eScene.InGame), InGameScene.Build);

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        var data = CV_DataManager.Instance;
        map = CV_PoolManager.Instance
            .Spawn(CV_PoolManager.ePoolMgrCategory.Map, $"World_{data.playerData.GetTbStage()!.Index}")
            .SetParentLocalReset(mapParent);

        var page = FlowNavigationHelper.PushPage<LW_InGame_Ui>(ePageUi.InGame_Ui);
        page.InitSetting(this);
        // Reads the page's tbStage at once to choose a fish, so the page must know its stage by
        // now.
        farFish.Init(page);
        if (data.isInGameStartSunglasses)
        {
            // Clears both flags, so the next play goes to StartCastReady unless the first is set
            // again.
            data.isInGameStartSunglasses = data.isFromInGamePopupMenu = false;
            page.Init(eInGameStatus.Fishing_Prepare_Delay);
        }
        else page.StartCastReady();
    }

    public override void Finalized()
    {
        base.Finalized();
        // Takes the jump component off the fish before the pool gets it back.
        farFish.Leave();
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Map, map);
    }
}
