/*
 * Fills the descriptive part of an item card from a table row, and from the player's own copy
 * where there is one. Both Open operations write the texts through Describe, then set the slot and
 * the stock line. ShowCount and ShowWear go through ShowStock, which also decides whether the
 * stock line and the wear bar are seen.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>What a thing is, and how much of it is there or left.</summary>
public sealed class CommonItemInfo_Info : View
{
    readonly ItemSlot _slot;
    readonly Panel _rarity;
    readonly Label _rarityName, _level, _state, _explain, _stockName, _stock;
    readonly Bar _wear;

    /// <summary>With a gainItemCount of 0 it tells how many the player has.</summary>
    public void Open(tb_Item row, ItemInfo? owned, int gainItemCount)
    {
        var rules = CV_DataManager.Instance.itemData;
        Describe(row.Rarity, owned is { isEquipment: true } ? Text("Item_Worn") : "", row.GetExplain(), ItemLook.Of(row.Index).LevelText);
        // Only an owned item with a stack of 0 is shown as itself, with its reinforcement and set
        // mark. Others are shown by index, without a count in the slot.
        if (owned is { stack: 0 }) _slot.Show(owned);
        else _slot.Show(row.Index);
        // Three cases: what can't be equipped shows a count, what can be repaired shows its wear
        // with a bar, and other equipment shows the uses left. Without an owned item the
        // durability of the table row stands in, so the thing appears unused.
        if (!rules.IsEquipableItemType(row.ItemType)) ShowCount(gainItemCount, Possessions.Count(row.Index));
        else if (rules.IsRepairableItem(row.ItemType, row.Index)) ShowWear(owned?.durability ?? row.Durability, row.Durability);
        else ShowStock(Text("Item_Uses"), row.Durability > 0 ? $"{owned?.durability ?? row.Durability}" : "");
    }

    public void Open(tb_PartnerItem row)
    {
        bool isCostume = PartnerRules.IsCostume(row.ItemType);
        string effect = CV_Localization.GetText($"tb_PartnerItem_effect_{row.Index}", eTextCategory.tb_PartnerItem);
        Describe(row.Rarity, isCostume ? LockText(row.Index) : "", $"{row.GetDesc()}\n{effect}");
        _slot.Show(row.Index);
        ShowStock(ItemLook.Of((int)CV_Enum.eConsumeItem.FriendShip).Name, isCostume ? $"{row.GetExp}" : "");
    }

    static string LockText(int partnerItem) => CV_Localization.GetText(
        GameIoc.PartnerViewModel.IsUnlockedPartnerItem(partnerItem) ? "PartnerSkill_Unlocked" : "PartnerSkill_Lock", eTextCategory.Partner);
    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Item);

    void Describe(int rarity, string state, string explain, string level = "")
    {
        _rarity.Frame = $"rarity-{rarity + 1}";
        _rarityName.Text = CV_Localization.GetTextCommon($"Common_Item_Rarity_Name_{rarity}");
        _state.Text = state;
        _explain.Text = explain;
        _level.Text = level;
    }

    void ShowCount(int gained, int have) => ShowStock(
        CV_Localization.GetText(gained > 0 ? "Popup_CommonItemInfo_Number" : "Popup_CommonItemInfo_Quantity", eTextCategory.Popup),
        $"{(gained > 0 ? gained : have)}");

    void ShowWear(int durability, int whole)
    {
        ShowStock(Text("Item_Durability"), $"{durability}/{whole}");
        // Must follow ShowStock, which switches the bar off.
        _wear.Active = true;
        // The cast comes before the division: 37 of 180 gives about 0.21, where whole numbers
        // would give 0.
        _wear.Value = (float)durability / whole;
    }

    void ShowStock(string name, string amount)
    {
        _stockName.Text = name;
        _stock.Text = amount;
        _wear.Active = false;
        _stock.Parent!.Active = amount != "";
    }

    public override void ShowSample() => Open(TableData.Instance.GetItem(1006)!, null, 0);
}
