using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The partner has reached a new level. Then she says something about it.
public sealed class Popup_PartnerLevelUp : PopupViewController
{
    readonly Picture iconPartner;
    readonly Label textNowLevel, _text;
    readonly Widget _rays;
    readonly ItemSlot _present;

    bool _isNewFriend;

    static SupplyBoxViewModel Boxes => GameIoc.SupplyBoxViewModel;

    // A friend who has just come aboard is celebrated as a new level is.
    public void Open(Action? didOk, bool isNewFriend = false)
    {
        (Next, _isNewFriend) = (didOk, isNewFriend);
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.Jingle_Levelup_Player);
        var partner = GameIoc.PartnerViewModel.GetSelectedPartner();
        iconPartner.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, partner.PartnerIndex);
        textNowLevel.Text = $"{partner.Level}";
        Tween.Spin(_rays.Object, new(0, 0, -360), 24).Loop();
        _text.Text = isNewFriend ? CV_Localization.Format("PartnerPopupMsg_Use", eTextCategory.Partner, partner.Item.GetName()) : CV_Localization.GetText("Partner_LevelUp_Text", eTextCategory.Partner);
        _present.Active = false;
        if (!isNewFriend) FindPresent();
        this.PressUnattended(OnBtnOk, CV_Enum.eGlobal.AUTO_LEVEL_UP_CLOSE_TIME);
    }

    // Some levels bring a supply box. That the boxes can't be asked for is no reason to tell nothing.
    void FindPresent()
    {
        var had = Boxes.GetHaveSupplyBoxAll().ToDictionary(kind => kind.ShopItemIndex, kind => kind.Count);
        Boxes.RequestSupplyBoxInfo().OnSuccessContinueWith(() =>
        {
            Boxes.CheckSupplyBoxNotification();
            int More(SupplyBoxDesc kind) => kind.Count - had.GetValueOrDefault(kind.ShopItemIndex);
            if (Boxes.GetHaveSupplyBoxAll().Find(kind => More(kind) > 0) is not { } present) return;
            _present.Active = true;
            _present.Show(present.ShopItemIndex, More(present));
        });
    }

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var didOk = Next;
        Next = () => FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerLevelUpNoti, new() { ["did_ok"] = didOk, ["is_new"] = _isNewFriend });
        GoOn();
    }

    public override void OnBackKey() => OnBtnOk();

    public override void Hide()
    {
        base.Hide();
        Tween.Kill(_rays.Object);
    }

    public override void ShowSample()
    {
        iconPartner.Source = "partner";
        textNowLevel.Text = "7";
        _present.Show(5801, 1);
    }
}
