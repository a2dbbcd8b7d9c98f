/*
 * Turns the command line into fields, and derives from them how the run behaves. Read takes the
 * arguments from one queue: the loop takes an option's name, and the local functions below it take
 * and check the values that follow. Bad input ends in an ArgumentException, whose message Program
 * prints before it returns 2. Session reads the fields and derived properties to choose its
 * folder, server, window and task.
 */
using System.Globalization;
using Brinecast.Contract;

namespace Brinecast.Desktop;

/// <summary>The options of the command line.</summary>
sealed class Options
{
    /// <summary>
    /// Nothing ties this text to the switch in Read, so a new option has to be entered in both.
    /// </summary>
    public const string Help = """
        play                             plays
          --profile DIR                  keeps settings, progress and the local account there, apart from the player's own
          --account DIR                  looks for the local account there: to try one account with several profiles
          --server URL                   talks to another server than the one inside
          --developer                    shows the frame time, the log and how far a fish may swim, and tools that choose the next bite or change the account
          --trips SECONDS                brings partners back from their trips alone after so long
          --size WIDTHxHEIGHT            opens the window this large
          --language NAME                speaks Korean, German, Japanese ...
          --shot FILE [--at SECONDS]     saves a picture of the window after so much game time and ends
          --view NAME [--shot FILE]      shows one view with sample data; several names with commas lie over one another. To try alone:
                                         QM_Fishing, BSAnimations1 (a bow), JoystickInput_Sample, TapGestureTest, Camera_Sample,
                                         LW_NPCLobbyTest (what partners do), AttendanceItem_Sample, CombineAds_Sample, CrossPromotion_Sample
          --fish [STAGE]                 goes straight to fishing, in stage 501 or another that is open to the player
          --auto N [--fish STAGE]        plays N casts by itself with a new player, without a window, and prints a line for each;
                                         a server named by --server must run with --developer
          --fish [STAGE] --album DIR     lets the game play by itself and saves a picture of each turn of the play
          --postcard FILE                saves harbour, fight and catch side by side, as a PNG or JPEG file
          --gallery DIR [KIND]           saves contact sheets of all there is, or only of fishes, people, icons, scenes or views
          --bench                        prints start-up time, frame times and memory; with --fish for each turn of a play
          --tour MINUTES                 goes round all screens, boxes, waters and tanks by itself, and prints the memory after each round
          --fights [COUNT] [--fish STAGE]
                                         lets made-up players fight every fish so many times, without a window, and prints how they did
                                         in each water, or with each fish of one
          --economy [DAYS]               lets made-up players play for so many days, without a window, and prints what they own
          --help                         prints this
        """;

    /// <summary>
    /// Also the water for --auto when no --fish is given, and the one that the postcard is taken
    /// in.
    /// </summary>
    public const int FirstStage = 501;
    /// <summary>
    /// Session.SaveGallery compares the chosen word with the same texts, so a new kind needs a
    /// branch there too.
    /// </summary>
    static readonly string[] GalleryKinds = ["fishes", "people", "icons", "scenes", "views"];

    public string? Profile, Account, Server, Shot, View, Gallery, GalleryKind, Album, Postcard;
    public int? Language;
    /// <summary>
    /// Zero means that the option wasn't given, which holds because Read refuses 0 for the first
    /// five. Trips may be 0, so its default is the largest int instead.
    /// </summary>
    public int Fish, Auto, Fights, Economy, Tour, Trips = int.MaxValue;
    public float At = 3;
    /// <summary>
    /// Null leaves the choice to Session, which takes the postcard's size, 720x1280 for unattended
    /// runs, or none.
    /// </summary>
    public (int Width, int Height)? Size;
    public bool Bench, Developer, WantsHelp;

    /// <summary>Whether the game plays by itself, with a new player who is thrown away afterwards.</summary>
    public bool IsTrial => Auto > 0 || Tour > 0 || Postcard != null;
    /// <summary>Whether chance is the same in each run.</summary>
    public bool IsRepeatable => Fights > 0 || Album != null;
    /// <summary>Whether the window is opened only for pictures or measurements, with nobody in front of it.</summary>
    public bool IsUnattended => Shot != null || Gallery != null || Album != null || Postcard != null || Bench || Tour > 0;
    /// <summary>Whether the run uses a profile of its own that is deleted afterwards, so that nothing of the player's changes.</summary>
    public bool IsFleeting => IsTrial || (Profile == null && (IsUnattended || Fights > 0));
    /// <summary>
    /// When this is false, Session makes no LocalServer: another server is named, or the run only
    /// draws sheets or tries fights.
    /// </summary>
    public bool HasOwnServer => Server == null && Gallery == null && Fights == 0;
    public bool SkipsTutorial => Fish != 0 || IsTrial || Bench;

    public static Options Read(string[] args)
    {
        var options = new Options();
        var rest = new Queue<string>(args);
        // Declared outside the loop because the local functions name the current option in their
        // messages.
        string? name;
        // A value that no option has taken comes round as a name and ends in the default case.
        // When an option is repeated, the last one counts.
        while (rest.TryDequeue(out name))
            switch (name)
            {
                case "--profile": options.Profile = Value(); break;
                case "--account": options.Account = Value(); break;
                case "--server": options.Server = Address(); break;
                case "--developer": options.Developer = true; break;
                case "--trips": options.Trips = Number(0, int.MaxValue, "seconds"); break;
                case "--size": options.Size = Size(); break;
                case "--language": options.Language = Language(); break;
                case "--shot": options.Shot = Value(); break;
                case "--at": options.At = Seconds(); break;
                case "--view": options.View = Value(); break;
                case "--fish": options.Fish = NumberOr(FirstStage); break;
                case "--auto": options.Auto = Number(1, 1000, "a number of casts, up to 1000"); break;
                case "--album": options.Album = Value(); break;
                case "--postcard": options.Postcard = Value(); break;
                case "--gallery":
                    options.Gallery = Value();
                    // Must come after Value, which takes the folder from the queue first.
                    options.GalleryKind = KindOrNone();
                    break;
                case "--bench": options.Bench = true; break;
                case "--tour": options.Tour = Number(1, int.MaxValue, "minutes"); break;
                case "--fights": options.Fights = NumberOr(5); break;
                case "--economy": options.Economy = NumberOr(30); break;
                case "--help" or "-h": options.WantsHelp = true; break;
                default: throw new ArgumentException($"'{name}' is no option; --help lists them");
            }
        // Checked after the loop, so --album may stand before --fish.
        if (options.Album != null && options.Fish == 0) throw new ArgumentException("--album needs --fish");
        return options;

        // Text that starts with two dashes counts as the next option, so "--shot --bench" fails. A
        // single dash passes, so "--trips -5" gets as far as the range check in Number.
        string Value() =>
            rest.TryDequeue(out string? value) && !value.StartsWith("--") ? value : throw new ArgumentException($"{name} needs a value");
        // Only builds the exception, so that callers can throw it inside an expression.
        ArgumentException Wants(string what) => new($"{name} wants {what}");

        // Both bounds are included: --auto takes 1000 and refuses 1001.
        int Number(int least, int most, string what) =>
            int.TryParse(Value(), out int number) && number >= least && number <= most ? number : throw Wants(what);

        // The number that follows the option, or the usual one when another option or nothing follows.
        int NumberOr(int usual)
        {
            // Peeks first, so that an option that follows stays in the queue: "--fish --bench"
            // gives 501 and still reads --bench. A number is taken even if it is 0 or below, and
            // then refused.
            if (!rest.TryPeek(out string? next) || !int.TryParse(next, out int number)) return usual;
            rest.Dequeue();
            return number > 0 ? number : throw Wants("a number above 0");
        }

        // Null stands for all kinds. The word is taken only when it isn't an option, and must
        // match in upper and lower case.
        string? KindOrNone() =>
            !rest.TryPeek(out string? next) || next.StartsWith("--") ? null
                : GalleryKinds.Contains(rest.Dequeue()) ? next
                : throw Wants($"one of {string.Join(", ", GalleryKinds)}");

        // Reads the point as the decimal sign whatever the machine's culture; NaN fails the range
        // check.
        float Seconds() =>
            float.TryParse(Value(), CultureInfo.InvariantCulture, out float seconds) && seconds is >= 0 and <= 3600
                ? seconds
                : throw Wants("seconds, up to 3600");

        string Address() =>
            Uri.TryCreate(Value(), UriKind.Absolute, out var server) && server.Scheme is "http" or "https"
                ? server.AbsoluteUri.TrimEnd('/')
                : throw Wants("an address, such as http://127.0.0.1:8080");

        (int, int) Size()
        {
            // Splits at a small x only: "720x1280" gives two sides, "720X1280" one, which is
            // refused.
            string[] sides = Value().Split('x');
            return sides.Length == 2
                && int.TryParse(sides[0], out int width) && int.TryParse(sides[1], out int height)
                && width is >= 90 and <= 4096 && height is >= 160 and <= 4096
                ? (width, height)
                : throw Wants("pixels, such as 720x1280");
        }

        int Language()
        {
            string start = Value();
            // The first language that begins with the given text wins, so a short form is enough.
            // Its index in aLanguage is what Session saves.
            int index = Array.FindIndex(CV_Define.aLanguage, known => known.StartsWith(start, StringComparison.OrdinalIgnoreCase));
            return index >= 0 ? index : throw Wants($"one of {string.Join(", ", CV_Define.aLanguage)}");
        }
    }
}
