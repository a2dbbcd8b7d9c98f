using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Helps to tune the fight: made-up players fight the fishes of all waters in the real game, without a window, and a table tells how they did.
/// </summary>
public sealed class FightTrials
{
    sealed record Outcome(bool IsCaught, float Seconds);

    // A made-up player. The functions choose the tension at which the player lets go of the reel, and the one at which the player reels again.
    // Reaction is in seconds, and a lapse is a moment in which the player doesn't look.
    sealed record Angler(string Name, Func<Random, float> LetsGoAt, Func<Random, float> ReelsAt, float Reaction, float LapsesASecond);

    static readonly Angler[] Anglers =
    [
        new("beginner", random => Around(random, 0.78f, 0.12f), random => Around(random, 0.35f, 0.12f), 0.3f, 0.06f),
        new("skilled", random => Around(random, 0.865f, 0.02f), random => Around(random, 0.5f, 0.05f), 0.05f, 0),
        new("keeps it full", _ => 1, _ => 1, 0.15f, 0),
        new("always holds", _ => float.MaxValue, _ => float.MaxValue, 0, 0),
        new("never presses", _ => 0, _ => -1, 0, 0),
    ];

    static float Around(Random random, float middle, float spread) => middle + spread * (random.NextSingle() + random.NextSingle() - 1) * 2;

    readonly World _world;
    readonly HeadlessHost _host;
    readonly Random _random = new(1);

    public FightTrials(World world)
    {
        _world = world;
        _host = new(world);
    }

    public LW_InGame_Ui Page => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)!;

    /// <summary>Writes a line for each water, or for each fish of the one that is given. Returns false when there is no such water.</summary>
    public bool Run(int fightsPerFish, int? water, Action<string> write)
    {
        LoadTables();
        var stages = TableData.Instance.Stage.Where(stage => stage.UpdateType == 0 && (water == null || stage.Index == water)).ToList();
        if (stages.Count == 0) return false;
        write($"{"",-28}{string.Join("", Anglers.Select(angler => $"{angler.Name,-22}"))}");
        foreach (var stage in stages)
        {
            Open(stage);
            if (water == null) WriteLine($"{stage.Index} {stage.StageName}", stage.FishIndex);
            else foreach (int fish in stage.FishIndex) WriteLine($"{fish} {TableData.Instance.GetFish(fish)!.GetName()}", [fish]);
        }
        return true;

        void WriteLine(string name, IEnumerable<int> fishes) =>
            write($"{name,-28}{string.Join("", Anglers.Select(angler => $"{Result(FightAll(fishes, angler)),-22}"))}");

        List<Outcome> FightAll(IEnumerable<int> fishes, Angler angler) =>
            [.. fishes.SelectMany(fish => Enumerable.Range(0, fightsPerFish).Select(_ => Play(fish, angler)))];
    }

    // How many of the fishes were caught, and how long that took: the middle of all times, and their range without the extremes.
    static string Result(List<Outcome> fights)
    {
        var caught = fights.Where(fight => fight.IsCaught).Select(fight => fight.Seconds).Order().ToList();
        string share = $"{caught.Count * 100 / fights.Count,3} %";
        if (caught.Count == 0) return share;
        float quick = caught[caught.Count / 10], middle = caught[caught.Count / 2], slow = caught[caught.Count * 9 / 10];
        return $"{share} {middle,4:0} s ({quick:0}-{slow:0})";
    }

    public void LoadTables() => _host.RunUntil(() => TableData.LoadAsync().IsCompleted);

    public void Open(tb_Stage stage)
    {
        EquipFor(stage);
        DirectPlay.Start(stage.Index, isIntro: false, logsIn: false);
        if (!_host.RunUntil(IsReady)) throw new TimeoutException($"Stage {stage.Index} did not open");

        bool IsReady() => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui) is { } page
            && page.tbStage?.Index == stage.Index && page.nowStatus == eInGameStatus.Cast_ready;
    }

    // Equips the player as somebody who has just reached the water: at its tier's level, with the gear of the tier before, and with the partners who
    // join as a reward for missions in the waters before.
    static void EquipFor(tb_Stage stage)
    {
        var tier = TableData.Instance.GetTier(stage.TierMatch)!;
        int level = Math.Max(1, tier.UnlockLv);
        CV_DataManager.Instance.playerData.SetPlayerLevel(level);
        int first = tb_Partner.Objects[0].Index;
        var joined = TableData.Instance.MissionStage.Where(mission => mission.StageIndex < stage.Index)
            .SelectMany(mission => mission.RewardIndex)
            .Select(TableData.Instance.GetPartnerItem)
            .Where(item => item?.ItemType == PartnerItemType.PartnerUnlock)
            .Select(ticket => ticket!.PartnerMatch);
        GameIoc.PartnerViewModel.UpdatePartnerList([.. joined.Prepend(first).Select(partner => new Partner
        {
            partner_idx = partner,
            level = Math.Min((level + 1) / 2, tb_PartnerStatus.Manager.GetMaxLevel(partner)),
            selected = partner == first,
        })]);
        var bag = GameIoc.InventoryViewModel;
        bag.ClearItem();
        foreach (var kind in TableData.Instance.Item
            .Where(item => ItemRules.IsGear(item.ItemType) && item.TierMatch < tier.Index)
            .GroupBy(item => item.ItemType))
            bag.AddItem(new()
            {
                idx = kind.Last().Index, item_idx = kind.Last().Index, item_type = kind.Key, count = 1, durability = 100, is_equip = true,
            }, 0);
    }

    /// <summary>Makes that fish bite, and lets the game run until the fight begins.</summary>
    public void Hook(int fishIndex)
    {
        var page = Page;
        var fishData = CV_DataManager.Instance.fishData;
        page.Init(eInGameStatus.Cast_ready);
        var fish = TableData.Instance.GetFish(fishIndex)!;
        fishData.serverBait_FishIndex = fishIndex;
        fishData.serverBitingFishIndex = fishIndex;
        fishData.serverBitingFishSize = (fish.MinLength + fish.MaxLength) / 2f;
        page.rod.lure.castingDistance = CV_Util.RandomRange(50f, 60f);
        page.SetStatus(eInGameStatus.Bite_action);
        _host.RunUntil(() => page.nowStatus == eInGameStatus.Fighting);
    }

    Outcome Play(int fishIndex, Angler angler)
    {
        Hook(fishIndex);
        var page = Page;
        var reel = _world.Input.Reel;
        double start = Time.Now;
        double nextDecision = 0;                                     // in game time
        float turningPoint = angler.ReelsAt(_random);                // the tension at which the player acts next
        while (page.nowStatus == eInGameStatus.Fighting && Time.Now - start < 300)
        {
            float tension = page.tensionBar.FillAmount;
            // Players without a reaction time always do the same, and don't look at the tension.
            bool rises = angler.Reaction > 0 ? page.tensionBar.IsRising : reel.Held;
            if (Time.Now >= nextDecision && (rises ? tension >= turningPoint : tension <= turningPoint))
            {
                // The tension that the player acts on is a moment old.
                nextDecision = Time.Now + angler.Reaction;
                Pass(angler.Reaction * _random.NextSingle());
                if (reel.Held) reel.Release();
                else reel.Press();
                turningPoint = rises ? angler.ReelsAt(_random) : angler.LetsGoAt(_random);
            }
            // Now and then the player looks away for a moment.
            if (_random.NextSingle() < angler.LapsesASecond * Time.Step) Pass(0.5f + _random.NextSingle());
            _host.Step();
        }
        var result = new Outcome(page.nowStatus == eInGameStatus.Fish_catch, (float)(Time.Now - start));
        reel.Release();
        _host.Step();
        return result;

        void Pass(float seconds) => _host.RunUntil(() => page.nowStatus != eInGameStatus.Fighting, seconds);
    }
}
