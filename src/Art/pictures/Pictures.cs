using System.Numerics;
using Brinecast.Engine;
using Raylib_cs;

namespace Brinecast.Art;

/// <summary>
/// Answers the picture book: icons and fishes are photographed models, a few are painted. "/rim" behind a name puts a white rim around, as
/// for stickers.
/// </summary>
static class Pictures
{
    static readonly Dictionary<string, Func<float, float, float>> Painted = new()              // strength at a point, -1 to 1
    {
        ["glow"] = (x, y) => MathF.Pow(MathF.Max(0, 1 - MathF.Sqrt(x * x + y * y)), 1.6f),
        ["rays"] = (x, y) => Math.Clamp(0.5f + 5 * MathF.Cos(MathF.Atan2(y, x) * 12), 0, 1) * MathF.Pow(MathF.Max(0, 1 - MathF.Sqrt(x * x + y * y)), 0.8f),
        ["bubble"] = (x, y) => MathF.Sqrt(x * x + y * y) is var r && r < 0.96f ? 0.25f + 0.75f * MathF.Pow(r, 5) : 0,
    };

    static readonly Dictionary<string, Shape> Models = [];

    public static void Register() => PictureBook.Register(Knows, Paint);

    static string Plain(string name) => name.Split('/')[0];
    static bool IsFish(string name) => FishLooks.Codes.Contains(name);
    static bool Knows(string name) => Plain(name) is var plain && (Icons.All.ContainsKey(plain) || Painted.ContainsKey(plain) || IsFish(plain));

    static Pixels? Paint(string name, int size)
    {
        string plain = Plain(name);
        bool rim = name.EndsWith("/rim");
        if (Painted.TryGetValue(plain, out var strength)) return Fill(strength, size);
        float room = rim ? 1.12f : 1;
        if (IsFish(plain)) return Backed(FishModel.Photograph(plain, size, size, room * 1.04f), rim);
        if (!Models.TryGetValue(plain, out var model))
        {
            var clay = new Clay().FacingViewer();
            Icons.All[plain](clay);
            Models[plain] = model = clay.Build();
        }
        var picture = Photo.Take(thing => thing.AddComponent<MeshRenderer>().Shape = model, size, size, 1.16f * room, right: 20, up: 9);
        model.Unload();
        return Backed(picture, rim);
    }

    static Pixels Fill(Func<float, float, float> strength, int size)
    {
        var pixels = new Pixels(size, size);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++) pixels.Over(x, y, Color.White, strength((x + 0.5f) * 2 / size - 1, (y + 0.5f) * 2 / size - 1));
        return pixels;
    }

    /// <summary>Lays a soft shadow, and a white rim if wanted, behind the picture.</summary>
    static Pixels Backed(Pixels front, bool rim)
    {
        int size = front.Width;
        float reach = rim ? MathF.Max(2, size * 0.045f) : 0, soft = size * 0.05f;
        var back = new Pixels(size, size);
        int radius = (int)MathF.Ceiling(reach + soft + 1);
        Parallel.For(0, size, y =>
        {
            for (int x = 0; x < size; x++)
            {
                float nearest = radius, nearestBelow = radius;       // distance to the figure, and to its shadow a little lower
                for (int j = -radius; j <= radius; j++)
                    for (int i = -radius; i <= radius; i++)
                    {
                        int px = x + i, py = y + j;
                        if (px < 0 || py < 0 || px >= size || py >= size) continue;
                        float cover = front.Data[(py * size + px) * 4 + 3] / 255f;
                        if (cover < 0.05f) continue;
                        nearest = MathF.Min(nearest, MathF.Sqrt(i * i + j * j) + 1 - cover);
                        nearestBelow = MathF.Min(nearestBelow, MathF.Sqrt(i * i + (j + soft * 0.7f) * (j + soft * 0.7f)) + 1 - cover);
                    }
                back.Over(x, y, new Color(10, 35, 80, 255), 0.35f * Math.Clamp(1 - (nearestBelow - reach) / soft, 0, 1));
                if (rim) back.Over(x, y, Color.White, reach + 0.5f - nearest);
                int at = (y * size + x) * 4;
                float under = 1 - front.Data[at + 3] / 255f;
                for (int channel = 0; channel < 4; channel++) back.Data[at + channel] = (byte)(front.Data[at + channel] + back.Data[at + channel] * under);
            }
        });
        return back;
    }

    internal static IEnumerable<string> IconNames => Icons.All.Keys;
}
