/*
 * Rewards of a tutorial; entry i of the three arrays belongs together.
 */
namespace Brinecast.Contract;

public class tb_TutorialReward : BaseTable<tb_TutorialReward>
{
    public int TutorialIndex;
    public int[] RewardType, RewardIndex, RewardCount;
    public string EventName;
}
