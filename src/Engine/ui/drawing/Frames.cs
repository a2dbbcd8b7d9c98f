using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Paints each frame style into the atlas, once for each height. When a frame is drawn only its middle column is stretched, and in
/// frames taller than TallestExact also the middle row.
/// </summary>
sealed class Frames(Atlas atlas)
{
    const float TallestExact = 220;                                  // units

    /// <summary>
    /// A painted frame. All in pixels: how far its shadow reaches out of the box, and how many columns and rows at each end must not be stretched.
    /// </summary>
    public readonly record struct Baked(Stored Picture, float Pad, float Side, float Ends);

    readonly Dictionary<(string, int, int, int, bool), Baked> _baked = [];

    /// <summary>
    /// The picture of a frame for a box of that size in pixels. Flat is the look of a pressed button. Whole has the full width painted, for
    /// frames that can't be stretched. Own is a radius in place of the style's.
    /// </summary>
    public Baked Get(string name, Vector2 size, float scale, bool flat, bool whole, float? own = null)
    {
        var style = Styles.Current.Frames.GetValueOrDefault(name) ?? throw new ArgumentException($"no frame '{name}'");
        int radius = (int)MathF.Round(MathF.Min((own ?? style.Radius) * scale, MathF.Min(size.X, size.Y) / 2));
        // At least twice the radius, or large circles would get corners.
        int height = (int)MathF.Round(MathF.Min(size.Y, MathF.Max(TallestExact * scale, 2 * radius)));
        int width = whole ? (int)MathF.Round(size.X) : 2 * (radius + 2);
        var key = (name, height, radius, width, flat);
        return _baked.TryGetValue(key, out var baked) && atlas.Has(baked.Picture)
            ? baked
            : _baked[key] = Bake(style, width, height, radius, scale, flat);
    }

    Baked Bake(FrameStyle style, int width, int height, float radius, float scale, bool flat)
    {
        float shadow = flat ? 0 : style.Shadow * scale, rim = style.Rim * scale, lip = style.Lip * scale * (flat ? 0.4f : 1);
        int pad = (int)MathF.Ceiling(shadow * 2) + 1;
        var pixels = new Pixels(width + 2 * pad, height + 2 * pad);
        bool isHollow = style.Face is { Top.A: 0, Bottom.A: 0 };

        // The frame consists of these shapes, which lie over one another.
        var whole = new RoundBox(0, 0, width, height, radius);
        var shadowArea = whole with { Top = shadow * 0.9f, Bottom = height + shadow * 0.3f };
        var body = new RoundBox(rim, rim, width - rim, height - rim, radius - rim);
        var face = body with { Bottom = height - rim - lip };
        float faceHeight = height - 2 * rim - lip;
        float inset = rim + 2.5f * scale, half = rim + faceHeight * 0.48f;
        var gloss = new RoundBox(inset, inset, width - inset, half, MathF.Min(radius - inset, half / 2));
        // The bright line along the upper edge is what the face has above belowLine. The shade in a well is what the body has above belowWell.
        var belowLine = body with { Top = rim + 2 * scale, Bottom = height };
        var belowWell = body with { Top = rim + 5 * scale, Bottom = height + 8 * scale };

        Parallel.For(0, pixels.Height, y =>
        {
            for (int x = 0; x < pixels.Width; x++)
            {
                var p = new Vector2(x - pad + 0.5f, y - pad + 0.5f);
                float t = Math.Clamp(p.Y / height, 0, 1);
                if (shadow > 0)
                {
                    float soft = Cover(0.5f - shadowArea.Distance(p) / (shadow * 1.6f));
                    pixels.Over(x, y, style.ShadowColour.Top, soft * soft);
                }
                // How much of the pixel lies within each shape: 0.5 is the edge.
                float inWhole = 0.5f - whole.Distance(p), inBody = 0.5f - body.Distance(p), inFace = 0.5f - face.Distance(p);
                if (style.Around.Top.A > 0 && p.X > 0 && p.Y > 0 && p.X < width && p.Y < height) pixels.Over(x, y, style.Around.Top, 1 - inWhole);
                if (rim > 0) pixels.Over(x, y, Mix(style.RimColour, t), isHollow ? MathF.Min(inWhole, 1 - inBody) : inWhole);
                if (inBody <= 0) continue;
                if (lip > 0) pixels.Over(x, y, Mix(style.LipColour, t), inBody);
                pixels.Over(x, y, Mix(style.Face, Math.Clamp((p.Y - rim) / faceHeight, 0, 1)), inFace);
                if (style.Shine > 0)
                {
                    float inGloss = Cover(MathF.Min(inFace, 0.5f - gloss.Distance(p)));
                    pixels.Over(x, y, Color.White, inGloss * style.Shine * (1.3f - 0.8f * p.Y / half));
                    float inLine = Cover(MathF.Min(inFace, 0.5f + belowLine.Distance(p)));
                    pixels.Over(x, y, Color.White, inLine * MathF.Min(1, style.Shine * 2.5f));
                }
                if (style.Well > 0)
                {
                    float inShade = Cover(MathF.Min(inBody, 0.5f + belowWell.Distance(p) / (5 * scale)));
                    pixels.Over(x, y, Color.Black, inShade * style.Well);
                }
            }
        });
        return new Baked(atlas.Add(pixels), pad, pad + radius + 1, pad + height / 2 - 1);
    }

    static float Cover(float depth) => Math.Clamp(depth, 0, 1);

    static Color Mix(Paint paint, float t) => Raylib.ColorLerp(paint.Top, paint.Bottom, t);

    /// <summary>A rectangle with round corners.</summary>
    readonly record struct RoundBox(float Left, float Top, float Right, float Bottom, float Radius)
    {
        /// <summary>The distance from the edge: negative inside.</summary>
        public float Distance(Vector2 p)
        {
            var half = new Vector2(Right - Left, Bottom - Top) / 2;
            float radius = Math.Clamp(Radius, 0, MathF.Max(0, MathF.Min(half.X, half.Y)));
            var q = Vector2.Abs(p - new Vector2(Left, Top) - half) - half + new Vector2(radius);
            return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(0, MathF.Max(q.X, q.Y)) - radius;
        }
    }
}
