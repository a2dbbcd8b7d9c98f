using Brinecast.Engine;

namespace Brinecast.Client;

// What the bolt is for. It lies above that button, and comes and goes with it.
public sealed class LW_InGameFeverInfo : View
{
    public void SetActive(bool isActive) => Active = isActive;
}
