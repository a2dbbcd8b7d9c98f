using Brinecast.Engine;

namespace Brinecast.Client;

// The first thing that a player sees, until the game's own title takes its place.
public sealed class StartScene : SceneController
{
    public static void Start()
    {
        World.Current.Scenes.Register(nameof(StartScene), static () => new SceneObject(nameof(StartScene)).AddComponent<StartScene>());
        FlowNavigation.Instance.LoadingStepper = CV_UiManager.Instance;
        FlowNavigationHelper.ChangeScene(nameof(StartScene));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HarbourScene.Build();
    }

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        FlowNavigationHelper.Push(nameof(StartPage), FlowNavigation.UiLayer.Page);
    }
}
