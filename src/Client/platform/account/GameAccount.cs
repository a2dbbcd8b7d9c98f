using System.Security.Cryptography;
using System.Text.Json;

namespace Brinecast.Client;

/// <summary>
/// The player's account on this computer, which lies in a file. Two games may be running with the same account, so read the file again before each
/// change.
/// </summary>
public sealed class GameAccount
{
    public sealed record Score(long Best, DateTime Time);

    public string Id = RandomNumberGenerator.GetHexString(64), Name = "";
    public int Sign;                                     // the player's picture, one of PlayerSign
    public Dictionary<string, DateTime> Achievements = [];
    public Dictionary<string, Score> Scores = [];

    static string AccountFile => Path.Combine(Profile.Current.AccountFolder, "account.json");
    static string SlotFile => Path.Combine(Profile.Current.AccountFolder, "account.saved");

    public static GameAccount? Read() => CV_Save.LoadBinaryLocalData<GameAccount>(AccountFile);

    public bool Write() => SafeFile.TryWrite(AccountFile, JsonSerializer.SerializeToUtf8Bytes(this, CV_Save.Json), isPrivate: true);

    public static byte[]? ReadSlot() => File.Exists(SlotFile) ? File.ReadAllBytes(SlotFile) : null;
    public static void WriteSlot(byte[] data) => SafeFile.Write(SlotFile, data, isPrivate: true);
    public static void DeleteSlot() => File.Delete(SlotFile);

    public static void Delete()
    {
        DeleteSlot();
        File.Delete(AccountFile);
    }
}
