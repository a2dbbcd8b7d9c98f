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

    public static SceneObject? FindObjectWithTag(SceneObject? from, string tag) => Hierarchy(from, false).FirstOrDefault(thing => thing.Tag == tag);
    public static int GetObjectCountWithTag(SceneObject? from, string tag, bool includeInactive = false) => Hierarchy(from, includeInactive).Count(thing => thing.Tag == tag);
    public static bool GetObjectBoolWithTag(SceneObject? from, string tag) => FindObjectWithTag(from, tag) != null;

    public static void HideObject(SceneObject? from, string name, bool shown) => FindObject(from, name, includeInactive: true)?.SetActive(shown);

    public static void ObjectActiveChange(SceneObject? from, bool active)
    {
        foreach (var thing in Hierarchy(from, true).ToList()) thing.SetActive(active);
    }

    public static void ObjectLayerChange(SceneObject? from, int layer)
    {
        foreach (var thing in Hierarchy(from, true)) thing.Layer = layer;
    }

    // Spares those that are named as the object itself.
    public static void DestroyChildObject(SceneObject? from)
    {
        foreach (var thing in Hierarchy(from, true))
            if (thing.Name != from!.Name) thing.Destroy();
    }

    public static void FlipObject(SceneObject thing) => thing.LocalScale *= new System.Numerics.Vector3(-1, 1, 1);

    // In seconds, 0 when the animator has no such clip.
    public static float GetAnimationLength(Animator? animator, string name) => animator?.LengthOf(name) ?? 0;
}
