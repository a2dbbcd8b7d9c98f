using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;
using System.Text;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// One face of a font file. Widths are read from the file's tables, so that a layout needs no window. The pictures of letters come from
/// raylib, which reads the file again for each of them. The file is large, but only those parts of it that are needed lie in memory.
/// </summary>
sealed unsafe class FontFace
{
    const int Thin = 100, Bold = 700;                                // weights, as fonts count them

    readonly MemoryMappedViewAccessor _view;
    readonly byte* _data;
    readonly int _size;                                              // bytes
    readonly int _cmap, _hmtx;                                       // where the tables of characters and of widths begin
    readonly int _widths;                                            // how many glyphs have a width of their own; the rest share the last one
    readonly float _em, _ascent, _height;                            // the last two in em
    readonly Dictionary<int, float> _advances = [];

    ReadOnlySpan<byte> File => new(_data, _size);

    /// <summary>The faces that help out with characters that this one lacks.</summary>
    public Lazy<FontFace[]> Others { private get; set; } = new([]);
    /// <summary>
    /// How far the strokes have to grow on either side to look bold, in em. raylib draws a variable font only in its default weight, which may
    /// be a thin one.
    /// </summary>
    public float Thinness { get; }
    /// <summary>True when the font shows its country's money sign where a backslash should be: another face has to draw backslashes.</summary>
    public bool HasMoneyForBackslash { private get; init; }

    public FontFace(string path, int index)
    {
        _size = (int)new FileInfo(path).Length;
        using (var file = MemoryMappedFile.CreateFromFile(
            System.IO.File.OpenRead(path), null, 0, MemoryMappedFileAccess.CopyOnWrite, HandleInheritability.None, leaveOpen: false))
            _view = file.CreateViewAccessor(0, _size, MemoryMappedFileAccess.CopyOnWrite);
        _view.SafeMemoryMappedViewHandle.AcquirePointer(ref _data);
        if (File.StartsWith("ttcf"u8))
        {
            // raylib only reads the font at offset 0: lay the wanted face's table directory over the collection's header.
            // (Table offsets count from the start of the file, so nothing else has to move.)
            int directory = I32(12 + 4 * index);
            File.Slice(directory, 12 + 16 * U16(directory + 4)).ToArray().CopyTo(new Span<byte>(_data, _size));
        }

        // Some fonts have only letters of the newer kind CFF2, or bitmaps.
        if (Find("glyf"u8) == 0 && Find("CFF "u8) == 0) throw new InvalidDataException($"{path} has no letters that raylib can draw");
        int hhea = Table("hhea"u8);
        _em = U16(Table("head"u8) + 18);
        _ascent = (short)U16(hhea + 4) / _em;
        _height = _ascent - (short)U16(hhea + 6) / _em;
        _widths = U16(hhea + 34);
        _hmtx = Table("hmtx"u8);
        Thinness = Math.Max(0, Bold - U16(Table("OS/2"u8) + 4)) * 0.035f / (Bold - Thin);
        // Of the tables of characters, one of format 12 knows all of them, and one of format 4 only those of 16 bits.
        int cmap = Table("cmap"u8);
        for (int i = 0, count = U16(cmap + 2); i < count; i++)
        {
            int at = cmap + I32(cmap + 4 + 8 * i + 4), format = U16(at);
            if (format == 12 || format == 4 && _cmap == 0) _cmap = at;
        }
        if (_cmap == 0) throw new InvalidDataException($"{path} has no table of characters");
    }

    int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(File[at..]);
    int I32(int at) => BinaryPrimitives.ReadInt32BigEndian(File[at..]);

    /// <summary>Where a table begins; 0 when the font lacks it.</summary>
    int Find(ReadOnlySpan<byte> tag)
    {
        for (int at = 12, n = U16(4); n > 0; n--, at += 16)
            if (File.Slice(at, 4).SequenceEqual(tag)) return I32(at + 8);
        return 0;
    }

    int Table(ReadOnlySpan<byte> tag) => Find(tag) is not 0 and var at
        ? at
        : throw new InvalidDataException($"the font has no table {Encoding.ASCII.GetString(tag)}");

    /// <summary>The number of a character's glyph; 0 when the face lacks it. The table lists groups of characters in ascending order.</summary>
    int GlyphOf(int code)
    {
        if (code == '\\' && HasMoneyForBackslash) return 0;
        if (U16(_cmap) == 4) return ShortGlyphOf(code);
        for (int low = 0, high = I32(_cmap + 12) - 1; low <= high;)
        {
            int middle = (low + high) / 2, group = _cmap + 16 + 12 * middle;
            if (code < I32(group)) high = middle - 1;
            else if (code > I32(group + 4)) low = middle + 1;
            else return I32(group + 8) + code - I32(group);
        }
        return 0;
    }

    /// <summary>
    /// The same for a table of 16 bits. It has four lists with a number for each group: its last character, its first one, what to add to get the
    /// glyph, and where else the glyphs are listed.
    /// </summary>
    int ShortGlyphOf(int code)
    {
        int size = U16(_cmap + 6), last = _cmap + 14, end = last + size;
        while (last < end && U16(last) < code) last += 2;
        int first = last + size + 2, shift = first + size, list = shift + size;
        if (last == end || code < U16(first)) return 0;
        int glyph = U16(list) == 0 ? code : U16(list + U16(list) + 2 * (code - U16(first)));
        return glyph == 0 ? 0 : glyph + U16(shift) & 0xffff;
    }

    /// <summary>The face that draws a character: this one, or one of the others when this one lacks it. Null when all of them do.</summary>
    public FontFace? For(int code) => GlyphOf(code) != 0 ? this : Array.Find(Others.Value, other => other.GlyphOf(code) != 0);

    /// <summary>The width of a character as a part of the font's size, so that a layout is the same at any resolution.</summary>
    public float Advance(int code)
    {
        if (_advances.TryGetValue(code, out float advance)) return advance;
        var face = For(code);
        if (face == null && code != '?') return _advances[code] = Advance('?');
        if (face != null && face != this) return _advances[code] = face.Advance(code);
        return _advances[code] = U16(_hmtx + 4 * Math.Min(GlyphOf(code), _widths - 1)) / _em;
    }

    /// <summary>
    /// Draws one glyph of this face. `em` is the font's size in pixels, and the glyph's offset counts from the baseline. raylib counts otherwise: its
    /// size is the height from the highest to the lowest letter, and its y begins at the top of that height.
    /// </summary>
    public GlyphInfo* Load(int code, int em)
    {
        int px = (int)MathF.Round(em * _height);
        var info = Raylib.LoadFontData(_data, _size, px, &code, 1, FontType.Default);
        info->OffsetY -= (int)(px * _ascent / _height);
        return info;
    }
}
