using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Which motion partners make in each state of their animator. The game asks for a state, such as "cheer_dance"; the motion's poses are in
/// <see cref="MotionTexts"/>.
/// </summary>
static class Acting
{
    /// <summary>
    /// The states that share a motion, how many seconds it takes, and the state that follows. Without a next state the motion repeats.
    /// </summary>
    static readonly (string States, string Motion, float Seconds, string? Next)[] Script =
    [
        ("stand_basic_loop w_stand w_stand_standby lobby_basic_loop", "stand", 12, null),
        ("stand_idle01 lobby_basic_idle w_stand_idle", "habit", 4.2f, "stand_basic_loop"),
        ("stand_idle02", "lookout", 3.4f, "stand_basic_loop"),
        ("look_start", "greet", 1.7f, "look_loop"),
        ("lobby_look_start", "greet", 1.7f, "lobby_look_loop"),
        ("w_stand_look", "greet", 1.7f, "w_stand_look_loop"),
        ("look_loop lobby_look_loop w_stand_look_loop", "listen", 6, null),
        ("look_end w_stand_look_end", "nod", 0.7f, "stand_basic_loop"),
        ("lobby_look_end", "nod", 0.7f, "lobby_basic_loop"),
        ("w_stand_move w_bend_move w_sit_move", "shuffle", 1.8f, "stand_basic_loop"),
        ("w_bend_standby w_bend_idle w_bend_look_loop fishbowl_look_loop", "peer", 5, null),
        ("w_bend_look", "peer", 1, "w_bend_look_loop"),
        ("fishbowl_look", "peer", 1, "fishbowl_look_loop"),
        ("w_bend_look_end fishbowl_look_end", "nod", 0.7f, "stand_basic_loop"),
        ("w_sit_standby", "sit", 6, null),
        ("w_sit_idle", "sit and look", 3, "w_sit_standby"),
        ("w_sit_look", "sit and look", 1, "w_sit_look_loop"),
        ("w_sit_look_loop", "sit and look", 5, null),
        ("w_sit_look_end", "sit", 1, "w_sit_standby"),
        ("style_loop", "model", 6, null),
        ("hair_change", "hair", 2.2f, "style_loop"),
        ("style_change", "twirl", 2.2f, "style_loop"),
        ("accessory_change", "adjust", 2.2f, "style_loop"),
        ("cheer_fighting", "fists", 2.8f, "stand_basic_loop"),
        ("cheer_handheart", "heart", 2.8f, "stand_basic_loop"),
        ("cheer_heartgun", "gun", 2.9f, "stand_basic_loop"),
        ("cheer_dance", "dance", 6.4f, "stand_basic_loop"),
        ("cheer_airkiss", "kiss", 2.5f, "stand_basic_loop"),
        ("joy01", "small gift", 3.2f, "stand_basic_loop"),
        ("joy02", "large gift", 3.6f, "stand_basic_loop"),
        ("stand_glass", "glasses", 4, null),
        ("stand_glass_give", "give", 3.35f, "w_enter_hifive"),
        ("w_enter_hifive", "high five", 2, "stand_basic_loop"),
        ("watch_cast", "watch the cast", 4.6f, "watch_lure"),
        ("watch_lure", "watch the lure", 8, null),
        ("see_bite", "bite", 2, "stand_basic_loop"),
        ("w_brake", "brake", 2.4f, "stand_basic_loop"),
        ("w_delight", "jump", 1.3f, "w_delight_loop"),
        ("w_delight_loop", "clap", 4.8f, null),
        ("w_joy", "jump", 1.5f, "stand_basic_loop"),
        ("w_joy2", "twirl", 2.2f, "stand_basic_loop"),
        ("w_touch_1", "giggle", 2, "stand_basic_loop"),
        ("w_touch_2", "scold", 2.4f, "stand_basic_loop"),
        ("w_gee", "bashful", 2.4f, "stand_basic_loop"),
        ("w_wow", "wow", 2, "stand_basic_loop"),
        ("skill", "throw", 2.6f, "stand_basic_loop"),
        ("skill_1", "pitch", 2.6f, "stand_basic_loop"),
        ("skill_2", "spin throw", 2.6f, "stand_basic_loop"),
        ("result", "present", 1.6f, "result_loop"),
        ("result_loop", "presenting", 6, null),
        ("surprise", "startled", 1.9f, "result_loop"),
        ("angry", "stamp", 2.2f, "result_loop"),
    ];

    static readonly Stance Stand = Start();
    static readonly Dictionary<string, Motion> Motions = MotionTexts.All.ToDictionary(text => text.Key, text => new Motion(Stand, text.Value));

    static Stance Start()
    {
        var stance = new Stance();
        stance.Change(MotionTexts.Standing);
        return stance;
    }

    public static IEnumerable<string> Names => Motions.Keys;
    /// <summary>
    /// The motion of that name, in the partner's own way where there is one. If it exists only in some partners' own ways, everybody else does it
    /// as Wren (70001) does.
    /// </summary>
    public static Motion Find(string name, int partner = 0) =>
        Motions.GetValueOrDefault($"{name} {partner}") ?? Motions.GetValueOrDefault(name) ?? Motions[$"{name} 70001"];
    public static Motion MotionOf(string state) => Find(Script.First(row => row.States.Split(' ').Contains(state)).Motion);
    /// <summary>Standing still with that face. `more` changes the pose, in the words of <see cref="Stance.Change"/>.</summary>
    public static Motion Face(Eyes eyes, Lips mouth, string more = "") => new(Stand, $"0 eyes {eyes}, mouth {mouth}, {more}");

    public static AnimatorStates StatesOf(int partner) =>
        new AnimatorStates(Script.SelectMany(row => row.States.Split(' ').Select(state => Play(partner, state, row.Motion, row.Seconds, row.Next))))
        .With<CV_Enum.eNpcAniValue>(CV_Define.NPC_ACTION, (int)CV_Enum.eNpcAniValue.None);

    static Clip Play(int partner, string state, string name, float seconds, string? next)
    {
        // A new partner has Wren's body, and so moves in Wren's own way.
        var motion = Find(name, PersonLook.Of(partner) == PersonLook.Wren ? 70001 : partner);
        return new(state, seconds, Loop: next == null, next)
        {
            Pose = (thing, t) => thing.GetComponent<Figure>()!.Follow(motion, t),
            Events = name switch { "small gift" => Present("S", 0.25f, 2.45f), "large gift" => Present("L", 0.2f, 2.75f), _ => [] },
        };

        // The seconds at which the present appears in the hand, and is put away.
        IReadOnlyList<(float, string)> Present(string size, float from, float to) =>
            [(from, CV_Define.PartnerGiftEvent(partner, size, "START")), (to, CV_Define.PartnerGiftEvent(partner, size, "FINISH"))];
    }
}
