using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// What the player sees of his missions, with the real server.
public sealed class MissionTests : LobbyTest
{
    static MissionData Missions => CV_DataManager.Instance.missionData;
    static MissionDataInfo Mission(int index) => Missions.missionDataList.Find(mission => mission.missionIndex == index)!;

    static void Press(ViewController view, string text) => view.Object.GetComponentsInChildren<Button>(includeInactive: false)
        .First(button => button.Object.GetComponentsInChildren<Label>(includeInactive: false).Any(label => label.Text == text)).Tap();

    void Listen()
    {
        WaitFor<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory);
        for (int taps = 0; FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageStory); taps++)
        {
            Assert.True(taps < 20, "The story doesn't end.");
            FlowNavigationHelper.BackKey();
            Host.Run(0.3f);
        }
    }

    // Told, accepted, done, told, paid: and then the next one.
    [Fact]
    public void One_mission_of_a_water_leads_to_the_next()
    {
        CV_DataManager.Instance.playerData.SetStageData(TableData.Instance.GetStage(501)!);
        int times = 0;
        MissionStageStoryManager.Instance.CheckStageMissionStory(() => times++);
        Listen();
        Press(WaitFor<ViewController>(ePopupUi.Popup_MissionStageInfo), "I'll do it");
        Host.Run(1);
        Assert.Equal((eMissionStatus.Progress, 1, false), (Mission(30501).missionStatus, times, FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageInfo)));

        for (int i = 0; i < 3; i++) CatchFish();
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission, new() { ["mission_type"] = 0 });
        var missions = WaitFor<Popup_Mission>(ePopupUi.Popup_Mission);
        Press(missions, "Take it");
        Listen();
        int coins = GameIoc.PlayerViewModel.GetCoin();
        Press(WaitFor<ViewController>(ePopupUi.Popup_MissionStageInfo), "Take it");
        Press(WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify), "OK");
        Assert.Equal((coins + 300, eMissionStatus.Complete), (GameIoc.PlayerViewModel.GetCoin(), Mission(30501).missionStatus));
        Listen();
        Assert.Contains("Open for Business", WaitFor<ViewController>(ePopupUi.Popup_MissionStageInfo).Object.GetComponentsInChildren<Label>().Select(label => label.Text));
    }

    [Fact]
    public void One_tap_takes_all_that_waits_on_a_page_and_a_tap_anywhere_goes_on()
    {
        int[] done = [.. TableData.Instance.MissionDaily.Where(row => row.CompleteType == 0).Take(4).Select(row => row.Index)];
        foreach (int mission in done) Clear(mission);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission, new() { ["mission_type"] = (int)eMissionType.Daily });
        var missions = WaitFor<Popup_Mission>(ePopupUi.Popup_Mission);
        int coins = GameIoc.PlayerViewModel.GetCoin(), promised = done.Select(Mission).Sum(mission => mission.rewardIndex.Zip(mission.rewardCount).Where(reward => reward.First == 6101).Sum(reward => reward.Second));
        Press(missions, "Take it");
        var told = WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify);
        Assert.Equal(coins + promised, GameIoc.PlayerViewModel.GetCoin());
        Assert.All(done, mission => Assert.Equal(eMissionStatus.Complete, Mission(mission).missionStatus));
        World.Input.MoveTo(new(40, 1200));
        World.Input.Finger.Press();
        Host.Run(0.1f);
        World.Input.Finger.Release();
        Host.Run(0.5f);
        Assert.False(told.IsVisible);
    }

    // One fish may end both. No other one is needed between the two, nor before what follows.
    [Fact]
    public void The_waters_own_mission_is_told_and_paid_before_a_sudden_one()
    {
        CV_DataManager.Instance.playerData.SetStageData(TableData.Instance.GetStage(501)!);
        Mission? sudden = null;
        for (int fishes = 0; sudden == null; fishes++)
        {
            Assert.True(fishes < 100, "Nobody calls out.");
            sudden = CatchFish().sudden_mission;
        }
        Missions.SetMissionDataInfo(sudden, 501);
        foreach (int mission in new[] { 30501, sudden.mission_idx }) Clear(mission);

        int times = 0;
        MissionStageStoryManager.Instance.CheckStageMissionStory(() => times++);
        foreach (int mission in new[] { 30501, sudden.mission_idx })
        {
            Listen();
            var info = WaitFor<ViewController>(ePopupUi.Popup_MissionStageInfo);
            Assert.Contains(TableExtension.GetMissionTitle(mission), info.Object.GetComponentsInChildren<Label>().Select(label => label.Text));
            Press(info, "Take it");
            Press(WaitFor<ViewController>(ePopupUi.Popup_MissionRewardReceiveNotify), "OK");
        }
        Listen();
        Press(WaitFor<ViewController>(ePopupUi.Popup_MissionStageInfo), "I'll do it");
        Host.Run(1);
        Assert.Equal((eMissionStatus.Progress, 1), (Mission(30502).missionStatus, times));
    }

    void Clear(int mission)
    {
        var clear = CheatMissionClearService.Spawn();
        clear.Context.mission_idx = mission;
        var reply = clear.Request().OnSuccess(cleared => Missions.SetMissionDataInfo(cleared.mission));
        Assert.True(Host.RunUntil(() => reply.IsSuccess));
    }

    FishingSuccService.ResponseContext CatchFish()
    {
        FishingSuccService.ResponseContext landing = null!;
        var bite = CheatBitingFishService.Spawn();
        (bite.Context.fish_index, bite.Context.fish_size, bite.Context.stage_idx) = (50101, 1000, 501);
        foreach (var request in new Func<WaitForResponse>[] { () => bite.Request(), () => FishingSuccService.Spawn().Request().OnSuccess(landed => landing = landed),
            () => CaughtFishSellService.Spawn().Request().OnSuccess(sold => GameIoc.PlayerViewModel.UpdatePlayer(sold.player)) })
        {
            var reply = request();
            Assert.True(Host.RunUntil(() => reply.IsSuccess));
        }
        return landing;
    }

    [Fact]
    public void Finished_missions_are_announced_in_turn_and_a_late_one_waits()
    {
        var banner = CV_UiManager.Instance.notifyCompleteMissionObj;
        var told = new List<string>();
        Missions.SetNotifyCompleteMissionList([new() { type = 1, mission_idx = 30001, state = 2 }, new() { type = 1, mission_idx = 30002, state = 1 },
            new() { type = 2, mission_idx = 32111, state = 2 }]);
        Host.Run(0.5f);
        Missions.SetNotifyCompleteMissionList([new() { type = 1, mission_idx = 30003, state = 2 }]);
        Assert.True(Host.RunUntil(() =>
        {
            var text = banner.Object.GetComponentsInChildren<Label>().Last().Text;
            if (banner.Active && told.LastOrDefault() != text) told.Add(text);
            return !banner.Active;
        }, 10));
        Assert.Equal(["Go fishing (3)", "Catch fish (10)", "Sell fish (3)"], told);
    }

    [Fact]
    public void What_a_reply_says_of_a_known_mission_counts()
    {
        Missions.UpdateMissions([new() { type = 0, mission_idx = 30501, state = 1 }]);
        Missions.SetNotifyCompleteMissionList([new() { type = 0, mission_idx = 30501, state = 1, count = 2 }]);
        Assert.Equal((2, eMissionStatus.Progress), (Mission(30501).nowCount, Mission(30501).missionStatus));
        Missions.SetNotifyCompleteMissionList([new() { type = 0, mission_idx = 30501, state = 2, count = 3 }]);
        Assert.Equal((3, eMissionStatus.Reward), (Mission(30501).nowCount, Mission(30501).missionStatus));
    }

    [Fact]
    public void The_missions_of_the_day_pay_once_more_when_all_are_done()
    {
        Missions.UpdateMissions([.. TableData.Instance.MissionDaily.Select(row => new Mission { type = 1, mission_idx = row.Index, state = row.Index < 30004 ? 3 : 1 })]);
        var popup = FlowNavigationHelper.PushPopup<Popup_Mission>(ePopupUi.Popup_Mission, new() { ["mission_type"] = 1, ["stage_index"] = 501 });
        Host.Run(1);
        Assert.Contains("3 / 10", popup.Object.GetComponentsInChildren<Label>(includeInactive: false).Select(label => label.Text));
        Press(popup, "The prize");
        WaitFor<Popup_DailyCompleteReward>(ePopupUi.Popup_DailyCompleteReward);
    }

    [Theory]
    [InlineData(1, "Catch the Grandfather Cod")]
    [InlineData(3, "Catch the Grandfather Cod (3)")]
    public void A_mission_tells_how_often_unless_it_is_once(int count, string name) =>
        Assert.Equal(name, new MissionDataInfo { actionIndex = 42, attr1_value = 50206, target_count = count }.GetName());
}
