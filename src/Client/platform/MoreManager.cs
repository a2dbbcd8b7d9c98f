using System.Text.Json;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The other games by the makers of this one, from a list on the net. Twelve of them are shown at a time. If the list has fewer, none are shown.
/// </summary>
public sealed class MoreManager : CV_Singleton<MoreManager>
{
    public const int Shown = 12;

    public sealed record IconInfo(string Package, Pixels Picture, bool IsInstalled = false);

    /// <summary>The pictures that come with the list, for the popup that shows it. Where one is null, the popup keeps its own look.</summary>
    public sealed record MoreEtcImgInfo(
        Pixels? Background = null,
        Pixels? GotIt = null,
        Pixels? IconBack = null,
        Pixels? More = null,
        Pixels? Start = null,
        Pixels? Close = null);

    /// <summary>
    /// A game of the list. Its two lists of countries look like "kr|jp". "", "empty" and "all" make no difference between countries.
    /// </summary>
    public sealed record Game(string AOS_PACKAGE, string IMG_URL, string AOS_ALLOW_CONTRY_CODE, string AOS_DENY_CONTRY_CODE)
    {
        public bool IsFor(string country)
        {
            var (allowed, denied) = (Countries(AOS_ALLOW_CONTRY_CODE), Countries(AOS_DENY_CONTRY_CODE));
            if (allowed.Length + denied.Length == 0) return true;
            if (country == "") return false;
            return allowed.Length > 0 ? allowed.Contains(country) : !denied.Contains(country);
        }

        static string[] Countries(string? list) => list is null or "" or "empty" or "all" ? [] : list.Split('|');
    }

    // The list as it comes from the net.
    sealed record GameList(
        string? DENY_APPID,
        JsonElement RATE,
        Game[]? PACKAGE,
        string? BG_IMG_URL_COL,
        string? GOTIT_IMG_URL,
        string? ICONBACK_IMG_URL,
        string? MORE_IMG_URL,
        string? START_IMG_URL,
        string? X_IMG_URL);

    Task? _fetch;
    IconInfo[] _games = [];
    public MoreEtcImgInfo Looks { get; private set; } = new();
    int _rate;                                           // percent, see isMoreViewOk
    bool _isFirstCall = true;

    /// <summary>True once the player has reached the harbour. Only from then on the title shows other games.</summary>
    public static bool IsSecondJoin
    {
        get => CV_PlayerPrefs.GetBool("MoreGame");
        set => CV_PlayerPrefs.SetBool("MoreGame", value);
    }

    public bool IsComplete => _games.Length >= Shown;

    /// <summary>
    /// True when the games can be shown now. The first call in a run of the game also needs luck: the list sets the chance, in percent.
    /// </summary>
    public bool isMoreViewOk()
    {
        bool isFirst = _isFirstCall;
        _isFirstCall = false;
        return IsComplete && (!isFirst || CV_Util.RandomRange(0, 100) < _rate);
    }

    public IconInfo[] getIconlist() => [.. _games.OrderBy(_ => World.Current.Random.Next()).Take(Shown)];

    /// <summary>Fetches the list, once for each run of the game.</summary>
    public Task connect_cdn() =>
        _fetch ??= Fetch(CV_App.Instance.Build.MoreGamesUrl, CV_App.Instance.Build.PackageId, CV_DeviceLocale.GetCountry());

    async Task Fetch(string address, string own, string country)
    {
        if (address == ""
            || await WebList.Read<GameList>(address) is not { PACKAGE: { } games } list
            || list.DENY_APPID?.Split('|').Contains(own) == true) return;
        var wanted = games.Where(game =>
            game is { AOS_PACKAGE: not (null or "" or "empty"), IMG_URL: not (null or "" or "empty") }
            && game.AOS_PACKAGE != own
            && game.IsFor(country)).ToArray();
        var pictures = await Task.WhenAll(wanted.Select(game => Picture(game.IMG_URL)));
        var looks = await Task.WhenAll(new[]
        {
            list.BG_IMG_URL_COL,
            list.GOTIT_IMG_URL,
            list.ICONBACK_IMG_URL,
            list.MORE_IMG_URL,
            list.START_IMG_URL,
            list.X_IMG_URL
        }.Select(Picture));
        Looks = new(looks[0], looks[1], looks[2], looks[3], looks[4], looks[5]);
        _ = int.TryParse(list.RATE.ToString(), out _rate);
        _games =
        [
            .. wanted.Zip(pictures)
                .Where(pair => pair.Second != null)
                .Select(pair => new IconInfo(pair.First.AOS_PACKAGE, pair.Second!, IsInstalled(pair.First.AOS_PACKAGE)))
        ];
    }

    static Task<Pixels?> Picture(string? address) =>
        address is null or "" or "empty" ? Task.FromResult<Pixels?>(null) : WebTextureCacheInDisk.GetTexture(address + ".png");

    // A Linux desktop has a file "NAME.desktop" for each installed program. The name comes from the net, so it is checked first that it leads to no
    // other folder.
    static bool IsInstalled(string package)
    {
        if (Path.GetFileName(package) != package) return false;
        string[] folders =
        [
            Environment.GetEnvironmentVariable("XDG_DATA_HOME") is { Length: > 0 } own
                ? own
                : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".local/share"),
            .. (Environment.GetEnvironmentVariable("XDG_DATA_DIRS") is { Length: > 0 } shared
                ? shared
                : "/usr/local/share:/usr/share").Split(Path.PathSeparator),
        ];
        return folders.Any(folder => File.Exists(Path.Combine(folder, "applications", package + ".desktop")));
    }
}
