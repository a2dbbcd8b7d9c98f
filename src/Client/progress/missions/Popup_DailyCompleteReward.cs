using Brinecast.Engine;

namespace Brinecast.Client;

// What a day pays when all of it is done.
public sealed class Popup_DailyCompleteReward : PopupViewController
{
    readonly ScrollList rewardList;

    public void Open(MissionDataInfo mission) => rewardList.Show([.. mission.rewardIndex.Zip(mission.rewardCount, (index, count) => new ItemAmount(index, count)).Where(reward => reward.Count > 0)]);

    public override bool IsCloseableAsBackKey() => false;

    void OnBtnOk() => GoOn();

    public override void ShowSample() => Open(MissionDataInfo.From(new() { type = 1, mission_idx = 30011 }, 0)!);
}

public sealed class DailyCompleteRewardListUnit : Cell<ItemAmount>
{
    readonly ItemSlot iconItem;
    readonly Label _name;

    protected override void Show(ItemAmount reward)
    {
        iconItem.Show(reward.Index, reward.Count);
        _name.Text = ItemLook.Of(reward.Index).Name;
    }

    public override void ShowSample() => Show(new(6201, 20));
}
