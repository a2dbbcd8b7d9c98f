using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The scene of the title screen. A restart of the game leads back here.</summary>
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
