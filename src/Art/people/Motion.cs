using System.Globalization;
using System.Numerics;

namespace Brinecast.Art;

/// <summary>
/// Some stances one after another. Each line of its text begins with the second from which it holds and tells what changes; a line that begins with "~"
/// and a period swings a part to and fro all the time, such as "~ 2 chest 3 0 0", or later in the swing with "~ 2 .25 chest 3 0 0". The body finds its own
/// way between them.
/// </summary>
sealed class Motion
{
    readonly List<(float At, Stance Stance)> _stances = [];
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
                foreach (var part in Stance.Find(words[name])) _swings.Add((Number(1), name == 3 ? Number(2) : 0, part, new(Number(name + 1), Number(name + 2), Number(name + 3))));
                continue;
            }
            stance = stance.Copy();
            stance.Change(line[words[0].Length..]);
            _stances.Add((Number(0), stance));

            float Number(int i) => i < words.Length ? float.Parse(words[i], CultureInfo.InvariantCulture) : 0;
        }
        if (_stances.Count == 0) _stances.Add((0, start));
    }

    /// <summary>Writes where the parts are to go at that second; the swings go by a clock that doesn't begin anew with each round.</summary>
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
