using System.Collections;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Desktop;

/// <summary>Lets a new player cast by herself, without a window and as fast as the machine can, and says how it went.</summary>
sealed class AutoCasts : Component
{
    const float LongestCast = 600, LongestWay = 60;

    /// <summary>True when all casts went through and the server knows the player as the game does.</summary>
    public static bool Run(World world, int stage, int casts)
    {
        var host = new HeadlessHost(world);
        DirectPlay.Start(stage, isIntro: false);
        LW_InGame_Ui? page = null;
        if (!host.RunUntil(() => (page = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui))?.GetStatus() == Cast_ready, LongestWay)) return Stop("The play does not open.");

        var runner = new SceneObject(nameof(AutoCasts)).AddComponent<AutoCasts>();
        Do(runner.Provide(page!.tbStage, casts));
        CV_DataManager.Instance.SetAutoPlay(true);
        page.AutoPlayControlReelPress();
        int landed = 0;
        for (int cast = 1; cast <= casts; cast++)
        {
            double start = 0;
            int coins = GameIoc.PlayerViewModel.GetCoin();
            if (!host.RunUntil(() => page.GetStatus() == Fighting, LongestCast)) return Stop($"Cast {cast} stays at {page.GetStatus()}.");
            start = world.GameTime;
            if (!host.RunUntil(() => page.GetStatus() is Landing or Fail, LongestCast)) return Stop($"Cast {cast} stays at {page.GetStatus()}.");
            var (status, fish, seconds) = (page.GetStatus(), CV_DataManager.Instance.fishData.GetTbFish(), world.GameTime - start);
            if (!host.RunUntil(() => page.GetStatus() is Cast_ready or Cast_pinMove, LongestCast)) return Stop($"Nothing follows cast {cast}, which ended with {status}.");
            if (status == Landing) landed++;
            Console.WriteLine(FormattableString.Invariant($"{cast,4}  {fish.GetName(),-28}{(status == Landing ? "landed" : "lost"),-8}{seconds,5:0} s  {GameIoc.PlayerViewModel.GetCoin() - coins,+5:+0;-0;0} coins"));
        }
        Console.WriteLine($"{landed} of {casts} landed.");
        CV_DataManager.Instance.SetAutoPlay(false);
        string known = State();
        Do(runner.Refresh());
        return known == State() || Stop($"The game knows {known}, the server {State()}.");

        void Do(IEnumerator steps)
        {
            var routine = runner.StartRoutine(steps);
            host.RunUntil(() => routine.IsDone, LongestWay);
        }
    }

    static bool Stop(string reason)
    {
        var box = FlowNavigation.Instance.History.Select(entry => entry.uiEntity).OfType<BasePopup>().LastOrDefault();
        Console.Error.WriteLine(box == null ? reason : $"{reason} A box says: {box.Info}");
        return false;
    }

    static string State() => $"{GameIoc.PlayerViewModel.GetCoin()} coins, {GameIoc.PlayerViewModel.GetHook()} hooks, {CV_DataManager.Instance.playerData.GetTotalPlayerExp()} experience and {GameIoc.ViewModel.GetInstance<FishTankViewModel>().GetHaveFishList().Count} kept fishes";

    // The right to fish there, hooks, and room for every fish.
    IEnumerator Provide(tb_Stage stage, int casts)
    {
        var gifts = CheatService.Spawn();
        (gifts.Context.tier, gifts.Context.level) = (stage.TierMatch, TableData.Instance.GetTier(stage.TierMatch)?.UnlockLv ?? 1);
        (gifts.Context.hook, gifts.Context.max_fish) = (casts * Math.Max(1, stage.CostHook) + 1, casts + 1);
        yield return gifts.Request();
        yield return Refresh();
    }

    IEnumerator Refresh()
    {
        yield return LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply);
    }
}
