using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A rectangle of an atlas page, in pixels.</summary>
readonly record struct Sprite(int Page, Rectangle Source);

/// <summary>
/// Everything that the interface shows - letters, frames, pictures - lies in one texture, made on first use. So a screen is
/// a handful of draw calls. When a page is full the next one is begun.
/// </summary>
sealed unsafe class Atlas(int side = 2048) : IDisposable
{
    readonly List<Texture2D> _pages = [];
    int _x, _y, _row;

    public uint TextureOf(int page) => _pages[page].Id;
    public float Side => side;

    public Sprite Add(Pixels pixels)
    {
        const int gap = 2;                                           // or the neighbour bleeds in when scaled
        if (_x + pixels.Width + gap > side) (_x, _y, _row) = (gap, _y + _row + gap, 0);
        if (_pages.Count == 0 || _y + pixels.Height + gap > side) NewPage();
        var place = new Rectangle(_x, _y, pixels.Width, pixels.Height);
        fixed (byte* data = pixels.Data) Raylib.UpdateTextureRec(_pages[^1], place, data);
        _x += pixels.Width + gap;
        _row = Math.Max(_row, pixels.Height);
        return new Sprite(_pages.Count - 1, place);
    }

    void NewPage()
    {
        void* zero = NativeMemory.AllocZeroed((nuint)(side * side * 4));
        var page = Raylib.LoadTextureFromImage(Pixels.ImageAt(zero, side, side));
        NativeMemory.Free(zero);
        Raylib.SetTextureFilter(page, TextureFilter.Bilinear);
        _pages.Add(page);
        (_x, _y, _row) = (2, 2, 0);
    }

    public void Dispose()
    {
        if (Raylib.IsWindowReady())                                  // or they went with the window
            foreach (var page in _pages) Raylib.UnloadTexture(page);
        _pages.Clear();
    }
}
