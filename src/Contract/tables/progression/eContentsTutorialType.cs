/*
 * Numbers for tb_ContentstutorialContents.ContentsType; none is 0, so an unset cell matches no
 * member.
 */
namespace Brinecast.Contract;

public enum eContentsTutorialType
{
    MyBag = 1, PartnerRoom = 2, Achive = 3, AquaRoom = 4, Ranking = 5, SupplyBox = 6, ItemTrade = 7, PartnerFishing = 8, MasterCup = 9, GradeShop = 10
}
