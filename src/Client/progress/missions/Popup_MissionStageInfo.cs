/*
 * Shows one stage mission and offers the buttons that fit its status. Open keeps the mission in
 * nowMissionDataInfo, which the button handlers work on. Accepting, giving up and claiming each
 * have a local way and a way through the server, and both ways meet in GoOnAccepted, GoOnGivenUp
 * or GoOnPaid. These leave the popup through GoOn; after a claim, Next is first extended so that
 * the stage's story is checked.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>A mission that somebody in these waters has for the player, with its reward. Here it is accepted, given up or claimed.</summary>
public sealed class Popup_MissionStageInfo : PopupViewController
{
    readonly Picture Icon_Image;
    readonly Label Text_Title, Text_Name, Text_Info, Text_Progress;
    readonly Bar _bar;
    readonly List<ItemSlot> _rewards = [];
    readonly Widget missionInfoObj, storyBtnParent;
    readonly List<Widget> statusObjs = [];                           // the buttons of each eMissionStatus
    readonly Button btnEndStory;

    MissionDataInfo nowMissionDataInfo = null!;

    static MissionData Missions => CV_DataManager.Instance.missionData;

    public void Open(MissionDataInfo mission)
    {
        nowMissionDataInfo = mission;
        missionInfoObj.Active = true;
        Icon_Image.Source = $"Icon/storyMission/storyCharacter_{mission.missionStageInfoImageId}_1";
        (Text_Title.Text, Text_Name.Text) = (mission.Title, mission.GetName());
        Text_Info.Text = TableExtension.GetMissionInfo(mission.missionIndex);
        Text_Progress.Text = mission.Tally;
        // The cast keeps the fraction: 2 of 5 gives 0.4, where a division of whole numbers would
        // give 0.
        _bar.Value = (float)mission.nowCount / mission.target_count;
        ItemSlot.ShowAll(_rewards, [.. mission.Rewards]);
        // The position in statusObjs is the number of the status, so the list has to follow the
        // order of eMissionStatus.
        for (int i = 0; i < statusObjs.Count; i++) statusObjs[i].Active = i == (int)mission.missionStatus;
        // The story can be replayed once the mission has been accepted, but its end only when the
        // mission is complete.
        storyBtnParent.Active = mission.missionStatus is eMissionStatus.Progress or eMissionStatus.Complete;
        btnEndStory.Interactable = mission.missionStatus == eMissionStatus.Complete;
        this.PressUnattended(Agree, eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    // In auto play this presses the button that a player would press.
    void Agree()
    {
        switch (nowMissionDataInfo.missionStatus)
        {
            case eMissionStatus.Wait: OnBtnAccept(); break;
            case eMissionStatus.Reward: OnBtnReward(); break;
            default: OnBtnClose(); break;
        }
    }

    void OnBtnAccept()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (MissionData.IsLocal)
        {
            MissionStageStoryManager.Instance.SetNowStageMissionStatusForOffLine(eMissionStatus.Progress);
            GoOnAccepted();
            return;
        }
        var service = MissionAcceptService.Spawn();
        service.Context.mission_idx = nowMissionDataInfo.missionIndex;
        service.Request().OnSuccess(reply =>
        {
            // The server's state of the mission is stored before the popup goes on, so that what
            // comes next already finds it accepted.
            Missions.SetMissionDataInfo(reply.mission);
            GoOnAccepted();
        });
    }

    void GoOnAccepted()
    {
        GoOn();
        if (nowMissionDataInfo.missionIndex == TutorialManager.PREDATOR_RADAR_MISSION_INDEX) TutorialManager.Instance.SetTutorialPredatorRadar(1);
    }

    void OnBtnGiveUp()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (!CV_App.Instance.IsConnectServer())
        {
            GoOnGivenUp();
            return;
        }
        var service = MissionGiveupService.Spawn();
        service.Context.mission_idx = nowMissionDataInfo.missionIndex;
        service.Request().OnSuccessContinueWith(GoOnGivenUp);
    }

    /// <summary>
    /// The mission is removed first, because the button on the game page is set anew right after
    /// it. That page may not exist, for example when the popup was opened from the harbour's list,
    /// and then the step is left out.
    /// </summary>
    void GoOnGivenUp()
    {
        Missions.RemoveMissionDataInfo(nowMissionDataInfo.missionIndex);
        FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)?.uiButtons_Ready.SetBtnStageMissionInfo();
        GoOn();
    }

    void OnBtnReward()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The first action hides the mission once the claim has gone through, and GoOnPaid follows
        // at the end.
        if (!MissionData.IsLocal) MissionReward.Claim(nowMissionDataInfo.missionIndex, () => missionInfoObj.Active = false, GoOnPaid);
        else
        {
            MissionStageStoryManager.Instance.SetNowStageMissionStatusForOffLine(eMissionStatus.Complete);
            // Hiding the mission also makes IsCloseableAsBackKey false, so the back key can't
            // close this popup while the reward is shown.
            missionInfoObj.Active = false;
            // Without a server no items are paid, so the list is empty and the popup shows its
            // text without pictures.
            FlowNavigationHelper.PushPopup<Popup_MissionRewardReceiveNotify>(ePopupUi.Popup_MissionRewardReceiveNotify)
                .List([], () => MissionReward.GuideToNews(GoOnPaid));
        }
    }

    // After the reward for one of a water's missions comes the story of the next one.
    void GoOnPaid()
    {
        if (nowMissionDataInfo.missionType == eMissionType.Stage)
        {
            // The old Next has to be kept in a variable. If the action below read Next itself, it
            // would find itself there when it runs, and the caller's action would be lost.
            var didOk = Next;
            Missions.isAllClearStageMission = Missions.IsAllClearStageMission(nowMissionDataInfo.stageIndex);
            Next = () => MissionStageStoryManager.Instance.CheckStageMissionStory(didOk);
        }
        GoOn();
    }

    void OnBtnReplayMissionStory(eStageMissionStoryStartType which) =>
        MissionStageStoryManager.Instance.ReplayMissionStageStory(nowMissionDataInfo, which);

    void OnBtnClose() => GoOn();

    // The back key can't close it while there is an offer to answer or a reward to take.
    public override bool IsCloseableAsBackKey() => missionInfoObj.Active && storyBtnParent.Active;
    public override void OnBackKey() => GoOn();

    public override void ShowSample() => Open(MissionDataInfo.From(new() { mission_idx = 30504, state = 1, count = 2 }, 0)!);
}
