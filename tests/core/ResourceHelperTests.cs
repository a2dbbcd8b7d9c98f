/*
 * Checks the sprite name built from an item's type and index: type 41 takes the prefix
 * "Partner_Item_", and type 12 gives an empty name.
 */
using Brinecast.Client;

namespace Brinecast.Tests;

public class ResourceHelperTests
{
    [Theory]
    [InlineData(-1, 1001, "Item_1001")]
    [InlineData(0, 6101, "Item_6101")]
    [InlineData(11, 5311, "Item_5311")]
    [InlineData(12, 5311, "")]
    [InlineData(21, 5801, "Item_5801")]
    [InlineData(41, 7005, "Partner_Item_7005")]
    public void The_type_of_an_item_tells_its_picture(int type, int index, string sprite) =>
        Assert.Equal(sprite, ResourceHelper.ItemSpriteName(type, index));
}
