/*
 * Lets the player set how many of each gift to hand over, shows the experience they add up to, and
 * sends them to the partner. GiftAmount of each slot is the state shared by cells and popup: a
 * cell's plus and minus buttons write it, and both the cell and the popup's total subscribe to it.
 * After a successful gift, Init reads the bag again and makes new subscriptions.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>The player picks gifts from the partners' bag. They give the partner experience.</summary>
public sealed class Partner_PopupGift : PartnerRoomPopup
{
    readonly ScrollList _gifts;
    readonly Label _totalExp;
    readonly Widget _emptyText;
    readonly Button _giveGiftBtn;

    readonly PartnerPresent _present = new("S");
    PartnerItemSlotDesc[] _partnerDescArray = [];

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Init();
        // Paired with Release in Hide, so each Show needs its Hide.
        _present.Await();
        Ask(CV_Enum.eNpcAniValue.look_loop);
    }

    public override void Hide()
    {
        _present.Release();
        base.Hide();
    }

    void Init()
    {
        // Init runs again after each gift. The subscriptions to the former slots must go first, or
        // they would pile up.
        DisposableManager.Dispose(this);
        _partnerDescArray = Partners.GetPartnerItems(PartnerInventoryCategory.Gift);
        _emptyText.Active = _partnerDescArray.Length == 0;
        _gifts.Show(_partnerDescArray);
        // Needed for an empty bag, where the loop below subscribes to nothing and would leave the
        // old total standing.
        SetTotal();
        foreach (var gift in _partnerDescArray)
            DisposableManager.Add(this, gift.GiftAmount.Subscribe(_ => SetTotal()));
    }

    void SetTotal()
    {
        // The cast comes before the product, so large amounts don't overflow an int. Three gifts
        // of 200 and one of 500 give 1100.
        long total = _partnerDescArray.Sum(gift => (long)gift.Exp * gift.GiftAmount.Value);
        bool isBestFriend = Partners.SelectedPartnerExp.CurrentValue >= 100;       // of the last level, so that a present would be lost
        _totalExp.Text = isBestFriend ? CV_Localization.GetText("OnlyEn_MAX", eTextCategory.OnlyEn)
            : _partnerDescArray.Length == 0 ? "0"
            : $"+ {CV_Util.GetThousandCommaText(total)}";
        _giveGiftBtn.Interactable = total > 0 && !isBestFriend;
    }

    void ButtonGiveGift()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Read before the request, because the reply may raise the level and the two are compared
        // afterwards.
        int level = Partners.SelectedPartnerLevel.CurrentValue;
        Partners.RequestGiveToGift(_partnerDescArray).OnSuccessContinueWith(() =>
        {
            // The reply can come after the player has closed the popup; then there is nothing to
            // refresh and no partner to cheer here.
            if (!IsVisible) return;
            Init();
            Ask(CV_Enum.eNpcAniValue.joy01);
            Partner3DObjectViewController.PlayVoice("VC_Gift_1");
            if (Partners.SelectedPartnerLevel.CurrentValue > level) CV_PopupManager.PopupPartnerLevelUp();
        });
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Init();
        // Set after Init, so that the subscriptions carry the amount into the total.
        _partnerDescArray[0].GiftAmount.Value = 3;
    }
}

public sealed class PartnerGiftViewController : Cell<PartnerItemSlotDesc>
{
    readonly Picture _giftImg;
    readonly Label _itemNameText, _haveAmountText, _expText;
    readonly Widget _selectObj;

    protected override void Show(PartnerItemSlotDesc gift)
    {
        _giftImg.Source = ResourceHelper.PartnerItemSpriteName(gift.Item.Index);
        _itemNameText.Text = gift.Item.GetName();
        _expText.Text = $"+{CV_Util.GetThousandCommaText(gift.Exp)}";
        DisposableManager.Dispose(this);
        DisposableManager.Add(this, gift.GiftAmount.Subscribe(amount =>
        {
            _haveAmountText.Text = $"{amount}/{gift.HaveAmount}";
            _selectObj.Active = amount > 0;
        }));
    }

    protected override void OnDestroy() => DisposableManager.Dispose(this);

    void OnAdd() => Change(1);
    void OnSub() => Change(-1);

    void Change(int by)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tok);
        // Keeps the amount between 0 and what the player has: with 5 in the bag, a plus at 5 stays
        // 5 and a minus at 0 stays 0.
        Shown.GiftAmount.Value = Math.Clamp(Shown.GiftAmount.Value + by, 0, Shown.HaveAmount);
    }

    public override void ShowSample() => Shown = new() { Item = TableData.Instance.GetPartnerItem(7002)!, HaveAmount = 5, Exp = 200 };
}
