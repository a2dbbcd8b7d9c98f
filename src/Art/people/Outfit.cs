using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// One set of clothes: a top, trousers and shoes in these colours, and what is special about them. Lengths are parts of the arm or leg, widths are
/// factors of its thickness.
/// </summary>
sealed record Outfit(Rgb Top, Rgb Trousers, Rgb Shoes)
{
    /// <summary>
    /// The pattern of the top. The function gets a place on it, and gives the colour: around the body -1 (back) over 0 (front) to 1 (back again),
    /// and from 0 at the hem to 1 at the neck.
    /// </summary>
    public Func<float, float, Rgb>? Cloth { get; init; }
    /// <summary>The pattern of the sleeves, from 0 at the shoulder to 1 at the cuff.</summary>
    public Func<float, Rgb>? SleeveCloth { get; init; }
    /// <summary>Whether the sleeves have the pattern of the top, too. Their own colour then only shows in the armpits.</summary>
    public bool PatternedSleeves { get; init; }
    public Rgb? Sleeves { get; init; }
    public Rgb? Cuffs { get; init; }
    public float SleeveLength { get; init; } = 1;
    public float SleeveWidth { get; init; } = 1.25f;
    /// <summary>How far the top reaches down the legs: 0.06 is a jacket, 0.7 a gown.</summary>
    public float Hem { get; init; } = 0.06f;
    /// <summary>How wide the top is at its hem, as a factor of its width at the hips.</summary>
    public float Flare { get; init; } = 1.08f;
    public float TrouserLength { get; init; } = 0.92f;
    public float TrouserWidth { get; init; } = 1.35f;
    /// <summary>How far the boots reach up: 0 is the ankle, 1 the knee.</summary>
    public float BootHeight { get; init; } = 0.45f;
    public Rgb Soles { get; init; } = 0xfff3dc;
    /// <summary>Adds what is sewn on, such as pockets: modelled on the standing body. It moves with the top.</summary>
    public Action<Clay, Tailor>? Extras { get; init; }
}

/// <summary>Makes an outfit to somebody's measure, with the neck, arms, hands and legs that show. The head is made by <see cref="Head"/>.</summary>
sealed class Tailor(PersonLook look, Outfit outfit)
{
    // Pixels: the side of the texture with the cloth's pattern, and the width of the white strip at its left. Parts without a pattern show that
    // strip, as only their corners colour them.
    const int ClothSize = 256, White = 8;

    readonly BodyPlan _plan = look.Plan;

    public BodyPlan Plan => _plan;
    /// <summary>The height of the top's hem, in metres.</summary>
    public float HemY => _plan.Legs * (1 - outfit.Hem) - 0.05f;

    public (Shape, Material) Make()
    {
        var clay = new Clay(0.75f);
        clay.Tied(TieTop, Top);
        foreach (int s in new[] { -1, 1 })
        {
            Arm(clay, s);
            Hand(clay, s);
            Leg(clay, s);
        }
        return (clay.Build(_plan.Bones), new Material(Toon.Clothes) { Texture = Weave(outfit.Cloth ?? ((_, _) => outfit.Top)) });
    }

    /// <summary>Paints the cloth's pattern into a texture, beside the white strip.</summary>
    static Texture Weave(Func<float, float, Rgb> cloth) => new(ClothSize, ClothSize, () =>
    {
        const int points = 4;                                        // asked for in each pixel, so that the edge of a slanting pattern has no steps
        var pixels = new Raylib_cs.Color[ClothSize * ClothSize];
        Painting.Rows(ClothSize, j =>
        {
            for (int i = 0; i < ClothSize; i++)
            {
                var colour = default(Rgb);
                for (int k = 0; k < points; k++)
                    colour = Rgb.Mix(colour, cloth((i - White + (k + 0.5f) / points) / (ClothSize - White) * 2 - 1,
                        1 - (j + (k * 3 % points + 0.5f) / points) / ClothSize), 1f / (k + 1));
                pixels[j * ClothSize + i] = i < White ? Raylib_cs.Color.White : colour.ToColor();
            }
        });
        return pixels;
    });

    /// <summary>A place in that texture: from 0 to 1 around the body, beginning behind, and from 0 at the hem to 1 at the neck.</summary>
    static Vector2 OnCloth(float around, float up) => new((White + 1 + around * (ClothSize - White - 2)) / ClothSize, 1 - up * 0.99f - 0.005f);

    // ---- which part moves with which bones ----

    /// <summary>The top bends at the waist, and what hangs below the hips mostly moves with the legs.</summary>
    Tie TieTop(Vector3 p)
    {
        float waist = _plan[Joint.Chest].Y;
        if (p.Y > _plan.Legs) return new((byte)Joint.Hips, (byte)Joint.Chest, Smooth(waist - 0.10f, waist + 0.06f, p.Y));
        float legs = 0.85f * Smooth(_plan.Legs + 0.02f, _plan.Legs * 0.72f, p.Y), right = Smooth(-0.1f, 0.1f, p.X);
        // A gown follows the knees, too: otherwise the feet come through it when they bend.
        bool isBelowKnees = outfit.Hem > 0.6f && p.Y < _plan[Joint.ShinL].Y;
        return new((byte)Joint.Hips, (byte)(isBelowKnees ? Joint.ShinL : Joint.LegL), legs * (1 - right),
            (byte)(isBelowKnees ? Joint.ShinR : Joint.LegR), legs * right);
    }

    /// <summary>A limb that bends softly at height y: above it moves with one bone, below with the other.</summary>
    static Func<Vector3, Tie> TieBend(Joint upper, Joint lower, float y) => p => new((byte)upper, (byte)lower, Smooth(y + 0.05f, y - 0.05f, p.Y));

    // ---- the parts ----

    /// <summary>
    /// A place on the top: `around` is in degrees from the front, y the height and `lift` the distance from the cloth, both in metres.
    /// </summary>
    public Vector3 On(float around, float y, float lift = 0)
    {
        var (sin, cos) = MathF.SinCos(around * Degree);
        var (across, deep) = Reach(y);
        float belly = _plan.Belly * MathF.Exp(-MathF.Pow((y - _plan.Legs - 0.3f * _plan.Torso) / (0.33f * _plan.Torso), 2)) * MathF.Max(0, cos);
        return V(sin * (across + lift), y, cos * (deep + lift) + belly);
    }

    /// <summary>How far the top is from the middle at that height, to the sides and to the front.</summary>
    (float Across, float Deep) Reach(float y)
    {
        float legs = _plan.Legs, t = (y - legs) / _plan.Torso, girth = _plan.Girth;
        if (t < 0)
        {
            float down = (legs - y) / MathF.Max(0.02f, legs - HemY), wide = girth * (1 + (outfit.Flare - 1) * down + 0.02f);
            return (wide, wide * 0.92f);
        }
        // from the hips over waist, chest and shoulders up to the neck
        float[] across = [1.02f, 1.0f, 1.0f, 0.99f, MathF.Min(1.0f, _plan.Shoulders / girth), 0.66f, 0.40f],
            deep = [0.94f, 0.96f, 0.97f, 0.90f, 0.76f, 0.56f, 0.38f];
        return (girth * Curve(across, t), girth * Curve(deep, t));
    }

    void Top(Clay c)
    {
        float low = HemY, high = _plan.Neck - 0.005f;
        int rows = 10 + (int)(outfit.Hem * 8);
        c.Surface(rows, 28, (u, v) => On(v * 360 - 180, low + (high - low) * u), (_, _) => Rgb.White, V(0, (low + high) / 2, 0),
            sheet: outfit.Hem > 0.2f, uv: (u, v) => OnCloth(v, u));
        c.Tube(look.Skin, 0.062f * _plan.Limbs / 0.07f, 0.06f * _plan.Limbs / 0.07f, V(0, high - 0.05f), V(0, high + 0.05f, 0.01f));
        // what closes the body between the legs
        c.Ball(0, _plan.Legs - 0.03f, 0, _plan.Girth * 0.96f, 0.075f, _plan.Girth * 0.86f, outfit.Trousers, 12);
        outfit.Extras?.Invoke(c, this);
    }

    /// <summary>
    /// A sleeve or a trouser leg along a path: open at its end, with the edge turned in. With `inside` its beginning is closed in that colour, for
    /// one that the player could look into. `uv` gives its place in the cloth's texture for the metres from its beginning, and from 0 to 1 around it.
    /// </summary>
    static void Pipe(Clay c, Func<float, Rgb> colour, Func<float, float> radius, Vector3[] path, Rgb? inside = null,
        Func<float, float, Vector2>? uv = null)
    {
        const int around = 14;
        int first = inside == null ? 0 : 2, last = path.Length - 1;
        float[] down = new float[path.Length];                       // metres from the beginning
        for (int k = 1; k <= last; k++) down[k] = down[k - 1] + Vector3.Distance(path[k - 1], path[k]);
        c.Net(path.Length + 1 + first, around + 1, (i, j) =>
        {
            int k = Math.Clamp(i - first, 0, last);
            var along = Vector3.Normalize(path[Math.Min(k + 1, last)] - path[Math.Max(k - 1, 0)]);
            var side = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ));
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / around);
            var n = side * cos + Vector3.Cross(side, along) * sin;
            float t = k / (float)last, r = radius(t);
            return i < first ? new Clay.Corner(path[0] + n * r * i, -along, inside!.Value)
                : i > last + first ? new Clay.Corner(path[k] + n * r * 0.5f, along, colour(1) * 0.6f)
                : uv != null ? new Clay.Corner(path[k] + n * r, n, Rgb.White, uv(down[k], j / (float)around))
                : new Clay.Corner(path[k] + n * r, n, colour(t));
        });
    }

    /// <summary>A path straight down (or up), from one height to the other.</summary>
    static Vector3[] Down(float x, float from, float to, int steps) =>
        [.. Enumerable.Range(0, steps).Select(i => V(x, from + (to - from) * i / (steps - 1f)))];

    void Arm(Clay c, int s)
    {
        var (arm, fore, hand) = s < 0 ? (Joint.ArmL, Joint.ForeL, Joint.HandL) : (Joint.ArmR, Joint.ForeR, Joint.HandR);
        Vector3 a = _plan[arm], b = _plan[fore], d = _plan[hand];
        float r = _plan.Limbs, wide = r * outfit.SleeveWidth, end = a.Y + (d.Y - a.Y) * outfit.SleeveLength;
        Rgb sleeve = outfit.Sleeves ?? outfit.Top;
        Func<float, Rgb> cloth = outfit.SleeveCloth ?? (_ => sleeve);
        var bend = TieBend(arm, fore, b.Y);
        c.Tied(bend, x =>
        {
            Pipe(x, _ => look.Skin, t => r * (0.84f - 0.3f * t),
                Down(a.X, MathF.Min(a.Y, end + 0.05f), d.Y - 0.01f, outfit.SleeveLength < 1 ? 5 : 2));
            if (outfit.Cuffs is { } cuff)
                Pipe(x, _ => cuff, t => wide * (1.02f + 0.08f * MathF.Sin(t * 3.1f)), Down(a.X, end + 0.045f, end - 0.008f, 3));
        });
        // fills the gap that opens between sleeve and chest when the arm is raised
        c.Tied(_ => new((byte)arm), x => x.Ball(a.X, a.Y, 0, 0.8f * wide, 0.8f * wide, 0.8f * wide, cloth(0), 10));
        // The sleeve comes out of the chest, so that the shoulder stays round whatever the arm does.
        Vector3[] path = [V(a.X * 0.45f, a.Y + 0.012f), V(a.X * 0.8f, a.Y + 0.01f), .. Down(a.X, a.Y - 0.035f, end, 7)];
        c.Tied(p => p.Y > a.Y - 0.15f
            ? new((byte)Joint.Chest, (byte)arm, MathF.Max(Smooth(0.5f, 0.95f, p.X / a.X), Smooth(a.Y - 0.03f, a.Y - 0.15f, p.Y)))
            : bend(p),
            x => Pipe(x, cloth, t => wide * (t < 0.2f ? 0.86f + 0.7f * t : 1) * (1 + 0.06f * MathF.Sin(t * 3.1f)), path, cloth(0),
                outfit.PatternedSleeves ? OnSleeve : null));

        // The cloth from the side of the body, as large as there. Its two halves around the sleeve mirror each other, so that one sees no seam.
        Vector2 OnSleeve(float down, float around) =>
            OnCloth(0.654f + 0.269f * MathF.Abs(2 * around - 1), 0.97f - down / (_plan.Neck - HemY));
    }

    void Hand(Clay c, int s)
    {
        var (hand, fingers) = s < 0 ? (Joint.HandL, Joint.FingersL) : (Joint.HandR, Joint.FingersR);
        var at = _plan[hand];
        float k = _plan.Hands;
        c.Tied(_ => new((byte)(hand)), x => x.Ball(at.X, at.Y - 0.04f * k, 0.004f * k, 0.036f * k, 0.056f * k, 0.056f * k, look.Skin, 12));
        foreach (var (joint, z, length) in new[] { (fingers, -0.012f, 0.05f), (fingers, 0.022f, 0.055f), (fingers + 2, 0, 0.055f) })
        {
            var f = _plan[joint];
            if (joint == fingers) f.Z += (z - 0.005f) * k;
            c.Tied(_ => new((byte)(joint)), x => x.Tube(look.Skin, 0.0235f * k, 0.019f * k, f + V(0, 0.012f * k), f - V(0, length * k)));
        }
        var thumb = _plan[fingers + 4];
        c.Tied(_ => new((byte)(fingers + 4)), x => x.Tube(look.Skin, 0.024f * k, 0.02f * k, thumb, thumb + V(0, -0.055f * k, 0.012f * k)));
    }

    void Leg(Clay c, int s)
    {
        var (leg, shin, foot) = s < 0 ? (Joint.LegL, Joint.ShinL, Joint.FootL) : (Joint.LegR, Joint.ShinR, Joint.FootR);
        Vector3 a = _plan[leg], b = _plan[shin], d = _plan[foot];
        float r = _plan.Limbs, boot = d.Y + (b.Y - d.Y) * outfit.BootHeight, end = MathF.Max(boot - 0.01f, a.Y + (d.Y - a.Y) * outfit.TrouserLength);
        c.Tied(TieBend(leg, shin, b.Y), x =>
        {
            if (end > boot + 0.01f) Pipe(x, _ => look.Skin, t => r * (0.98f - 0.14f * t), Down(a.X, end + 0.03f, boot - 0.01f, 5));
            // narrow at the hips, where they would come through a jacket
            Pipe(x, _ => outfit.Trousers, t => r * (t < 0.2f ? 1.2f : outfit.TrouserWidth + (1.16f - outfit.TrouserWidth) * t),
                Down(a.X, a.Y + 0.04f, end, 7));
            Pipe(x, _ => outfit.Shoes, t => r * (1.36f - 0.2f * t), Down(a.X, boot, d.Y - 0.03f, 4), outfit.Shoes * 0.6f);
            if (outfit.BootHeight > 0.3f)
                Pipe(x, _ => Rgb.Mix(outfit.Shoes, Rgb.White, 0.4f), _ => r * 1.43f,
                    Down(a.X, boot + 0.012f, boot - 0.022f, 2), outfit.Shoes * 0.6f);
        });
        float size = r / 0.072f;
        c.Tied(_ => new((byte)(foot)), x =>
        {
            Round(x, outfit.Shoes, 0, 2.1f, 4, 0.058f * size, V(0.092f, 0.062f, 0.142f) * size);
            Round(x, outfit.Soles, 1, MathF.PI, 3, 0.022f, V(0.096f * size, 0.024f, 0.148f * size));
        });

        // A part of a ball, from one angle to another below its top. It has a rounder outline than a whole ball with so few triangles.
        void Round(Clay x, Rgb colour, float from, float to, int rows, float y, Vector3 radius)
        {
            var middle = V(a.X, y, 0.045f * size);
            x.Surface(rows, 14, (u, v) =>
            {
                var (sin, cos) = MathF.SinCos(from + (to - from) * u);
                return middle + V(sin * MathF.Sin(v * MathF.Tau), cos, sin * MathF.Cos(v * MathF.Tau)) * radius;
            }, (_, _) => colour, middle);
        }
    }
}
