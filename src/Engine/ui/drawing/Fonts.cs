using System.Diagnostics;

namespace Brinecast.Engine;

/// <summary>Finds the fonts of the interface on this computer.</summary>
static class Fonts
{
    static readonly Dictionary<string, FontFace> Faces = [];

    // Every Windows has these fonts. None of them has all characters, so they help one another out. The game does without a missing one.
    static readonly (string Region, string File)[] OfWindows =
        [("KR", "malgunbd.ttf"), ("JP", "YuGothB.ttc"), ("SC", "msyhbd.ttc"), ("TC", "msjhbd.ttc")];

    /// <summary>The face with the Chinese characters of a region: KR, JP, SC or TC.</summary>
    public static FontFace For(string region)
    {
        if (Faces.TryGetValue(region, out var face)) return face;
        if (OperatingSystem.IsWindows()) LoadOfWindows();
        else Faces[region] = Find($"Noto Sans CJK {region}:bold");
        return Faces[region];
    }

    /// <summary>
    /// Asks fontconfig where fonts are, as that differs from system to system. It lists all fonts, the most fitting first, and the first
    /// one that raylib can draw is taken. The variable Noto Sans CJK of Fedora and NixOS, for one, can't be drawn.
    /// </summary>
    static FontFace Find(string pattern)
    {
        string names;
        try
        {
            using var process = Process.Start(
                new ProcessStartInfo("fc-match", ["-a", "-f", "%{file}|%{index}\n", pattern]) { RedirectStandardOutput = true })!;
            names = process.StandardOutput.ReadToEnd();
        }
        catch (Exception e) { throw Missing(e); }

        // The upper half of an index tells the variant of a variable font. raylib draws them all alike, so one of them is enough.
        var faces = names.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(name => name.Split('|'))
            .Select(name => (File: name[0], Index: int.Parse(name[1]) & 0xffff))
            .Distinct()
            .Select(font => TryOpen(font.File, font.Index))
            .OfType<FontFace>();
        var best = faces.FirstOrDefault() ?? throw Missing();
        best.Others = new(() => [.. faces]);
        return best;

        static Exception Missing(Exception? reason = null) =>
            new InvalidOperationException("No font was found. The game needs the packages fontconfig and fonts-noto-cjk.", reason);
    }

    static FontFace? TryOpen(string file, int index)
    {
        try { return new(file, index); }
        catch (Exception) { return null; }                           // whatever is wrong with the file, raylib can't draw it
    }

    static void LoadOfWindows()
    {
        string folder = Environment.GetFolderPath(Environment.SpecialFolder.Fonts);
        foreach (var (region, file) in OfWindows)
        {
            string path = Path.Combine(folder, file);
            if (File.Exists(path)) Faces[region] = new(path, 0) { HasMoneyForBackslash = region is "KR" or "JP" };
        }
        FontFace[] found = [.. Faces.Values];
        if (found is [])
            throw new InvalidOperationException("No font was found. The game needs Malgun Gothic, Yu Gothic, Microsoft YaHei or Microsoft JhengHei.");
        foreach (var face in found) face.Others = new(found);
        foreach (var (region, _) in OfWindows) Faces.TryAdd(region, found[0]);
    }
}
