/*
 * Shows the offers of GradeShopViewModel, the time they have left and the price of replacing them
 * early. ShowOffers is the one place that redraws it all, and it also starts the countdown, which
 * calls itself again each second through Invoke. When the time runs out, or the player pays for a
 * refresh, the view model asks the server and ShowOffers runs again on success. A picked offer
 * opens an item card, which gets Buy as its callback.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The grade shop: one shelf for each group of grades.</summary>
public sealed class GradeShopViewController : PopupViewController
{
    readonly ScrollList _scrollRect;
    readonly Label _remainingTimeLabel, _refreshCountLabel;
    readonly ShopProductPrice _refreshPrice;

    static GradeShopViewModel Shop => GameIoc.GradeShopViewModel;
    static (int Index, int Count) RefreshPrice => ShopRules.RefreshPrice(TableData.Instance);

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        ShowOffers();
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.GradeShop);
    }

    void ShowOffers()
    {
        _refreshPrice.SetPrice(RefreshPrice.Index, RefreshPrice.Count);
        _refreshCountLabel.Text = $"({Shop.RefreshRemainingCount}/{CV_Define.GRADE_SHOP_REFRESH_MAX})";
        _scrollRect.Show(Shop.GradeItems);
        // A tick may still be waiting from the last call. Without this, each redraw would start
        // one more countdown beside the old one.
        CancelInvoke(CountDown);
        UpdateRemainingTime();
    }

    TimeSpan UpdateRemainingTime()
    {
        var left = Shop.GetRemainingTime();
        // Seconds are cut off, not rounded: 5 h 23 min 59 s reads 05:23.
        _remainingTimeLabel.Text = CV_Localization.Format("Shop_Grade_Time", eTextCategory.Shop, $"{left.Hours:00}:{left.Minutes:00}");
        // The next tick is booked only while time is left, so the chain ends by itself at zero.
        if (left > TimeSpan.Zero) Invoke(CountDown, 1);
        return left;
    }

    // Runs each second until the offers are out of date, and then asks for new ones. It doesn't run for offers that were out of date
    // when they came, or it would never stop asking.
    void CountDown()
    {
        // At zero no further tick is booked, so it is ShowOffers that starts the countdown again
        // after the reply. The popup may have been closed by then, hence the check of IsVisible.
        if (UpdateRemainingTime() == TimeSpan.Zero) Shop.RequestList().OnSuccessContinueWith(() => { if (IsVisible) ShowOffers(); });
    }

    void OnClickReset()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Nothing is sent until the player confirms. The refresh is requested in the last
        // callback.
        CV_PopupManager.AskToPay(RefreshPrice.Index, RefreshPrice.Count,
            CV_Localization.GetText("Popup_GradeShop_Title", eTextCategory.Popup),
            CV_Localization.GetText("Popup_GradeShop_Reset", eTextCategory.Popup),
            CV_Localization.GetTextCommon("Common_Ok"), () => Shop.RequestRefresh().OnSuccessContinueWith(ShowOffers));
    }

    void OnPick(UserGradeItem offer)
    {
        var goods = TableData.Instance.GetGradeShop(offer.grade_shop_idx)!;
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(goods, Buy);

        void Buy() => Shop.RequestBuy(offer, goods).OnSuccessContinueWith(() =>
        {
            CV_PopupManager.TellDone(CV_Localization.GetTextCommon("Common_Success_Buy"));
            // RequestBuy marks this very offer as sold out, so drawing the cells again is enough
            // and no new list is needed.
            _scrollRect.Update();
        });
    }

    void OnClickClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        ShopSample.Fill();
        // Three offers a shelf, with the second one on shelf 1 sold out. Two refreshes count as
        // used, and 5.4 hours leave 5 h 24 min on the clock.
        Shop.Update(
        [
            .. ShopRules.Shelves(TableData.Instance).SelectMany(shelf => TableData.Instance.GradeShop
                .Where(row => row.GradeGroup == shelf.Shelf)
                .Take(3)
                .Select((row, i) => new UserGradeItem { grade_shop_idx = row.Index, is_soldout = i == 1 && shelf.Shelf == 1 })),
        ], 2, WireTime.Write(CV_Util.GetNowDateTime().AddHours(5.4)));
        // With grade 8, shelves that ask for more show their lock.
        GameIoc.MyProfileViewModel.SetGradeLevel(8);
        ShowOffers();
    }
}
