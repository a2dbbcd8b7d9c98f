using System.Globalization;
using System.Runtime.InteropServices;
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Desktop;
using Brinecast.Engine;

CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
Options options;
try { options = Options.Read(args); }
catch (ArgumentException wrong)
{
    Console.Error.WriteLine(wrong.Message);
    return 2;
}
if (options.WantsHelp)
{
    Console.WriteLine(Options.Help);
    return 0;
}
if (options.Economy > 0)
{
    EconomyTrials.Run(options.Economy, Console.WriteLine);
    return 0;
}

Log.Least = options.Developer ? LogLevel.Info : LogLevel.Warning;
Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
SoundBook.Register();
ArtBook.Register();
int? seed = options.Fights > 0 || options.Album != null ? 1 : null;       // the same each time
using var world = new World { Random = seed is { } given ? new(given) : new() };
world.Set(new Profile(options.Auto > 0 || options.Tour > 0 ? Directory.CreateTempSubdirectory("brinecast").FullName : options.Profile ?? Profile.DefaultFolder));
if (options.Fights > 0)
{
    Interface.Load();
    new FightTrials(world).Run(options.Fights, Console.WriteLine);
    return 0;
}
using var server = options.Server == null && options.Gallery == null ? new LocalServer(world, options.Developer || options.Auto > 0 || options.Tour > 0, skipsTutorial: options.Fish != 0 || options.Auto > 0 || options.Tour > 0 || options.Bench, options.Trips, seed) : null;
world.Set<OwnServer>(server);
if (server != null) _ = OwnServer.Prepare();                         // while the window opens; the title tells what is wrong
if (options.Auto > 0)
{
    Interface.Load();
    Agree();
    bool isWell = AutoCasts.Run(world, options.Fish == 0 ? 501 : options.Fish, options.Auto);
    server?.Dispose();
    Directory.Delete(Profile.Current.Folder, recursive: true);
    return isWell ? 0 : 1;
}
bool isPicture = options.Shot != null || options.Gallery != null || options.Album != null || options.Bench || options.Tour > 0;
WindowHost window;
try { window = new WindowHost(world, "Brinecast", options.Size ?? (isPicture ? (720, 1280) : null)); }
catch (InvalidOperationException wrong)
{
    Console.Error.WriteLine(wrong.Message);
    return 1;
}
using var open = window;

Interface.Load();
if (options.Language is { } language) CV_App.Instance.SaveLanguage(language);
if (isPicture || options.Fish != 0) Agree();
CV_App.Instance.SetLanguage();                                       // a view without the game around it needs it from its first text on
if (options.Gallery != null)
{
    LoadTables();
    Gallery.Save(options.Gallery);
    foreach (var (kind, names) in PictureNames.Of(TableSet.Published)) Gallery.SaveIcons(Path.Combine(options.Gallery, $"icons-{kind}.png"), names);
    SceneGallery.Save(world, window, options.Gallery);
    ViewGallery.Save(world, window, options.Gallery);
}
else
{
    if (options.Server != null) Array.Fill(NetworkService.Instance._serverUrl, options.Server);
    if (options.Developer) _ = CV_CheatKey.Instance;
    if (options.View != null)
    {
        LoadTables();
        var stage = new SceneObject("Views").AddComponent<Overlay>().Object;
        try { foreach (string name in options.View.Split(',')) Templates.Current.Open(name, stage).ShowSample(); }
        catch (ArgumentException unknown)
        {
            Console.Error.WriteLine(unknown.Message);
            return 2;
        }
    }
    else if (options.Fish != 0) DirectPlay.Start(options.Fish);
    else EntrySceneController.Start();

    if (options.Bench) Bench.Run(world, window, fishes: options.Fish != 0);
    else if (options.Tour > 0)
    {
        bool isWell = Tour.Run(world, window, options.Tour);
        server?.Dispose();
        Directory.Delete(Profile.Current.Folder, recursive: true);
        return isWell ? 0 : 1;
    }
    else if (options.Album != null)
    {
        if (!Album.Save(world, window, options.Album)) return 1;
    }
    else if (options.Shot != null)
    {
        new HeadlessHost(world).Run(options.At);
        window.SavePicture(options.Shot);
    }
    else
    {
        window.SetIcon(PictureBook.Paint("fishing", 64));
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        window.Run();
    }
}
return 0;

// Where the game plays by itself, nobody answers its first questions.
static void Agree()
{
    GDPRManager.IsAgreed = true;
    CV_PlayerPrefs.SetBool(CV_Define.KEY_AGREE, true);
}

// As if the player had closed the window. Who asks again gets it at once.
void Close(PosixSignalContext signal)
{
    signal.Cancel = !world.IsQuitting;
    world.Quit();
}

void LoadTables()
{
    var tables = TableData.LoadAsync();
    new HeadlessHost(world).RunUntil(() => tables.IsCompleted);
}
