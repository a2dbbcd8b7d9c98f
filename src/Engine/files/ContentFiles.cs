using System.Text;

namespace Brinecast.Engine;

/// <summary>
/// The data files that ship with the game, by path within their folder. Only files that were there at the start can be read, so that a
/// name that a server sent can't lead to any other file. "\" serves as "/", and the ending may be left out.
/// </summary>
public sealed class ContentFiles
{
    readonly Dictionary<string, string> _files = new(StringComparer.OrdinalIgnoreCase);

    public ContentFiles(string folder)
    {
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            _files[path] = file;
            _files.TryAdd(Path.ChangeExtension(path, null), file);
        }
    }

    public byte[]? ReadBytes(string path) => _files.TryGetValue(path.Replace('\\', '/'), out string? file) ? File.ReadAllBytes(file) : null;
    public string? ReadText(string path) => ReadBytes(path) is { } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;
}
