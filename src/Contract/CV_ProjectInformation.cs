using System.Text.Json;

namespace Brinecast.Contract;

/// <summary>What this build of the game is, for client and server, from content/ProjectInformation.json.</summary>
public sealed class CV_ProjectInformation
{
    public string BundleVersion { get; init; } = "0.0.0";
    public int BundleCode { get; init; } = 1;
    public int ServerType { get; init; } // 0 Develop, 1 QA, 2 Live
    public CV_Enum.eNetworkMode NetworkMode { get; init; } = CV_Enum.eNetworkMode.Only_Server;
    public bool IsOBT { get; init; }     // open beta: accounts are only lent, so they get no names and no platform
    public bool IsNewFishCatchCamera { get; init; }     // flies to a fish that is caught, rather than watch it from the boat
    public bool OpensAllContents { get; init; }         // whatever the player's level
    public bool IsTutorialTest { get; init; }           // lessons are passed without a word to the server, for whoever writes them
    public bool CheatUseLocalMissionData { get; init; } // a login brings made-up missions, for whoever writes their stories
    public int StartMissionStoryMissionIndex { get; init; }     // of these, the waters' missions before this one are done

    /// <summary>Addresses; "" where there is no such page.</summary>
    public string MarketUrl { get; init; } = "";        // where players get and rate the game
    public string SupportUrl { get; init; } = "";
    public string SupportUrlKorean { get; init; } = "";
    public string FanPageUrl { get; init; } = "";
    public string PrivacyUrl { get; init; } = "";       // more about the privacy policy
    public string ContentUrl { get; init; } = "";       // folder with the tables and texts of each version, for servers that have none themselves
    public string MoreGamesUrl { get; init; } = "";     // list of the makers' other games
    public string PromotionUrl { get; init; } = "";     // list of those that they recommend just now
    public string DeveloperUrl { get; init; } = "";     // their own page in the store
    public string StoreUrl { get; init; } = "";         // a game's page in the store, up to the id of that game

    public string PackageId { get; init; } = "brinecast";       // by which the store and these lists know this game

    /// <summary>Base64 texts, both or none. With them all that goes to the server and back is enciphered.</summary>
    public string CryptoKey { get; init; } = "";
    public string CryptoIV { get; init; } = "";
    public bool IsEncrypt => CryptoKey != "";

    public static CV_ProjectInformation Load(string? content = null) =>
        Path.Combine(content ?? ContentFolder.Of(""), "ProjectInformation.json") is var file && File.Exists(file) ? JsonSerializer.Deserialize<CV_ProjectInformation>(File.ReadAllText(file))! : new();

    public string GetContentAddress() => ContentUrl == "" ? "" : $"{ContentUrl}{BundleVersion}_c{BundleCode}_{ServerType switch { 0 => "Develop", 1 => "QA", _ => "Live" }}{(IsOBT ? "_obt" : "")}/";

    public string GetDisplayVersion() => $"Ver {BundleVersion}";
    public string GetDisplayBuildVersion() => $"Ver {BundleVersion}.{BundleCode}.{ServerType switch { 0 => "D", 1 => "Q", 2 => "L", _ => "" }}";
}
