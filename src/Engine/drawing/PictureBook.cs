namespace Brinecast.Engine;

/// <summary>
/// Makes the picture for a name, such as "coin", "Item_5101" or a fish's code. Whoever draws such pictures registers here. Keep
/// what you get: some are photographs of 3D models, which take long and need a window.
/// </summary>
public static class PictureBook
{
    /// <summary>Makes a square picture of so many pixels, or null while something in it is still being painted.</summary>
    public delegate Pixels? Painter(string name, int size);

    static readonly List<(Func<string, bool> Knows, Painter Paint)> Painters = [];

    /// <summary>Gives pictures that somebody has drawn by hand, which go before those of all painters. Null for a name without one.</summary>
    public static Func<string, int, Pixels?>? Drawn { private get; set; }

    public static void Register(Func<string, bool> knows, Painter paint) => Painters.Add((knows, paint));

    /// <summary>True when there is a picture of that name. Needs no window.</summary>
    public static bool Knows(string name) => Painters.Exists(p => p.Knows(name)) || Drawn?.Invoke(name, 1) != null;

    /// <summary>Waits until the picture is finished.</summary>
    public static Pixels Paint(string name, int size) => Photo.Await(() => TryPaint(name, size));

    /// <summary>
    /// Null while something in the picture is still being painted. An unknown name, or a painter that fails, gives a plain mark and a line in
    /// the log.
    /// </summary>
    public static Pixels? TryPaint(string name, int size)
    {
        try
        {
            if (Drawn?.Invoke(name, size) is { } drawn) return drawn;
            foreach (var (knows, paint) in Painters)
                if (knows(name)) return paint(name, size);
            Log.Warning($"There is no picture '{name}'");
        }
        catch (Exception e) { Log.Error($"The picture '{name}' failed", e); }
        return Missing(size);
    }

    static Pixels Missing(int size)
    {
        var mark = new Pixels(size, size);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
                mark.Over(x, y, new Raylib_cs.Color(160, 180, 205, 255),
                    size * 0.4f - MathF.Sqrt(MathF.Pow(x + 0.5f - size / 2f, 2) + MathF.Pow(y + 0.5f - size / 2f, 2)));
        return mark;
    }
}
