/*
 * Gives the rates of a stage's fish by rarity, unconverted.
 */
namespace Brinecast.Contract;

public class tb_FishRarityRate : BaseTable<tb_FishRarityRate>
{
    public int StageIndex, FishRarity, FishIndex, Rate, LimitRate, RateRead, LimitRateRead;
}
