using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One recipe in the list of its tab.</summary>
public sealed class ItemTradeListUnit : Cell<ItemTradeListUnit.Recipe>
{
    public sealed record Recipe(tb_ItemTradeEx Row) { public bool IsSelected; }

    readonly ItemSlot _slot;
    readonly Label txtName, txtLevel;
    readonly Widget selectedMark;
    readonly ListUnitTierLocked _tierLocked;

    protected override void Show(Recipe recipe)
    {
        var look = ItemLook.Of(recipe.Row.ItemIndex);
        _slot.Show(recipe.Row.ItemIndex);
        txtName.Text = look.Name;
        txtLevel.Text = look.LevelText;
        selectedMark.Active = recipe.IsSelected;
        _tierLocked.Setup(look.Tier, ListUnitTierLocked.OwnerType.Itemtrade);
        txtLevel.Active = !_tierLocked.Active;                       // the lock tells the level itself
        _slot.Alpha = _tierLocked.Active ? 0.35f : 1;                // pale, so that the lock over it can be read
    }

    public override void ShowSample() => Shown = new(TableData.Instance.ItemTrade.First()) { IsSelected = true };
}
