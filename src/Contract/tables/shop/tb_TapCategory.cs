/*
 * Second level of the shop's categories; ShopIndex ties a row to its shop.
 */
namespace Brinecast.Contract;

public class tb_TapCategory : BaseTable<tb_TapCategory>
{
    public int ShopIndex, Bg, Tack;
    public string[] EventMatch, BannerMatchUrl;
    public int Sort, ProductSeparationGroupMatch, TapTierMatch;
}
