/*
 * Turns the names of sound effects into recipes for making them. An entry of the table holds a
 * function, not a finished wave, so nothing is worked out until `Make` is called, and a second
 * call works it all out again. Many recipes layer the small helpers at the end, such as struck
 * wood, bells and whooshes, at offsets in seconds and with a loudness for each layer; others hand
 * over to Water, Creatures, Tackle or Props. The helpers build on Instruments, Score.Hertz and
 * Wave.
 */
namespace Brinecast.Art;

/// <summary>
/// A sound effect: how it is made, how loud it is beside the others (0 to 1), whether it is repeated until it is stopped, and its
/// <see cref="Engine.Sound.Variety"/>.
/// </summary>
sealed record Effect(Func<Wave> Make, float Volume = .7f, bool Loop = false, float Variety = 0);

/// <summary>All sound effects, by the names with which the game plays them. How they are written: <see cref="Wave"/>.</summary>
static class Effects
{
    /// <summary>
    /// Behind the recipe come volume, loop and variety, so a bare `.35f, true` means volume and
    /// loop. Entries are set through the indexer: a second one with the same name would silently
    /// replace the first instead of throwing. Where a recipe uses Run, its length has to be the
    /// number of notes times the step, or the beat would stumble at the repeat: twelve notes of .08
    /// make .96 seconds, four of .2 make .8.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Effect> All = new Dictionary<string, Effect>
    {
        ["FX_Environ_Sea"] = new(Water.Sea, .35f, true),
        ["FX_Environ_Gull"] = new(Creatures.Gulls, .16f, true),
        ["FX_Water_Plop"] = new(Water.Plop),
        ["FX_Water_Splash"] = new(() => Water.Splash(.15f), Variety: .08f),
        ["FX_Water_Splash_Large"] = new(() => Water.Splash(.85f), 1, Variety: .08f),
        ["FX_Water_Jump"] = new(() => Water.Jump(.15f), Variety: .08f),
        ["FX_Water_Jump_Large"] = new(() => Water.Jump(.85f), .8f, Variety: .08f),
        ["FX_Water_Divide"] = new(Water.Wake, .5f, true),
        ["FX_Aqua_Bubble"] = new(() => Water.Gurgle(.8f, 7, 3)),

        ["FX_Fish_Struggle"] = new(() => Creatures.Flapping(.1f, 6), Variety: .08f),
        ["FX_Fish_Struggle_Big"] = new(() => Creatures.Flapping(.5f, 6), .85f, Variety: .08f),
        ["FX_Fish_Shark_Struggle"] = new(Creatures.SharkStruggle, .9f),
        ["FX_Fish_Whale"] = new(() => Creatures.WhaleSong(3.4f), .8f),
        ["FX_Fish_Whale_Struggle"] = new(() => Creatures.Flapping(1, 3).Add(Creatures.WhaleSong(2.2f), .05f, .6f), 1),

        ["FX_Rod_Throw"] = new(Tackle.Throw),
        ["FX_Rod_Spool"] = new(Tackle.Spool, .65f, true, .05f),
        ["FX_Rod_Unwind"] = new(Tackle.Unwind, .4f, true, .05f),
        ["FX_Rod_Draw"] = new(Tackle.Draw),
        ["FX_Rod_Cut"] = new(Tackle.Cut, .55f),

        // heard while the pin of the casting bar swings: a scale up and down again
        ["FX_UI_Pin_Cast"] = new(() => Run(.96f, .08f, [0, 2, 4, 7, 9, 12, 14, 12, 9, 7, 4, 2], n => Wood(n + 60)), .35f, true),
        ["FX_UI_Pin_Stop"] = new(() => Wood(67, .25f).Add(Instruments.Bells(Score.Hertz(84), 1).Fade(0, .8f), 0, .35f)),
        ["FX_UI_Pin_On"] = new(() => Punch(.25f).Gain(.7f).Add(Wave.Noise(.12f).Band(Wave.Glide(5000, 1500, .1f), 2).Decay(.1f), 0, 2).Add(Wood(67, .2f), 0, .8f).Drive(3), .45f, Variety: .05f),
        ["FX_UI_Pin_Perfect"] = new(() => Punch(.9f).Add(Bells(.9f, .035f, 84, 88, 91, 96), .02f, .9f), .9f),
        ["FX_UI_Pin_Cool"] = new(() => Bells(.5f, .05f, 79, 84).Add(Wood(72), 0, .6f), .6f),
        ["FX_UI_Pin_Miss"] = new(() => Fall(.5f), .28f),
        ["FX_Perfect"] = new(() => Bells(1.5f, .07f, 76, 79, 84, 88, 91).Add(Chord(1.2f, 72, 76, 79), .28f, .4f).Add(Sparkle(1.2f), .3f, .25f), .9f),
        ["FX_Good"] = new(() => Bells(1, .1f, 76, 79, 79).Add(Marimba(1, .1f, 64, 67, 67)), .75f),
        ["FX_UI_Bite_Count"] = new(() => Wood(72, .2f).Add(Water.Bubble(700, .1f), .02f, .7f), .5f),
        ["FX_UI_Count"] = new(() => Marimba(.25f, 0, 84).Add(Wood(84), 0, .5f), .4f),
        ["FX_UI_Mark"] = new(() => Wave.Silence(.5f).Add(Whoosh(.1f, 800, 3000), 0, .3f).Add(Punch(.2f), .08f).Add(Instruments.Bells(Score.Hertz(91), .3f), .1f, .3f).Fade(0, .1f), .8f),
        ["FX_Pop_Reward"] = new(() => Wave.Silence(1.8f).Add(Pop(300, 900), 0, .8f).Add(Marimba(1, .06f, 67, 72, 76, 79), .06f, .7f).Add(Coins(1.2f, 12), .25f, .5f), .85f),

        ["FX_BT_Skill"] = new(() => Wave.Silence(1.3f).Add(Marimba(.4f, .06f, 69, 76), 0, .8f).Add(Whoosh(.6f, 300, 5000), 0, .8f)
            .Add(Chord(.9f, 69, 76, 81, 88), .3f, .6f).Add(Punch(.4f), .3f, .8f).Add(Sparkle(.9f), .35f, .3f), .9f),
        // like a sonar, while a mark moves that the player has to stop to aim the partner's skill
        ["FX_UI_Skill_Target"] = new(() => Run(.8f, .2f, [0, 0, 7, 0], n => Instruments.Bells(Score.Hertz(74 + n), .1f).Decay(.22f)), .35f, true),
        ["FX_UI_Skill_Target_On"] = new(() => Wave.Series(.5f, [0, .07f],
            i => Wave.Tone(.12f + .25f * i, Score.Hertz(81 + 7 * i), Cycle.Square(880)).Decay(.15f + .3f * i)).Low(5000).Add(Punch(.15f)), .6f),
        ["FX_Skill_Shot"] = new(() => Wave.Silence(.8f).Add(Whoosh(.5f, 4500, 500))
            .Add(Wave.Tone(.5f, Wave.Glide(2200, 260, .35f), Cycle.For(1200, k => .5f / k)).Decay(.5f), 0, .45f).Add(Sparkle(.6f), .1f, .2f), .85f),
        ["FX_Skill_Auto"] = new(() => Wave.Silence(1).Add(Whoosh(.35f, 900, 4000), 0, .8f).Add(Marimba(.8f, .07f, 74, 79, 86), .1f), .65f),

        ["FX_BT_Common"] = new(() => Marimba(.3f, .035f, 76, 83).Add(Wood(79), 0, .4f), .5f),
        ["FX_BT_Start"] = new(() => Marimba(1, .08f, 67, 72, 76, 84).Add(Chord(.8f, 72, 76, 79), .24f, .35f).Add(Sparkle(.7f), .28f, .2f), .8f),
        ["FX_BT_Main"] = new(() => Marimba(.45f, .06f, 72, 79), .6f),
        ["FX_BT_Sub"] = new(() => Marimba(.35f, 0, 76), .5f),
        ["FX_BT_Tab"] = new(() => Wood(83, .08f).Add(Wave.Noise(.03f).High(4000).Decay(.02f), 0, .3f), .4f),
        ["FX_BT_Tok"] = new(() => Wood(67, .16f), .5f),
        ["FX_BT_Ok"] = new(() => Marimba(.5f, .07f, 72, 76, 79).Add(Bells(.35f, 0, 91), .14f, .6f), .6f),
        ["FX_BT_Cancel"] = new(() => Marimba(.45f, .08f, 74, 67), .55f),
        ["FX_BT_Slide_Open"] = new(() => Whoosh(.28f, 500, 2800).Add(Wood(79, .05f), .22f, .6f), .45f),
        ["FX_BT_Slide_Close"] = new(() => Whoosh(.28f, 2800, 500).Add(Wood(67, .05f), .22f, .6f), .45f),
        ["FX_UI_Pop_Open"] = new(() => Wave.Silence(.35f).Add(Pop(260, 760)).Add(Marimba(.3f, 0, 79), .05f, .35f), .55f),
        ["FX_UI_Pop_Close"] = new(() => Wave.Silence(.3f).Add(Pop(620, 230)), .5f),

        ["FX_Mission_Shutter"] = new(Props.Shutter),
        ["FX_Mission_Crowd"] = new(() => Props.Crowd(2.8f), .8f),
        ["FX_Mission_Phone_Bell"] = new(Props.PhoneBell, .6f),
        ["FX_Mission_Phone_Disconnect"] = new(() => Wave.Series(1.6f, [0, .5f, 1], _ => Wave.Tone(.25f, 480).Add(Wave.Tone(.25f, 620)).Fade(.005f, .01f)).Band(1000, .5f), .45f),
        ["FX_Mission_Phone_Mail"] = new(() => Bells(.9f, .11f, 88, 84, 91).Add(Wave.Series(.5f, [0, .12f], _ => Wave.Tone(.08f, 150, Cycle.Square(150)).Low(500)), 0, .3f), .6f),
        ["FX_Mission_Wakie"] = new(Props.WalkieTalkie, .6f),
        ["FX_Mission_Loudspeaker"] = new(Props.Loudspeaker, .7f),
        ["FX_Mission_Hug"] = new(Props.Hug, .6f),
        ["FX_Mission_Knock"] = new(() => Wave.Series(.9f, [0, .17f, .42f], i => Props.Knock(i)), .8f),
        ["FX_Mission_Clap"] = new(() => Props.Applause(2, 90), .7f),
    };

    // ---- what the effects are made of. Notes are MIDI numbers, as for Score.Hertz, and `step` the seconds between them ----

    /// <summary>Notes one after another, to be repeated without a gap.</summary>
    static Wave Run(float seconds, float step, int[] notes, Func<int, Wave> play) =>
        Wave.Series(seconds + .25f, Enumerable.Range(0, notes.Length).Select(i => i * step), i => play(notes[i])).Wrap(.25f);

    /// <summary>
    /// The index of a note gives both its start, `i * step`, and its pitch, so a step of 0 strikes
    /// the notes together. Instruments.Marimba rings for .9 seconds whatever length it is given;
    /// the short fade keeps a series that ends sooner from breaking off with a click.
    /// </summary>
    static Wave Marimba(float seconds, float step, params int[] notes) =>
        Wave.Series(seconds, notes.Select((_, i) => i * step), i => Instruments.Marimba(Score.Hertz(notes[i]), seconds)).Fade(0, .05f);

    /// <summary>
    /// Starts are found as in Marimba. The fade-out takes 40 % of the length, as bells ring for 1.6
    /// seconds and would still be loud at the end of a short effect: Bells(1.5f, ...) fades over
    /// its last .6 seconds.
    /// </summary>
    static Wave Bells(float seconds, float step, params int[] notes) =>
        Wave.Series(seconds, notes.Select((_, i) => i * step), i => Instruments.Bells(Score.Hertz(notes[i]), seconds)).Fade(0, seconds * .4f);

    /// <summary>
    /// Brass makes its notes .04 seconds longer than asked, so asking for .05 less lets them end
    /// .01 before the chord does. `seconds` must therefore be more than .05. The notes are summed
    /// at half loudness without regard to their number, so four are louder than three.
    /// </summary>
    static Wave Chord(float seconds, params int[] notes) =>
        notes.Aggregate(Wave.Silence(seconds), (sum, note) => sum.Add(Instruments.Brass(Score.Hertz(note), seconds - .05f), 0, .5f))
            .Decay(seconds * 1.2f, .01f);

    /// <summary>
    /// The overtones, at 2.57 and 4.95 times the pitch, are no whole multiples, which makes it
    /// sound like a bar of wood and not like a string. They die sooner than the main tone: with a
    /// ring of .25 they last .125 and .0625 seconds. The 6 ms of bright noise are the tap of the
    /// stick.
    /// </summary>
    static Wave Wood(int note, float ring = .12f) =>
        Wave.Struck(ring + .02f, Score.Hertz(note), (1, .9f, ring), (2.57f, .35f, ring * .5f), (4.95f, .12f, ring * .25f))
            .Add(Wave.Noise(.006f).High(2500).Decay(.005f, 0), 0, .25f);

    /// <summary>
    /// The noise swells until 55 % of the time and then dies away, while the band that is let
    /// through glides between the two pitches. From low to high it seems to open, from high to low
    /// to close, as the two slide buttons do. The gain makes up for what the narrow band takes
    /// away.
    /// </summary>
    static Wave Whoosh(float seconds, float from, float to) =>
        Wave.Noise(seconds, 6).Band(Wave.Glide(from, to, seconds), 1.4f).Envelope((0, 0), (seconds * .55f, 1), (seconds, 0)).Gain(1.8f);

    /// <summary>
    /// The pitch makes its whole glide in .07 seconds, half the length of the tone. A rising glide
    /// is used for things that open, a falling one for things that close.
    /// </summary>
    static Wave Pop(float from, float to) => Wave.Tone(.14f, Wave.Glide(from, to, .07f)).Decay(.16f, .003f);

    /// <summary>
    /// `ring` sets the length of the silence underneath, and so the place of the fade, but doesn't
    /// change the kick or the noise. A ring of .15 gives .25 seconds, less than the .32 of the
    /// kick's tone, so the fade at the end is needed there.
    /// </summary>
    static Wave Punch(float ring) =>
        Wave.Silence(ring + .1f).Add(Instruments.Kick()).Add(Wave.Noise(.1f, 2).Band(900, .7f).Decay(.08f, .001f), 0, .9f).Fade(0, .05f);

    /// <summary>
    /// The pitch sinks from 330 to 150 Hz over the whole length and wavers by 3 %, about eight
    /// times a second, since 50 is in radians. The points of the envelope have to stay in order, so
    /// `seconds` must be more than about .017.
    /// </summary>
    static Wave Fall(float seconds) =>
        Wave.Tone(seconds, t => Wave.Glide(330, 150, seconds)(t) * (1 + .03f * MathF.Sin(t * 50)), Cycle.Square(300))
            .Low(1300)
            .Envelope((0, 0), (.01f, 1), (seconds * .6f, .6f), (seconds, 0));

    static Wave Sparkle(float seconds)
    {
        // With a fixed seed the same notes are drawn at every call, so the sparkle is the same
        // wherever it is used with the same length.
        var random = new Random(12);
        // C, D, E, G and A from C7 upwards: without half tones between them, any notes that chance
        // puts together sound well. The 8 in `random.Next(8)` has to match the length of this
        // list.
        int[] scale = [96, 98, 100, 103, 105, 108, 110, 112];
        // The last .25 seconds are kept free for the last note to ring. With .9 seconds the 14
        // notes are .65 / 14 = .046 apart, and the last begins at .60. Below .25 seconds the
        // starts would be negative. Loudness sinks from 1 to 1 - 13 / 18 = .28.
        return Wave.Series(seconds, Enumerable.Range(0, 14).Select(i => i * (seconds - .25f) / 14),
            i => Wave.Struck(.25f, Score.Hertz(scale[random.Next(8)]), (1, 1 - i / 18f, .25f)));
    }

    static Wave Coins(float seconds, int count)
    {
        var random = new Random(13);
        // The power of 1.3 packs the coins close at first and lets them thin out: for 12 coins in
        // 1.2 seconds the gaps grow from .034 to .089 seconds. The cast to float matters, as
        // whole-number division would put every start at 0. Each coin has its own pitch from 2400
        // to 3900 Hz, with uneven overtones that sound like metal.
        return Wave.Series(seconds, Enumerable.Range(0, count).Select(i => MathF.Pow(i / (float)count, 1.3f) * (seconds - .35f)),
            i => Wave.Struck(.35f, 2400 + 1500 * random.NextSingle(), (1, .6f, .3f), (1.47f, .5f, .25f), (2.09f, .35f, .2f), (2.56f, .3f, .12f)));
    }
}
