using Brinecast.Engine;

namespace Brinecast.Client;

// Two rings that turn against each other. The nearer to each other the player stops them, the better the cast.
public sealed class LW_InGameCast : View
{
    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool isActive) => Active = isActive;
    public void StopMovePin() { }
}
