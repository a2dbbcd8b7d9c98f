/*
 * Shows the reward and stars of a water and lets the player claim the reward. SetData has to run
 * first, as the other methods read the _stage and _stars that it stores. A tap either opens the
 * details of the reward, while stars are missing, or asks the server for it; the reward is marked
 * complete only when that request succeeds.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The reward of a water. Players get it once, when they have all stars of the water.</summary>
public sealed class SelectMapRewardInfo : View
{
    const int AllStars = 3;

    readonly Button btnReward;
    readonly List<Widget> starObj = [];
    readonly Picture rewardIcon;
    readonly Label rewardCount;
    readonly Widget rewardEffect, imageRewardComplete;

    tb_Stage _stage = null!;
    int _stars;

    static PlayerData Player => CV_DataManager.Instance.playerData;

    public void SetData(int _stageIndex)
    {
        _stage = TableData.Instance.GetStage(_stageIndex)!;
        // This count comes straight from the player data, while the list and the page take theirs
        // from StageStars.Of.
        _stars = Player.GetStageAchieveStartCount(_stageIndex);
        rewardIcon.Source = ResourceHelper.ItemSpriteName(_stage.RewardType, _stage.RewardIndex);
        rewardCount.Text = $"{_stage.RewardCount}";
        for (int i = 0; i < starObj.Count; i++) starObj[i].Active = i < _stars;
        RefreshRewardStatus();
    }

    void RefreshRewardStatus()
    {
        bool isRewardComplete = Player.IsStageRewardComplete(_stage.Index);
        // The button also works with too few stars, as a tap then shows what the reward is.
        btnReward.Interactable = !isRewardComplete;
        imageRewardComplete.Active = isRewardComplete;
        rewardEffect.Active = !isRewardComplete && _stars == AllStars;
    }

    void OnBtnSelect()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (Player.IsStageRewardComplete(_stage.Index)) return;
        if (_stars < AllStars)
        {
            FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).OpenGainItem(_stage.RewardIndex, _stage.RewardCount);
            return;
        }
        var service = StageClearRewardService.Spawn();
        // Copied because SetData may switch to another water before the reply comes; the reply
        // must mark the water it was requested for.
        int stage = _stage.Index;
        service.Context.stage_idx = stage;
        service.Request().OnSuccess(reply =>
        {
            MissionReward.HandOver(reply.player, reply.reward_currencies, reply.reward_items, reply.reward_partner_invens, reply.reward_exp);
            Player.SetStageRewardComplete(stage);
            RefreshRewardStatus();
        });
    }
}
