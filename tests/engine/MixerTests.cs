/*
 * Checks how long sounds and music play and when the clips of old music are let go. The
 * constructor registers the sounds before it takes the mixer from the world; the tests then let
 * time pass and read IsPlaying, or compare clip objects to see whether one was made anew.
 */
using Brinecast.Art;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class MixerTests : GameTest
{
    readonly Mixer _mixer;

    public MixerTests()
    {
        SoundBook.Register();
        _mixer = World.Get<Mixer>();
    }

    [Fact]
    public void A_sound_plays_for_its_length_and_a_loop_until_it_is_stopped()
    {
        var button = _mixer["FX_BT_Ok"];
        var reel = _mixer["FX_Rod_Spool"];
        World.TimeScale = 0.1f;                                       // slow motion must not slow sounds
        button.Play();
        reel.Play();
        Host.Run(0.4f);
        Assert.True(button.IsPlaying);
        // The sound lasts between 0.4 and 0.6 seconds; slowed down ten times it would still play
        // here.
        Host.Run(0.2f);
        Assert.False(button.IsPlaying);
        Host.Run(10);
        Assert.True(reel.IsPlaying);
        reel.Pause();
        Assert.False(reel.IsPlaying);
        reel.Play();
        Assert.True(reel.IsPlaying);
        _mixer.StopAll();
        Assert.False(reel.IsPlaying);
    }

    [Fact]
    public void Music_makes_way_for_the_next_and_can_come_back_while_it_fades()
    {
        var (quiet, loud) = (_mixer["BGM_Enter"], _mixer["BGM_Fighting"]);
        quiet.Play();
        loud.Play();
        Assert.False(quiet.IsPlaying);
        loud.FadeOut(1);
        Host.Run(0.5f);
        loud.Play();
        // This runs past the end of the fade, which would silence the tune if playing it again had
        // not called the fade off.
        Host.Run(1);
        Assert.True(loud.IsPlaying);
    }

    [Fact]
    public void Music_leaves_the_memory_when_it_was_not_played_for_long()
    {
        SoundClip Clip(string name) => SoundBook.All[name].Clip;
        var (harbour, water) = (Clip("BGM_Theme_70001"), Clip("BGM_Enter"));
        _mixer["BGM_Theme_70001"].Play();
        _mixer.ForgetOldMusic();
        _mixer["BGM_Enter"].Play();
        Host.Run(1);
        _mixer.ForgetOldMusic();
        // A tune that ended a moment ago is still kept, as the player may soon come back.
        Assert.Same(harbour, Clip("BGM_Theme_70001"));
        // The harbour tune was not played between the last call and this one, so now its clip
        // goes.
        _mixer.ForgetOldMusic();
        Assert.NotSame(harbour, Clip("BGM_Theme_70001"));
        Assert.Same(water, Clip("BGM_Enter"));                        // a tune that still plays is kept
    }

    [Fact]
    public void An_unknown_sound_is_silent()
    {
        // An unknown name gives a sound that can be used like others, not null.
        _mixer["FX_Kraken"].Play();
        Assert.False(_mixer["FX_Kraken"].IsPlaying);
        _mixer.StopAll();
    }
}
