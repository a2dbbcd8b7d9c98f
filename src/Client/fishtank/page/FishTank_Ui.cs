/*
 * Joins the scene of the tank with the views that lie over it. SetUp connects them and enters a
 * tank; from then on RefreshList fills the scene and the lists from FishTankViewModel after each
 * change. The views call back into the page to select, buy or sell, and the page opens popups
 * whose success leads to a refresh. The scene and the slot list get the same list of fishes, so
 * one slot number finds both the data and the body of a fish.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The page of the aquarium. The player chooses a tank, buys tanks and places, and sells or moves fishes.</summary>
public sealed class FishTank_Ui : ViewController
{
    const float allInfoFadeDuration = 0.5f;
    const float ButtonStays = 2.5f;                      // seconds without a touch until the button that ends enjoy mode fades

    readonly Widget _allInfo, _enjoyOnImage, _enjoyOffImage;
    readonly Button _enjoyButton;
    readonly FishTank_FishTankListViewController _fishTankListVc;
    readonly FishTank_FishListViewController _fishListVc;
    readonly FishTank_FishDetailViewController _fishDetailVc;
    readonly FishTank_BuffViewController _buffDescVc;

    FishTankSceneController _scene = null!;
    bool _isEnjoy;
    float _untouched;                                    // in enjoy mode: seconds since the last touch

    static FishTankViewModel Model => GameIoc.FishTankViewModel;

    /// <summary>
    /// Set by EnterFishTank. The tank list compares its rows with this very object to find the
    /// selected one.
    /// </summary>
    public FishTankInfo Tank { get; private set; } = null!;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        CV_Sound.Instance.JustStopNowBgm();
        CV_Sound.Instance.PlayBgm(CV_Enum.eSound.BGM_Fishtank);
        SetUp(World.Current.FindComponent<FishTankSceneController>()!);
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.AquaRoom);
    }

    void SetUp(FishTankSceneController scene)
    {
        // The order matters: SetEnjoy needs the scene's camera, and the views need Page before
        // SetOpen and EnterFishTank, as closing the panel deselects the fish through the page and
        // the tank list reads Page.Tank.
        _scene = scene;
        _fishTankListVc.Page = this;
        _fishListVc.Page = this;
        _fishDetailVc.Page = this;
        _buffDescVc.Active = false;
        SetEnjoy(false);
        _fishListVc.SetOpen(false, isSmooth: false);
        // Starts with the representative tank, or with the first in the list if there is none.
        EnterFishTank(Model.GetRepresentFishTankInfo() ?? Model.GetFishTankInfoList()[0]);
        Invoke(CheckGrowth, 1);
    }

    public override void Hide()
    {
        // Enjoy mode or the taking of a picture may have hidden the top bar, which other pages use
        // too.
        CV_UiManager.Instance.topInfo.SetActive(true);
        // Comes before the school is emptied, so the chosen fish leaves the stand while it still
        // exists.
        _fishDetailVc.Hide();
        // When the whole scene changes, its objects may be gone before the page hides.
        if (_scene.IsAlive())
        {
            _scene.school.FHAllRemoveFish();
            _scene.HideTank();
        }
        base.Hide();
    }

    // The prices are marked as payable or not, and a popup above may have changed what the player has.
    public override void OnForeground(string closedName) => _fishTankListVc.Refresh();

    void CheckGrowth()
    {
        _fishListVc.CheckGrowth();
        _fishDetailVc.CheckGrowth();
        // Each call orders the next one a second later, so SetUp has to start it only once.
        Invoke(CheckGrowth, 1);
    }

    // ---- the tank ----

    public void EnterFishTank(FishTankInfo tank)
    {
        // Must be set before RefreshList, which reads the fishes of Tank.
        Tank = tank;
        _scene.ShowTank(tank.index);
        RefreshList();
        // Only entering a tank scrolls back to the start; a plain RefreshList after a sale does
        // not ask for it.
        _fishListVc.ScrollToStart();
    }

    /// <summary>Shows the tank anew, after anything in it has changed.</summary>
    public void RefreshList()
    {
        // Comes first, because ShowFishes replaces the bodies in the school, and the old slot
        // number may then mean another fish.
        DeselectFishSlot();
        var fishes = Model.GetFishListForFishTank(Tank.index);
        _scene.ShowFishes(fishes);
        _fishListVc.Show(Tank, fishes);
        _fishTankListVc.Refresh();
    }

    public void BuyFishTank(FishTankInfo tank)
    {
        FlowNavigationHelper.PushPopup<Popup_FishTankBuy>(ePopupUi.Popup_FishTankBuy).Open(tank, () =>
        {
            // The player stays in the present tank; the bought one only changes its row in the
            // list.
            _fishTankListVc.Refresh();
            CV_PopupManager.TellDone(Text("FishTank_Complete_Buy_FishTank"), ePopupType.ButtonType1);
        });
    }

    public void AddSlot(FishTankInfo tank)
    {
        FlowNavigationHelper.PushPopup<Popup_FishTankSlotBuy>(ePopupUi.Popup_FishTankSlotBuy).Open(tank, () =>
        {
            // More places in the shown tank change the slot list as well; for another tank only
            // its row is different.
            if (tank == Tank) RefreshList();
            else _fishTankListVc.Refresh();
            CV_PopupManager.TellDone(CV_Localization.GetTextCommon("Common_Result_Buy_Slot"));
        });
    }

    public void ShowBuffs()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _buffDescVc.Show();
    }

    // ---- the fishes ----

    public void RefreshSlots() => _fishListVc.Refresh();

    public void SelectFishSlot(int slot)
    {
        // A second tap on the chosen fish lets it go: with slot 2 selected, another 2 becomes -1.
        if (slot >= 0 && slot == _fishListVc.SelectedIndex) slot = -1;
        if (slot < 0)
        {
            DeselectFishSlot();
            return;
        }
        _fishListVc.SelectedIndex = slot;
        // The number is used for the slot list and for the school, which RefreshList filled in the
        // same order.
        _fishDetailVc.Show(_fishListVc.GetFishInfo(slot), _scene.school._roamers[slot], _scene.view.Stand);
    }

    public void DeselectFishSlot()
    {
        _fishListVc.SelectedIndex = -1;
        _fishDetailVc.Hide();
    }

    /// <summary>Asks before it sells the fishes of this tank: all, or those that are fully grown. Locked fishes stay.</summary>
    public void SellFishes(eFishTankSellType type)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        bool isAll = type == eFishTankSellType.AllFish;
        var fishes = (isAll ? Model.GetFishListForFishTank(Tank.index) : Model.GetMaxGrowthFishListForFishTank(Tank.index))
            .FindAll(fish => !fish.isLock);
        // This also happens when there are fishes but each of them is locked.
        if (fishes.Count == 0)
        {
            CV_PopupManager.Open(ePopupType.ButtonType1, Text(isAll ? "FishTank_No_Sell_Fish_Info" : "FishTank_No_Max_Fish_Info"));
            return;
        }
        // The ids are taken before the popup opens, so the sale covers the same fishes as the
        // count and the price shown there, even if another one finishes growing meanwhile.
        var ids = fishes.ConvertAll(fish => fish.id);
        FlowNavigationHelper.PushPopup<Popup_FishTankSellFish>(ePopupUi.Popup_FishTankSellFish).Open(
            type,
            fishes.Count,
            Model.GetFishSaleProceeds(fishes),
            () => (isAll ? Model.RequestSellAllFishTank(ids) : Model.RequestSellMaxFishTank(ids)).OnSuccessContinueWith(OnSold));
    }

    public void OnSold()
    {
        RefreshList();
        _scene.PlayBubbles();
        Notice("FishTank_Fish_Sell_Complete_Info");
    }

    public void OnMoved()
    {
        RefreshList();
        _scene.PlayBubbles();
        Notice("FishTank_Complete_Move_Fish");
    }

    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.FishTank);
    static void Notice(string key) => CV_PopupManager.TellDone(Text(key));

    // ---- enjoy mode: the page is hidden, and the player only watches ----

    public void OnBtnEnjoy()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (!_isEnjoy)
        {
            DeselectFishSlot();
            _fishListVc.SetOpen(false);
        }
        SetEnjoy(!_isEnjoy);
    }

    void SetEnjoy(bool isEnjoy)
    {
        // The camera gets the same flag, since it accepts drags only in enjoy mode.
        _isEnjoy = _scene.view.IsEnjoyMode = isEnjoy;
        (_enjoyOnImage.Active, _enjoyOffImage.Active) = (!isEnjoy, isEnjoy);
        // The page is faded but stays active, so its touches are switched off separately.
        _allInfo.Touchable = !isEnjoy;
        _untouched = 0;
        // Ends a fade that is still running, so that a quick change of mode does not leave two of
        // them working on the same widget.
        Tween.Kill(_allInfo);
        Tween.Fade(_allInfo, isEnjoy ? 0 : 1, allInfoFadeDuration);
        CV_UiManager.Instance.topInfo.SetActive(!isEnjoy);
    }

    // The button that ends enjoy mode fades too, until the player touches the screen.
    protected override void OnUpdate()
    {
        // Outside enjoy mode, or while a finger is down, the count stays at 0 and the button is
        // fully visible.
        _untouched = _isEnjoy && !Input.Current.Finger.Held ? _untouched + Time.Delta : 0;
        // Full until 2.5 seconds, then fading within one second: 3 seconds give 0.5, and 3.5 give
        // 0.
        _enjoyButton.Alpha = Math.Clamp(1 + ButtonStays - _untouched, 0, 1);
    }

    void OnBtnShare()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        ShowButtons(false);
        // The buttons are hidden before the picture and return only when ActiveShare calls back.
        CV_App.Instance.ActiveShare(1, () => ShowButtons(true));
    }

    // Hides all buttons while a picture of the tank is taken.
    void ShowButtons(bool isShown)
    {
        _allInfo.Active = _enjoyButton.Active = isShown;
        CV_UiManager.Instance.topInfo.SetActive(isShown);
    }

    public override void OnBackKey()
    {
        // Each press undoes one step, in this order: the bonus text, the chosen fish, enjoy mode,
        // and at last the page itself.
        if (_buffDescVc.Active) _buffDescVc.Hide();
        else if (_fishDetailVc.IsShown) DeselectFishSlot();
        else if (_isEnjoy) OnBtnEnjoy();
        else Leave();
    }

    // Leads back to the scene from which the player came.
    void Leave()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        CV_Sound.Instance.JustStopNowBgm();
        FlowNavigationHelper.ChangeScene(_scene.Exit);
    }

    public override void ShowSample()
    {
        // The model has to be filled first, because SetUp takes its tank from there.
        FishTankSample.Fill();
        SetUp(FishTankSceneController.Build());
    }
}
