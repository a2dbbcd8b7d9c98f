using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed partial class MissionServerTests : ServerTest
{
    const int Wait = 0, Progress = 1, Reward = 2, Complete = 3;

    Mission Mission(int index) => _angler.Succeed(new MissionInfoService { Context = { mission_idx = index } }).mission;
    int Accept(int index) => _angler.Ask(new MissionAcceptService { Context = { mission_idx = index } }).code;
    MissionRewardService.ResponseContext Claim(int index) => _angler.Succeed(new MissionRewardService { Context = { mission_idx = index } });

    FishingSuccService.ResponseContext Land(int fish, int stage)
    {
        _angler.Succeed(new CheatBitingFishService { Context = { fish_index = fish, fish_size = 1500, stage_idx = stage } });
        var landed = _angler.Succeed(new FishingSuccService());
        _angler.Succeed(new CaughtFishSellService());
        return landed;
    }

    // Lands a fish, and returns what the server's answer says of missions: number, count and state.
    List<(int, int, int)> Catch(int fish = 1) =>
        [.. Land(fish, 501).perform_missions!.Select(mission => (mission.mission_idx, mission.count, mission.state)).Order()];

    [Fact]
    public void Missions_of_a_water_follow_each_other()
    {
        Restart(developer: true);
        Assert.Equal(ResultCode.NotAllowed, Accept(102));
        // The mission isn't accepted yet, so nothing counts for it.
        Assert.DoesNotContain(Catch(), mission => mission.Item1 == 101);
        Assert.Equal(ResultCode.Success, Accept(101));
        Catch();
        // Whoever gives up and comes back goes on from there. What is caught in between doesn't count.
        Assert.Equal(Wait, _angler.Succeed(new MissionGiveupService { Context = { mission_idx = 101 } }).mission.state);
        Catch();
        Assert.Equal((1, ResultCode.Success), (Mission(101).count, Accept(101)));
        Assert.Contains((101, 2, Reward), Catch());
        Assert.Equal(ResultCode.NotAllowed, Accept(102));
        int coins = Lobby().player.coin;
        var paid = Claim(101);
        Assert.Equal(
            (coins + 100, 100, 3, Complete),
            (paid.player.coin, paid.reward_currencies.coin, paid.reward_currencies.pearl, Mission(101).state));
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new MissionRewardService { Context = { mission_idx = 101 } }).code);

        Assert.Equal(ResultCode.Success, Accept(102));
        Assert.Equal(Wait, _angler.Succeed(new MissionGiveupService { Context = { mission_idx = 102 } }).mission.state);
        Assert.Equal(ResultCode.Success, Accept(102));
        Assert.DoesNotContain(Catch(fish: 1), mission => mission.Item1 == 102);                     // this fish is too common for the mission
        Assert.Contains((102, 1, Reward), Catch(fish: 2));

        // Another mission looks for a thing that some of the catches bring.
        Accept(105);
        for (int i = 0; i < 20; i++) Catch();
        Assert.InRange(Mission(105).count, 1, 19);
    }

    // Now and then somebody calls out to the boat with a sudden mission.
    [Fact]
    public void Nobody_calls_out_while_a_mission_waits_to_be_paid_nor_again_on_the_same_day()
    {
        const int errand = 103, call = 401;
        int? Call(int fish = 1) => Land(fish, 503).sudden_mission?.mission_idx;
        Restart(developer: true);
        Accept(errand);
        Assert.Equal([null, null], new[] { Call(fish: 5), Call() });
        Claim(errand);
        Assert.Equal(call, Call());
        Accept(call);
        Assert.Null(Call());
        Assert.Equal(2, Claim(call).reward_supply_boxes.Single().count);
        Assert.Equal([null, null], new[] { Call(), Call() });
        _clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(call, Call());
        // The player doesn't accept the mission this time, so it may be offered again.
        Assert.Equal([null, call], new[] { Call(), Call() });
    }

    // Mission 104 is finished by selling a rare fish, which the player does only after the landing. Fish 5 is rare, fish 1 is not.
    [Theory, InlineData(5, null), InlineData(1, 401)]
    public void Nobody_calls_out_with_a_fish_that_can_still_finish_a_mission(int fish, int? call)
    {
        const int errand = 104;
        Restart(developer: true);
        Accept(errand);
        Assert.Equal((call, call == null ? Reward : Progress), (Land(fish, 503).sudden_mission?.mission_idx, Mission(errand).state));
    }

    [Fact]
    public void Nobody_calls_out_before_the_middle_story_of_a_mission()
    {
        Restart(developer: true);
        Accept(106);
        // The first catch brings the story, which the client tells before the second one.
        Assert.Equal([null, 401], new[] { Land(fish: 1, 503), Land(fish: 1, 503) }.Select(landed => landed.sudden_mission?.mission_idx));
    }

    [Fact]
    public void An_achievement_goes_on_from_the_count_of_the_one_before()
    {
        Restart(developer: true);
        Catch();
        Assert.Contains((301, 2, Reward), Catch(fish: 2));
        // A finished mission is announced once only, though it still counts.
        Assert.DoesNotContain(Catch(), mission => mission.Item1 == 301);
        var next = Claim(301).next_mission;
        Assert.Equal((302, 3, Reward), (next.mission_idx, next.count, next.state));
        Assert.Null(Claim(302).next_mission);
        Assert.Equal((302, Complete), (Mission(302).mission_idx, Mission(302).state));
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new MissionInfoService { Context = { mission_idx = 301 } }).code);
        // One boss and no predator was caught, and one partner is on board already.
        Assert.Equal((1, 0, 1), (Mission(306).count, Mission(318).count, Mission(303).count));
        Assert.Equal(2, Mission(305).count);                                                        // two of the fish that this mission asks for
        Assert.Equal((17, 2), (Lobby().player.grade_exp, Lobby().player.grade));                    // 4 for a fish, 5 more for a boss
        Assert.Equal(0, Mission(311).count);                                                        // the level of a partner who isn't aboard
        Assert.Equal(0, Mission(304).count);
        _angler.Succeed(new ExtendBagService());
        Assert.Equal(100, Mission(304).count);                                                      // 100 coins were spent
        _angler.Succeed(new UserConstentsTutoralService { Context = { contents_type = (int)eContentsTutorialType.MasterCup } });
        Assert.Equal(1, Mission(309).count);
    }

    [Fact]
    public void A_legend_bites_only_after_its_story_and_then_more_often_than_the_others()
    {
        ILookup<int, int> Biting() => Enumerable.Range(0, 60).Select(_ =>
        {
            _angler.Succeed(new CheatService { Context = { hook = 9 } });
            var bite = _angler.Succeed(new BitingFishService { Context = { ig_type = 1, stage_idx = 503 } });
            Assert.Equal(9 - 2, bite.player.hook);                                                  // the price of a cast in this water
            _angler.Succeed(new FishingFailService());
            return bite.biteFish.bite_fish.fish_idx;
        }).ToLookup(fish => fish);
        Restart(developer: true);
        Assert.Equal(60, Biting()[1].Count());
        Assert.Equal(ResultCode.Success, Accept(103));
        Assert.InRange(Biting()[5].Count(), 38, 52);                                                // both fish have the same rate in the tables
        Assert.Equal(120, Mission(319).count);                                                      // which counts the casts in this water
    }

    [Fact]
    public void Each_day_has_its_own_missions()
    {
        Restart(developer: true);
        Assert.Contains((201, 1, Reward), Catch());
        Assert.Equal(1, _angler.Badge(WireHeader.NTF_MS));
        Assert.Equal(Progress, Mission(202).state);
        Assert.Contains(Claim(201).perform_missions!, mission => mission is { mission_idx: 202, state: Reward });
        _clock.Advance(TimeSpan.FromHours(12));
        Assert.Equal((Progress, 0, Progress), (Mission(201).state, Mission(201).count, Mission(202).state));
        // Rewards that were earned but not fetched come by mail.
        Assert.Equal([(6001, 3, 1), (6201, 7, 1)], Lobby().gifts.TakeLast(2).Select(gift => (gift.item_idx, gift.item_count, gift.sender_idx)));
        // That brings the reward for all missions of the day, too.
        Catch();
        _clock.Advance(TimeSpan.FromDays(1));
        var lobby = Lobby();
        Assert.Equal((2 + 4, 0), (lobby.gifts.Count(gift => gift.title_code == MailTitle.LeftBehind), lobby.perform_missions!.Count));
    }

    [Fact]
    public void Coins_are_earned_by_fishing_and_not_by_opening_the_post()
    {
        Restart(developer: true);
        _angler.Succeed(new AttendanceRewardService());
        Assert.True(_angler.Succeed(new GiftReceiveAllItemsService()).recv_currencies.coin > 0);
        Assert.Equal(0, Mission(307).count);
        Catch();
        Assert.Equal(50, Mission(307).count);
    }

    // The server has to count whatever a mission asks for. Otherwise nobody could ever finish that mission.
    [Fact]
    public void Whatever_a_mission_asks_for_is_counted_somewhere()
    {
        var tables = TableReader.ReadFolder(ContentFolder.Tables);
        string code = string.Concat(Directory.EnumerateFiles(ServerFolder(), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));
        HashSet<MissionActionType> told = [.. Told().Matches(code).SelectMany(match => match.Groups[1].Captures.Concat(match.Groups[2].Captures))
            .Select(name => Enum.Parse<MissionActionType>(name.Value))];
        var asked = tables.MissionGroup
            .Select(group => (MissionActionType)group.ActionIndex)
            .Concat(tables.UserGradeExpList.Select(row => Enum.Parse<MissionActionType>(row.Action)));
        Faults.None(asked.Select(action => MissionRules.DeedOf(action).Deed).Except(told).Select(deed => $"No endpoint tells of {deed}"));
    }

    static string ServerFolder([CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "../../src/Server");

    // Finds the names of deeds in the server's code: in a call that counts one, or in the switch that reads one from the player's state.
    [GeneratedRegex(@"(?:Did|Earned)\((?:MissionActionType\.)?(\w+None)|^        (?:(\w+None)(?: or )?)+ =>", RegexOptions.Multiline)]
    private static partial Regex Told();
}
