using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// Fits a panel into the part of the screen that nothing of the device covers. On a desktop that is all of it.
public sealed class CanvasSafeArea : Component
{
    public Widget? _panel;

    protected override void OnStart() => TrySafeArea();

    public static (Vector2 Corner, Vector2 Size) GetSafeArea() => (Vector2.Zero, new(Screen.Current.Width, Screen.Current.Height));
    public void TrySafeArea() => ApplySafeArea(GetSafeArea());

    // In pixels, from the lower left corner.
    public void ApplySafeArea((Vector2 Corner, Vector2 Size) area)
    {
        var screen = new Vector2(Screen.Current.Width, Screen.Current.Height);
        (_panel ?? Object.Widget)!.Anchor = new(area.Corner / screen, (area.Corner + area.Size) / screen);
    }
}
