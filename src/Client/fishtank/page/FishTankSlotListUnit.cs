/*
 * Draws one place of the fish list in the look that belongs to the slot's type. Show fills the
 * whole cell, while CheckGrowth redraws only what changes with time and can be called repeatedly.
 * Between the two, _haveFishInfo holds the fish.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The number of each value is a position in slotTypeObj, so a change of order here must be made
/// there too.
/// </summary>
public enum eFishTankSlotType { Fish, Empty, AddSlot }

/// <summary>One place in the list of a tank's fishes: a fish with its growth, an empty place, or the button that buys more places.</summary>
public sealed class FishTankSlotListUnit : Cell<FishTankSlotListUnit.Slot>
{
    public sealed record Slot(eFishTankSlotType Type, HaveFishInfo? Fish = null) { public bool IsSelected { get; set; } }

    readonly List<Widget> slotTypeObj = [];
    readonly Picture iconFish;
    readonly Label textName;
    readonly Widget iconLock, iconTextMax, _highlightImage;
    readonly RatingViewController rarity;
    readonly Bar growthBar;

    HaveFishInfo? _haveFishInfo;

    protected override void Show(Slot slot)
    {
        // Set before the early return below, so a cell that turns from a fish to an empty place
        // drops its old fish, and CheckGrowth does nothing for it.
        _haveFishInfo = slot.Fish;
        for (int i = 0; i < slotTypeObj.Count; i++) slotTypeObj[i].Active = i == (int)slot.Type;
        _highlightImage.Active = slot.IsSelected;
        if (slot.Fish == null) return;
        var row = TableData.Instance.GetFish(slot.Fish.fishIndex)!;
        iconFish.Source = row.Code;
        textName.Text = row.GetName();
        rarity.SetCheck(row.Rarity);
        iconLock.Active = slot.Fish.isLock;
        CheckGrowth();
    }

    public void CheckGrowth()
    {
        if (_haveFishInfo == null) return;
        iconTextMax.Active = GameIoc.FishTankViewModel.IsMaxGrowthFish(_haveFishInfo);
        // A rate beyond the range stays within the bar: 1.3 is shown as 1.
        growthBar.Value = Math.Clamp(GameIoc.FishTankViewModel.GetFishGrowthRate(_haveFishInfo), 0, 1);
        growthBar.FillColours = [iconTextMax.Active ? "#ffc62e" : "#8be36b"];
    }

    void OnBtnSelect() => Pick();

    public override void ShowSample()
    {
        FishTankSample.Fill();
        Shown = new(eFishTankSlotType.Fish, GameIoc.FishTankViewModel.GetHaveFishList()[1]);
    }
}
