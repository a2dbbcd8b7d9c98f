namespace Brinecast.Contract;

/// <summary>Nothing uses this table yet.</summary>
public class tb_PartnerFishBowlAdd : BaseTable<tb_PartnerFishBowlAdd>
{
    public int FishBowlId, AddFishId, AddPoint;
}
