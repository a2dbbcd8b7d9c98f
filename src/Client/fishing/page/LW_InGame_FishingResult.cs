using Brinecast.Engine;

namespace Brinecast.Client;

// What a play ends with: the landed fish and what may become of it, or the lost one.
public sealed class LW_InGame_FishingResult : View
{
    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool isActive) => Active = isActive;
    public void SetResult(bool isSuccess) { }
    public void OnBackKey() { }
}
