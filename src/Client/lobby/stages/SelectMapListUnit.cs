/*
 * Shows one water as a list cell and hands a tap on to Pick. Show stores the star count and sets
 * up the tier lock, and RefreshStarMark then combines the two. It runs again when the lock's state
 * changes, so button and stars follow an unlock without a new Show.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>One water in the list of all waters.</summary>
public sealed class SelectMapListUnit : Cell<SelectMapListUnit.Stage>
{
    /// <summary>
    /// Count is the water's position in the page's list, which the page takes back as the slot
    /// index on a pick. IsSelected can be changed, so the page moves the selection without making
    /// new records.
    /// </summary>
    public sealed record Stage(tb_Stage Row, int Count) { public bool IsSelected; }

    readonly Picture iconStage;
    readonly Label textStageName;
    readonly Button BtnSelect;
    readonly Widget starObj, selectMark, _updateLockedObj;
    readonly List<Picture> iconStar = [], iconStarBg = [];
    readonly ListUnitTierLocked _tierLocked;

    int _numberOfStar;

    static bool IsAnnounced(tb_Stage stage) => stage.UpdateType == 1;            // true for a water that opens only with a later update

    protected override void OnBuilt() => _tierLocked.CurrentState.Subscribe(_ => RefreshStarMark());

    protected override void Show(Stage stage)
    {
        var row = stage.Row;
        selectMark.Active = stage.IsSelected;
        iconStage.Source = ResourceHelper.GetMapSmallName(row.Index);
        textStageName.Text = row.GetName();
        _updateLockedObj.Active = IsAnnounced(row);
        if (IsAnnounced(row)) _tierLocked.Active = false;
        else _tierLocked.Setup(row.TierMatch, ListUnitTierLocked.OwnerType.Stage);
        _numberOfStar = StageStars.Of(row).Count;
        starObj.Active = row.Index != CV_Define.TUTORIAL_STAGE_INDEX && !IsAnnounced(row);
        RefreshStarMark();
    }

    // A locked water shows no stars at all.
    void RefreshStarMark()
    {
        // The subscription made in OnBuilt can call this before the cell has a water.
        if (Shown == null) return;
        // An announced water has its tier lock switched off, so the lock's state says nothing
        // about it; OnBtnSelect turns its taps away instead.
        bool isOpen = IsAnnounced(Shown.Row) || _tierLocked.CurrentState.CurrentValue == ListUnitTierLocked.State.Unlocked;
        BtnSelect.Interactable = isOpen;
        for (int i = 0; i < iconStar.Count; i++)
        {
            iconStarBg[i].Active = isOpen;
            // With two stars, marks 0 and 1 light up and mark 2 shows only its background.
            iconStar[i].Active = isOpen && i < _numberOfStar;
        }
    }

    void OnBtnSelect()
    {
        if (IsAnnounced(Shown.Row)) return;
        CV_Sound.Instance.PlayUiButtonSound();
        if (!Shown.IsSelected) Pick();
    }

    public override void ShowSample() => Shown = new(TableData.Instance.GetStage(CV_Define.FIRST_MAP_INDEX)!, 1) { IsSelected = true };
}
