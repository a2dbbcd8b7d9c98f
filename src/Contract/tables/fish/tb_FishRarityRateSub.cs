/*
 * Gives a stage's fish their rates by group and count range.
 */
namespace Brinecast.Contract;

public class tb_FishRarityRateSub : BaseTable<tb_FishRarityRateSub>
{
    public int StageIndex, GroupType, MinCount, MaxCount, FishIndex, Rate, RateRead;
}
