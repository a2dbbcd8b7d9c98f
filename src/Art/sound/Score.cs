using System.Globalization;

namespace Brinecast.Art;

/// <summary>
/// Reads a tune that is written as text, and plays it. The first line gives tempo and metre, `chords` the harmony bar by bar, every other line an
/// instrument and what it plays:
/// <code>
/// 112 bpm 4/4 swing 10
/// chords    C | G/B | Am7 | F G
/// marimba   E5 . G5 C6 | D6 - - .       notes (C4 is the middle C); `.` is a rest, `-` holds the note before it
/// bass      b - . 5 | 1 - 8 -           b is the chord's lowest note, a number a step of its scale: 1 is the root, 8 the octave
/// ukulele*80  d - d u                   the chord strummed down or up; *80 is the loudness in per cent
/// brass       C - . C                   the chord, for an instrument that isn't strummed: c is the same as d
/// snare     . x . X                     a drum hit, soft or hard
/// </code>
/// The signs of a bar share its time evenly, so in 4/4 time 4 signs are quarters, 8 are eighths and 6 triplets. A line with fewer bars than
/// `chords` starts again. "x4" after a bar plays that bar four times. "swing 10" delays every second eighth by 10 % of a beat.
/// Chords and drum hits are louder with a capital letter.
/// </summary>
sealed class Score
{
    // A sign of the text, with the seconds at which its note begins and ends.
    sealed record Event(float Start, float End, string Sign);
    sealed record Line(Instrument Instrument, float Loudness, List<Event> Events);

    readonly List<Line> _lines = [];
    readonly List<(float Start, Chord Chord)> _chords = [];
    // Seconds for a beat, and the part of a beat by which every second eighth is late.
    readonly float _beat, _swing;

    public float Seconds { get; }

    public Score(string text)
    {
        string[] rows = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        string[] head = rows[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        _beat = 60 / float.Parse(head[0], CultureInfo.InvariantCulture);
        _swing = head.Length > 4 ? int.Parse(head[4], CultureInfo.InvariantCulture) / 100f : 0;
        float bar = _beat * (head.Length > 2 ? head[2][0] - '0' : 4);

        var chords = Bars(rows[1]);
        Seconds = bar * chords.Count;
        for (int b = 0; b < chords.Count; b++)
            for (int i = 0; i < chords[b].Length; i++)
                _chords.Add((bar * (b + i / (float)chords[b].Length), new Chord(chords[b][i])));

        foreach (string row in rows.Skip(2))
        {
            string[] name = row.Split(' ')[0].Split('*');
            var line = new Line(Instruments.All[name[0]], name.Length > 1 ? int.Parse(name[1], CultureInfo.InvariantCulture) / 100f : 1, []);
            var bars = Bars(row);
            for (int b = 0; b < chords.Count; b++)
            {
                string[] signs = bars[b % bars.Count];
                for (int i = 0; i < signs.Length; i++)
                {
                    float start = bar * (b + i / (float)signs.Length), end = bar * (b + (i + 1) / (float)signs.Length);
                    if (signs[i] == "-" && line.Events.Count > 0) line.Events[^1] = line.Events[^1] with { End = end };
                    else if (signs[i] != ".") line.Events.Add(new(start, end, signs[i]));
                }
            }
            _lines.Add(line);
        }
    }

    /// <summary>The signs of each bar in a line, without the name at its beginning.</summary>
    static List<string[]> Bars(string row)
    {
        var bars = new List<string[]>();
        foreach (string bar in row[row.IndexOf(' ')..].Split('|'))
        {
            string[] signs = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            int times = signs[^1][0] == 'x' && signs[^1].Length > 1 ? signs[^1][1] - '0' : 1;
            if (times > 1) signs = signs[..^1];
            for (int i = 0; i < times; i++) bars.Add(signs);
        }
        return bars;
    }

    /// <summary>
    /// Plays the tune. Notes that ring past the end of a loop go on at its beginning. A tune that isn't repeated gets `tail` seconds more to ring
    /// out.
    /// </summary>
    public (float[] Left, float[] Right) Render(bool loop, float tail)
    {
        int length = (int)((Seconds + tail) * Wave.Rate);
        float[] left = new float[length], right = new float[length], room = new float[length], sum = new float[length];
        var random = new Random(1);
        foreach (var line in _lines)
        {
            var played = new Dictionary<(int Note, int Length), Wave>();
            var (play, gain, pan, send, lowest, spread) = line.Instrument;
            Array.Clear(sum);
            foreach (var (start, end, sign) in line.Events)
            {
                int[] notes = Notes(sign, _chords.Last(c => c.Start <= start + .001f).Chord, lowest);
                float beats = start / _beat, offBeat = beats - MathF.Floor(beats + .01f);
                float loud = (char.IsLower(sign[0]) && sign[0] != 'b' ? .7f : 1) * (offBeat < .02f ? 1 : .86f) / MathF.Sqrt(notes.Length);
                // Late by the swing, and by a little chance, as no player is exact.
                float late = (MathF.Abs(offBeat - .5f) < .02f ? _swing * _beat : 0) + random.NextSingle() * .004f;
                for (int i = 0; i < notes.Length; i++)
                {
                    var key = (notes[i], (int)MathF.Round((end - start) * 100));
                    if (!played.TryGetValue(key, out var wave)) played[key] = wave = play(Hertz(notes[i]), end - start);
                    Lay(wave.Samples, sum, (int)((start + late + i * spread) * Wave.Rate), loud);
                }
            }
            gain *= line.Loudness;
            Wave.Add(left, sum, gain * (1 - pan));
            Wave.Add(right, sum, gain * (1 + pan));
            Wave.Add(room, sum, gain * send);
        }
        Room.Add(room, left, right, ring: 1.4f, loop);
        return (left, right);

        // Adds a note to the line. In a loop, what reaches past the end goes on at the beginning.
        void Lay(ReadOnlySpan<float> note, Span<float> sum, int at, float loud)
        {
            for (; note.Length > 0 && (at < length || loop); at = 0)
            {
                at %= length;
                int run = Math.Min(note.Length, length - at);
                Wave.Add(sum.Slice(at, run), note, loud);
                note = note[run..];
                if (!loop) return;
            }
        }
    }

    /// <summary>The notes that a sign stands for, as MIDI numbers, in the order in which they are struck.</summary>
    static int[] Notes(string sign, Chord chord, int lowest) => sign[0] switch
    {
        'x' or 'X' => [60],
        'b' => [Up(chord.Bass, lowest)],
        'd' or 'D' or 'c' or 'C' => chord.Stack(lowest),
        'u' or 'U' => [.. chord.Stack(lowest).Reverse()],
        >= '1' and <= '9' => [Up(chord.Root, lowest) + chord.Degree(int.Parse(sign, CultureInfo.InvariantCulture))],
        _ => [Note(sign)],
    };

    /// <summary>The pitch of a MIDI number: 69 is A4 with 440 Hz, and each half tone is one more.</summary>
    public static float Hertz(int note) => 440 * MathF.Pow(2, (note - 69) / 12f);

    /// <summary>The MIDI number of a note such as "F#5".</summary>
    public static int Note(string name) => Pitch(name[..^1]) + 12 * (name[^1] - '0' + 1);

    /// <summary>Half tones above C, for a name without its octave.</summary>
    static int Pitch(string name) => "C D EF G A B".IndexOf(name[0]) + (name.Length > 1 ? name[1] == '#' ? 1 : -1 : 0);

    /// <summary>The first note with that name from `lowest` upwards.</summary>
    static int Up(int pitch, int lowest) => lowest + ((pitch - lowest) % 12 + 12) % 12;

    sealed class Chord
    {
        // The tones of each kind, in half tones above the root.
        static readonly Dictionary<string, int[]> Kinds = new()
        {
            [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9],
            ["sus4"] = [0, 5, 7], ["7sus4"] = [0, 5, 7, 10], ["sus2"] = [0, 2, 7], ["add9"] = [0, 4, 7, 14], ["dim"] = [0, 3, 6], ["5"] = [0, 7],
        };

        readonly int[] _tones;

        public int Root { get; }
        public int Bass { get; }

        public Chord(string name)
        {
            string[] parts = name.Split('/');
            int letters = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
            Root = Pitch(parts[0][..letters]);
            Bass = parts.Length > 1 ? Pitch(parts[1]) : Root;
            _tones = Kinds[parts[0][letters..]];
        }

        /// <summary>
        /// The chord's tones as close together as can be, from the note `lowest` upwards. If there are fewer than four, the lowest is added an
        /// octave higher, as a ukulele has four strings. Beside a major seventh the root is left to the bass, as the two would grate.
        /// </summary>
        public int[] Stack(int lowest)
        {
            var tones = _tones.Where(t => t > 0 || !_tones.Contains(11)).Select(t => Up(Root + t, lowest)).Order().ToList();
            if (tones.Count < 4) tones.Add(tones[0] + 12);
            return [.. tones];
        }

        /// <summary>Half tones from the root to the n-th step of the scale. Third, fifth and seventh are those of the chord.</summary>
        public int Degree(int n) => (n - 1) / 7 * 12 + ((n - 1) % 7) switch
        {
            0 => 0,
            1 => 2,
            2 => _tones.Length > 2 ? _tones[1] : 7,
            3 => 5,
            4 => _tones.Length > 2 ? _tones[2] : 7,
            5 => 9,
            _ => _tones.Length > 3 && _tones[3] < 12 ? _tones[3] : 10,
        };
    }
}
