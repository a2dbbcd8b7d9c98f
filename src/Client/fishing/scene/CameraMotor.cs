using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// One way to place the camera: at an offset from its anchor, looking where it is turned or at its target.
public sealed class CameraMotor
{
    public SceneObject? Anchor, Target;
    public Vector3 AnchorOffset, Offset, TargetOffset, Angles;
    public float Distance;                               // further back along its view
    public float Sway;                                   // how much of its anchor's tilt it takes over, from 0 to 1

    Vector3 _held;                                       // who loses its anchor stays where it was

    internal CameraPose Find(Quaternion turn)
    {
        if (Anchor.IsAlive()) _held = Anchor.Position;
        var place = _held + AnchorOffset + Offset;
        var view = Target.IsAlive() ? Pose.Looking(Target.Position + TargetOffset - place, Vector3.UnitY) : turn * Pose.FromAngles(Angles);
        if (Sway > 0 && Anchor.IsAlive()) view = Quaternion.Slerp(Quaternion.Identity, Anchor.Rotation, Sway) * view;
        return new(place - Vector3.Transform(Vector3.UnitZ, view) * Distance, view);
    }
}

readonly record struct CameraPose(Vector3 Position, Quaternion Rotation)
{
    public static CameraPose Between(CameraPose from, CameraPose to, float t) => new(Vector3.Lerp(from.Position, to.Position, t), Quaternion.Slerp(from.Rotation, to.Rotation, t));
}
