using Brinecast.Contract;
using R3;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The player's unopened supply boxes, one entry a kind.</summary>
public class SupplyBoxViewModel
{
    readonly List<SupplyBoxDesc> _haveSupplyBoxDesc = [];

    public readonly ReactiveProperty<bool> IsNewSupplyBox = new();

    /// <summary>What was in the box that was opened last.</summary>
    public List<SupplyBoxRewardedItemDesc> Rewards { get; private set; } = [];

    public List<SupplyBoxDesc> GetHaveSupplyBoxAll() => _haveSupplyBoxDesc;

    public WaitForResponse<ReadBoxService.ResponseContext> RequestSupplyBoxInfo() =>
        ReadBoxService.Spawn().Request().OnSuccess(reply => UpdateHaveSupplybox(reply.supply_box));

    /// <summary>Takes over the server's list of the player's boxes. Kinds that weren't there before are marked as new.</summary>
    public void UpdateHaveSupplybox(List<SupplyBox>? boxes)
    {
        if (boxes == null) return;
        var old = _haveSupplyBoxDesc.ToList();
        _haveSupplyBoxDesc.Clear();
        foreach (var box in boxes) AddSupplyBox(box, isNew: true);
        foreach (var kind in _haveSupplyBoxDesc)
            if (old.Find(known => known.ShopItemIndex == kind.ShopItemIndex) is { } known) kind.IsNew = known.IsNew;
    }

    /// <summary>Adds boxes that the player has got. Their count is how many came, not how many there are.</summary>
    public void AddSupplyBox(SupplyBox box, bool isNew)
    {
        if (_haveSupplyBoxDesc.Find(kind => kind.ShopItemIndex == box.item_idx) is { } known)
        {
            known.Count += box.count;
            known.IsNew = true;
        }
        else if (TableData.Instance.GetItem(box.item_idx) != null)
            _haveSupplyBoxDesc.Add(new() { Idx = box.idx, ShopItemIndex = box.item_idx, Count = box.count, IsNew = isNew });
        else GameLog.Warning(GameLog.Category.InventoryViewModel, $"Item: no row for supply box {box.item_idx}");
    }

    /// <summary>
    /// Opens one box. All that is in it belongs to the player at once, whether the cards are turned over or not.
    /// Which boxes are left is only known after RequestSupplyBoxInfo.
    /// </summary>
    public WaitForResponse RequestSupplyBoxOpen(int idx)
    {
        var service = BuyboxRealeaseService.Spawn();
        service.Context.idx = idx;
        return service.Request().OnSuccess(reply =>
        {
            Possessions.Receive(reply.item, reply.partner_inven);
            if (reply.currencies != null) GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            Rewards =
            [
                .. (reply.reward_view_items ?? []).Select(reward =>
                    new SupplyBoxRewardedItemDesc { ItemIndex = reward.index, Count = reward.count, IsConfirmation = reward.reward_type }),
            ];
        });
    }

    /// <summary>
    /// All that may be in a box: gear and goods first, then partner items, boxes and money. Each thing that is drawn by chance is listed only once.
    /// </summary>
    public static List<SupplyBoxPreviewItemDesc> CreateSupplyPreviewItems(int box)
    {
        var drawn = Finds(box, eSupplyBoxRateType.Random)
            .GroupBy(drop => drop.DropItemIndex)
            .Select(drops => new SupplyBoxPreviewItemDesc(
                drops.First(), drops.Min(drop => drop.DropItemMinCount), drops.Max(drop => drop.DropItemMaxCount), IsSure: false));
        var sure = Finds(box, eSupplyBoxRateType.Confirmation)
            .Select(drop => new SupplyBoxPreviewItemDesc(drop, drop.DropItemMinCount, drop.DropItemMaxCount, IsSure: true));
        return
        [
            .. drawn.Concat(sure)
                .OrderBy(line => line.Drop.ItemType == (int)eItemType.ConsumeItem)
                .ThenBy(line => line.Drop.ItemType == (int)eItemType.SupplyBox)
                .ThenBy(line => line.Drop.ItemType)
                .ThenBy(line => line.Drop.DropItemIndex),
        ];
    }

    /// <summary>How many groups of things a box always gives, and from how many it draws one thing by chance.</summary>
    public static (int Sure, int Drawn) GetCountByGroup(int box) =>
        (Groups(box, eSupplyBoxRateType.Confirmation).Length, Groups(box, eSupplyBoxRateType.Random).Length);

    static int[] Groups(int box, eSupplyBoxRateType kind) => TableData.Instance.SupplyBox.GetItemByItemIndex(box) is { } content
        ? [.. content.RateType.Zip(content.DropIndex).Where(pair => pair.First == (int)kind).Select(pair => pair.Second)] : [];

    static IEnumerable<tb_ItemDrop> Finds(int box, eSupplyBoxRateType kind)
    {
        int[] groups = Groups(box, kind);
        return TableData.Instance.ItemDrop.Where(row => groups.Contains(row.RewardGroupType));
    }

    public bool IshaveNextSupplyItem(int idx) => _haveSupplyBoxDesc.Exists(kind => kind.Idx == idx && kind.Count > 0);

    public void SetSeen()
    {
        foreach (var kind in _haveSupplyBoxDesc) kind.IsNew = false;
        CheckSupplyBoxNotification();
    }

    public void CheckSupplyBoxNotification() => IsNewSupplyBox.Value = _haveSupplyBoxDesc.Exists(kind => kind.IsNew);
}
