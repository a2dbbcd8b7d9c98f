using Brinecast.Engine;

namespace Brinecast.Client;

// Searches and changes of an object with all its descendants, depth first.
public static partial class CV_Util
{
    static IEnumerable<SceneObject> Hierarchy(SceneObject? from, bool includeInactive)
    {
        if (!from.IsAlive() || !includeInactive && !from.IsActive) yield break;
        yield return from;
        foreach (var child in from.Children)
            foreach (var thing in Hierarchy(child, includeInactive)) yield return thing;
    }

    public static SceneObject? FindObject(SceneObject? from, string name, bool includeInactive = false) => Hierarchy(from, includeInactive).FirstOrDefault(thing => thing.Name == name);

    // Null when there is none.
    public static List<SceneObject>? FindObjectAll(SceneObject? from, string name, bool includeInactive = false) =>
        Hierarchy(from, includeInactive).Where(thing => thing.Name == name).ToList() is { Count: > 0 } found ? found : null;


    // Spares those that are named as the object itself.
    public static void DestroyChildObject(SceneObject? from)
    {
        foreach (var thing in Hierarchy(from, true))
            if (thing.Name != from!.Name) thing.Destroy();
    }
}
