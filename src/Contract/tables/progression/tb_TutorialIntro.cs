/*
 * A line of the tutorial's introduction, with separate delays for the text and the next button.
 */
namespace Brinecast.Contract;

public class tb_TutorialIntro : BaseTable<tb_TutorialIntro>
{
    public int StoryId, TutorialChapterIndex, MakerId;
    public string BgAni;
    public string NpcAni; // "0": no speaker
    public int NpcFace;
    public float DelayStoryText, DelayNextButton; // seconds
}
