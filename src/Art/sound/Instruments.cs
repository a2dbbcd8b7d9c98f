/*
 * Makes the notes from which tunes, and some of the effects, are put together. Score looks up an
 * instrument by name, calls `Play` with pitch and length, and reuses the wave when the same note
 * of the same length returns in that line; so a player has to give the same wave for the same
 * input. Plucked instruments share String, struck ones add up partials with Wave.Struck, and held
 * ones run a Cycle through filters and fades. Drums take no notice of pitch and length. Many notes
 * ring longer than asked, and Score lets them overlap.
 */
namespace Brinecast.Art;

/// <summary>
/// What plays a line of a tune. `Play` makes a note of a pitch in hertz that is held for so many seconds. `Gain` is its loudness, `Pan` its place
/// from -1, left, to 1, right, and `Room` how much it echoes. Chords are built upwards from the note `Lowest`, a MIDI number (60 is the middle C);
/// `Spread` are the seconds between the strings when one strums.
/// </summary>
sealed record Instrument(Func<float, float, Wave> Play, float Gain, float Pan = 0, float Room = .15f, int Lowest = 60, float Spread = 0);

/// <summary>All instruments, by the names that the lines of a <see cref="Score"/> begin with.</summary>
static class Instruments
{
    /// <summary>
    /// The numbers are gain, pan, room, lowest and spread. Score multiplies the left side by 1 -
    /// pan and the right by 1 + pan, so the ukulele at -.35 gets 1.35 and .65. Its spread of .013
    /// strikes four strings within .039 seconds. A name that is missing here makes Score throw
    /// while it reads the tune.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Instrument> All = new Dictionary<string, Instrument>
    {
        ["ukulele"] = new(Ukulele, .60f, -.35f, .12f, 60, .013f),
        ["guitar"] = new(NylonGuitar, .62f, -.3f, .15f, 52, .012f),
        ["surf"] = new(SurfGuitar, .42f, .15f, .35f, 57),
        ["chug"] = new(Chug, .24f, -.35f, .08f, 40, .004f),
        ["marimba"] = new(Marimba, .55f, .2f, .15f),
        ["vibes"] = new(Vibraphone, .42f, .2f, .3f),
        ["bells"] = new(Bells, .24f, .35f, .35f, 72),
        ["harp"] = new(Harp, .38f, .15f, .4f, 55),
        ["whistle"] = new(Whistle, .22f, -.1f, .3f),
        ["accordion"] = new(Accordion, .17f, .15f, .2f, 60),
        ["brass"] = new(Brass, .22f, .1f, .25f, 55),
        ["strings"] = new(Strings, .17f, -.15f, .35f, 57),
        ["pad"] = new(Pad, .13f, 0, .4f, 57),
        ["bass"] = new(Bass, .46f, 0, .02f, 33),
        ["tuba"] = new(Tuba, .50f, -.1f, .08f, 33),
        ["kick"] = new((_, _) => Kick(), .95f, 0, .02f),
        ["snare"] = new((_, _) => Snare(), .66f, .05f, .15f),
        ["rim"] = new((_, _) => Rim(), .75f, -.25f, .2f),
        ["clap"] = new((_, _) => Clap(), .85f, .1f, .25f),
        ["hat"] = new((_, _) => Hat(.05f), .45f, .3f, .03f),
        ["shaker"] = new((_, _) => Shaker(), .28f, .35f, .05f),
        ["crash"] = new((_, _) => Crash(), .26f, -.3f, .2f),
        ["tom"] = new((_, _) => Drum(110, .5f), .8f, -.3f, .2f),
        ["bubble"] = new((_, _) => Water.Gurgle(.5f, 3, 2), .6f, -.3f, .3f),
        ["leap"] = new((_, _) => Water.Jump(.3f), .65f, 0, .1f),
        ["taiko"] = new((_, _) => Drum(62, .9f), .85f, 0, .3f),
    };

    /// <summary>
    /// A plucked string. A short noise, as long as one period, goes round and round, and loses its high tones on the way: so it becomes a tone that
    /// dies away, after `ring` seconds. `damping` is 0 for steel and .5 for nylon; `softness` cuts what is above that pitch from the pluck, as a
    /// soft finger does.
    /// </summary>
    public static Wave String(float hertz, float seconds, float ring, float damping, float softness, int seed = 1)
    {
        var wave = Wave.Silence(seconds);
        // One round has to last exactly one period. The averaging filter in the loop delays the
        // tone by about `damping` samples, so that much is taken off here.
        float period = Wave.Rate / hertz - damping;
        // Taking off .2 first keeps `part` between .2 and 1.2, away from 0, where the filter's
        // factor would come near 1 and it would ring by itself. A period of 100.5 gives length
        // 100, part .5 and factor .33; one of 100.1 gives 99, 1.1 and -.05.
        int length = (int)(period - .2f);
        // Only whole samples can go round. A filter adds the part of a sample that is missing, or high notes would be out of tune.
        float part = period - length, allpass = (1 - part) / (1 + part);
        // Half a sample more is asked for, so that rounding can't leave the noise shorter than
        // `length`, which would make AsSpan throw.
        float[] line = Wave.Noise((length + .5f) / Wave.Rate, seed).Low(softness).Samples.AsSpan(0, length).ToArray();
        float[] plucked = new float[length];
        int pick = Math.Max(1, length / 7);
        // Taking away the noise a seventh of the round further on weakens every seventh harmonic,
        // as plucking a string at a seventh of its length does. It reads from `line`, since
        // `plucked` is already being overwritten.
        for (int i = 0; i < length; i++) plucked[i] = line[i] - .8f * line[(i + pick) % length];
        // Without its mean the pluck leaves no constant offset going round, which the averaging
        // would not wear down. The scale brings it to an effective loudness of .35 whatever the
        // pitch, softness or seed; 1e-9 prevents a division by zero if the noise is flat.
        float mean = plucked.Average(), scale = .35f / MathF.Sqrt(plucked.Sum(x => (x - mean) * (x - mean)) / length + 1e-9f);
        for (int i = 0; i < length; i++) plucked[i] = (plucked[i] - mean) * scale;

        // exp(-6.9) is about a thousandth, which the string reaches after `ring * hertz` rounds.
        // At 440 Hz and 1.6 seconds these are 704 rounds, with a loss factor of .99 for each.
        float loss = MathF.Exp(-6.9f / (ring * hertz)), lastIn = 0, lastOut = 0, previous = 0;
        for (int i = 0, at = 0; i < wave.Samples.Length; i++)
        {
            // Mixing in the sample before wears down high tones faster than low ones, most
            // strongly at a damping of .5. At 0 just `loss` remains, and the tone stays bright.
            float now = plucked[at], smooth = loss * ((1 - damping) * now + damping * previous);
            previous = now;
            // The all-pass filter needs the input and output of the step before, so `lastIn` may
            // be replaced only after this. Its result goes back into the place just read, to be
            // heard one round later.
            lastOut = allpass * (smooth - lastOut) + lastIn;
            lastIn = smooth;
            plucked[at] = lastOut;
            at = at + 1 == length ? 0 : at + 1;
            wave.Samples[i] = now;
        }
        // The noise starts abruptly and the string may still ring at the end; both would click
        // without the fades.
        return wave.Fade(.001f, .03f);
    }

    /// <summary>
    /// The pitch serves as the seed, so a note always has the same pluck and other notes have
    /// others. The body's resonance is filtered from a copy, as `dry` is still needed unfiltered.
    /// However long the note is held, it ends after 1.6 seconds.
    /// </summary>
    static Wave Ukulele(float hertz, float seconds)
    {
        var dry = String(hertz, MathF.Min(seconds + .05f, 1.6f), 1.6f, .42f, 4200, (int)hertz);
        var body = dry.Copy().Band(430, 1.5f);
        return dry.Add(body, 0, .8f).High(140);
    }

    static Wave NylonGuitar(float hertz, float seconds)
    {
        var dry = String(hertz, MathF.Min(seconds + .08f, 2.5f), 3, .4f, 3000, (int)hertz);
        var body = dry.Copy().Band(220, 1.2f);
        return dry.Add(body, 0, .7f);
    }

    /// <summary>
    /// The drive comes before the low-pass, which softens the harsh overtones it creates. The
    /// tremolo swings between 1 and .75, 6.5 times a second, beginning at full loudness.
    /// </summary>
    static Wave SurfGuitar(float hertz, float seconds) =>
        String(hertz, seconds + .06f, 4, .12f, 7000, (int)hertz).Drive(2.2f).Low(4200).High(160)
            .Gain(t => 1 - .25f * (.5f - .5f * MathF.Cos(t * 6.5f * MathF.Tau)));

    static Wave Chug(float hertz, float seconds) =>
        String(hertz, MathF.Min(seconds, .3f) + .03f, 1.2f, .3f, 3500, (int)hertz).Drive(5).Low(2600).High(90);

    /// <summary>
    /// Even a short note rings for 1.8 seconds, as nobody stops the strings of a harp.
    /// </summary>
    static Wave Harp(float hertz, float seconds) => String(hertz, MathF.Max(seconds, 1.8f), 3.5f, .35f, 2400, (int)hertz);

    /// <summary>
    /// `seconds` is ignored: a bar rings for its .9 seconds however short the note is written.
    /// Bells do the same with 1.6.
    /// </summary>
    public static Wave Marimba(float hertz, float seconds) => Wave.Struck(.9f, hertz, (1, .8f, .9f), (3.93f, .25f, .25f), (9.2f, .08f, .1f));

    static Wave Vibraphone(float hertz, float seconds) =>
        Wave.Struck(MathF.Max(seconds, .5f) + .4f, hertz, (1, .8f, 2.8f), (4, .18f, 1), (10.2f, .05f, .2f))
            .Gain(t => 1 + .18f * MathF.Sin(t * 5.2f * MathF.Tau))
            .Fade(0, .3f);

    public static Wave Bells(float hertz, float seconds) =>
        Wave.Struck(1.6f, hertz, (1, .8f, 1.6f), (2.76f, .3f, .7f), (5.4f, .15f, .35f), (8.9f, .06f, .15f));

    public static Wave Whistle(float hertz, float seconds)
    {
        // The note starts 4 % flat and slides up within some hundredths of a second; the vibrato
        // of .6 % takes a quarter of a second to reach its full depth.
        var tone = Wave.Tone(seconds + .05f,
            t => hertz * (1 - .04f * MathF.Exp(-t * 45) + .006f * MathF.Min(1, t * 4) * MathF.Sin(t * 5.5f * MathF.Tau)),
            new Cycle(k => k == 1 ? 1 : .12f / k, 3));
        return tone.Add(Wave.Noise(seconds + .05f).Band(hertz, 6), 0, .12f).Fade(.035f, .07f);
    }

    static Wave Accordion(float hertz, float seconds)
    {
        // Two reeds .3 % above and below the pitch beat against each other: at 440 Hz about 2.6
        // times a second.
        var reed = Cycle.For(hertz, k => (k % 2 == 1 ? .7f : .45f) / MathF.Pow(k, .8f));
        return Wave.Tone(seconds + .03f, hertz * 1.003f, reed).Add(Wave.Tone(seconds + .03f, hertz * .997f, reed)).Low(3800)
            .Fade(.025f, .05f);
    }

    public static Wave Brass(float hertz, float seconds)
    {
        var saw = Cycle.Saw(hertz);
        float length = seconds + .04f;
        // The filter opens within 1 / 18 second and then half closes, which gives the blare at the
        // start. At 440 Hz it rises to about 3100 Hz and settles near 2050. One voice slides up
        // from 2 % flat, while the other stays slightly sharp.
        return Wave.Tone(length, t => hertz * (1 - .02f * MathF.Exp(-t * 30)), saw).Add(Wave.Tone(length, hertz * 1.004f, saw))
            .Low(t => MathF.Min(hertz * 2 + 2600 * MathF.Min(1, t * 18) * (.45f + .55f * MathF.Exp(-t * 5)), 9000), .9f).Fade(.015f, .06f);
    }

    static Wave Strings(float hertz, float seconds)
    {
        var saw = Cycle.Saw(hertz);
        float length = seconds + .12f;
        var wave = Wave.Silence(length);
        // `detune * 900` also shifts the vibrato of each voice, so that the three don't waver in
        // step and sound like several players.
        foreach (float detune in new[] { .995f, 1, 1.006f })
            wave.Add(Wave.Tone(length, t => hertz * detune * (1 + .003f * MathF.Sin(t * 34 + detune * 900)), saw));
        return wave.Low(3200).Fade(MathF.Min(.06f, length / 3), .15f);
    }

    /// <summary>
    /// The fade-out of .9 seconds begins .1 before the written end, so one chord melts into the
    /// next.
    /// </summary>
    static Wave Pad(float hertz, float seconds)
    {
        var soft = Cycle.For(hertz, k => 1f / (k * k));
        float length = seconds + .8f;
        return Wave.Tone(length, hertz * .997f, soft)
            .Add(Wave.Tone(length, hertz * 1.004f, soft))
            .Add(Wave.Tone(length, hertz * 2.001f), 0, .2f)
            .Fade(.6f, .9f);
    }

    /// <summary>
    /// Filter and loudness both fall after the start, from 1150 towards 250 Hz and from 1 towards
    /// .45, so the note has a clear beginning and a dull rest.
    /// </summary>
    static Wave Bass(float hertz, float seconds)
    {
        var round = new Cycle(k => k switch { 1 => 1, 2 => .5f, 3 => .22f, 4 => .1f, _ => .04f }, 6);
        return Wave.Tone(seconds + .03f, hertz, round)
            .Low(t => 250 + 900 * MathF.Exp(-t * 9))
            .Gain(t => .45f + .55f * MathF.Exp(-t * 4))
            .Drive(1.3f)
            .Fade(.004f, .04f);
    }

    static Wave Tuba(float hertz, float seconds) =>
        Wave.Tone(seconds + .03f, hertz, Cycle.Saw(hertz))
            .Low(t => 160 + 500 * MathF.Min(1, t * 25) * MathF.Exp(-t * 4))
            .Gain(t => .5f + .5f * MathF.Exp(-t * 5))
            .Gain(1.6f)
            .Fade(.02f, .05f);

    /// <summary>
    /// The pitch drops from 178 to 48 Hz in a few hundredths of a second, which is heard as a blow
    /// rather than a tone.
    /// </summary>
    public static Wave Kick() =>
        Wave.Tone(.32f, t => 48 + 130 * MathF.Exp(-t * 38)).Decay(.4f).Add(Wave.Noise(.02f).Low(3000).Decay(.015f), 0, .4f).Drive(1.5f);

    static Wave Snare() =>
        Wave.Noise(.22f, 3).High(1500).Decay(.22f, 0).Add(Wave.Tone(.14f, t => 185 + 70 * MathF.Exp(-t * 50)).Decay(.13f), 0, .9f);

    static Wave Rim() => Wave.Struck(.08f, 1720, (1, .8f, .05f), (1.52f, .5f, .04f)).Add(Wave.Noise(.01f).High(3000).Decay(.008f), 0, .4f);

    /// <summary>
    /// Two bursts of 12 ms come before the long one, like hands that don't meet at once. The seed
    /// also moves the band: 5 gives 1300 + 5 * 120 = 1900 Hz.
    /// </summary>
    public static Wave Clap(int seed = 5) =>
        Wave.Series(.25f, [0, .011f, .021f],
            i => Wave.Noise(i == 2 ? .2f : .012f, seed + i).Band(1300 + seed % 7 * 120, 1.3f).Decay(i == 2 ? .16f : .03f, 0))
            .Gain(1.8f);

    static Wave Hat(float ring) => Wave.Noise(ring * 1.1f + .01f, 7).High(7500).Decay(ring, .0005f);

    static Wave Shaker() => Wave.Noise(.09f, 8).Band(6500, 1).Envelope((0, 0), (.025f, 1), (.09f, 0)).Gain(1.5f);

    /// <summary>
    /// The struck part has no partial at 420 Hz itself, just at 5.1, 7.7 and 11.3 times that, so no
    /// pitch stands out.
    /// </summary>
    public static Wave Crash() =>
        Wave.Noise(1.8f, 9).High(3500).Decay(1.8f).Add(Wave.Struck(1.5f, 420, (5.1f, .1f, 1.2f), (7.7f, .1f, 1), (11.3f, .1f, .8f)));

    /// <summary>
    /// The skin starts at 1.7 times its pitch and relaxes: a drum of 62 Hz begins at 105.
    /// </summary>
    public static Wave Drum(float hertz, float ring) =>
        Wave.Tone(ring, t => hertz * (1 + .7f * MathF.Exp(-t * 22))).Decay(ring).Add(Wave.Noise(.06f, 4).Low(1400).Decay(.05f), 0, .6f).Drive(1.6f);
}
