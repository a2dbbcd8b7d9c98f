using Brinecast.Engine;

namespace Brinecast.Client;

// One plain object of a class in the running game, made on first use.
public abstract class CV_Singleton<T> where T : class, new()
{
    public static T Instance => World.Current.Get<T>();
}
