using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The player: hands that hold the rod and the reel of the gear.
public sealed class PlayerCharacterSystem : CharacterSystem
{
    public static int GetPartsIndex(int meshType, int partsType) => partsType + meshType * 10 + CV_Define.PLAYER_BASE_PARTS_INDEX;

    // Parts types from 1 on bring their part along.
    public SceneObject LoadRodAndReel(int meshType, int baseBodyId, int rodPartsType, int reelPartsType)
    {
        Load(baseBodyId);
        if (rodPartsType > 0) ExchangePlayerParts(meshType, rodPartsType);
        if (reelPartsType > 0) ExchangePlayerParts(meshType, reelPartsType);
        return BaseObject;
    }

    public void ExchangePlayerParts(int meshType, int partsType) => ExchangeParts(GetPartsIndex(meshType, partsType));

    public void RefreshRodAndReel()
    {
        foreach (int type in new[] { (int)eItemType.Rod, (int)eItemType.Reel })
            if (GameIoc.InventoryViewModel.GetEquipItemByType(type) is { } item) ExchangePlayerParts(item.itemMeshType, item.itemPartsType);
            else ExchangePlayerParts(1, type + 1);                   // the first one, for who has none
    }
}
