using Brinecast.Engine;

namespace Brinecast.Client;

// The scene with which the game starts, and starts again after a restart.
public sealed class TitleSceneController : SceneController
{
    protected override void OnCreate() => HarbourScene.Build();

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        var canvas = new SceneObject("Canvas").AddComponent<Overlay>();
        ((TitleViewController)Templates.Current.Open(nameof(ePageUi.Title_Ui), canvas.Object)).Initialize();
    }
}
