/*
 * Plain columns of an attribute's reinforcement range, repair type and durability.
 */
namespace Brinecast.Contract;

public class tb_Itemattribute : BaseTable<tb_Itemattribute>
{
    public int ReinforceMin, ReinforceMax, RepairType, Durability;
}
