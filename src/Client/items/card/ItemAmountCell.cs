using Brinecast.Engine;

namespace Brinecast.Client;

public sealed record ItemAmount(int Index, int Count);

/// <summary>A thing with its name, for lists of what the player gets.</summary>
public class ItemAmountCell : Cell<ItemAmount>
{
    readonly ItemSlot _slot;
    readonly Label _name;

    protected override void Show(ItemAmount item)
    {
        _slot.Show(item.Index, item.Count);
        _name.Text = ItemLook.Of(item.Index).Name;
    }

    public override void ShowSample() => Shown = new(5104, 12);
}
