using Brinecast.Engine;

namespace Brinecast.Client;

// The card of the fish that was struck. When it goes, the fight begins.
public sealed class LW_InGameNotice_Strike : View
{
    public void Init(LW_InGame_Ui page) => Active = false;
    public void SetActive(bool isActive) => Active = isActive;
}
