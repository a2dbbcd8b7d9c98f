using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A rectangle of an atlas page, in pixels.</summary>
readonly record struct Sprite(int Page, Rectangle Source);

/// <summary>A picture in the atlas. It may have moved since the last frame, or be gone.</summary>
sealed class Stored(Sprite sprite)
{
    internal Sprite Sprite = sprite;
    internal int SeenAt;                                             // the last frame that showed it
    internal bool IsGone;
}

/// <summary>
/// Holds the letters, frames and pictures of the interface on a few large textures, its pages, so that a screen takes only a handful
/// of draw calls. When a page is full the next one is begun. When there are many, the page of which the least is seen makes
/// room: it keeps only what was seen last.
/// </summary>
sealed unsafe class Atlas : IDisposable
{
    public const int Side = 2048;                                    // of a page, in pixels
    public const int Longest = Side - 2 * Gap;                       // the longest side that a picture may have, in pixels
    const int Many = 3;                                              // pages
    const int Gap = 2;                                               // pixels: without them a neighbour shows at the edge of an enlarged picture

    readonly List<(Texture2D Texture, List<Stored> Pictures)> _pages = [];
    int _filled = -1;                                                // the page that is being filled
    int _x, _y, _row;                                                // where its next picture goes, and the height of that row
    int _frame;

    public uint TextureOf(int page) => _pages[page].Texture.Id;

    public void BeginFrame() => _frame++;

    /// <summary>To be asked before drawing a picture, which counts as seen then. False when it is gone and has to be made again.</summary>
    public bool Has(Stored picture)
    {
        picture.SeenAt = _frame;
        return !picture.IsGone;
    }

    public Stored Add(Pixels pixels)
    {
        if (!MakeRoom(pixels.Width, pixels.Height)) NextPage();
        if (!MakeRoom(pixels.Width, pixels.Height)) NewPage();       // when what was kept on the other page leaves too little
        var picture = Place(new(default) { SeenAt = _frame }, pixels.Width, pixels.Height);
        fixed (byte* data = pixels.Data) Raylib.UpdateTextureRec(_pages[_filled].Texture, picture.Sprite.Source, data);
        return picture;
    }

    /// <summary>Begins the next row when this one has no room left. False when the page has none either.</summary>
    bool MakeRoom(int width, int height)
    {
        if (_x + width + Gap > Side)
        {
            _x = Gap;
            _y += _row + Gap;
            _row = 0;
        }
        return _filled >= 0 && _y + height + Gap <= Side;
    }

    Stored Place(Stored picture, int width, int height)
    {
        picture.Sprite = new Sprite(_filled, new Rectangle(_x, _y, width, height));
        _pages[_filled].Pictures.Add(picture);
        _x += width + Gap;
        _row = Math.Max(_row, height);
        return picture;
    }

    void NextPage()
    {
        if (_pages.Count >= Many
            && Enumerable.Range(0, _pages.Count).MinBy(SeenArea) is var emptiest
            && SeenArea(emptiest) < Side * Side / 4) Thin(emptiest);
        else NewPage();
    }

    void NewPage()
    {
        void* blank = NativeMemory.AllocZeroed((nuint)(Side * Side * 4));
        var page = Raylib.LoadTextureFromImage(Pixels.ImageAt(blank, Side, Side));
        NativeMemory.Free(blank);
        Raylib.SetTextureFilter(page, TextureFilter.Bilinear);
        _pages.Add((page, []));
        Fill(_pages.Count - 1);
    }

    /// <summary>The next pictures go to this page, from its upper left corner on.</summary>
    void Fill(int page)
    {
        _filled = page;
        _x = _y = Gap;
        _row = 0;
    }

    /// <summary>How much of the page the last frame showed, or this one until now.</summary>
    float SeenArea(int page) => _pages[page].Pictures.Sum(picture => picture.SeenAt >= _frame - 1 ? Area(picture) : 0);

    static float Area(Stored picture) => picture.Sprite.Source.Width * picture.Sprite.Source.Height;

    /// <summary>
    /// Clears a page but for the pictures that were seen last, as many as fill a third of it. The highest are put back first, as they take the
    /// least room then.
    /// </summary>
    void Thin(int page)
    {
        Rlgl.DrawRenderBatchActive();                                // before they move: this frame may have used some of them already
        var (texture, pictures) = _pages[page];
        float room = Side * Side / 3;
        var kept = pictures.OrderByDescending(static picture => picture.SeenAt).TakeWhile(picture => (room -= Area(picture)) > 0)
            .OrderByDescending(static picture => picture.Sprite.Source.Height).ToList();
        foreach (var picture in pictures) picture.IsGone = true;
        pictures.Clear();
        Fill(page);
        var before = Raylib.LoadImageFromTexture(texture);
        var after = (Color*)NativeMemory.AllocZeroed((nuint)(Side * Side * 4));
        foreach (var picture in kept)
        {
            var from = picture.Sprite.Source;
            if (!MakeRoom((int)from.Width, (int)from.Height)) break;
            var to = Place(picture, (int)from.Width, (int)from.Height).Sprite.Source;
            picture.IsGone = false;
            for (int y = 0; y < (int)from.Height; y++)
                new Span<Color>((Color*)before.Data + ((int)from.Y + y) * Side + (int)from.X, (int)from.Width)
                    .CopyTo(new(after + ((int)to.Y + y) * Side + (int)to.X, (int)from.Width));
        }
        Raylib.UpdateTexture(texture, after);
        NativeMemory.Free(after);
        Raylib.UnloadImage(before);
    }

    public void Dispose()
    {
        if (Raylib.IsWindowReady())                                  // a closed window has taken the textures with it
            foreach (var (texture, _) in _pages) Raylib.UnloadTexture(texture);
        _pages.Clear();
    }
}
