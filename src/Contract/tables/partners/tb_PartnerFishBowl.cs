namespace Brinecast.Contract;

public class tb_PartnerFishBowl : BaseTable<tb_PartnerFishBowl>
{
    public int FishBowlId, ResourceId, MatchPartner, FishbowlModel, CondFishPoint, DropTypeMatch;
    public int LvMin, LvMax; // the player levels that the row is for
}
