using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The fish that is hooked, and what the server said about the bite.</summary>
public class FishData
{
    public tb_FishEx tbFish { get; private set; } = null!;           // set when the fish bites
    public tb_FishEx tbPredatorFish { get; private set; } = null!;   // set when the predator comes
    public bool isPredator;                              // true when the fish that appeared last is a predator

    // ---- the bite ----
    public int serverBait_FishIndex;                     // the fish that takes the bait
    public int serverBitingFishIndex;                    // the fish to be won: the predator, if one is to come
    public float serverBitingFishSize;                   // in hundredths of a centimetre
    public int serverBitingFishExp, serverBitingFishCoin;
    public bool IsReservePredator;                       // a predator is to come, and hasn't come yet
    public bool IsPredatorInPlay => isPredator || IsReservePredator;  // true also while the predator is still to come
    public int remainFishHp;                             // the hit points of a fish that got away, for the player's next try

    public void SetTbFish(int fishIndex) => tbFish = TableData.Instance.GetFish(fishIndex)!;
    public void SetPredatorFish(int fishIndex) => tbPredatorFish = TableData.Instance.GetFish(fishIndex)!;
    public void ApplyPredatorFishData() => tbFish = tbPredatorFish;

    public void SetBite(BiteFish bite)
    {
        var fish = bite.bite_fish;
        IsReservePredator = bite.is_predator == 1;
        serverBait_FishIndex = bite.bait_fish_idx;
        serverBitingFishIndex = fish.fish_idx;
        serverBitingFishSize = fish.fish_length;
        serverBitingFishExp = fish.exp;
        serverBitingFishCoin = fish.coin;
    }

    /// <summary>The fish's ability, as the running event and each fit of anger change it.</summary>
    public float GetTotalFishAbility(CV_Enum.eFishAbilityType type)
    {
        var events = CV_DataManager.Instance.fishEventData;
        float value = tbFish.Ability[(int)type];
        if (type == CV_Enum.eFishAbilityType.MoveSpeed) value /= 100;
        for (int i = 0; i < events.angryStackCount; i++) value *= 1 + events.GetFishEventAngryAbility(type);
        return value * (1 + events.GetFishEventAbility(type));
    }
}
