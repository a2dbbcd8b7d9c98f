using System.Text;
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>
/// The tables, texts and pictures that games fetch, so that they have the same ones as the server. They are read once, since the server itself goes
/// on with the tables with which it began.
/// </summary>
sealed class UpdateShelf
{
    public const string Path = "/content/";
    readonly SortedDictionary<string, byte[]> _files = new(StringComparer.Ordinal);

    /// <summary>Changes with the files, and not with the order in which the disk lists them.</summary>
    public string Version { get; }

    public UpdateShelf(string tables)
    {
        Add(tables, "tables/", ".txt");
        Add(System.IO.Path.Combine(tables, "..", "texts"), "texts/", ".txt");
        Add(System.IO.Path.Combine(tables, "..", "pictures"), "pictures/", ".png", ".jpg", ".jpeg");
        string list = UpdateFile.WriteList(_files.Select(file => UpdateFile.Of(file.Key, file.Value)));
        _files[UpdateFile.ListName] = Encoding.UTF8.GetBytes(list);
        Version = Secrets.Hash(list);
    }

    void Add(string from, string folder, params string[] endings)
    {
        if (!Directory.Exists(from)) return;
        foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories)
            .Where(file => endings.Contains(System.IO.Path.GetExtension(file).ToLowerInvariant())))
        {
            string path = folder + System.IO.Path.GetRelativePath(from, file).Replace('\\', '/');
            if (UpdateFile.IsPlain(path))
                try { _files[path] = File.ReadAllBytes(file); }
                catch (Exception e) when (e is IOException or UnauthorizedAccessException)
                {
                    ServerLog.Write($"{path} is left out: {e.Message}");
                }
            // Such as "Copy of Fish.txt", which an editor may have left there.
            else ServerLog.Write($"{path} is left out: its name may only have letters, digits, points and dashes.");
        }
    }

    public byte[]? Find(string path) => path.StartsWith(Path) ? _files.GetValueOrDefault(path[Path.Length..]) : null;
}
