/*
 * Builds the voices of sea creatures by layering tones, noise and filters, and gives each back as
 * a finished Wave. SharkStruggle lays a growl over the slaps of Flapping, and Gulls places single
 * cries from Gull along one stretch of silence. Times are in seconds and pitches in hertz.
 */
namespace Brinecast.Art;

/// <summary>The sounds of fish, whales and gulls.</summary>
static class Creatures
{
    /// <summary>A fish that beats the deck with its wet tail so many times. `size` goes from 0, a sardine, to 1, a whale.</summary>
    public static Wave Flapping(float size, int slaps)
    {
        float deep = 1 - .7f * size, gap = .11f + .22f * size;
        var random = new Random(41);
        // Slap i starts between gap * i and gap * (i + .35), so slaps never swap order. The
        // sequence is lazy: reading it twice would draw other numbers from `random`.
        var times = Enumerable.Range(0, slaps).Select(i => gap * (i + .35f * random.NextSingle()));
        // The length leaves room for the last slap to ring out.
        return Wave.Series(gap * slaps + .35f + .5f * size, times, i =>
            Wave.Silence(.3f + .5f * size)
                .Add(Wave.Noise(.2f, 42 + i).Band(1300 * deep, .7f).Decay(.07f + .1f * size, .001f), 0, 1.6f)
                .Add(Wave.Tone(.3f, Wave.Glide(230 * deep, 90 * deep, .1f)).Decay(.12f + .25f * size), 0, .8f + size)
                .Add(Water.Drops(.25f, 3, 1200, 2800, i), .04f, .25f)
                .Gain(i % 2 == 0 ? 1 : .65f));
    }

    public static Wave SharkStruggle()
    {
        var growl = Wave.Tone(1.5f, t => 58 + 22 * MathF.Sin(t * 5) + 5 * MathF.Sin(t * 130), Cycle.Saw(60))
            .Low(t => 300 + 500 * MathF.Abs(MathF.Sin(t * 5)))
            .Drive(3).Envelope((0, 0), (.15f, 1), (1, .8f), (1.5f, 0));
        // These slaps last about 2 seconds, so the growl of 1.5 ends within them.
        return Flapping(.7f, 5).Add(growl, 0, .5f);
    }

    /// <summary>A slow call that climbs and sinks, answered by its own echo from far away.</summary>
    public static Wave WhaleSong(float seconds)
    {
        // The remaining 38% is left for the echo.
        float call = seconds * .62f;
        float Pitch(float t)
        {
            float part = t / call;
            // Climbs 1.25 octaves, from 155 to about 369, then sinks to about 231; both branches
            // meet at .55, so the pitch doesn't jump.
            return 155 * MathF.Pow(2, part < .55f ? 1.25f * MathF.Sin(part / .55f * MathF.PI / 2) : 1.25f - 1.5f * (part - .55f))
                * (1 + .012f * MathF.Sin(t * 30));
        }
        var voice = Wave.Tone(call, Pitch, Cycle.For(600, k => MathF.Exp(-.5f * (k - 1))))
            .Low(1600)
            .Envelope((0, 0), (call * .25f, .8f), (call * .6f, 1), (call, 0));
        var low = Wave.Tone(call, t => Pitch(t) / 2).Envelope((0, 0), (call * .3f, 1), (call, 0));
        return Wave.Silence(seconds).Add(voice).Add(low, 0, .5f).Echo(.31f, .38f).Fade(0, .5f);
    }

    /// <summary>Two gulls that call now and then, near and far away.</summary>
    public static Wave Gulls()
    {
        const float Seconds = 19;
        (float At, int Calls, float Pitch, float Near)[] talk =
        [
            (1, 4, 1, .5f), (5.2f, 2, 1.12f, .3f), (7, 6, .95f, 1), (12.3f, 3, 1.15f, .35f), (14, 2, 1, .7f),
        ];
        var wave = Wave.Silence(Seconds);
        // Later cries start .62, .99, 1.36… after the first, each a little lower and quieter.
        // `Add` must change `wave` itself, as its result is dropped here.
        foreach (var (at, calls, pitch, near) in talk)
            for (int i = 0; i < calls; i++)
                wave.Add(Gull(pitch * (1 - .02f * i), i == 0 ? .5f : .3f), at + (i == 0 ? 0 : .25f + i * .37f), near * (1 - .07f * i));
        return wave.Echo(.19f, .2f).Fade(.01f, .01f);
    }

    static Wave Gull(float pitch, float seconds)
    {
        float Cry(float t)
        {
            float part = t / seconds;
            // Rises from 750 to 1250 in the first quarter, then falls to 830, before `pitch`
            // scales it.
            return pitch * (part < .25f ? 750 + 2000 * part : 1250 - 560 * (part - .25f)) * (1 + .015f * MathF.Sin(t * 230));
        }
        var throat = Wave.Tone(seconds, Cry, Cycle.For(1100, k => k switch { 1 => .6f, 2 => 1, 3 => .7f, _ => 1.5f / k }));
        // Filtered as a copy, so that `throat` keeps its full sound for the mix.
        var nose = throat.Copy().Band(2600, 2.5f);
        return throat.Gain(.5f)
            .Add(nose)
            .Add(Wave.Noise(seconds, 44).Band(2800, 2), 0, .12f)
            .Envelope((0, 0), (seconds * .15f, 1), (seconds * .6f, .75f), (seconds, 0));
    }
}
