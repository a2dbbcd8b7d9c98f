/*
 * Builds the sounds of a camera-like shutter, telephones, voices through loudspeakers, knocks and
 * a cheering crowd, out of noise, struck partials and tones. Effects calls these methods when it
 * makes a sound; they keep no state between calls. Layers are placed by their seconds within a
 * stretch of silence or a series, so moving one may mean lengthening the whole. Noise and chance
 * use fixed seeds, which differ between layers so that the same noise isn't heard twice at once.
 */
namespace Brinecast.Art;

/// <summary>The sounds of things and people in the missions' stories.</summary>
static class Props
{
    public static Wave Shutter() =>
        Wave.Series(.35f, [0, .028f, .13f],
            i => Wave.Noise(.05f, 61 + i)
                .Band(i == 1 ? 2200 : 3600, 1.2f)
                .Decay(.035f, 0)
                .Add(Wave.Struck(.05f, 900 + 500 * i, (1, .4f, .04f), (2.3f, .3f, .03f))))
            .Add(Wave.Noise(.1f, 64).Band(1500, 2).Gain(.2f), .03f);

    public static Wave PhoneBell()
    {
        // Sixteen strokes, .045 seconds apart, alternate between two gongs of 1480 and 1865 Hz.
        // The finished ring is then laid twice, at 0 and 1.15.
        var ring = Wave.Series(.85f, Enumerable.Range(0, 16).Select(i => i * .045f),
            i => Wave.Struck(.2f, i % 2 == 0 ? 1480 : 1865, (1, .6f, .25f), (2.4f, .3f, .18f), (3.9f, .2f, .1f)));
        return Wave.Series(2.2f, [0, 1.15f], _ => ring).Fade(0, .1f);
    }

    /// <summary>
    /// In order: a burst of noise, a beep at .1, the voice at .22 over a faint hiss, and a closing
    /// burst at 1.12 that ends at 1.26, inside the 1.3 seconds. The narrow band followed by strong
    /// drive makes the voice sound like a tiny speaker.
    /// </summary>
    public static Wave WalkieTalkie() =>
        Wave.Silence(1.3f)
            .Add(Wave.Noise(.1f, 65).Band(2200, 1).Fade(.002f, .01f), 0, 1.2f)
            .Add(Wave.Tone(.09f, 1250).Fade(.005f, .01f), .1f, .6f)
            .Add(Voice.Say("ba0 ra-2 ga2 do-1 ba1", 150, 1, .11f).Band(1400, 1.2f).Drive(4), .22f, .7f)
            .Add(Wave.Noise(1, 66).Band(2600, 1), .2f, .08f)
            .Add(Wave.Noise(.14f, 67).Band(2000, 1).Fade(.002f, .02f), 1.12f, 1.2f);

    /// <summary>
    /// The voice lies in its own 1.6 seconds of silence, so that its echoes have room to die away
    /// and the chime stays dry. Starting at 1.05, it ends at 2.65 of 2.7 seconds.
    /// </summary>
    public static Wave Loudspeaker() =>
        Wave.Silence(2.7f)
            .Add(Wave.Series(1.6f, [0, .4f], i => Instruments.Bells(Score.Hertz(i == 0 ? 76 : 72), 1)).Fade(0, .6f), 0, .7f)
            .Add(Wave.Silence(1.6f).Add(Voice.Say("ma0 ta-1 no2 ba0 ga-3", 170, 1, .19f).Band(1100, 1.4f).Drive(3)).Echo(.16f, .35f), 1.05f, .9f);

    /// <summary>
    /// `number` shifts both the pitch and the seed, so that repeated knocks aren't exact copies.
    /// </summary>
    public static Wave Knock(int number) =>
        Instruments.Drum(170 + 6 * number, .14f).Add(Wave.Struck(.12f, 410, (1, .5f, .08f), (2.2f, .35f, .05f), (3.7f, .2f, .03f)))
            .Add(Wave.Noise(.02f, 68 + number).Low(3000).Decay(.015f, 0), 0, .7f);

    /// <summary>Cloth against cloth, and two heartbeats.</summary>
    public static Wave Hug() =>
        Wave.Silence(1.2f)
            .Add(Wave.Noise(.5f, 71)
                .Band(t => 900 + 500 * MathF.Sin(t * 25), .8f)
                .Envelope((0, 0), (.12f, 1), (.22f, .4f), (.32f, .8f), (.5f, 0)), 0, .9f)
            .Add(Wave.Series(.8f, [0, .18f], _ => Wave.Tone(.2f, Wave.Glide(95, 55, .12f)).Decay(.2f, .008f)), .42f, 1.2f)
            .Add(Wave.Series(.7f, [0, .1f], i => Instruments.Marimba(Score.Hertz(72 + 5 * i), 1)), .5f, .25f).Fade(0, .1f);

    public static Wave Applause(float seconds, int claps)
    {
        var random = new Random(72);
        // Eight claps are made once and shared out in turn. Clap uses three seeds in a row, so
        // steps of 9 keep their noises apart and also vary the band.
        var hands = Enumerable.Range(0, 8).Select(i => Instruments.Clap(73 + i * 9)).ToArray();
        // Claps start at least .25 seconds, their own length, before the end, so `seconds` must be
        // more than that.
        return Wave.Series(seconds, Enumerable.Range(0, claps).Select(_ => random.NextSingle() * (seconds - .25f)), i => hands[i % 8])
            .Envelope((0, .5f), (.3f, 1), (seconds * .6f, .8f), (seconds, 0));
    }

    /// <summary>Many throats at once: "aah", from a murmur to a cheer.</summary>
    public static Wave Crowd(float seconds)
    {
        var random = new Random(81);
        var crowd = Wave.Silence(seconds);
        for (int i = 0; i < 14; i++)
        {
            // Declared inside the loop, so that each voice's function keeps its own values.
            float pitch = 130 + 230 * random.NextSingle(), start = .5f * random.NextSingle(), wobble = 20 + 20 * random.NextSingle();
            // A voice climbs by 35 % in two thirds of a second, then sinks by a tenth of its first
            // pitch per second. Late voices are shorter, so all end together.
            crowd.Add(Wave.Tone(seconds - start,
                t => pitch * (1 + .35f * MathF.Min(1, t * 1.5f) - .1f * t + .015f * MathF.Sin(t * wobble)),
                Cycle.For(pitch, k => .5f / k)), start);
        }
        // Three bands of the same voices form the vowel. Each is filtered from a fresh copy, or
        // the second would work on what the first had left.
        var open = crowd.Copy().Band(800, 2).Add(crowd.Copy().Band(1250, 3)).Add(crowd.Copy().Band(2700, 4), 0, .5f);
        // The applause comes after the envelope because it has one of its own. The points stay in
        // order if `seconds` is more than about 1.1.
        return open.Add(Wave.Noise(seconds, 82).Band(1100, .6f), 0, 1.2f)
            .Envelope((0, 0), (.6f, 1), (seconds * .55f, .8f), (seconds, 0))
            .Add(Applause(seconds, 70), 0, .8f);
    }
}
