using System.Text.Json;

namespace Brinecast.Contract;

/// <summary>What this build of the game is, for client and server, from content/ProjectInformation.json.</summary>
public sealed class CV_ProjectInformation
{
    public string BundleVersion { get; init; } = "0.0.0";
    public int BundleCode { get; init; } = 1;
    public int ServerType { get; init; }                // 0 Develop, 1 QA, 2 Live
    // To play takes a server. A mode without one is for looking at single screens.
    public CV_Enum.eNetworkMode NetworkMode { get; init; } = CV_Enum.eNetworkMode.Only_Server;
    // An open beta: accounts don't last, so players can't rename themselves, connect a platform or buy corals with real money.
    public bool IsOBT { get; init; }
    public bool IsNewFishCatchCamera { get; init; }     // the camera flies to a caught fish, in place of watching it from the boat
    public bool OpensAllContents { get; init; }         // trips, trades, the grade shop and the cups don't wait for the player's level
    public bool IsTutorialTest { get; init; }           // for writers of lessons: the server isn't told of those done before the lobby is loaded
    public bool CheatUseLocalMissionData { get; init; } // for writers of mission stories: a login brings made-up missions
    public int StartMissionStoryMissionIndex { get; init; }     // of the made-up stage missions, those before this one are done

    // Addresses. They are "" where there is no such page.
    public string MarketUrl { get; init; } = "";        // where players get and rate the game
    public string SupportUrl { get; init; } = "";
    public string SupportUrlKorean { get; init; } = "";
    public string FanPageUrl { get; init; } = "";
    public string PrivacyUrl { get; init; } = "";       // more about the privacy policy
    // Where each version has a folder with its tables and texts, for servers that have none themselves. It has to end with "/".
    public string ContentUrl { get; init; } = "";
    public string MoreGamesUrl { get; init; } = "";     // list of the makers' other games
    // List of the games that the makers recommend at present. To show one, the harbour needs a button that calls TryCrossPromotion.
    public string PromotionUrl { get; init; } = "";
    public string DeveloperUrl { get; init; } = "";     // the makers' own page in the store
    public string StoreUrl { get; init; } = "";         // a game's page in the store, up to the id of that game

    public string PackageId { get; init; } = "brinecast";       // this game's id in the store and in the lists of games

    /// <summary>Base64 texts, both or none. With them all requests and replies are encrypted.</summary>
    public string CryptoKey { get; init; } = "";
    public string CryptoIV { get; init; } = "";
    public bool IsEncrypt => CryptoKey != "";

    public static CV_ProjectInformation Load(string? content = null)
    {
        string file = Path.Combine(content ?? ContentFolder.Of(""), "ProjectInformation.json");
        return File.Exists(file) ? JsonSerializer.Deserialize<CV_ProjectInformation>(File.ReadAllText(file))! : new();
    }

    public string GetContentAddress()
    {
        if (ContentUrl == "") return "";
        string server = ServerType switch { 0 => "Develop", 1 => "QA", _ => "Live" };
        return $"{ContentUrl}{BundleVersion}_c{BundleCode}_{server}{(IsOBT ? "_obt" : "")}/";
    }

    public string GetDisplayVersion() => $"Ver {BundleVersion}";
    public string GetDisplayBuildVersion() => $"Ver {BundleVersion}.{BundleCode}.{ServerType switch { 0 => "D", 1 => "Q", 2 => "L", _ => "" }}";
}
