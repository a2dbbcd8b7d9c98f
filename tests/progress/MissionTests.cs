/*
 * Plays through stories, mission popups, the mission list and the banner, and checks the states
 * and coins that come of it. A test first sets the stage and fills the client's one mission list,
 * either directly, which the server doesn't learn of, or through Clear, which has the server
 * finish a mission. Then it starts a story check or opens the list and presses buttons. Listen and
 * Collect go through the popups in the order the game shows them: story, information, reward
 * notice. Popups and replies take time to come, so steps wait for them before they check anything.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// What the player sees of the missions, with the real server.
public sealed class MissionTests : LobbyTest
{
    static MissionData Missions => CV_DataManager.Instance.missionData;
    /// <summary>
    /// Find gives null when the list lacks the mission. The ! only quiets the compiler, so reading
    /// a member then throws, while the test of giving up compares the result itself with null.
    /// </summary>
    static MissionDataInfo Mission(int index) => Missions.missionDataList.Find(mission => mission.missionIndex == index)!;

    /// <summary>
    /// Expects a story to come up and taps through it with the back key. The 0.3 seconds after each
    /// tap let the popup move on or close before the loop looks again.
    /// </summary>
    void Listen()
    {
        WaitFor<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory);
        for (int taps = 0; FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageStory); taps++)
        {
            // Twenty taps are allowed, counted 0 to 19. A story that is still open after them
            // fails here instead of looping for ever.
            Assert.True(taps < 20, "The story doesn't end.");
            FlowNavigationHelper.BackKey();
            Host.Run(0.3f);
        }
    }

    /// <summary>
    /// Labels of inactive objects are left out, so a test can't find a text that is switched off.
    /// </summary>
    static string[] Texts(View view) => [.. view.Object.GetComponentsInChildren<Label>(includeInactive: false).Select(label => label.Text)];

    // Reads the story that ends a mission, and takes the reward.
    void Collect(int mission)
    {
        // The story comes before the information and has to be ended first. The title is checked
        // before the reward is taken, as otherwise another mission could be paid unnoticed.
        Listen();
        var info = WaitFor<ViewController>(ePopupUi.Popup_MissionStageInfo);
        Assert.Contains(TableExtension.GetMissionTitle(mission), Texts(info));
        Press(info, "Take it");
        Press(ePopupUi.Popup_MissionRewardReceiveNotify, "OK");
    }

    // The story in the middle of a mission is told once. It is told again only after the game has forgotten all such stories.
    [Fact]
    public void A_middle_story_is_due_once_until_all_are_forgotten()
    {
        CV_DataManager.Instance.playerData.SetStageData(TableData.Instance.GetStage(502)!);
        // This goes into the client's list only. In progress with a count of 2, the mission has
        // its middle story due.
        Missions.SetMissionDataInfo(new() { mission_idx = 30504, state = (int)eMissionStatus.Progress, count = 2 });
        MissionStageStoryManager.Instance.CheckStageMissionStory(() => { });
        Listen();
        // The mission is the same here as in the last check. Only the memory of told stories
        // differs, so that alone must decide the answer.
        Assert.False(Missions.CheckActiveMiddleStoryInfo(Mission(30504)));
        Missions.ClearMiddleStoryInfo();
        Assert.True(Missions.CheckActiveMiddleStoryInfo(Mission(30504)));
    }

    /// <summary>
    /// Pairs each public property of the copy with the row's field of the same name. Without such a
    /// field GetField gives null and the test ends in an exception, so a column renamed on one side
    /// is noticed too. Fields that the copy lacks aren't checked.
    /// </summary>
    [Fact]
    public void A_copy_of_a_story_line_has_each_column_in_its_place()
    {
        foreach (var row in TableData.Instance.MissionStageStory)
            Assert.All(
                typeof(TutorialData).GetProperties(),
                column => Assert.Equal(row.GetType().GetField(column.Name)!.GetValue(row), column.GetValue(TutorialData.CopyData(row))));
    }

    [Fact]
    public void One_mission_of_a_water_leads_to_the_next()
    {
        CV_DataManager.Instance.playerData.SetStageData(TableData.Instance.GetStage(501)!);
        int times = 0;
        MissionStageStoryManager.Instance.CheckStageMissionStory(() => times++);
        Listen();
        Press(ePopupUi.Popup_MissionStageInfo, "I'll do it");
        // The callback must have run exactly once by now, and accepting must have closed the
        // information.
        Assert.Equal(
            (eMissionStatus.Progress, 1, false),
            (Mission(30501).missionStatus, times, FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageInfo)));

        for (int fishes = 0; fishes < Mission(30501).target_count; fishes++) CatchFish();
        // Read after the catches, so that the 300 coins below are the reward alone and nothing
        // that fishing brought.
        int coins = GameIoc.PlayerViewModel.GetCoin();
        MissionStageStoryManager.Instance.CheckStageMissionStory(() => times++);
        Collect(30501);
        Assert.Equal((coins + 300, eMissionStatus.Complete), (GameIoc.PlayerViewModel.GetCoin(), Mission(30501).missionStatus));
        // No new check is started here: taking the reward must lead on to the next mission's story
        // by itself.
        Listen();
        Assert.Contains("Open for Business", Texts(WaitFor<ViewController>(ePopupUi.Popup_MissionStageInfo)));

        Press(ePopupUi.Popup_MissionStageInfo, "I'll do it");
        // Accepting has closed the information, so it is opened again to reach the button for
        // giving up. After that the mission must be gone from the list, not just back at waiting.
        MissionStageStoryManager.Instance.OpenMissionStageInfo(Mission(30502));
        Press(ePopupUi.Popup_MissionStageInfo, "Give up");
        Assert.Equal((null, false), (Mission(30502), FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageInfo)));
    }

    [Fact]
    public void The_last_mission_of_a_water_is_celebrated_there_although_somebody_calls_out()
    {
        CV_DataManager.Instance.playerData.SetStageData(TableData.Instance.GetStage(501)!);
        // State 3 is Complete. These two are done for the client only, while the third is finished
        // on the server, where its reward is then claimed.
        Missions.UpdateMissions([new() { mission_idx = 30501, state = 3 }, new() { mission_idx = 30502, state = 3 }]);
        Clear(30503);
        MissionStageStoryManager.Instance.CheckStageMissionStory(() => { });
        // The call arrives after the check has begun and before the reward is taken, so an open
        // sudden mission is in the list when the water's last one is paid.
        Missions.SetMissionDataInfo(new() { type = (int)eMissionType.Sudden, mission_idx = 31501 }, 501);
        Collect(30503);
        Host.Run(1);
        Assert.Equal((true, false), (FlowNavigationHelper.HasPopup(ePopupUi.Popup_StageClear), Missions.isAllClearStageMission));
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("30501", 30502)]
    public void A_mission_follows_another_as_long_as_the_tables_have_that(string lacking, int? offered)
    {
        // Changes the text of the tables before it is read. For 30501, a line that starts with
        // that number and a tab starts with x instead, so the row can't be found by its number.
        // The empty case matches only lines that start with a tab, and so leaves numbered rows
        // alone.
        TableSet.Published = TableReader.Read(ContentFolder.Tables + "/", path => File.ReadAllText(path).Replace($"\n{lacking}\t", "\nx\t"));
        Missions.UpdateMissions([new() { mission_idx = 30502 }]);
        // The list holds 30502 only. While the tables have 30501 before it, nothing is offered;
        // without that row 30502 comes first and is offered.
        Assert.Equal(offered, Missions.GetMissionDataInfoForNowStage(501)?.missionIndex);
    }

    // A water's mission is offered and paid in that water. The list only opens the information about it.
    [Theory]
    [InlineData(eMissionStatus.Wait, false)]
    [InlineData(eMissionStatus.Progress, true)]
    [InlineData(eMissionStatus.Reward, false)]
    [InlineData(eMissionStatus.Complete, true)]
    public void The_list_only_tells_of_a_waters_missions(eMissionStatus status, bool opensInfo)
    {
        // The sudden mission is there to be left out: the list holds two missions, but a single
        // cell is expected below.
        Missions.UpdateMissions(
            [new() { mission_idx = 30501, state = (int)status }, new() { type = (int)eMissionType.Sudden, mission_idx = 31501, state = 2 }]);
        var popup = FlowNavigationHelper.PushPopup<Popup_Mission>(ePopupUi.Popup_Mission);
        Host.Run(1);
        var cells = popup.Object.GetComponentsInChildren<MissionListUnit>(includeInactive: false);
        cells[0].Buttons()["Pick"].Single().Tap();
        Host.Run(1);
        // The last entry of the history is the popup on top. In Wait and Reward the tap must leave
        // the list itself there.
        Assert.Equal(opensInfo ? nameof(ePopupUi.Popup_MissionStageInfo) : nameof(ePopupUi.Popup_Mission), FlowNavigation.Instance.History[^1].name);
        Assert.Single(cells);
    }

    [Fact]
    public void A_tap_takes_one_reward_and_a_tap_anywhere_goes_on()
    {
        // Two finished missions are needed, so that a tap which took more than one reward would
        // show.
        int[] done = [.. TableData.Instance.MissionDaily.Where(row => row.CompleteType == 0).Take(2).Select(row => row.Index)];
        foreach (int mission in done) Clear(mission);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission, new() { ["mission_type"] = (int)eMissionType.Daily });
        var missions = WaitFor<Popup_Mission>(ePopupUi.Popup_Mission);
        int coins = GameIoc.PlayerViewModel.GetCoin();
        // Item numbers and amounts are two lists in the same order, and Zip pairs them. Only item
        // 6101 is added up: items 6101 and 6001 with amounts 50 and 1 would give 50.
        int promised = Mission(done[0]).rewardIndex
            .Zip(Mission(done[0]).rewardCount)
            .Where(reward => reward.First == 6101)
            .Sum(reward => reward.Second);
        Press(missions.Object.GetComponentInChildren<MissionListUnit>(includeInactive: false)!, "Take it");
        var told = WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify);
        Assert.Equal(coins + promised, GameIoc.PlayerViewModel.GetCoin());
        Assert.Equal([eMissionStatus.Complete, eMissionStatus.Reward], done.Select(mission => Mission(mission).missionStatus));
        // The pointer is moved first, as the notice has to close without its button being hit.
        World.Input.MoveTo(new(40, 1200));
        Click(0.1f, 0.5f);
        Assert.False(told.IsVisible);
    }

    // One fish may finish the sudden mission and that of the water. The water's own comes up when the play is ready for a cast the next time.
    [Fact]
    public void A_sudden_mission_is_told_and_paid_before_the_waters_own()
    {
        CV_DataManager.Instance.playerData.SetStageData(TableData.Instance.GetStage(501)!);
        Mission? sudden = null;
        // Which catch brings the call isn't known beforehand, so the test goes on fishing until an
        // answer carries one, and fails after 100 catches without it.
        for (int fishes = 0; sudden == null; fishes++)
        {
            Assert.True(fishes < 100, "Nobody calls out.");
            sudden = CatchFish().sudden_mission;
        }
        Missions.SetMissionDataInfo(sudden, 501);
        // Both are finished and neither is paid, so the check below finds two rewards waiting and
        // has to choose.
        foreach (int mission in new[] { 30501, sudden.mission_idx }) Clear(mission);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission);      // the game then asks for all missions anew
        WaitFor<Popup_Mission>(ePopupUi.Popup_Mission);
        FlowNavigationHelper.BackKey();
        Host.Run(1);

        int times = 0;
        MissionStageStoryManager.Instance.CheckStageMissionStory(() => times++);
        Collect(sudden.mission_idx);
        Host.Run(1);
        // The second of play before this gives a wrongly started story time to appear. The first
        // check must end with the sudden mission, its callback called once.
        Assert.Equal((1, false), (times, FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageStory)));
        MissionStageStoryManager.Instance.CheckStageMissionStory(() => times++);
        Collect(30501);
    }

    /// <summary>
    /// Has the server finish the mission and puts its answer into the client's list, so that both
    /// sides agree and the reward can be claimed. It returns only after the reply has come, as a
    /// caller would otherwise still see the old state. A request that doesn't succeed fails the
    /// test.
    /// </summary>
    void Clear(int mission)
    {
        var clear = CheatMissionClearService.Spawn();
        clear.Context.mission_idx = mission;
        var reply = clear.Request().OnSuccess(cleared => Missions.SetMissionDataInfo(cleared.mission));
        Assert.True(Host.RunUntil(() => reply.IsSuccess));
    }

    [Fact]
    public void Finished_missions_are_announced_in_turn_and_a_late_one_waits()
    {
        var banner = CV_UiManager.Instance.notifyCompleteMissionObj;
        var told = new List<string>();
        // State 2 is Reward and gets announced. Mission 30002 is still in progress with state 1,
        // so it must not turn up among the texts below.
        Missions.SetNotifyCompleteMissionList([new() { type = 1, mission_idx = 30001, state = 2 }, new() { type = 1, mission_idx = 30002, state = 1 },
            new() { type = 2, mission_idx = 32111, state = 2 }]);
        Host.Run(0.5f);
        // After half a second the first announcement is still up, so this one has to line up
        // behind 32111.
        Missions.SetNotifyCompleteMissionList([new() { type = 1, mission_idx = 30003, state = 2 }]);
        Assert.True(Host.RunUntil(() =>
        {
            string text = banner.Object.GetComponentsInChildren<Label>().Last().Text;
            // The banner is looked at again and again while it is up. A text counts only if it
            // differs from the last one noted, so an announcement that stays for a while is noted
            // once.
            if (banner.Active && told.LastOrDefault() != text) told.Add(text);
            return !banner.Active;
        }, 10));
        Assert.Equal(["[Done] Go fishing\u00A0×3", "[Done] Catch fish\u00A0×10", "[Done] Sell fish\u00A0×3"], told);
    }

    [Fact]
    public void Finished_missions_and_notices_take_turns_as_they_have_one_place()
    {
        var (banner, notice) = (CV_UiManager.Instance.notifyCompleteMissionObj, CV_UiManager.Instance.notifyMessage);
        Missions.SetNotifyCompleteMissionList([new() { type = 1, mission_idx = 30001, state = 2 }]);
        // The banner has the place already, so the notice must wait. Further down it is the other
        // way round: the mission arrives while the notice is up.
        notice.Tell("It rains");
        Assert.Equal((true, false), (banner.Active, notice.Active));
        Assert.True(Host.RunUntil(() => notice.Active, 5));
        Missions.SetNotifyCompleteMissionList([new() { type = 1, mission_idx = 30003, state = 2 }]);
        Assert.Equal((false, true), (banner.Active, notice.Active));
        Assert.True(Host.RunUntil(() => banner.Active, 5));
        Assert.False(notice.Active);
    }

    [Fact]
    public void Without_a_server_the_list_is_the_local_one_and_a_days_mission_is_only_ticked_off()
    {
        // The mode has to be set before the list opens, or opening it would ask the server for the
        // missions.
        CV_App.Instance.Build = new() { NetworkMode = CV_Enum.eNetworkMode.Off_Line };
        Missions.UpdateMissions([new() { type = 1, mission_idx = 30001, state = 2 }]);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission, new() { ["mission_type"] = (int)eMissionType.Daily });
        Press(ePopupUi.Popup_Mission, "Take it");
        // Assert.Single also shows that opening the list has added no other missions. The reward
        // is ticked off without a notice.
        Assert.Equal(
            (eMissionStatus.Complete, false),
            (Assert.Single(Missions.missionDataList).missionStatus, FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionRewardReceiveNotify)));
    }

    [Fact]
    public void Made_up_missions_come_with_one_login_and_move_on_by_themselves()
    {
        var app = CV_App.Instance;
        // The made-up list begins at this mission: the one before it counts as complete, and this
        // one waits.
        app.Build = new() { StartMissionStoryMissionIndex = 30502 };
        app.CheatUseLocalMissionData = true;
        var login = LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply);
        Assert.True(Host.RunUntil(() => login.IsSuccess));
        // The flag was set before the login and is down after it, so one login uses it up. It has
        // to be set again for what follows.
        Assert.Equal(
            (eMissionStatus.Complete, eMissionStatus.Wait, false),
            (Mission(30501).missionStatus, Mission(30502).missionStatus, app.CheatUseLocalMissionData));

        // From here on the client decides alone, as the server would refuse all that follows.
        app.CheatUseLocalMissionData = true;
        CV_DataManager.Instance.playerData.SetStageData(TableData.Instance.GetStage(501)!);
        // The callback may be null, and the check has to get through without one.
        MissionStageStoryManager.Instance.CheckStageMissionStory(null);
        Listen();
        Press(ePopupUi.Popup_MissionStageInfo, "I'll do it");
        Assert.Equal(eMissionStatus.Progress, Mission(30502).missionStatus);
        // No fish is caught here. Setting the state by hand stands for reaching the target.
        Mission(30502).missionStatus = eMissionStatus.Reward;
        MissionStageStoryManager.Instance.CheckStageMissionStory(null);
        Collect(30502);
        Listen();
        Assert.Contains(TableExtension.GetMissionTitle(30503), Texts(WaitFor<ViewController>(ePopupUi.Popup_MissionStageInfo)));
    }

    [Fact]
    public void A_paid_achievement_makes_way_for_its_next_step()
    {
        Clear(32111);
        MissionReward.Claim(32111, () => { });
        WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify);
        // Intersect keeps just these two steps of the list. The paid 32111 must be gone and 32112
        // there; if both stayed, the result would have two entries.
        Assert.Equal([32112], Missions.missionDataList.Select(mission => mission.missionIndex).Intersect([32111, 32112]));
    }

    [Fact]
    public void Who_puts_off_what_a_new_level_has_opened_goes_on_and_is_not_led_there_later()
    {
        CV_DataManager.Instance.unlockContentsType = (int)CV_Enum.eContentsUnlockCode.ItemTrade;
        int times = 0;
        MissionReward.GuideToNews(() => times++);
        Press(ePopupUi.Popup_ContentsOpenGuide, "Later");
        // Putting it off still calls the callback once, and the type goes back to 0, so that
        // nothing is left to lead the player to later.
        Assert.Equal((1, 0), (times, CV_DataManager.Instance.unlockContentsType));
    }

    [Fact]
    public void Who_takes_a_reward_after_midnight_is_sent_to_the_post_and_sees_the_missions_of_the_new_day()
    {
        Clear(30002);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission, new() { ["mission_type"] = eMissionType.Daily });
        WaitFor<ViewController>(ePopupUi.Popup_Mission);
        // The list stays open over the change of day and still offers the old reward, which the
        // server by then sends by mail.
        World.Clock.Advance(TimeSpan.FromDays(1));
        Press(ePopupUi.Popup_Mission, "Take it");
        var message = WaitFor<BasePopup>(ePopupUi.Popup);
        Assert.Equal("It's on its way. Have a look at your post.", message.Info);
        message.BtnOk();
        Assert.DoesNotContain("Take it", Texts(WaitFor<ViewController>(ePopupUi.Popup_Mission)));
    }

    [Fact]
    public void The_missions_of_the_day_pay_once_more_when_all_are_done()
    {
        // Missions below 30004 are complete and the others in progress, which makes three done.
        // The total leaves out the row that stands for the prize itself: with 11 rows the label
        // would read 3 / 10.
        Missions.UpdateMissions([.. TableData.Instance.MissionDaily.Select(row =>
            new Mission { type = 1, mission_idx = row.Index, state = row.Index < 30004 ? 3 : 1 })]);
        var popup = FlowNavigationHelper.PushPopup<Popup_Mission>(ePopupUi.Popup_Mission, new() { ["mission_type"] = 1, ["stage_index"] = 501 });
        Host.Run(1);
        Assert.Contains(
            $"3 / {TableData.Instance.MissionDaily.Count - 1}",
            popup.Object.GetComponentsInChildren<Label>(includeInactive: false).Select(label => label.Text));
        // While missions are still open, this button only shows what the prize will be.
        Press(popup, "The prize");
        Press(ePopupUi.Popup_DailyCompleteReward, "OK");

        // The states set above are known to the client only, so the server has to finish and pay
        // each mission, the first three included. The claim is a bare request that just updates
        // the list, so the reward notice awaited below can only come from the prize.
        foreach (var row in TableData.Instance.MissionDaily.Where(row => row.CompleteType == 0))
        {
            Clear(row.Index);
            var claim = MissionRewardService.Spawn();
            claim.Context.mission_idx = row.Index;
            var reply = claim.Request().OnSuccess(paid => Missions.SetMissionDataInfo(paid.mission));
            Assert.True(Host.RunUntil(() => reply.IsSuccess));
        }
        Press(popup, "OnBtnAllCompleteReward");
        WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify);
        Assert.Equal(eMissionStatus.Complete, Missions.GetMissionDataInfoForDailyAllCompleteReward()!.missionStatus);
    }
}
