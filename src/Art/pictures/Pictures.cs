using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using Raylib_cs;

namespace Brinecast.Art;

/// <summary>
/// Makes the pictures that the game asks for by name: icons and fishes are photographs of their models, and a few pictures are painted. "/rim"
/// behind a name asks for a white rim, as stickers have.
/// </summary>
static class Pictures
{
    const string Rim = "/rim";
    // Pixels: a glow is soft, and more of them wouldn't be seen even when it fills the window.
    const int FinestLight = 400;

    // White lights: how strong they are at a place, x and y from -1 to 1.
    static readonly Dictionary<string, Func<float, float, float>> Painted = new()
    {
        ["glow"] = (x, y) => MathF.Pow(MathF.Max(0, 1 - MathF.Sqrt(x * x + y * y)), 1.6f),
        ["rays"] = (x, y) => Math.Clamp(0.5f + 5 * MathF.Cos(MathF.Atan2(y, x) * 12), 0, 1)
            * MathF.Pow(MathF.Max(0, 1 - MathF.Sqrt(x * x + y * y)), 0.8f),
        ["bubble"] = (x, y) => MathF.Sqrt(x * x + y * y) is var r && r < 0.96f ? 0.25f + 0.75f * MathF.Pow(r, 5) : 0,
    };

    public static void Register() => PictureBook.Register(Knows, Paint);

    /// <summary>A name without its folders and without "/rim".</summary>
    static string Plain(string name)
    {
        if (name.EndsWith(Rim)) name = name[..^Rim.Length];
        return name[(name.LastIndexOf('/') + 1)..];
    }

    static bool IsFish(string name) => FishLooks.Codes.Contains(name) || tb_Fish.Objects.Any(fish => fish.Code == name);

    /// <summary>
    /// The model that a picture shows, or null if it has none. A name such as "Item_Rod" stands for rods in general, and means the icon "rod".
    /// </summary>
    static Action<Clay>? ModelOf(string name)
    {
        if (Icons.All.TryGetValue(name, out var icon) || FightSigns.All.TryGetValue(name, out icon)) return icon;
        int line = name.LastIndexOf('_');
        bool isNumber = int.TryParse(name[(line + 1)..], out int number);
        return name[..(line + 1)] switch
        {
            "Item_" => isNumber ? ItemModels.Find(number) : Icons.All.GetValueOrDefault(name[5..].ToLowerInvariant()),
            _ when !isNumber => null,
            "Watch_" or "UserGrade_" => number > 0 && number <= Gear.Watches.Length
                ? c => c.At(0, 0, 0, watch => Gear.Watch(watch, number - 1), turnX: 10, turnY: 26, scale: 16) : null,
            "Shop_" or "PackageShop_" => Goods.Product(number).Model,
            "CoinShop_" => Goods.Heap(number, 2),
            "img_banner_" => Goods.Display((ShopType)number),
            "tag_" => Goods.Tag(number),
            "grade_" => Honours.Grade(number),
            "icon_trophy_" => Honours.Trophy(number),
            "grade_contents_" => Honours.Title(number),
            "fishTankList_" => Tanks.Find(number),
            _ => null,
        };
    }

    /// <summary>The name under which the same picture is made, for names that only stand for another one.</summary>
    static string? OtherName(string name)
    {
        int line = name.LastIndexOf('_');
        if (!int.TryParse(name[(line + 1)..], out int number)) return null;
        return name[..(line + 1)] switch
        {
            "Shop_" or "PackageShop_" => Goods.Product(number).Name,
            "Partner_Btn_" => $"PartnerThumbnail_Small_{number}",
            "mailSender_" => number > 1 ? $"storyCharacterFace_{number}" : "mail",
            _ => null,
        };
    }

    static int? WaterOf(string name) => name.StartsWith("MapSmall_") && int.TryParse(name[9..], out int stage) ? stage : null;

    static bool Knows(string name)
    {
        string plain = Plain(name);
        return WaterOf(plain) != null || ModelOf(plain) != null || Painted.ContainsKey(plain) || IsFish(plain) || ColouredOf(plain) != null
            || OtherName(plain) is { } other && PictureBook.Knows(other);
    }

    static Pixels? Paint(string name, int size)
    {
        string plain = Plain(name);
        bool rim = name.EndsWith(Rim);
        if (Painted.TryGetValue(plain, out var strength)) return Fill((x, y) => (Rgb.White, strength(x, y)), Math.Min(size, FinestLight));
        if (ColouredOf(plain) is { } coloured) return Fill(coloured, size);
        if (OtherName(plain) is { } other) return PictureBook.TryPaint(rim ? other + Rim : other, size);
        float room = rim ? 1.12f : 1;
        if (IsFish(plain)) return Backed(FishModel.Photograph(plain, size, size, room * 1.04f), rim);
        if (WaterOf(plain) is { } stage) return Medal(stage, size);
        if (IconModels.Find(plain, ModelOf(plain)!, plain.Contains("Shop_") || plain.StartsWith("img_banner_")) is not { } model) return null;
        return Backed(Photograph(model, size, room), rim);
    }

    /// <summary>How many degrees to the right the camera stands. A part of a model that is turned by as many faces it.</summary>
    public const float Side = 20;

    /// <summary>Takes a picture of a model that reaches about 1 from the middle to the edge. `room` 1.1 leaves a tenth free around it.</summary>
    public static Pixels? Photograph(Shape model, int size, float room) =>
        Photo.Take(thing => thing.AddComponent<MeshRenderer>().Shape = model, size, size, 1.16f * room, right: Side, up: 9);

    // A calm sea in the colours of its water. The red of a corner tells how far away it is.
    static readonly Engine.Material Calm = new(new Shading("""
        in vec3 vertexPosition; in vec4 vertexColor; uniform mat4 mvp; uniform vec4 shallows, water, haze; out vec3 colour;
        void main() {
            float far = vertexColor.r;
            colour = mix(mix(shallows.rgb, water.rgb, smoothstep(0.0, 0.7, far)), haze.rgb, 0.6 * smoothstep(0.6, 1.0, far));
            gl_Position = mvp * vec4(vertexPosition, 1.0);
        }
        """, "in vec3 colour; out vec4 frag; void main() { frag = vec4(colour, 1.0); }"));

    static readonly Lazy<Shape> Sea = new(() => new Clay().Net(9, 2,
        (i, j) => new Clay.Corner(new Vector3(j * 400 - 200, 0, i * 26 - 70), Vector3.UnitY, new Rgb(i / 8f, 0, 0))).Build());

    /// <summary>A small view of a water in its best light, in a round frame, as on the map.</summary>
    static Pixels? Medal(int stage, int size)
    {
        const float scale = 1 / 21f;
        var front = Photo.Take(thing =>
        {
            var world = new SceneObject("World", thing) { LocalScale = new(scale), LocalPosition = new(0, -0.16f, -60 * scale) };
            Worlds.Build(world, stage);
            var sky = new SceneObject("Sky", world) { LocalScale = new(1, 0.26f, 1) };         // low, as little of it is seen from so far away
            WaterLight.Build(sky, stage);
            sky.Find("Clouds")!.SetActive(false);
            var sea = new SceneObject("Sea", world).AddComponent<MeshRenderer>();
            sea.Shape = Sea.Value;
            sea.Material = Calm;
        }, size, size, 1, up: 7);
        if (front == null) return null;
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

    /// <summary>The painter for the background and the frame of an item's slot, whose names end in the rarity; otherwise null.</summary>
    static Func<float, float, (Rgb Colour, float Alpha)>? ColouredOf(string name)
    {
        int rarity = name.Length > 0 && char.IsAsciiDigit(name[^1]) ? name[^1] - '0' : 0;
        return name[..^Math.Min(1, name.Length)] switch
        {
            "bg_" => (x, y) => Honours.Ground(rarity, x, y),
            "frame_" => (x, y) => Honours.Frame(rarity, x, y),
            _ => null
        };
    }

    static Pixels Fill(Func<float, float, (Rgb Colour, float Alpha)> at, int size)
    {
        var pixels = new Pixels(size, size);
        Parallel.For(0, size, y =>
        {
            for (int x = 0; x < size; x++)
            {
                var (colour, alpha) = at((x + 0.5f) * 2 / size - 1, (y + 0.5f) * 2 / size - 1);
                pixels.Over(x, y, colour.ToColor(), alpha);
            }
        });
        return pixels;
    }

    /// <summary>
    /// Lays a soft shadow behind a picture, and a white rim if it is wanted. Gives null for null, for a picture that isn't ready yet.
    /// </summary>
    [return: NotNullIfNotNull(nameof(front))]
    public static Pixels? Backed(Pixels? front, bool rim)
    {
        if (front == null) return null;
        int size = front.Width;
        float reach = rim ? MathF.Max(2, size * 0.045f) : 0, soft = size * 0.05f, down = soft * 0.7f;
        int radius = (int)MathF.Ceiling(reach + soft + 1);
        float[] gaps = Gaps(front, radius);
        var back = new Pixels(size, size);
        Parallel.For(0, size, y =>
        {
            for (int x = 0; x < size; x++)
            {
                int at = y * size + x, above = (int)MathF.Floor(y - down);
                float gap = gaps[at], low = y - down - above;        // the shadow lies a little lower
                float gapAbove = Gap(x, above) * (1 - low) + Gap(x, above + 1) * low;
                back.Over(x, y, new Color(10, 35, 80, 255), 0.35f * Math.Clamp(1 - (gapAbove - reach) / soft, 0, 1));
                if (rim) back.Over(x, y, Color.White, reach + 0.5f - gap);
                at *= 4;
                float under = 1 - front.Data[at + 3] / 255f;
                for (int channel = at; channel < at + 4; channel++) back.Data[channel] = (byte)(front.Data[channel] + back.Data[channel] * under);
            }
        });
        return back;

        float Gap(int x, int y) => y < 0 ? gaps[x] - y : gaps[y * size + x];
    }

    /// <summary>
    /// How far each pixel is from what the picture shows, up to the radius. To be quick, only the pixels at its edge are compared with those around
    /// them.
    /// </summary>
    static float[] Gaps(Pixels front, int radius)
    {
        int size = front.Width, side = 2 * radius + 1;
        float[] far = new float[side * side];
        for (int i = 0; i < far.Length; i++)
            far[i] = MathF.Sqrt((i % side - radius) * (i % side - radius) + (i / side - radius) * (i / side - radius));
        float[] gaps = new float[size * size];
        for (int i = 0; i < gaps.Length; i++) gaps[i] = Cover(i) == 255 ? 0 : radius;
        const int bands = 8;                                         // the picture's strips, each worked out by one thread
        Parallel.For(0, bands, band =>
        {
            int top = size * band / bands, bottom = size * (band + 1) / bands;
            for (int y = Math.Max(0, top - radius); y < Math.Min(size, bottom + radius); y++)
                for (int x = 0; x < size; x++)
                {
                    int at = y * size + x, cover = Cover(at);
                    if (cover < 13) continue;                        // too faint to be seen
                    bool hasNeighbours = x > 0 && x < size - 1 && y > 0 && y < size - 1;
                    if (hasNeighbours && (Cover(at - 1) & Cover(at + 1) & Cover(at - size) & Cover(at + size)) == 255) continue;
                    int left = Math.Max(0, x - radius), right = Math.Min(size - 1, x + radius);
                    for (int j = Math.Max(top, y - radius); j <= Math.Min(bottom - 1, y + radius); j++)
                        for (int i = left, from = (j - y + radius) * side - x + radius; i <= right; i++)
                            gaps[j * size + i] = MathF.Min(gaps[j * size + i], far[from + i] + 1 - cover / 255f);
                }
        });
        return gaps;

        int Cover(int pixel) => front.Data[pixel * 4 + 3];
    }
}
