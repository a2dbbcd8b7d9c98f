using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

// The player's unopened supply boxes, one entry a kind.
public class SupplyBoxViewModel
{
    readonly List<SupplyBoxDesc> _haveSupplyBoxDesc = [];
    bool _isLoggedIn;

    public readonly ReactiveProperty<bool> IsNewSupplyBox = new();

    // Of the box that was opened last.
    public List<SupplyBoxRewardedItemDesc> Rewards { get; private set; } = [];

    public List<SupplyBoxDesc> GetHaveSupplyBoxAll() => _haveSupplyBoxDesc;

    public WaitForResponse<ReadBoxService.ResponseContext> RequestSupplyBoxInfo() => ReadBoxService.Spawn().Request().OnSuccess(reply => UpdateHaveSupplybox(reply.supply_box));

    // Kinds of which there are more than before are new, but not at the login.
    public void UpdateHaveSupplybox(List<SupplyBox>? boxes)
    {
        if (boxes == null) return;
        var old = _haveSupplyBoxDesc.ToList();
        _haveSupplyBoxDesc.Clear();
        foreach (var box in boxes) AddSupplyBox(box, isNew: _isLoggedIn);
        foreach (var kind in _haveSupplyBoxDesc)
            if (old.Find(known => known.ShopItemIndex == kind.ShopItemIndex) is { } known) kind.IsNew = known.IsNew || kind.Count > known.Count;
        _isLoggedIn = true;
    }

    // The count is what was gained.
    public void AddSupplyBox(SupplyBox box, bool isNew)
    {
        if (_haveSupplyBoxDesc.Find(kind => kind.ShopItemIndex == box.item_idx) is { } known) (known.Count, known.IsNew) = (known.Count + box.count, true);
        else if (TableData.Instance.GetItem(box.item_idx) != null) _haveSupplyBoxDesc.Add(new() { Idx = box.idx, ShopItemIndex = box.item_idx, Count = box.count, IsNew = isNew });
        else GameLog.Warning(GameLog.Category.InventoryViewModel, $"Item: no row for supply box {box.item_idx}");
    }

    // Opens one box. The player owns all that is in it from then on, whether it was turned over or not.
    public WaitForResponse RequestSupplyBoxOpen(int idx)
    {
        var service = BuyboxRealeaseService.Spawn();
        service.Context.idx = idx;
        return service.Request().OnSuccess(reply =>
        {
            Possessions.Receive(reply.item, reply.partner_inven);
            if (reply.currencies != null) GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            Rewards = [.. (reply.reward_view_items ?? []).Select(reward => new SupplyBoxRewardedItemDesc { ItemIndex = reward.index, Count = reward.count, IsConfirmation = reward.reward_type })];
            UpdateHaveSupplybox(reply.supply_box);
        });
    }

    // All that may be in a box.
    public static IEnumerable<tb_ItemDrop> FindsOf(int box) => (TableData.Instance.SupplyBox.GetItemByItemIndex(box)?.DropIndex ?? []).SelectMany(FindsIn);
    public static IEnumerable<tb_ItemDrop> FindsIn(int group) => TableData.Instance.ItemDrop.Where(row => row.RewardGroupType == group);

    public static bool MayOpen(SupplyBoxDesc box) => CV_DataManager.Instance.playerData.GetPlayerTier() >= (TableData.Instance.GetItem(box.ShopItemIndex)?.TierMatch ?? 0);

    public void SetSeen()
    {
        foreach (var kind in _haveSupplyBoxDesc) kind.IsNew = false;
        CheckSupplyBoxNotification();
    }

    public void CheckSupplyBoxNotification() => IsNewSupplyBox.Value = _haveSupplyBoxDesc.Exists(kind => kind.IsNew);
}
