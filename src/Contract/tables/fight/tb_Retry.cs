namespace Brinecast.Contract;

public class tb_Retry : BaseTable<tb_Retry>
{
    public int[] CostIndex, CostCount, DecState;
}
