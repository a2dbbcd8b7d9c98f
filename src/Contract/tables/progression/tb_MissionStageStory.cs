namespace Brinecast.Contract;

public class tb_MissionStageStory : BaseTable<tb_MissionStageStory>
{
    public int StoryId, StageMissionIndex;
    public int StartType; // an eStageMissionStoryStartType
    public int ChatImageId;
    public string ChatImageAni;
    public int ActivePosition; // an eMissionStoryActivePos, plus 1
    public string LeftNpcAni;
    public int LeftNpcId, LeftNpcFace; // 0: nobody, 1: the player
    public string RightNpcAni;
    public int RightNpcId, RightNpcFace, ExtraImageId, ObjectChange, BackgroundTime, ScreenEffect;
    public float AutoProgressWaitTime; // seconds; 0 waits for a tap
    public string SoundName; // an eSound; "0": none
    public float SoundWaitTime;
}
