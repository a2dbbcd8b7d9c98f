using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The heading of a set that pays.
public sealed class CollectionRewardUnit : Cell<CollectionRewardUnit.Set>
{
    public sealed record Set(tb_Collection Row);

    readonly Label _titleText, _catureCountText, _rewardDateText;
    readonly ItemSlot _item;
    readonly Button _receiveButton;
    readonly Widget _rewarded;

    protected override void Show(Set set)
    {
        var (model, row) = (GameIoc.CollectionViewModel, set.Row);
        _titleText.Text = CV_Localization.GetText($"Collection_Name_{row.Index}", eTextCategory.Collection);
        _catureCountText.Text = CollectionHeadUnit.CountText(row);
        _rewardDateText.Text = model.GetCollectionCompletedTime(row.Index);
        _item.Show(row.RewardId, row.RewardCnt);
        _rewarded.Active = model.IsReceiveCompleteAchievementReward(row.Index);
        _receiveButton.Active = !_rewarded.Active;
        _receiveButton.Interactable = model.IsReceivableCollectionReward(row.Index);
        _rewardDateText.Active = _rewarded.Active || _receiveButton.Interactable;          // there is none before
    }

    public override void ShowSample()
    {
        CollectionSample.Fill();
        Show(new(TableData.Instance.GetCollection(304)!));
    }
}
