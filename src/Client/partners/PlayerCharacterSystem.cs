using Brinecast.Contract;
using Brinecast.Engine;
using R3;
using static Brinecast.Client.CV_PoolManager;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The model of the player: hands that hold the equipped rod and reel.</summary>
public sealed class PlayerCharacterSystem : CharacterSystem
{
    SceneObject? _watch;

    public static int GetPartsIndex(int meshType, int partsType) => partsType + meshType * 10 + CV_Define.PLAYER_BASE_PARTS_INDEX;

    public SceneObject? ExchangePlayerParts(int meshType, int partsType) => ExchangeParts(GetPartsIndex(meshType, partsType));

    /// <summary>Shows the equipped rod and reel. In place of one that is missing or not modelled yet it shows the first there is.</summary>
    public void RefreshRodAndReel()
    {
        var gear = GameIoc.InventoryViewModel;
        Take(eItemType.Rod);
        if (Take(eItemType.Reel) is not { } reel) return;
        // Several reels can share a model. It then has one child for the look of each reel, and only the right one is shown. A reel without a look of
        // its own gets the first one.
        int index = gear.GetEquipItemByType((int)eItemType.Reel)?.itemIndex ?? 0;
        var looks = reel.Children.Where(child => child.Name.StartsWith("Reel_")).ToList();
        var own = looks.Find(look => look.Name == $"Reel_{index}") ?? looks.FirstOrDefault();
        foreach (var look in looks) look.SetActive(look == own);

        if (TableData.Instance.GetItem(gear.GetEquipItemByType((int)eItemType.Line)?.itemIndex ?? 0)?.LineColor is not [_, _, var colour, ..]
            || Paint.Read(colour) is not { } paint) return;
        foreach (var line in reel.GetComponentsInChildren<MeshRenderer>().Where(mesh => mesh.Object.Name == "Lines"))
            line.Tint = paint.Top;

        SceneObject? Take(eItemType type)
        {
            var item = gear.GetEquipItemByType((int)type);
            return (item == null ? null : ExchangePlayerParts(item.itemMeshType, item.itemPartsType)) ?? ExchangePlayerParts(1, (int)type + 1);
        }
    }

    /// <summary>Puts on the watch that the player has chosen, and changes it whenever the player chooses another.</summary>
    public void WearWatch()
    {
        DisposableManager.Dispose(this);
        DisposableManager.Add(this, GameIoc.PlayerViewModel.WatchIndex.Subscribe(SetWatch));
    }

    void SetWatch(int index)
    {
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.PlayerAccessories, _watch);
        _watch = index == 0
            ? null
            : CV_PoolManager.Instance.Spawn(ePoolMgrCategory.PlayerAccessories, $"watch_{index}").SetParentLocalReset(Object.Find("Watch_Root"));
    }

    protected override void OnDestroy() => DisposableManager.Dispose(this);
}
