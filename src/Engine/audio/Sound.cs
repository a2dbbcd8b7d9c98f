namespace Brinecast.Engine;

/// <summary>Samples for <see cref="Rate"/>, the channels interleaved.</summary>
public sealed record SoundClip(short[] Samples, int Channels)
{
    public const int Rate = 44100;

    public float Seconds => Samples.Length / (float)(Channels * Rate);
}

/// <summary>A sound and how it is played. Its clip is made when it is first needed, on whichever thread that is.</summary>
public sealed class Sound(Func<SoundClip> make)
{
    readonly Lazy<SoundClip> _clip = new(make);

    public Bus Bus { get; init; } = Bus.Effects;
    /// <summary>Goes on until it is stopped, and is only heard once at a time.</summary>
    public bool Loop { get; init; }
    public float Volume { get; init; } = 1;
    /// <summary>How often it may be heard at once.</summary>
    public int Voices { get; init; } = 4;

    public SoundClip Clip => _clip.Value;
    internal bool IsMade => _clip.IsValueCreated;
}
