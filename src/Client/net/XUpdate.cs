using System.Text;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Keeps the game's tables, texts and pictures like those of its server. What is new is gathered beside the old and takes its place only when all of it is there.
/// What a broken update has gathered serves the next one.
/// </summary>
public static class XUpdate
{
    /// <summary>Not even the list of the files came.</summary>
    public sealed class NoListException(IOException reason) : IOException(reason.Message, reason);

    const int LongestList = 1 << 20;

    static string Folder => Profile.Current.PathOf("update");
    static string ListFile => Path.Combine(Folder, UpdateFile.ListName);
    static string PlaceOf(UpdateFile file) => Path.Combine(Folder, $"{file.Crc:x8}-{file.Size}");

    /// <summary>Fails when not all could be had.</summary>
    public static async Task Init(string address, IXUpdateProgress progress)
    {
        if (address == "")
        {
            new GameContent().Use();
            return;
        }
        using var hold = World.Current.HoldTime();
        (await Task.Run(ReadLast)).Use();

        string list = await FetchList(address);
        var files = UpdateFile.ReadList(list);
        var missing = await Task.Run(() => files.FindAll(file => Find(file) == null));
        progress.SetUpdateBarMaxCount(missing.Count, missing.Sum(file => (long)file.Size));
        foreach (var file in missing)
        {
            byte[]? content = await Web.Download(address + file.Path, file.Size);
            if (!file.Is(content)) throw new IOException($"{file.Path} did not come whole.");
            await Task.Run(() => SafeFile.Write(PlaceOf(file), content!));
            progress.AddUpdateCount();
        }
        var update = await Task.Run(() => Gather(files));
        await Task.Run(() => Keep(list, files));
        update.Use();
    }

    /// <summary>A picture that somebody drew, in place of what the game would paint. Null: there is none, or its file is no picture.</summary>
    public static Pixels? GetLoadTexture(string name) => GameContent.Current.PictureOf(name) is { } file && File.Exists(file) ? Pixels.Decode(File.ReadAllBytes(file)) : null;

    static async Task<string> FetchList(string address)
    {
        try { return Encoding.UTF8.GetString(await Web.Fetch(address + UpdateFile.ListName, LongestList)); }
        catch (IOException e) { throw new NoListException(e); }
    }

    static GameContent ReadLast()
    {
        try { return SafeFile.TryRead(ListFile) is { } list ? Gather(UpdateFile.ReadList(list)) : new(); }
        catch (Exception e) when (e is IOException or FormatException)
        {
            GameLog.Warning(GameLog.Category.Title, $"The last update can't be used any more: {e.Message}");
            return new();
        }
    }

    // Throws unless everything is there and this version of the game can read it. Single rows that are broken are only missing: the server told its designer.
    static GameContent Gather(List<UpdateFile> files)
    {
        var content = new GameContent(files.Select(file => (file.Path, Place: Find(file) ?? throw new IOException($"{file.Path} is missing.")))
            .Where(file => file.Place != ContentFolder.Of(file.Path)).ToDictionary(file => file.Path, file => file.Place));
        return content.ReadTables().Problems.Find(problem => problem.IsWholeTable) is { } problem ? throw new FormatException(problem.ToString()) : content;
    }

    // Most files are those that came with the game.
    static string? Find(UpdateFile file) =>
        new[] { ContentFolder.Of(file.Path), PlaceOf(file) }.FirstOrDefault(place => File.Exists(place) && file.Is(File.ReadAllBytes(place)));

    static void Keep(string list, List<UpdateFile> files)
    {
        SafeFile.Write(ListFile, Encoding.UTF8.GetBytes(list));
        foreach (string old in Directory.GetFiles(Folder).Except(files.Select(PlaceOf).Append(ListFile))) File.Delete(old);
    }
}
