namespace Brinecast.Contract;

/// <summary>Things that come up with a fish only while a mission asks for them.</summary>
public class tb_MissionItem : BaseTable<tb_MissionItem>
{
    public string Name;
    public int MissionGroupIndex;
}
