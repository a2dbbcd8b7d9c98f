using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Explains the fever button, which shows a bolt of lightning. It lies above the button, and is shown and hidden together with it.
/// </summary>
public sealed class LW_InGameFeverInfo : View
{
    public void SetActive(bool isActive) => Active = isActive;
}
