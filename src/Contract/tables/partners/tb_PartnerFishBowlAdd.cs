namespace Brinecast.Contract;

public class tb_PartnerFishBowlAdd : BaseTable<tb_PartnerFishBowlAdd>
{
    public int FishBowlId, AddFishId, AddPoint;
}
