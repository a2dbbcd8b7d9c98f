using System.Runtime.InteropServices;
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Desktop;

/// <summary>One run of the program as the options want it, with the game's world, the player's folder, the server inside and the window.</summary>
sealed class Session : IDisposable
{
    const int Done = 0, Failed = 1, Misused = 2;                     // the exit codes of the program

    readonly Options _options;
    readonly World _world;
    readonly string _folder;
    readonly LocalServer? _server;
    WindowHost? _window;

    public Session(Options options)
    {
        _options = options;
        SoundBook.Register();
        ArtBook.Register();
        int? seed = options.IsRepeatable ? 1 : null;
        _world = new() { Random = seed is { } given ? new(given) : new() };
        _folder = options.IsFleeting ? Directory.CreateTempSubdirectory("brinecast").FullName : options.Profile ?? Profile.DefaultFolder;
        _world.Set(new Profile(_folder, options.Account));
        if (OperatingSystem.IsLinux()) _world.Set<DesktopNotices>(new DBusNotices());
        if (!options.HasOwnServer) return;
        _server = new(_world, options.Developer || options.IsTrial, options.SkipsTutorial, options.Trips, seed);
        _world.Set<OwnServer>(_server);
        // The server starts while the window opens. If that fails, the title screen tries again and tells what is wrong.
        OwnServer.Prepare().ContinueWith(static early => early.Exception);
    }

    public int Run()
    {
        if (!Load()) return Failed;
        if (_options.Fights > 0) return Fight();
        if (_options.Auto > 0) return Cast();
        Settle();
        if (_options.Gallery != null) return SaveGallery(_options.Gallery);
        if (!Begin()) return Misused;
        if (_options.Bench) return Measure();
        if (_options.Tour > 0) return Tour.Run(_world, _window!, _options.Tour) ? Done : Failed;
        if (_options.Album != null) return Album.Save(_world, _window!, _options.Album) ? Done : Failed;
        if (_options.Postcard != null) return Postcard.Save(_world, _window!, _options.Postcard) ? Done : Failed;
        if (_options.Shot != null) return Shoot(_options.Shot);
        return Play();
    }

    public void Dispose()
    {
        _window?.Dispose();
        _server?.Dispose();
        _world.Dispose();
        if (_options.IsFleeting) Directory.Delete(_folder, recursive: true);
    }

    // Opens the window and loads the interface. When the machine lacks something for that, this explains it and returns false.
    bool Load()
    {
        try
        {
            if (_options is { Fights: 0, Auto: 0 })
                _window = new(
                    _world,
                    "Brinecast",
                    _options.Size ?? (_options.Postcard != null ? Postcard.Size : _options.IsUnattended ? (720, 1280) : null),
                    isSilent: _options.IsUnattended);
            Interface.Load();
            return true;
        }
        catch (InvalidOperationException lack)
        {
            Display.Explain(lack.Message);
            return false;
        }
    }

    // ---- without a window ----

    int Fight()
    {
        if (new FightTrials(_world).Run(_options.Fights, _options.Fish == 0 ? null : _options.Fish, Console.WriteLine))
            return Done;
        Console.Error.WriteLine($"There is no water {_options.Fish} to fish in");
        return Misused;
    }

    int Cast()
    {
        Agree();
        Connect();
        return AutoCasts.Run(_world, _options.Fish == 0 ? Options.FirstStage : _options.Fish, _options.Auto) ? Done : Failed;
    }

    // ---- in the window ----

    // Answers the questions that the game would ask at its first start, as far as the options have an answer.
    void Settle()
    {
        if (_options.Language is { } language) CV_App.Instance.SaveLanguage(language);
        if (_options.IsUnattended || _options.Fish != 0) Agree();
        CV_App.Instance.SetLanguage();                               // a view that is shown alone needs the language before its first text
    }

    /// <summary>Opens what the window shows first: some views alone, a fishing play, or the title. False when there is no such view.</summary>
    bool Begin()
    {
        Connect();
        if (_options.Developer) _ = CV_CheatKey.Instance;
        if (_options.View != null) return ShowViews(_options.View.Split(','));
        if (_options.Fish != 0) DirectPlay.Start(_options.Fish);
        else EntrySceneController.Start(_options.IsUnattended ? NameRules.MakeUp() : null);
        return true;
    }

    void Connect()
    {
        if (_options.Server != null) Array.Fill(NetworkService.Instance._serverUrl, _options.Server);
    }

    bool ShowViews(string[] names)
    {
        LoadTables();
        var stage = new SceneObject("Views").AddComponent<Overlay>().Object;
        View? below = null;
        try
        {
            foreach (string name in names)
            {
                var view = Templates.Current.Open(name, stage);
                view.ShowSample();
                (below as ViewController)?.OnBackground(name);       // some views make room for what lies above them
                below = view;
            }
        }
        catch (ArgumentException unknown)
        {
            Console.Error.WriteLine(unknown.Message);
            return false;
        }
        return true;
    }

    int SaveGallery(string folder)
    {
        LoadTables();
        Directory.CreateDirectory(folder);
        if (Wants("fishes")) Gallery.SaveFishes(folder);
        if (Wants("people")) Gallery.SavePeople(folder);
        if (Wants("icons")) Gallery.SaveIcons(folder);
        foreach (var (kind, names) in PictureNames.Of(TableSet.Published))
            if (Wants("icons") || Wants(kind)) Gallery.SaveIcons(Path.Combine(folder, $"icons-{kind}.png"), names);
        if (Wants("scenes")) SceneGallery.Save(_world, _window!, folder);
        if (Wants("views")) ViewGallery.Save(_world, _window!, folder);
        return Done;

        bool Wants(string kind) => _options.GalleryKind is null || _options.GalleryKind == kind;
    }

    int Measure()
    {
        Bench.Run(_world, _window!, fishes: _options.Fish != 0);
        return Done;
    }

    int Shoot(string file)
    {
        new HeadlessHost(_world).Run(_options.At);
        _window!.SavePicture(file);
        return Done;
    }

    int Play()
    {
        _window!.SetIcon(PictureBook.Paint("fishing", 64));
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        _window.Run();
        return Done;
    }

    // Ends the game on a signal, as if the player had closed the window. A second signal ends the program at once.
    void Close(PosixSignalContext signal)
    {
        signal.Cancel = !_world.IsQuitting;
        _world.Quit();
    }

    // Agrees to the terms in the player's place.
    static void Agree()
    {
        GDPRManager.IsAgreed = true;
        CV_PlayerPrefs.SetBool(CV_Define.KEY_AGREE, true);
    }

    void LoadTables()
    {
        var tables = TableData.LoadAsync();
        new HeadlessHost(_world).RunUntil(() => tables.IsCompleted);
    }
}
