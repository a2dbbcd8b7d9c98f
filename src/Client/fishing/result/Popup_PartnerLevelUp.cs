using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Celebrates that the partner has reached a new level. In the popup that follows, the partner says something about it.</summary>
public sealed class Popup_PartnerLevelUp : PopupViewController
{
    readonly Picture iconPartner;
    readonly Label textNowLevel;
    readonly Widget _rays, _heart;

    PartnerDesc _partner = null!;

    static SupplyBoxViewModel Boxes => GameIoc.SupplyBoxViewModel;

    public void Open(PartnerDesc partner, Action? didOk)
    {
        _partner = partner;
        Next = didOk;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.Jingle_Levelup_Player);
        iconPartner.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, partner.PartnerIndex) + "/rim";
        textNowLevel.Text = $"{partner.Level}";
        Tween.Spin(_rays.Object, new(0, 0, -360), 24).Loop();
        _heart.Object.LocalScale = default;
        Tween.Scale(_heart.Object, 1, 0.7f, Ease.OutElastic).After(0.5f);        // the new level comes when the partner has been seen
        // Some levels bring a supply box. If this request fails, the level is celebrated all the same.
        Boxes.RequestSupplyBoxInfo().OnSuccessContinueWith(Boxes.CheckSupplyBoxNotification);
        this.PressUnattended(OnBtnOk, CV_Enum.eGlobal.AUTO_LEVEL_UP_CLOSE_TIME);
    }

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var didOk = Next;
        Next = () => FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerLevelUpNoti, new() { ["did_ok"] = didOk, ["partner"] = _partner });
        GoOn();
    }

    public override void OnBackKey() => OnBtnOk();

    public override void Hide()
    {
        base.Hide();
        Tween.Kill(_rays.Object);
        Tween.Kill(_heart.Object);
    }

    public override void ShowSample()
    {
        iconPartner.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, 70001) + "/rim";
        textNowLevel.Text = "7";
    }
}
