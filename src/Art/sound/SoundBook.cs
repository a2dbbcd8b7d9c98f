using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>Every sound of the game, made from its name.</summary>
public static class SoundBook
{
    const float MusicVolume = .4f, Peak = .84f; // -8 dB, -1.5 dB

    public static readonly IReadOnlyDictionary<string, Sound> All = Enumerate().ToDictionary();

    /// <summary>Lets the mixer play them. An unknown name stays silent.</summary>
    public static void Register() => Mixer.FindSound = static name => All.GetValueOrDefault(name);

    static IEnumerable<(string, Sound)> Enumerate()
    {
        foreach (var (name, tune) in Tunes.Loops)
            yield return (name, new(() => Finish(Play(tune, true), true)) { Bus = Bus.Music, Loop = true, Volume = MusicVolume });
        foreach (var (name, tune) in Tunes.Jingles)
            yield return (name, new(() => Finish(Play(tune, false), false)) { Volume = .8f, Voices = 1 });
        foreach (var (name, effect) in Effects.All)
            yield return (name, new(() => Finish([effect.Make().Samples], effect.Loop)) { Loop = effect.Loop, Volume = effect.Volume });
        foreach (var (name, say) in Voice.Lines)
            yield return (name, new(() => Finish([say().Samples], false)) { Volume = .7f, Voices = 1 });
    }

    static float[][] Play(string tune, bool loop)
    {
        var (left, right) = new Score(tune).Render(loop, loop ? 0 : 1.3f);
        // rounds off the drums, so that every tune comes out equally loud under the same peak
        float drive = .22f / MathF.Sqrt(left.Sum(x => x * x) / left.Length);
        return [new Wave(left).Drive(drive).Samples, new Wave(right).Drive(drive).Samples];
    }

    /// <summary>Takes out what only moves the loudspeaker, and brings every sound to the same peak.</summary>
    static SoundClip Finish(float[][] channels, bool loop)
    {
        foreach (float[] samples in channels)
        {
            float mean = samples.Average();
            for (int i = 0; i < samples.Length; i++) samples[i] -= mean;
            if (loop) continue;
            int fade = Math.Min(samples.Length / 4, Wave.Rate / 100);
            for (int i = 0; i < fade; i++) samples[^(i + 1)] *= i / (float)fade;
            for (int i = 0; i < 40; i++) samples[i] *= i / 40f;
        }
        float peak = channels.Max(c => c.Max(MathF.Abs)), gain = Peak * short.MaxValue / peak;
        short[] data = new short[channels[0].Length * channels.Length];
        for (int c = 0; c < channels.Length; c++)
            for (int i = 0; i < channels[c].Length; i++) data[i * channels.Length + c] = (short)(channels[c][i] * gain);
        return new(data, channels.Length);
    }
}
