using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One view of a camera: it stands at an offset from its anchor, and looks at its target or, without one, where it is turned.</summary>
public sealed class CameraMotor
{
    const float Widest = 60, Narrowest = 16;             // degrees
    const float MostAside = 0.12f;                       // in the measure of Frame; further out the picture's edge would cut off a fish's head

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

    SceneObject? Subject => Target.IsAlive() ? Target : Anchor;

    /// <summary>
    /// Where the camera belongs in this step. The turn counts only without a target, and the lens only without a fish to fill the picture.
    /// </summary>
    internal CameraPose Find(Quaternion turn, float lens, float aspect)
    {
        HoldSubject();
        var place = _held + AnchorOffset + Offset;
        var view = Look(place, turn);
        var pose = new CameraPose(StepBack(place, view, Distance), view, lens);
        var frame = Frame;
        if (Fill > 0 && _heldSize > 0)
        {
            // How many units the picture is wide at the fish.
            float width = MathF.Max(_heldSize / Fill, Tall > 0 ? _heldSize / Tall * aspect : 0);
            pose = FitFish(pose, turn, width / aspect);
            // Brings a fish back that the offset has moved too far aside.
            float offset = Target.IsAlive() ? TargetOffset.X : AnchorOffset.X;
            frame.X += MathF.Max(0, 2 * offset / width - MostAside);
        }
        view = PutMiddleAt(frame, pose, aspect);
        if (Sway > 0 && Anchor.IsAlive()) view = Quaternion.Slerp(Quaternion.Identity, Anchor.Rotation, Sway) * view;
        return pose with { Rotation = view };
    }

    void HoldSubject()
    {
        if (Anchor.IsAlive()) _held = Anchor.Position;
        if (Size > 0) _heldSize = Size;
        else if (Fill > 0 && Subject.IsAlive()) _heldSize = Subject.GetComponentInChildren<LW_Fish>()?.GetFishScale() ?? 0;
    }

    Quaternion Look(Vector3 place, Quaternion turn) => Target.IsAlive()
        ? Pose.Looking(Target.Position + TargetOffset - place, Vector3.UnitY)
        : turn * Pose.FromAngles(Angles);

    static Vector3 StepBack(Vector3 place, Quaternion view, float distance) => place - Vector3.Transform(Vector3.UnitZ, view) * distance;

    // Chooses the lens that shows so many units of height at the fish. If not even the widest lens does, the camera also steps back.
    CameraPose FitFish(CameraPose pose, Quaternion turn, float height)
    {
        float away = Vector3.Distance(Subject.IsAlive() ? Subject.Position : _held + AnchorOffset, pose.Position);
        float leastAway = height / 2 / MathF.Tan(Widest * MathF.PI / 360);
        float lens = MathF.Max(Narrowest, 2 * Degrees(height / 2 / MathF.Max(leastAway, away)));
        if (away >= leastAway) return pose with { Lens = lens };
        var place = StepBack(pose.Position, pose.Rotation, leastAway - away);
        // Not down, where the boat would be in between.
        place.Y = MathF.Max(place.Y, pose.Position.Y);
        return new(place, Look(place, turn), lens);
    }

    // Turns the camera so that what was in the middle of the picture is seen at that place in it. It turns aside about the vertical and not about its
    // own axis, which would tilt the horizon whenever it looks down.
    static Quaternion PutMiddleAt(Vector2 frame, CameraPose pose, float aspect)
    {
        float height = MathF.Tan(pose.Lens * MathF.PI / 360);
        var place = Vector3.Normalize(new(frame.X * height * aspect, frame.Y * height, 1));
        var middle = Vector3.Transform(Vector3.UnitZ, pose.Rotation);
        // First down or up, until that place is as high as the middle was, and then aside.
        float down = MathF.Atan2(place.Y, place.Z) - MathF.Asin(Math.Clamp(middle.Y / MathF.Sqrt(1 - place.X * place.X), -1, 1));
        place = Vector3.Transform(place, Quaternion.CreateFromYawPitchRoll(0, down, 0));
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(middle.X, middle.Z) - MathF.Atan2(place.X, place.Z), down, 0);
    }

    static float Degrees(float tangent) => MathF.Atan(tangent) * 180 / MathF.PI;
}

readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float Lens)
{
    public static CameraPose Between(CameraPose from, CameraPose to, float t) =>
        new(Vector3.Lerp(from.Position, to.Position, t), Quaternion.Slerp(from.Rotation, to.Rotation, t), float.Lerp(from.Lens, to.Lens, t));
}
