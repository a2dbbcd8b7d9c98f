/*
 * Registers the builder of the play's scene under the name of its enum value, and starts the play
 * when the scene is initialized.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

// The scene of a play: it opens the page and hands it the actors.
public sealed class InGame_SceneMain : SceneController
{
    public SceneObject mapParent, boat, brakeArrow;
    /// <summary>
    /// May be missing, unlike the other objects here, so users must check for null.
    /// </summary>
    public SceneObject? waterRenderer;
    public WaterSplashOnCamera waterSplashOnCamera;
    public LW_Rod rod;
    public LW_NPC npc;
    public LW_InGameRetryFishContainer retryFishContainer;
    public FishMoveDatumPoint fishMoveDatumPoint;

    public static void Register() => World.Current.Scenes.Register(nameof(eScene.InGame), InGameScene.Build);

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        var page = FlowNavigationHelper.PushPage<LW_InGame_Ui>(ePageUi.InGame_Ui);
        // The page needs this scene's actors before it gets ready for the first cast.
        page.InitSetting(this);
        page.StartCastReady();
    }
}
