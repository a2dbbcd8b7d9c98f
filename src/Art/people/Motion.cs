using System.Globalization;
using System.Numerics;

namespace Brinecast.Art;

/// <summary>
/// A movement, written as a few poses one after another:
///
///     0 hips 0 -.05 0, eyes wide             from the beginning the hips are a little lower, and the eyes wide open
///     .16 handR 1.15 .55 .55, eyes happy     from 0.16 seconds on the right hand is raised as well; the hips stay as they were
///     ~ 2 chest 3 0 0                        all the time the chest rocks by 3 degrees to and fro, once in 2 seconds
///     ~ 2 .25 head 3 0 0                     the same for the head, but a quarter of a swing later
///
/// What the words and numbers mean: <see cref="Part"/> and <see cref="Stance.Change"/>. The text names only the poses: how the body gets from one
/// to the next is left to the <see cref="Figure"/>.
/// </summary>
sealed class Motion
{
    readonly List<(float At, Stance Stance)> _stances = [];
    // The period is in seconds, and how late it swings in parts of a period.
    readonly List<(float Period, float Late, Part Part, Vector3 Reach)> _swings = [];

    public Motion(Stance start, string text)
    {
        var stance = start;
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words[0] == "~")
            {
                int name = char.IsLetter(words[2][0]) ? 2 : 3;
                foreach (var part in Stance.Find(words[name]))
                    _swings.Add((Number(1), name == 3 ? Number(2) : 0, part, new(Number(name + 1), Number(name + 2), Number(name + 3))));
                continue;
            }
            stance = stance.Copy();
            stance.Change(line[words[0].Length..]);
            _stances.Add((Number(0), stance));

            float Number(int i) => i < words.Length ? float.Parse(words[i], CultureInfo.InvariantCulture) : 0;
        }
        if (_stances.Count == 0) _stances.Add((0, start));
    }

    /// <summary>The second at which the last pose begins.</summary>
    public float LastPose => _stances[^1].At;

    /// <summary>
    /// Gives the pose that holds at that second of the motion, and writes into `places` where the parts are to go, swings included. `clock` is the
    /// time for the swings, in seconds: it runs on when a motion that repeats begins again, so that they don't jump.
    /// </summary>
    public Stance At(float seconds, float clock, Span<Vector3> places)
    {
        int i = _stances.Count - 1;
        while (i > 0 && _stances[i].At > seconds) i--;
        var stance = _stances[i].Stance;
        stance.Places.CopyTo(places);
        foreach (var (period, late, part, reach) in _swings) places[(int)part] += reach * MathF.Sin((clock / period - late) * MathF.Tau);
        return stance;
    }
}
