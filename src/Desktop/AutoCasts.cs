using System.Collections;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Desktop;

/// <summary>Lets the game cast by itself for a new player, without a window and as fast as possible. Prints a line for each cast.</summary>
sealed class AutoCasts : Component
{
    const float LongestCast = 600, LongestWay = 60;                  // seconds of the game; LongestWay is for opening the play, and for requests

    /// <summary>True when all casts came to an end, and the server has the same coins, fishes and records as the game.</summary>
    public static bool Run(World world, int stage, int casts)
    {
        var host = new HeadlessHost(world);
        DirectPlay.Start(stage, isIntro: false);
        LW_InGame_Ui? page = null;
        if (!host.RunUntil(
            () => (page = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui))?.nowStatus == Cast_ready, LongestWay))
            return Stop("The play does not open.");

        var runner = new SceneObject(nameof(AutoCasts)).AddComponent<AutoCasts>();
        Do(Provide(page!.tbStage, casts));
        CV_DataManager.Instance.SetAutoPlay(true);
        page.autoPlayer.Follow();
        int landed = 0;
        var records = new Dictionary<int, int>();
        for (int cast = 1; cast <= casts; cast++)
        {
            if (!host.RunUntil(() => page.nowStatus == Fighting, LongestCast))
                return Stop($"Cast {cast} stays at {page.nowStatus}.");
            double start = world.GameTime;
            if (!host.RunUntil(() => page.nowStatus is Landing or Fail, LongestCast))
                return Stop($"Cast {cast} stays at {page.nowStatus}.");
            var status = page.nowStatus;
            var fishData = CV_DataManager.Instance.fishData;
            double seconds = world.GameTime - start;
            var fish = fishData.tbFish;
            int length = (int)fishData.serverBitingFishSize;
            if (!host.RunUntil(() => page.nowStatus is Cast_ready or Cast_pinMove, LongestCast))
                return Stop($"Nothing follows cast {cast}, which ended with {status}.");
            Console.WriteLine(FormattableString.Invariant(
                $"{cast,4}  {fish.GetName(),-28}{length / 100f,8:0.0} cm  {(status == Landing ? "landed" : "lost")} after {seconds:0} s"));
            if (status != Landing) continue;
            landed++;
            records[fish.Index] = Math.Max(length, records.GetValueOrDefault(fish.Index));
        }
        Console.WriteLine($"{landed} of {casts} landed.");
        CV_DataManager.Instance.SetAutoPlay(false);
        string known = State();
        Do(Refresh());
        if (known != State()) return Stop($"The game knows {known}, the server {State()}.");
        var kept = CV_DataManager.Instance.playerData.GetStageFishRecord(stage)!
            .ToDictionary(record => record.fish_idx, record => record.player_max_length);
        return records.All(record => kept.GetValueOrDefault(record.Key) == record.Value) || Stop("The server has other records.");

        void Do(IEnumerator steps)
        {
            var routine = runner.StartRoutine(steps);
            host.RunUntil(() => routine.IsDone, LongestWay);
        }
    }

    /// <summary>Prints why a play goes no further, with the text of the message box that is open. Always false.</summary>
    public static bool Stop(string reason)
    {
        var box = FlowNavigation.Instance.History.Select(entry => entry.uiEntity).OfType<BasePopup>().LastOrDefault();
        Console.Error.WriteLine(box == null ? reason : $"{reason} A box says: {box.Info}");
        return false;
    }

    static string State() =>
        $"{GameIoc.PlayerViewModel.GetCoin()} coins, {GameIoc.PlayerViewModel.GetHook()} hooks, "
        + $"{CV_DataManager.Instance.playerData.GetTotalPlayerExp()} experience "
        + $"and {GameIoc.FishTankViewModel.GetHaveFishList().Count} kept fishes";

    /// <summary>Gives the player what the casts need: the tier and level for these waters, hooks, and room for every fish.</summary>
    public static IEnumerator Provide(tb_Stage stage, int casts)
    {
        var gifts = CheatService.Spawn();
        gifts.Context.tier = stage.TierMatch;
        gifts.Context.level = TableData.Instance.GetTier(stage.TierMatch)?.UnlockLv ?? 1;
        gifts.Context.hook = casts * Math.Max(1, stage.CostHook) + 1;
        gifts.Context.max_fish = casts + 1;
        gifts.Context.grade = gifts.Context.coin = gifts.Context.coral = gifts.Context.pearl = gifts.Context.material = 0;
        yield return gifts.Request();
        yield return Refresh();
    }

    static IEnumerator Refresh()
    {
        yield return LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply);
        yield return StageSelectService.Spawn().Request().OnSuccess(CV_DataManager.Instance.playerData.UpdateStageExtra);
    }
}
