using Brinecast.Engine;

namespace Brinecast.Client;

// Every start and every restart of the game passes here.
public sealed class TitleSceneController : SceneController
{
    protected override void OnCreate() => HarbourScene.Build();

    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        ((TitleViewController)Templates.Current.Open(nameof(ePageUi.Title_Ui), new SceneObject("Canvas").AddComponent<Overlay>().Object)).Initialize();
    }
}
