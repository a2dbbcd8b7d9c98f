using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Every sound of the game, by the name with which the game plays it: music and jingles from <see cref="Tunes"/>, <see cref="Effects"/>, and the
/// partners' <see cref="Voice"/>. Each is worked out when it is first needed.
/// </summary>
public static class SoundBook
{
    // How loud music is played beside the effects, and the loudest sample of every sound: a little below 1, so that nothing is cut off.
    const float MusicVolume = .4f, Peak = .84f;

    public static readonly IReadOnlyDictionary<string, Sound> All = Enumerate().ToDictionary();

    /// <summary>Lets the mixer find these sounds. A name that isn't among them stays silent.</summary>
    public static void Register() => Mixer.FindSound = static name => All.GetValueOrDefault(name);

    static IEnumerable<(string, Sound)> Enumerate()
    {
        foreach (var (name, tune) in Tunes.Loops)
            yield return (name, new(() => Finish(Play(tune, true), true)) { Bus = Bus.Music, Loop = true, Volume = MusicVolume });
        foreach (var (name, tune) in Tunes.Jingles)
            yield return (name, new(() => Finish(Play(tune, false), false)) { Volume = .8f, Voices = 1 });
        foreach (var (name, effect) in Effects.All)
            yield return (name, new(() => Finish([effect.Make().Samples], effect.Loop))
            {
                Loop = effect.Loop, Volume = effect.Volume, Variety = effect.Variety,
            });
        foreach (var (name, say) in Voice.Lines)
            yield return (name, new(() => Finish([say().Samples], false)) { Volume = .7f, Voices = 1, Variety = .03f });
    }

    static float[][] Play(string tune, bool loop)
    {
        var (left, right) = new Score(tune).Render(loop, loop ? 0 : 1.3f);
        // The drums are louder than all else for a moment. Rounding them off lets every tune be equally loud with the same peak.
        float drive = .22f / MathF.Sqrt(left.Sum(x => x * x) / left.Length);
        return [new Wave(left).Drive(drive).Samples, new Wave(right).Drive(drive).Samples];
    }

    /// <summary>
    /// Makes a sound ready for the mixer: removes a constant shift of the wave, which isn't heard, and brings every sound to the same peak. A sound
    /// that isn't repeated also begins and ends softly, so that it doesn't click.
    /// </summary>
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
