/*
 * Lists the abilities that partners add, either for the selected partner or for all of them. The
 * tabs and the toggle hold the whole choice: each change of either ends in SetPartnerStatusList,
 * which reads both again and fills the titles and the list.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lists what the selected partner, or all partners together, add to the player's abilities.</summary>
public sealed class Partner_PopupStatus : PartnerRoomPopup
{
    readonly Tabs _tabs;                                 // by PartnerStatusFilter
    readonly ScrollList _status;
    readonly Label _titleStatusText, _bonusStatusText;
    readonly Toggle _allStatusView;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // Set before the list is built, because SetPartnerStatusList takes its filter from the
        // tabs.
        _tabs.Selected = (int)PartnerStatusFilter.SelectedPartner;
        SetPartnerStatusList();
    }

    void OnTab(int tab)
    {
        // A tab event that comes while the popup is hidden, or without a valid tab, must not make
        // a sound or rebuild the list.
        if (!IsVisible || tab < 0) return;
        CV_Sound.Instance.PlayUiButtonSound();
        SetPartnerStatusList();
    }

    /// <summary>
    /// The argument isn't used, as SetPartnerStatusList reads the toggle itself.
    /// </summary>
    void ButtonAllStatusView(bool _)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SetPartnerStatusList();
    }

    void SetPartnerStatusList()
    {
        var filter = (PartnerStatusFilter)_tabs.Selected;
        bool isOne = filter == PartnerStatusFilter.SelectedPartner;
        _titleStatusText.Text = Text(isOne ? "PartnerStatus_BonusStatus" : "PartnerStatus_AllPartner_Status");
        _bonusStatusText.Text = Text(isOne ? "PartnerStatus_ClothStatus" : "PartnerStatus_CurPartner_Status");
        _status.Show(Partners.GetStatus(filter, _allStatusView.On));

        static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Partner);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        SetPartnerStatusList();
    }
}

public sealed class PartnerStatusListUnit : Cell<PartnerStatusInfo>
{
    readonly Label _statusName, _statusBasePoint, _statusBonusPoint;

    protected override void Show(PartnerStatusInfo status)
    {
        var items = CV_DataManager.Instance.itemData;
        _statusName.Text = status.Name;
        // The ability type goes along with the number because it decides how the value is written.
        _statusBasePoint.Text = items.GetDisplayAbility(status.Type, status.Value);
        _statusBonusPoint.Text = items.GetDisplayAbility(status.Type, status.ExtraValue);
        // A bonus of 0 stays readable but is dimmed to 0.4, so that real bonuses stand out.
        _statusBonusPoint.Alpha = status.ExtraValue > 0 ? 1 : 0.4f;
    }

    public override void ShowSample() =>
        Shown = new(Contract.CV_Enum.eAbilityType.Atk, CV_Localization.GetAbilityName(Contract.CV_Enum.eAbilityType.Atk), 32, 5);
}
