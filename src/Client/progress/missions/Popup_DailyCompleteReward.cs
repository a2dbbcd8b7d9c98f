using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows what the player gets for completing all missions of a day.</summary>
public sealed class Popup_DailyCompleteReward : PopupViewController
{
    readonly ScrollList rewardList;

    public void Open(MissionDataInfo mission) => rewardList.Show([.. mission.Rewards.Where(reward => reward.Count > 0)]);

    public override bool IsCloseableAsBackKey() => false;

    void OnBtnOk() => GoOn();

    public override void ShowSample() => Open(MissionDataInfo.From(new() { type = 1, mission_idx = 30011 }, 0)!);
}

/// <summary>A cell with a view of its own: this writes the count as x3, and a touch opens no card.</summary>
public sealed class DailyCompleteRewardListUnit : ItemAmountCell;
