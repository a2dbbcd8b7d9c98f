namespace Brinecast.Engine;

/// <summary>One sound with all its voices. A voice is one playing of the sound, and several may overlap.</summary>
public sealed class SoundGroup(Mixer mixer, string name, Sound? sound)
{
    readonly List<Voice> _voices = [], _leaving = [];                // the latter are fading out

    internal Sound? Sound => sound;
    internal bool IsActive => _voices.Count + _leaving.Count > 0;
    internal float Gain => sound!.Volume * (IsMuted || mixer.IsMuted(sound.Bus) ? 0 : Volume * mixer.Volume);

    public float Volume { get; set; } = 1;
    public bool IsMuted { get; set; }

    /// <summary>False also while the sound is paused or fading out.</summary>
    public bool IsPlaying => _voices.Exists(static v => v.IsPlaying);

    /// <summary>
    /// Plays the sound once more. A second call within the same step does nothing, as it would only be louder. A loop that plays already
    /// just goes on, and one that was paused continues.
    /// </summary>
    public void Play()
    {
        if (sound is { Loop: false } && _voices.Count > 0 && _voices[^1].BeginsNow) return;
        mixer.Note("play", name);
        if (sound == null) return;
        sound.NotePlay();
        if (sound.Bus == Bus.Music) mixer.MakeWayFor(this);
        if (sound.Loop && _voices.Count > 0)
        {
            _voices[0].Resume();
            return;
        }
        if (_voices.Count >= sound.Voices)
        {
            _voices[0].Stop();
            _voices.RemoveAt(0);
        }
        var voice = new Voice(this, sound);
        _voices.Add(voice);
        mixer.Speaker?.Play(voice);
    }

    public void Stop()
    {
        if (!IsActive) return;
        mixer.Note("stop", name);
        foreach (var voice in _voices) voice.Stop();
        foreach (var voice in _leaving) voice.Stop();
        _voices.Clear();
        _leaving.Clear();
    }

    public void FadeOut(float seconds)
    {
        if (_voices.Count == 0) return;
        mixer.Note("fade", name);
        foreach (var voice in _voices)
        {
            _leaving.Add(voice);
            Tween.Value(voice, 1, 0, seconds, v => voice.Level = v, Ease.Linear).Unscaled().OnDone(() =>
            {
                voice.Stop();
                _leaving.Remove(voice);
            });
        }
        _voices.Clear();
    }

    /// <summary>A loop continues from here when it is played again.</summary>
    public void Pause()
    {
        if (!IsPlaying) return;
        mixer.Note("pause", name);
        foreach (var voice in _voices) voice.Pause();
    }

    /// <summary>Changes the volume over time. The sound then goes on playing at the new one.</summary>
    public void FadeTo(float volume, float seconds, Action? done = null)
    {
        Tween.Kill(this);
        var fade = Tween.Value(this, Volume, volume, seconds, v => Volume = v, Ease.Linear).Unscaled();
        if (done != null) fade.OnDone(done);
    }
}
