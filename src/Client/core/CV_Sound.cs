/*
 * Plays, pauses and stops sounds through mixer groups, which are looked up by the name of the
 * eSound value. The field nowBgm remembers the current music: PlayBgm sets it, and the methods
 * that stop music clear it, so that the same music can be started again. Init applies the two
 * stored switches to the buses. Saving one of them stores it and then loads it again, which brings
 * preference, mixer and property into line.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Music and effects by the names of eSound. There is one current music; asking for it again changes nothing.</summary>
public sealed partial class CV_Sound : CV_Singleton<CV_Sound>
{
    const float FadeOutTime = 1;

    readonly Mixer _mixer = World.Current.Get<Mixer>();

    public bool bInit { get; private set; }
    public bool bSound { get; private set; } = true;
    public bool bBGM { get; private set; } = true;
    public bool bEffect { get; private set; } = true;
    public eSound nowBgm { get; private set; }

    public void Init()
    {
        if (bInit) return;
        bInit = true;
        LoadBGMOnOff();
        LoadEffectOnOff();
    }

    // ---- the player's switches, one for music and one for effects. What is muted plays on unheard. ----

    public bool LoadBGMOnOff() => bBGM = ApplySwitch(CV_Define.KEY_SETTING_SOUND_BGM, Bus.Music);
    public bool LoadEffectOnOff() => bEffect = ApplySwitch(CV_Define.KEY_SETTING_SOUND_EFFECT, Bus.Effects);

    bool ApplySwitch(string key, Bus bus)
    {
        bool isOn = CV_PlayerPrefs.GetBool(key, true);
        _mixer.Mute(bus, !isOn);
        return isOn;
    }

    public void SaveBGMOnOff(bool isOn)
    {
        CV_PlayerPrefs.SetBool(CV_Define.KEY_SETTING_SOUND_BGM, isOn);
        LoadBGMOnOff();
    }

    public void SaveEffectOnOff(bool isOn)
    {
        CV_PlayerPrefs.SetBool(CV_Define.KEY_SETTING_SOUND_EFFECT, isOn);
        LoadEffectOnOff();
    }

    // ---- music ----

    public void PlayBgm(string name) => PlayBgm(Named(name));

    public void PlayBgm(eSound sound)
    {
        // Pausing keeps nowBgm, so a request for the paused music ends here; PlayNowBgm is the
        // call that plays it again.
        if (sound == eSound.None || sound == nowBgm) return;
        nowBgm = sound;
        PlayNowBgm();
    }

    public void PlayNowBgm() => PlayEffect(nowBgm);
    public void PauseNowBgm() => PauseEffect(nowBgm);
    public void StopNowBgm() => StopBgm(nowBgm);

    public void StopBgm(eSound sound)
    {
        nowBgm = eSound.None;
        Group(sound)?.FadeOut(FadeOutTime);
    }

    public void JustStopNowBgm()
    {
        // Remembered first, because nowBgm is cleared before the group is stopped.
        var sound = nowBgm;
        nowBgm = eSound.None;
        StopEffect(sound);
    }

    public void StopEverything()
    {
        nowBgm = eSound.None;
        _mixer.StopAll();
    }

    // ---- effects ----

    public void PlayEffect(string name) => PlayEffect(Named(name));
    public void PlayEffect(eSound sound) => Group(sound)?.Play();
    public void StopEffect(eSound sound) => Group(sound)?.Stop();
    public void PauseEffect(eSound sound) => Group(sound)?.Pause();
    public bool IsPlaying(eSound sound) => Group(sound)?.IsPlaying ?? false;
    public void PlayUiButtonSound() => PlayEffect(eSound.FX_BT_Common);

    /// <summary>
    /// None has no group, so callers use ?. and a call without current music does nothing.
    /// </summary>
    SoundGroup? Group(eSound sound) => sound == eSound.None ? null : _mixer[sound.ToString()];

    static eSound Named(string name)
    {
        // TryParse also accepts numbers. The number of a defined sound parses, but the sound's
        // name then differs from the text, so it is refused.
        if (Enum.TryParse<eSound>(name, out var sound) && sound.ToString() == name) return sound;
        GameLog.Warning($"There is no sound '{name}'");
        return eSound.None;
    }
}
