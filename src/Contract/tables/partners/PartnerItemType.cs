/*
 * Fixed numbers for the kinds of partner item, used by tb_PartnerItem.ItemType.
 */
namespace Brinecast.Contract;

public enum PartnerItemType
{
    Clothes = 31, AccHead = 32, AccFace = 33, AccUpperBody = 34, AccArm = 35,
    PartnerUnlock = 36, Coupling = 37, Gift = 38, BuffUnlock = 39, SkillUnlock = 40, Hair = 41
}
