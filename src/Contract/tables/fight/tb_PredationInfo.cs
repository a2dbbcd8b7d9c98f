/*
 * Plain columns for the rates, condition and costs of predation in a stage, unconverted.
 */
namespace Brinecast.Contract;

public class tb_PredationInfo : BaseTable<tb_PredationInfo>
{
    public int StageIndex, RadarType, StartRate, MaxRate, FailAddrate, HpCondition, CostIndex, CostCount, TicketIndex, TicketCount, EventIndex;
}
