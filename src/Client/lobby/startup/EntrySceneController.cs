using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The first scene of the game. It makes what all scenes share, and goes on to the title, or first to the privacy policy where the player has to
/// agree to it.
/// </summary>
public sealed class EntrySceneController : SceneController
{
    /// <summary>Starts the game. A new account gets this nickname. Without one, the player is asked for a name.</summary>
    public static void Start(string? nickname = null)
    {
        CV_App.Instance.firstNickname = nickname ?? NameRules.FirstNickname;
        var scenes = World.Current.Scenes;
        scenes.Register(nameof(eScene.Entry), static () => new SceneObject(nameof(eScene.Entry)).AddComponent<EntrySceneController>());
        scenes.Register(nameof(eScene.Title), static () => new SceneObject(nameof(eScene.Title)).AddComponent<TitleSceneController>());
        scenes.Register(nameof(eScene.Gdpr), static () => new SceneObject(nameof(eScene.Gdpr)).AddComponent<GDPRManager>());
        scenes.Register(nameof(eScene.Lobby), LobbyScene.Build);
        InGame_SceneMain.Register();
        FishTankSceneController.Register();
        CollectionViewModel.Register();

        NetworkService.Instance._eServerType = (NetworkService.eServerType)CV_App.Instance.Build.ServerType;
        scenes.Load(nameof(eScene.Entry));
    }

    protected override void OnStart() => StartRoutine(CoInitialize());

    IEnumerator CoInitialize()
    {
        yield return Wait.Until(() => CV_App.Instance.bInit);
        FlowNavigation.Instance.LoadingStepper = CV_UiManager.Instance;
        FlowNavigationHelper.ChangeScene(GDPRManager.HasToAsk(CV_DeviceLocale.GetCountry()) ? eScene.Gdpr : eScene.Title);
    }
}
