using System.Numerics;

namespace Brinecast.Engine;

/// <summary>Stands for the motor that makes a phone buzz. A desktop has none: there the interface trembles a little instead.</summary>
public sealed class Vibrator
{
    const float Units = 3, Fading = 0.35f;                           // how far the interface trembles, and the seconds until it is still

    float[] _pattern = [];
    double _start;
    int _repeatFrom;

    public static Vibrator Current => World.Current.Get<Vibrator>();

    public void Start(float seconds) => Start([0, seconds]);

    /// <summary>
    /// The pattern is a pause, a buzz, a pause and so on, in seconds. At its end it starts again from the part with the given index, until
    /// it is cancelled; with -1 it just ends.
    /// </summary>
    public void Start(float[] pattern, int repeatFrom = -1)
    {
        _pattern = pattern;
        _start = Time.RealNow;
        _repeatFrom = repeatFrom;
    }

    public void Cancel() => _pattern = [];

    /// <summary>How long the present buzz has lasted, or null when there is none.</summary>
    public float? BuzzedFor
    {
        get
        {
            float time = (float)(Time.RealNow - _start);
            float round = _repeatFrom < 0 ? 0 : _pattern.Skip(_repeatFrom).Sum(), first = _pattern.Sum();
            if (round > 0 && time >= first) time = first - round + (time - first) % round;
            for (int i = 0; i < _pattern.Length; time -= _pattern[i++])
                if (time < _pattern[i]) return i % 2 == 1 ? time : null;
            return null;
        }
    }

    /// <summary>How far the interface is moved aside in this frame, in units.</summary>
    internal Vector2 Tremble => BuzzedFor is { } time && time < Fading
        ? new Vector2(Time.Frame % 2 * 2 - 1, 0) * Units * (1 - time / Fading)
        : default;
}
