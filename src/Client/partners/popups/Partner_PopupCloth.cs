/*
 * Lets the partner try on costumes without the server knowing, and sends a request only when one
 * is to be worn. What is tried on is held in _previews, apart from what is worn, and the 3D
 * partner is told of each change by a ChangeCostumeMessage. The cells are made by Items from the
 * tab, the toggle and the marks: Open drops the marks and shows a new list, while Refresh keeps
 * them and updates the cells. PutBack undoes the trying on, both for the revert button and when
 * the popup closes.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.Partner3DObjectViewController;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Contract.PartnerItemType;

namespace Brinecast.Client;

/// <summary>The wardrobe: the partner can try on every costume, and wear those that are unlocked.</summary>
public sealed class Partner_PopupCloth : PartnerRoomPopup
{
    const float SlideTime = 0.3f;                        // seconds
    const float Down = -520;                             // how far the sheet slides, in units of the screen

    /// <summary>
    /// Must stand above Categories, because static fields are set in the order of the text and
    /// Categories would otherwise hold nulls.
    /// </summary>
    static readonly PartnerItemType[] Styles = [Clothes, Hair], Accessories = [AccHead, AccFace, AccUpperBody, AccArm];
    /// <summary>
    /// The position is the tab's number: tab 0 shows clothes and hair together, tab 2 only hair,
    /// tab 4 only AccHead.
    /// </summary>
    static readonly PartnerItemType[][] Categories =     // by tab
        [Styles, [Clothes], [Hair], Accessories, [AccHead], [AccFace], [AccUpperBody], [AccArm]];

    readonly Tabs _tabs;
    readonly List<Picture> _tabIcons = [];               // on the tabs for a single type: what the partner has on
    readonly ScrollList _costumes;
    readonly Widget _preViewObj, _emptyText, _sheet, _slideIcon;
    readonly Toggle _clothRoomAllview;

    /// <summary>
    /// One for each type at most, so hair and a hat can be tried together. The entries outlast a
    /// change of tab.
    /// </summary>
    readonly Dictionary<PartnerItemType, int> _previews = [];        // the costume that is tried on, for each type
    /// <summary>
    /// Emptied at a change of tab, unlike _previews: the partner keeps the costume on, but its cell
    /// no longer says so.
    /// </summary>
    readonly HashSet<PartnerItemType> _marked = [];      // the types whose cells say "tried on"
    int _selected;                                       // the touched costume, or 0
    bool _isSlidDown, _isSliding;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _previews.Clear();
        Slide(false, 0);
        _clothRoomAllview.On = false;
        // The tab and the toggle are set before Open, because Items reads both.
        _tabs.Selected = 0;
        Open();
    }

    // The partner takes off what was only tried on.
    public override void Hide()
    {
        PutBack();
        base.Hide();
    }

    void OnTab(int tab)
    {
        // Without a chosen tab there is no category to look up.
        if (!IsVisible || tab < 0) return;
        CV_Sound.Instance.PlayUiButtonSound();
        Open();
    }

    void ButtonClothRoomTypeAllItemView(bool _)
    {
        if (!IsVisible) return;
        CV_Sound.Instance.PlayUiButtonSound();
        Open();
    }

    void Open()
    {
        // Comes first, since Items reads the marks.
        Unmark();
        _costumes.Show(Items());
        ShowPreviews();
    }

    void Unmark()
    {
        _selected = 0;
        _marked.Clear();
    }

    PartnerClothItem[] Items()
    {
        var costumes = Partners.GetCostumes(Categories[_tabs.Selected], _clothRoomAllview.On);
        _emptyText.Active = costumes.Length == 0;
        return [.. costumes.Select(costume => new PartnerClothItem(costume, costume.Item.Index == _selected, IsMarked(costume), this))];

        // The type must be marked and the costume be the one tried on. If hair 12 is tried on,
        // only cell 12 is marked, not the other hair.
        bool IsMarked(PartnerCostumeDesc costume) =>
            _marked.Contains(costume.ItemType) && _previews.GetValueOrDefault(costume.ItemType) == costume.Item.Index;
    }

    void ShowPreviews()
    {
        _preViewObj.Active = _previews.Count > 0;
        // The icons follow the order of the two lists: clothes, hair, then the four accessories.
        foreach (var (i, type) in Styles.Concat(Accessories).Index())
        {
            // What is tried on goes before what is worn: with 11 worn and 12 tried on, the icon
            // shows 12.
            int index = _previews.GetValueOrDefault(type, Partners.GetEquipCostumeIndex(type));
            // A type of which nothing is worn shows the first costume there is, dimmed.
            int shown = index > 0 ? index : Partners.GetCostumes([type], includeLock: true).FirstOrDefault()?.Item.Index ?? 0;
            _tabIcons[i].Source = ResourceHelper.PartnerItemSpriteName(shown);
            _tabIcons[i].Alpha = index > 0 ? 1 : 0.3f;
        }
    }

    // ---- try on ----

    public void SelectPreviewCostume(PartnerCostumeDesc costume)
    {
        _selected = costume.Item.Index;
        // Another costume of the same type takes the place of the former one.
        _previews[costume.ItemType] = costume.Item.Index;
        _marked.Add(costume.ItemType);
        GameMessenger.Instance.Send(new ChangeCostumeMessage(costume.ItemType, costume.Item.Index));
        var (motion, voice) = costume.ItemType switch
        {
            Clothes => (eNpcAniValue.style_change, "VC_Cloth"),
            Hair => (eNpcAniValue.hair_change, "VC_Hair"),
            _ => (eNpcAniValue.accessory_change, "VC_Accessory"),
        };
        Ask(motion);
        PlayVoice(voice);
        Refresh();
    }

    void Refresh()
    {
        // The cells' items can't change, so new ones are made to carry the new marks.
        _costumes.Update(Items());
        ShowPreviews();
    }

    void ButtonSelectItemPreViewRevert()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The marks and the previews must both be gone before Refresh draws from them.
        Unmark();
        PutBack();
        Refresh();
    }

    void PutBack()
    {
        // Only the types that were tried on get a message, so the keys are needed until all are
        // sent.
        foreach (var type in _previews.Keys)
            GameMessenger.Instance.Send(new ChangeCostumeMessage(type, Partners.GetEquipCostumeIndex(type)));
        _previews.Clear();
    }

    // ---- wear ----

    public void ChangeCoustume(PartnerCostumeDesc costume)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Partners.RequestChnageCostume(costume.Item.Index, costume.ItemType).OnSuccessContinueWith(() =>
        {
            if (!IsVisible) return;
            // The entry in _previews stays. PutBack asks for the worn costume again at that time,
            // so it doesn't rely on the one worn before.
            Unmark();
            GameMessenger.Instance.Send(new ChangeCostumeMessage(costume.ItemType, costume.Item.Index));
            Refresh();
        });
    }

    // ---- the sheet with the costumes slides down, so that the partner is in view ----

    void ButtonBottomSlider()
    {
        if (_isSliding) return;
        // The sound is chosen before Slide turns _isSlidDown round: a sheet that is down is about
        // to open.
        CV_Sound.Instance.PlayEffect(_isSlidDown ? eSound.FX_BT_Slide_Open : eSound.FX_BT_Slide_Close);
        Slide(!_isSlidDown, SlideTime);
        // Here _isSlidDown already has its new value. Sliding down passes false and sliding up
        // passes true.
        FlowNavigationHelper.GetPageViewController<PartnerViewController>(ePageUi.Partner_Ui)?.MakeRoomForSheet(!_isSlidDown);
    }

    void Slide(bool isDown, float seconds)
    {
        _isSlidDown = isDown;
        // Stays set until the tween is done, and meanwhile the button does nothing.
        _isSliding = true;
        _slideIcon.Turn = isDown ? 270 : 90;
        // Ends an earlier slide, so that two tweens don't pull at the same sheet.
        Tween.Kill(_sheet.Object);
        Tween.LocalY(_sheet.Object, isDown ? Down : 0, seconds).OnDone(() => _isSliding = false);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Open();
        // Takes the second costume, so the sample needs at least two unlocked ones among clothes
        // and hair.
        SelectPreviewCostume(Partners.GetCostumes(Styles, false)[1]);
    }
}

/// <summary>
/// What one cell shows, fixed at the time Items ran. The popup goes along so that the cell can
/// report touches to it.
/// </summary>
public sealed record PartnerClothItem(PartnerCostumeDesc Costume, bool IsSelected, bool IsTriedOn, Partner_PopupCloth Popup);

public sealed class PartnerClothItemListUnit : Cell<PartnerClothItem>
{
    readonly Picture _image;
    readonly Label _itemInfoText, _conditionText;
    readonly Widget _selectObj, _lockObj, _changeCostumeBtn;
    readonly Button _frame;

    protected override void Show(PartnerClothItem item)
    {
        var costume = item.Costume;
        _image.Source = ResourceHelper.PartnerItemSpriteName(costume.Item.Index);
        _itemInfoText.Text = costume.Item.GetName();
        // Rarity counts from 0 and the frames from 1, so rarity 0 gets "rarity-1".
        _frame.Frame = $"rarity-{costume.Item.Rarity + 1}";
        (_selectObj.Active, _lockObj.Active) = (item.IsSelected, !costume.Unlocked);
        // A locked costume can be tried on but gets no button to wear it.
        _changeCostumeBtn.Active = item.IsSelected && costume is { Unlocked: true, IsEquip: false };
        // Being worn goes before being tried on when both are true.
        _conditionText.Text = costume.IsEquip ? Text("PartnerCloth_Wearing")
            : item.IsTriedOn ? Text("PartnerCloth_TryItOn")
            : "";
        // The label's panel gives way to the wear button. An unlocked costume just touched shows
        // the button, a locked one shows that it is tried on.
        _conditionText.Parent!.Active = _conditionText.Text != "" && !_changeCostumeBtn.Active;

        static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Partner);
    }

    void OnSelect() => Shown.Popup.SelectPreviewCostume(Shown.Costume);
    void OnWear() => Shown.Popup.ChangeCoustume(Shown.Costume);

    void OnDescription()
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tok);
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(Shown.Costume.Item.Index);
    }

    public override void ShowSample() => Shown = new(new(TableData.Instance.GetPartnerItem(7103)!) { Unlocked = true }, true, true, null!);
}
