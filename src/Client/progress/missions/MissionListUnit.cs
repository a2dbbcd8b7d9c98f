/*
 * Fills the cells of the mission list and of the tabs above it. Each Show sets its widgets from
 * the one object it is given, and a mission's status and HasStory together decide which of them
 * appear. Nothing is claimed or changed here.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// One mission in the list. A touch on a mission of the waters tells more about it; the others have a button that takes the reward.
/// </summary>
public sealed class MissionListUnit : Cell<MissionDataInfo>
{
    readonly Button _card, btnReward;
    readonly Label txtTitle, txtName, txtAchieveCount;
    readonly Bar _bar;
    readonly List<ItemSlot> _rewards = [];
    readonly Widget _done, _secret, _waitsThere;

    protected override void Show(MissionDataInfo mission)
    {
        // Only Stage and Sudden missions have a story, so a daily mission or achievement that
        // waits still shows its name.
        bool isSecret = mission.HasStory && mission.missionStatus == eMissionStatus.Wait;
        bool isEarned = mission.missionStatus == eMissionStatus.Reward;
        // This leaves story missions that are under way or complete.
        _card.Touchable = mission.HasStory && !isSecret && !isEarned;
        (txtTitle.Text, txtName.Text) = isSecret ? ("???", "?????") : (mission.Title, mission.GetName());
        txtAchieveCount.Text = mission.Progress;
        // Without the cast the integers would divide to 0 until the target is reached; 1 of 4
        // gives 0.25.
        _bar.Value = (float)mission.nowCount / mission.target_count;
        _bar.Active = mission.missionStatus == eMissionStatus.Progress;
        // An earned reward turns on either this button or _waitsThere, never both.
        btnReward.Active = isEarned && !mission.HasStory;
        _waitsThere.Active = isEarned && mission.HasStory;
        _card.Frame = isEarned ? "card-ready" : "card";
        _done.Active = mission.missionStatus == eMissionStatus.Complete;
        _secret.Active = isSecret;
        ItemSlot.ShowAll(_rewards, [.. mission.Rewards]);
    }

    public override void ShowSample() => Shown = MissionDataInfo.From(new() { mission_idx = 30504, state = 2, count = 2 }, 0)!;
}

/// <summary>The tab of one of the waters, above the list of its missions.</summary>
public sealed class MissionStageTabListUnit : Cell<MissionStageTabListUnit.Tab>
{
    /// <summary>
    /// Both flags are fields of the record, so they count in its equality and hash code.
    /// </summary>
    public sealed record Tab(tb_Stage Stage) { public bool IsSelected, IsRewardWaiting; }

    readonly Widget _selected, rewardMark;
    readonly Picture _picture;
    readonly Label txtName;

    protected override void Show(Tab tab)
    {
        (_selected.Active, rewardMark.Active) = (tab.IsSelected, tab.IsRewardWaiting);
        _picture.Source = ResourceHelper.GetMapSmallName(tab.Stage.Index);
        txtName.Text = tab.Stage.GetName();
    }

    public override void ShowSample() => Shown = new(TableData.Instance.GetStage(503)!) { IsSelected = true, IsRewardWaiting = true };
}
