using Brinecast.Client;
using Brinecast.Contract;

namespace Brinecast.Tests;

public class ResourceHelperTests
{
    [Theory]
    [InlineData(-1, 1001, "Item_1001", ShopType.None)]
    [InlineData(0, 6101, "Item_6101", ShopType.Currency)]
    [InlineData(11, 5311, "Item_5311", ShopType.Item)]
    [InlineData(12, 5311, "", ShopType.None)]
    [InlineData(21, 5801, "Item_5801", ShopType.None)]
    [InlineData(41, 7005, "Partner_Item_7005", ShopType.PartnerItem)]
    public void The_type_of_an_item_tells_its_picture_and_its_shop(int type, int index, string sprite, ShopType shop)
    {
        Assert.Equal(sprite, ResourceHelper.ItemSpriteName(type, index));
        Assert.Equal(shop, ResourceHelper.ItemTypeToShopType((CV_Enum.eItemType)type));
    }
}
