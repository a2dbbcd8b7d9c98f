using System.Collections;
using Brinecast.Contract;
using static Brinecast.Contract.eTutorialNextConditionType;

namespace Brinecast.Client;

// Leads new players through their first plays. A chapter consists of step groups, each a few lines said by the guide; the last row of a group tells what
// the player has to do until the next one begins.
public sealed class TutorialManager : CV_Singleton_SceneUnit<TutorialManager>
{
    const int TUTORIAL_CHAPTER1_PROLOGUE_INDEX = 100, TUTORIAL_PREDATOR_RADAR_CHAPTER_INDEX = 101, LetterStep = 0, UnguidedChapter = 3, TensionLimitGroup = 100, FailedGroup = 110;
    public const int PREDATOR_RADAR_MISSION_INDEX = 30507;

    tb_TutorialChapter? nextTbTutorialChapter;           // what it tells to do is awaited
    int tutorialConditionCount;
    List<ContentsTutorialType> contentsTutorialList = [];

    static CV_DataManager Data => CV_DataManager.Instance;
    static LW_InGame_Ui? inGameUi => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui);
    static Popup_TutorialChapter? Popup => FlowNavigationHelper.GetPopupViewController<Popup_TutorialChapter>(ePopupUi.Popup_TutorialChapter);

    public int lastChapterIndex { get; set; }            // the next one to pass, as the server knows it; 0 is the letter before the first
    public int nowChapterIndex { get; private set; }
    public int nowStepGroupIndex { get; private set; }
    public bool isTutorial { get; private set; }
    public bool isTutorialPrologue { get; private set; } // what is said in the harbour after the first lesson is due, or being said
    public bool isTutorialPredatorRadar => isTutorial && nowChapterIndex == TUTORIAL_PREDATOR_RADAR_CHAPTER_INDEX;
    public bool isTutorialChapter => Popup != null;

    // ---- how a lesson differs from other plays ----

    // The line holds, whatever the player does, and the fish neither leaves it nor tires.
    public bool IsSafe => Data.IsLesson && nowChapterIndex != UnguidedChapter;

    // The fish only comes in when that is what the lesson is about.
    public bool IsFishHeld => IsSafe && !IsAbout(InGame_Success);

    public bool IsAbout(eTutorialNextConditionType condition) => nextTbTutorialChapter?.NextStepConditionType == (int)condition;

    // ---- begin ----

    // With a login. Whatever was going on belonged to the last one.
    public void Begin(int step, List<ContentsTutorialType>? contents)
    {
        Stop();
        (isTutorialPrologue, lastChapterIndex, contentsTutorialList) = (false, step, contents ?? []);
    }

    // What has to be taught before anything else happens in the harbour. False: nothing. Whoever comes back out of a lesson has left it.
    public bool CheckLobby()
    {
        Stop();
        bool isDue = isTutorialPrologue || lastChapterIndex <= 1;
        if (isDue) CheckTutorialChapter(isTutorialPrologue ? TUTORIAL_CHAPTER1_PROLOGUE_INDEX : lastChapterIndex);
        return isDue;
    }

    internal void CheckTutorialChapter(int chapterIndex)
    {
        SetChapter(chapterIndex, stepGroup: 1);
        if (chapterIndex == LetterStep) FlowNavigationHelper.PushPopup<Popup_TutorialIntro>(ePopupUi.Popup_TutorialIntro);
        else SetTutorialChapter(1);
    }

    // From the chart. The first lesson has begun in the harbour.
    public void BeginPlay(int chapterIndex)
    {
        SetChapter(chapterIndex, stepGroup: chapterIndex == 1 ? 2 : 1);
        OnClickTutorialObject();
    }

    public void SetTutorialPredatorRadar(int stepGroupIndex)
    {
        SetChapter(TUTORIAL_PREDATOR_RADAR_CHAPTER_INDEX, stepGroupIndex);
        SetTutorialChapter(stepGroupIndex);
    }

    void SetChapter(int chapter, int stepGroup)
    {
        (isTutorial, nowChapterIndex) = (true, chapter);
        (nowStepGroupIndex, nextTbTutorialChapter) = (stepGroup, null);
    }

    // ---- step by step ----

    void SetTutorialChapter(int stepGroupIndex, bool isHeld = false)
    {
        nowStepGroupIndex = stepGroupIndex;
        inGameUi?.reel.TakeAway();                       // the finger is needed for the talk
        FlowNavigationHelper.PushPopup<Popup_TutorialChapter>(ePopupUi.Popup_TutorialChapter).Open(Rows(stepGroupIndex), isHeld);
    }

    List<tb_TutorialChapter> Rows(int stepGroup) => [.. TableData.Instance.TutorialChapter.Where(row => row.TutorialChapterIndex == nowChapterIndex && row.StepGroupIndex == stepGroup)];

    // A button was used that the guide may have pointed at.
    public void OnClickTutorialObject()
    {
        if (!isTutorial) return;
        ClosePopup();
        Await(Rows(nowStepGroupIndex)[^1]);
    }

    // Words said in between, such as those about a line that nearly snapped, ask for nothing new.
    void Await(tb_TutorialChapter row)
    {
        if (row.NextStepConditionType != (int)None) (nextTbTutorialChapter, tutorialConditionCount) = (row, 0);
        ShowCount();
    }

    // Something happened in the game.
    public void CheckTutorialCondition(eTutorialNextConditionType type, int count)
    {
        if (!isTutorial || isTutorialChapter) return;
        if (type == InGame_Fail) SetTutorialChapter(FailedGroup);
        else if (type == InGame_TensionLimit) SetTutorialChapter(TensionLimitGroup, isHeld: true);
        else if (nextTbTutorialChapter is { } next && next.NextStepConditionType == (int)type)
        {
            if (IsCounting) count = ++tutorialConditionCount;
            bool isDone = count >= next.NextStepConditionCount;
            if (isDone) nextTbTutorialChapter = null;
            ShowCount();
            if (isDone) SetTutorialChapter(next.NextStepGroupIndex, isHeld: type is InGame_CompleteCasting or InGame_CompleteBiting or >= InGame_Up_5thDamagePin and <= InGame_Tension_Combo);
        }
    }

    bool IsCounting => IsAbout(InGame_Up_DamagePin) || IsAbout(InGame_Tension_Combo);

    void ShowCount()
    {
        inGameUi?.tutorialInfo.SetActive(IsCounting);
        inGameUi?.tutorialInfo.SetTutorialConditionCount(tutorialConditionCount);
    }

    // The player has read all lines of a group.
    internal void EndStepGroup(tb_TutorialChapter last)
    {
        if (last.LastStory == 1 && nowChapterIndex == lastChapterIndex) StepUp(ShowReward);         // until the server has heard of it, the last line stays, and can be tapped again
        else
        {
            ClosePopup();
            if (last.LastStory == 1) EndChapter();
            else Await(last);
            if (last.StepGroupIndex == FailedGroup) inGameUi!.fishingResult.GoRestart();
        }
    }

    void ClosePopup()
    {
        if (Popup is not { } popup) return;
        FlowNavigationHelper.Pop(popup);
        if (inGameUi is { IsReeling: true } play) play.reel.Unwind();
    }

    // ---- end ----

    void EndChapter()
    {
        if (nowChapterIndex < TUTORIAL_CHAPTER1_PROLOGUE_INDEX)
        {
            SetCompleteTutorialChapter(_goToLobby: false);
            return;
        }
        isTutorialPrologue = false;
        Stop();
    }

    // The first time pays.
    void ShowReward()
    {
        bool isFirst = nowChapterIndex == 1;
        ClosePopup();
        FlowNavigationHelper.PushPopup<Popup_TutorialReward>(ePopupUi.Popup_TutorialReward)
            .Open(nowChapterIndex, CV_Localization.GetText("Tutorial_Popup_RewardGet", eTextCategory.Tutorial), () => SetCompleteTutorialChapter(isFirst));
    }

    // Tells the server that a chapter is over.
    internal void StepUp(Action next)
    {
        if (CV_App.Instance.isTutorialTest)
        {
            lastChapterIndex++;
            next();
            return;
        }
        if (!CV_App.Instance.IsConnectServer()) return;
        var service = UserTutorialStepUpService.Spawn();
        service.Context.step_idx = nowChapterIndex;
        service.Request().OnSuccess(reply =>
        {
            Possessions.Receive(reply.player, reply.reward_items, reply.reward_partner_invens);
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Tutorial, eFacebookEventParam.Complete_Tutorial,
                TableData.Instance.TutorialReward.GetItemByIndex(nowChapterIndex)?.EventName ?? "stage_tuto_0");
            lastChapterIndex = reply.tutorial.current_step;
            next();
        });
    }

    // Leaves the play, whatever the server says: a lesson that is over, or given up, has nothing more to show.
    public void SetCompleteTutorialChapter(bool _goToLobby)
    {
        ClosePopup();
        StartRoutine(CoLeave(_goToLobby));
    }

    IEnumerator CoLeave(bool goToLobby)
    {
        if (CV_App.Instance.IsConnectServer()) yield return StageSelectService.Spawn().Request().OnSuccess(Data.playerData.UpdateStageExtra).OnError(static _ => { });
        Stop();
        isTutorialPrologue = goToLobby;
        FlowNavigationHelper.ChangeScene(eScene.Lobby, goToLobby ? null : new() { ["sub_page"] = ePageUi.SelectMap_Ui });
    }

    public void Stop() => (isTutorial, nextTbTutorialChapter) = (false, null);

    // ---- what a screen is for, told when it opens for the first time ----

    public void CheckContentsTutorial(eContentsTutorialType type)
    {
        if (contentsTutorialList.Find(content => content.contents_type == (int)type) is { contents_state: false })
            FlowNavigationHelper.PushPopup<Popup_ContentsTutorial>(ePopupUi.Popup_ContentsTutorial).Open(type);
    }

    // It is explained again until the server has heard that it was.
    internal void SetContentsTutorialSeen(eContentsTutorialType type, Action next)
    {
        if (!CV_App.Instance.IsConnectServer()) return;
        var service = UserConstentsTutoralService.Spawn();
        service.Context.contents_type = (int)type;
        service.Request().OnSuccess(reply =>
        {
            if (reply.contentstutorial is { } told && contentsTutorialList.Find(content => content.contents_type == told.contents_type) is { } known) known.contents_state = told.contents_state;
            next();
        });
    }
}
