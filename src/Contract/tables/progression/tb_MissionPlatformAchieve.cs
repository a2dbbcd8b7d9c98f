namespace Brinecast.Contract;

/// <summary>The missions that are achievements on the platform, too.</summary>
public class tb_MissionPlatformAchieve : BaseTable<tb_MissionPlatformAchieve>
{
    public string MissionInfo;
    public int MissionIndex;
    public string AchieveId;
}
