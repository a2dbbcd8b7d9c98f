using Brinecast.Contract;

namespace Brinecast.Client;

// The fish that is hooked, and what the server said about the bite.
public class FishData
{
    public tb_FishEx tbFish { get; private set; } = null!;           // each from its bite on
    public tb_FishEx tbPredatorFish { get; private set; } = null!;
    public bool isPredator;                              // the fish that was spawned last is one

    // ---- the bite ----
    public int serverBait_FishIndex;                     // takes the bait
    public int serverBitingFishIndex;                    // the fish of the play: with a predator reserved, the one that comes later
    public float serverBitingFishSize;                   // in hundredths of a centimetre
    public int serverBitingFishExp, serverBitingFishCoin;
    public bool IsReservePredator;                       // until it has come
    public bool HasPredatorCome => isPredator || IsReservePredator;
    public int remainFishHp;                             // what a fish that is tried for again has left

    public void SetTbFish(int fishIndex) => tbFish = TableData.Instance.GetFish(fishIndex)!;
    public void SetPredatorFish(int fishIndex) => tbPredatorFish = TableData.Instance.GetFish(fishIndex)!;
    public void ApplyPredatorFishData() => tbFish = tbPredatorFish;

    public void SetBite(BiteFish bite)
    {
        var fish = bite.bite_fish;
        (IsReservePredator, serverBait_FishIndex) = (bite.is_predator == 1, bite.bait_fish_idx);
        (serverBitingFishIndex, serverBitingFishSize) = (fish.fish_idx, fish.fish_length);
        (serverBitingFishExp, serverBitingFishCoin) = (fish.exp, fish.coin);
    }

    // With what the running event and its anger change.
    public float GetTotalFishAbility(CV_Enum.eFishAbilityType type)
    {
        var events = CV_DataManager.Instance.fishEventData;
        float value = tbFish.Ability[(int)type];
        if (type == CV_Enum.eFishAbilityType.MoveSpeed) value /= 100;
        for (int i = 0; i < events.angryStackCount; i++) value *= 1 + events.GetFishEventAngryAbility(type);
        return value * (1 + events.GetFishEventAbility(type));
    }
}
