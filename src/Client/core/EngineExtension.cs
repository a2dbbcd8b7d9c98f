/*
 * Moves an object under a parent, then resets its local position, rotation and scale, which count
 * relative to that new parent.
 */
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

public static class EngineExtension
{
    public static SceneObject SetParentLocalReset(this SceneObject thing, SceneObject? parent)
    {
        thing.SetParent(parent);
        thing.LocalPosition = Vector3.Zero;
        thing.LocalRotation = Quaternion.Identity;
        thing.LocalScale = Vector3.One;
        return thing;
    }
}
