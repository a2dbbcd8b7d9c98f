/*
 * Holds the entries of the bag in _inventorys and offers them to popups as lists by category.
 * UpdateItems takes over a whole bag from the server, AddItem books a gain, and RemoveItem takes
 * pieces away. Table rows decide which category an entry belongs to and whether it stacks. Adding
 * and removing leave InventoryNewIcon as it is, so CheckNewItemInBag has to be called afterwards
 * to bring the icon into line with the marks of the entries. The requests at the end change the
 * bag once the server has agreed.
 */
using Brinecast.Contract;
using R3;

namespace Brinecast.Client;

// The partners' bag: costumes to give, gifts, and tickets that bring new partners. Goods that stack are one entry, which keeps its idx
// when the count changes.
partial class PartnerViewModel
{
    readonly List<PartnerItemPair> _inventorys = [];
    readonly ReactiveProperty<bool> _partnerInventoryNewIcon = new();

    public ReadOnlyReactiveProperty<bool> InventoryNewIcon => _partnerInventoryNewIcon;

    /// <summary>
    /// Costumes are tested first, then gifts. Whatever is neither, such as a ticket, falls into
    /// Etc, and Max is never returned.
    /// </summary>
    static PartnerInventoryCategory CategoryOf(tb_PartnerItem row) =>
        PartnerRules.IsCostume(row.ItemType) ? PartnerInventoryCategory.Clothes
            : row.ItemType == PartnerItemType.Gift ? PartnerInventoryCategory.Gift
            : PartnerInventoryCategory.Etc;

    IEnumerable<PartnerItemPair> In(PartnerInventoryCategory category) => _inventorys.Where(entry => CategoryOf(entry.Record) == category);

    public PartnerItemPair[] GetPartnerItems(int index) => [.. _inventorys.Where(entry => entry.Record.Index == index)];

    /// <summary>
    /// Builds new slots from the bag as it is now, so a popup has to ask again after a change.
    /// GiftAmount starts at 0. Unlocked is looked up among the costumes and is therefore false for
    /// gifts and tickets.
    /// </summary>
    public PartnerItemSlotDesc[] GetPartnerItems(PartnerInventoryCategory category) =>
    [
        .. In(category).Select(entry => new PartnerItemSlotDesc
        {
            Item = entry.Record,
            HaveAmount = entry.Item.count,
            Exp = entry.Record.GetExp,
            ItemUId = entry.Item.idx,
            IsNew = entry.IsNew,
            Unlocked = IsUnlockedPartnerItem(entry.Record.Index),
        }),
    ];

    // ---- what is added and removed ----

    /// <summary>
    /// Replaces the whole bag. Entries that were there before keep their "new" marks. Others are marked as new, unless the bag was empty,
    /// as it is at the login.
    /// </summary>
    public void UpdateItems(List<PartnerInven>? items)
    {
        // A copy is needed, as the next line empties the list that the old marks are read from.
        var old = _inventorys.ToList();
        _inventorys.Clear();
        AddItems(items, isNew: old.Count > 0);
        // Runs after AddItems so that the old mark wins. With entry 5 known and already seen, a
        // reply with 5 and 9 leaves 5 unmarked and marks 9 as new. A stack whose count has merely
        // grown in the reply keeps its old mark too.
        foreach (var entry in _inventorys)
            if (old.Find(known => known.Item.idx == entry.Item.idx) is { } known) entry.IsNew = known.IsNew;
    }

    public void AddItems(List<PartnerInven>? items, bool isNew)
    {
        foreach (var item in items ?? []) AddItem(item, isNew);
    }

    /// <summary>Adds what was gained: item.count is how many more there are, not how many in all.</summary>
    public void AddItem(PartnerInven item, bool isNew)
    {
        // An item without a table row is logged and left out, so each entry in the bag has a
        // Record.
        if (TableData.Instance.GetPartnerItem(item.item_idx) is not { } row)
        {
            GameLog.Warning(GameLog.Category.Partner, $"PartnerItem: no row {item.item_idx}");
        }
        else if (PartnerRules.IsStackItem(row) && _inventorys.Find(entry => entry.Record == row) is { } stack)
        {
            // 3 held and 2 gained give 5. The entry keeps its own idx, that of the gain is
            // dropped, and the stack counts as new again whatever isNew says.
            stack.Item.count += item.count;
            stack.IsNew = true;
        }
        else
        {
            // The entry gets its own PartnerInven, because later gains and removals change its
            // count and must not reach into the caller's object.
            _inventorys.Add(new(new() { idx = item.idx, item_idx = item.item_idx, item_type = item.item_type, count = item.count }, row, isNew));
        }
    }

    public void RemoveItem(int itemUId) => RemoveItem(_inventorys.Find(entry => entry.Item.idx == itemUId), 1);
    /// <summary>
    /// Finds the entry by its table index, whereas RemoveItem(int) goes by the idx of the single
    /// entry. For goods that do not stack, this takes the first match.
    /// </summary>
    public void RemoveStackItem(int itemIndex, int amount) => RemoveItem(_inventorys.Find(entry => entry.Record.Index == itemIndex), amount);

    /// <summary>
    /// Does nothing for null, which is what the two lookups above pass on when they find no entry.
    /// Taking 2 from a stack of 5 leaves 3, and taking 5 or more removes the entry. Goods that do
    /// not stack go at once, whatever their count.
    /// </summary>
    public void RemoveItem(PartnerItemPair? entry, int amount)
    {
        if (entry == null) return;
        entry.Item.count -= amount;
        if (entry.Item.count <= 0 || !PartnerRules.IsStackItem(entry.Record)) _inventorys.Remove(entry);
    }

    // ---- new marks ----

    public bool IsNewItemInBag(PartnerInventoryCategory category) => In(category).Any(entry => entry.IsNew);
    public void CheckNewItemInBag() => _partnerInventoryNewIcon.Value = _inventorys.Exists(entry => entry.IsNew);

    /// <summary>
    /// Clears the marks of one category. The icon stays on if another category still has a new
    /// entry, hence the full check afterwards.
    /// </summary>
    public void SetPartenrInvenDisableNewIcon(PartnerInventoryCategory category)
    {
        foreach (var entry in In(category)) entry.IsNew = false;
        CheckNewItemInBag();
    }

    // ---- requests ----

    public WaitForResponse RequestGiveToGift(PartnerItemSlotDesc[] slots)
    {
        // The list is fixed before the request, so the log names the gifts that were sent even if
        // the amounts in the popup change before the reply.
        var gifts = slots.Where(slot => slot.GiftAmount.Value > 0).ToList();
        var service = PartnerLevelUpService.Spawn();
        service.Context.partner_idx = _selectedPartner.PartnerIndex;
        service.Context.gift_items =
        [
            .. gifts.Select(slot => new PartnerLevelUpService.PartnerGiftItem { item_idx = slot.Item.Index, count = slot.GiftAmount.Value }),
        ];
        return service.Request().OnSuccess(reply =>
        {
            ReplacePartner(reply.partner_status, isNew: false);
            // The reply brings the whole bag with the gifts already taken out, so nothing is
            // removed one by one here.
            UpdateItems(reply.partner_inven);
            foreach (var gift in gifts) LogEvent(eFacebookEventParam.Partner_Gift, gift.Item.EventName);
        });
    }

    /// <summary>Sells one piece.</summary>
    public WaitForResponse RequestSellPartnerItem(int itemUId)
    {
        var service = SellPartnerItemService.Spawn();
        // The type comes from the bag entry, so it must be read while the piece is still there. An
        // unknown idx sends type 0.
        service.Context.item_type = (int)(_inventorys.Find(entry => entry.Item.idx == itemUId)?.Record.ItemType ?? 0);
        service.Context.partner_item_idx = itemUId;
        return service.Request().OnSuccess(reply =>
        {
            RemoveItem(itemUId);
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
        });
    }
}
