using System.Globalization;
using Brinecast.Contract;

namespace Brinecast.Desktop;

/// <summary>What the player or a developer asked for on the command line.</summary>
sealed class Options
{
    public const string Help = """
        play                             plays
          --profile DIR                  keeps settings and the local account there
          --server URL                   talks to another server than the one inside
          --developer                    shows the frame time and the log, and tools that choose the next bite or change the account
          --trips SECONDS                brings partners back from their trips alone after so long
          --size WIDTHxHEIGHT            opens the window this large
          --language NAME                speaks Korean, German, Japanese ...
          --shot FILE [--at SECONDS]     saves a picture of the window after so much game time and ends
          --view NAME [--shot FILE]      shows one view with sample data; several names with commas lie over one another. To try alone:
                                         QM_Fishing and BSAnimations1 (a bow)
          --fish [STAGE]                 goes straight to fishing, in stage 501 or another that is open to the player
          --auto N [--fish STAGE]        plays N casts by itself with a new player, without a window, and prints a line for each
          --fish [STAGE] --album DIR     lets the game play by itself and saves a picture of each turn of the play
          --gallery DIR                  saves contact sheets: fishes, people, icons, waters, views
          --bench                        prints start-up time, frame times and memory; with --fish for each turn of a play
          --tour MINUTES                 goes round all screens, boxes, waters and tanks by itself, and prints the memory after each round
          --fights [COUNT]               lets made-up players fight every fish so many times, without a window, and prints how they did
          --economy [DAYS]               lets made-up players play for so many days, without a window, and prints what they own
          --help                         prints this
        """;

    public string? Profile, Server, Shot, View, Gallery, Album;
    public int? Language;
    public int Fish, Auto, Fights, Economy, Tour, Trips = int.MaxValue;
    public float At = 3;
    public (int Width, int Height)? Size;
    public bool Bench, Developer, WantsHelp;

    public static Options Read(string[] args)
    {
        var options = new Options();
        var rest = new Queue<string>(args);
        string? name;
        while (rest.TryDequeue(out name))
            switch (name)
            {
                case "--profile": options.Profile = Value(); break;
                case "--server": options.Server = Uri.TryCreate(Value(), UriKind.Absolute, out var server) && server.Scheme is "http" or "https" ? server.AbsoluteUri.TrimEnd('/') : throw new ArgumentException("--server wants an address, such as http://127.0.0.1:8080"); break;
                case "--developer": options.Developer = true; break;
                case "--trips": options.Trips = int.TryParse(Value(), out int seconds) && seconds >= 0 ? seconds : throw new ArgumentException("--trips wants seconds"); break;
                case "--shot": options.Shot = Value(); break;
                case "--at": options.At = float.TryParse(Value(), CultureInfo.InvariantCulture, out float at) && at is >= 0 and <= 3600 ? at : throw new ArgumentException("--at wants seconds, up to 3600"); break;
                case "--view": options.View = Value(); break;
                case "--fish":
                    options.Fish = 501;
                    if (rest.TryPeek(out string? stage) && int.TryParse(stage, out int given)) { options.Fish = given; rest.Dequeue(); }
                    break;
                case "--auto": options.Auto = int.TryParse(Value(), out int casts) && casts is >= 1 and <= 10000 ? casts : throw new ArgumentException("--auto wants a number of casts"); break;
                case "--tour": options.Tour = int.TryParse(Value(), out int minutes) && minutes >= 1 ? minutes : throw new ArgumentException("--tour wants minutes"); break;
                case "--album": options.Album = Value(); break;
                case "--fights":
                    options.Fights = 5;
                    if (rest.TryPeek(out string? count) && int.TryParse(count, out int fights)) { options.Fights = fights; rest.Dequeue(); }
                    break;
                case "--economy":
                    options.Economy = 30;
                    if (rest.TryPeek(out string? length) && int.TryParse(length, out int days)) { options.Economy = days; rest.Dequeue(); }
                    break;
                case "--gallery": options.Gallery = Value(); break;
                case "--size":
                    string[] sides = Value().Split('x');
                    options.Size = sides.Length == 2 && int.TryParse(sides[0], out int width) && int.TryParse(sides[1], out int height) && width is >= 90 and <= 4096 && height is >= 160 and <= 4096
                        ? (width, height) : throw new ArgumentException("--size wants pixels, such as 720x1280");
                    break;
                case "--language":
                    string language = Value();
                    options.Language = Array.FindIndex(CV_Define.aLanguage, known => known.StartsWith(language, StringComparison.OrdinalIgnoreCase)) is >= 0 and var index ? index : throw new ArgumentException($"--language wants one of {string.Join(", ", CV_Define.aLanguage)}");
                    break;
                case "--bench": options.Bench = true; break;
                case "--help" or "-h": options.WantsHelp = true; break;
                default: throw new ArgumentException($"'{name}' is no option; --help lists them");
            }
        if (options.Album != null && options.Fish == 0) throw new ArgumentException("--album needs --fish");
        return options;

        string Value() => rest.TryDequeue(out string? value) && !value.StartsWith("--") ? value : throw new ArgumentException($"{name} needs a value");
    }
}
