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

    public static SceneObject SetLocalPositionX(this SceneObject thing, float value)
    {
        thing.LocalPosition = thing.LocalPosition with { X = value };
        return thing;
    }

    // For colour tags in texts. The colour's parts run from 0 to 1.
    public static string ToRGBHex(this Vector4 colour) => $"#{ToByte(colour.X):X2}{ToByte(colour.Y):X2}{ToByte(colour.Z):X2}";

    static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255);
}
