/*
 * Shows the stages and, below the chosen one's running trips, a plan for the next trip. Touching a
 * stage replaces the plan, and touching a trip row casts, finishes early or fetches the catch,
 * depending on what the row holds. PartnerFishingViewModel owns the running trips and sends the
 * requests; this popup redraws from it after each success.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The popup for sending partners out to fish. The player begins trips here, ends them early, and sees what was caught.</summary>
public sealed class PartnerFishingViewController : PopupViewController
{
    readonly Label PartnerRodCount, DirectTicketCount, NeedleCount;
    readonly ScrollList _stages, _trips;

    /// <summary>
    /// The last row of _trips. Refresh also takes the chosen stage from it, so it must be set
    /// before Refresh is called.
    /// </summary>
    PartnerFishingPlan _plan = null!;

    static PartnerFishingViewModel Trips => GameIoc.PartnerFishingViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Open();
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.PartnerFishing);
    }

    void Open()
    {
        var stages = Trips.GetFishingStages();
        _plan = new(stages[0]);
        _stages.Show([.. stages.Select(stage => new PartnerFishingStageListItem.Choice(stage) { IsSelected = stage == stages[0] })]);
        _trips.Scroll = 0;
        Refresh();
    }

    public override void OnForeground(string closedName) => RefreshIfOpen();

    void Refresh()
    {
        int rods = Possessions.Count(CV_Define.PARTNER_ROD_ITEM_INDEX);
        // Never shows less than zero: with 2 rods and 3 trips it reads "0/2".
        PartnerRodCount.Text = $"{Math.Max(0, rods - Trips.GetUsedRodAmount())}/{rods}";
        NeedleCount.Text = $"{GameIoc.PlayerViewModel.GetHook()}";
        DirectTicketCount.Text = $"{Possessions.Count(CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX)}";
        _stages.Update();
        _trips.Update([.. Trips.GetFightingList(_plan.Stage.Stage.Index), _plan]);
    }

    void RefreshIfOpen()
    {
        // A reply can arrive after the popup has been closed or covered.
        if (IsVisible) Refresh();
    }

    void OnStage(object touched)
    {
        var chosen = (PartnerFishingStageListItem.Choice)touched;
        foreach (var stage in _stages.Items.Cast<PartnerFishingStageListItem.Choice>())
            stage.IsSelected = stage == chosen;
        // A new plan starts again with the selected partner and a single portion of hooks.
        _plan = new(chosen.Stage);
        _trips.Scroll = 0;
        Refresh();
    }

    // ---- one trip ----

    void OnTrip(object touched)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The state is read at the moment of the touch. A trip that has just ended therefore goes
        // to Result, and only one still running is completed for a ticket or coral.
        if (touched is PartnerFishingPlan plan)
            Casting(plan);
        else if (touched is PartnerFishingFightingDesc { State: PartnerFishingFightingState.Result } back)
            Result(back);
        else if (touched is PartnerFishingFightingDesc trip)
            Trips.RequestFishingImmediateComplete(trip).OnSuccessContinueWith(RefreshIfOpen);
    }

    // Begins a trip. The next one is prepared with the same number of hooks.
    void Casting(PartnerFishingPlan plan)
    {
        var request = Trips.RequestFishingCasting(plan.Stage.Stage.Index, plan.Partner.PartnerIndex, plan.HookMultiple);
        request.OnSuccessContinueWith(() =>
        {
            // The constructor counts the hooks again: after a trip with multiple 3 at a cost of 2,
            // 5 remaining hooks allow only 2.
            _plan = new(plan.Stage, plan.HookMultiple);
            RefreshIfOpen();
        });
    }

    void Result(PartnerFishingFightingDesc trip)
    {
        // Checked before anything is requested. Without an empty tank the trip stays in the list,
        // and the player is offered the way to the fish tanks.
        if (!GameIoc.FishTankViewModel.CheckExistEmptyFishTank())
        {
            CV_PopupManager.Open(
                ePopupType.ButtonType2,
                CV_Localization.GetText("InGame_Warning_FullFishTank", eTextCategory.InGame),
                ok: CV_Localization.GetTextCommon("Common_ShortCut"),
                didOk: static () => FlowNavigationHelper.ChangeScene(eScene.FishTank));
            return;
        }
        // Fetching the catch doesn't end the trip. It keeps its rod until a choice in the result
        // popup settles it, so it can be opened again.
        Trips.RequestFishingResult(trip).OnSuccess(reply =>
        {
            if (IsVisible)
                FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishingResult, new()
                {
                    ["biting"] = trip.BitingInfo, ["reward"] = reply.reward_info, ["did_ok"] = (Action)RefreshIfOpen,
                });
        });
    }

    // ---- the shop ----

    void BuyNeedle() => GoShopping(ShopType.Currency, (int)CurrencyShelf.Hook);
    void BuyPartnerRod() => GoShopping(ShopType.PartnerItem);
    void BuyDirectTicket() => GoShopping(ShopType.Item);

    void GoShopping(ShopType shop, int shelf = 0)
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tok);
        FlowNavigationHelper.Pop(this);
        ShopViewController.GoTo(shop, shelf);
    }

    void OnClose() => GoOn();
    public override void OnBackKey() => GoOn();

    public override void ShowSample()
    {
        PartnerSample.Fill(level: 20);
        Open();
        // Replaces the rows from Open with one trip under way, one that is back, and the plan.
        _trips.Show([PartnerFishingFightingListItem.Sample(600), PartnerFishingFightingListItem.Sample(0), _plan]);
    }
}
