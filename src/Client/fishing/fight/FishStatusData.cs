namespace Brinecast.Client;

// Which effects hold the hooked fish.
public class FishStatusData
{
    public void Init(LW_InGame_Ui page) { }
    public void InitFishStatus() { }
    public void UpdateFishStatus() { }
    public bool IsPlayFishStatusType(eFishStatusType type) => false;
    public void SetReserveFishStatus(int index, eFishStatusBuffType buffType) { }
}
