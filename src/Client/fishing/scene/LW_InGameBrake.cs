using Brinecast.Engine;

namespace Brinecast.Client;

// A pin that slides to and fro. The nearer to the middle the player stops it, the harder the partner's skill hits.
public sealed class LW_InGameBrake : View
{
    public eBrakeResult areaResult;

    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool isActive) => Active = isActive;
    public void StopMovePin() { }
    public void SetPinMoveTime(float count) { }
}
