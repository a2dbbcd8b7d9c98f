using System.Text;
using Brinecast.Contract;

namespace Brinecast.Server;

// What games fetch to be like their server. It is read once, since the server itself goes on with the tables that it began with.
sealed class UpdateShelf
{
    public const string Path = "/content/";
    readonly Dictionary<string, byte[]> _files = [];

    public UpdateShelf(string tables)
    {
        Add(tables, "tables/");
        Add(System.IO.Path.Combine(tables, "..", "texts"), "texts/");
        _files[UpdateFile.ListName] = Encoding.UTF8.GetBytes(UpdateFile.WriteList([.. _files.Select(file => UpdateFile.Of(file.Key, file.Value))]));
    }

    void Add(string from, string folder)
    {
        if (!Directory.Exists(from)) return;
        foreach (var file in Directory.EnumerateFiles(from, "*.txt", SearchOption.AllDirectories))
            _files[folder + System.IO.Path.GetRelativePath(from, file).Replace('\\', '/')] = File.ReadAllBytes(file);
    }

    public byte[]? Find(string path) => path.StartsWith(Path) ? _files.GetValueOrDefault(path[Path.Length..]) : null;
}
