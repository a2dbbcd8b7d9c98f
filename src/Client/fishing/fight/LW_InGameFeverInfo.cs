using Brinecast.Engine;

namespace Brinecast.Client;

// Explains the fever button, which shows a bolt of lightning. It lies above the button, and is shown and hidden together with it.
public sealed class LW_InGameFeverInfo : View
{
    public void SetActive(bool isActive) => Active = isActive;
}
