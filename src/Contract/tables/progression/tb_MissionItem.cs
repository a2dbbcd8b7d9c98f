namespace Brinecast.Contract;

public class tb_MissionItem : BaseTable<tb_MissionItem>
{
    public string Name;
    public int MissionGroupIndex;
}
