using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Art.Maths;
using static Brinecast.Contract.CV_Enum.eRodAniValue;

namespace Brinecast.Art;

/// <summary>
/// The player's own hands, rod and reel, as she sees them. The right hand is at 0 and holds the rod, which points along +z; her eyes are behind and
/// above them. Each state of the rod, such as `h_casting`, places them in its own way: see `Acts`.
/// </summary>
static class Angler
{
    static readonly Vector3 ReelAt = V(0, -0.02f, 0.13f), Crank = ReelAt + Rods.CrankAt;

    public static void Build(SceneObject player)
    {
        var body = new SceneObject("Body", player);
        var grip = new SceneObject("Grip", body);
        _ = new SceneObject("Rod", grip);
        _ = new SceneObject("Bend", grip);
        new SceneObject("Reel", grip).LocalPosition = ReelAt;
        new SceneObject("Canvas", grip).LocalPosition = ReelAt + V(0, 0.12f, 0);
        AnglerHand.Right.Build(body, default, V(0.47f, -0.4f, -0.78f));
        var arm = AnglerHand.Left.Build(body, Knob(0), V(-0.55f, -0.45f, -0.72f));
        _ = new SceneObject("Watch_Root", arm) { LocalPosition = V(0, 0, 0.1f), LocalAngles = new(-90, 0, 0), LocalScale = new(0.82f) };
        player.AddComponent<Rig>().Softness = 0.34f;
        player.AddComponent<Animator>().States = new AnimatorStates(Acts).With<CV_Enum.eRodAniValue>(CV_Define.ROD_ACTION, 0);
    }

    // ---- what she does ----

    static Clip Act(CV_Enum.eRodAniValue state, float seconds, Action<Rig, float> pose, CV_Enum.eRodAniValue next = None) =>
        Rig.Act(state.ToString(), seconds, pose, next == None ? null : next.ToString(), loop: next == None);

    /// <summary>
    /// Where the knob of the reel's handle is after so many turns; the left hand holds it. Above the reel it moves away from her, and below it back.
    /// </summary>
    static Vector3 Knob(float turns) =>
        Crank + V(-0.03f, -Rods.CrankLength * MathF.Sin(turns * MathF.Tau), Rods.CrankLength * MathF.Cos(turns * MathF.Tau));

    /// <summary>
    /// Holds the rod with both hands. `up` and `aside` turn it, in degrees; `bend` is how far its tip is bent down, and `back` how far it is pulled
    /// towards her; `turns` are the turns that the reel's handle has made.
    /// </summary>
    static void Hold(Rig rig, float up, float bend, float back = 0, float aside = 0, float turns = 0)
    {
        var turn = Pose.FromAngles(-up, aside - 13, 0);
        Vector3 knob = Vector3.Transform(Knob(turns), turn), pull = V(0, back * 0.3f, -back);
        rig.Turn("Grip", -up, aside - 13);
        // In a fight the rod leans away from the fish, which bends the tip back to its own side.
        rig.Shift("Bend", Math.Clamp(6 * rig.Object.Right.Y - 0.25f, -1, 1.25f) * bend, -bend, 0);
        rig.Place("Grip", pull);
        rig.Place("Hand_R", pull);
        rig.Place("Hand_L", knob + pull);
        AnglerHand.Right.Grasp(rig, Vector3.Transform(V(-1, 0.3f, 0), turn), Vector3.Transform(V(-0.3f, -1, 0.3f), turn));
        AnglerHand.Left.Turn(rig, V(0.6f, -0.6f, 0.4f), V(0.5f, 0.2f, 0.8f), 0.9f, V(-0.1f, 0.4f, 0.6f));
    }

    // ---- before the play, when she stands before her partner: all places are seen from her eyes ----

    // The sunglasses in the partner's hand, in her own, before her eyes and on her head.
    static readonly Vector3 Offered = V(0, -0.435f, 1.45f), Shown = V(0, -0.24f, 1.05f), Tried = V(0.012f, -0.07f, 0.74f), OnHead = V(0, 0.5f, 0.64f);
    static readonly Vector3 Temple = V(0.165f, 0, -0.09f), Clap = V(0.32f, -0.03f, 1.46f);
    const float OutOfSight = 2.5f;                       // how far down hands and rod are moved while they aren't seen

    /// <summary>Holds the right hand at that place before the partner. The left hand holds the rod upright beside her.</summary>
    static void Face(Rig rig, Vector3 hand)
    {
        rig.Turn("Body", 0, 87);
        rig.Place("Body", V(-1.12f, -0.08f, 1.4f));
        rig.Place("Hand_R", hand);
        rig.Place("Elbow_R", V(0.52f, -0.8f, 0.5f));                 // the sleeve stays clear of her eyes
        var rod = V(-0.62f, -0.8f, 1);
        rig.Turn("Grip", -78, 0, 8);
        rig.Place("Grip", rod);
        rig.Place("Hand_L", rod);
        AnglerHand.Left.Grasp(rig, Vector3.UnitX, Vector3.UnitZ);
    }

    // She takes the sunglasses by one side, looks at them, then through them at her partner, and pushes them up into her hair.
    static void TakeGlasses(Rig rig, float time)
    {
        float up = Smooth(1.8f, 2.25f, time);
        var glasses = Vector3.Lerp(Vector3.Lerp(Vector3.Lerp(Offered, Shown, Smooth(0.4f, 0.95f, time)), Tried, Smooth(1, 1.4f, time)), OnHead, up);
        var hand = glasses + Vector3.Transform(Temple, Pose.FromAngles(-40 * up, 0, 0));
        float below = OutOfSight * (1 - Smooth(0, 0.3f, time));
        Face(rig, hand);
        rig.Shift("Body", 0, -below, 0);
        rig.Place("R_Hand_Dummy", glasses - hand + V(0, below));
        rig.Turn("R_Hand_Dummy", -40 * up);
        AnglerHand.Right.Turn(rig, V(-1, 0, 0.2f), V(0, 0.8f, 0.6f), 0.2f + 0.65f * Smooth(0.25f, 0.4f, time), V(-0.3f, 0.5f, 0.6f));
    }

    static void ClapHands(Rig rig, float time)
    {
        Face(rig, time < 0.14f ? V(0.4f, 0.12f, 0.85f) : Clap);
        rig.Shift("Body", 0, -OutOfSight * Smooth(0.45f, 0.65f, time), 0);
        AnglerHand.Right.Turn(rig, Vector3.UnitZ, V(0, 1, 0.1f), 0.05f, V(-0.7f, 0.75f, 0.2f));
    }

    // In the harbour she holds a mug in the left hand.
    static void Rest(Rig rig, float time)
    {
        rig.Place("Hand_L", V(0, 0.012f * Wave(time, 4)));           // she breathes
        rig.Place("Elbow_L", V(-0.37f, -0.45f, -0.79f));
        rig.Place("L_Hand_Dummy", V(0, 0.05f, 0.03f));
        AnglerHand.Left.Grasp(rig, Vector3.UnitX, Vector3.UnitZ);
    }

    /// <summary>Goes to and fro between -1 and 1, once in so many seconds.</summary>
    static float Wave(float time, float seconds) => MathF.Sin(time / seconds * MathF.Tau);

    static readonly Clip[] Acts =
    [
        Act(h_standby_loop, 4, (r, t) => Hold(r, 40 + 1.2f * Wave(t, 4), 0.03f + 0.01f * Wave(t, 2))),
        // The tip lags behind the grip, back and forth, and springs past it when the lure is let go.
        Act(h_casting, 0.95f, (r, t) =>
        {
            if (t < 0.38f) Hold(r, 40 + 95 * Smooth(0, 0.3f, t), 0.25f * Smooth(0.38f, 0.2f, t), 0.18f * Smooth(0, 0.3f, t));
            else if (t < 0.6f) Hold(r, 4, t < 0.45f ? -0.9f : 0.45f, -0.28f);
            else Hold(r, 22, 0.05f, -0.15f);
        }, h_casting_loop),
        Act(h_casting_loop, 4, (r, t) => Hold(r, 30 + 1.5f * Wave(t, 4), 0.05f + 0.02f * Wave(t, 1.3f))),
        Act(h_bite, 0.7f, (r, t) => Hold(r, t < 0.16f ? 14 : 66, t < 0.16f ? 0.35f : 0.95f, t < 0.16f ? -0.1f : 0.16f), h_tug_loop),
        Act(h_tug, 0.3f, (r, t) => Hold(r, 58, 0.85f, 0.1f, turns: 2.4f * (t - 0.3f)), h_tug_loop),
        Act(h_tug_loop, 2.5f, (r, t) => Hold(r, 54 + 3 * Wave(t, 1.25f), 0.8f + 0.07f * Wave(t, 0.625f), 0.08f, turns: 2.4f * t)),
        Act(h_tug_shake, 0.5f, (r, t) => Hold(r, 62 + 4 * Wave(t, 0.1f), 1.0f + 0.12f * Wave(t, 0.125f), 0.14f, 2 * Wave(t, 0.1667f), turns: 4 * t)),
        Act(h_unwind, 0.3f, (r, _) => Hold(r, 30, 0.45f, -0.1f), h_unwind_loop),
        Act(h_unwind_loop, 2, (r, t) => Hold(r, 28 + 2 * Wave(t, 2), 0.42f + 0.06f * Wave(t, 0.5f), -0.1f)),
        Act(h_drag, 0.4f, (r, _) => Hold(r, 8, 0.8f, -0.25f), h_drag_loop),
        Act(h_drag_loop, 1, (r, t) => Hold(r, 10 + 3 * Wave(t, 0.25f), 0.85f + 0.1f * Wave(t, 0.2f), -0.25f)),
        Act(h_tug_fever_loop, 0.6f, (r, t) => Hold(r, 50 + 18 * Wave(t, 0.3f), 0.9f, 0.1f + 0.06f * Wave(t, 0.3f), turns: 5 * t)),
        Act(h_tug_brake_loop, 1, (r, t) => Hold(r, 50, 0.9f + 0.1f * Wave(t, 0.25f), 0.05f)),
        Rig.Act(nameof(h_landing), 1, (r, t) => Hold(r, 78, 0.7f * (1 - t), 0.2f)),       // held until the fish hangs on deck
        Act(h_failed, 0.9f, (r, t) => Hold(r, t < 0.25f ? 105 : 60, t < 0.25f ? -0.35f : 0.15f * Wave(t, 0.2f), t < 0.25f ? 0.3f : 0.1f), h_failed_loop),
        Act(h_failed_loop, 3, (r, t) => Hold(r, 8 + Wave(t, 3), 0.04f, -0.05f)),
        Act(h_failed_standby, 0.8f, (r, _) => Hold(r, 25, 0.03f), h_standby_loop),
        Rig.Act(nameof(h_sunglasses), 2.3f, TakeGlasses),
        Act(h_glass_loop, 4, Rest),
        Rig.Act(nameof(h_enter_hifive), 0.9f, ClapHands),
    ];
}
