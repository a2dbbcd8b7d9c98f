using System.Globalization;

namespace Brinecast.Art;

/// <summary>What partners say: babble of syllables that mean nothing in any language, with a melody that tells the mood.</summary>
static class Voice
{
    // Pitch is in hertz, Syllable the seconds that one takes. Throat is 1 for a usual voice; above, it sounds like a smaller person.
    sealed record Speaker(int Partner, float Pitch, float Throat, float Syllable);

    // Wren is quick and warm, Tamsin dry and slow, Barnaby courteous and grand.
    static readonly Speaker[] Speakers = [new(70001, 290, 1.1f, .15f), new(70002, 205, 1, .2f), new(70003, 122, .86f, .185f)];

    // What Wren, Tamsin and Barnaby say in each mood. "ha0 lu4>7 ni-2~" is three syllables, each with its pitch in half tones above the speaker's
    // own; ">" glides on to another pitch, every "~" makes the syllable longer by half. "." is a pause, "*" a kiss.
    static readonly Dictionary<string, string[]> Moods = new()
    {
        ["Give"] = ["ha4 li7>9~", "no0 la2~", "ba0 lo4 di7 ma5~"],
        ["Cool"] = ["wa2>9 hu12>14~", "mu0 ha2>5~", "bo0 la7 wa12>14~~"],
        ["Nice"] = ["na4 lu7 ya9~", "na0 li2~", "ma2 ni5 lo4~"],
        ["Oops"] = ["u7 o4 lu0>-3~", "u0>-3~~", "o5 lo3 wo0 mu-4~"],
        ["Skill"] = ["li0 li4 ya9>12~", "ha0 ta5~", "bo0 ra4 ta7 ra12~~"],
        ["Touch"] = ["hi9 hi7 hi10~", "hu2 mu0~", "ho4 ho2 ho0~"],
        ["Hair"] = ["la4 lu7 li12 la9~", "mu0 li3 la0~", "a0>7~ li5 na4~"],
        ["Cloth"] = ["na0 na4 la7 du12~", "du0 na2 lu0~", "na0 bo5 li9 la7~~"],
        ["Accessory"] = ["di7 li9 di12~", "li3 di0~", "o4>9~ di7 la5~"],
        ["Airkiss"] = ["mu4>7~ * . ha12~", "mu0~ * .", "mu0>5~ * . la4~"],
        ["Gift_1"] = ["ha7>12~ la9 la12~", "o2>4~ na0~", "o0>9~~ ma7 lo5~"],
        ["Gift_2"] = ["ya4 ya7 ya12 li14~", "ma0 na3 li2~", "ba0 la4 bo7 la9 ma12~~"],
        ["Dance"] = ["la0 la4 la7 . la7 la4 la9~", "du0 . du0 . du3 la0~", "la0~ la7 la7 la0~ la9 la9~"],
        ["Fighting"] = ["ya0 ya0 ha9>12~~", "ha0 ya3~", "ha0 bo0 la7>12~~"],
        ["Handheart"] = ["lu4 li9>12~~", "lu0 mu2>0~", "la4 mo9>5~~"],
        ["Heartgun"] = ["bi7 . bi7 . bu12>4~", "bi0 . bu-3~", "ba4 . ba4 . bo9>0~"],
        ["Stand_Idle_1"] = ["mu0 mu4 mu7~ mu5 mu4 mu0~", "ha0>4~~~ wa2>-5~~~", "du0 du4 du2 du7~ mu5~"],
        ["Stand_Idle_2"] = ["na0 ni2 no4 . na7~", "mu0~~ . mu-2~", "ma0 lo4 . ni7 ma5 lo0~"],
        ["Fishbowl"] = ["lu7 lu9 lu7 wu12~", "bu0 lu2 bu0~", "wo0 lu4 wo0 lu7~"],
        ["Result"] = ["la0 di4 la7 ya12>14~~", "na0 la3 na2~", "ba0 la7 di9 la12>9~~"],
        ["Angry"] = ["nu2 na0 nu2 na5>0~", "mu-3 . na-5~", "ra3 ba0 ra3 do-4~"],
        ["Surprise"] = ["ha5>14~ i16~", "o0>4~", "wo0>12~~ ma7~"],
    };

    // A vowel is heard by the three pitches, in hertz, at which the mouth resounds.
    static readonly Dictionary<char, (float F1, float F2, float F3)> Vowels = new()
    {
        ['a'] = (830, 1300, 2800), ['e'] = (540, 2050, 2900), ['i'] = (330, 2500, 3200), ['o'] = (520, 920, 2700), ['u'] = (370, 900, 2600),
    };

    /// <summary>
    /// How a syllable begins with a consonant: the three pitches from which the mouth moves to those of the vowel, how much voice comes through,
    /// how many seconds it takes, and the strength and pitch of its hiss.
    /// </summary>
    static readonly Dictionary<char, (float F1, float F2, float F3, float Voice, float Seconds, float Hiss, float HissPitch)> Consonants = new()
    {
        ['m'] = (250, 1000, 2200, .35f, .055f, 0, 0), ['n'] = (250, 1600, 2500, .35f, .05f, 0, 0), ['l'] = (340, 1200, 2700, .5f, .045f, 0, 0), ['r'] = (400, 1300, 1700, .35f, .04f, 0, 0),
        ['w'] = (300, 650, 2300, .5f, .06f, 0, 0), ['y'] = (280, 2300, 3000, .55f, .06f, 0, 0), ['b'] = (250, 800, 2200, .04f, .03f, .25f, 700), ['d'] = (250, 1700, 2600, .04f, .03f, .3f, 3200),
        ['g'] = (250, 2100, 2500, .04f, .03f, .3f, 1900), ['t'] = (300, 1800, 2700, 0, .045f, .6f, 4200), ['h'] = (600, 1400, 2700, 0, .05f, .35f, 1500),
    };

    /// <summary>All that is said, by names such as "VC_Dance_70001".</summary>
    public static IEnumerable<(string Name, Func<Wave> Say)> Lines =>
        from mood in Moods
        from voice in Speakers.Zip(mood.Value)
        select ($"VC_{mood.Key}_{voice.First.Partner}",
            (Func<Wave>)(() => Say(voice.Second, voice.First.Pitch, voice.First.Throat, voice.First.Syllable)));

    /// <summary>Speaks a line, which is written as in `Moods`, with the voice of a <see cref="Speaker"/>.</summary>
    public static Wave Say(string line, float pitch, float throat, float syllable)
    {
        // First all that changes while it is spoken is noted down with its time: the three resounding pitches, the loudness and the melody.
        List<(float, float)> f1 = [], f2 = [], f3 = [], voice = [(0, 0)], tone = [];
        List<(float At, Wave Sound)> noises = [];
        float time = .01f;
        foreach (string word in line.Split(' '))
        {
            if (word == ".")
            {
                time += syllable * .6f;
                continue;
            }
            if (word == "*")
            {
                noises.Add((time, Kiss()));
                time += .16f;
                continue;
            }
            int letters = char.IsLetter(word[1]) ? 2 : 1;
            var vowel = Vowels[word[letters - 1]];
            int[] notes = word[letters..].TrimEnd('~').Split('>').Select(n => int.Parse(n, CultureInfo.InvariantCulture)).ToArray();
            float open = time, end = time + syllable * (1 + .5f * word.Count(c => c == '~'));
            if (letters == 2)
            {
                var c = Consonants[word[0]];
                open += c.Seconds;
                Shape(time, c.F1, c.F2, c.F3);
                voice.AddRange([(time + .005f, c.Voice), (open - .005f, c.Voice)]);
                if (c.Hiss > 0)
                    noises.Add((time, Wave.Noise(c.Seconds + .02f, word[0]).Band(c.HissPitch * throat, 1.5f).Fade(.004f, .03f).Gain(c.Hiss)));
            }
            Shape(open + .025f, vowel.F1, vowel.F2, vowel.F3);
            Shape(end - .01f, vowel.F1, vowel.F2, vowel.F3);
            voice.AddRange([(open + .02f, 1), (end - .045f, .8f), (end, .12f)]);
            tone.AddRange([(open, notes[0]), (end - .02f, notes[^1])]);
            time = end;
        }
        voice.Add((time + .03f, 0));
        // Then a buzz, as the vocal cords make it, is sent through filters, as the mouth does.
        var bend = Wave.Path([.. tone]);
        var cords = Wave.Tone(time + .05f, t => pitch * MathF.Pow(2, bend(t) / 12) * (1 + .007f * MathF.Sin(t * 34) + .006f * MathF.Sin(t * 211)),
            Cycle.For(pitch * 1.5f, k => 1 / MathF.Pow(k, 1.25f)));
        cords.Add(Wave.Noise(cords.Seconds, 91).High(1500), 0, .03f);
        var speech = cords.Copy().Band(Wave.Path([.. f1]), 6)
            .Add(cords.Copy().Band(Wave.Path([.. f2]), 9), 0, .75f)
            .Add(cords.Copy().Band(Wave.Path([.. f3]), 9), 0, .5f)
            .Add(cords.Band(3900 * throat, 6), 0, .25f)
            .Gain(Wave.Path([.. voice]));
        foreach (var (at, sound) in noises) speech.Add(sound, at);
        return speech;

        void Shape(float at, float a, float b, float c)
        {
            f1.Add((at, a * throat));
            f2.Add((at, b * throat));
            f3.Add((at, c * throat));
        }
    }

    static Wave Kiss() => Wave.Tone(.06f, Wave.Glide(700, 2400, .05f)).Envelope((0, 0), (.04f, .5f), (.06f, 0))
        .Add(Wave.Noise(.05f, 92).Band(2600, 2).Decay(.04f, .001f), .01f, 1.2f);
}
