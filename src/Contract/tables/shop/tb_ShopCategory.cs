/*
 * Top categories of the shop, with their sort order, events and banners.
 */
namespace Brinecast.Contract;

public class tb_ShopCategory : BaseTable<tb_ShopCategory>
{
    public int Bg, Tack;
    public string[] EventMatch, BannerMatchUrl;
    public int Sort;
}
