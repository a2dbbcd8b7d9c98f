namespace Brinecast.Engine;

/// <summary>The samples of a sound, <see cref="Rate"/> a second for each channel, the channels interleaved.</summary>
public sealed record SoundClip(short[] Samples, int Channels)
{
    public const int Rate = 44100;

    public float Seconds => Samples.Length / (float)(Channels * Rate);
}

/// <summary>A sound and how it is played. Its clip is made when it is first needed, on whichever thread that is.</summary>
public sealed class Sound(Func<SoundClip> make)
{
    readonly Lock _making = new();
    volatile SoundClip? _clip;
    bool _wasPlayed;

    public Bus Bus { get; init; } = Bus.Effects;
    /// <summary>Goes on until it is stopped, and is only heard once at a time.</summary>
    public bool Loop { get; init; }
    public float Volume { get; init; } = 1;
    /// <summary>
    /// How much higher or lower each playing may be, as a share: 0.05 is nearly a half tone. For sounds that are heard thousands of times, which would
    /// grate if they were always the very same.
    /// </summary>
    public float Variety { get; init; }
    /// <summary>How many playings of it may overlap. One more ends the oldest.</summary>
    public int Voices { get; init; } = 4;

    public SoundClip Clip
    {
        get
        {
            if (_clip is { } made) return made;
            lock (_making) return _clip ??= make();
        }
    }

    internal SoundClip? MadeClip => _clip;
    internal void NotePlay() => _wasPlayed = true;

    /// <summary>Frees the clip if the sound wasn't played since the last call. Playing the sound makes it anew.</summary>
    internal void ForgetUnlessPlayed()
    {
        if (!_wasPlayed) _clip = null;
        _wasPlayed = false;
    }
}
