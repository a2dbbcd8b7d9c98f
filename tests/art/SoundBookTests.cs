/*
 * Renders the game's sounds in parallel and measures each clip's loudness, centre, length and
 * ends. Faults go into one shared bag, so a single run reports them all.
 */
using Brinecast.Art;
using Brinecast.Contract;

namespace Brinecast.Tests;

public class SoundBookTests
{
    [Fact]
    public void Every_sound_of_the_game_is_made_well()
    {
        var names = Enum.GetNames<CV_Enum.eSound>().Except(["None", "BusBgm", "BusEffect", "MAX"]);
        // Several threads add to it at once, which a plain list would not survive.
        var faults = new System.Collections.Concurrent.ConcurrentBag<string>();
        Parallel.ForEach(names, name =>
        {
            if (!SoundBook.All.TryGetValue(name, out var sound))
            {
                faults.Add($"{name} is missing");
                return;
            }
            var (samples, channels) = sound.Clip;
            int peak = 0, step = 0;
            long sum = 0;
            for (int i = 0; i < samples.Length; i++)
            {
                peak = Math.Max(peak, Math.Abs((int)samples[i]));
                sum += samples[i];
                // Channels are interleaved: with two of them, sample 5 is compared with sample 3,
                // its predecessor on the same side.
                if (i >= channels) step = Math.Max(step, Math.Abs(samples[i] - samples[i - channels]));
            }
            // A sample that is not a number would leave the whole clip silent.
            if (peak is < 27000 or > 28000) faults.Add($"{name} peaks at {peak}");
            if (Math.Abs(sum / samples.Length) > 300) faults.Add($"{name} is off centre by {sum / samples.Length}");
            if (sound.Loop ? sound.Clip.Seconds is < 0.5f or > 60 : sound.Clip.Seconds is < 0.05f or > 7)
                faults.Add($"{name} takes {sound.Clip.Seconds} s");
            for (int c = 0; c < channels; c++)
            {
                // For two channels this pairs sample 0 with ^2 and 1 with ^1. A loop may jump
                // there as far as anywhere within the clip.
                int seam = Math.Abs(samples[c] - samples[^(channels - c)]);
                if (seam > (sound.Loop ? step : 100)) faults.Add($"{name} clicks at its end");
            }
        });
        Faults.None(faults);
    }
}
