namespace Brinecast.Contract;

public class tb_Partnerlevelupnoti : BaseTable<tb_Partnerlevelupnoti>
{
    public int StoryId;
    public string NpcAni; // "0": no name plate
    public int NpcFace, Minlevel, Maxlevel;
}
