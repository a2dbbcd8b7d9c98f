using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The player's bag: gear, capsules and counted goods. Currencies, partner items and supply boxes are kept elsewhere.
/// It sends no requests: whoever gets a reply from the server calls it, so that the bag changes, too.
/// </summary>
public class InventoryViewModel
{
    const int FirstEmptyCellIndex = 9000000, AddSlotCellIndex = 9900000;         // higher than any item's index, so that these cells come last
    const int MostCells = 1000;                                      // a server may give the bag any number of pockets
    static readonly int[] Capsules =
        [(int)eItemType.CoinCapsule, (int)eItemType.ExpCapsule, (int)eItemType.BigFishCapsule, (int)eItemType.DamageCapsule];
    static readonly int[] OtherGoods = [(int)eItemType.Material, (int)eItemType.Ticket, (int)eItemType.Partner_Rod];

    readonly Dictionary<int, List<ItemInfo>> _haveItemList = [];     // by item type
    List<ItemInfo> _itemList = [];                                   // the cells of the tab that is shown

    static ItemData Rules => CV_DataManager.Instance.itemData;

    public eInventoryListType ShownList { get; set; }    // the tab that the bag shows; whoever opens the bag chooses it

    IEnumerable<ItemInfo> All => _haveItemList.Values.SelectMany(list => list);
    List<ItemInfo> OfType(int itemType) => _haveItemList.TryGetValue(itemType, out var list) ? list : _haveItemList[itemType] = [];
    ItemInfo? Find(int itemType, long uid) => OfType(itemType).Find(item => item.itemUId == uid);
    ItemInfo? FindStack(int itemIndex) =>
        TableData.Instance.GetItem(itemIndex) is { } row ? OfType(row.ItemType).Find(item => item.itemIndex == itemIndex && item.stack > 0) : null;

    // ---- what comes and goes ----

    public void ClearItem() => _haveItemList.Clear();

    public void AddItems(List<Item>? items, int newMarkCount)
    {
        foreach (var item in items ?? []) AddItem(item, newMarkCount);
    }

    /// <summary>Counted goods are added to what there is of them. newMarkCount is 1 for what is new to the player, and 0 otherwise.</summary>
    public void AddItem(Item item, int newMarkCount)
    {
        if (TableData.Instance.GetItem(item.item_idx) is not { } row) return;
        if (row.ItemType is (int)eItemType.ConsumeItem or (int)eItemType.SupplyBox) return;
        if (Rules.IsStackItem(row.ItemType))
        {
            AddStackItemCount(item.idx, item.item_idx, item.count, newMarkCount);
            return;
        }
        var added = ItemInfo.From(row, item, newMarkCount, isStack: false);
        if (added.isEquipment && GetEquipItemByType(row.ItemType) is { } worn) worn.isEquipment = false;
        OfType(row.ItemType).Add(added);
    }

    public void AddStackItemCount(int uid, int itemIndex, int amount, int newMarkCount)
    {
        if (FindStack(itemIndex) is { } stack)
        {
            stack.newMarkCount = newMarkCount;
            stack.isCheckQuickEquipment = newMarkCount == 0;
            Take(stack, -amount);
        }
        else if (amount > 0 && TableData.Instance.GetItem(itemIndex) is { } row)
            OfType(row.ItemType).Add(ItemInfo.From(row, new() { idx = uid, count = amount }, newMarkCount, isStack: true));
    }

    /// <summary>Replaces an owned item by the server's record of it, whose count is the new total.</summary>
    public void UpdateItem(Item item, int newMarkCount)
    {
        if (Find(item.item_type, item.idx) is { } known)
        {
            item.is_equip |= known.isEquipment;
            OfType(item.item_type).Remove(known);
        }
        AddItem(item, newMarkCount);
    }

    /// <summary>Takes `count` pieces of counted goods. Any other item is removed whole.</summary>
    public void RemoveHaveItem(int itemType, long uid, int count)
    {
        if (Find(itemType, uid) is not { } item) return;
        if (item.stack > 0) Take(item, count);
        else OfType(itemType).Remove(item);
    }

    public void RemoveHaveItem(ItemInfo item, int count) => RemoveHaveItem(item.itemType, item.itemUId, count);

    public void RemoveStackItemCount(int itemIndex, int count)
    {
        if (FindStack(itemIndex) is { } stack) Take(stack, count);
    }

    void Take(ItemInfo stack, int count)
    {
        stack.haveCount -= count;
        if (stack.haveCount < 1) OfType(stack.itemType).Remove(stack);
    }

    // ---- what is equipped: one item a type, and of gear always one ----

    public IEnumerable<ItemInfo> GetEquipItemList() => All.Where(item => item.isEquipment);
    public ItemInfo? GetEquipItemByType(int itemType) => _haveItemList.GetValueOrDefault(itemType)?.Find(item => item.isEquipment);
    public int GetEquipItemMeshType(int itemType) => GetEquipItemByType(itemType)?.itemMeshType ?? 0;

    public void SetEquipItem(int itemType, long uid)
    {
        if (Find(itemType, uid) is not { isEquipment: false } item) return;
        if (GetEquipItemByType(itemType) is { } worn) worn.isEquipment = false;
        item.isEquipment = true;
    }

    /// <summary>When gear is taken off, the default item of its type takes its place. Everybody owns that.</summary>
    public void SetUnEquipItem(int itemType, long uid)
    {
        if (Find(itemType, uid) is not { isEquipment: true } item) return;
        if (!ItemRules.IsGear(itemType)) item.isEquipment = false;
        else if (OfType(itemType).Find(other => other.itemIndex == ItemRules.DefaultItem(itemType)) is { } plain)
            SetEquipItem(itemType, plain.itemUId);
        else GameLog.Warning(GameLog.Category.InventoryViewModel, $"The bag has no default item of type {itemType}");
    }

    /// <summary>Wears all that is equipped down by one bite. Returns the capsules that are used up by it.</summary>
    public List<ItemInfo> UseEquipedItem()
    {
        var worn = GetEquipItemList().ToList();
        foreach (var item in worn) item.durability = ItemRules.DurabilityAfterBite(item.itemType, item.itemIndex, item.durability);
        var spent = worn.FindAll(item => item.durability <= 0 && Rules.IsCapsuleItem(item.itemType));
        foreach (var item in spent) OfType(item.itemType).Remove(item);
        return spent;
    }

    public void SetRepairItem(ItemInfo item)
    {
        if (Find(item.itemType, item.itemUId) is { } owned) owned.durability = owned.maxDurability;
    }

    public void SetReinforceItem(ItemInfo item)
    {
        if (Find(item.itemType, item.itemUId) is { } owned) owned.reinforceCount++;
    }

    public bool IsMaxReinforce(ItemInfo item) =>
        item.reinforceCount >= TableData.Instance.ItemReinforce.GetItemReinforceList(item.reinforceType).Length;

    // ---- abilities ----

    public float GetItemAbility(int itemIndex, int reinforceCount, eAbilityType type) =>
        TableData.Instance.GetItem(itemIndex) is { } row ? ItemRules.Ability(TableData.Instance, row, reinforceCount, type) : 0;

    /// <summary>addCount is for previews: the ability after so many more steps of reinforcement.</summary>
    public float GetHaveItemAbility(ItemInfo item, eAbilityType type, int addCount = 0) =>
        GetItemAbility(item.itemIndex, item.reinforceCount + addCount, type);

    public float GetEquipItemAbility(eAbilityType type) => GetEquipItemList().Sum(item => GetHaveItemAbility(item, type));
    public float GetEquipItemAbility(int itemType, eAbilityType type) =>
        GetEquipItemByType(itemType) is { } item ? GetHaveItemAbility(item, type) : 0;

    // ---- how much there is ----

    public List<ItemInfo> GetHaveItemList(int itemIndex) => [.. All.Where(item => item.itemIndex == itemIndex)];
    public int GetHaveItemCount(int itemType, int itemIndex) => OfType(itemType).Count(item => item.itemIndex == itemIndex);
    public int GetStackItemCount(int itemIndex) => FindStack(itemIndex)?.haveCount ?? 0;
    public int CompareStackItemCount(int itemIndex, int needed) => GetStackItemCount(itemIndex) - needed;

    // ---- new marks ----

    public bool IsExistNewHaveItem() => All.Any(item => item.newMarkCount > 0);
    public bool IsExistNewHaveItem(int itemType) => OfType(itemType).Exists(item => item.newMarkCount > 0);
    public bool IsExistNewHaveCapsuleItem() => Capsules.Any(IsExistNewHaveItem);
    public bool IsExistNewHaveStackItem() => OtherGoods.Any(IsExistNewHaveItem);

    public void SetHaveStackItemNewMarkOff(int itemIndex)
    {
        if (FindStack(itemIndex) is { } stack) stack.newMarkCount = 0;
    }

    // ---- the cells of the bag ----

    public int GetItemCount() => _itemList.Count;
    public ItemInfo GetItemByIndex(int index) => _itemList[index];

    /// <summary>How many of the bag's pockets are taken.</summary>
    public int GetTotalItemCount() => All.Sum(item => ItemRules.Pockets(item.itemType, item.stack, item.stack > 0 ? item.haveCount : 1));

    /// <summary>
    /// Fills the cells for one tab: what is new first, then what is equipped, then the rest, the free pockets and the offer of more.
    /// </summary>
    public void ListUp(eInventoryListType tab)
    {
        var player = CV_DataManager.Instance.playerData;
        var cells = tab switch
        {
            eInventoryListType.Etc => All.Where(item => item.stack > 0).SelectMany(StackCells),
            eInventoryListType.Capsule => Capsules.SelectMany(OfType),
            _ => OfType((int)tab + 1),
        };
        var free = Enumerable.Range(0, Math.Max(0, player.GetInventorySlotCount() - GetTotalItemCount()))
            .Select(i => new ItemInfo { itemIndex = FirstEmptyCellIndex + i, inventorySlotType = eInventorySlotType.Empty });
        _itemList = [.. cells.Concat(free).Take(MostCells)];
        if (!player.IsMaxInventorySlot()) _itemList.Add(new() { itemIndex = AddSlotCellIndex, inventorySlotType = eInventorySlotType.AddSlot });
        _itemList =
        [
            .. _itemList.OrderByDescending(item => item.newMarkCount)
                .ThenByDescending(item => item.isEquipment)
                .ThenBy(item => item.itemIndex),
        ];
    }

    // One cell holds no more than the item's stack, so a large amount fills several.
    static IEnumerable<ItemInfo> StackCells(ItemInfo item)
    {
        for (int left = item.haveCount; left > 0; left -= item.stack)
        {
            var cell = item.CopyData();
            cell.haveCount = Math.Min(left, item.stack);
            yield return cell;
        }
    }

    // ---- quick equipment ----

    /// <summary>
    /// The best owned item that beats the equipped one, or null. Each item is compared only once, so that the player isn't asked about it again.
    /// </summary>
    public ItemInfo? GetItemInfoForQuickEquipment(int itemType)
    {
        float Worth(ItemInfo item) => Rules.GetItemMainSubAbility(eItemAbilityMainSubType.Main, item.itemType, item.itemIndex, item.reinforceCount);

        if (GetEquipItemByType(itemType) is not { } worn) return null;
        float best = Worth(worn);
        ItemInfo? proposal = null;
        foreach (var item in OfType(itemType).Where(item => !item.isCheckQuickEquipment))
        {
            item.isCheckQuickEquipment = true;
            float worth = Worth(item);
            if (worth <= best) continue;
            best = worth;
            proposal = item;
        }
        return proposal;
    }
}
