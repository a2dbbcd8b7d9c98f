namespace Brinecast.Contract;

public class tb_MissionPlatformAchieve : BaseTable<tb_MissionPlatformAchieve>
{
    public string MissionInfo;
    public int MissionIndex;
    public string AchieveId;
}
