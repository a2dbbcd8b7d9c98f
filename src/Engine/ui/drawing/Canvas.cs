using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Draws widgets as textured rectangles. Clipping cuts the rectangles here instead of using the graphics card's scissor: it nests
/// by itself and never breaks a batch. Only turned rectangles that reach out of the clip need the scissor.
/// </summary>
public sealed class Canvas : IDisposable
{
    /// <summary>
    /// After so much time in a frame no other new picture is begun: the rest follows in the next frames. It may take longer where a page
    /// hides the scene, as nothing moves there that could stutter.
    /// </summary>
    static readonly TimeSpan PaintTime = TimeSpan.FromMilliseconds(4), PaintTimeOfPage = TimeSpan.FromMilliseconds(20);

    readonly Stack<Rectangle> _clips = [];
    readonly Dictionary<(string, int), Stored> _pictures = [];       // by name and side in pixels
    readonly List<(string Name, int Side, int Layer)> _lacking = []; // pictures that the last frame couldn't show yet
    readonly List<(string Name, int Side)> _expected = [];           // pictures that are painted before somebody shows them
    int _layer;                                                      // how many overlays and veils this frame has drawn until now
    Atlas _atlas = new();
    Letters _letters = null!;
    Frames _frames = null!;
    Rectangle _clip;                                                 // pixels
    bool _isCutting;                                                 // the graphics card's scissor cuts off what lies outside of the clip
    float _scale;                                                    // pixels in a unit

    // Letters and frames are painted once, in the size that the widget has without any scaling of its own. This matrix then moves, turns and
    // scales them to where the widget stands in the window. So an animation doesn't fill the atlas with pictures of many sizes.
    Matrix3x2 _place;
    bool _isStraight;                                                // the current widget is neither turned nor mirrored
    bool _isNatural;                                                 // the current widget is neither turned nor mirrored nor scaled
    Vector2 _window;                                                 // the window's size in pixels

    /// <summary>The opacity of the current widget, multiplied with that of all widgets around it.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>How much red, green and blue the current widget shows. It applies to all that is in the widget, too.</summary>
    internal Vector3 Tone { get; set; } = Vector3.One;

    /// <summary>How far from its place the current widget is drawn, in pixels. It applies to all that is in the widget, too.</summary>
    internal Vector2 Offset { get; set; }

    /// <summary>What is drawn from now on lies above all before it.</summary>
    internal void BeginLayer() => _layer++;

    /// <summary>Tints the current widget with all that is in it.</summary>
    internal void Shade(in Paint paint) => Tone *= new Vector3(paint.Top.R, paint.Top.G, paint.Top.B) / 255;

    /// <summary>Draws the current widget with all that is in it beside its place. The distance is in the widget's own units.</summary>
    internal void Shift(Vector2 by, in Matrix3x2 toScreen)
    {
        Offset += Vector2.TransformNormal(by, toScreen);
        Place(toScreen);
    }

    /// <summary>False while pictures that are shown or expected are still to be painted.</summary>
    public bool IsComplete { get; private set; }

    internal void Begin(float scale, int width, int height)
    {
        if (scale != _scale) Clear();                                // the window was resized: nothing fits any more
        _scale = scale;
        _window = new(width, height);
        _clip = new Rectangle(0, 0, width, height);
        Alpha = 1;
        Tone = Vector3.One;
        Offset = Vector2.Zero;
        IsComplete = _expected.Count == 0;
        HidesScene = false;
        _layer = 0;
        _lacking.Clear();
        _atlas.BeginFrame();
        _clips.Clear();                                              // some may be left from a widget that failed in the last frame
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();                               // mirrored widgets are seen from behind
    }

    internal void End()
    {
        Cut(false);
        Rlgl.SetTexture(0);
        Raylib.EndBlendMode();                                       // draws the batch
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Lets something else draw in the middle of the widgets, until Resume.</summary>
    internal static void Pause() => Rlgl.DrawRenderBatchActive();

    internal static void Resume()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
    }

    /// <summary>Forgets all pictures, which then are made anew in their new size.</summary>
    void Clear()
    {
        _atlas.Dispose();
        _atlas = new();
        _pictures.Clear();
        _expected.Clear();
        _letters = new(_atlas);
        _frames = new(_atlas);
    }

    internal void ForgetPictures() => _pictures.Clear();

    public void Dispose() => _atlas.Dispose();

    /// <summary>What is drawn next belongs to a widget that stands there.</summary>
    internal void Place(in Matrix3x2 toScreen)
    {
        Cut(false);
        _place = Matrix3x2.CreateScale(1 / _scale) * toScreen;
        _place.Translation += Offset;
        _isStraight = MathF.Abs(_place.M12) + MathF.Abs(_place.M21) < 1e-4f && _place.M11 > 0 && _place.M22 > 0;
        _isNatural = _isStraight && MathF.Abs(_place.M11 - 1) + MathF.Abs(_place.M22 - 1) < 1e-4f;
        // Whole pixels keep letters and edges sharp.
        if (_isNatural) _place = Matrix3x2.CreateTranslation(MathF.Round(_place.M31), MathF.Round(_place.M32));
    }

    internal void PushClip(in Rectangle box)
    {
        Cut(false);
        _clips.Push(_clip);
        var r = ToWindow(Scaled(box));
        float x = MathF.Max(r.X, _clip.X), y = MathF.Max(r.Y, _clip.Y);
        float right = MathF.Min(r.X + r.Width, _clip.X + _clip.Width), bottom = MathF.Min(r.Y + r.Height, _clip.Y + _clip.Height);
        _clip = new Rectangle(x, y, MathF.Max(0, right - x), MathF.Max(0, bottom - y));
    }

    internal void PopClip()
    {
        Cut(false);
        _clip = _clips.Pop();
    }

    /// <summary>Turns the scissor on or off. What was drawn until then isn't cut.</summary>
    void Cut(bool cuts)
    {
        if (cuts == _isCutting) return;
        _isCutting = cuts;
        if (cuts) Raylib.BeginScissorMode((int)_clip.X, (int)_clip.Y, (int)_clip.Width, (int)_clip.Height);
        else Raylib.EndScissorMode();
    }

    Rectangle Scaled(in Rectangle box) => new(box.X * _scale, box.Y * _scale, box.Width * _scale, box.Height * _scale);

    /// <summary>Where a rectangle of the current widget lies in the window. When it is turned, this is the upright rectangle around it.</summary>
    Rectangle ToWindow(in Rectangle r)
    {
        if (_isStraight) return new(r.X * _place.M11 + _place.M31, r.Y * _place.M22 + _place.M32, r.Width * _place.M11, r.Height * _place.M22);
        var centre = Vector2.Transform(new Vector2(r.X + r.Width / 2, r.Y + r.Height / 2), _place);
        var half = new Vector2(
            MathF.Abs(r.Width * _place.M11) + MathF.Abs(r.Height * _place.M21),
            MathF.Abs(r.Width * _place.M12) + MathF.Abs(r.Height * _place.M22)) / 2;
        return new(centre.X - half.X, centre.Y - half.Y, half.X * 2, half.Y * 2);
    }

    // ---- what widgets draw: boxes in their own units, y down ----

    public void Fill(in Rectangle box, in Paint paint)
    {
        var to = Scaled(box);
        // A veil counts, too, though one can see through it: behind it nobody notices that the scene stands still.
        if (Alpha >= 0.99f && paint.Bottom.A > 90 && !HidesScene)
        {
            var low = Turned(new(to.X, to.Y));
            var high = Turned(new(to.X + to.Width, to.Y + to.Height));
            HidesScene = low.X <= 0 && low.Y <= 0 && high.X >= _window.X && high.Y >= _window.Y;
        }
        // The library's own white pixel. Without a graphics card, a white spot of the atlas would take longer, as its neighbours are mixed in.
        Quad(Rlgl.GetTextureIdDefault(), 1, new(0, 0, 1, 1), to, paint);
    }

    /// <summary>True when something covers the whole window, such as a page or the veil behind a popup.</summary>
    public bool HidesScene { get; internal set; }

    public void Frame(string style, in Rectangle box, in Paint tint, bool flat = false, float? radius = null)
    {
        var to = Scaled(box);
        if (to.Width < 1 || to.Height < 1 || !IsSeen(to)) return;
        var (picture, pad, side, ends) = _frames.Get(style, new Vector2(to.Width, to.Height), _scale, flat, whole: false, radius);
        var (page, from) = picture.Sprite;
        bool exact = MathF.Abs(from.Height - 2 * pad - to.Height) < 1;
        to = new Rectangle(to.X - pad, to.Y - pad, to.Width + 2 * pad, to.Height + 2 * pad);
        side = MathF.Min(side, to.Width / 2);                        // the halves of a circle must not overlap
        // The picture is cut into columns and rows, of which only the middle ones stretch: at sx and sy in the atlas, at dx and dy in the box.
        Span<float> sx = [0, side, from.Width - side, from.Width], dx = [0, side, to.Width - side, to.Width];
        Span<float> sy = exact ? [0, from.Height] : [0, ends, from.Height - ends, from.Height];
        Span<float> dy = exact ? [0, to.Height] : [0, ends, to.Height - ends, to.Height];
        for (int j = 0; j + 1 < sy.Length; j++)
            for (int i = 0; i < 3; i++)
                Quad(new Sprite(page, new(from.X + sx[i], from.Y + sy[j], sx[i + 1] - sx[i], sy[j + 1] - sy[j])),
                    new(to.X + dx[i], to.Y + dy[j], dx[i + 1] - dx[i], dy[j + 1] - dy[j]), tint);
    }

    /// <summary>A part of a round frame, clockwise from the top. Slices are not clipped.</summary>
    public void Slice(string style, in Rectangle box, in Paint tint, float part)
    {
        var to = Scaled(box);
        if (!IsSeen(to)) return;
        var (picture, pad, _, _) = _frames.Get(style, new Vector2(to.Width, to.Height), _scale, flat: false, whole: true);
        var centre = new Vector2(to.X + to.Width / 2, to.Y + to.Height / 2);
        var half = new Vector2(to.Width, to.Height) / 2 + new Vector2(pad);
        var (page, from) = picture.Sprite;
        var source = new Vector2(from.X + from.Width / 2, from.Y + from.Height / 2);
        var sourceHalf = new Vector2(from.Width, from.Height) / 2;
        const int steps = 64;
        int count = (int)MathF.Ceiling(part * steps);
        for (int i = 0; i < count; i++)
        {
            Vector2 a = OnSquare(i / (float)steps), b = OnSquare(MathF.Min(part, (i + 1f) / steps));
            Emit(_atlas.TextureOf(page), Atlas.Side,
                [Turned(centre), Turned(centre + b * half), Turned(centre + a * half), Turned(centre)],
                [source, source + b * sourceHalf, source + a * sourceHalf, source], tint);
        }

        static Vector2 OnSquare(float turn)
        {
            var (s, c) = MathF.SinCos(turn * MathF.Tau);
            return new Vector2(s, -c) / MathF.Max(MathF.Abs(s), MathF.Abs(c));
        }
    }

    /// <summary>
    /// Paints the pictures that the last frame lacked, from its highest layer on: somebody who speaks appears before the page behind, and
    /// a page fills from its top. Pictures that are expected later follow. Call this before the scene is drawn, as a picture of a 3D model
    /// has to wait until the graphics card is ready with all that it got before.
    /// </summary>
    internal void PaintPictures()
    {
        if (_lacking.Count + _expected.Count == 0) return;
        long start = Stopwatch.GetTimestamp();
        foreach (var (name, side) in _lacking
            .OrderByDescending(static picture => picture.Layer)
            .Select(static picture => (picture.Name, picture.Side))
            .Concat(_expected))
        {
            if (!Has(name, side, out _) && PictureBook.TryPaint(name, Math.Min(side, Atlas.Longest)) is { } pixels)
                _pictures[(name, side)] = _atlas.Add(pixels);
            if (Stopwatch.GetElapsedTime(start) > (HidesScene ? PaintTimeOfPage : PaintTime)) break;
        }
        _expected.RemoveAll(picture => Has(picture.Name, picture.Side, out _));
    }

    /// <summary>Has a picture painted before somebody shows it. The size is in units.</summary>
    internal void Expect(string name, Vector2 size)
    {
        int side = SideOf(size * _scale);
        if (side > 0 && !Has(name, side, out _) && !_expected.Contains((name, side))) _expected.Add((name, side));
    }

    bool Has(string name, int side, out Stored picture) => _pictures.TryGetValue((name, side), out picture!) && _atlas.Has(picture);

    /// <summary>All pictures are square: this is the side of the largest one that fits.</summary>
    static int SideOf(Vector2 size) => (int)MathF.Round(MathF.Min(size.X, size.Y));

    /// <summary>Draws a picture as large as fits into the box, in its middle. While it isn't painted yet, its place stays empty.</summary>
    public void Picture(string name, in Rectangle box, in Paint tint)
    {
        var to = Scaled(box);
        if (to.Width < 1 || to.Height < 1 || !IsSeen(to)) return;
        int side = SideOf(new(to.Width, to.Height));
        if (!Has(name, side, out var picture))
        {
            IsComplete = false;
            if (!_lacking.Contains((name, side, _layer))) _lacking.Add((name, side, _layer));
            return;
        }
        Quad(picture.Sprite, new Rectangle(to.X + (to.Width - side) / 2, to.Y + (to.Height - side) / 2, side, side), tint);
    }

    internal void Text(
        TextBlock block, in Rectangle box, Vector2 align, in Paint colour, float bold, float outline, in Paint outlineColour, float drop)
    {
        var to = Scaled(box);
        // Letters and their outline may reach out of the box.
        if (!IsSeen(new Rectangle(to.X - to.Height, to.Y - to.Height, to.Width + 2 * to.Height, 3 * to.Height))) return;
        if (outline > 0)
        {
            if (drop > 0) Pass(block, to, align, outline + bold, drop * _scale, outlineColour, plain: true);
            Pass(block, to, align, outline + bold, 0, outlineColour, plain: true);
        }
        Pass(block, to, align, bold, 0, colour, plain: false);
    }

    /// <summary>Draws all letters once: for the outline or for their faces. Plain ignores the letters' own colours.</summary>
    void Pass(TextBlock block, in Rectangle to, Vector2 align, float grow, float down, in Paint paint, bool plain)
    {
        int size = Math.Max(1, (int)MathF.Round(block.Font * _scale));
        float line = block.Line * _scale;
        // The baseline lies 0.37 of the font's size below a line's middle: so capitals and Hangul stand in the middle.
        float top = to.Y + (to.Height - block.Height * _scale) * (1 - align.Y) + block.Font * 0.37f * _scale + down;
        foreach (var letter in block.Letters)
        {
            if (letter.Code == ' ') continue;
            var (picture, offset) = _letters.Get(block.Face, letter.Code, size, grow * _scale);
            if (picture == null) continue;
            float x = to.X + (to.Width - block.Widths[letter.Line] * _scale) * align.X + letter.X * _scale;
            var at = new Vector2(x, top + line * (letter.Line + 0.5f)) + offset;
            if (_isNatural) at = new Vector2(MathF.Round(at.X), MathF.Round(at.Y));
            Quad(picture.Sprite, new Rectangle(at.X, at.Y, picture.Sprite.Source.Width, picture.Sprite.Source.Height),
                plain ? paint : letter.Colour ?? paint);
        }
    }

    // ---- rectangles ----

    bool IsSeen(in Rectangle box)
    {
        var r = ToWindow(box);
        return r.X < _clip.X + _clip.Width && r.X + r.Width > _clip.X && r.Y < _clip.Y + _clip.Height && r.Y + r.Height > _clip.Y;
    }

    Vector2 Turned(Vector2 point) => Vector2.Transform(point, _place);

    void Quad(in Sprite sprite, in Rectangle box, in Paint paint) =>
        Quad(_atlas.TextureOf(sprite.Page), Atlas.Side, sprite.Source, box, paint);

    /// <summary>Draws a part of a texture into a box of the current widget, and cuts off what lies outside of the clip.</summary>
    void Quad(uint texture, float side, in Rectangle from, in Rectangle box, in Paint paint)
    {
        var to = ToWindow(box);
        float left = MathF.Max(to.X, _clip.X), top = MathF.Max(to.Y, _clip.Y);
        float right = MathF.Min(to.X + to.Width, _clip.X + _clip.Width), bottom = MathF.Min(to.Y + to.Height, _clip.Y + _clip.Height);
        if (left >= right || top >= bottom) return;
        if (!_isStraight)
        {
            if (_clips.Count > 0 && (left > to.X || top > to.Y || right < to.X + to.Width || bottom < to.Y + to.Height)) Cut(true);
            Emit(texture, side,
                [
                    Turned(new(box.X, box.Y)),
                    Turned(new(box.X, box.Y + box.Height)),
                    Turned(new(box.X + box.Width, box.Y + box.Height)),
                    Turned(new(box.X + box.Width, box.Y))
                ],
                [
                    new(from.X, from.Y),
                    new(from.X, from.Y + from.Height),
                    new(from.X + from.Width, from.Y + from.Height),
                    new(from.X + from.Width, from.Y)
                ], paint);
            return;
        }
        float kx = from.Width / to.Width, ky = from.Height / to.Height;
        float u0 = from.X + (left - to.X) * kx, u1 = from.X + (right - to.X) * kx;
        float v0 = from.Y + (top - to.Y) * ky, v1 = from.Y + (bottom - to.Y) * ky;
        Emit(texture, side,
            [new(left, top), new(left, bottom), new(right, bottom), new(right, top)],
            [new(u0, v0), new(u0, v1), new(u1, v1), new(u1, v0)], paint);
    }

    /// <summary>Fills the box with a texture of its own. Render textures stand upside down; say upright for the others.</summary>
    internal void Texture(Texture2D texture, in Rectangle box, bool upright = false) =>
        Quad(texture.Id, 1, upright ? new(0, 0, 1, 1) : new(0, 1, 1, -1), Scaled(box), Paint.White);

    /// <summary>
    /// Draws a part of a texture between four corners of the window. Both lists go from the upper left one to the lower left, lower right and
    /// upper right. The side is the texture's when uv counts its pixels, and 1 when uv goes from 0 to 1.
    /// </summary>
    void Emit(uint texture, float side, ReadOnlySpan<Vector2> at, ReadOnlySpan<Vector2> uv, in Paint paint)
    {
        Rlgl.SetTexture(texture);
        Rlgl.Begin(DrawMode.Quads);
        for (int i = 0; i < 4; i++)
        {
            var c = i is 0 or 3 ? paint.Top : paint.Bottom;
            float a = c.A / 255f * Alpha;
            Rlgl.Color4ub((byte)(c.R * a * Tone.X), (byte)(c.G * a * Tone.Y), (byte)(c.B * a * Tone.Z), (byte)(255 * a));
            Rlgl.TexCoord2f(uv[i].X / side, uv[i].Y / side);
            Rlgl.Vertex2f(at[i].X, at[i].Y);
        }
        Rlgl.End();
    }
}
