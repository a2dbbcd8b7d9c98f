namespace Brinecast.Engine;

/// <summary>The window's inside, in pixels. It exists without a window, too, so that layouts can be tested.</summary>
public sealed class Screen
{
    public static Screen Current => World.Current.Get<Screen>();

    public int Width { get; private set; } = 720;
    public int Height { get; private set; } = 1280;

    /// <summary>Pixels in an inch of the monitor.</summary>
    public float Density { get; set; } = 96;

    /// <summary>How many pixels a finger may slip before that counts as dragging: half a centimetre.</summary>
    public int DragThreshold => (int)(Density * 0.5f / 2.54f);

    /// <summary>False while the player is busy with another window.</summary>
    public bool IsInFront { get; set; } = true;

    /// <summary>Set while a popup covers the whole scene: its last picture then stays instead of being drawn again.</summary>
    public bool KeepScene { get; set; }

    internal Action<Pixels>? PictureWanted { get; set; }
    internal Action<Pixels>? CopyWanted { get; set; }

    /// <summary>Calls the function with a picture of what the window shows next. Without a window it is never called.</summary>
    public void TakePicture(Action<Pixels> taken) => PictureWanted = taken;

    /// <summary>Does the same sooner, as nothing is drawn anew for it: the picture is only as fine as what the player sees.</summary>
    public void CopyPicture(Action<Pixels> copied) => CopyWanted = copied;

    /// <summary>Called by the window, and by tests of layouts.</summary>
    public void Resize(int width, int height) => (Width, Height) = (width, height);
}
