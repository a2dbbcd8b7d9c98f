using System.Text;

namespace Brinecast.Art;

/// <summary>
/// Finds the look of a fish by its code. A fish without a row in <see cref="FishTable"/> gets a look that is made up from the letters of its code,
/// and so is always the same.
/// </summary>
public static class FishLooks
{
    static readonly FishShape[] Shapes =
        [FishShapes.Slim, FishShapes.Deep, FishShapes.Disc, FishShapes.Even, FishShapes.Heavy, FishShapes.Round, FishShapes.Long];
    static readonly Tail[] Tails = [Tail.Fork, Tail.Crescent, Tail.Round, Tail.Fan];
    static readonly BackFin[] BackFins = [BackFin.Low, BackFin.Arch, BackFin.Spiky, BackFin.Twin, BackFin.Ribbon];
    static readonly Mark[] Patterns =
        [Marks.Bars(8), Marks.Lines(7), Marks.Spots(16), Marks.Patches(6), Marks.Comb(12),
        Marks.Row(12), Marks.Mottle(), Marks.Drips(8), Marks.Diamonds(9)];

    public static IEnumerable<string> Codes => FishTable.Looks.Keys;

    public static FishLook Of(string code) => FishTable.Looks.TryGetValue(code, out var look) ? look : MakeUp(code);

    static FishLook MakeUp(string code)
    {
        uint hash = 2166136261;
        foreach (byte b in Encoding.UTF8.GetBytes(code)) hash = (hash ^ b) * 16777619;
        int seed = (int)(hash >> 1), step = 0;
        float Next() => Maths.Hash(seed, step++);
        T Pick<T>(T[] from) => from[(int)(Next() * from.Length)];

        float hue = Next();
        var side = Rgb.Hue(hue, 0.35f + 0.4f * Next(), 0.95f);
        return new FishLook(Pick(Shapes), Rgb.Hue(hue + 0.04f, 0.75f, 0.62f), side, Rgb.Mix(side, Rgb.White, 0.75f),
            Rgb.Hue(hue + (Next() < 0.5f ? 0.03f : 0.45f), 0.7f, 0.9f))
        {
            Marks = [(Rgb.Hue(hue + 0.5f * Next(), 0.6f, Next() < 0.5f ? 0.4f : 1), Pick(Patterns))],
            Tail = Pick(Tails), BackFin = Pick(BackFins), Tall = 0.85f + 0.3f * Next(), Wide = 0.9f + 0.2f * Next(), Eye = 0.9f + 0.4f * Next(),
        };
    }
}
