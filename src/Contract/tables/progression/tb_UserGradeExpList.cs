/*
 * Pairs an action and a Count with the Exp it brings towards the levels of tb_UserGradeLevel.
 */
namespace Brinecast.Contract;

public class tb_UserGradeExpList : BaseTable<tb_UserGradeExpList>
{
    public string Description;
    public string Action; // a MissionActionType
    public int Count, Exp;
}
