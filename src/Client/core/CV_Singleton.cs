using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One plain object of a class in the running game, made on first use.</summary>
public abstract class CV_Singleton<T> where T : class, new()
{
    public static T Instance => World.Current.Get<T>();
}
