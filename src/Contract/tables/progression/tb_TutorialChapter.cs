namespace Brinecast.Contract;

public class tb_TutorialChapter : BaseTable<tb_TutorialChapter>
{
    public int StoryId, TutorialChapterIndex, StepGroupIndex;
    public int LastStory; // 1: the chapter ends with this row
    public int ChatImageId;
    public string ChatImageAni;
    public string NpcAni; // "0": no speaker
    public int NpcFace;
    public int TutorialObjectType; // an eTutorialObjectType
    public string TutorialObjectName, TutorialObjectAni;
    public int NextStepConditionType; // an eTutorialNextConditionType; that of a group's last row counts
    public int NextStepConditionCount, NextStepGroupIndex;
}
