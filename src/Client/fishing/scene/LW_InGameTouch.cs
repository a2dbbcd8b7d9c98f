using Brinecast.Engine;

namespace Brinecast.Client;

// Flashes where the finger holds the reel.
public sealed class LW_InGameTouch : View
{
    public void SetActive(bool isActive) { }
    public void SetPosition(System.Numerics.Vector2 place) { }
}
