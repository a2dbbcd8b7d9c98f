namespace Brinecast.Contract;

public class tb_Partnerlevelupnoti : BaseTable<tb_Partnerlevelupnoti>
{
    public int StoryId;
    public string NpcAni; // the partner's mood, such as happy, which moves the portrait
    public int NpcFace, Minlevel, Maxlevel;
}
