using Brinecast.Engine;

namespace Brinecast.Client;

// How well the brake was hit.
public sealed class LW_InGameNotice_BrakeResult : View
{
    public void Init(LW_InGame_Ui page) => Active = false;
    public void SetActive(bool isActive, eBrakeResult _result) => Active = isActive;
}
