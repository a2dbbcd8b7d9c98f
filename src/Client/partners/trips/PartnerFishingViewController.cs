using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Where partners are sent to fish alone, watched and welcomed back.
public sealed class PartnerFishingViewController : PopupViewController
{
    const int RodAndTicketShelf = 58;

    readonly Label _description, PartnerRodCount, DirectTicketCount, NeedleCount;
    readonly ScrollList _stages, _trips;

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
        Refresh();
    }

    public override void OnForeground(string closedName)
    {
        if (_plan != null) Refresh();
    }

    void Refresh()
    {
        int rods = Possessions.Count(CV_Define.PARTNER_ROD_ITEM_INDEX);
        (PartnerRodCount.Text, NeedleCount.Text) = ($"{Math.Max(0, rods - Trips.GetUsedRodAmount())}/{rods}", $"{GameIoc.PlayerViewModel.GetHook()}");
        DirectTicketCount.Text = $"{Possessions.Count(CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX)}";
        _plan.FitHooks();
        _stages.Update();
        _trips.Update([.. Trips.GetFightingList(_plan.Stage.Stage.Index), _plan, _plan.Stage]);
    }

    // Somebody else may come along, or home, meanwhile.
    protected override void OnUpdate() => _description.Text = Trips.LeavesOnlyRods
        ? CV_Localization.Format("PartnerFishing_LastAtHome", eTextCategory.PartnerFishing, PartnerViewModel.GetPartnerName(GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex))
        : CV_Localization.GetText("PartnerFishing_Description", eTextCategory.PartnerFishing);

    void RefreshIfOpen()
    {
        if (IsVisible) Refresh();
    }

    void OnStage(object touched)
    {
        var chosen = (PartnerFishingStageListItem.Choice)touched;
        foreach (var stage in _stages.Items.Cast<PartnerFishingStageListItem.Choice>()) stage.IsSelected = stage == chosen;
        _plan = new(chosen.Stage) { PartnerIndex = _plan.PartnerIndex };
        Refresh();
    }

    // ---- one trip ----

    void OnTrip(object touched)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (touched is PartnerFishingPlan plan) Casting(plan);
        else if (touched is PartnerFishingFightingDesc { State: PartnerFishingFightingState.Result } back) Result(back);
        else if (touched is PartnerFishingFightingDesc trip) Trips.RequestFishingImmediateComplete(trip).OnSuccessContinueWith(RefreshIfOpen);
    }

    // Whoever is back still holds a rod: nobody has to buy another before that catch is looked at.
    void Casting(PartnerFishingPlan plan)
    {
        bool isRodFree = Possessions.Count(CV_Define.PARTNER_ROD_ITEM_INDEX) > Trips.GetUsedRodAmount();
        if (!isRodFree && Trips.FindBack() is { } back) Result(back);
        else if (!isRodFree) OfferToBuy(CV_Define.PARTNER_ROD_ITEM_INDEX, BuyPartnerRod);
        else if (!GameIoc.PlayerViewModel.CompareConsumeItemCount((int)eConsumeItem.Hook, plan.Hooks)) OfferToBuy((int)eConsumeItem.Hook, BuyNeedle);
        else Trips.RequestFishingCasting(plan.Stage.Stage.Index, plan.PartnerIndex, plan.HookMultiple).OnSuccessContinueWith(RefreshIfOpen);
    }

    void Result(PartnerFishingFightingDesc trip)
    {
        if (!GameIoc.FishTankViewModel.CheckExistEmptyFishTank())
        {
            CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.GetText("InGame_Warning_FullFishTank", eTextCategory.InGame), ok: CV_Localization.GetTextCommon("Common_ShortCut"),
                didOk: static () => FlowNavigationHelper.ChangeScene(eScene.FishTank));
            return;
        }
        Trips.RequestFishingResult(trip).OnSuccess(reply =>
        {
            if (IsVisible) FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishingResult, new() { ["biting"] = trip.BitingInfo, ["reward"] = reply.reward_info });
        });
    }

    // ---- the shop ----

    static void OfferToBuy(int item, Action buy) =>
        CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.Format("Common_X_Lack_Question_Buy", eTextCategory.Common, ItemLook.Of(item).Name), didOk: buy);

    void BuyNeedle() => GoShopping(ShopType.Currency, (int)CurrencyShelf.Hook);
    void BuyPartnerRod() => GoShopping(ShopType.Item, RodAndTicketShelf);
    void BuyDirectTicket() => GoShopping(ShopType.Item, RodAndTicketShelf);

    void GoShopping(ShopType shop, int shelf)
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
        _trips.Show([PartnerFishingFightingListItem.Sample(600), PartnerFishingFightingListItem.Sample(0), _plan]);
    }
}
