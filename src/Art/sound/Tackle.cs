namespace Brinecast.Art;

/// <summary>The sounds of rod, reel and line.</summary>
static class Tackle
{
    static Wave Click(float hertz, int seed) =>
        Wave.Struck(.03f, hertz, (1, .7f, .022f), (1.71f, .6f, .014f), (2.9f, .4f, .008f))
            .Add(Wave.Noise(.004f, seed).High(3000).Decay(.004f, 0), 0, .6f);

    /// <summary>The reel winds in: a ratchet with 24 clicks a second over the hum of the gears. It lasts for two turns of the handle.</summary>
    public static Wave Spool() =>
        Wave.Series(1.05f, Enumerable.Range(0, 24).Select(i => i / 24f + (i % 2 == 0 ? 0 : .004f)),
            i => Click(i % 4 == 0 ? 1900 : i % 2 == 0 ? 2250 : 2500, i).Gain(i % 12 == 0 ? 1 : .75f))
            .Wrap(.05f)
            .Add(Wave.Noise(1.25f, 51).Band(700, 2).Gain(t => .7f + .3f * MathF.Sin(t * MathF.Tau * 2)).Loop(.25f), 0, .16f);

    /// <summary>The fish pulls line out: the ratchet clicks so fast that it sings.</summary>
    public static Wave Unwind() =>
        Wave.Series(1.05f, Enumerable.Range(0, 70).Select(i => i / 70f),
            i => Click(i % 2 == 0 ? 3300 : 3000, i).Gain(.7f + .3f * MathF.Sin(i / 70f * MathF.Tau * 3)))
            .Wrap(.05f)
            .Add(Wave.Noise(1.2f, 52).Band(t => 2400 + 500 * MathF.Sin(t * MathF.Tau * 3), 3).Loop(.2f), 0, .35f);

    public static Wave Throw() =>
        Wave.Silence(1.1f)
            .Add(Wave.Noise(.45f, 53)
                .Band(t => 350 + 2300 * MathF.Exp(-MathF.Pow((t - .2f) / .09f, 2)), 1.6f)
                .Envelope((0, 0), (.2f, 1), (.45f, 0)), 0, 2.2f)
            .Add(Wave.Noise(.9f, 54).Band(Wave.Glide(4200, 2000, .8f), 5).Envelope((0, 0), (.08f, 1), (.85f, 0)), .2f, .6f);

    /// <summary>The rod bends: the line creaks and the rod groans.</summary>
    public static Wave Draw() =>
        Wave.Silence(.7f)
            .Add(Wave.Series(.5f, Enumerable.Range(0, 22).Select(i => .45f * MathF.Sqrt(i / 22f)), i => Click(600 + i * 22, i)), 0, 1)
            .Add(Wave.Tone(.5f, Wave.Glide(120, 260, .4f), Cycle.Saw(200)).Band(700, 2).Envelope((0, 0), (.03f, .8f), (.3f, 1), (.5f, 0)), 0, .8f)
            .Add(Wave.Noise(.35f, 55).Band(Wave.Glide(500, 2200, .3f), 1.5f).Envelope((0, 0), (.25f, 1), (.35f, 0)), .25f, 1);

    /// <summary>The line breaks: a crack, the whip of the loose end, and notes that sink. They are heard through the fish's last leap.</summary>
    public static Wave Cut()
    {
        int[] sinking = [76, 72, 69];
        return Wave.Silence(1.3f)
            .Add(Wave.Noise(.05f, 56).High(1500).Decay(.04f, 0), 0, 2)
            .Add(Wave.Noise(.3f, 58).Band(Wave.Glide(5000, 900, .25f), 2).Decay(.3f, .01f), .03f, .9f)
            .Add(Wave.Series(1.2f, [0, .18f, .38f], i => Instruments.String(Score.Hertz(sinking[i]), 1, 1.4f, .25f, 6000, 57)), .06f, 1.5f)
            .Drive(1.5f);
    }
}
