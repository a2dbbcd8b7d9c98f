namespace Brinecast.Contract;

/// <summary>What it costs to try for a lost fish again: once, twice and so on. Nothing uses DecState.</summary>
public class tb_Retry : BaseTable<tb_Retry>
{
    public int[] CostIndex, CostCount, DecState;
}
