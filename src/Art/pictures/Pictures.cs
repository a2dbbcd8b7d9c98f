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
    /// <summary>"Item_Rod" is any rod: the icon of that name.</summary>
    static Action<Clay>? ModelOf(string name) => Icons.All.TryGetValue(name, out var icon) || FightSigns.All.TryGetValue(name, out icon) ? icon
        : name.StartsWith("Watch_") && int.TryParse(name[6..], out int grade) && grade > 0 && grade <= Gear.Watches.Length ? c => c.At(0, 0, 0, watch => Gear.Watch(watch, grade - 1), turnX: 10, turnY: 26, scale: 16)
        : !name.StartsWith("Item_") ? null
        : int.TryParse(name[5..], out int item) ? ItemModels.Find(item) : Icons.All.GetValueOrDefault(name[5..].ToLowerInvariant());
    static int? WaterOf(string name) => name.StartsWith("MapSmall_") && int.TryParse(name[9..], out int stage) ? stage : null;
    static bool Knows(string name) => Plain(name) is var plain && (WaterOf(plain) != null || ModelOf(plain) != null || Painted.ContainsKey(plain) || IsFish(plain));

    static Pixels? Paint(string name, int size)
    {
        string plain = Plain(name);
        bool rim = name.EndsWith("/rim");
        if (Painted.TryGetValue(plain, out var strength)) return Fill(strength, size);
        float room = rim ? 1.12f : 1;
        if (IsFish(plain)) return Backed(FishModel.Photograph(plain, size, size, room * 1.04f), rim);
        if (WaterOf(plain) is { } stage) return Medal(stage, size);
        if (!Models.TryGetValue(plain, out var model))
        {
            var clay = new Clay().FacingViewer();
            ModelOf(plain)!(clay);
            Models[plain] = model = clay.Build();
        }
        var picture = Photo.Take(thing => thing.AddComponent<MeshRenderer>().Shape = model, size, size, 1.16f * room, right: 20, up: 9);
        model.Unload();
        return Backed(picture, rim);
    }

    static readonly Lazy<Shape> Sea = new(() => new Clay().Net(2, 2, (i, j) => new Clay.Corner(new Vector3(j * 200 - 100, 0, i * 170 - 60), Vector3.UnitY, i == 0 ? 0x0f84b8 : 0x3fa4c4)).Build());

    /// <summary>A water in its own light, in a round frame.</summary>
    static Pixels Medal(int stage, int size)
    {
        const float scale = 1 / 21f;
        var front = Photo.Take(thing =>
        {
            var world = new SceneObject("World", thing) { LocalScale = new(scale), LocalPosition = new(0, -0.16f, -60 * scale) };
            Worlds.Build(world, stage);
            WaterLight.Build(new SceneObject("Sky", world), stage);
            new SceneObject("Sea", world).AddComponent<MeshRenderer>().Shape = Sea.Value;
        }, size, size, 1, up: 7);
        var medal = new Pixels(size, size);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                float u = (x + 0.5f) * 2 / size - 1, v = 1 - (y + 0.5f) * 2 / size, r = MathF.Sqrt(u * u + v * v), edge = 2f / size;
                int at = (y * size + x) * 4;
                medal.Over(x, y, Color.White, Maths.Smooth(1, 1 - 2 * edge, r));
                medal.Over(x, y, new Color(front.Data[at], front.Data[at + 1], front.Data[at + 2]), Maths.Smooth(0.9f + edge, 0.9f - edge, r));
            }
        return medal;
    }

    static Pixels Fill(Func<float, float, float> strength, int size)
    {
        var pixels = new Pixels(size, size);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++) pixels.Over(x, y, Color.White, strength((x + 0.5f) * 2 / size - 1, (y + 0.5f) * 2 / size - 1));
        return pixels;
    }

    /// <summary>Lays a soft shadow, and a white rim if wanted, behind the picture.</summary>
    public static Pixels Backed(Pixels front, bool rim)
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

    internal static IEnumerable<string> IconNames => [.. Icons.All.Keys, .. FightSigns.All.Keys, .. Enumerable.Range(1001, 5999).Where(i => ItemModels.Find(i) != null).Select(i => $"Item_{i}"), .. Enumerable.Range(500, 14).Select(i => $"MapSmall_{i}"), .. Enumerable.Range(1, Gear.Watches.Length).Select(i => $"Watch_{i}")];
}
