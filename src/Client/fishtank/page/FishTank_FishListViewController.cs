/*
 * Turns a tank and its fishes into a list of slots: the fishes, then the empty places, then the
 * button for more places if some can be bought. The fishes come first and in the given order, so a
 * slot's index is also that fish's index in the school, and the page relies on this. Taps and
 * buttons are passed on to the page.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The panel at the bottom with a place for each fish that the tank can hold. It slides down to show more of the tank.</summary>
public sealed class FishTank_FishListViewController : View
{
    const float SLIDE_DURATION = 0.4f, ClosedHeight = 108;
    const int MostPlaces = 1000;                         // a server may give a tank any number of places

    readonly Widget _moveTransform, _arrowImage;
    readonly ScrollList _scrollRect;
    readonly Label _countLabel;

    List<FishTankSlotListUnit.Slot> _listItem = [];
    bool _isOpened;

    public FishTank_Ui Page { get; set; } = null!;

    /// <summary>
    /// The setter marks the slot at this index and unmarks the others; -1 matches no slot and so
    /// clears the marks.
    /// </summary>
    public int SelectedIndex
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < _listItem.Count; i++) _listItem[i].IsSelected = i == value;
            Refresh();
        }
    } = -1;

    public void Refresh() => _scrollRect.Update();
    public void ScrollToStart() => _scrollRect.Scroll = 0;

    /// <summary>
    /// Only for an index that holds a fish; the other slots have null here.
    /// </summary>
    public HaveFishInfo GetFishInfo(int slot) => _listItem[slot].Fish!;

    public void Show(FishTankInfo tank, List<HaveFishInfo> fishes)
    {
        var model = GameIoc.FishTankViewModel;
        int places = model.GetFishTankSlotCount(tank);
        // With 3 fishes and 5 places, two empty slots follow. If there are more fishes than
        // places, each fish still gets a slot and no empty one is added.
        _listItem = [.. fishes.Select(fish => new FishTankSlotListUnit.Slot(eFishTankSlotType.Fish, fish))];
        while (_listItem.Count < Math.Min(places, MostPlaces)) _listItem.Add(new(eFishTankSlotType.Empty));
        if (tank.isOpen && !model.IsMaxFishTankSlotCount(tank)) _listItem.Add(new(eFishTankSlotType.AddSlot));
        _scrollRect.Update(_listItem);
        // Shows the model's number of places, even where the list stops at MostPlaces.
        _countLabel.Text = $"{fishes.Count}/{places}";
    }

    public void CheckGrowth()
    {
        // Only the cells on screen need this; Show calls CheckGrowth itself when a cell gets a
        // fish.
        foreach (var cell in _scrollRect.ShownCells.OfType<FishTankSlotListUnit>()) cell.CheckGrowth();
    }

    /// <summary>
    /// A tap on an empty place only makes the sound.
    /// </summary>
    void OnPick(FishTankSlotListUnit.Slot slot)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (slot.Type == eFishTankSlotType.AddSlot) Page.AddSlot(Page.Tank);
        else if (slot.Type == eFishTankSlotType.Fish) Page.SelectFishSlot(_listItem.IndexOf(slot));
    }

    void OnBtnSlide()
    {
        CV_Sound.Instance.PlayEffect(_isOpened ? CV_Enum.eSound.FX_BT_Slide_Close : CV_Enum.eSound.FX_BT_Slide_Open);
        SetOpen(!_isOpened);
    }

    public void SetOpen(bool isOpen, bool isSmooth = true)
    {
        _isOpened = isOpen;
        _arrowImage.Turn = isOpen ? 90 : 270;
        Tween.Kill(_moveTransform.Object);
        // Closed, a panel 400 high goes to 108 - 400 = -292, so its upper 108 units stay in sight.
        Tween.LocalY(_moveTransform.Object, isOpen ? 0 : ClosedHeight - _moveTransform.Size.Y, isSmooth ? SLIDE_DURATION : 0);
        if (!isOpen) Page.DeselectFishSlot();
    }

    void OnBtnSell(eFishTankSellType type) => Page.SellFishes(type);
}
