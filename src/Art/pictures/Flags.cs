/*
 * Computes square pictures of waving flags point by point, without any image files. Register is
 * the only way in: it gives PictureBook a test for names and a painter, which passes the rest of
 * the name to Paint as a code. Paint takes the Design from Countries or, failing that, makes one
 * with Pennant, then asks it for a colour at nine points in each pixel that the cloth covers. The
 * wave, the white rim and the shading belong to Paint, so a Design only describes a flat flag. Add
 * sums the points into the pixel.
 */
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Waving flags: of countries by their two letters, and pennants of two colours for the waters and for countries that aren't drawn yet.
/// </summary>
static class Flags
{
    const string Folder = "Icon/flag/";
    const int Fine = 3;                                              // 3 by 3 points are added up for a pixel, so that edges are smooth
    const int White = 0xffffff, Red = 0xd8283a, Blue = 0x2450a8, Navy = 0x1b2f6b, Green = 0x2a9a4a, Yellow = 0xffce2e, Black = 0x26262e, Orange = 0xff8a2a, Sky = 0x74c0ee;

    /// <summary>Gives a flag's colour at a place, with x to the right and y down, both from 0 to 1.</summary>
    delegate Rgb Design(float x, float y);

    /// <summary>
    /// Codes must match exactly, in lower case; any other code gets a pennant. Repeating a colour
    /// in Rows widens its band: for "es" yellow fills y from 0.25 to 0.75. In the lambdas the first
    /// test that holds wins, so what lies on top is asked first.
    /// </summary>
    static readonly Dictionary<string, Design> Countries = new()
    {
        ["at"] = Rows(Red, White, Red),
        ["au"] = Union(Navy, corner: true),
        ["be"] = Columns(Black, Yellow, Red),
        ["bg"] = Rows(White, Green, Red),
        ["br"] = (x, y) => Round(x, y, 0.2f) ? Navy : MathF.Abs(x - 0.5f) / 0.44f + MathF.Abs(y - 0.5f) / 0.4f < 1 ? Yellow : Green,
        ["ca"] = (x, y) => Round(x, y, 0.24f) || x is < 0.25f or > 0.75f ? Red : White,
        ["ch"] = (x, y) =>
            MathF.Max(MathF.Abs(x - 0.5f) * 1.5f, MathF.Abs(y - 0.5f)) < 0.3f
            && MathF.Min(MathF.Abs(x - 0.5f) * 1.5f, MathF.Abs(y - 0.5f)) < 0.1f ? White : Red,
        ["cn"] = (x, y) => Round(x, y, 0.17f, 0.22f, 0.32f) || Round(x, y, 0.05f, 0.42f, 0.16f) || Round(x, y, 0.05f, 0.47f, 0.36f) || Round(x, y, 0.05f, 0.4f, 0.54f) ? Yellow : Red,
        ["cz"] = (x, y) => x < 0.45f - MathF.Abs(y - 0.5f) * 0.9f ? Blue : y < 0.5f ? White : Red,
        ["de"] = Rows(Black, Red, Yellow),
        ["dk"] = Cross(Red, White),
        ["ee"] = Rows(Blue, Black, White),
        ["es"] = Rows(Red, Yellow, Yellow, Red),
        ["fi"] = Cross(White, Blue),
        ["fr"] = Columns(Blue, White, Red),
        ["gb"] = Union(Navy, corner: false),
        ["gr"] = Rows(Blue, White, Blue, White, Blue),
        ["hk"] = (x, y) => Round(x, y, 0.26f) ? White : Red,
        ["hu"] = Rows(Red, White, Green),
        ["id"] = Rows(Red, White),
        ["ie"] = Columns(Green, White, Orange),
        ["in"] = (x, y) => Round(x, y, 0.13f) ? Blue : Rows(Orange, White, Green)(x, y),
        ["is"] = Cross(Blue, White, Red),
        ["it"] = Columns(Green, White, Red),
        ["jp"] = (x, y) => Round(x, y, 0.29f) ? Red : White,
        ["kr"] = (x, y) => !Round(x, y, 0.27f) ? KoreanBars(x, y) : y - 0.5f < 0.12f * MathF.Sin((x - 0.5f) * 17) ? Red : Blue,
        ["lt"] = Rows(Yellow, Green, Red),
        ["lu"] = Rows(Red, White, Sky),
        ["lv"] = Rows(Red, Red, White, Red, Red),
        ["mx"] = Columns(Green, White, Red),
        ["my"] = (x, y) => x < 0.5f && y < 0.55f ? Round(x, y, 0.16f, 0.25f, 0.28f) ? Yellow : Navy : Rows(Red, White, Red, White, Red, White)(x, y),
        ["nl"] = Rows(Red, White, Blue),
        ["no"] = Cross(Red, White, Navy),
        ["nz"] = Union(Navy, corner: true),
        ["ph"] = (x, y) => x < 0.45f - MathF.Abs(y - 0.5f) * 0.9f ? Round(x, y, 0.1f, 0.16f) ? Yellow : White : y < 0.5f ? Blue : Red,
        ["pl"] = Rows(White, Red),
        ["pt"] = (x, y) => Round(x, y, 0.16f, 0.4f) ? Yellow : x < 0.4f ? Green : Red,
        ["ro"] = Columns(Blue, Yellow, Red),
        ["se"] = Cross(Blue, Yellow),
        ["sg"] = (x, y) => Round(x, y, 0.14f, 0.2f, 0.26f) ? White : y < 0.5f ? Red : White,
        ["th"] = Rows(Red, White, Navy, Navy, White, Red),
        ["tw"] = (x, y) => x >= 0.5f || y >= 0.5f ? Red : Round(x, y, 0.14f, 0.25f, 0.25f) ? White : Blue,
        ["ua"] = Rows(Sky, Yellow),
        ["us"] = (x, y) => x < 0.45f && y < 0.54f ? MathF.Sin(x * 50) * MathF.Sin(y * 38) > 0.55f ? White : Navy
            : Rows(Red, White, Red, White, Red, White, Red)(x, y),
        ["vn"] = (x, y) => Round(x, y, 0.24f) ? Yellow : Red,
    };

    /// <summary>
    /// With three colours, y 0.5 gives (int)1.5, the second. Math.Min is for y = 1, which would
    /// otherwise index one past the end.
    /// </summary>
    static Design Rows(params int[] colours) => (_, y) => colours[Math.Min((int)(y * colours.Length), colours.Length - 1)];
    static Design Columns(params int[] colours) => (x, _) => colours[Math.Min((int)(x * colours.Length), colours.Length - 1)];
    /// <summary>
    /// A flag is about 1.5 times as wide as high, so x distances are stretched by 1.5 to make the
    /// disc look round. The radius is therefore in flag heights: 0.3 reaches 0.3 up and down but
    /// 0.2 in x.
    /// </summary>
    static bool Round(float x, float y, float radius, float atX = 0.5f, float atY = 0.5f) =>
        MathF.Pow((x - atX) * 1.5f, 2) + MathF.Pow(y - atY, 2) < radius * radius;

    /// <summary>
    /// An inner of -1 means no second colour; black, being 0, would still count as one.
    /// </summary>
    static Design Cross(int ground, int cross, int inner = -1) => (x, y) =>
    {
        float near = MathF.Min(MathF.Abs(x - 0.36f) * 1.5f, MathF.Abs(y - 0.5f));
        // The inner strip must be tested first, since whatever is nearer than 0.05 is also nearer
        // than 0.11.
        return near < 0.05f && inner >= 0 ? inner : near < 0.11f ? cross : ground;
    };

    static Design Union(int ground, bool corner) => (x, y) =>
    {
        // Doubling squeezes the crosses into the upper left quarter. Everything beyond 1 is then
        // plain ground with a disc, whose centre (1.55, 1.1) is (0.775, 0.55) on the flag.
        if (corner) (x, y) = (x * 2, y * 2);
        if (x > 1 || y > 1) return Round(x, y, 0.2f, 1.55f, 1.1f) ? White : ground;
        float straight = MathF.Min(MathF.Abs(x - 0.5f) * 1.5f, MathF.Abs(y - 0.5f)), diagonal = MathF.Min(MathF.Abs(x - y), MathF.Abs(x + y - 1));
        // The order stacks the upright cross over the diagonal one, and red over its white border.
        // At (0.3, 0.3) straight is 0.2 and diagonal 0, which gives red; at (0.1, 0.3) both are
        // 0.2, which gives the ground.
        return straight < 0.08f ? Red : straight < 0.14f ? White : diagonal < 0.05f ? Red : diagonal < 0.13f ? White : ground;
    };

    static Rgb KoreanBars(float x, float y)
    {
        // Folding both axes around the middle lets one test draw the blocks in all four corners.
        float u = MathF.Abs(x - 0.5f), v = MathF.Abs(y - 0.5f);
        // Stripes alternate with the whole part of the sum: u 0.35 and v 0.27 give 22.26, even and
        // so black, while v 0.3 gives 23.1 and white.
        return u is > 0.28f and < 0.42f && v is > 0.2f and < 0.4f && (int)((u * 1.5f + v) * 28) % 2 == 0 ? Black : White;
    }

    /// <summary>
    /// Pennant picks with sum % 8, so this needs at least eight colours, and further ones would not
    /// be used.
    /// </summary>
    static readonly int[] Bright = [0xff6f61, 0xffb02e, 0x5fc45a, 0x2aa8c8, 0x4f7fe0, 0x9a6ff0, 0xff8fb8, 0x2f5f9c];

    static Design Pennant(string code)
    {
        // The flag depends on the code alone, so it is the same in every run, which
        // string.GetHashCode would not ensure. "xx" gives 120 * 101 + 120 = 12240: ground 0, the
        // cream sign, and pattern 191 % 4 = 3, the slanting band.
        int sum = 0;
        foreach (char letter in code) sum = (sum * 101 + letter) & 0xffff;      // with 101, each water gets another flag
        Rgb ground = Bright[sum % 8], sign = sum / 8 % 3 == 0 ? 0xfff0b8 : White;
        return (sum / 64 % 4) switch
        {
            0 => (x, y) => Round(x, y, 0.24f, 0.4f) ? sign : ground,
            1 => (x, y) => x < 0.5f - MathF.Abs(y - 0.5f) ? sign : ground,
            2 => (x, y) => MathF.Abs(y - 0.5f - 0.09f * MathF.Sin(x * 13)) < 0.1f ? sign : ground,
            _ => (x, y) => MathF.Abs(x - y) < 0.14f ? sign : ground,
        };
    }

    public static void Register() => PictureBook.Register(name => name.StartsWith(Folder), (name, size) => Paint(name[Folder.Length..], size));

    static Pixels Paint(string code, int size)
    {
        bool isCountry = Countries.TryGetValue(code, out var design);
        design ??= Pennant(code);
        var flag = new Pixels(size, size);
        for (int i = 0; i < size * size * Fine * Fine; i++)
        {
            // Points are numbered row by row: at size 64 a row has 192, so i = 200 is point (8,
            // 1), in pixel (2, 0).
            int px = i % (size * Fine), py = i / (size * Fine);
            float x = (px + 0.5f) / (size * Fine), y = (py + 0.5f) / (size * Fine), wave = MathF.Sin(x * 6.5f);
            // The cloth fills 0.04 to 0.96 across and 0.19 to 0.81 down, shifted by at most 0.035,
            // so the wave stays inside the picture. Places off the cloth give u or v outside 0 to
            // 1.
            float u = (x - 0.04f) / 0.92f, v = (y - 0.19f - 0.035f * wave) / 0.62f;
            if (!isCountry && u > 1 - 0.25f * (1 - 2 * MathF.Abs(v - 0.5f))) continue;           // a pennant ends in two points
            // Distance to the nearest side in flag heights, negative outside. It ignores a
            // pennant's notch, so the white rim does not follow that cut.
            float edge = MathF.Min(MathF.Min(u, 1 - u) * 1.5f, MathF.Min(v, 1 - v));
            if (edge < 0) continue;
            // The cosine is the slope of the wave, so light and shade follow the folds, between
            // 0.9 and 1.1. The rim keeps the Design away from the outermost places.
            var colour = edge < 0.055f ? Rgb.White : design(u, v) * (1 + 0.1f * MathF.Cos(x * 6.5f));
            Add(flag, px / Fine, py / Fine, colour);
        }
        return flag;
    }

    /// <summary>Adds one of the points of a pixel.</summary>
    static void Add(Pixels flag, int x, int y, Rgb colour)
    {
        // Each share is rounded down, so nine full points make 9 * 28 = 252 and a byte cannot
        // overflow. Points off the cloth add nothing, so colour and alpha shrink together at
        // edges: three white points of nine give 84 in all four bytes.
        const int points = Fine * Fine;
        int at = (y * flag.Width + x) * 4;
        var c = colour.ToColor();
        flag.Data[at] += (byte)(c.R / points);
        flag.Data[at + 1] += (byte)(c.G / points);
        flag.Data[at + 2] += (byte)(c.B / points);
        flag.Data[at + 3] += 255 / points;
    }
}
