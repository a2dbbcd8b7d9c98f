using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// One component of a class in the running game, on an object that stays through all scenes. A scene may bring a configured one; otherwise the
/// first use makes it. An override of OnCreate has to call the base first.
/// </summary>
public abstract class CV_Singleton_SceneUnit<T> : Component where T : CV_Singleton_SceneUnit<T>, new()
{
    public static T Instance
    {
        get
        {
            if (World.Current.Find<T>() is { IsDestroyed: false } known) return known;
            var found = World.Current.FindComponent<T>() ?? new SceneObject(typeof(T).Name).AddComponent<T>();
            World.Current.Set(found);
            return found;
        }
    }

    protected override void OnCreate()
    {
        if (World.Current.Find<T>() is { IsDestroyed: false } other && other != this)
        {
            Object.SetActive(false);                                 // a later scene brought a second one: the first one stays
            Object.Destroy();
            return;
        }
        World.Current.Set((T)this);
        World.Current.Scenes.KeepOnLoad(Object);
    }
}
