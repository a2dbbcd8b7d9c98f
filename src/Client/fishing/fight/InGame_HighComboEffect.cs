using Brinecast.Engine;

namespace Brinecast.Client;

// Cheers for many Perfects in a row.
public sealed class InGame_HighComboEffect : View
{
    public void SetActive(bool isActive, bool isReset) => Active = isActive;
    public void SetCombo(int count) { }
}
