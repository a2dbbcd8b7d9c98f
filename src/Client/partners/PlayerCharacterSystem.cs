using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The player: hands that hold the rod and the reel of the gear.
public sealed class PlayerCharacterSystem : CharacterSystem
{
    public static int GetPartsIndex(int meshType, int partsType) => partsType + meshType * 10 + CV_Define.PLAYER_BASE_PARTS_INDEX;

    public void RefreshRodAndReel()
    {
        foreach (int type in new[] { (int)eItemType.Rod, (int)eItemType.Reel })
            if (GameIoc.InventoryViewModel.GetEquipItemByType(type) is { } item) ExchangeParts(GetPartsIndex(item.itemMeshType, item.itemPartsType));
            else ExchangeParts(GetPartsIndex(1, type + 1));          // the first one, for who has none
    }
}
