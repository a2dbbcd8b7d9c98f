namespace Brinecast.Contract;

public class tb_MastercupTime : BaseTable<tb_MastercupTime>
{
    public string[] Time1;
    public int MastercupId1;
    public string[] Time2;
    public int MastercupId2;
    public string[] Time3;
    public int MastercupId3;
    public string[] Time4;
    public int MastercupId4;
}
