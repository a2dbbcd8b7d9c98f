using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells what mending one piece of gear costs. Whoever opened it sends the request.</summary>
public sealed class Popup_ItemRepair : ItemPopup
{
    readonly Label _before, _after, _cost;

    protected override void Fill(ItemInfo item)
    {
        base.Fill(item);
        _before.Text = $"{item.durability}/{item.maxDurability}";
        _after.Text = $"{item.maxDurability}/{item.maxDurability}";
        _cost.Text = $"{GearRequests.RepairPrice(item)}";
    }

    void OnBtnOk() => GoOn();
}
