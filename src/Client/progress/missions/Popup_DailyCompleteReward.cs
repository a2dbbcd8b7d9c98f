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

// Its view writes the count as x3, and opens no card.
public sealed class DailyCompleteRewardListUnit : ItemAmountCell;
