/*
 * A set of fish, listed in FishIndex, with a single reward for it.
 */
namespace Brinecast.Contract;

public class tb_Collection : BaseTable<tb_Collection>
{
    public string CollectionName;
    public int CollectionType; // a CollectionType
    public int[] FishIndex;
    public int RewardType, RewardId, RewardCnt;
}
