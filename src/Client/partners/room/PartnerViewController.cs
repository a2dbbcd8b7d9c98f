/*
 * Runs the partner's room as a screen, which has a normal view with menu and info panels and a
 * full view without them. Between Show and Hide it listens for ActivePartnerMainInteraction
 * messages, which set the panels and buttons that are visible. The 3D side is left to
 * Partner3DObjectViewController, to which this class passes flags and camera requests. Whether the
 * full view is on is stored in the Active state of _partnerFreeViewObj, which SetFullView changes.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The screen of the partner's room. It is opened from the harbour or during a play.</summary>
public sealed class PartnerViewController : ViewController
{
    readonly Partner3DObjectViewController _partner3dObjVc;
    readonly PartnerInfoViewController _partnerInfoVc;
    readonly PartnerMainmenuViewController _partnerMainmenuVc;
    readonly Widget _partnerFullViewBtn, _partnerFullViewOnImg, _partnerFullViewOffImg, _partnerShareBtn, _partnerFreeViewObj, _subTip;

    bool IsFullView => _partnerFreeViewObj.Active;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        PartnerTheme.Play();
        GameMessenger.Instance.Register<ActivePartnerMainInteraction>(this, ActivePartnerMainInteractionMethod);
        // Brings panels, buttons and the top bar into the normal state, whatever they were before.
        SetFullView(false);
        _partner3dObjVc.Show();
        ShowOutside(false);
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.PartnerRoom);
    }

    public override void Hide()
    {
        GameMessenger.Instance.Unregister(this);
        // Without this, the top bar would stay hidden after leaving from the full view.
        // SetFullView(false) also shows the menu and info panels, so it has to run before they are
        // hidden below.
        if (IsFullView) SetFullView(false);
        _partner3dObjVc.Hide();
        _partnerInfoVc.Hide();
        _partnerMainmenuVc.Hide();
        ShowOutside(true);
        base.Hide();
    }

    // Shows or hides the harbour or the sea below. Their light would also fall into the room.
    static void ShowOutside(bool isShown)
    {
        // Either page may be absent, depending on where the room was opened; then its call is
        // skipped.
        FlowNavigationHelper.GetPageViewController<LobbyViewController>(ePageUi.Lobby_Ui)?.SetActiveForOptimize(isShown);
        FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)?.SetActiveSkyAndWater(isShown);
    }

    // These popups cover only the lower half of the screen, so the partner moves up.
    public override void OnBackground(string foregroundName) =>
        _partner3dObjVc.MakeRoomForSheet(foregroundName is nameof(ePopupUi.Popup_PartnerCheer)
            or nameof(ePopupUi.Popup_PartnerCloth)
            or nameof(ePopupUi.Popup_PartnerGift)
            or nameof(ePopupUi.Popup_PartnerInventory));

    public void MakeRoomForSheet(bool isOpen) => _partner3dObjVc.MakeRoomForSheet(isOpen);

    public override void OnForeground(string closedName) => _partner3dObjVc.MakeRoomForSheet(false);

    void ActivePartnerMainInteractionMethod(ActivePartnerMainInteraction message)
    {
        _partner3dObjVc.PartnerClickBtn = message.isPartnerClick;
        _partner3dObjVc.PartnerOptionObj = message.isPartnerOtion;
        _partner3dObjVc.PartnerBowlObj = message.isPartnerbowl;
        ShowPanels(message.isMainmenu, message.isInfo);
        _partnerFullViewBtn.Active = message.isPullView;
    }

    /// <summary>
    /// Calls Show on a panel even if it is visible already, so the Show of both panels has to bear
    /// repeated calls.
    /// </summary>
    void ShowPanels(bool menu, bool info)
    {
        _subTip.Active = menu;
        if (menu) _partnerMainmenuVc.Show();
        else _partnerMainmenuVc.Hide();
        if (info) _partnerInfoVc.Show();
        else _partnerInfoVc.Hide();
    }

    // ---- the full view: nearly all buttons are hidden, and the player can turn the partner ----

    void ButtonPullView()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SetFullView(!IsFullView);
    }

    /// <summary>
    /// Sets each widget from isOn and not by toggling, so a call with the present state does no
    /// harm. _partnerFullViewBtn is left alone, because it is also the way back.
    /// </summary>
    void SetFullView(bool isOn)
    {
        (_partnerFullViewOnImg.Active, _partnerFullViewOffImg.Active) = (isOn, !isOn);
        _partnerFreeViewObj.Active = _partnerShareBtn.Active = isOn;
        _partner3dObjVc.PartnerClickBtn = _partner3dObjVc.PartnerBowlObj = !isOn;
        ShowPanels(!isOn, !isOn);
        CV_UiManager.Instance.topInfo.SetActive(!isOn);
    }

    void ButtonShare()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _partnerShareBtn.Active = _partnerFullViewBtn.Active = false;            // so that they aren't in the picture
        // The buttons return in the callback and not right after the call, when the picture might
        // not have been taken yet.
        CV_App.Instance.ActiveShare(1, () => _partnerShareBtn.Active = _partnerFullViewBtn.Active = true);
    }

    public override void OnBackKey()
    {
        // Goes back one step at a time: first out of the full view, then out of the partner's
        // options, and then out of the screen.
        if (IsFullView) ButtonPullView();
        else if (_partner3dObjVc.PartnerOptionObj) _partner3dObjVc.ButtonPartnerOptionClose();
        else base.OnBackKey();
    }

    public override void ShowSample()
    {
        // The panels that Show opens read the view model, so it has to be filled first.
        PartnerSample.Fill();
        Show(new());
    }
}
