using System.Collections;
using Brinecast.Contract;
using static Brinecast.Contract.eTutorialNextConditionType;

namespace Brinecast.Client;

/// <summary>
/// Leads new players through their first plays. A chapter consists of step groups, and each of these of a few lines that the guide says.
/// The last row of a group tells what the player has to do until the next group begins.
/// </summary>
public sealed class TutorialManager : CV_Singleton_SceneUnit<TutorialManager>
{
    const int TUTORIAL_CHAPTER1_PROLOGUE_INDEX = 100, TUTORIAL_PREDATOR_RADAR_CHAPTER_INDEX = 101;
    const int LetterStep = 0;                                        // the letter before the first chapter
    const int UnguidedChapter = 3;                                   // in this lesson the player can lose the fish
    public const int PREDATOR_RADAR_MISSION_INDEX = 30507;

    tb_TutorialChapter? nextTbTutorialChapter;           // tells what the player has to do next; null when nothing is awaited
    int tutorialConditionCount;
    List<ContentsTutorialType> contentsTutorialList = [];

    static CV_DataManager Data => CV_DataManager.Instance;
    static LW_InGame_Ui? inGameUi => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui);
    static Popup_TutorialChapter? Popup => FlowNavigationHelper.GetPopupViewController<Popup_TutorialChapter>(ePopupUi.Popup_TutorialChapter);

    public int lastChapterIndex { get; set; }            // the next chapter to pass, as the server knows it; 0 is the letter before the first
    public int nowChapterIndex { get; private set; }
    public int nowStepGroupIndex { get; private set; }
    public bool isTutorial { get; private set; }
    public bool isTutorialPrologue { get; private set; } // the talk in the harbour after the first lesson is due, or under way
    public bool isTutorialPredatorRadar => isTutorial && nowChapterIndex == TUTORIAL_PREDATOR_RADAR_CHAPTER_INDEX;
    public bool isTutorialChapter => Popup != null;

    // ---- how a lesson differs from other plays ----

    /// <summary>True while the line holds whatever the player does, and the fish neither leaves it nor loses hit points.</summary>
    public bool IsSafe => Data.IsLesson && nowChapterIndex != UnguidedChapter;

    /// <summary>True while the fish can't be brought in, as the lesson is about something else.</summary>
    public bool IsFishHeld => IsSafe && !IsAbout(InGame_Success);

    public bool IsAbout(eTutorialNextConditionType condition) => nextTbTutorialChapter?.NextStepConditionType == (int)condition;

    // ---- begin ----

    /// <summary>Called with each login. A lesson that was still running belonged to the account before.</summary>
    public void Begin(int step, List<ContentsTutorialType>? contents)
    {
        Stop();
        isTutorialPrologue = false;
        lastChapterIndex = step;
        contentsTutorialList = contents ?? [];
    }

    /// <summary>
    /// Called when the harbour opens, which ends any lesson that was running. Begins what has to be taught before anything else happens there,
    /// or returns false when there is nothing.
    /// </summary>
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

    /// <summary>
    /// Called when the player chooses a lesson on the chart. The first lesson began in the harbour, so it goes on with its second step group.
    /// </summary>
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
        isTutorial = true;
        nowChapterIndex = chapter;
        nowStepGroupIndex = stepGroup;
        nextTbTutorialChapter = null;
    }

    // ---- step by step ----

    void SetTutorialChapter(int stepGroupIndex, bool isHeld = false)
    {
        nowStepGroupIndex = stepGroupIndex;
        inGameUi?.reel.TakeAway();                       // the player has to touch the dialogue instead
        FlowNavigationHelper.PushPopup<Popup_TutorialChapter>(ePopupUi.Popup_TutorialChapter).Open(Rows(stepGroupIndex), isHeld);
    }

    List<tb_TutorialChapter> Rows(int stepGroup) =>
    [
        .. TableData.Instance.TutorialChapter
            .Where(row => row.TutorialChapterIndex == nowChapterIndex && row.StepGroupIndex == stepGroup),
    ];

    /// <summary>Called when the player has pressed a button that the guide may have pointed at.</summary>
    public void OnClickTutorialObject()
    {
        if (!isTutorial) return;
        ClosePopup();
        Await(Rows(nowStepGroupIndex)[^1]);
    }

    // Remembers what the player has to do next. Remarks in between, such as those about a line that nearly snapped, change nothing about that.
    void Await(tb_TutorialChapter row)
    {
        if (row.NextStepConditionType != (int)None)
        {
            nextTbTutorialChapter = row;
            tutorialConditionCount = 0;
        }
        ShowCount();
    }

    /// <summary>Called when something happens in the game that a lesson may be waiting for.</summary>
    public void CheckTutorialCondition(eTutorialNextConditionType type, int count)
    {
        if (!isTutorial || isTutorialChapter) return;
        if (type == InGame_Fail) SetTutorialChapter(LessonRules.FailedGroup);
        else if (type == InGame_TensionLimit) SetTutorialChapter(LessonRules.TensionLimitGroup, isHeld: true);
        else if (nextTbTutorialChapter is { } next && next.NextStepConditionType == (int)type)
        {
            if (IsCounting) count = ++tutorialConditionCount;
            bool isDone = count >= next.NextStepConditionCount;
            if (isDone) nextTbTutorialChapter = null;
            ShowCount();
            if (isDone) SetTutorialChapter(next.NextStepGroupIndex, isHeld: LessonRules.StopsTime(type));
        }
    }

    /// <summary>True while the player has to do the same thing several times. The play shows how often that was done.</summary>
    public bool IsCounting => IsAbout(InGame_Up_DamagePin) || IsAbout(InGame_Tension_Combo);

    void ShowCount()
    {
        inGameUi?.tutorialInfo.SetActive(IsCounting);
        inGameUi?.tutorialInfo.SetTutorialConditionCount(tutorialConditionCount);
    }

    /// <summary>Called when the player has read all lines of a step group.</summary>
    internal void EndStepGroup(tb_TutorialChapter last)
    {
        // Until the server has heard that the chapter is over, its last line stays and can be touched again.
        if (last.LastStory == 1 && nowChapterIndex == lastChapterIndex) StepUp(ShowReward);
        else
        {
            ClosePopup();
            if (last.LastStory == 1) EndChapter();
            else Await(last);
            if (last.StepGroupIndex == LessonRules.FailedGroup) inGameUi!.fishingResult.GoRestart();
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

    // Shows the reward of a chapter, which the player gets only once.
    void ShowReward()
    {
        bool isFirst = nowChapterIndex == 1;
        ClosePopup();
        FlowNavigationHelper.PushPopup<Popup_TutorialReward>(ePopupUi.Popup_TutorialReward).Open(
            nowChapterIndex, CV_Localization.GetText("Tutorial_Popup_RewardGet", eTextCategory.Tutorial), () => SetCompleteTutorialChapter(isFirst));
    }

    /// <summary>Tells the server that a chapter is over.</summary>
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

    /// <summary>Leaves the play, whatever the server says: a lesson that is over or given up has nothing more to show.</summary>
    public void SetCompleteTutorialChapter(bool _goToLobby)
    {
        ClosePopup();
        StartRoutine(CoLeave(_goToLobby));
    }

    IEnumerator CoLeave(bool goToLobby)
    {
        if (CV_App.Instance.IsConnectServer())
            yield return StageSelectService.Spawn().Request().OnSuccess(Data.playerData.UpdateStageExtra).OnError(static _ => { });
        Stop();
        isTutorialPrologue = goToLobby;
        FlowNavigationHelper.ChangeScene(eScene.Lobby, goToLobby ? null : new() { ["sub_page"] = ePageUi.SelectMap_Ui });
    }

    public void Stop()
    {
        isTutorial = false;
        nextTbTutorialChapter = null;
    }

    // ---- what a screen is for, told when it opens for the first time ----

    public void CheckContentsTutorial(eContentsTutorialType type)
    {
        if (contentsTutorialList.Find(content => content.contents_type == (int)type) is { contents_state: false })
            FlowNavigationHelper.PushPopup<Popup_ContentsTutorial>(ePopupUi.Popup_ContentsTutorial).Open(type);
    }

    /// <summary>A screen is explained again each time it opens until the server has heard that the player has read it.</summary>
    internal void SetContentsTutorialSeen(eContentsTutorialType type, Action next)
    {
        if (!CV_App.Instance.IsConnectServer()) return;
        var service = UserConstentsTutoralService.Spawn();
        service.Context.contents_type = (int)type;
        service.Request().OnSuccess(reply =>
        {
            if (reply.contentstutorial is { } told
                && contentsTutorialList.Find(content => content.contents_type == told.contents_type) is { } known)
                known.contents_state = told.contents_state;
            next();
        });
    }
}
