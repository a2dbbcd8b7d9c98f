/*
 * Shows a chosen fish through its data in _haveFishInfo and its body in the tank, _fish. Show
 * brings the body to the stand and fills the labels, CheckGrowth renews what changes with time,
 * and Hide lets the body go. The buttons make requests or open popups, and pass the page's methods
 * on to be called after a success.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows the chosen fish: it comes close to the glass, and the player sees how it grows, and can lock, sell or move it.</summary>
public sealed class FishTank_FishDetailViewController : View
{
    const float FadeDuration = 0.2f;

    readonly Button _sellButton, _changeFishTankButton;
    readonly Widget _iconLockImage, _iconUnlockImage, _bossMark, _predatorMark, _growing;
    readonly Label _fishNameLabel, _maxGrowthPriceLabel, _remainTimeLabel, _nowGrowthPriceLabel;
    readonly Picture _nowGrowthPriceImage, _maxGrowthPriceImage;
    readonly Bar _fishGrowthBar;
    readonly RatingViewController _fishRarity;

    HaveFishInfo _haveFishInfo = null!;
    /// <summary>
    /// Null while no fish is shown; IsShown depends on this and not on Active.
    /// </summary>
    SchoolChild? _fish;

    public FishTank_Ui Page { get; set; } = null!;
    public bool IsShown => _fish != null;

    static FishTankViewModel Model => GameIoc.FishTankViewModel;

    public void Show(HaveFishInfo fishInfo, SchoolChild fish, SceneObject stand)
    {
        // The former fish leaves the stand before the stand is turned for the new one.
        ShowFish(null);
        // The fish shows its side and a little of its face. A flatfish shows its upper side.
        stand.LocalAngles = new(4, -112, fish.IsFlat ? 50 : 0);
        ShowFish(fish, stand);
        _haveFishInfo = fishInfo;
        SetFishInfo();
        CV_UiManager.Instance.topInfo.SetVisibleBackText(true);
        // When the player goes from one fish straight to another, the view is already visible, so
        // only its content changes and it does not fade in again.
        if (Active) return;
        Active = true;
        Alpha = 0;
        Tween.Fade(this, 1, FadeDuration);
    }

    void ShowFish(SchoolChild? fish, SceneObject? stand = null)
    {
        // The school can remove its fishes, so only a body that still exists is told to leave the
        // stand.
        if (_fish.IsAlive()) _fish.ShowAt(null);
        _fish = fish;
        fish?.ShowAt(stand);
    }

    public void Hide()
    {
        // Hide is also called when no fish is shown, and then leaves the back text alone. The
        // question must come before ShowFish(null), which makes IsShown false.
        if (IsShown) CV_UiManager.Instance.topInfo.SetVisibleBackText(false);
        ShowFish(null);
        Active = false;
    }

    void SetFishInfo()
    {
        var row = TableData.Instance.GetFish(_haveFishInfo.fishIndex)!;
        (_bossMark.Active, _predatorMark.Active) = (row.IsBoss(), row.IsPredator());
        _fishRarity.SetCheck(row.Rarity);
        _fishNameLabel.Text = row.GetName();
        SetLockSelectFish();
        SetGrowthFishInfo();
    }

    public void CheckGrowth()
    {
        if (IsShown) SetGrowthFishInfo();
    }

    /// <summary>
    /// Asks the model anew on each call, so that the present price, the bar and the time left move
    /// on while the view is open.
    /// </summary>
    void SetGrowthFishInfo()
    {
        var fish = _haveFishInfo;
        var now = Model.GetFishSaleProceeds(_haveFishInfo);
        bool isGrown = Model.IsMaxGrowthFish(fish);
        _nowGrowthPriceImage.Source = ResourceHelper.ItemSpriteName(now.CurrencyIndex);
        _nowGrowthPriceLabel.Text = CV_Util.GetThousandCommaText(now.CurrencyAmount);
        _fishGrowthBar.Value = Math.Clamp(Model.GetFishGrowthRate(fish), 0, 1);
        _growing.Active = !isGrown;
        _maxGrowthPriceImage.Source = ResourceHelper.ItemSpriteName(Model.GetFishMaxGrowthCurrencyType(fish.fishIndex));
        _maxGrowthPriceLabel.Text = $"{Model.GetFishMaxGrowthCurrencyPrice(fish.fishIndex, fish.maxGrowthCoin)}";
        // A grown fish gets the MAX text in place of a countdown. Otherwise, a fish that is grown
        // at 10:30 has 20 minutes left at 10:10.
        _remainTimeLabel.Text = isGrown
            ? CV_Localization.GetText("OnlyEn_MAX", eTextCategory.OnlyEn)
            : CV_Util.GetCountdownText(fish.maxGrowthTime - CV_Util.GetNowDateTime());
    }

    void SetLockSelectFish()
    {
        (_iconLockImage.Active, _iconUnlockImage.Active) = (_haveFishInfo.isLock, !_haveFishInfo.isLock);
        // A locked fish can be neither sold nor moved from here.
        _sellButton.Interactable = _changeFishTankButton.Interactable = !_haveFishInfo.isLock;
    }

    void OnBtnLock()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (CV_App.Instance.IsConnectServer()) Model.RequestLockFish(_haveFishInfo).OnSuccessContinueWith(() =>
        {
            // Reads isLock from the same fish object again, so it relies on the model having
            // updated that object before this runs. The slot list has its own lock icon and is
            // refreshed too.
            SetLockSelectFish();
            Page.RefreshSlots();
        });
    }

    void OnBtnSellFish()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Held in a local, so the sale concerns the fish for which the popup was opened, even if
        // _haveFishInfo changes before the player confirms.
        var fish = _haveFishInfo;
        FlowNavigationHelper.PushPopup<Popup_FishTankSellFish>(ePopupUi.Popup_FishTankSellFish).Open(
            fish.fishIndex,
            [Model.GetFishSaleProceeds(fish)],
            () => Model.RequestSellAquariumFish(fish.id).OnSuccessContinueWith(Page.OnSold));
    }

    void OnBtnChangeFishTank()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup<Popup_FishTankChange>(ePopupUi.Popup_FishTankChange).Open(Page.Tank, _haveFishInfo, Page.OnMoved);
    }
}
