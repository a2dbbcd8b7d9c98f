/*
 * Holds each partner's name, its skills and cheers, and its basic hair and outfit.
 */
namespace Brinecast.Contract;

public class tb_Partner : BaseTable<tb_Partner>
{
    public string Name;
    public int[] PassiveSkill, ActiveSkill, ActiveSkillBuff, AutoSkill, AutoSkillBuff, Cheer;
    public int BasicHairId, BasicClothId, BasicFaceId, BasicHatId, BasicUpperId, BasicArmId;
}
