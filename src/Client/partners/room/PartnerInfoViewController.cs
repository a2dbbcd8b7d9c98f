/*
 * Shows the selected partner's name, level and experience, and lets the player rename the partner.
 * Level and experience follow their subscriptions, while the name is set by hand: on Show, when
 * another partner is chosen and after a rename. Hide drops the subscriptions and the message
 * registration that Show makes.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>Shows the partner's name, level, experience and buffs.</summary>
public sealed class PartnerInfoViewController : View
{
    const int NicknameLine = 1;                          // the InfoType whose row has the level from which on the partner can be renamed

    readonly Label _partnerNameText, _partnerLevelText, _partnerExpText;
    readonly Bar _partnerExpGauge;
    readonly AllBuffListViewController _allBuffListVc;

    static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    public void Show()
    {
        // Clears what an earlier Show has registered, so that calling Show twice doesn't subscribe
        // twice.
        Hide();
        Active = true;
        SetName();
        DisposableManager.Add(this, Partners.SelectedPartnerExp.Subscribe(percent =>
        {
            _partnerExpText.Text = Numbers.Percent(percent, "F1");
            // The experience comes as a percentage, but the gauge takes a fraction: 45 becomes
            // 0.45.
            _partnerExpGauge.Value = percent * 0.01f;
        }));
        DisposableManager.Add(this, Partners.SelectedPartnerLevel.Subscribe(level => _partnerLevelText.Text = CV_Localization.GetLevel(level)));
        GameMessenger.Instance.Register<Partner3DObjectViewController.ChangePartnerMessage>(this, _ => SetPartner());
    }

    public void Hide()
    {
        Active = false;
        DisposableManager.Dispose(this);
        GameMessenger.Instance.Unregister(this);
    }

    /// <summary>
    /// Leaves out level and experience, which arrive through their subscriptions.
    /// </summary>
    void SetPartner()
    {
        SetName();
        _allBuffListVc.Refresh();
    }

    void SetName() => _partnerNameText.Text = Partners.GetSelectedPartner().Name;

    void ButtonPopupReName()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var partner = Partners.GetSelectedPartner();
        // Without a row or partner data the needed level is 0, so renaming isn't held back. With 5
        // in the row, a partner of level 4 gets the message and one of level 5 the input popup.
        int level = tb_PartnerInfo.Manager.GetPartnerInfoTypeData(partner.PartnerIndex, NicknameLine)?.PartnerLvCond ?? 0;
        if (partner.Level < level)
            CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.Format("Partner_Name_Change_Error", eTextCategory.Partner, level));
        else
            FlowNavigationHelper.PushPopup<Popup_InputPartnerName>(ePopupUi.Popup_InputPartnerName).Open(ReName);
    }

    void ReName(string nickname)
    {
        int partner = Partners.GetSelectedPartner().PartnerIndex;
        FacebookWrapper.Instance.LogEvent(eFacebookEventType.Partner, $"{eFacebookEventParam.Partner_NickName_Edit} {partner}", "Try");
        // The label changes only on success, and SetName reads the name from the selected partner
        // rather than from the typed text.
        Partners.RequestChangeName(nickname, partner).OnSuccessContinueWith(SetName);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Show();
    }
}
