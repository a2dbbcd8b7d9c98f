using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

// A process can have only one current world. So tests run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brinecast.Tests;

/// <summary>A world without a window for one test. The test fails when an error was logged that it didn't expect.</summary>
public abstract class GameTest : IDisposable
{
    /// <summary>The player's time zone: an hour ahead of the server's, and two in summer.</summary>
    static readonly TimeZoneInfo Zone = TimeZoneInfo.CreateCustomTimeZone("Harbour", TimeSpan.FromHours(1), null, null, null,
    [
        TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue, DateTime.MaxValue.Date, TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 2, 0, 0), 3, 29),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 3, 0, 0), 10, 25)),
    ]);

    protected World World { get; } = new(new GameClock(new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero), Zone)) { Random = new(1) };
    protected HeadlessHost Host { get; }
    /// <summary>An empty profile. Its folder is made when the first thing is stored in it.</summary>
    protected Profile Profile { get; } = new(Path.Combine(Path.GetTempPath(), $"brinecast-{Guid.NewGuid():N}"));
    readonly List<string> _errors = [];
    readonly List<GameServer> _servers = [];

    protected GameTest()
    {
        Environment.SetEnvironmentVariable("LC_ALL", "en_US.UTF-8");   // the player's system is English, whatever system the tests run on
        Host = new HeadlessHost(World);
        World.Set(Profile);
        Log.Written += Listen;
    }

    /// <summary>The real server with the game's own tables, until the test ends.</summary>
    protected GameServer StartServer(bool skipsTutorial = true, bool isDeveloper = false, int port = 0, string dataFile = "server.db")
    {
        var server = GameServer.Start(new()
        {
            DataFile = Profile.PathOf(dataFile), Tables = TableReader.ReadFolder(ContentFolder.Tables), Clock = World.Clock, Seed = 1,
            SkipsTutorial = skipsTutorial, Developer = isDeveloper, Port = port,
        });
        _servers.Add(server);
        return server;
    }

    /// <summary>Gives the player a level, coins and so on, as far as the request names them. Only a developer's server does that.</summary>
    protected void Grant(CheatService request)
    {
        var reply = request.Request().OnSuccess(granted => GameIoc.PlayerViewModel.UpdatePlayer(granted.player));
        Assert.True(Host.RunUntil(() => reply.IsSuccess));
    }

    /// <summary>
    /// A player taps the one button of the view that has this name (<see cref="Finding.Buttons"/>), and the game goes on for a second.
    /// </summary>
    protected void Press(Component view, string name)
    {
        var buttons = view.Buttons();
        Button[] found = [.. buttons[name].Distinct()];
        Assert.True(
            found.Length == 1,
            $"{found.Length} buttons are called '{name}' in {view}. There are: {string.Join(", ", buttons.Select(named => named.Key))}.");
        var button = found[0];
        Assert.True(button.IsInteractable, $"'{name}' in {view} is switched off.");
        Stage.Current.Layout();                                      // drawing would do this, but a test draws nothing
        Assert.False(Stage.Current.IsBlocked, $"The game takes no touches, not even on '{name}' in {view}.");
        var touched = Stage.Current.Hit(button.Middle());
        Assert.True(touched == button, $"A finger on '{name}' in {view} touches {touched}.");
        button.Tap();
        Host.Run(1);
    }

    /// <summary>Clicks wherever the pointer is, as the mouse does. Both times are in seconds.</summary>
    protected void Click(float held, float pause)
    {
        World.Input.Finger.Press();
        Host.Run(held);
        World.Input.Finger.Release();
        Host.Run(pause);
    }

    void Listen(LogLevel level, string text)
    {
        if (level == LogLevel.Error) lock (_errors) _errors.Add(text);
    }

    protected bool HasErrors => _errors.Count > 0;

    /// <summary>Says that an error with this text was to be expected, so that the test doesn't fail by it. Fails if there was none.</summary>
    protected void ExpectError(string part)
    {
        int index = _errors.FindIndex(e => e.Contains(part));
        Assert.True(index >= 0, $"no error with '{part}' was logged, but: {string.Join("\n", _errors)}");
        _errors.RemoveAt(index);
    }

    public virtual void Dispose()
    {
        World.Dispose();
        foreach (var server in _servers) server.Dispose();
        TableSet.Published = new();                                  // the next test begins without tables
        if (Directory.Exists(Profile.Folder)) Directory.Delete(Profile.Folder, recursive: true);
        Log.Written -= Listen;
        Assert.True(_errors.Count == 0, string.Join("\n", _errors));
    }
}

static class Finding
{
    /// <summary>The first object of that name in the loaded scenes.</summary>
    public static SceneObject? FindObject(this World world, string name) =>
        world.Scenes.Loaded.Select(scene => scene.Find(name)).FirstOrDefault(found => found != null);

    /// <summary>The buttons that a player sees in the view, by each text and picture on them, and by their operation.</summary>
    public static ILookup<string, Button> Buttons(this Component view) => view.Object.GetComponentsInChildren<Widget>(includeInactive: false)
        .Select(part => (Button: part.Object.GetComponentInParents<Button>()!, Name: part switch
        {
            Button { Click: { } click } => click.Method.Name,
            Label label => label.Text,
            Picture picture => picture.Source,
            _ => null,
        }))
        .Where(part => part is { Button: not null, Name: not (null or "") }).ToLookup(part => part.Name!, part => part.Button);

    /// <summary>The pixel in the middle of a widget.</summary>
    public static Vector2 Middle(this Widget widget) => Vector2.Transform(widget.Extent / 2, widget.ToScreen);
}
