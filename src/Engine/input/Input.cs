using System.Numerics;
using System.Text;

namespace Brinecast.Engine;

/// <summary>
/// What the player does: one finger (the mouse), two keys and typed text, as of this step. The window tells it what happened, and a
/// test can do the same with <see cref="MoveTo"/>, <see cref="Key.Press"/> and <see cref="Type(string)"/>.
/// </summary>
public sealed class Input
{
    readonly StringBuilder _typed = new();
    Vector2 _wheel;

    public static Input Current => World.Current.Input;

    public Key Finger { get; } = new();
    /// <summary>The phone's back key: Escape.</summary>
    public Key Back { get; } = new();
    /// <summary>The key that reels in: Space.</summary>
    public Key Reel { get; } = new();

    /// <summary>Pixels from the window's upper left corner.</summary>
    public Vector2 Position => Finger.Place;
    /// <summary>How far the finger went since the last step, in pixels.</summary>
    public Vector2 Movement { get; private set; }
    /// <summary>How many notches the wheel was turned; a swipe of two fingers counts as well. Up and left are positive.</summary>
    public Vector2 Wheel { get; private set; }
    /// <summary>Finished characters, with '\b' for the erase key and '\n' for Enter.</summary>
    public string Text { get; private set; } = "";

    public void MoveTo(Vector2 position) => Finger.MoveTo(position);
    public void Scroll(Vector2 turns) => _wheel += turns;
    public void Type(string text) => _typed.Append(text);
    public void Type(Rune character) => _typed.Append(character.ToString());

    internal void Step()
    {
        var before = Position;
        Finger.Step();
        Movement = Position - before;
        Back.Step();
        Reel.Step();
        Wheel = _wheel;
        _wheel = default;
        Text = _typed.Length == 0 ? "" : _typed.ToString();
        _typed.Clear();
    }
}
