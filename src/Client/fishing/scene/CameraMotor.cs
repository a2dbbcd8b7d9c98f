using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// One view of a camera: it stands at an offset from its anchor, and looks at its target or, without one, where it is turned.
public sealed class CameraMotor
{
    const float Widest = 60, Narrowest = 16;             // degrees
    const float MostAside = 0.3f;                        // in the measure of Frame; further out the picture's edge would cut off a fish's head

    public SceneObject? Anchor, Target;
    public Vector3 AnchorOffset, Offset, TargetOffset, Angles;
    public float Distance;                               // units by which it steps back from there, against its view
    public float Sway;                                   // how much of its anchor's tilt it takes over, from 0 to 1
    public Vector2 Frame;                                // where in the picture its target or anchor is seen, from -1 to 1; 0 is the middle
    public float Fill;                                   // the part of the picture's width that a fish there takes; 0 leaves the lens alone
    public float Tall;                                   // the part of the picture's height that a hanging fish may take; 0 for a lying one
    public float Size;                                   // the fish's length; 0 asks the fish that the target or anchor carries

    // The anchor's last place and the fish's last size: a camera that loses its anchor stays there and goes on showing as much.
    Vector3 _held;
    float _heldSize;

    // Where the camera belongs in this step. The turn counts only without a target, and the lens only without a fish to fill the picture.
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
            // How many units the picture is wide at the fish.
            float width = MathF.Max(size / Fill, Tall > 0 ? size / Tall * aspect : 0);
            float away = Vector3.Distance(subject.IsAlive() ? subject.Position : _held + AnchorOffset, place);
            // From nearer, not even the widest lens shows so much.
            float leastAway = width / aspect / 2 / MathF.Tan(Widest * MathF.PI / 360);
            if (leastAway > away)
            {
                // Steps back until the fish fits in, but not down, where the boat would be in between.
                var back = place - Vector3.Transform(Vector3.UnitZ, view) * (leastAway - away);
                place = back with { Y = MathF.Max(back.Y, place.Y) };
                view = Look();
            }
            lens = MathF.Max(Narrowest, 2 * Degrees(width / aspect / 2 / MathF.Max(leastAway, away)));
            right += MathF.Max(0, 2 * (Target.IsAlive() ? TargetOffset.X : AnchorOffset.X) / width - MostAside);
        }
        float height = MathF.Tan(lens * MathF.PI / 360);
        view *= Pose.FromAngles(Degrees(Frame.Y * height), -Degrees(right * height * aspect), 0);
        if (Sway > 0 && Anchor.IsAlive()) view = Quaternion.Slerp(Quaternion.Identity, Anchor.Rotation, Sway) * view;
        return new(place, view, lens);

        Quaternion Look() => Target.IsAlive()
            ? Pose.Looking(Target.Position + TargetOffset - place, Vector3.UnitY)
            : turn * Pose.FromAngles(Angles);
    }

    static float Degrees(float tangent) => MathF.Atan(tangent) * 180 / MathF.PI;
}

readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float Lens)
{
    public static CameraPose Between(CameraPose from, CameraPose to, float t) =>
        new(Vector3.Lerp(from.Position, to.Position, t), Quaternion.Slerp(from.Rotation, to.Rotation, t), float.Lerp(from.Lens, to.Lens, t));
}
