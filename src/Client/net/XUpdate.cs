using System.Text;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Keeps the game's tables, texts and pictures equal to those of its server. New files are fetched beside the old ones, and used only when all of
/// them are there. Files of an update that broke off are used by the next one.
/// </summary>
public static class XUpdate
{
    /// <summary>Thrown when not even the list of the files could be fetched.</summary>
    public sealed class NoListException(IOException reason) : IOException(reason.Message, reason);

    // All in bytes.
    const int LongestList = 1 << 20;
    const long LargestUpdate = 256 << 20, MostToRead = 32 << 20;     // the smaller limit is for tables and texts, which are read all at once

    static string Folder => Profile.Current.PathOf("update");
    static string ListFile => Path.Combine(Folder, UpdateFile.ListName);
    static string ServerFile => Path.Combine(Folder, "server.txt");
    static string PlaceOf(UpdateFile file) => Path.Combine(Folder, $"{file.Crc:x8}-{file.Size}");

    /// <summary>
    /// Fetches the content from an address and uses it. Fails when not all files could be fetched. Without an address the game uses its own.
    /// </summary>
    public static async Task Init(string address, IXUpdateProgress progress)
    {
        if (address == "")
        {
            new GameContent().Use();
            return;
        }
        using var hold = World.Current.HoldTime();
        string server = NetworkService.Instance.BaseUrl;
        await Task.Run(() => ForgetOthers(server));
        var last = await Task.Run(ReadLast);
        last.Use();

        string list = await FetchList(address);
        var files = UpdateFile.ReadList(list);
        if (SizeOf(files) > LargestUpdate || SizeOf(files.Where(file => !file.Folder.StartsWith("pictures/"))) > MostToRead)
            throw new IOException("The server has more files than a game takes.");
        await Task.Run(() => Sweep([.. last.Sent.Values, .. files.Select(PlaceOf)]));
        var missing = await Task.Run(() => files.FindAll(file => Find(file) == null));
        progress.SetUpdateBarMaxCount(missing.Count, SizeOf(missing));
        foreach (var file in missing)
        {
            byte[]? content = await Web.Download(address + file.Path, file.Size);
            if (!file.Is(content)) throw new IOException($"{file.Path} did not come whole.");
            await Task.Run(() => Write(PlaceOf(file), content!, last));
            progress.AddUpdateCount();
        }
        var update = await Task.Run(() => Gather(files));
        await Task.Run(() => Write(ListFile, Encoding.UTF8.GetBytes(list), last));
        update.Use();
        await Task.Run(() => Sweep(update.Sent.Values));
    }

    /// <summary>
    /// A picture that a designer drew, to be shown in place of the one that the game would paint. Null when there is none, or its file is no picture.
    /// </summary>
    public static Pixels? GetLoadTexture(string name) =>
        GameContent.Current.PictureOf(name) is { } file && File.Exists(file) ? Pixels.Decode(File.ReadAllBytes(file)) : null;

    // Deletes what another server has sent. Files are known by their checksum, which can be forged, so one server could pass its files off as
    // another's.
    static void ForgetOthers(string server)
    {
        if (SafeFile.TryRead(ServerFile) == server) return;
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
        SafeFile.Write(ServerFile, Encoding.UTF8.GetBytes(server));
    }

    static long SizeOf(IEnumerable<UpdateFile> files) => files.Sum(file => (long)file.Size);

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

    // Puts the files of a list together. Throws when one is missing, or when this version of the game can't read a whole table. Single rows that are
    // broken are silently left out, as the server has told its designer about them. Capital letters in a table's name don't matter, as they don't on
    // Windows, where the server may run.
    static GameContent Gather(List<UpdateFile> files)
    {
        var content = new GameContent(files
            .Select(file => (file.Path, Place: Find(file) ?? throw new IOException($"{file.Path} is missing.")))
            .Where(file => file.Place != ContentFolder.Of(file.Path))
            .ToDictionary(file => file.Path, file => file.Place, StringComparer.OrdinalIgnoreCase));
        if (content.ReadTables().Problems.Find(problem => problem.IsWholeTable) is { } unreadable) throw new FormatException(unreadable.ToString());
        return content;
    }

    // Where a file of the list lies on the disk, or null when it has to be fetched. Most of them are the same as those that came with the game.
    static string? Find(UpdateFile file) =>
        new[] { ContentFolder.Of(file.Path), PlaceOf(file) }.FirstOrDefault(place => File.Exists(place) && file.Is(File.ReadAllBytes(place)));

    // Writes a file of the update. If that fails, as on a full disk, the files of this update are deleted: the player's progress needs the room, too.
    static void Write(string file, byte[] content, GameContent last)
    {
        try { SafeFile.Write(file, content); }
        catch (IOException)
        {
            Sweep(last.Sent.Values);
            throw;
        }
    }

    // Deletes all fetched files but those that are still needed.
    static void Sweep(IEnumerable<string> needed)
    {
        foreach (string old in Directory.GetFiles(Folder).Except([ListFile, ServerFile, .. needed])) File.Delete(old);
    }
}
