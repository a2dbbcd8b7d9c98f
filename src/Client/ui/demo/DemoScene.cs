/*
 * A scene that opens the tour page as soon as it is initialized.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

// A second place to go to from the tour of the interface.
public sealed class DemoScene : SceneController
{
    public static bool IsHere => World.Current.Scenes.Active.Name == nameof(DemoScene);

    /// <summary>
    /// Works in both directions: from this scene it goes to StartScene, from any other it comes
    /// here.
    /// </summary>
    public static void Leave()
    {
        if (IsHere) { FlowNavigationHelper.ChangeScene(nameof(StartScene)); return; }
        // The scene is changed by name, so the name is registered first.
        World.Current.Scenes.Register(nameof(DemoScene), static () => new SceneObject(nameof(DemoScene)).AddComponent<DemoScene>());
        FlowNavigationHelper.ChangeScene(nameof(DemoScene));
    }

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        FlowNavigationHelper.Push(nameof(Demo_Tour), FlowNavigation.UiLayer.Page);
    }
}
