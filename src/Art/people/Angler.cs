using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Art.Maths;
using static Brinecast.Contract.CV_Enum.eRodAniValue;

namespace Brinecast.Art;

/// <summary>
/// The player, as she sees herself: two hands in sleeves. The right one is at 0 and holds the rod, which points along +z; her eyes are behind and
/// above them.
/// </summary>
static class Angler
{
    const int Sleeve = 0xffffff, Cuff = 0xff7a4a, Skin = 0xffdcc2;

    static readonly Vector3 ReelAt = V(0, -0.02f, 0.13f), Crank = V(-0.17f, -0.1f, 0.13f);
    static Shape? _hand, _arm;

    public static void Build(SceneObject player)
    {
        var body = new SceneObject("Body", player);
        var grip = new SceneObject("Grip", body);
        _ = new SceneObject("Rod", grip);
        _ = new SceneObject("Bend", grip);
        new SceneObject("Reel", grip).LocalPosition = ReelAt;
        new SceneObject("Canvas", grip).LocalPosition = ReelAt + V(0, 0.12f, 0);
        Hand("Hand_R", V(0, 0, 0), V(0.47f, -0.4f, -0.78f), V(0.065f, 0.03f, 0));
        Hand("Hand_L", Crank, V(-0.55f, -0.45f, -0.72f), default);
        player.AddComponent<Rig>().Softness = 0.34f;
        player.AddComponent<Animator>().States = new AnimatorStates(Acts).With<CV_Enum.eRodAniValue>(CV_Define.ROD_ACTION, 0);

        // The wrist is beside the hand that holds the rod, so that the sleeve is clear of the grip.
        void Hand(string name, Vector3 at, Vector3 elbow, Vector3 wrist)
        {
            var hand = new SceneObject(name, body) { LocalPosition = at };
            hand.AddComponent<MeshRenderer>().Shape = _hand ??= Model(c => c.Ball(0, 0, 0, 0.062f, 0.055f, 0.068f, Skin, 16)
                .Ball(0.03f, 0.035f, 0.03f, 0.024f, 0.024f, 0.04f, Skin, 9).Ball(-0.03f, -0.03f, 0.035f, 0.05f, 0.022f, 0.03f, Skin, 9)
                .Ball(-0.03f, 0.005f, 0.045f, 0.05f, 0.022f, 0.03f, Skin, 9));
            new SceneObject(name[^1] + "_Hand_Dummy", hand).LocalPosition = V(0, 0.07f, 0.05f);
            var arm = new SceneObject("Arm", hand) { LocalPosition = wrist }.AddComponent<Forearm>();
            if (name == "Hand_L") _ = new SceneObject("Watch_Root", arm.Object) { LocalPosition = V(0, 0, 0.1f), LocalAngles = new(90, 0, 0) };
            arm.Elbow = new SceneObject("Elbow" + name[^2..], body) { LocalPosition = elbow };
            arm.Object.AddComponent<MeshRenderer>().Shape = _arm ??= Model(c => c.Tube(Skin, 0.042f, 0.05f, V(0, 0), V(0, 0, 0.16f))
                .Tube(Cuff, 0.066f, 0.07f, V(0, 0, 0.14f), V(0, 0, 0.2f))
                .Tube(t => t * 9 % 2 < 1 ? Sleeve : 0x5a9be6, t => 0.054f + 0.022f * t, [.. Enumerable.Range(0, 28).Select(i => V(0, 0, 0.2f + 0.8f * i / 27))]));
        }
    }

    static Shape Model(Action<Clay> model)
    {
        var clay = new Clay(0.9f, 2);
        model(clay);
        return clay.Build();
    }

    /// <summary>Reaches from the hand to where the elbow is.</summary>
    sealed class Forearm : Component
    {
        public SceneObject Elbow = null!;

        protected override void OnLateUpdate()
        {
            Object.LookAt(Elbow.Position);
            Object.LocalScale = new(1, 1, Vector3.Distance(Object.Position, Elbow.Position));
        }
    }

    // ---- what she does ----

    static Clip Act(CV_Enum.eRodAniValue state, float seconds, Action<Rig, float> pose, CV_Enum.eRodAniValue next = None) =>
        Rig.Act(state.ToString(), seconds, pose, next == None ? null : next.ToString(), loop: next == None);

    /// <summary>The rod so many degrees up, pulled back, and bent at its tip by so many units.</summary>
    static void Hold(Rig rig, float up, float bend, float back = 0, float aside = 0)
    {
        rig.Turn("Grip", -up, aside - 13);
        rig.Shift("Bend", -0.25f * bend, -bend, 0);
        foreach (string joint in new[] { "Grip", "Hand_R", "Hand_L" }) rig.Shift(joint, 0, back * 0.3f, -back);
    }

    static void Reel(Rig rig, float time, float turns)
    {
        var (sin, cos) = MathF.SinCos(time * turns * MathF.Tau);
        rig.Shift("Hand_L", 0, 0.06f * sin, 0.06f * cos);
    }

    // Before the play she faces her partner across the boat, the rod in her left hand.
    static void Greet(Rig rig, Vector3 hand)
    {
        rig.Turn("Body", 0, 92);
        rig.Shift("Body", -0.57f, -0.84f, 1.25f);
        rig.Turn("Grip", -78, 0, 8);
        rig.Shift("Grip", -0.62f, 0, 0.15f);
        rig.Shift("Hand_L", -0.45f, 0.1f, 0.02f);
        rig.Shift("Hand_R", hand.X, hand.Y, hand.Z);
    }

    static float Wave(float time, float seconds) => MathF.Sin(time / seconds * MathF.Tau);

    static readonly Clip[] Acts =
    [
        Act(h_standby_loop, 4, (r, t) => Hold(r, 40 + 1.2f * Wave(t, 4), 0.03f + 0.01f * Wave(t, 2))),
        Act(h_casting, 0.95f, (r, t) =>
        {
            if (t < 0.38f) Hold(r, 40 + 95 * Smooth(0, 0.3f, t), -0.1f, 0.18f * Smooth(0, 0.3f, t));
            else if (t < 0.6f) Hold(r, 4, t < 0.5f ? 0.75f : -0.2f, -0.28f);
            else Hold(r, 22, 0.05f, -0.15f);
        }, h_casting_loop),
        Act(h_casting_loop, 4, (r, t) => Hold(r, 30 + 1.5f * Wave(t, 4), 0.05f + 0.02f * Wave(t, 1.3f))),
        Act(h_bite, 0.7f, (r, t) => Hold(r, t < 0.16f ? 14 : 66, t < 0.16f ? 0.35f : 0.95f, t < 0.16f ? -0.1f : 0.16f), h_tug_loop),
        Act(h_tug, 0.3f, (r, t) => { Hold(r, 58, 0.85f, 0.1f); Reel(r, t, 2.4f); }, h_tug_loop),
        Act(h_tug_loop, 2.5f, (r, t) => { Hold(r, 54 + 3 * Wave(t, 1.25f), 0.8f + 0.07f * Wave(t, 0.625f), 0.08f); Reel(r, t, 2.4f); }),
        Act(h_tug_shake, 0.5f, (r, t) => { Hold(r, 62 + 4 * Wave(t, 0.1f), 1.0f + 0.12f * Wave(t, 0.125f), 0.14f, 2 * Wave(t, 0.1667f)); Reel(r, t, 4); }),
        Act(h_unwind, 0.3f, (r, _) => Hold(r, 30, 0.45f, -0.1f), h_unwind_loop),
        Act(h_unwind_loop, 2, (r, t) => Hold(r, 28 + 2 * Wave(t, 2), 0.42f + 0.06f * Wave(t, 0.5f), -0.1f)),
        Act(h_drag, 0.4f, (r, _) => Hold(r, 8, 0.8f, -0.25f), h_drag_loop),
        Act(h_drag_loop, 1, (r, t) => Hold(r, 10 + 3 * Wave(t, 0.25f), 0.85f + 0.1f * Wave(t, 0.2f), -0.25f)),
        Act(h_tug_fever_loop, 0.6f, (r, t) => { Hold(r, 50 + 18 * Wave(t, 0.3f), 0.9f, 0.1f + 0.06f * Wave(t, 0.3f)); Reel(r, t, 5); }),
        Act(h_tug_brake_loop, 1, (r, t) => Hold(r, 50, 0.9f + 0.1f * Wave(t, 0.25f), 0.05f)),
        Act(h_landing, 1, (r, t) => Hold(r, 78, 0.7f * (1 - t), 0.2f), h_standby_loop),
        Act(h_failed, 0.9f, (r, t) => Hold(r, t < 0.25f ? 105 : 60, t < 0.25f ? -0.35f : 0.15f * Wave(t, 0.2f), t < 0.25f ? 0.3f : 0.1f), h_failed_loop),
        Act(h_failed_loop, 3, (r, t) => Hold(r, 8 + Wave(t, 3), 0.04f, -0.05f)),
        Act(h_failed_standby, 0.8f, (r, _) => Hold(r, 25, 0.03f), h_standby_loop),
        Act(h_sunglasses, 2.3f, (r, t) => Greet(r, Vector3.Lerp(V(0.1f, 0.2f, 0.35f), V(-0.2f, 0.6f, -0.12f), Smooth(0.5f, 1.3f, t))), h_glass_loop),
        Act(h_glass_loop, 2, (r, _) => Greet(r, V(0.1f, 0.05f, 0.1f))),
        Act(h_enter_hifive, 0.9f, (r, t) => Greet(r, t < 0.25f ? V(0.1f, 0.5f, -0.05f) : V(-0.1f, 0.75f, 0.55f)), h_glass_loop),
    ];
}
