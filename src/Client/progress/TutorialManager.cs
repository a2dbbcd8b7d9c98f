using Brinecast.Contract;

namespace Brinecast.Client;

// Leads new players through their first plays.
public sealed class TutorialManager : CV_Singleton_SceneUnit<TutorialManager>
{
    public bool isTutorial, isTutorialPrologue, isTutorialChapter, isTutorialPredatorRadar;
    public int nowChapterIndex, nowStepGroupIndex, lastChapterIndex;
    public tb_TutorialChapter? nextTbTutorialChapter;

    public const int PREDATOR_RADAR_MISSION_INDEX = 30507;
    public void SetTutorialPredatorRadar(int stepGroupIndex) { }

    // Lessons go on when what they wait for has happened so many times.
    public void CheckTutorialCondition(eTutorialNextConditionType condition, int count) { }
    public void OnClickTutorialObject() { }
    public void CheckTutorialChapter(int chapter) { }
    public void SetInGame(LW_InGame_Ui page) { }
    public void SetCompleteTutorialChapter(bool _goToLobby) { }
}
