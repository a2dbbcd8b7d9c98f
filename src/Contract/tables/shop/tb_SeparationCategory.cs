/*
 * Gives a SeparationCode to a condition, which is named by table and field numbers.
 */
namespace Brinecast.Contract;

public class tb_SeparationCategory : BaseTable<tb_SeparationCategory>
{
    public int GroupIndex, SeparationConditionTable, SeparationConditionField, SeparationCode;
}
