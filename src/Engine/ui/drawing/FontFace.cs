using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;
using System.Text;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// One face of a font file. Widths are read from its tables, so that a layout needs no window; the pictures of letters come from
/// raylib, which reads the file again for every one. Only those parts of the large file that are needed are in memory.
/// </summary>
sealed unsafe class FontFace
{
    const int Thin = 100, Bold = 700;                                // weights, as fonts name them

    readonly MemoryMappedViewAccessor _view;
    readonly byte* _data;
    readonly int _size, _cmap, _hmtx, _widths;
    readonly float _em, _ascent, _height;                            // the last two in em
    readonly Dictionary<int, float> _advances = [];

    ReadOnlySpan<byte> File => new(_data, _size);

    /// <summary>They are asked for the characters that this face lacks.</summary>
    public Lazy<FontFace[]> Others { private get; set; } = new([]);
    /// <summary>What its strokes lack on either side to be bold, in em. Of a variable font raylib only sees the letters that it begins with, mostly thin ones.</summary>
    public float Thinness { get; }
    /// <summary>Shows its country's money in place of a backslash.</summary>
    public bool HasMoneyForBackslash { private get; init; }

    public FontFace(string path, int index)
    {
        _size = (int)new FileInfo(path).Length;
        using (var file = MemoryMappedFile.CreateFromFile(System.IO.File.OpenRead(path), null, 0, MemoryMappedFileAccess.CopyOnWrite, HandleInheritability.None, leaveOpen: false))
            _view = file.CreateViewAccessor(0, _size, MemoryMappedFileAccess.CopyOnWrite);
        _view.SafeMemoryMappedViewHandle.AcquirePointer(ref _data);
        if (File.StartsWith("ttcf"u8))
        {
            // raylib only reads the font at offset 0: lay the wanted face's table directory over the collection's header.
            // (Table offsets count from the start of the file, so nothing else has to move.)
            int directory = I32(12 + 4 * index);
            File.Slice(directory, 12 + 16 * U16(directory + 4)).ToArray().CopyTo(new Span<byte>(_data, _size));
        }

        if (Find("glyf"u8) == 0 && Find("CFF "u8) == 0) throw new InvalidDataException($"{path} has no letters that raylib can draw");       // but CFF2, or bitmaps
        int hhea = Table("hhea"u8);
        _em = U16(Table("head"u8) + 18);
        _ascent = (short)U16(hhea + 4) / _em;
        _height = _ascent - (short)U16(hhea + 6) / _em;
        _widths = U16(hhea + 34);
        _hmtx = Table("hmtx"u8);
        Thinness = Math.Max(0, Bold - U16(Table("OS/2"u8) + 4)) * 0.035f / (Bold - Thin);
        int cmap = Table("cmap"u8);
        for (int i = 0, count = U16(cmap + 2); i < count; i++)
            if (cmap + I32(cmap + 4 + 8 * i + 4) is var at && (U16(at) == 12 || U16(at) == 4 && _cmap == 0)) _cmap = at;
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

    int Table(ReadOnlySpan<byte> tag) => Find(tag) is not 0 and var at ? at : throw new InvalidDataException($"the font has no table {Encoding.ASCII.GetString(tag)}");

    /// <summary>The number of a character's glyph; 0 when the face lacks it. The groups of the table are sorted.</summary>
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

    /// <summary>The same in a table for 16 bits: four lists, each with a number for every group.</summary>
    int ShortGlyphOf(int code)
    {
        int size = U16(_cmap + 6), last = _cmap + 14, end = last + size;
        while (last < end && U16(last) < code) last += 2;
        int first = last + size + 2, shift = first + size, list = shift + size;
        if (last == end || code < U16(first)) return 0;
        int glyph = U16(list) == 0 ? code : U16(list + U16(list) + 2 * (code - U16(first)));
        return glyph == 0 ? 0 : glyph + U16(shift) & 0xffff;
    }

    /// <summary>The face that draws a character: this one, or another when it lacks it. Null when all do.</summary>
    public FontFace? For(int code) => GlyphOf(code) != 0 ? this : Array.Find(Others.Value, other => other.GlyphOf(code) != 0);

    /// <summary>In font sizes, so that a layout is the same at any resolution.</summary>
    public float Advance(int code)
    {
        if (_advances.TryGetValue(code, out float advance)) return advance;
        var face = For(code);
        if (face == null && code != '?') return _advances[code] = Advance('?');
        if (face != null && face != this) return _advances[code] = face.Advance(code);
        return _advances[code] = U16(_hmtx + 4 * Math.Min(GlyphOf(code), _widths - 1)) / _em;
    }

    /// <summary>
    /// One glyph of this face. raylib takes ascent + descent as the size and puts the top at 0, both different in
    /// every font: asked here by em size, and y counted from the baseline.
    /// </summary>
    public GlyphInfo* Load(int code, int em)
    {
        int px = (int)MathF.Round(em * _height);
        var info = Raylib.LoadFontData(_data, _size, px, &code, 1, FontType.Default);
        info->OffsetY -= (int)(px * _ascent / _height);
        return info;
    }
}
