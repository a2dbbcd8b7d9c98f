/*
 * Draws one stage with its number of trips, its tier lock and a notice that a partner is back. The
 * flags live in the Choice and not in the cell, so PartnerFishingViewController can move the
 * selection by changing the choices and updating the list. The notice is worked out again in
 * OnUpdate, since a trip can end while the list is open.
 */
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>One of the waters to which partners can be sent, in the list where the player chooses.</summary>
public sealed class PartnerFishingStageListItem : Cell<PartnerFishingStageListItem.Choice>
{
    public sealed record Choice(PartnerFishingStageDesc Stage)
    {
        public bool IsSelected;
        public bool IsNoticeSeen;                        // the player has looked here since a partner came back
    }

    readonly Label _name, FishingCount;
    readonly Picture Thumbnail;
    readonly Widget SelectObject, Notice;
    readonly Button Select;
    readonly ListUnitTierLocked TierLocked;

    static PartnerFishingViewModel Trips => GameIoc.PartnerFishingViewModel;

    /// <summary>
    /// Subscribed once, when the cell is built. Show only has to call Setup, and the button follows
    /// the lock's state.
    /// </summary>
    protected override void OnBuilt() => TierLocked.CurrentState.Subscribe(state => Select.Interactable = state == ListUnitTierLocked.State.Unlocked);

    protected override void Show(Choice choice)
    {
        var stage = choice.Stage.Stage;
        _name.Text = stage.GetName();
        Thumbnail.Source = ResourceHelper.GetMapSmallName(stage.Index);
        SelectObject.Active = choice.IsSelected;
        int trips = Trips.GetFightingList(stage.Index).Length;
        FishingCount.Text = $"{trips}";
        FishingCount.Parent!.Active = trips > 0;
        TierLocked.Setup(stage.TierMatch, ListUnitTierLocked.OwnerType.Stage);
    }

    protected override void OnUpdate()
    {
        if (Shown == null) return;
        bool isAnyBack = Trips.IsAnyBack(Shown.Stage.Stage.Index);
        // Forgets that the notice was seen as soon as nobody is back, so the next partner to
        // return raises it again.
        Shown.IsNoticeSeen &= isAnyBack;
        Notice.Active = isAnyBack && !Shown.IsNoticeSeen;
    }

    void OnSelect()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Shown.IsNoticeSeen = true;
        Pick();
    }

    public override void ShowSample() => Shown = new(Trips.GetFishingStages()[0]) { IsSelected = true };
}
