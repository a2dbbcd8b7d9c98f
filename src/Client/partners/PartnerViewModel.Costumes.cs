using Brinecast.Contract;

namespace Brinecast.Client;

// All costumes of all partners, and which of them the partners own and wear.
partial class PartnerViewModel
{
    readonly List<PartnerCostumeDesc> _costumes = [];

    /// <summary>Replaces all costumes. Those that the server's list lacks are locked.</summary>
    public void UpdateCostume(List<Costume>? costumes)
    {
        _costumes.Clear();
        _costumes.AddRange(tb_PartnerItem.Objects.Where(row => PartnerRules.IsCostume(row.ItemType)).Select(row => new PartnerCostumeDesc(row)));
        ReplaceCostumes(costumes);
    }

    public void ReplaceCostumes(List<Costume>? costumes)
    {
        foreach (var costume in costumes ?? [])
        {
            if (_costumes.Find(known => known.Item.Index == costume.item_idx) is not { } known) continue;
            known.Unlocked = true;
            known.IsEquip = costume.equip;
        }
    }

    public bool IsUnlockedPartnerItem(int index) => _costumes.Exists(costume => costume.Item.Index == index && costume.Unlocked);

    public PartnerCostumeDesc[] GetCostumes(PartnerItemType[] types, bool includeLock) =>
    [
        .. _costumes.Where(costume => costume.PartnerIndex == _selectedPartner.PartnerIndex
            && types.Contains(costume.ItemType)
            && (costume.Unlocked || includeLock)
            && costume.ViewOnoff == 1),
    ];

    /// <summary>The costume of this type that a partner wears, or 0 for none. Without a partnerIndex it asks for the selected partner.</summary>
    public int GetEquipCostumeIndex(PartnerItemType type, int? partnerIndex = null) =>
        _costumes.Find(costume => costume is { Unlocked: true, IsEquip: true }
            && costume.ItemType == type
            && costume.PartnerIndex == (partnerIndex ?? _selectedPartner.PartnerIndex))?.Item.Index ?? 0;

    public WaitForResponse RequestChnageCostume(int itemIndex, PartnerItemType itemType)
    {
        var service = ChangeCostumeService.Spawn();
        service.Context.partner_idx = _selectedPartner.PartnerIndex;
        service.Context.item_type = (int)itemType;
        service.Context.item_idx = itemIndex;
        return service.Request().OnSuccess(reply =>
        {
            UpdateCostume(reply.cur_costum);
            LogEvent(eFacebookEventParam.Partner_Change_Cloth, TableData.Instance.GetPartnerItem(itemIndex)?.EventName ?? "");
        });
    }

    /// <summary>Gives a costume of the bag to the selected partner.</summary>
    public WaitForResponse RequestUnlockCostume(int itemUId)
    {
        var service = RegisterCostumeService.Spawn();
        service.Context.partner_idx = _selectedPartner.PartnerIndex;
        service.Context.item_idx = itemUId;
        return service.Request().OnSuccess(reply =>
        {
            RemoveItem(itemUId);
            ReplaceCostumes([reply.cur_costum]);
            ReplacePartner(reply.partner_status, isNew: false);
        });
    }
}
