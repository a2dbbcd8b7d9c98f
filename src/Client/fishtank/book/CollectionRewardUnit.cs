/*
 * Fills the heading from the table row and from what CollectionViewModel knows of the set, and
 * keeps no progress of its own. The reward is requested in CollectionSheetViewController.OnPick,
 * which then rebuilds the items so that the new state shows.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The heading above a set of fishes for which there is a reward, with the button that takes it.</summary>
public sealed class CollectionRewardUnit : Cell<CollectionRewardUnit.Set>
{
    public sealed record Set(tb_Collection Row);

    readonly Label _titleText, _catureCountText, _rewardDateText, _itemNameText, _itemCountText;
    readonly Picture _itemThumbnail;
    readonly Button _receiveButton;
    readonly Widget _rewarded;

    protected override void Show(Set set)
    {
        var model = GameIoc.CollectionViewModel;
        var row = set.Row;
        _titleText.Text = CV_Localization.GetText($"Collection_Name_{row.Index}", eTextCategory.Collection);
        _catureCountText.Text = CollectionHeadUnit.CountText(row);
        _rewardDateText.Text = model.GetCollectionCompletedTime(row.Index);
        _itemThumbnail.Source = ResourceHelper.ItemSpriteName(row.RewardId);
        _itemNameText.Text = ItemLook.Of(row.RewardId).Name;
        _itemCountText.Text = $"x{row.RewardCnt}";
        // Three states: a taken reward shows the mark and hides the button, a waiting one shows a
        // button that works, and an unfinished set shows the button disabled.
        _rewarded.Active = model.IsReceiveCompleteAchievementReward(row.Index);
        _receiveButton.Active = !_rewarded.Active;
        _receiveButton.Interactable = model.IsReceivableCollectionReward(row.Index);
    }

    public override void ShowSample()
    {
        // The sample has to be filled first, because Show reads the counts and the reward state
        // from the model.
        CollectionSample.Fill();
        Shown = new(TableData.Instance.GetCollection(304)!);
    }
}
