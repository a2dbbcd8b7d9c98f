namespace Brinecast.Contract;

public class tb_SupplyBox : BaseTable<tb_SupplyBox>
{
    public int ItemIndex;
    public int[] RateType, DropIndex;
}
