namespace Brinecast.Art;

/// <summary>All music of the game. How to read and write it: <see cref="Score"/>.</summary>
static class Tunes
{
    /// <summary>Tunes that are repeated until another one follows.</summary>
    public static readonly IReadOnlyDictionary<string, string> Loops = new Dictionary<string, string>
    {
        // Wren: quick and glad
        ["BGM_Theme_70001"] = """
            112 bpm 4/4 swing 6
            chords     C | G/B | Am | F | C | G/B | F | G | F | C/E | Dm | G | F | C/E | Dm7 | G7sus4 G | Am | Em | F | C | Am | D | F | G
            marimba    G5 . E5 G5 - C6 - . | B5 . G5 B5 - D6 - . | C6 . A5 C6 - E6 - . | D6 C6 A5 - G5 - . . | G5 . E5 G5 - C6 - . | B5 . G5 B5 - D6 - . | A5 . C6 F6 - E6 D6 C6 | D6 - - B5 - G5 - . | . x8 | . x2 | C6 . A5 C6 - F6 - . | E6 - C6 - G5 - . . | . x2 | C6 . A5 C6 - F6 - . | D6 . B5 D6 - G6 - .
            whistle    . x8 | A5 A5 . C6 - A5 F5 . | G5 G5 . C6 - G5 E5 . | F5 F5 . A5 - D6 - C6 | B5 - G5 - . G5 A5 B5 | C6 C6 . A5 - F5 A5 . | C6 C6 . G5 - E5 G5 . | A5 - F5 A5 - C6 - D6 | C6 - D6 - B5 - D6 . | C6 - - B5 A5 - E5 - | G5 - - - B5 - - . | . x2 | C6 - - B5 A5 - E5 - | F#5 - - - A5 - - . | . x2
            marimba*60 . x8 | 1 . 5 . 8 . 5 . x7 | 1 5 8 10 5 8 10 12 | . x8
            bells      . x6 | . . . . C6 - F6 - | G6 - - - - - - - | . x6 | . . . . A5 C6 F6 A6 | G6 - - - - - - - | . x3 | . . . . . . C6 E6 | . x4
            ukulele    D - d u - u d u x8 | D - d u - u d u x7 | D - d u D u d u | D - - - D - - - x4 | D - d - D - d - x2 | D - d u - u d u x2
            bass       b - - b - 5 - . | b - - b - 5 8 5
            shaker     x x X x x x X x x8 | x x X x x x X x x8 | . . x . . . x . x4 | x x X x x x X x x4
            kick*70    X . . . x . . . x8 | X . . x x . . . x8 | X . . . . . . . x6 | X . . . x . . . x2
            clap*60    . x8 | . . X . . . X . x8 | . x6 | . . X . . . X . x2
            """,

        // Tamsin: dry, half asleep, in no hurry
        ["BGM_Theme_70002"] = """
            96 bpm 4/4
            chords     Fmaj7 | Dm7 | Gm7 | C7 | Fmaj7 | Dm7 | Gm7 | C7 | Bbmaj7 | Am7 | Gm7 | C7 | Bbmaj7 | Am7 | Gm7 | C7sus4 C7
            vibes      C5 - A5 - - G5 E5 - | F5 - - A4 C5 D5 F5 - | Bb5 - - A5 - G5 - D5 | E5 - - - . G5 A5 Bb5 | C6 - A5 - - G5 E5 - | F5 - - A5 - C6 - - | Bb5 - A5 Bb5 - D6 - C6 | G5 - - E5 - D5 C5 - | . x8
            whistle*75 . x8 | D6 - - C6 A5 - F5 - | C6 - - G5 E5 - C5 - | Bb5 - - A5 G5 - F5 G5 | A5 - G5 - E5 - - . | D6 - - C6 A5 - F5 A5 | C6 - - E6 - D6 C6 - | Bb5 A5 G5 - Bb5 - D6 - | C6 - Bb5 - G5 - E5 -
            vibes*60   . x8 | . . . . c - - - x7 | c - - - c - - -
            guitar     d - . d - . d - | . d - . d - - .
            bass       b - - 5 5 - - b
            rim        x . . x . . x . | . . x . x . . .
            shaker*80  X x x x
            kick*45    X . . x x . . x
            """,

        // Barnaby: grand, courteous, smells of soup
        ["BGM_Theme_70003"] = """
            144 bpm 3/4
            chords     G | Em | Am | D7 | G | C | D7 | G | G | Em | Am | D7 | G | D7 | D7 | G | C | C | G | G/B | A7 | A7 | D7 | D7 | G | Em | Am | D7 | G | C | D7 | G
            accordion  D5 B4 D5 | G5 - E5 | C5 - E5 | A5 - F#5 | B5 - G5 | E5 - C6 | A5 - F#5 | G5 - . | D5 B4 D5 | G5 - E5 | C5 - E5 | A5 - F#5 | B5 - D6 | C6 B5 A5 | B5 - A5 | G5 - . | E5 G5 C6 | E6 - C6 | D6 - B5 | G5 - . | C#5 E5 A5 | C#6 - A5 | D6 - C6 | A5 - F#5 | D5 B4 D5 | G5 - E5 | C5 - E5 | A5 - F#5 | B5 - G5 | C6 - E6 | D6 - F#5 | G5 - .
            bells*70   . x8 | . x8 | C6 - - | . . G6 | B5 - - | . G6 D6 | A5 - - | . . E6 | F#6 - - | D6 - - | . x8
            tuba       b - . x7 | b - 5 | b - . x6 | 5 - . | b - 5 | b - . | b - 3 | b - . x3 | 5 - . | b - . | 5 - . | b - . x7 | b - 5
            guitar     . d d
            shaker*60  . x x
            rim*60     . x8 | . x8 | . x . x x x x8 | . x8
            """,

        ["BGM_Fishtank"] = """
            72 bpm 4/4
            chords     Dmaj7 | Bm7 | Gmaj7 | Asus4 A | Dmaj7 | F#m7 | Gmaj7 | Gm6 | Dmaj7 | Em7 | Gmaj7 | A7sus4
            bells      A5 - - - F#6 - - E6 | D6 - - - - - B5 - | B5 - - - D6 - F#6 - | E6 - - - - - - - | A5 - - - F#6 - - A6 | A6 - - - E6 - C#6 - | B5 - D6 - G6 - F#6 - | E6 - - - D6 - Bb5 - | A5 - - - - - D6 - | G6 - - - F#6 - E6 - | D6 - - - B5 - - - | E6 - - - D6 - - -
            harp       1 5 8 9 10 9 8 5 x3 | 1 5 8 9 10 - - - | 1 5 8 9 10 9 8 5 | 1 3 5 8 10 8 5 3 | 1 5 8 9 10 9 8 5 | 1 5 8 10 - - - - | 1 5 8 9 10 9 8 5 x3 | 1 5 8 11 12 - - -
            pad        c - - -
            bass*50    b - - - - - 5 -
            bubble     . . . . . x . . | . x . . . . . . | . . . . . . . . | . . . x . . x .
            """,

        // Casting off: something is about to happen
        ["BGM_Enter"] = """
            120 bpm 4/4
            chords     G | F C | G | F C | Em | C | Am | D | G | F C | G | F C | Em | C | Am | Dsus4 D
            whistle    D5 - G5 A5 B5 - D6 - | C6 - A5 - G5 - E5 . | D5 - G5 A5 B5 - D6 - | F6 - E6 - C6 - - . | B5 - B5 A5 G5 - E5 - | C6 - C6 B5 G5 - E5 . | A5 - C6 E6 - D6 C6 B5 | A5 - - - D6 - - . | D5 - G5 A5 B5 - D6 - | C6 - A5 C6 E6 - C6 . | D5 - G5 A5 B5 - D6 - | F6 - E6 F6 G6 - E6 . | E6 - D6 B5 - G5 B5 - | E6 - C6 G5 - E5 G5 . | C6 - B5 A5 - C6 - E6 | D6 - - - A5 - F#5 .
            brass*70   . x8 | . . . . . . C . | C . . . C . . . | . . . . . . C . | C . . . C . . . | . | . | C - - - C - - - | C - - . C - C C
            guitar     D - d u - u d u | D - d u D u d u
            bass       b . b . 5 . b . | b . 5 . b . 5 .
            kick       X . . x X . . .
            clap       . . X . . . X . x7 | . . X . . X X X
            shaker     x x X x x x X x
            tom*70     . x7 | . . . . . . x X | . x7 | . . . . x x X X
            """,

        ["BGM_Fighting"] = """
            140 bpm 4/4
            chords     Am | Am | F | G | Am | C | F | E | Dm | Am | Dm | E7 | Am | G | F | E7
            surf       A4 - C5 E5 - D5 C5 D5 | E5 - - D5 C5 D5 E5 - | F5 - C5 F5 - E5 D5 C5 | D5 - - B4 G4 A4 B4 - | A4 - C5 E5 - D5 C5 D5 | E5 - - G5 E5 D5 C5 - | A5 - F5 - C5 - F5 A5 | G#5 - - - E5 - B4 - | F5 F5 A5 F5 D5 - A5 - | E5 E5 A5 E5 C5 - A5 - | F5 F5 A5 F5 D6 - C6 A5 | B5 - G#5 - E5 - D5 - | A5 - - E5 C5 E5 A5 - | B5 - - G5 D5 G5 B5 - | C6 - - A5 F5 A5 C6 - | B5 G#5 E5 G#5 B5 - D6 -
            brass      . x7 | . . . . C . C . | C . . . . . C . x3 | C . C . C . . . | C - - . . . C . x3 | C . C . C . C C
            chug       1 1 8 1 1 8 1 8
            bass       b b b b b b 5 5
            kick       X . . x X . . .
            snare      . . X x . . X . x7 | . . X x . X X X | . . X x . . X . x7 | X . X x X x X X
            hat        X x X x X x X x
            crash      X . . . | . x7 | X . . . | . x7
            """,

        ["BGM_Fighting_Boss"] = """
            152 bpm 4/4
            chords     Dm | Dm | Bb | A | Dm | F | Gm | A | Gm | Dm | Eb | Bb | Gm | Dm | Eb | A7
            brass      D4 - - - - - A4 - | F4 - - E4 D4 - - - | F4 - - - D4 - F4 - | E4 - - - C#4 - - - | D4 - - - - - A4 - | C5 - - Bb4 A4 - F4 - | G4 - Bb4 - D5 - - Bb4 | C#5 - - - A4 - - - | Bb4 - - A4 G4 - D5 - | A4 - - G4 F4 - D5 - | G4 - Bb4 - Eb5 - - D5 | D5 - - - Bb4 - F4 - | Bb4 - - A4 G4 - D5 - | F5 - - E5 D5 - A4 - | G5 - - - Eb5 - Bb4 - | E5 - C#5 - A4 - E4 -
            strings    1 1 5 1 8 1 5 1 x8 | 1 5 8 5 10 8 5 8 x8
            bells*60   . x8 | G6 - - - - - - - | F6 - - - - - - - | Eb6 - - - - - - - | D6 - - - - - - - | G6 - - - - - - - | A6 - - - - - - - | Bb6 - - - - - - - | A6 - - - C#6 - - -
            chug       1 1 1 . 1 1 . 1 | 1 . 1 1 . 1 1 1
            bass       b - - b b - b b
            taiko      X . . x . . X . | X . . x . x X x
            snare*80   . . . . X . . . x7 | . . . . X x X X
            hat        x x X x x x X x
            crash      X . . . | . x7 | X . . . | . x7
            """,
    };

    /// <summary>Short tunes that are played once.</summary>
    public static readonly IReadOnlyDictionary<string, string> Jingles = new Dictionary<string, string>
    {
        ["Jingle_Bite"] = """
            168 bpm 4/4
            chords   G C
            brass    G4 . G4 C5 . E5 G5 -
            brass*80 . . . . . C C -
            bells    . . . . . G6 C7 -
            snare    x x x X . X X .
            kick     X . . X . X X .
            """,

        ["Jingle_Bite_Predator"] = """
            150 bpm 4/4
            chords   Bdim
            brass    Ab5 F5 D5 B4 Ab4 - - -
            brass    . . . . C - - -
            strings  B5 Ab5 F5 D5 B4 - - -
            taiko    X . x x X . . X
            crash    . . . . X . . .
            """,

        ["Jingle_Bite_Boss"] = """
            132 bpm 4/4
            chords   Dm Eb
            brass    D4 . D4 A4 - Bb4 - -
            tuba     b . b b - b - -
            strings  c - - - c - - -
            taiko    X . x X . X . x
            bells    . . . . . Bb5 Eb6 G6
            crash    X . . . . X . .
            """,

        ["Jingle_Landing"] = """
            150 bpm 4/4
            chords   F G | C
            brass    C5 C5 C5 F5 - D5 G5 - | E5 - G5 C6 - - - -
            brass*80 . . . C - . C - | C - . C - - - -
            bells    . . . . . . . . | G5 C6 E6 G6 C7 - - -
            bass     . . . b - . b - | b - - b - - - -
            snare    x x x X . x X x | X . x X . . . .
            crash    . | X . . .
            leap     X . . . | .
            """,

        ["Jingle_Levelup_Player"] = """
            144 bpm 4/4
            chords   C C/E | F G | C
            brass    C5 G4 C5 D5 E5 - G5 - | F5 - A5 - G5 B5 D6 - | C6 - - - - - - -
            brass*80 C . . . C . C . | C . C . C . C . | C - - - - - - -
            bells    . | . | C6 E6 G6 C7 G6 C7 E7 -
            bass     b - - - b - - - | b - - - b - - - | b - - - - - - -
            snare    X . x x X . x . | X . x x X x X X | X . . . . . . .
            crash    . | . | X . . .
            """,

        ["Jingle_Levelup_Partner"] = """
            126 bpm 4/4
            chords   Fmaj7 G6 | C
            harp     F4 A4 C5 E5 G4 B4 D5 E5 | C5 E5 G5 C6 E6 G6 C6 -
            bells    . . C6 - . . D6 B5 | C6 - - E6 G6 - - -
            pad      c - c - | c - - -
            """,
    };
}
