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
        World.Get<Mixer>().Noted += _heard.Add;
        _sound = CV_Sound.Instance;
    }

    [Fact]
    public void The_current_music_starts_once_until_it_is_stopped()
    {
        _sound.PlayBgm(eSound.BGM_Fighting);
        _sound.PlayBgm("BGM_Fighting");
        _sound.StopNowBgm();
        _sound.PlayBgm(eSound.BGM_Fighting);
        _sound.PauseNowBgm();
        _sound.PlayNowBgm();
        _sound.JustStopNowBgm();
        _sound.JustStopNowBgm();
        _sound.PlayBgm("bgm_fighting");
        _sound.PlayBgm("5");
        Assert.Equal(["play BGM_Fighting", "fade BGM_Fighting", "play BGM_Fighting", "pause BGM_Fighting", "play BGM_Fighting", "stop BGM_Fighting"], _heard);
    }

    [Fact]
    public void Music_that_was_switched_off_stays_off_at_the_next_start_and_goes_on_unheard()
    {
        _sound.SaveBGMOnOff(false);
        World.Get<Mixer>().Mute(Bus.Music, false);
        _sound.Init();
        Assert.True(World.Get<Mixer>().IsMuted(Bus.Music));
        _sound.PlayBgm(eSound.BGM_Enter);
        _sound.SaveBGMOnOff(true);
        Assert.False(World.Get<Mixer>().IsMuted(Bus.Music));
        Assert.Equal(["play BGM_Enter"], _heard);
        Assert.True(_sound.IsPlaying(eSound.BGM_Enter));
    }

    [Fact]
    public void The_phone_buzzes_only_when_the_player_wants_it_to()
    {
        var vibrator = Vibrator.Current;
        CV_Vibration.Biting();
        Host.Run(0.9f);
        Assert.NotNull(vibrator.BuzzedFor);
        CV_Vibration.RunAway_Brake(eBrakeResult.Miss);
        Assert.Null(vibrator.BuzzedFor);
        CV_Vibration.SaveOnOff(false);
        CV_Vibration.Biting();
        Assert.Null(vibrator.BuzzedFor);
        CV_Vibration.SaveOnOff(true);
        Host.Run(0.9f);
        Assert.NotNull(vibrator.BuzzedFor);
        Host.Run(0.2f);
        Assert.Null(vibrator.BuzzedFor);
    }
}
