using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Stands on a root object of a scene and opens its first pages.</summary>
public abstract class SceneController : Component
{
    sealed class Bootstrap { public bool IsLoaded; }

    /// <summary>Begins the scene. An override has to call the base first. The parameters are cleared afterwards.</summary>
    public virtual void Initialize(Parameters parameters)
    {
        var bootstrap = World.Current.Get<Bootstrap>();
        if (!bootstrap.IsLoaded)
        {
            World.Current.Scenes.Register(
                nameof(eScene.Bootstrap), static () => new SceneObject(nameof(eScene.Bootstrap)).AddComponent<BootstrapSceneController>());
            World.Current.Scenes.Load(nameof(eScene.Bootstrap), additive: true);
        }
        bootstrap.IsLoaded = true;
    }

    public virtual void Finalized() { }
}

/// <summary>Makes what all scenes share. It is loaded together with the first scene.</summary>
public sealed class BootstrapSceneController : Component
{
    protected override void OnStart()
    {
        _ = FlowNavigation.Instance;
        _ = CV_UiManager.Instance;
    }
}
