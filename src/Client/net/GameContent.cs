using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The tables, texts and pictures to play with: those that came with the game, some of them replaced by what its server has sent. All paths are
/// relative to the content folder, such as "tables/Fish.txt".
/// </summary>
public sealed class GameContent(IReadOnlyDictionary<string, string> sent)
{
    public GameContent() : this(new Dictionary<string, string>()) { }

    public static GameContent Current => World.Current.Get<GameContent>();

    /// <summary>Makes this the content of the running game.</summary>
    public void Use()
    {
        if (IsSameAs(Current)) return;
        World.Current.Set(this);
        CV_Localization.Reload();
        Stage.Current.ForgetPictures();
    }

    bool IsSameAs(GameContent other) => sent.Count == other.Sent.Count && !sent.Except(other.Sent).Any();

    /// <summary>The files that the server sent: where each lies on the disk, by its path in the content.</summary>
    public IReadOnlyDictionary<string, string> Sent => sent;

    string FileOf(string path) => sent.GetValueOrDefault(path) ?? ContentFolder.Of(path);

    public TableSet ReadTables() => TableReader.Read("tables/", path =>
    {
        string file = FileOf(path);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    });

    /// <summary>
    /// The file of a picture that a designer drew, or null for one that the game paints itself. Only the last part of the name counts; a "/rim" after
    /// it (the picture with a rim) finds the same file.
    /// </summary>
    public string? PictureOf(string name) => Pictures.GetValueOrDefault(Path.GetFileName(name.EndsWith("/rim") ? name[..^4] : name));

    // A designer may keep the drawing program's own file beside a picture, with the same name.
    Dictionary<string, string> Pictures => field ??= FilesIn("pictures")
        .Where(file => Path.GetExtension(file.Path).ToLowerInvariant() is ".png" or ".jpg" or ".jpeg")
        .GroupBy(picture => Path.GetFileNameWithoutExtension(picture.Path))
        .ToDictionary(same => same.Key, same => same.First().File);

    // All files in a folder of the content and below it, with those that only the server has.
    IEnumerable<(string Path, string File)> FilesIn(string folder) =>
        (Directory.Exists(ContentFolder.Of(folder)) ? Directory.EnumerateFiles(ContentFolder.Of(folder), "*", SearchOption.AllDirectories) : [])
            .Select(file => Path.GetRelativePath(ContentFolder.Of(""), file).Replace('\\', '/'))
            .Union(sent.Keys.Where(path => path.StartsWith(folder + "/")))
            .Select(path => (path, FileOf(path)));
}
