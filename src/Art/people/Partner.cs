/*
 * Builds a companion on top of an ordinary person and supplies the poses and faces for her
 * animation states. Build adds a Rig, an Expression and an Animator to one object, and hands the
 * Animator the clips in Acts. A clip's pose function gets the Rig and a time, computes joint
 * angles from them, and leaves a Mood in the Expression. In the late update the Expression turns
 * that mood, or a blink, into a material for the head. The poses keep no state of their own, so
 * the clips can serve several partners; the painted faces are shared through a static cache.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using Material = Brinecast.Engine.Material;
using static Brinecast.Art.Maths;
using static Brinecast.Contract.CV_Enum.eNpcAniValue;

namespace Brinecast.Art;

/// <summary>Somebody who comes along: a person with a will of her own, who knows all the states that the game asks for.</summary>
static class Partner
{
    /// <summary>
    /// Blink is chosen only by Expression, never by a pose. Calm comes first, so it is the mood of
    /// a new Expression.
    /// </summary>
    enum Mood { Calm, Blink, Happy, Surprised, Angry, Sly }

    /// <summary>
    /// One material for each look and mood, painted at first use and kept from then on. Partners
    /// with equal looks wear the same object, so changing one in place would change them all.
    /// </summary>
    static readonly Dictionary<(PersonLook, Mood), Material> Faces = [];

    public static void Build(SceneObject partner, PersonLook look)
    {
        // This has to come first: the lines below look up Hand_R and Head, and Expression later
        // needs the renderer of the head.
        Person.Build(partner, look);
        var hand = partner.Find("Hand_R")!;
        // Hand_R turns at the elbow, as Arm shows, so both holders sit about a forearm's length
        // below it and follow the arm.
        new SceneObject("DM_Arm_Right_Hand", hand) { LocalPosition = V(0, -0.27f, 0.05f), LocalAngles = new(70, 0, 0) };
        new SceneObject("Weapon_Right", hand) { LocalPosition = V(0, -0.25f, 0.04f), LocalAngles = new(75, 0, 0) };
        new SceneObject("DM_Head_Top", partner.Find("Head")) { LocalPosition = V(0, 0.7f) };
        partner.AddComponent<Rig>().Softness = 0.22f;
        partner.AddComponent<Expression>().Look = look;
        partner.AddComponent<Animator>().States = new AnimatorStates(Acts).With<CV_Enum.eNpcAniValue>(CV_Define.NPC_ACTION, -1);
    }

    /// <summary>
    /// Calm has no case of its own and takes the last one, with lids at 0 and a smile of 1. A new
    /// mood without a case would silently get that face, too.
    /// </summary>
    static Material Paint(PersonLook look, Mood mood)
    {
        if (Faces.TryGetValue((look, mood), out var made)) return made;
        var (lids, smile, isOpen) = mood switch { Mood.Blink => (1f, 1f, false), Mood.Happy => (1, 1, true), Mood.Surprised => (0, 0, true), Mood.Angry => (0.38f, -1, false), Mood.Sly => (0.45f, 1, false), _ => (0, 1, false) };
        return Faces[(look, mood)] = new Material(Toon.Textured) { Texture = Face.Paint(look, lids, smile, isOpen) };
    }

    /// <summary>Wears the face that fits what she does, and blinks.</summary>
    sealed class Expression : Component
    {
        public PersonLook Look = null!;
        public Mood Mood;
        /// <summary>
        /// Seconds until the next blink. Below zero the blink is under way.
        /// </summary>
        float _untilBlink = 2;

        protected override void OnLateUpdate()
        {
            // The count runs on to -0.12, so a blink lasts about 0.12 seconds. Then it starts
            // again at 1.6 plus three times a hash of the time, which makes the pauses uneven.
            if ((_untilBlink -= Time.Delta) < -0.12f) _untilBlink = 1.6f + 3 * Hash((int)(Time.Now * 45));
            // Only Calm and Sly blink. The count goes on during the other moods, but their faces
            // keep their own lids.
            var face = Paint(Look, _untilBlink < 0 && Mood is (Mood.Calm or Mood.Sly) ? Mood.Blink : Mood);
            Object.Find("Head")!.GetComponent<MeshRenderer>()!.Material = face;
        }
    }

    // ---- what she does ----

    static float Wave(float time, float seconds) => MathF.Sin(time / seconds * MathF.Tau);

    /// <summary>
    /// Needs the Expression on the same object as the Rig, as Build arranges. The mood stays until
    /// it is set again, so each pose sets one, here or through Stand.
    /// </summary>
    static void Feel(Rig rig, Mood mood) => rig.Object.GetComponent<Expression>()!.Mood = mood;

    /// <summary>Both arms: raised to the front and out to the side, and bent at the elbows.</summary>
    static void Arms(Rig rig, float front, float side, float bend)
    {
        Arm(rig, "_L", front, side, bend);
        Arm(rig, "_R", front, side, bend);
    }

    /// <summary>
    /// Raising and bending are negative turns about X. The sideways angle changes its sign on the
    /// left, so a positive `side` leads away from the body on both: 30 becomes 30 on the right and
    /// -30 on the left.
    /// </summary>
    static void Arm(Rig rig, string which, float front, float side, float bend)
    {
        rig.Turn("Arm" + which, -front, 0, which == "_R" ? side : -side);
        rig.Turn("Hand" + which, -bend);
    }

    /// <summary>
    /// The legs turn against the body by the same angles, which keeps them steady while she sways;
    /// change them together. Both waves complete whole periods in 4.8 seconds, the length of the
    /// standing loops, so the end meets the beginning.
    /// </summary>
    static void Stand(Rig rig, float time, Mood mood = Mood.Calm)
    {
        Feel(rig, mood);
        rig.Turn("Body", 1.2f * Wave(time, 2.4f), 0, 1.5f * Wave(time, 4.8f));
        rig.Turn("Leg_L", -1.2f * Wave(time, 2.4f), 0, -1.5f * Wave(time, 4.8f));
        rig.Turn("Leg_R", -1.2f * Wave(time, 2.4f), 0, -1.5f * Wave(time, 4.8f));
        rig.Turn("Head", 2 * Wave(time, 2.4f), 3 * Wave(time, 4.8f), -2 * Wave(time, 4.8f));
    }

    /// <summary>
    /// The wave has twice the period and loses its sign, which gives one hop in each `seconds`:
    /// with 0.45 she is highest at 0.225 and lands at 0.45. The knees bend most at the top.
    /// </summary>
    static void Hop(Rig rig, float time, float seconds, float height)
    {
        float up = MathF.Abs(Wave(time, seconds * 2));
        rig.Shift("Body", 0, height * up, 0);
        foreach (string side in new[] { "_L", "_R" }) { rig.Turn("Leg" + side, -25 * up); rig.Turn("Foot" + side, 40 * up); }
    }

    static void Idle(Rig r, float t) { Stand(r, t); Arms(r, 4, 12 + 2 * Wave(t, 2.4f), 14); }
    static void Hips(Rig r, float t) { Stand(r, t, Mood.Sly); Arms(r, -22, 42, 78); }
    static void LookOut(Rig r, float t) { Stand(r, t); Arm(r, "_R", 108, 30, 88); Arm(r, "_L", -18, 36, 66); r.Turn("Head", -4, 14 * Wave(t, 4)); }
    static void LookAtSomebody(Rig r, float t) { Stand(r, t, Mood.Happy); Arms(r, 28, 10, 62); r.Turn("Head", 4, 0, 9); r.Turn("Body", 5); }
    static void Offer(Rig r, float t) { Stand(r, t, Mood.Happy); Arm(r, "_R", 74 + 3 * Wave(t, 1), 4, 12); Arm(r, "_L", -14, 30, 62); r.Turn("Body", 6); }
    static void ShowGlasses(Rig r, float t) { Stand(r, t, Mood.Sly); Arm(r, "_R", 42, 22, 96 + 5 * Wave(t, 1.2f)); Arm(r, "_L", -20, 38, 74); r.Turn("Head", 0, 0, 7); }
    /// <summary>
    /// Two fixed postures: the arm is drawn back for a quarter of a second, then strikes forward.
    /// </summary>
    static void HighFive(Rig r, float t) { Stand(r, t, Mood.Happy); Arm(r, "_R", t < 0.25f ? 165 : 128, 8, t < 0.25f ? 30 : 4); Arm(r, "_L", 10, 30, 40); r.Turn("Body", t < 0.25f ? -8 : 12); }
    static void Joy(Rig r, float t) { Feel(r, Mood.Happy); Hop(r, t, 0.45f, 0.16f); Arms(r, 158, 22 + 10 * Wave(t, 0.3f), 12); r.Turn("Head", -10); }
    static void Cheer(Rig r, float t) { Stand(r, t, Mood.Happy); Arm(r, "_R", 140 + 25 * Wave(t, 0.5f), 14, 40 - 25 * Wave(t, 0.5f)); Arm(r, "_L", 24, 20, 96); r.Shift("Body", 0, 0.03f * MathF.Abs(Wave(t, 0.5f)), 0); }
    static void Heart(Rig r, float t) { Stand(r, t, Mood.Happy); Arms(r, 148, 34, 62); r.Turn("Head", 0, 0, 9 * Wave(t, 1.6f)); }
    static void Point(Rig r, float t) { Stand(r, t, Mood.Sly); Arm(r, "_R", 88 - 22 * MathF.Max(0, Wave(t, 0.8f)), 0, 4); Arm(r, "_L", -20, 40, 76); r.Turn("Body", 0, -16); r.Turn("Head", 0, 14, 5); }
    /// <summary>
    /// The arms swing against each other once in two hops, and the body turns once in four.
    /// </summary>
    static void Dance(Rig r, float t) { Feel(r, Mood.Happy); Hop(r, t, 0.4f, 0.06f); Arm(r, "_R", 90 + 50 * Wave(t, 0.8f), 30, 50); Arm(r, "_L", 90 - 50 * Wave(t, 0.8f), 30, 50); r.Turn("Body", 0, 22 * Wave(t, 1.6f), 6 * Wave(t, 0.8f)); }
    /// <summary>
    /// A round takes 1.6 seconds: the hand is at the mouth for 0.7, then flung outwards. The clip
    /// of 3.2 seconds holds two.
    /// </summary>
    static void Kiss(Rig r, float t) { Stand(r, t, Mood.Happy); Arm(r, "_R", t % 1.6f < 0.7f ? 78 : 84, t % 1.6f < 0.7f ? -22 : 34, t % 1.6f < 0.7f ? 118 : 24); Arm(r, "_L", -14, 32, 60); r.Turn("Body", t % 1.6f < 0.7f ? 0 : 8); }
    /// <summary>
    /// Smooth with its limits reversed falls from 1 to 0: the jump is over after 0.3 seconds, the
    /// leaning back after 1.2.
    /// </summary>
    static void Startle(Rig r, float t) { Feel(r, Mood.Surprised); r.Turn("Body", -14 * Smooth(1.2f, 0, t)); r.Shift("Body", 0, 0.1f * Smooth(0.3f, 0, t), -0.05f); Arms(r, 60, 52, 104); r.Turn("Head", -6); r.Turn("Leg_L", 12, 0, -6); r.Turn("Leg_R", 6, 0, 8); }
    static void Scold(Rig r, float t) { Stand(r, t, Mood.Angry); Arm(r, "_R", 66, 6, 84 + 16 * Wave(t, 0.35f)); Arm(r, "_L", -22, 44, 80); r.Turn("Body", 9); r.Turn("Head", 0, 6 * Wave(t, 0.7f)); }
    static void Present(Rig r, float t) { Stand(r, t, Mood.Happy); Arm(r, "_R", 104, 42, 6); Arm(r, "_L", 146 + 6 * Wave(t, 0.5f), 20, 20); r.Turn("Head", -5, 0, 7); }
    /// <summary>
    /// Thighs at -82 and shins at 78 nearly cancel out, so the lower legs hang almost upright.
    /// </summary>
    static void Sit(Rig r, float t) { Idle(r, t); r.Shift("Body", 0, -0.2f, 0); foreach (string side in new[] { "_L", "_R" }) { r.Turn("Leg" + side, -82); r.Turn("Foot" + side, 78); } Arms(r, 14, -2, 30); }
    static void Bend(Rig r, float t) { Stand(r, t); r.Turn("Body", 26); r.Turn("Leg_L", -26); r.Turn("Leg_R", -26); r.Turn("Head", -18); Arms(r, 30, 8, 56); }

    // She draws back, and lets fly what she holds.
    static void Throw(Rig r, float t)
    {
        Feel(r, t < 0.7f ? Mood.Sly : Mood.Happy);
        // Fully drawn after half a second and held until 0.75, when the other branch throws.
        float pull = Smooth(0, 0.5f, t);
        if (t < 0.75f) { r.Turn("Body", -10 * pull, 34 * pull); Arm(r, "_R", 60 + 115 * pull, 26, 70); Arm(r, "_L", 84 * pull, 4, 6); r.Turn("Leg_L", -24 * pull); r.Turn("Leg_R", 20 * pull); r.Turn("Head", 0, -30 * pull); }
        else { r.Turn("Body", 18, -30); Arm(r, "_R", 74, -8, 4); Arm(r, "_L", -46, 34, 30); r.Turn("Leg_L", -36); r.Turn("Leg_R", 22); r.Turn("Head", -8, 24); }
    }

    static Clip Loop(CV_Enum.eNpcAniValue state, float seconds, Action<Rig, float> pose) => Rig.Act(state.ToString(), seconds, pose, loop: true);
    /// <summary>
    /// The state's name is also the clip's name, and `next` is found by it, so whatever is named
    /// there needs a clip in Acts.
    /// </summary>
    static Clip Once(CV_Enum.eNpcAniValue state, float seconds, Action<Rig, float> pose, CV_Enum.eNpcAniValue next = stand_basic_loop) => Rig.Act(state.ToString(), seconds, pose, next.ToString());

    /// <summary>
    /// Many states come in threes, such as look_start, look_loop and look_end: the first leads into
    /// the loop by itself, while the end has to be asked for and leads back to a resting loop.
    /// </summary>
    static readonly Clip[] Acts =
    [
        Loop(stand_basic_loop, 4.8f, Idle),
        Loop(w_stand_standby, 4.8f, Idle), Once(w_enter_hifive, 0.9f, HighFive), Once(w_brake, 1.3f, Throw), Once(w_delight, 1.5f, Joy, w_delight_loop), Loop(w_delight_loop, 4.8f, Cheer), Once(w_touch_1, 1.5f, Startle), Once(w_touch_2, 1.8f, Scold), Once(w_gee, 1.6f, Scold), Once(w_wow, 1.5f, Startle), Once(w_joy, 1.8f, Joy), Once(w_joy2, 2, Cheer),
        Loop(w_stand, 4.8f, Idle), Once(w_stand_look, 0.5f, LookAtSomebody, w_stand_look_loop), Loop(w_stand_look_loop, 4.8f, LookAtSomebody), Once(w_stand_look_end, 0.4f, Idle, w_stand), Once(w_stand_idle, 4, LookOut, w_stand), Once(w_stand_move, 0.6f, Idle, w_stand),
        Loop(w_bend_standby, 4.8f, Bend), Once(w_bend_look, 0.5f, LookAtSomebody, w_bend_look_loop), Loop(w_bend_look_loop, 4.8f, LookAtSomebody), Once(w_bend_look_end, 0.4f, Bend, w_bend_standby), Once(w_bend_idle, 3, Bend, w_bend_standby), Once(w_bend_move, 0.6f, Bend, w_bend_standby),
        Loop(w_sit_standby, 4.8f, Sit), Once(w_sit_look, 0.5f, Sit, w_sit_look_loop), Loop(w_sit_look_loop, 4.8f, Sit), Once(w_sit_look_end, 0.4f, Sit, w_sit_standby), Once(w_sit_idle, 3, Sit, w_sit_standby), Once(w_sit_move, 0.6f, Sit, w_sit_standby),
        Loop(lobby_basic_loop, 4.8f, Idle), Once(lobby_basic_idle, 4, LookOut, lobby_basic_loop), Once(lobby_look_start, 0.4f, LookAtSomebody, lobby_look_loop), Loop(lobby_look_loop, 4.8f, LookAtSomebody), Once(lobby_look_end, 0.4f, Idle, lobby_basic_loop),
        Once(stand_idle01, 4, Hips), Once(stand_idle02, 4, LookOut), Once(look_start, 0.4f, LookAtSomebody, look_loop), Loop(look_loop, 4.8f, LookAtSomebody), Once(look_end, 0.4f, Idle), Loop(style_loop, 4.8f, Hips), Once(hair_change, 1.8f, Present, style_loop), Once(style_change, 1.8f, Cheer, style_loop), Once(accessory_change, 1.8f, Present, style_loop),
        Once(fishbowl_look, 0.5f, Bend, fishbowl_look_loop), Loop(fishbowl_look_loop, 4.8f, Bend), Once(fishbowl_look_end, 0.4f, Idle),
        Once(cheer_fighting, 3, Cheer), Once(cheer_handheart, 3.2f, Heart), Once(cheer_heartgun, 3.2f, Point), Once(cheer_dance, 3.2f, Dance), Once(cheer_airkiss, 3.2f, Kiss), Once(joy01, 1.8f, Joy), Once(joy02, 2.4f, Dance),
        Loop(stand_glass, 4.8f, ShowGlasses), Once(stand_glass_give, 2.4f, Offer), Once(skill, 1.3f, Throw), Once(result, 2.4f, Joy, result_loop), Loop(result_loop, 4.8f, Present), Once(surprise, 1.3f, Startle, result_loop), Once(angry, 2, Scold, result_loop),
    ];
}
