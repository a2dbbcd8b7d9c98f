using Brinecast.Engine;

namespace Brinecast.Client;

// The card of the predator that took the catch. When it goes, the fight goes on with the predator.
public sealed class LW_InGameNotice_Predator : View
{
    public void Init(LW_InGame_Ui page) => Active = false;
    public void SetActive(bool isActive) => Active = isActive;
}
