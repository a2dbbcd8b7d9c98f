/*
 * Lists the partner's fish bowls in cells that follow each bowl's live state, and shows the drops
 * of one bowl in a second view. The popup builds one PartnerFishBowlItem per bowl, holding the
 * bowl and the popup itself, so that a cell's buttons can call back into Choose,
 * OpenFishBowlReward or OpenFishBowlDescription. Choosing a bowl and taking a reward are requests,
 * and what follows them runs on success. The list isn't rebuilt afterwards: a cell repaints when
 * Selected or PointNormalize of its bowl changes.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>
/// The partner's fish bowls. The player chooses the bowl that fills with the fishes given to the partner, and takes the rewards of full bowls.
/// </summary>
public sealed class Partner_PopupFishBowl : PartnerRoomPopup
{
    /// <summary>Sent when the player has chosen another bowl.</summary>
    public readonly record struct ChangeMessage(int FishBowlId);

    readonly ScrollList _bowls;
    readonly Partner_PopupFishBowlDescription _fishBowlDescriptionPopup;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // The description belongs to one bowl, so a new opening starts without it, whatever state
        // the view was left in.
        _fishBowlDescriptionPopup.Active = false;
        Setup();
    }

    void Setup() => _bowls.Show([.. Partners.GetFishBowls().Select(bowl => new PartnerFishBowlItem(bowl, this))]);

    public override void OnBackKey()
    {
        // The description takes the back key first: one press closes it, and the next one reaches
        // the popup itself.
        if (_fishBowlDescriptionPopup.Active) _fishBowlDescriptionPopup.Hide();
        else base.OnBackKey();
    }

    public void OpenFishBowlDescription(PartnerFishBowlDesc bowl) => _fishBowlDescriptionPopup.OpenPopupFishBowlInfo(bowl);

    public void Choose(PartnerFishBowlDesc bowl)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Pop_Open);
        // The message goes out on success alone, so the room, which swaps its bowl model on it,
        // doesn't react to a choice that failed.
        Partners.RequestChangeFishBowl(bowl.FishBowlId)
            .OnSuccessContinueWith(() => GameMessenger.Instance.Send(new ChangeMessage(bowl.FishBowlId)));
    }

    public void OpenFishBowlReward(PartnerFishBowlDesc bowl)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The rewards travel under plain string keys that the compiler can't check, so a renamed
        // key must be changed in the reward popup too.
        Partners.RequestFishBowlGift(bowl.FishBowlId).OnSuccess(reply => FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerlReward, new()
        {
            ["PartnerItems"] = reply.drop_partner_invens,
            ["Items"] = reply.drop_items,
            ["Gifts"] = reply.drop_gifts,
            ["Currencies"] = reply.drop_currencies,
        }));
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Setup();
        _fishBowlDescriptionPopup.Active = false;
    }
}

public sealed record PartnerFishBowlItem(PartnerFishBowlDesc Bowl, Partner_PopupFishBowl Popup);

public sealed class PartnerFishBowlListUnit : Cell<PartnerFishBowlItem>
{
    readonly Picture Thumbnail, BowlGiftIcon;
    readonly Label NameText, Percent, RewardCnt;
    readonly Bar PercentGauge;
    readonly Widget HighlightObject, SelectButton, SelectionButton, RewardGetButton;

    protected override void Show(PartnerFishBowlItem item)
    {
        var bowl = item.Bowl;
        Thumbnail.Source = ResourceHelper.GetPartnerFishBowlName(bowl.Item.ResourceId);
        NameText.Text = CV_Localization.GetFishbowlName(bowl.Item.Index);
        // The cell may have shown another bowl before. If its subscription stayed, that bowl would
        // go on painting this cell.
        DisposableManager.Dispose(this);
        // CombineLatest fires when either value changes and hands over both, so SetState sets the
        // whole cell from one pair.
        DisposableManager.Add(this, bowl.Selected
            .CombineLatest(bowl.PointNormalize, (selected, points) => (selected, points))
            .Subscribe(state => SetState(state.selected, state.points)));
    }

    protected override void OnDestroy() => DisposableManager.Dispose(this);

    void SetState(bool isInUse, float points)
    {
        var (fill, full) = PartnerFishBowlDesc.Gauge(points);
        PercentGauge.Value = fill;
        Percent.Text = Numbers.Percent(fill * 100, "F1");
        RewardCnt.Text = $"x{full}";
        BowlGiftIcon.Alpha = full > 0 ? 1 : 0.4f;
        HighlightObject.Active = isInUse;
        // Just one of the three buttons shows. A bowl not in use has SelectButton, even at 1.4
        // points; the one in use has SelectionButton at 0.6 and RewardGetButton from 1 on.
        SelectButton.Active = !isInUse;
        RewardGetButton.Active = isInUse && points >= 1;
        SelectionButton.Active = isInUse && points < 1;
    }

    void OnSelect() => Shown.Popup.Choose(Shown.Bowl);
    void OnReward() => Shown.Popup.OpenFishBowlReward(Shown.Bowl);

    void ButtonDescription()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Shown.Popup.OpenFishBowlDescription(Shown.Bowl);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        // The sample has no popup behind it, so it serves for looks only; the button handlers need
        // a real one.
        Shown = new(GameIoc.PartnerViewModel.GetFishBowls()[0], null!);
    }
}

/// <summary>Lists the possible rewards of a full bowl.</summary>
public sealed class Partner_PopupFishBowlDescription : View
{
    readonly Label Title;
    readonly ScrollList _rewards;

    public void OpenPopupFishBowlInfo(PartnerFishBowlDesc bowl)
    {
        Active = true;
        Title.Text = CV_Localization.GetFishbowlName(bowl.Item.Index);
        _rewards.Show([.. tb_ItemDrop.Objects.Where(row => row.RewardGroupType == bowl.Item.DropTypeMatch)]);
    }

    public void Hide()
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Pop_Close);
        Active = false;
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        OpenPopupFishBowlInfo(GameIoc.PartnerViewModel.GetFishBowls()[0]);
    }
}

public sealed class PartnerFishBowlRewardListUnit : Cell<tb_ItemDrop>
{
    readonly ItemSlot _slot;
    readonly Label _nameLabel, _amountLabel;

    protected override void Show(tb_ItemDrop row)
    {
        _slot.Show(row.DropItemIndex);
        _nameLabel.Text = ItemLook.Of(row.DropItemIndex).Name;
        // A range is written only if the counts differ: 2 and 5 give "(2~5)", while 3 and 3 give
        // "(3)".
        _amountLabel.Text = row.DropItemMinCount < row.DropItemMaxCount
            ? $"({row.DropItemMinCount}~{row.DropItemMaxCount})"
            : $"({row.DropItemMinCount})";
    }

    public override void ShowSample() => Shown = tb_ItemDrop.Objects.First(row => row.RewardGroupType == 9011);
}
