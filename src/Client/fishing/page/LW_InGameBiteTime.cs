using Brinecast.Engine;

namespace Brinecast.Client;

// Counts the seconds until something bites.
public sealed class LW_InGameBiteTime : View
{
    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool isActive) => Active = isActive;
    public void StartTime() { }
}
