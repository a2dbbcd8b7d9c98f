using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// One way to place the camera: at an offset from its anchor, looking where it is turned or at its target.
public sealed class CameraMotor
{
    const float Widest = 60, Narrowest = 16;             // degrees
    const float MostAside = 0.3f;                        // as Frame: further out a fish would lose its head at the picture's edge

    public SceneObject? Anchor, Target;
    public Vector3 AnchorOffset, Offset, TargetOffset, Angles;
    public float Distance;                               // further back along its view
    public float Sway;                                   // how much of its anchor's tilt it takes over, from 0 to 1
    public Vector2 Frame;                                // where in the picture its target or anchor is, from -1 to 1; otherwise in the middle
    public float Fill;                                   // how much of the picture's width a fish there takes; 0 leaves the lens alone
    public float Tall;                                   // how much of the picture's height one that hangs may take; 0 for those that lie
    public float Size;                                   // of that fish, unless it hangs below the target or anchor

    Vector3 _held;                                       // who loses its anchor stays where it was, and goes on showing as much
    float _heldSize;

    internal CameraPose Find(Quaternion turn, float lens, float aspect)
    {
        if (Anchor.IsAlive()) _held = Anchor.Position;
        var place = _held + AnchorOffset + Offset;
        var view = Look();
        place -= Vector3.Transform(Vector3.UnitZ, view) * Distance;

        var subject = Target.IsAlive() ? Target : Anchor;
        if (Size > 0) _heldSize = Size;
        else if (Fill > 0 && subject.IsAlive()) _heldSize = subject.GetComponentInChildren<LW_Fish>()?.GetFishScale() ?? 0;
        float size = Fill > 0 ? _heldSize : 0, right = Frame.X;
        if (size > 0)
        {
            float width = MathF.Max(size / Fill, Tall > 0 ? size / Tall * aspect : 0);           // of the picture, where the fish is
            float away = Vector3.Distance(subject.IsAlive() ? subject.Position : _held + AnchorOffset, place);
            float least = width / aspect / 2 / MathF.Tan(Widest * MathF.PI / 360);
            if (least > away)
            {
                // Back until it fits in, but not down, where the boat would be in between.
                var back = place - Vector3.Transform(Vector3.UnitZ, view) * (least - away);
                place = back with { Y = MathF.Max(back.Y, place.Y) };
                view = Look();
            }
            lens = MathF.Max(Narrowest, 2 * Degrees(width / aspect / 2 / MathF.Max(least, away)));
            right += MathF.Max(0, 2 * (Target.IsAlive() ? TargetOffset.X : AnchorOffset.X) / width - MostAside);
        }
        float height = MathF.Tan(lens * MathF.PI / 360);
        view *= Pose.FromAngles(Degrees(Frame.Y * height), -Degrees(right * height * aspect), 0);
        if (Sway > 0 && Anchor.IsAlive()) view = Quaternion.Slerp(Quaternion.Identity, Anchor.Rotation, Sway) * view;
        return new(place, view, lens);

        Quaternion Look() => Target.IsAlive() ? Pose.Looking(Target.Position + TargetOffset - place, Vector3.UnitY) : turn * Pose.FromAngles(Angles);
    }

    static float Degrees(float tangent) => MathF.Atan(tangent) * 180 / MathF.PI;
}

readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float Lens)
{
    public static CameraPose Between(CameraPose from, CameraPose to, float t) =>
        new(Vector3.Lerp(from.Position, to.Position, t), Quaternion.Slerp(from.Rotation, to.Rotation, t), float.Lerp(from.Lens, to.Lens, t));
}
