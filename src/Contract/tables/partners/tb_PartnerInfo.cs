/*
 * Holds the lines of information about partners and the level that reveals each, with a lookup by
 * partner and type.
 */
namespace Brinecast.Contract;

public class tb_PartnerInfo : BaseTable<tb_PartnerInfo>
{
    public int PartnerMatch, InfoType;
    public int PartnerLvCond; // the partner level that reveals the line
}

public static class tb_PartnerInfoManager
{
    /// <summary>
    /// Doesn't check PartnerLvCond, so the caller must compare it with the partner's level.
    /// </summary>
    public static tb_PartnerInfo? GetPartnerInfoTypeData(this TableIndex<tb_PartnerInfo> table, int partnerIndex, int infoType) =>
        table.Only($"PartnerMatch {partnerIndex} and InfoType {infoType}", row => row.PartnerMatch == partnerIndex && row.InfoType == infoType);
}
