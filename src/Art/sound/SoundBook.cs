using Brinecast.Engine;

namespace Brinecast.Art;

/// Every sound of the game, made from its name.
public static class SoundBook
{
    const float MusicVolume = .25f, Peak = .84f; // -12 dB, -1.5 dB

    public static IEnumerable<string> Names => [.. Tunes.Loops.Keys, .. Tunes.Jingles.Keys, .. Effects.All.Keys, .. Voice.Names];

    /// Null for a name that nobody knows: it stays silent.
    public static Sound? Find(string name)
    {
        if (Tunes.Loops.TryGetValue(name, out var tune)) return new(() => Finish(Play(tune, true), true)) { Bus = Bus.Music, Loop = true, Volume = MusicVolume, Voices = 1 };
        if (Tunes.Jingles.TryGetValue(name, out var jingle)) return new(() => Finish(Play(jingle, false), false)) { Volume = .8f, Voices = 1 };
        if (Effects.All.TryGetValue(name, out var effect)) return new(() => Finish([effect.Make().Samples], effect.Loop)) { Loop = effect.Loop, Volume = effect.Volume, Voices = effect.Loop ? 1 : 4 };
        if (Voice.Names.Contains(name)) return new(() => Finish([Voice.Line(name)!.Samples], false)) { Volume = .7f, Voices = 1 };
        return null;
    }

    static float[][] Play(string tune, bool loop)
    {
        var (left, right) = new Score(tune).Render(loop, loop ? 0 : 1.3f);
        // rounds off the drums, so that every tune comes out equally loud under the same peak
        float drive = .22f / MathF.Sqrt(left.Sum(x => x * x) / left.Length);
        return [new Wave(left).Drive(drive).Samples, new Wave(right).Drive(drive).Samples];
    }

    /// Takes out what only moves the loudspeaker, and brings every sound to the same peak.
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
        var data = new short[channels[0].Length * channels.Length];
        for (int c = 0; c < channels.Length; c++)
            for (int i = 0; i < channels[c].Length; i++) data[i * channels.Length + c] = (short)(channels[c][i] * gain);
        return new(data, channels.Length);
    }
}
