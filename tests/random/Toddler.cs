using System.Numerics;
using Brinecast.Client;
using Brinecast.Engine;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Tests;

// Plays without any idea of the game: taps whatever can be hit, new things first, drags, types, leaves the window, and presses Escape and Space at
// any time.
sealed class Toddler(World world, int seed)
{
    readonly Random _random = new(seed);
    readonly Dictionary<string, int> _taps = [], _deedsOn = [];          // how often each button was tapped, and how much was done on each screen

    // All that it has done, the latest last, for the report of a fault.
    public List<string> Deeds { get; } = [];

    Input Input => world.Input;
    public static ViewController? Top => FlowNavigation.Instance.History is [.., var top] ? top.uiEntity : null;

    // Plays for ever. The caller lets the game take a step each time that this yields.
    public IEnumerable<object?> Play()
    {
        while (true)
        {
            foreach (object? step in Choose()) yield return step;
            foreach (object? step in Rest(_random.Next(4) == 0 ? _random.Next(3) : _random.Next(10, 40))) yield return step;
        }
    }

    IEnumerable<object?> Choose()
    {
        if (Top is BasePopup box && box.Info == CV_Localization.GetText("Popup_Exit_Info", eTextCategory.Popup)) return Press(Input.Back, "Escape");
        if (Top is LW_InGame_Ui { nowStatus: Cast_ready } && _random.Next(4) == 0) return Press(Input.Reel, "Space");
        if (Top is LW_InGame_Ui { nowStatus: > Cast_ready and <= Fish_escape } page && _random.Next(12) > 0)
            return page.IsReeling ? Reel(page) : Press(Input.Reel, "Space");
        if (Stage.Current.Focus != null && _random.Next(2) == 0) return Type();
        // After much was done on a screen, Escape is pressed more often, so that other screens get their turn.
        bool isBored = Top is not (null or LW_InGame_Ui) && _deedsOn.GetValueOrDefault(Top.Name) > 40;
        return _random.Next(isBored ? -30 : 0, 100) switch
        {
            < 6 => Press(Input.Back, "Escape"),
            < 12 => Press(Input.Reel, "Space"),
            < 15 => Hold(Input.Reel, "Space"),
            < 20 => Drag(Anywhere(), Anywhere()),
            < 26 => Tap(Anywhere()),
            < 28 => ChangeWindow(),
            _ => Tap(NewestButton() ?? Anywhere()),
        };
    }

    Vector2 Anywhere() => new(_random.Next(Screen.Current.Width), _random.Next(Screen.Current.Height));

    Vector2? NewestButton()
    {
        var window = new Vector2(Screen.Current.Width, Screen.Current.Height);
        var buttons = world.Scenes.Loaded
            .SelectMany(scene => scene.Roots)
            .SelectMany(root => root.GetComponentsInChildren<Button>(includeInactive: false))
            .Select(button => (Button: button, At: button.Middle()))
            .Where(found =>
                found.Button.IsInteractable && found.At == Vector2.Clamp(found.At, default, window) && Stage.Current.Hit(found.At) == found.Button)
            // Sharing hides the buttons until a photo is taken, which never happens without a window.
            .Where(found => found.Button.Click?.Method.Name is not ("OnBtnShare" or "ButtonShare"))
            .Select(found => (found.At, Name: $"{found.Button.Object.Path} {found.Button.Click?.Method.Name} {found.Button.Object.SiblingIndex}"))
            .ToList();
        if (buttons.Count == 0) return null;
        var (at, name) = buttons.MinBy(button => (_taps.GetValueOrDefault(button.Name) + 1) * _random.NextDouble());
        _taps[name] = _taps.GetValueOrDefault(name) + 1;
        return at;
    }

    IEnumerable<object?> Tap(Vector2 at)
    {
        Input.MoveTo(at);
        return Press(Input.Finger, $"tap at {at:0} on {Stage.Current.Hit(at)?.Object.Path}");
    }

    IEnumerable<object?> Press(Key key, string name)
    {
        Note(name);
        key.Press();
        foreach (object? step in Rest(_random.Next(1, 5))) yield return step;
        key.Release();
        yield return null;
    }

    // Holds a key down while it does something else.
    IEnumerable<object?> Hold(Key key, string name)
    {
        Note($"hold {name}");
        key.Press();
        foreach (object? step in Rest(2).Concat(Choose()).Concat(Rest(_random.Next(20)))) yield return step;
        key.Release();
    }

    IEnumerable<object?> Drag(Vector2 from, Vector2 to)
    {
        const int steps = 6;
        Note($"drag from {from:0} to {to:0}");
        Input.Finger.Press();
        for (int i = 0; i <= steps; i++)
        {
            Input.MoveTo(Vector2.Lerp(from, to, i / (float)steps));
            yield return null;
        }
        Input.Finger.Release();
        yield return null;
    }

    // Changes to another window in front of the game, or back.
    IEnumerable<object?> ChangeWindow()
    {
        Screen.Current.IsInFront = !Screen.Current.IsInFront;
        Note(Screen.Current.IsInFront ? "come back to the window" : "leave the window");
        yield return null;
    }

    IEnumerable<object?> Type()
    {
        string text = _random.GetString("aeiRST7 <\b", _random.Next(1, 9));
        Note($"type {text.Replace('\b', '←')}");
        Input.Type(text);
        yield return null;
    }

    // Reels a fish in as a player would. Pressed at random, the reel would hardly ever bring one in.
    IEnumerable<object?> Reel(LW_InGame_Ui page)
    {
        Note("reel");
        for (int steps = _random.Next(400); steps > 0 && Top == page && page.IsReeling; steps--)
        {
            if (page.tensionBar.IsRising ? page.tensionBar.FillAmount > 0.8f : page.tensionBar.FillAmount < 0.5f) Input.Reel.Set(!Input.Reel.Held);
            yield return null;
        }
        Input.Reel.Release();
    }

    static IEnumerable<object?> Rest(int steps) => Enumerable.Repeat<object?>(null, steps);

    void Note(string deed)
    {
        string screen = Top?.Name ?? "";
        _deedsOn[screen] = _deedsOn.GetValueOrDefault(screen) + 1;
        Deeds.Add($"{world.RealTime:0.00} {screen}: {deed}");
    }
}
