/*
 * Tests music, effects, mute switches and vibration. The constructor registers the sounds and
 * listens to the mixer, whose notes such as "play BGM_Enter" gather in _heard; the tests compare
 * that list or ask the mixer what is muted. The table Operations describes one change per entry
 * together with its expected outcome, and one theory runs through all of them. The vibration tests
 * ask the vibrator frame by frame whether it buzzes.
 */
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public class SoundTests : GameTest
{
    readonly List<string> _heard = [];
    readonly CV_Sound _sound;

    public SoundTests()
    {
        SoundBook.Register();
        // The listener is added before a test can play anything, so _heard holds the notes from
        // the first sound on.
        World.Get<Mixer>().Noted += _heard.Add;
        _sound = CV_Sound.Instance;
    }

    [Fact]
    public void The_current_music_starts_once_until_it_is_stopped()
    {
        _sound.PlayBgm(eSound.BGM_Fighting);
        // The name and the enum value mean the same tune, so this call adds no note.
        _sound.PlayBgm("BGM_Fighting");
        _sound.StopNowBgm();
        _sound.PlayBgm(eSound.BGM_Fighting);
        _sound.PauseNowBgm();
        _sound.PlayNowBgm();
        _sound.JustStopNowBgm();
        // The music has already stopped, so a second stop adds no note.
        _sound.JustStopNowBgm();
        // Neither a name in the wrong case nor a number in text form finds a tune: both calls
        // leave the list as it was.
        _sound.PlayBgm("bgm_fighting");
        _sound.PlayBgm("5");
        Assert.Equal(
            ["play BGM_Fighting", "fade BGM_Fighting", "play BGM_Fighting", "pause BGM_Fighting", "play BGM_Fighting", "stop BGM_Fighting"],
            _heard);
    }

    [Fact]
    public void An_effect_starts_once_in_a_step_unless_it_was_stopped()
    {
        _sound.PlayEffect(eSound.FX_UI_Pin_Stop);
        // The repeat within the same step is dropped. After the step the effect may start again,
        // and a stop lifts the limit even within one step, which makes three plays in all.
        _sound.PlayEffect(eSound.FX_UI_Pin_Stop);
        Host.Step();
        _sound.PlayEffect(eSound.FX_UI_Pin_Stop);
        _sound.StopEffect(eSound.FX_UI_Pin_Stop);
        _sound.PlayEffect(eSound.FX_UI_Pin_Stop);
        Assert.Equal(["play FX_UI_Pin_Stop", "play FX_UI_Pin_Stop", "stop FX_UI_Pin_Stop", "play FX_UI_Pin_Stop"], _heard);
    }

    [Fact]
    public void Music_that_was_switched_off_stays_off_at_the_next_start_and_goes_on_unheard()
    {
        _sound.SaveBGMOnOff(false);
        // The bus is opened by hand, so that only the saved choice read by Init can mute it again.
        World.Get<Mixer>().Mute(Bus.Music, false);
        _sound.Init();
        Assert.True(World.Get<Mixer>().IsMuted(Bus.Music));
        // Music starts and runs on even while its bus is muted. Switching it on later only lifts
        // the mute, so there is still just one "play" note.
        _sound.PlayBgm(eSound.BGM_Enter);
        _sound.SaveBGMOnOff(true);
        Assert.False(World.Get<Mixer>().IsMuted(Bus.Music));
        Assert.Equal(["play BGM_Enter"], _heard);
        Assert.True(_sound.IsPlaying(eSound.BGM_Enter));
    }

    [Fact]
    public void The_master_switch_overrules_the_others_but_not_the_next_start()
    {
        var mixer = World.Get<Mixer>();
        _sound.SaveEffectOnOff(false);
        // Turning the master switch on opens the effects too, although they were saved as off.
        _sound.SaveSoundOnOff(true);
        Assert.Equal((false, false), Muted());
        _sound.SaveSoundOnOff(false);
        Assert.Equal((true, true), Muted());
        _sound.Init();
        // Init goes by the separate choices: music was not switched off and is heard, effects stay
        // muted. The master switch still loads as off.
        Assert.Equal(((false, true), false), (Muted(), _sound.LoadSoundOnOff()));

        (bool, bool) Muted() => (mixer.IsMuted(Bus.Music), mixer.IsMuted(Bus.Effects));
    }

    // A tune and an effect play. For each operation: which of them are muted then, which still go on, and how loud the effect is.
    static readonly Dictionary<string, (Action<CV_Sound> Do, string Muted, string Playing, float Volume)> Operations = new()
    {
        ["nothing"] = (_ => { }, "", "music effect", 1),
        ["mute a bus"] = (sound => sound.MuteBus(eSound.BusBgm), "music", "music effect", 1),
        ["mute all"] = (sound => sound.MuteBusAll(), "music effect", "music effect", 1),
        ["unmute a bus"] = (sound => { sound.MuteBusAll(); sound.UnMuteBus(eSound.BusEffect); }, "music", "music effect", 1),
        ["unmute all"] = (sound => { sound.MuteBusAll(); sound.UnMuteBusAll(); }, "", "music effect", 1),
        ["pause a bus"] = (sound => sound.PauseBus(eSound.BusEffect), "", "music", 1),
        ["pause everything"] = (sound => sound.PauseEverything(), "", "", 1),
        ["stop a bus"] = (sound => sound.StopBus(eSound.BusBgm), "", "effect", 1),
        ["set a volume"] = (sound => sound.SetGroupVolume(eSound.FX_Rod_Spool, 0.25f), "", "music effect", 0.25f),
        ["fade to a volume"] = (
            sound => sound.FadeSoundGroupToVolume(eSound.FX_Rod_Spool, 0.5f, 0.4f, () => sound.MuteBusAll()), "music effect", "music effect", 0.5f),
    };

    /// <summary>
    /// Only the names go to the test runner, because the entries hold delegates. The test looks up
    /// its entry by name.
    /// </summary>
    public static TheoryData<string> OperationNames => [.. Operations.Keys];

    [Theory, MemberData(nameof(OperationNames))]
    public void Buses_and_volumes_do_as_they_are_told(string operation)
    {
        _sound.PlayBgm(eSound.BGM_Fighting);
        _sound.PlayEffect(eSound.FX_Rod_Spool);
        var (change, muted, playing, volume) = Operations[operation];
        change(_sound);
        // Half a second is longer than the 0.4 second fade, so its callback has run too. That
        // callback mutes everything, which is why the fade case expects both buses muted.
        Host.Run(0.5f);
        var mixer = World.Get<Mixer>();
        Assert.Equal((muted, playing, volume), (List(mixer.IsMuted(Bus.Music), mixer.IsMuted(Bus.Effects)),
            List(_sound.IsPlaying(eSound.BGM_Fighting), _sound.IsPlaying(eSound.FX_Rod_Spool)), _sound.GetGroupVolume(eSound.FX_Rod_Spool)));
        _sound.PlayBgm(eSound.BGM_Fighting);                        // the same tune starts again only after a stop, not after a pause
        Assert.Equal(operation == "stop a bus" ? 2 : 1, _heard.Count(what => what == "play BGM_Fighting"));

        // Trim removes the space left over when a name is missing, so an effect alone gives
        // "effect" and neither gives "".
        static string List(bool music, bool effect) => $"{(music ? "music" : "")} {(effect ? "effect" : "")}".Trim();
    }

    [Fact]
    public void The_phone_buzzes_only_when_the_player_wants_it_to()
    {
        var vibrator = Vibrator.Current;
        CV_Vibration.Biting();
        Host.Run(0.9f);
        Assert.NotNull(vibrator.BuzzedFor);
        // This call ends the buzz at once, without a step in between.
        CV_Vibration.RunAway_Brake(eBrakeResult.Miss);
        Assert.Null(vibrator.BuzzedFor);
        CV_Vibration.SaveOnOff(false);
        CV_Vibration.Biting();
        Assert.Null(vibrator.BuzzedFor);
        // No pattern is started after the switch is turned on, yet the phone buzzes 0.9 seconds
        // later and is quiet again after another 0.2.
        CV_Vibration.SaveOnOff(true);
        Host.Run(0.9f);
        Assert.NotNull(vibrator.BuzzedFor);
        Host.Run(0.2f);
        Assert.Null(vibrator.BuzzedFor);
    }

    // For how many of ten seconds each pattern buzzes.
    [Theory]
    [InlineData(nameof(CV_Vibration.Drag), 0.63)]
    [InlineData(nameof(CV_Vibration.Bite), 1.7)]
    [InlineData(nameof(CV_Vibration.Striking), 2.3)]
    [InlineData(nameof(CV_Vibration.Touch), 0.1)]
    public void A_pattern_buzzes_its_share_of_the_time_until_it_is_cancelled(string pattern, double seconds)
    {
        var vibrator = Vibrator.Current;
        // The pattern is found by its name, so it must stay a public method without parameters.
        typeof(CV_Vibration).GetMethod(pattern)!.Invoke(null, null);
        double buzzed = 0;
        // Adds the length of a step for each frame in which the vibrator buzzes; null means it is
        // still. The sum may differ from the expected time by a fifth, so 0.63 allows 0.504 to
        // 0.756.
        for (double end = World.RealTime + 10; World.RealTime < end; Host.Step()) buzzed += vibrator.BuzzedFor != null ? Time.Step : 0;
        Assert.InRange(buzzed, seconds * 0.8, seconds * 1.2);
        CV_Vibration.Cancel();
        Assert.Null(vibrator.BuzzedFor);
    }
}
