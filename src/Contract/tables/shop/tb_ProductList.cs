/*
 * Goods with their place in the shop, normal price, sale price and limits. tb_Shop lists the same
 * goods by kind, so a change has to reach both.
 */
namespace Brinecast.Contract;

public class tb_ProductList : BaseTable<tb_ProductList>
{
    public int ShopIndex, TapIndex, TapSort, ProductTack, ItemType, ItemIndex, ItemCount, ItemBonus, PartnerLimit, BuyType, BuyLimitCount;
    public string[] BuyEventMatch;
    public int TierMatch, CostTypeCount, CostType, CostIndex, CostCount, SaleType, SaleCostType, SaleCostIndex, SaleCostCount;
    public string InappId, EventName;
}
