using System.Diagnostics;

namespace Brinecast.Engine;

/// <summary>Finds the fonts of the interface on this computer.</summary>
static class Fonts
{
    static readonly Dictionary<string, FontFace> Faces = [];

    // Every Windows has these. None has all characters, so each helps the others, and one that is missing is done without.
    static readonly (string Region, string File)[] OfWindows = [("KR", "malgunbd.ttf"), ("JP", "YuGothB.ttc"), ("SC", "msyhbd.ttc"), ("TC", "msjhbd.ttc")];

    /// <summary>The face with the Chinese characters of a region: KR, JP, SC or TC.</summary>
    public static FontFace For(string region)
    {
        if (Faces.TryGetValue(region, out var face)) return face;
        if (OperatingSystem.IsWindows()) LoadOfWindows();
        else Faces[region] = Find($"Noto Sans CJK {region}:bold");
        return Faces[region];
    }

    /// <summary>Asks fontconfig: no path is written down anywhere.</summary>
    static FontFace Find(string pattern)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo("fc-match", ["-f", "%{file}|%{index}", pattern]) { RedirectStandardOutput = true })!;
            string[] answer = process.StandardOutput.ReadToEnd().Split('|');
            return new FontFace(answer[0], int.Parse(answer[1]) & 0xffff);
        }
        catch (Exception e)                                          // no fontconfig, no font, or none that can be read
        {
            throw new InvalidOperationException("No font was found. The game needs the packages fontconfig and fonts-noto-cjk.", e);
        }
    }

    static void LoadOfWindows()
    {
        string folder = Environment.GetFolderPath(Environment.SpecialFolder.Fonts);
        foreach (var (region, file) in OfWindows)
            if (Path.Combine(folder, file) is var path && File.Exists(path)) Faces[region] = new(path, 0) { HasMoneyForBackslash = region is "KR" or "JP" };
        FontFace[] found = [.. Faces.Values];
        if (found is []) throw new InvalidOperationException("No font was found. The game needs Malgun Gothic, Yu Gothic, Microsoft YaHei or Microsoft JhengHei.");
        foreach (var face in found) face.Others = found;
        foreach (var (region, _) in OfWindows) Faces.TryAdd(region, found[0]);
    }
}
