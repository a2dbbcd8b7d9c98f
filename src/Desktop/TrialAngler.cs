using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Desktop;

/// <summary>A made-up player with a server of their own. The hours pass in a moment, because this class moves the server's clock.</summary>
sealed partial class TrialAngler : IDisposable
{
    const int SecondsUntilBite = 15, SecondsAfterFight = 12, SessionsApartHours = 3;

    readonly Habit _habit;
    readonly TableSet _tables;
    readonly GameClock _clock = new(new(2027, 3, 1, 8, 0, 0, TimeSpan.Zero));
    readonly Random _random = new(1);
    readonly string _folder = Directory.CreateTempSubdirectory("brinecast").FullName;
    readonly GameServer _server;
    readonly Caller _caller;
    readonly HashSet<int> _caught = [];
    LobbyService.ResponseContext _home;                              // all that the player owns, as Look has seen it last
    List<Partner> _partners = [];
    tb_Stage _water;                                                 // where the player fishes
    Dictionary<int, int> _income = [], _incomeOfDay = [];            // by currency: today's, and that of the day before
    int _casts, _day;

    public TrialAngler(Habit habit, TableSet tables)
    {
        _habit = habit;
        _tables = tables;
        _server = GameServer.Start(new() { DataFile = Path.Combine(_folder, "trial.db"), Tables = tables, Clock = _clock, Seed = 1 });
        _caller = new(_server);
        for (int lesson = 0; lesson <= tables.GetTutorialRewardCount(); lesson++)
            _caller.Ask(new UserTutorialStepUpService { Context = { step_idx = lesson } });
        _home = _caller.Ask(new LobbyService());
        _water = ChooseWater();
    }

    /// <summary>The day on which each water was first fished in.</summary>
    public Dictionary<string, int> NewWaters { get; } = [];

    /// <summary>The player's ranks in the last seasons and in the one that runs. A season is a month.</summary>
    public IEnumerable<Ranking> Seasons => _caller.Ask(new RankingSeasonInfoService()).seasons
        .Select(season => _caller.Ask(new RankingSeasonInfoService { Context = { season_idx = season.idx } }).player_rank);

    Player Purse => _home.player;
    bool IsWise => _habit.Spending != Spending.Reckless;

    // Asks the server what the player owns, and counts what was earned since the last time.
    void Look()
    {
        var before = Currencies.Select(Owned).ToList();
        _home = _caller.Ask(new LobbyService());
        foreach (var (currency, owned) in Currencies.Zip(before))
            _income[currency] = _income.GetValueOrDefault(currency) + Math.Max(0, Owned(currency) - owned);
    }

    /// <summary>Moves the clock to eight o'clock on the next morning.</summary>
    public void Sleep()
    {
        var now = _clock.GetUtcNow();
        _clock.Advance(now.Date.AddDays(1).AddHours(8) - now.DateTime);
        _incomeOfDay = _income;
        _income = [];
        _day++;
    }

    /// <summary>Plays one session. It ends early when the player has no hooks left.</summary>
    public void Play(TimeSpan time)
    {
        var end = _clock.GetUtcNow() + time;
        Collect();
        if (time > TimeSpan.Zero) EnterCup();
        do Spend();
        while (_clock.GetUtcNow() < end && Cast());
        SendPartners();
        _clock.Advance(TimeSpan.FromHours(SessionsApartHours));
    }

    // ---- fishing ----

    // One cast, and the fight with the fish that bites. False when the player has no hooks and can't buy any.
    bool Cast()
    {
        _water = ChooseWater();
        if (Purse.hook < _water.CostHook && !BuyHooks()) return false;
        bool wantsPredator = IsWise && _water.FishIndex.Any(fish => _tables.GetFish(fish)!.Predator == 1 && !_caught.Contains(fish));
        var bite = new BitingFishService { Context = { stage_idx = _water.Index } };
        if (wantsPredator) bite.Context.radar_use = 1;
        if (_caller.Try(bite) is not { } hooked)
        {
            bite.Context.radar_use = 0;                  // without the radar, which was too expensive
            hooked = _caller.Ask(bite);
        }
        _casts++;
        NewWaters.TryAdd(_water.StageName, _day);
        double power = Power(_water);
        _clock.Advance(TimeSpan.FromSeconds(SecondsUntilBite + _habit.FightSeconds / power + SecondsAfterFight));
        if (_random.NextDouble() > 1 - (1 - _habit.Catches) / (power * power))
        {
            _caller.Ask(new FishingFailService());
            _caller.Ask(new RetryFishingEndService { Context = { stage_idx = _water.Index } });
        }
        else Settle(hooked.biteFish.bite_fish, _caller.Ask(new FishingSuccService()));
        Look();
        return true;
    }

    // Takes part in the Master Cup once, if one is open. Its fish is a boss, and the fight takes longer than others.
    void EnterCup()
    {
        const int Running = 1;
        const double BossLength = 1.7;                           // how many times longer than a usual fight
        const double LeastSeconds = 6;                           // which even the strongest player needs
        if (_caller.Ask(new MastercupInfoService()).mastercup_schedules.Find(cup => cup.status == Running) is not { } date
            || Purse.level < date.master_cup.min_level || Purse.level > date.master_cup.max_level) return;
        _caller.Ask(new MastercupJoinService { Context = { mts_idx = date.mts_idx } });
        if (_caller.Try(new BitingFishService { Context = { ig_type = (int)eInGameType.MasterCup, mts_idx = date.mts_idx } })
            is not { } hooked) return;
        var cup = _tables.GetMastercup(date.master_cup.index)!;
        var fish = _tables.GetFish(hooked.biteFish.bite_fish.fish_idx)!;
        double seconds = Math.Max(LeastSeconds, BossLength * _habit.FightSeconds / Power(_tables.GetStage(cup.Stage)!));
        bool isDamageRace = cup.MastercupType == (int)eMasterCupType.QKX;        // a race for the most damage always takes its whole time
        _clock.Advance(TimeSpan.FromSeconds(SecondsUntilBite + (isDamageRace ? cup.LimitTime : seconds) + SecondsAfterFight));
        _caller.Ask(new FishingSuccService
        {
            Context = { fgt_dur = (int)(seconds * 1000), fish_deal = (int)(fish.Hp / seconds * cup.LimitTime) },
        });
        Look();
    }

    // A wise player chooses waters for which the gear is good enough, and prefers those where a material is found that is wanted, or where
    // missions wait. The others take the last waters that are open.
    tb_Stage ChooseWater()
    {
        var open = _tables.Stage
            .Where(stage => stage.UpdateType == 0 && stage.Index != CV_Define.TUTORIAL_STAGE_INDEX && stage.TierMatch <= Purse.tier)
            .ToList();
        return IsWise
            ? open.Where(stage => stage.TierMatch == 1 || Power(stage) > 0.85)
                .OrderByDescending(HasWanted)
                .ThenByDescending(stage => stage.TierMatch)
                .ThenByDescending(HasMissions)
                .ThenByDescending(stage => stage.Index)
                .First()
            : open[^1];

        bool HasWanted(tb_Stage stage) => _tables.GetFish(stage.FishIndex[0])!.LandingRewardType == _wanted;
        bool HasMissions(tb_Stage stage) => _home.missions.Exists(mission =>
            !mission.Is(eMissionStatus.Complete) && _tables.GetMissionStage(mission.mission_idx)?.StageIndex == stage.Index);
    }

    // How strong the player is in these waters. 1 is the strength for which the fights are tuned: a player who has just reached the waters,
    // with the gear of the tier before.
    double Power(tb_Stage stage)
    {
        var usual = _tables.Item.Last(item => item.ItemType == (int)eItemType.Rod && item.TierMatch < stage.TierMatch);
        var rod = Worn(eItemType.Rod);
        return (LevelAtk(Purse.level) + ItemRules.Ability(_tables, Row(rod), rod.reinforce, eAbilityType.Atk))
            / (LevelAtk(Math.Max(1, _tables.GetTier(stage.TierMatch)!.UnlockLv)) + usual.Ability[(int)eAbilityType.Atk]);

        double LevelAtk(int level) => _tables.GetCharacterInfo(level)!.Ability[(int)eAbilityType.Atk];
    }

    // Decides what becomes of a landed fish. A wise player puts good ones into the aquarium, gives one in ten to the partner and sells the others.
    void Settle(BiteFishInfo fish, FishingSuccService.ResponseContext landed)
    {
        _caught.Add(fish.fish_idx);
        if (landed.sudden_mission is { } job)
            _caller.Ask(new MissionAcceptService { Context = { mission_idx = job.mission_idx } });
        if (IsWise && fish.fish_rarity > 1 && _caller.Try(new CaughtFishPutService()) != null) return;
        if (IsWise && _casts % 10 == 1)
            _caller.Ask(new PresentPartnerFishService { Context = { partner_idx = Partner, fishbowl_id = Bowl } });
        else
            _caller.Ask(new CaughtFishSellService());
    }

    // ---- gifts, rewards and missions ----

    // Takes everything that waits for the player at the beginning of a session.
    void Collect()
    {
        _caller.Ask(new AttendanceRewardService());
        if (_habit.WatchesVideos) _caller.Try(new UserAdvertiseRewardService());
        var lastMonth = _clock.GetUtcNow().AddMonths(-1);
        _caller.Try(new RankingSeasonRewardService { Context = { season_idx = lastMonth.Year * 100 + lastMonth.Month } });
        _caller.Ask(new GiftReceiveAllItemsService());
        _caller.Ask(new GiftReceiveAllHooksService());
        foreach (var set in _caller.Ask(new CollectionInfoService()).collections)
            if (set is { complete: true, rewarded: false, type: (int)CollectionType.Reward })
                _caller.Ask(new CollectionRewardService { Context = { collection_idx = set.index } });
        foreach (var trip in _caller.Ask(new PartnerReadBitingService()).biting_info)
            _caller.Try(new PartnerSellCaughtFishService { Context = { idx = trip.idx } });
        while (_caller.Try(new PartnerFishBowlRewardService { Context = { partner_idx = Partner, fishbowl_id = Bowl } }) != null) { }
        foreach (var stage in _tables.Stage)
            _caller.Try(new StageClearRewardService { Context = { stage_idx = stage.Index } });
        Look();
        foreach (var fish in _home.fishes.Where(fish => WireTime.Read(fish.max_time) <= _clock.GetUtcNow().DateTime))
            _caller.Ask(new SellFishTankService { Context = { user_fish_idx = fish.idx } });
        foreach (var box in _caller.Ask(new ReadBoxService()).supply_box)
            for (int i = 0; i < box.count; i++)
                _caller.Ask(new BuyboxRealeaseService { Context = { idx = box.idx } });
        var crew = _caller.Ask(new ReadPartnerInfoAllService());
        foreach (var ticket in crew.partner_inven.Where(item => item.item_type == (int)PartnerItemType.PartnerUnlock))
            _caller.Try(new AddPartnerService
            {
                Context = { item_idx = ticket.item_idx, partner_idx = _tables.GetPartnerItem(ticket.item_idx)!.PartnerMatch },
            });
        _partners = crew.partner_status;
        var gifts = crew.partner_inven
            .Where(item => item.item_type == (int)PartnerItemType.Gift)
            .Select(item => new PartnerLevelUpService.PartnerGiftItem { item_idx = item.item_idx, count = item.count })
            .ToList();
        _caller.Ask(new PartnerLevelUpService { Context = { partner_idx = Partner, gift_items = gifts } });
        Look();
    }

    void TakeMissions()
    {
        foreach (var mission in _home.missions.Where(mission => mission.Is(eMissionStatus.Reward)))
            Done(_caller.Ask(new MissionRewardService { Context = { mission_idx = mission.mission_idx } }));
        foreach (var mission in _home.missions.Where(mission => mission.Is(eMissionStatus.Wait)))
            if (_tables.GetMissionStage(mission.mission_idx) is { } row && _tables.GetStage(row.StageIndex)!.TierMatch <= Purse.tier
                && (row.StartCondIndex == 0 || _home.missions.Exists(before =>
                    before.mission_idx == row.StartCondIndex && before.Is(eMissionStatus.Complete))))
                Done(_caller.Ask(new MissionAcceptService { Context = { mission_idx = mission.mission_idx } }));
    }

    // Sends partners out to fish with all rods that are free, as long as there are hooks at the end of a session.
    void SendPartners()
    {
        if (!IsWise) return;
        _water = ChooseWater();
        int hooks = _tables.PartnerFishing.GetHookMaxMultiple(_water.Index);
        while (_caller.Try(new PartnerFishingCastingService
        {
            Context = { stage_idx = _water.Index, partner_idx = Partner, hook_multiple = Math.Min(hooks, Purse.hook / _water.CostHook) },
        }) != null) Look();
    }

    int Partner => _tables.Partner.First().Index;
    int Bowl => _tables.PartnerFishBowl.First(bowl => bowl.MatchPartner == Partner).FishBowlId;
    Item Worn(eItemType kind) => _home.items.Find(item => item.is_equip && item.item_type == (int)kind)!;
    tb_ItemEx Row(Item item) => _tables.GetItem(item.item_idx)!;

    public override string ToString()
    {
        var rod = Worn(eItemType.Rod);
        return $"{Purse.level,5}  {_water.StageName,-18}{Purse.coin,8}{Purse.coral,7}{Purse.pearl,7}{IncomeOfDay((int)eConsumeItem.Coin),8}"
            + $"{_casts,7}{_caught.Count,8}  {$"{Row(rod).ItemName} +{rod.reinforce}",-18}{Dreams()}";
    }

    public void Dispose()
    {
        _caller.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, true);
    }
}
