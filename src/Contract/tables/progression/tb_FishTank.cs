namespace Brinecast.Contract;

public class tb_FishTank : BaseTable<tb_FishTank>
{
    public string FishtankName;
    public int BuyItemIndex, BuyCost;
    public int[] FishtankSlot; // first entry: the slots of a new tank; last entry: the most it can have
    public int[] BuySlotItemIndex, BuySlotCost; // entry 1 is the price of the first extension, and so on; entry 0 isn't used
    public int[] SetFishIndex;
    public int SetRewardTime, SetRewardItemIndex, SetRewardItemCount, MaxFishGrowthTime;
    public FishTankBuffType FishtankBuffType;
    public int FishtankBuffValue;
    public string EventName;
}
