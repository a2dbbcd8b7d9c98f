using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.eInGameStatus;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public sealed class CupPlayTests : LobbyTest
{
    // A fight for the most damage lasts its time, whatever the player does.
    [Theory, InlineData(eMasterCupType.QKX), InlineData(eMasterCupType.TIME_ATTACK)]
    public void A_cup_counts_the_damage_or_the_time_of_a_fight(eMasterCupType kind)
    {
        for (int hours = 0; hours < 24 && RunningCup() != kind; hours++) World.Clock.Advance(TimeSpan.FromHours(1));
        Grant(new() { Context = { level = 12, hook = 100 } });
        FlowNavigationHelper.PushPage(ePageUi.MasterCup_Ui);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.MasterCup_Ui)));
        Host.Run(1);
        var cup = GameIoc.MasterCupViewModel.GetNowMasterCupDesc()!;
        Assert.Equal(kind, cup.MasterCupType);
        Press(World.FindComponent<MasterCupViewController>()!, "Enter");
        WaitFor(Cast_ready);
        Host.Run(1);

        // After a lost fish the list of places is up to date before the next cast.
        var places = GameIoc.MasterCupViewModel.masterCupRankingForInGame;
        Page.OnBtnStartFishing();
        Page.castBar.StopMovePin();
        WaitFor(Fighting);
        Page.SetStatus(Fish_escape);
        Press(ePopupUi.Popup, "BtnOk");
        WaitFor(Cast_ready);
        Assert.NotSame(places, GameIoc.MasterCupViewModel.masterCupRankingForInGame);

        // The fish goes back into the water, so full tanks don't matter.
        for (int i = 1; i <= 4; i++)
            GameIoc.FishTankViewModel.AddHaveFish(new() { idx = i, aquarium_idx = TableData.Instance.FishTank.Objects[0].Index, fish_idx = 50101 });
        int hooks = GameIoc.PlayerViewModel.GetHook();
        Page.OnBtnStartFishing();
        Page.castBar.StopMovePin();
        WaitFor(Fighting);
        Assert.Equal(CastNeeds.HookCost, hooks - GameIoc.PlayerViewModel.GetHook());

        // Nobody can stop the clock with a pause, even after the partner's skill, nor by minimising the window.
        var begin = World.Clock.GetUtcNow();
        Page.SetFightingEvent(eFightingEvent.RunAway_end);
        Assert.Empty(Page.Buttons()["OnBtnPause"]);
        World.SetPaused(true);
        World.Clock.Advance(TimeSpan.FromSeconds(5));
        World.SetPaused(false);
        Assert.True(Host.RunUntil(() =>
        {
            (Page.tensionBar.nowTensionValue, Page.fish!.nowDistance) = (500, 50);       // or it might take all of the line
            Page.fish.TakeDamage(20);
            return Page.fish.IsDie();
        }, 100));
        if (kind == eMasterCupType.QKX)
            Assert.Equal(TableData.Instance.GetMastercup(cup.MasterCups.MasterCupIndex)!.LimitTime, Seconds(), 0.1);
        Page.reel.Hold();
        WaitFor(Fish_catch);
        double expected = kind == eMasterCupType.QKX ? (int)Page.totalFishDamage : Seconds() * 1000;
        WaitFor(Landing);
        Host.Run(2);
        var ranking = new MastercupRankingInfoService { Context = { mts_idx = cup.Idx } }.Request();
        Assert.True(Host.RunUntil(() => !ranking.KeepWaiting));
        Assert.Equal(expected, ranking.GetResponseContext()!.player_rank.score, 100.0);

        // That the cup is over is only told before a cast, and never interrupts a play.
        World.Clock.Advance(cup.EndDate - CV_Util.GetNowDateTime());
        Host.Run(2);
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup));

        double Seconds() => (World.Clock.GetUtcNow() - begin).TotalSeconds;
    }

    eMasterCupType? RunningCup()
    {
        var schedule = GameIoc.MasterCupViewModel.RequestMasterCupInfo();
        Assert.True(Host.RunUntil(() => schedule.IsSuccess));
        return GameIoc.MasterCupViewModel.GetNowMasterCupDesc()?.MasterCupType;
    }

    static LW_InGame_Ui Page => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)!;

    void WaitFor(eInGameStatus status) => Assert.True(
        Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.InGame_Ui) && Page.nowStatus == status, 60),
        $"{status} does not come.");
}
