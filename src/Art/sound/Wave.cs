using System.Numerics;
using System.Runtime.InteropServices;

namespace Brinecast.Art;

/// <summary>
/// The language in which all sounds are written: a sound in mono, and the steps that shape it. Every step changes the wave and gives it back (Wrap
/// and Loop give a new one), so that a sound reads as one chain:
/// <code>
/// Wave.Silence(.6f)                                   0.6 seconds, to which the parts are added
///     .Add(Wave.Noise(.3f).Band(900).Decay(.2f))      a short hiss that dies away
///     .Add(Wave.Tone(.5f, 440), .1f, .6f)             and from 0.1 seconds on a tone of 440 Hz, at 60 % of its loudness
/// </code>
/// Times are in seconds, pitches in hertz; samples go from -1 to 1. `Add` doesn't make a wave longer: so begin with one as long as the whole sound.
/// </summary>
sealed class Wave(float[] samples)
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 44100;

    public readonly float[] Samples = samples;

    public float Seconds => Samples.Length / (float)Rate;

    public static Wave Silence(float seconds) => new(new float[(int)(seconds * Rate)]);

    public static Wave Noise(float seconds, int seed = 1)
    {
        var wave = Silence(seconds);
        var random = new Random(seed);
        foreach (ref float sample in wave.Samples.AsSpan()) sample = random.NextSingle() * 2 - 1;
        return wave;
    }

    /// <summary>
    /// A steady tone, whose pitch may change with the time. The cycle tells its timbre; without one it is a plain sine tone, as of a flute.
    /// </summary>
    public static Wave Tone(float seconds, Func<float, float> hertz, Cycle? cycle = null)
    {
        var wave = Silence(seconds);
        cycle ??= Cycle.Sine;
        float phase = 0;
        for (int i = 0; i < wave.Samples.Length; i++)
        {
            wave.Samples[i] = cycle.At(phase);
            phase += hertz(i / (float)Rate) / Rate;
            phase -= MathF.Floor(phase);
        }
        return wave;
    }

    public static Wave Tone(float seconds, float hertz, Cycle? cycle = null) => Tone(seconds, _ => hertz, cycle);

    /// <summary>
    /// A thing that was struck, such as a bell or wood: several tones that die away one by one. Each is given by its pitch as a multiple of
    /// `hertz`, its strength, and the seconds until it can't be heard any more.
    /// </summary>
    public static Wave Struck(float seconds, float hertz, params (float Ratio, float Gain, float Ring)[] partials)
    {
        var wave = Silence(seconds);
        foreach (var (ratio, gain, ring) in partials)
        {
            float angle = MathF.Tau * hertz * ratio / Rate;
            if (angle > 2.8f) continue;                              // too high for these samples
            float decay = MathF.Exp(-6.9f / (ring * Rate)), turn = 2 * decay * MathF.Cos(angle), loss = decay * decay;
            float before = 0, now = gain * MathF.Sin(angle);
            int end = Math.Min(wave.Samples.Length, (int)(ring * 1.2f * Rate));
            for (int i = 0; i < end; i++)
            {
                wave.Samples[i] += now;
                (before, now) = (now, turn * now - loss * before);
            }
        }
        return wave.Fade(.001f, .01f);
    }

    /// <summary>Several sounds in one, each beginning at its time. `make` gets the number of the sound, from 0.</summary>
    public static Wave Series(float seconds, IEnumerable<float> times, Func<int, Wave> make)
    {
        var wave = Silence(seconds);
        int number = 0;
        foreach (float time in times) wave.Add(make(number++), time);
        return wave;
    }

    public Wave Copy() => new Wave(new float[Samples.Length]).Add(this);

    /// <summary>Lays another sound over this one, from the second `at` on. What would reach beyond the end is cut off.</summary>
    public Wave Add(Wave other, float at = 0, float gain = 1)
    {
        int start = (int)(at * Rate), count = Math.Min(other.Samples.Length, Samples.Length - start);
        if (count > 0) Add(Samples.AsSpan(start, count), other.Samples, gain);
        return this;
    }

    public static void Add(Span<float> to, ReadOnlySpan<float> from, float gain)
    {
        var wideTo = MemoryMarshal.Cast<float, Vector<float>>(to);
        var wideFrom = MemoryMarshal.Cast<float, Vector<float>>(from[..to.Length]);
        for (int i = 0; i < wideTo.Length; i++) wideTo[i] += wideFrom[i] * gain;
        for (int i = wideTo.Length * Vector<float>.Count; i < to.Length; i++) to[i] += from[i] * gain;
    }

    /// <summary>Makes it louder above 1, softer below. The second form gets the time for a loudness that changes.</summary>
    public Wave Gain(float gain) => Gain(_ => gain);

    public Wave Gain(Func<float, float> gain)
    {
        for (int i = 0; i < Samples.Length; i++) Samples[i] *= gain(i / (float)Rate);
        return this;
    }

    /// <summary>Dies away: after `ring` seconds it can't be heard any more (60 dB less). `attack` are the seconds in which it sets in.</summary>
    public Wave Decay(float ring, float attack = .002f)
    {
        float level = 1, fall = MathF.Exp(-6.9f / (ring * Rate));
        foreach (ref float sample in Samples.AsSpan())
        {
            sample *= level;
            level *= fall;
        }
        return Fade(attack, .005f);
    }

    /// <summary>Gives it a loudness that runs in straight lines from point to point.</summary>
    public Wave Envelope(params (float Time, float Level)[] points) => Gain(Path(points));

    /// <summary>Lets it set in and end softly, in so many seconds each. Without that a sound clicks.</summary>
    public Wave Fade(float into, float outOf)
    {
        int head = Math.Min((int)(into * Rate), Samples.Length), tail = Math.Min((int)(outOf * Rate), Samples.Length);
        for (int i = 0; i < head; i++) Samples[i] *= i / (float)head;
        for (int i = 0; i < tail; i++) Samples[^(i + 1)] *= i / (float)tail;
        return this;
    }

    // Low, High and Band let only pass what is below, above or around a pitch. The larger q is, the narrower a band, and the more its pitch rings.
    public Wave Low(float hertz, float q = .7f) => Filter(Pass.Low, _ => hertz, q);
    public Wave High(float hertz, float q = .7f) => Filter(Pass.High, _ => hertz, q);
    public Wave Band(float hertz, float q = 1) => Filter(Pass.Band, _ => hertz, q);
    public Wave Low(Func<float, float> hertz, float q = .7f) => Filter(Pass.Low, hertz, q);
    public Wave Band(Func<float, float> hertz, float q = 1) => Filter(Pass.Band, hertz, q);

    enum Pass { Low, High, Band }

    /// <summary>
    /// A filter whose pitch may change with the time. It is a state-variable filter, as other kinds become unstable when their pitch changes.
    /// </summary>
    Wave Filter(Pass pass, Func<float, float> hertz, float q)
    {
        float k = 1 / q, a1 = 0, a2 = 0, a3 = 0, state1 = 0, state2 = 0;
        for (int i = 0; i < Samples.Length; i++)
        {
            if (i % 32 == 0)                                         // often enough for a frequency that moves, and cheap
            {
                float g = MathF.Tan(MathF.PI * Math.Clamp(hertz(i / (float)Rate), 10, 20000) / Rate);
                a1 = 1 / (1 + g * (g + k));
                a2 = g * a1;
                a3 = g * a2;
            }
            float input = Samples[i], v3 = input - state2, band = a1 * state1 + a2 * v3, low = state2 + a2 * state1 + a3 * v3;
            state1 = 2 * band - state1;
            state2 = 2 * low - state2;
            Samples[i] = pass switch { Pass.Low => low, Pass.Band => band * k, _ => input - k * band - low };
        }
        return this;
    }

    /// <summary>Overdrives the sound, as an amplifier does: a little (1.3) makes it warm, much (5) distorts it.</summary>
    public Wave Drive(float amount)
    {
        float scale = 1 / Bend(amount);
        foreach (ref float sample in Samples.AsSpan()) sample = Bend(sample * amount) * scale;
        return this;

        static float Bend(float x) => MathF.Abs(x) >= 3 ? MathF.Sign(x) : x * (27 + x * x) / (27 + 9 * x * x); // near enough to tanh, and quick
    }

    /// <summary>Repeats the sound after `delay` seconds again and again, each time with `feedback` of the loudness before.</summary>
    public Wave Echo(float delay, float feedback)
    {
        int back = (int)(delay * Rate);
        for (int i = back; i < Samples.Length; i++) Samples[i] += Samples[i - back] * feedback;
        return this;
    }

    /// <summary>
    /// Makes a sound that can be repeated without a gap, for sounds made of notes: cuts off the last `tail` seconds, in which the notes only ring
    /// on, and adds them to the beginning.
    /// </summary>
    public Wave Wrap(float tail)
    {
        int count = (int)(tail * Rate);
        var loop = new Wave(new float[Samples.Length - count]);
        for (int i = 0; i < Samples.Length; i++) loop.Samples[i % loop.Samples.Length] += Samples[i];
        return loop;
    }

    /// <summary>
    /// Makes a sound that can be repeated without a gap, for sounds made of noise: the last `overlap` seconds are cut off and fade into the
    /// beginning.
    /// </summary>
    public Wave Loop(float overlap)
    {
        int count = (int)(overlap * Rate);
        var loop = new Wave(new float[Samples.Length - count]);
        Array.Copy(Samples, loop.Samples, loop.Samples.Length);
        for (int i = 0; i < count; i++)
        {
            var (rise, fall) = MathF.SinCos(MathF.PI / 2 * i / count);
            loop.Samples[i] = Samples[i] * rise + Samples[loop.Samples.Length + i] * fall;
        }
        return loop;
    }

    /// <summary>A value that runs in straight lines from point to point. It must be asked for times that never go back.</summary>
    public static Func<float, float> Path(params (float Time, float Level)[] points)
    {
        int next = 0;
        return t =>
        {
            while (next < points.Length && points[next].Time <= t) next++;
            if (next == 0) return points[0].Level;
            if (next == points.Length) return points[^1].Level;
            var (a, b) = (points[next - 1], points[next]);
            return a.Level + (b.Level - a.Level) * (t - a.Time) / (b.Time - a.Time);
        };
    }

    /// <summary>A pitch that glides from one to the other in so many seconds, as evenly as the ear hears it.</summary>
    public static Func<float, float> Glide(float from, float to, float seconds) =>
        t => from * MathF.Pow(to / from, Math.Clamp(t / seconds, 0, 1));
}
