using Brinecast.Engine;

namespace Brinecast.Client;

// The scene with which the game starts, and starts again after a restart.
public sealed class TitleSceneController : SceneController
{
    protected override void OnCreate() => HarbourScene.Build();

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        ((TitleViewController)Templates.Current.Open(nameof(ePageUi.Title_Ui), new SceneObject("Canvas").AddComponent<Overlay>().Object)).Initialize();
    }
}
