using Brinecast.Contract;

namespace Brinecast.Client;

// What the hooked fish is up to in the fight.
public class FishEventData
{
    public eFishEventType fishEventType;
    public int angryStackCount;

    public void Init(LW_InGame_Ui page) { }
    public void InitFishEvent(tb_Fish _tbFish) { }
    public void InitFishEvent() { }
    public void UpdateFishEvent() { }
    public float GetFishEventAbility(CV_Enum.eFishAbilityType type) => 0;
    public float GetFishEventAngryAbility(CV_Enum.eFishAbilityType type) => 0;
}
