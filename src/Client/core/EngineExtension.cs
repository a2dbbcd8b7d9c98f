using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

public static class EngineExtension
{
    public static SceneObject SetParentLocalReset(this SceneObject thing, SceneObject? parent)
    {
        thing.SetParent(parent);
        (thing.LocalPosition, thing.LocalRotation, thing.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        return thing;
    }
}
