namespace Brinecast.Contract;

public class tb_MissionGroup : BaseTable<tb_MissionGroup>
{
    public string MissionGroupInfo;
    public int ActionIndex; // a MissionActionType
    public int Attr1Value; // the stage, fish, partner or mission item that an action about a certain one means
    public int Attr2Value; // a rarity
}
