using Brinecast.Engine;

namespace Brinecast.Client;

// Announces that the play is ready; when it has ended, it is.
public sealed class LW_InGame_FxReadyButtons : View
{
    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool isActive) => Active = isActive;
}
