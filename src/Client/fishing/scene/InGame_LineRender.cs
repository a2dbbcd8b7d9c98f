using Brinecast.Engine;

namespace Brinecast.Client;

// The line from the rod to whatever hangs on it.
public sealed class InGame_LineRender : Component
{
    public string startHexColor = "", endHexColor = "";
    public bool isFallDownWater, isLineStateCurveDown;
}
