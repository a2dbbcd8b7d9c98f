using System.Globalization;
using System.IO.Hashing;
using System.Text.RegularExpressions;

namespace Brinecast.Contract;

/// <summary>
/// One of the files that a server has for its games. Its list of them, "update.txt", has a line for each: name, folder, CRC and size, with tabs
/// between.
/// </summary>
public sealed partial record UpdateFile(string Name, string Folder, uint Crc, int Size)
{
    public const string ListName = "update.txt";

    public string Path => Folder + Name;

    public static UpdateFile Of(string path, byte[] content)
    {
        int name = path.LastIndexOf('/') + 1;
        return new(path[name..], path[..name], Crc32.HashToUInt32(content), content.Length);
    }

    public bool Is(byte[]? content) => content?.Length == Size && Crc32.HashToUInt32(content) == Crc;

    /// <summary>Whether the path is one that can't lead out of the game's folder. Games fetch no other files.</summary>
    public static bool IsPlain(string path) => PlainPath().IsMatch(path);

    public static string WriteList(IEnumerable<UpdateFile> files) =>
        string.Concat(files.Select(file => string.Create(CultureInfo.InvariantCulture, $"{file.Name}\t{file.Folder}\t{file.Crc}\t{file.Size}\n")));

    /// <summary>
    /// Throws a FormatException when any line can't be read, since a list with a fault may also lack some files. Of files whose names differ only in
    /// capital letters, the first one counts: "Fish.txt", and not a "fish.txt" that lies beside it.
    /// </summary>
    public static List<UpdateFile> ReadList(string text)
    {
        var files = text.ReplaceLineEndings("\n").Split('\n').Where(line => line != "").Select(Read)
            .DistinctBy(file => file.Path, StringComparer.OrdinalIgnoreCase).ToList();
        return files.Count > 0 ? files : throw new FormatException("The list is empty.");
    }

    static UpdateFile Read(string line) =>
        line.Split('\t') is [var name, var folder, var crc, var size]
        && IsPlain(folder + name)
        && (folder == "" || folder.EndsWith('/'))
        && uint.TryParse(crc, NumberStyles.None, CultureInfo.InvariantCulture, out uint sum)
        && int.TryParse(size, NumberStyles.None, CultureInfo.InvariantCulture, out int length)
            ? new(name, folder, sum, length)
            : throw new FormatException($"'{line}' names no file.");

    // No part of the path may begin with a dot, as ".." would lead out of the folder.
    [GeneratedRegex(@"^([\w-][\w.-]*/)*[\w-][\w.-]*\z")]
    private static partial Regex PlainPath();
}
