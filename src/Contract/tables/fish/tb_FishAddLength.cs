/*
 * Rows of a group, each with a percent, rarity and transform rate.
 */
namespace Brinecast.Contract;

public class tb_FishAddLength : BaseTable<tb_FishAddLength>
{
    public int GroupIndex, Percent, Rarity, TransformRate;
}
