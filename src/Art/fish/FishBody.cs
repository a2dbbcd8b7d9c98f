using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Models a fish from its look: 1 unit long, its head towards +z, its back up. Places along the body are given by t, from 0 at the snout to 1 at
/// the root of the tail fin.
/// </summary>
public sealed class FishBody
{
    readonly FishLook _look;
    readonly FishShape _shape;
    readonly float _length;

    public FishBody(FishLook look)
    {
        _look = look;
        _shape = look.Shape;
        _length = 1 - _shape.Tail;
    }

    // ---- measures of the body at t: how far it reaches above and below the middle, and to each side ----

    // Rounds off the head.
    float Round(float t) => t >= _shape.Nose ? 1 : MathF.Sqrt(MathF.Max(0, 1 - (1 - t / _shape.Nose) * (1 - t / _shape.Nose)));
    public float Z(float t) => 0.5f - t * _length;
    public float Above(float t) => MathF.Max(0.002f, Curve(_shape.Above, t) * _look.Tall * Round(t));
    public float Below(float t) => MathF.Max(0.002f, Curve(_shape.Below, t) * _look.Tall * Round(t));
    public float Width(float t) => MathF.Max(0.002f, Curve(_shape.Width, t) * _look.Wide * Round(t));

    /// <summary>
    /// A point of the skin. `height` goes from -1, the belly, to 1, the back; `side` is -1 for the left and 1 for the right. With `outwards` above
    /// 1 the point lies a little outside, below 1 inside.
    /// </summary>
    public Vector3 On(float t, float height, float side, float outwards = 1)
    {
        float y = height > 0 ? Above(t) * height : Below(t) * height;
        return new Vector3(side * Width(t) * MathF.Pow(MathF.Max(0, 1 - height * height), 0.55f) * outwards, y * outwards, Z(t));
    }

    /// <summary>The middle of the back, or a point `above` it.</summary>
    public Vector3 Top(float t, float above = 0) => new(0, Above(t) + above, Z(t));

    public Vector3 MouthPoint => new(0, -Below(0.03f) * 0.3f, 0.5f);

    /// <summary>`detail` below 1 makes the simpler model for fish that are far away.</summary>
    public Shape Build(float detail = 1)
    {
        var clay = new Clay(0.95f * detail, unit: 4);
        if (_look.Body is { } body)
        {
            body(_look, clay);
            _look.Extra?.Invoke(this, clay);
            return clay.Build();
        }
        Skin(clay, detail);
        Fins(clay);
        TailFin(clay);
        Face(clay);
        _look.Extra?.Invoke(this, clay);
        return clay.Build();
    }

    void Skin(Clay clay, float detail)
    {
        int rings = (int)(26 * detail), around = (int)(20 * detail);
        static float Along(float u) => u * (0.45f + 0.55f * u);      // rings closer together at the head, which is rounder
        clay.Surface(rings, around, (u, v) => Ring(Along(u), v), (_, _) => Rgb.White, new Vector3(0, 0, 0.2f),
            uv: (u, v) => FishSkin.BodyUv(Along(u), v));
        // Closes the body behind, where one would see through it beside the tail fin. It has the colour of that fin's root.
        clay.Surface(1, around, (u, v) => Ring(1, v) * V(u, u, 1), (_, _) => TailRoot, default(Vector3));

        Vector3 Ring(float t, float v)
        {
            if (t == 0) return V(0, 0, Z(0));                        // closes the tip of the snout
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            return new Vector3(Width(t) * sin * (1 - 0.13f * cos * cos), cos > 0 ? Above(t) * cos : Below(t) * cos, Z(t));
        }
    }

    // ---- fins ----

    bool IsWhale => _look.Tail == Tail.Fluke;

    /// <summary>
    /// A fin between a curve on the body and a free edge, both given for 0 to 1. `loose` tells how much the edge waves, `grown` is the colour at
    /// the root.
    /// </summary>
    void Fin(Clay clay, Func<float, Vector3> root, Func<float, Vector3> edge, int steps = 9, float loose = 0.6f, Rgb? grown = null)
    {
        Rgb fin = _look.Fins, deep = grown ?? Rgb.Mix(fin, _look.Back, 0.4f), light = Rgb.Mix(fin, Rgb.White, 0.45f);
        const float e = 0.02f;
        clay.Net(steps + 1, 3, (i, j) =>
        {
            float u = i / (float)steps, v = j / 2f;
            Vector3 P(float s) => Vector3.Lerp(root(s), edge(s), v);
            var along = P(MathF.Min(1, u + e)) - P(MathF.Max(0, u - e));
            var n = Vector3.Cross(along, edge(u) - root(u));
            if (n.LengthSquared() < 1e-14f) n = Vector3.UnitX;
            n = Vector3.Normalize(n);
            // Folded, or the whole fin would shine white at once. Whales have smoother ones.
            if (along.LengthSquared() > 1e-14f) n += Vector3.Normalize(along) * (i % 2 - 0.5f) * (IsWhale ? 0.6f : 1.7f);
            n = new Vector3(n.X, MathF.Abs(n.Y) + 0.35f, n.Z);       // lit from above on both sides, as light shines through a fin
            var colour = v < 0.5f ? Rgb.Mix(deep, fin, v * 2) : Rgb.Mix(fin, light, v * 2 - 1);
            return new Clay.Corner(P(u), n, Rgb.Mix(colour, deep, i % 2 * 0.22f), default, v * loose);
        }, sheet: true);
    }

    void Fins(Clay clay)
    {
        if (_shape.IsFlat)                                           // a flatfish has one long fin on each side
        {
            foreach (int side in new[] { -1, 1 })
            {
                Vector3 Beside(float u, float far) => V(side * (Width(0.15f + 0.8f * u) + far), 0, Z(0.15f + 0.8f * u));
                Fin(clay, u => Beside(u, -0.008f), u => Beside(u, 0.075f * MathF.Pow(Bow(u * 0.94f + 0.03f), 0.6f)) - V(0, 0, 0.03f), 22, 1);
            }
            return;
        }
        float size = _look.FinSize * (0.05f + 0.28f * _shape.Above.Max() * _look.Tall);
        switch (_look.BackFin)
        {
            case BackFin.Low:
                Back(0.38f, 0.75f, u => size * 0.6f * Bow(u), 0.4f);
                break;
            case BackFin.Arch:
                Back(0.28f, 0.84f, u => size * 1.15f * MathF.Pow(Bow(u * 0.85f + 0.1f), 0.7f) * (1.1f - 0.5f * u), 0.5f);
                break;
            case BackFin.Spiky:
                Back(0.26f, 0.84f, u => size * 1.3f * MathF.Pow(Bow(u * 0.85f + 0.1f), 0.6f) * (1.1f - 0.5f * u)
                    * (0.72f + 0.28f * MathF.Abs(MathF.Cos(u * 9 * MathF.PI))), 0.5f, 18);
                break;
            case BackFin.Sail:
                Back(0.2f, 0.72f, u => size * 2.1f * MathF.Pow(Bow(u * 0.8f + 0.12f), 0.6f)
                    * (0.88f + 0.12f * MathF.Abs(MathF.Cos(u * 7 * MathF.PI))), 0.3f, 14);
                break;
            case BackFin.Twin:
                Back(0.28f, 0.48f, u => size * 1.2f * Bow(u * 0.8f + 0.12f), 0.6f);
                Back(0.56f, 0.78f, u => size * 0.9f * Bow(u * 0.8f + 0.12f), 0.6f);
                break;
            case BackFin.Triangle:
                Back(0.36f, 0.55f, u => size * 2.1f
                    * (u < 0.55f ? MathF.Pow(u / 0.55f, 0.8f) : 1 - MathF.Pow((u - 0.55f) / 0.45f, 2.5f) * 0.97f), 0.62f);
                break;
            case BackFin.Ribbon:
                Back(0.16f, 0.99f, u => size * 0.9f * MathF.Pow(Bow(u * 0.96f + 0.02f), 0.35f), 0.25f, 16);
                break;
            case BackFin.Flame:
                Back(0.2f, 0.84f, u => size * 2.2f * MathF.Pow(Bow(u * 0.85f + 0.1f), 0.8f)
                    * (0.55f + 0.45f * MathF.Abs(MathF.Sin(u * 3.5f * MathF.PI + 0.5f))), 0.8f, 18);
                break;
        }

        // the fin below, towards the tail, which whales lack
        float belly = _look.BackFin is BackFin.Ribbon ? 0.45f : 0.64f;
        if (!IsWhale) Fin(clay, u => At(belly + 0.22f * u, -0.93f),
            u => At(belly + 0.22f * u, -0.93f) + V(0, -0.8f, -0.7f) * (size * 0.8f * Bow(u * 0.8f + 0.15f)));
        foreach (int side in new[] { -1, 1 })
        {
            // the fins at the chest, with which it can wave, and smaller ones at the belly; a whale has long flippers instead
            float arm = _look.FinSize * (0.085f + 0.22f * MathF.Sqrt(_shape.Width.Max() * _look.Wide * _shape.Below.Max() * _look.Tall));
            if (IsWhale) arm *= 1.7f;
            Vector3 shoulder = On(0.34f, -0.28f, side, 0.97f), back = Vector3.Normalize(V(side * 0.42f, -0.28f, -1)),
                up = Vector3.Normalize(V(side * 0.3f, 1, -0.1f));
            Fin(clay, u => shoulder + up * (0.16f * arm * (u * 2 - 1)),
                u => shoulder + back * (arm * (0.62f + 0.38f * Bow(u * 0.8f + 0.2f))) + up * (arm * 0.52f * (u * 2 - 1)), 8, 1.4f);
            if (IsWhale) continue;
            Vector3 hip = On(0.4f, -0.86f, side * 0.5f), down = Vector3.Normalize(V(side * 0.35f, -0.8f, -0.75f));
            Fin(clay, u => hip + V(0, 0, -0.3f * arm * u),
                u => hip + down * (arm * 0.72f * (0.55f + 0.45f * Bow(u * 0.9f + 0.25f))) + V(0, 0.1f, -0.52f) * (arm * u), 6, 1);
        }

        Vector3 At(float t, float height) => new(0, height > 0 ? Above(t) * height : Below(t) * height, Z(t));
        void Back(float from, float to, Func<float, float> high, float lean, int steps = 10) =>
            Fin(clay, u => At(from + (to - from) * u, 0.94f), u => At(from + (to - from) * u, 0.94f) + V(0, 1, -lean) * high(u), steps);
    }

    /// <summary>Climbs from 0 to 1 and back as u goes from 0 to 1: the outline of a simple fin.</summary>
    static float Bow(float u) => MathF.Sin(MathF.PI * Math.Clamp(u, 0, 1));

    Rgb TailRoot => Rgb.Mix(_look.Side, _look.Back, 0.5f);

    void TailFin(Clay clay)
    {
        float root = (Above(1) + Below(1)) * 0.42f,
            tall = (0.07f + (_shape.Above.Max() + _shape.Below.Max()) * _look.Tall * 0.36f) * (0.7f + 0.3f * _look.FinSize),
            reach = _shape.Tail;
        if (IsWhale)                                                 // a whale's tail lies flat, but is lifted, so that one sees it from beside
        {
            Fin(clay, u => V((u * 2 - 1) * root, 0, Z(0.985f)), u =>
            {
                float y = u * 2 - 1, far = MathF.Abs(y);
                return V(y * tall * 1.3f, reach * (0.1f + 0.85f * far * far), Z(1) - reach * (0.4f + 0.6f * MathF.Pow(far, 0.8f)));
            }, 14, 0.3f);
            return;
        }
        Fin(clay, u => V(0, (u * 2 - 1) * root, Z(0.985f)), u =>
        {
            float y = u * 2 - 1, far = MathF.Abs(y);
            var (back, high) = _look.Tail switch
            {
                Tail.Fork => (0.5f + 0.5f * MathF.Pow(far, 1.3f), 1f),
                Tail.Crescent => (0.25f + 0.75f * MathF.Pow(far, 1.8f), 1.15f),
                Tail.Shark => (0.3f + (y > 0 ? 0.75f : 0.35f) * MathF.Pow(far, 1.6f), y > 0 ? 1.25f : 0.7f),
                Tail.Round => (1 - 0.28f * y * y, 0.8f),
                Tail.Point => (1 - 0.85f * far, 0.35f),
                _ => (0.95f - 0.1f * MathF.Abs(MathF.Sin(y * 7)), 1.1f),
            };
            return V(0, y * tall * high, Z(1) - reach * back);
        }, 14, 0.3f, TailRoot);
    }

    // ---- face ----

    void Face(Clay clay)
    {
        float t = _shape.EyeAt, r = _shape.Eye * _look.Eye;
        foreach (int side in new[] { -1, 1 })
        {
            if (_shape.IsFlat)
            {
                EyeBall(clay, new Vector3(side * 0.062f, Above(t) * 0.8f, Z(t)), Vector3.Normalize(new Vector3(side * 0.15f, 1, 0.6f)), r);
                continue;
            }
            var at = On(t, 0.3f, side, 0.93f);
            var look = Vector3.Normalize(new Vector3(side, 0.12f, 0.42f));           // a little ahead, so that both eyes are seen from the front
            EyeBall(clay, at, look, r);
        }
        DrawMouth(clay);
    }

    /// <summary>A ball whose front half shows the eye from the fish's texture, and looks in the direction `look`.</summary>
    public static void EyeBall(Clay clay, Vector3 at, Vector3 look, float r)
    {
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, look));
        var up = Vector3.Cross(look, side);
        float mirror = look.X > 0 ? 1 : -1;                          // the same on both sides: the glint lies towards the tail
        int rows = clay.IsCoarse ? 3 : 5, around = clay.IsCoarse ? 8 : 16;
        clay.Net(rows + 2, around + 1, (i, j) =>
        {
            float far = MathF.Min(1, i / (float)rows);
            var (sinA, cosA) = MathF.SinCos(i > rows ? MathF.PI : far * MathF.PI / 2 * 1.15f);       // the last row closes it behind
            var (sin, cos) = MathF.SinCos(j / (float)around * MathF.Tau);
            var n = look * cosA + (side * cos + up * sin) * sinA;
            return new Clay.Corner(at + (look * (cosA * 0.62f) + (side * cos + up * sin) * sinA) * r,
                n, Rgb.White, FishSkin.EyeUv(cos * far * mirror, sin * far));
        });
    }

    // How far below the middle a closed mouth lies, as a part of the head's depth, and how far back a grin reaches, as a part of the body's length.
    const float MouthDepth = 0.36f, GrinLength = 0.17f;

    /// <summary>The t at which the snout, from its tip back, first reaches so far below the middle.</summary>
    float FrontAt(float depth)
    {
        float t = 0.002f;
        while (t < 0.3f && Below(t) * 0.97f < depth) t += 0.002f;
        return t;
    }

    /// <summary>The line of a closed mouth, which is painted on the skin.</summary>
    public Mark MouthLine()
    {
        if (_look.Mouth is Mouth.Open or Mouth.Yawn or Mouth.Lips) return (_, _) => 0;
        if (_shape.IsFlat) return SmileAbove;
        float depth = Below(0.1f), middle = depth * MouthDepth, front = FrontAt(middle),
            rise = _look.Mouth switch { Mouth.Frown => -0.3f, Mouth.Grin => 0.12f, _ => 0.34f };
        float length = _look.Mouth switch { Mouth.Grin => GrinLength, Mouth.Small => 0.06f, _ => _shape == FishShapes.Whale ? 0.2f : 0.16f },
            thick = MathF.Min(0.007f + 0.022f * depth, 0.13f * depth);
        return (t, height) =>
        {
            float s = (t - front) / length;
            if (s is < -0.1f or > 1.1f) return 0;
            float line = -middle + depth * rise * s * s * (s > 0 ? s : 0), y = height > 0 ? Above(t) * height : Below(t) * height;
            return Maths.Smooth(thick, thick * 0.55f, MathF.Abs(y - line)) * Maths.Smooth(1.05f, 0.97f, s);
        };
    }

    // A flatfish smiles between its eyes and its snout, where one sees it from above.
    float SmileAbove(float t, float height)
    {
        const float half = 0.06f, thick = 0.008f;
        float x = Width(t) * MathF.Sqrt(MathF.Max(0, 1 - height * height));
        if (height < 0 || x > half) return 0;
        return Maths.Smooth(thick, thick * 0.55f, MathF.Abs(t - 0.05f - 9 * x * x) * _length) * Maths.Smooth(half, half * 0.93f, x);
    }

    void DrawMouth(Clay clay)
    {
        Rgb lip = Rgb.Mix(_look.Side, 0xff8a80, 0.45f), inside = 0x5c1a2c, tongue = 0xe8707c;
        float size = Math.Clamp((Width(0.08f) + Below(0.08f)) * 0.13f, 0.012f, 0.024f);
        switch (_look.Mouth)
        {
            case Mouth.Open or Mouth.Yawn:
                float open = size * (_look.Mouth == Mouth.Yawn ? 2.3f : 1.5f), y = -Below(0.03f) * 0.35f, z = Z(0.004f);
                clay.Tube(lip, open * 0.3f, open * 0.3f, Circle(0, y, z, open * 0.8f, 14))
                    .Ball(0, y, z - open * 0.1f, open * 0.75f, open * 0.75f, open * 0.2f, inside, 10)
                    .Ball(0, y - open * 0.35f, z + open * 0.05f, open * 0.42f, open * 0.28f, open * 0.12f, tongue, 8);
                break;
            case Mouth.Lips:
                clay.Tube(lip, size, size, Line(0.06f, -0.12f, -0.05f)).Tube(lip, size * 1.1f, size * 1.1f, Line(0.06f, -0.42f, 0.1f));
                break;
            case Mouth.Grin:
                var gap = Line(GrinLength, -MouthDepth, 0.1f);
                for (int k = 1; k + 1 < gap.Length; k++)
                    if (k != gap.Length / 2) clay.Tube(Rgb.White, size * 0.5f, size * 0.08f, gap[k], gap[k] - V(0, size * 1.5f));
                break;
        }

        // A path from one corner of the mouth round the snout to the other. `back` is how far the corners lie behind the tip; `height` and `up`,
        // how high the mouth lies and its corners rise, are parts of the head's depth.
        Vector3[] Line(float back, float height, float up)
        {
            float depth = Below(0.1f), middle = depth * height, front = FrontAt(-middle);
            return [.. Enumerable.Range(-6, 13).Select(k => k / 6f).Select(s =>
            {
                float t = front + back * MathF.Pow(MathF.Abs(s), 1.7f), y = middle + depth * up * (s * s * s * s - 0.35f * s * s);
                return On(t, Math.Clamp(y / (y > 0 ? Above(t) : Below(t)), -0.97f, 0.9f), MathF.Sign(s), 1.004f);
            })];
        }
    }
}
