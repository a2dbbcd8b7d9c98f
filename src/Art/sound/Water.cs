namespace Brinecast.Art;

/// <summary>The sounds of water. `size` is that of what falls in or jumps out: from 0, a sardine, to 1, a whale.</summary>
static class Water
{
    /// <summary>One drop or bubble: a short tone that rises as the hole in the water closes.</summary>
    public static Wave Bubble(float hertz, float ring = .09f, float rise = 6) =>
        Wave.Tone(ring, t => hertz * (1 + rise * t)).Decay(ring, .0015f);

    public static Wave Drops(float seconds, int count, float low, float high, int seed)
    {
        var random = new Random(seed);
        // Squared, so that most drops fall early, and a few late ones end the sound.
        float[] times = Enumerable.Range(0, count).Select(_ => MathF.Pow(random.NextSingle(), 2) * (seconds - .1f)).Order().ToArray();
        return Wave.Series(seconds, times, i =>
        {
            float hertz = low * MathF.Pow(high / low, random.NextSingle());
            return Bubble(hertz, .02f + 30 / hertz, 3 + 9 * random.NextSingle()).Gain((.3f + .7f * random.NextSingle()) * (1 - .6f * i / count));
        });
    }

    /// <summary>Something falls in: the slap, the body of water thrown up, and the drops that come down again.</summary>
    public static Wave Splash(float size)
    {
        float seconds = .9f + 1.3f * size, deep = 1 - .65f * size;
        return Wave.Silence(seconds)
            .Add(Wave.Noise(.12f, 1).Band(1500 * deep, .6f).Decay(.1f + .1f * size, .001f), 0, 1.3f)
            .Add(Wave.Noise(seconds, 2)
                .Low(t => 400 * deep + 5200 * deep * MathF.Exp(-t * (5 - 3 * size)))
                .High(180 * deep)
                .Decay(seconds * 1.5f, .03f + .05f * size), .01f, 1.1f)
            .Add(Wave.Noise(seconds, 4).High(3000).Decay(seconds * 1.2f, .08f), .03f, .12f)
            .Add(Wave.Tone(.4f, Wave.Glide(170 * deep, 60 * deep + 10, .2f)).Decay(.2f + .3f * size), 0, .5f + .7f * size)
            .Add(Drops(seconds - .15f, 14 + (int)(26 * size), 500 * deep, 2200, 3), .12f, .4f).Drive(1.6f).Fade(0, .25f);
    }

    /// <summary>Something breaks out of the water: the rush comes first, the drops rain after it.</summary>
    public static Wave Jump(float size)
    {
        float seconds = .9f + .9f * size, deep = 1 - .6f * size, peak = .12f + .14f * size;
        return Wave.Silence(seconds)
            .Add(Wave.Noise(seconds, 11)
                .Band(t => (500 + 2600 * MathF.Min(1, t / peak)) * deep, .8f)
                .Envelope((0, 0), (peak, 1), (peak * 2.2f, .35f), (seconds, 0)), 0, 1.5f)
            .Add(Wave.Tone(peak * 2, Wave.Glide(90 * deep, 320 * deep, peak * 2)).Envelope((0, 0), (peak, 1), (peak * 2, 0)), 0, .35f + .5f * size)
            .Add(Drops(seconds - peak, 18 + (int)(20 * size), 700 * deep, 2600, 12), peak, .6f).Drive(1.3f);
    }

    public static Wave Plop() =>
        Wave.Silence(.7f)
            .Add(Bubble(290, .22f, 7), .03f, 1)
            .Add(Bubble(520, .12f, 9), .13f, .45f)
            .Add(Wave.Noise(.08f).Band(1800, .8f).Decay(.06f, .001f), 0, .6f)
            .Add(Wave.Noise(.5f, 2).Low(Wave.Glide(3500, 500, .3f)).Decay(.4f, .02f), .02f, .18f)
            .Add(Drops(.5f, 7, 900, 2400, 4), .15f, .2f);

    public static Wave Gurgle(float seconds, int count, int seed)
    {
        var random = new Random(seed);
        float hertz = 380;
        return Wave.Series(seconds, Enumerable.Range(0, count).Select(i => (i + .5f * random.NextSingle()) * (seconds - .15f) / count),
            i => Bubble(hertz = 330 + 90 * i + 160 * random.NextSingle(), .13f, 6).Gain(.6f + .4f * random.NextSingle()));
    }

    /// <summary>A hull or a fin that cuts through the water, to be repeated without a gap.</summary>
    public static Wave Wake()
    {
        float Surge(float t) => .75f + .25f * MathF.Sin(t * MathF.Tau * 1.5f);
        return Wave.Silence(2.5f)
            .Add(Wave.Noise(2.5f, 21).Band(t => 900 + 350 * MathF.Sin(t * MathF.Tau), .5f).Gain(Surge), 0, 1)
            .Add(Wave.Noise(2.5f, 22).High(3500).Gain(t => 1.6f - Surge(t)), 0, .2f)
            .Add(Wave.Noise(2.5f, 23).Low(220), 0, .9f)
            .Add(Wave.Series(2.5f, Enumerable.Range(0, 40).Select(i => i * .06f), i => Bubble(500 + i * 7919 % 900, .06f)), 0, .12f)
            .Loop(.5f);
    }

    /// <summary>Waves against the hull, seven seconds apart and never quite alike; to be repeated without a gap.</summary>
    public static Wave Sea()
    {
        const float Seconds = 23;
        float Swell(float t) => MathF.Pow(.5f + .5f * MathF.Sin(MathF.Tau * t / 7), 2);
        var lap = new Random(31);
        return Wave.Silence(Seconds)
            .Add(Wave.Noise(Seconds, 32).Low(t => 350 + 1500 * Swell(t)).High(120).Gain(t => .25f + .75f * Swell(t)))
            .Add(Wave.Noise(Seconds, 33).High(2500).Gain(t => Swell(t - .8f) * Swell(t - .8f)), 0, .12f)
            .Add(Wave.Series(Seconds, Enumerable.Range(0, 26).Select(_ => lap.NextSingle() * (Seconds - 1)).Order(),
                i => Gurgle(.5f, 3, i).Low(900)), 0, .22f)
            .Loop(2);
    }
}
