using Brinecast.Engine;

namespace Brinecast.Client;

// Shows what the interface can do, until the game's own first scene takes its place.
public sealed class DemoScene : SceneController
{
    const string Morning = "Demo_Morning", Evening = "Demo_Evening";

    public static void Start()
    {
        World.Current.Scenes.Register(Morning, Build);
        World.Current.Scenes.Register(Evening, Build);
        FlowNavigation.Instance.LoadingStepper = CV_UiManager.Instance;
        Change();
    }

    static void Build() => new SceneObject(nameof(DemoScene)).AddComponent<DemoScene>();

    public static void Change() =>
        FlowNavigationHelper.ChangeScene(World.Current.Scenes.Active.Name == Morning ? Evening : Morning);

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        FlowNavigationHelper.Push(nameof(Demo_Harbour), FlowNavigation.UiLayer.Page);
    }
}
