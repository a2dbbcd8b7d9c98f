using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

// Where the game begins: it makes what all scenes share and goes on to the title.
public sealed class EntrySceneController : SceneController
{
    public static void Start()
    {
        Register<EntrySceneController>(eScene.Entry);
        Register<TitleSceneController>(eScene.Title);
        World.Current.Scenes.Register(nameof(eScene.Lobby), LobbyScene.Build);
        InGame_SceneMain.Register();

        NetworkService.Instance._eServerType = (NetworkService.eServerType)CV_ProjectInformation.Load().ServerType;
        World.Current.Scenes.Load(nameof(eScene.Entry));

        static void Register<T>(eScene scene) where T : SceneController, new() => World.Current.Scenes.Register(scene.ToString(), () => new SceneObject(scene.ToString()).AddComponent<T>());
    }

    protected override void OnStart() => StartRoutine(CoInitialize());

    IEnumerator CoInitialize()
    {
        yield return Wait.Until(() => CV_App.Instance.bInit);
        FlowNavigation.Instance.LoadingStepper = CV_UiManager.Instance;
        FlowNavigationHelper.ChangeScene(eScene.Title);
    }
}
