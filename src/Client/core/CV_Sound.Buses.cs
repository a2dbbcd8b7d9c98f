/*
 * Works on whole buses of the mixer, and on the volume of single sound groups. Bus calls pass
 * through BusOf, which accepts just the two bus values of eSound, while group calls go through
 * Group and do nothing when it returns null. Muting here leaves bBGM and bEffect as they are, so
 * these can differ from the mixer's state.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// This part switches all music or all effects at once, and sets the volumes.
partial class CV_Sound
{
    public void MuteBus(eSound bus) => _mixer.Mute(BusOf(bus), true);
    public void UnMuteBus(eSound bus) => _mixer.Mute(BusOf(bus), false);

    public void MuteBusAll()
    {
        MuteBus(eSound.BusBgm);
        MuteBus(eSound.BusEffect);
    }

    public void UnMuteBusAll()
    {
        UnMuteBus(eSound.BusBgm);
        UnMuteBus(eSound.BusEffect);
    }

    /// <summary>
    /// Reads the stored switch, on when nothing is stored, but leaves the mixer alone, unlike
    /// LoadBGMOnOff.
    /// </summary>
    public bool LoadSoundOnOff() => bSound = CV_PlayerPrefs.GetBool(CV_Define.KEY_SETTING_SOUND, true);

    /// <summary>Mutes or unmutes both music and effects, whatever their own switches say.</summary>
    public void SaveSoundOnOff(bool isOn)
    {
        bSound = isOn;
        CV_PlayerPrefs.SetBool(CV_Define.KEY_SETTING_SOUND, isOn);
        if (isOn) UnMuteBusAll();
        else MuteBusAll();
    }

    public void StopBus(eSound bus)
    {
        // PlayBgm ignores the sound held in nowBgm, so without this the stopped music could not be
        // started again through it.
        if (bus == eSound.BusBgm) nowBgm = eSound.None;
        _mixer.Stop(BusOf(bus));
    }

    public void PauseBus(eSound bus) => _mixer.Pause(BusOf(bus));

    public void PauseEverything()
    {
        PauseBus(eSound.BusBgm);
        PauseBus(eSound.BusEffect);
    }

    static Bus BusOf(eSound bus) => bus switch
    {
        eSound.BusBgm => Bus.Music,
        eSound.BusEffect => Bus.Effects,
        _ => throw new ArgumentException($"{bus} is no bus"),
    };

    /// <summary>The volume of music and effects together, from 0 to 1.</summary>
    public float MasterVolumeLevel { get => _mixer.Volume; set => _mixer.Volume = value; }
    public float GetGroupVolume(eSound sound) => Group(sound)?.Volume ?? 0;
    public void SetGroupVolume(eSound sound, float volume) => Group(sound)?.Volume = volume;
    public void SetMuteGroup(eSound sound, bool isMuted) => Group(sound)?.IsMuted = isMuted;

    /// <summary>
    /// Without a group nothing fades, and onComplete is not called.
    /// </summary>
    public void FadeSoundGroupToVolume(eSound sound, float volume, float fadeTime, Action? onComplete = null) =>
        Group(sound)?.FadeTo(volume, fadeTime, onComplete);
}
