namespace Brinecast.Contract;

public class tb_FishTank : BaseTable<tb_FishTank>
{
    public string FishtankName;
    public int BuyItemIndex, BuyCost;
    public int[] FishtankSlot; // first entry: the slots of a new tank; last entry: the most it can have
    public int[] BuySlotItemIndex, BuySlotCost; // entry e + 1 prices the extension after e extensions
    public int[] SetFishIndex;
    public int SetRewardTime, SetRewardItemIndex, SetRewardItemCount, MaxFishGrowthTime;
    public FishTankBuffType FishtankBuffType;
    public int FishtankBuffValue;
    public string EventName;
}
