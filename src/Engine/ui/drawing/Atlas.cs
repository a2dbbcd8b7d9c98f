using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A rectangle of an atlas page, in pixels.</summary>
readonly record struct Sprite(int Page, Rectangle Source);

/// <summary>A picture in the atlas. It may have moved since the last frame, or be gone.</summary>
sealed class Stored(Sprite sprite)
{
    internal Sprite Sprite = sprite;
    internal int SeenAt;                                             // the frame
    internal bool IsGone;
}

/// <summary>
/// Everything that the interface shows - letters, frames, pictures - lies in one texture, made on first use. So a screen is
/// a handful of draw calls. When a page is full the next one is begun; when there are many, one of them keeps only what was seen last.
/// </summary>
sealed unsafe class Atlas(int side = 2048) : IDisposable
{
    const int Many = 3;
    const int Gap = 2;                                               // or the neighbour bleeds in when scaled

    readonly List<(Texture2D Texture, List<Stored> Pictures)> _pages = [];
    int _filled = -1, _x, _y, _row, _frame;

    public uint TextureOf(int page) => _pages[page].Texture.Id;
    public float Side => side;

    public void BeginFrame() => _frame++;

    /// <summary>Whether it is still there, for who will draw it now.</summary>
    public bool Has(Stored picture)
    {
        picture.SeenAt = _frame;
        return !picture.IsGone;
    }

    public Stored Add(Pixels pixels)
    {
        if (!MakeRoom(pixels.Width, pixels.Height)) NextPage();
        if (!MakeRoom(pixels.Width, pixels.Height)) NewPage();       // what was kept on the other one leaves too little
        var picture = Place(new(default) { SeenAt = _frame }, pixels.Width, pixels.Height);
        fixed (byte* data = pixels.Data) Raylib.UpdateTextureRec(_pages[_filled].Texture, picture.Sprite.Source, data);
        return picture;
    }

    bool MakeRoom(int width, int height)
    {
        if (_x + width + Gap > side) (_x, _y, _row) = (Gap, _y + _row + Gap, 0);
        return _filled >= 0 && _y + height + Gap <= side;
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
        if (_pages.Count >= Many && Enumerable.Range(0, _pages.Count).MinBy(SeenArea) is var emptiest && SeenArea(emptiest) < side * side / 4) Thin(emptiest);
        else NewPage();
    }

    void NewPage()
    {
        void* blank = NativeMemory.AllocZeroed((nuint)(side * side * 4));
        var page = Raylib.LoadTextureFromImage(Pixels.ImageAt(blank, side, side));
        NativeMemory.Free(blank);
        Raylib.SetTextureFilter(page, TextureFilter.Bilinear);
        _pages.Add((page, []));
        _filled = _pages.Count - 1;
        (_x, _y, _row) = (Gap, Gap, 0);
    }

    /// <summary>How much of the page the last frame showed, or this one until now.</summary>
    float SeenArea(int page) => _pages[page].Pictures.Sum(picture => picture.SeenAt >= _frame - 1 ? Area(picture) : 0);

    static float Area(Stored picture) => picture.Sprite.Source.Width * picture.Sprite.Source.Height;

    /// <summary>Leaves a third of the page to those of its pictures that were seen last, the highest first, for so they take the least room.</summary>
    void Thin(int page)
    {
        Rlgl.DrawRenderBatchActive();                                // it may show some of them where they are now
        var (texture, pictures) = _pages[page];
        float room = side * side / 3;
        var kept = pictures.OrderByDescending(static picture => picture.SeenAt).TakeWhile(picture => (room -= Area(picture)) > 0)
            .OrderByDescending(static picture => picture.Sprite.Source.Height).ToList();
        foreach (var picture in pictures) picture.IsGone = true;
        pictures.Clear();
        _filled = page;
        (_x, _y, _row) = (Gap, Gap, 0);
        var before = Raylib.LoadImageFromTexture(texture);
        var after = (Color*)NativeMemory.AllocZeroed((nuint)(side * side * 4));
        foreach (var picture in kept)
        {
            var from = picture.Sprite.Source;
            if (!MakeRoom((int)from.Width, (int)from.Height)) break;
            var to = Place(picture, (int)from.Width, (int)from.Height).Sprite.Source;
            picture.IsGone = false;
            for (int y = 0; y < (int)from.Height; y++)
                new Span<Color>((Color*)before.Data + ((int)from.Y + y) * side + (int)from.X, (int)from.Width).CopyTo(new(after + ((int)to.Y + y) * side + (int)to.X, (int)from.Width));
        }
        Raylib.UpdateTexture(texture, after);
        NativeMemory.Free(after);
        Raylib.UnloadImage(before);
    }

    public void Dispose()
    {
        if (Raylib.IsWindowReady())                                  // or they went with the window
            foreach (var (texture, _) in _pages) Raylib.UnloadTexture(texture);
        _pages.Clear();
    }
}
