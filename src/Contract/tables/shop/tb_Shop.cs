namespace Brinecast.Contract;

/// <summary>The goods of the ProductList again, by their kinds. Both tables are made from one source.</summary>
public class tb_Shop : BaseTable<tb_Shop>
{
    public int ItemGroup;
    public string ProductName;
    public int ItemType, ItemIndex, ItemCount;
    public ShopType ShopType;
    public int OpenLevel, PartnerIndex, PartnerLevelLimit;
    public DateTime? StartDate, EndDate;
    public int BuyResetType, BuyType, BuyLimitCount, CostType, CostTypeCount, CostIndex1, CostCount1, CostIndex2, CostCount2, CostIndex3, CostCount3,
        TierMatch;
    public string InappId;
}
