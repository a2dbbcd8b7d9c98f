namespace Brinecast.Engine;

public enum Bus { Music, Effects }

/// Samples at 44100 Hz, the channels interleaved.
public sealed record SoundClip(short[] Samples, int Channels)
{
    public const int Rate = 44100;

    public float Seconds => Samples.Length / (float)(Channels * Rate);
}

/// How a sound is played: its bus, its loudness, whether it goes on until it is stopped, and how often it may be heard at once.
public sealed class Sound(Func<SoundClip> make)
{
    readonly Lazy<SoundClip> _clip = new(make);

    public Bus Bus { get; init; } = Bus.Effects;
    public bool Loop { get; init; }
    public float Volume { get; init; } = 1;
    public int Voices { get; init; } = 4;

    public SoundClip Clip => _clip.Value;
    public bool IsMade => _clip.IsValueCreated;
}
