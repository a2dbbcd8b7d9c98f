namespace Brinecast.Engine;

/// <summary>
/// Plays sounds by name. What plays, and until when, follows the world's time alone: the game runs alike with and without a sound
/// card. The <see cref="Speaker"/> only makes it heard.
/// </summary>
public sealed class Mixer
{
    /// <summary>Gives the sound of a name. Whoever makes the sounds sets this. An unknown name gives null and stays silent.</summary>
    public static Func<string, Sound?> FindSound { get; set; } = static _ => null;

    const float MusicChange = 0.3f;                                  // seconds in which the old tune fades out

    readonly Dictionary<string, SoundGroup> _groups = [];
    readonly bool[] _muted = new bool[2];

    internal Speaker? Speaker { get; set; }

    /// <summary>Gets "play", "stop", "fade" or "pause" with the sound's name, also on a machine without a sound card.</summary>
    public event Action<string>? Noted;

    public float Volume { get; set; } = 1;

    /// <summary>False while a sound that should be heard is still being made.</summary>
    public bool IsReady => Speaker?.IsReady ?? true;

    public SoundGroup this[string name]
    {
        get
        {
            if (_groups.TryGetValue(name, out var group)) return group;
            var sound = FindSound(name);
            if (sound == null) Log.Warning($"There is no sound '{name}'");
            return _groups[name] = new(this, name, sound);
        }
    }

    public bool IsMuted(Bus bus) => _muted[(int)bus];
    /// <summary>Sounds on a muted bus play on, but nobody hears them.</summary>
    public void Mute(Bus bus, bool muted) => _muted[(int)bus] = muted;

    public void Stop(Bus bus) => Each(bus, static g => g.Stop());

    public void Pause(Bus bus) => Each(bus, static g => g.Pause());

    public void StopAll()
    {
        Stop(Bus.Music);
        Stop(Bus.Effects);
    }

    /// <summary>Frees the tunes that don't play now and weren't played since the last call. Each takes some 6 MB.</summary>
    public void ForgetOldMusic()
    {
        foreach (var group in _groups.Values)
            if (group is { IsActive: false, Sound.Bus: Bus.Music }) group.Sound.ForgetUnlessPlayed();
    }

    /// <summary>Fades out all other music, as only one tune plays at a time.</summary>
    internal void MakeWayFor(SoundGroup music) => Each(Bus.Music, g => { if (g != music) g.FadeOut(MusicChange); });

    internal void Note(string what, string name) => Noted?.Invoke($"{what} {name}");

    void Each(Bus bus, Action<SoundGroup> action)
    {
        foreach (var group in _groups.Values)
            if (group.IsActive && group.Sound!.Bus == bus) action(group);
    }
}
