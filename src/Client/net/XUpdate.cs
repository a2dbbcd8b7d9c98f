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
    const long LargestUpdate = 256 << 20, MostToRead = 32 << 20;     // tables and texts are read all at once

    static string Folder => Profile.Current.PathOf("update");
    static string ListFile => Path.Combine(Folder, UpdateFile.ListName);
    static string ServerFile => Path.Combine(Folder, "server.txt");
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
        string server = NetworkService.Instance.BaseUrl;
        await Task.Run(() => ForgetOthers(server));
        var last = await Task.Run(ReadLast);
        last.Use();

        string list = await FetchList(address);
        var files = UpdateFile.ReadList(list);
        if (SizeOf(files) > LargestUpdate || SizeOf(files.Where(file => !file.Folder.StartsWith("pictures/"))) > MostToRead) throw new IOException("The server has more files than a game takes.");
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

    /// <summary>A picture that somebody drew, in place of what the game would paint. Null: there is none, or its file is no picture.</summary>
    public static Pixels? GetLoadTexture(string name) => GameContent.Current.PictureOf(name) is { } file && File.Exists(file) ? Pixels.Decode(File.ReadAllBytes(file)) : null;

    // The sum of a file can be forged: what one server has sent must not pass for another's.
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

    // A disk that gets full on the way is freed again: the player's progress needs it, too.
    static void Write(string file, byte[] content, GameContent last)
    {
        try { SafeFile.Write(file, content); }
        catch (IOException)
        {
            Sweep(last.Sent.Values);
            throw;
        }
    }

    static void Sweep(IEnumerable<string> needed)
    {
        foreach (string old in Directory.GetFiles(Folder).Except([ListFile, ServerFile, .. needed])) File.Delete(old);
    }
}
