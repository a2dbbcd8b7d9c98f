using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

/// <summary>
/// One request of a player who is logged in. What the answering method changes in the account is saved when it returns, and forgotten when it throws.
/// </summary>
sealed partial class Visit
{
    string? _worldBefore;                                // the stored text of World, or null while this request hasn't read it

    public Visit(long id, Account account, Store store, TableSet tables, DateTime now, Random random)
    {
        Id = id;
        Account = account;
        Store = store;
        Tables = tables;
        Now = now;
        Random = random;
        PutAside();
        KeepLevels();
        MendTimes();
        ChargeHooks();
        BeginDay();
        CupEndpoints.SendPrizes(this);
        DailySupplyEndpoints.SendDue(this);
        account.Gifts.RemoveAll(gift => WireTime.Read(gift.exp_time) <= now);
    }

    public long Id { get; }
    public Store Store { get; }
    public Account Account { get; }
    public Player Player => Account.player;
    public TableSet Tables { get; }
    public DateTime Now { get; }                         // UTC, so that no wait changes with summer time
    public Random Random { get; }
    public int LongestTrip { get; init; } = int.MaxValue;          // the most seconds that a partner fishes alone
    public CV_ProjectInformation Build { get; init; } = new();
    public bool HasLeft { get; set; }                    // true once this request has deleted the account

    /// <summary>What all players share. Loaded when first asked for.</summary>
    public World World
    {
        get
        {
            if (field == null)
            {
                _worldBefore = Store.ReadWorld() ?? "{}";
                field = Server.Store.Parse<World>(_worldBefore);
            }
            return field;
        }
    }

    public IEnumerable<tb_EventDef> RunningEvents => Tables.EventDef.Where(row => row.Start <= Now && Now < row.End);

    public IEnumerable<WorldRecord> OwnRecords => World.Records.Values
        .Where(record => record.Holder == Id || (record.Holder == 0 && record.nickname == Player.nickname));

    /// <summary>Brings the name, picture and levels of this player up to date in the world records that the player holds.</summary>
    public void SignRecords()
    {
        foreach (var record in OwnRecords) Sign(record);
    }

    public void Sign(WorldRecord record)
    {
        record.Holder = Id;
        record.nickname = Player.nickname;
        record.lang = Account.Country;
        record.pf_img = Account.Picture;
        record.level = Player.level;
        record.grade = Player.grade;
    }

    /// <summary>Refuses the request when the player's level is too low for this content, whatever the client shows.</summary>
    public void NeedLevelFor(eContentsUnlockCode content)
    {
        if (!UnlockRules.IsOpen(Tables, Build, content, Player.level))
            throw new Refusal(ResultCode.NotAllowed, $"Level {UnlockRules.LevelFor(Tables, content)} is needed.");
    }

    /// <summary>Settles what follows from the request, before its reply is written. Returns the account's state as it is to be stored.</summary>
    public string Leave()
    {
        CompleteSets();
        CountMissions();
        foreach (var tank in Account.Aquariums) tank.cur_count = FishesIn(tank);
        ChargeHooks();
        if (_worldBefore != null)
        {
            string world = Server.Store.Text(World);
            if (world != _worldBefore) Store.WriteWorld(world);
        }
        // The remaining seconds aren't stored: they change all the time, and would make an account look changed when nothing was done.
        Player.hook_charge_remain = 0;
        string state = Server.Store.Text(Account);
        if (Account.NextHook is { } next) Player.hook_charge_remain = (int)Math.Ceiling((next - Now).TotalSeconds);
        return state;
    }

    public Dictionary<string, string> Badges() => new()
    {
        [WireHeader.NTF_GB] = $"{Account.Gifts.Count}",
        // Sudden missions are in no list to which the badge could lead.
        [WireHeader.NTF_MS] = $"{Account.Missions.Count(mission => mission.Is(eMissionStatus.Reward) && !mission.Is(eMissionType.Sudden))}",
        [WireHeader.NTF_CL] = $"{Account.Sets.Count(set =>
            set.Value.Rewarded == null && Tables.GetCollection(set.Key)?.CollectionType == (int)CollectionType.Reward)}",
        [WireHeader.NTF_PF] = $"{Account.Trips.Count(trip => trip.IsOver(Now))}",
        [WireHeader.NextFreeGift] = $"{Math.Max(0, Math.Ceiling((AdvertEndpoints.NextGift(this) - Now).TotalSeconds))}",
    };

    // Marks the sets of the fish book that have become complete.
    void CompleteSets()
    {
        // The client lands the fish of the first lesson without the server. It enters the book here, once that lesson is over.
        if (Account.TutorialStep > 1
            && Tables.GetStage(CV_Define.TUTORIAL_STAGE_INDEX) is { FishIndex: [var first, ..] }
            && Tables.GetFish(first) is { } fish)
            Account.BestLengths.TryAdd(first, fish.MinLength);
        foreach (var row in Tables.Collection)
            if (!Account.Sets.ContainsKey(row.Index) && row.FishIndex.All(Account.BestLengths.ContainsKey))
                Account.Sets[row.Index] = new() { Completed = WireTime.Write(Now) };
    }

    public int NextId() => ++Account.LastId;

    // ---- what the player has ----

    /// <summary>The eItemType of an item or a partner's item; 0 when the tables lack it.</summary>
    public int KindOf(int index) => Tables.GetItem(index)?.ItemType ?? (int?)Tables.GetPartnerItem(index)?.ItemType ?? 0;

    /// <summary>How many of a currency or an item the player has, not counting what is worn.</summary>
    public int Count(int index) => (eConsumeItem)index switch
    {
        eConsumeItem.Hook => Player.hook,
        eConsumeItem.Coin => Player.coin,
        eConsumeItem.Coral => Player.coral,
        eConsumeItem.Pearl => Player.pearl,
        _ => Account.Items.Where(item => item.item_idx == index && !item.is_equip).Sum(item => item.count)
            + Account.PartnerItems.Where(item => item.item_idx == index).Sum(item => item.count),
    };

    /// <summary>Whether a player can have it: it is a currency, or the tables have a row for it.</summary>
    public bool IsKnown(int index) =>
        Enum.IsDefined((eConsumeItem)index) || Tables.GetItem(index) != null || Tables.GetPartnerItem(index) != null;

    public bool IsAboard(int partnerIndex) => Account.Partners.Exists(partner => partner.partner_idx == partnerIndex);
    public bool IsInWardrobe(int itemIndex) => Account.Costumes.Exists(costume => costume.item_idx == itemIndex);

    int FishesIn(Aquarium tank) => Account.Fishes.Count(fish => fish.aquarium_idx == tank.aquarium_idx);
    public bool HasRoom(Aquarium tank) => FishesIn(tank) < tank.slot_count;

    public void Pay(int index, int count)
    {
        if (count < 0) throw new ArgumentOutOfRangeException(nameof(count));
        if (Count(index) < count) throw new Refusal(ResultCode.NotEnough, $"{count} of {index} are needed.");
        switch ((eConsumeItem)index)
        {
            case eConsumeItem.Hook:
                Player.hook -= count;
                Did(MissionActionType.CurrencyUseHookAnyNoneNone, count);
                break;
            case eConsumeItem.Coin:
                Player.coin -= count;
                Did(MissionActionType.CurrencyUseCoinAnyNoneNone, count);
                break;
            case eConsumeItem.Coral:
                Player.coral -= count;
                Did(MissionActionType.CurrencyUseCoralAnyNoneNone, count);
                break;
            case eConsumeItem.Pearl:
                Player.pearl -= count;
                Did(MissionActionType.CurrencyUsePearlAnyNoneNone, count);
                break;
            default:
                foreach (var item in Account.Items.Where(item => item.item_idx == index && !item.is_equip).ToList())
                {
                    int taken = Math.Min(count, item.count);
                    item.count -= taken;
                    count -= taken;
                    if (item.count == 0) Account.Items.Remove(item);
                }
                foreach (var item in Account.PartnerItems.Where(item => item.item_idx == index).ToList())
                    for (; count > 0 && item.count > 0; count--) TakeOne(item);
                break;
        }
    }

    public void TakeOne(PartnerInven item)
    {
        if (--item.count == 0) Account.PartnerItems.Remove(item);
    }

    /// <summary>
    /// Draws one thing of a reward group and gives it to the player. Refuses when the tables have nothing to draw, so that nobody pays or opens a box
    /// for nothing.
    /// </summary>
    public (tb_ItemDrop Drop, int Count) GiveFromGroup(int group, Gains gains)
    {
        var drops = Tables.ItemDrop.Where(row => row.RewardGroupType == group && IsKnown(row.DropItemIndex));
        var drop = Random.Draw(drops, row => ShopRules.DropPercent(Tables, row));
        if (drop == null) throw new Refusal(ResultCode.NotAllowed, $"Nothing lies in the reward group {group}.");
        return GiveDrop(drop, gains);
    }

    public (tb_ItemDrop Drop, int Count) GiveDrop(tb_ItemDrop drop, Gains gains)
    {
        int count = Random.Next(drop.DropItemMinCount, drop.DropItemMaxCount + 1);
        Give(drop.DropItemIndex, count, gains);
        return (drop, count);
    }

    /// <summary>How many of the bag's pockets are filled. That may be more than it has, as what is won always finds a place.</summary>
    public int FilledPockets => Account.Items.Sum(item => Tables.GetItem(item.item_idx) is { } row ? Pockets(row, item.count) : 0);

    static int Pockets(tb_Item row, int count) => ItemRules.Pockets(row.ItemType, row.ItemStack, count);

    /// <summary>
    /// Refuses a purchase or a trade that the bag can't hold. What is won, or paid for with real money, always finds a place. A trade also tells how
    /// many pockets were filled before it took things out, since it may leave a bag that is too full as full as it was.
    /// </summary>
    public void NeedPockets(int index, int count, int filledBefore = 0)
    {
        if (!IsKnown(index)) throw new Refusal(ResultCode.NotAllowed, "Nobody has that any more.");
        if (Tables.GetItem(index) is not { } row) return;
        int had = Count(index);
        int more = Pockets(row, had + count) - Pockets(row, had);
        if (more > 0 && FilledPockets + more > Math.Max(Player.bag_size, filledBefore))
            throw new Refusal(ResultCode.BagIsFull, "The bag is full.");
    }

    /// <summary>
    /// Gives the player things of any kind, and adds them to `gains`, from which the reply is made. Money that was bought or came by mail is not
    /// earned, and doesn't count for missions that ask to earn some.
    /// </summary>
    public void Give(int index, int count, Gains gains, bool isEarned = true)
    {
        if (count <= 0) return;
        switch ((eConsumeItem)index)
        {
            case eConsumeItem.Hook:
                Player.hook = Sum(Player.hook, count);
                gains.Currencies.hook += count;
                Earned(MissionActionType.CurrencyGetHookAnyNoneNone);
                return;
            case eConsumeItem.Coin:
                Player.coin = Sum(Player.coin, count);
                gains.Currencies.coin += count;
                Earned(MissionActionType.CurrencyGetCoinAnyNoneNone);
                return;
            case eConsumeItem.Coral:
                Player.coral = Sum(Player.coral, count);
                gains.Currencies.coral += count;
                Earned(MissionActionType.CurrencyGetCoralAnyNoneNone);
                return;
            case eConsumeItem.Pearl:
                Player.pearl = Sum(Player.pearl, count);
                gains.Currencies.pearl += count;
                Earned(MissionActionType.CurrencyGetPearlAnyNoneNone);
                return;
            case eConsumeItem.Exp:
                AddExp(count);
                gains.Exp += count;
                return;
        }
        if (Tables.GetPartnerItem(index) is { } partnerRow) GivePartnerItem(partnerRow, count, gains);
        else if (Tables.GetItem(index) is { } row) GiveItem(row, count, gains);
        else
        {
            ServerLog.Write($"The tables give the player {count} of {index}, which does not exist. It comes by mail once it does.");
            Post(index, count, MailTitle.Apology);
        }

        void Earned(MissionActionType action)
        {
            if (isEarned) Did(action, count);
        }
    }

    // Stops at the largest number, beyond which the sum would turn negative.
    static int Sum(int owned, int count) => (int)Math.Min((long)owned + count, int.MaxValue);

    void GiveItem(tb_Item row, int count, Gains gains)
    {
        if (ItemRules.IsGear(row.ItemType)) Did(MissionActionType.ItemGetToolAnyNoneNone, count, row.ItemType);
        if (row.ItemType == (int)eItemType.Material) Did(MissionActionType.ItemGetMaterialAnyNoneNone, count);
        if (row.ItemType == (int)eItemType.SupplyBox)
        {
            var box = Account.Boxes.Find(box => box.item_idx == row.Index);
            if (box == null) Account.Boxes.Add(box = new() { idx = NextId(), item_idx = row.Index });
            box.count = Sum(box.count, count);
            gains.Boxes.Add(new() { idx = box.idx, item_idx = row.Index, count = count });
            return;
        }
        if (ItemRules.IsStackItem(Tables, row.ItemType))
        {
            var stack = Account.Items.Find(item => item.item_idx == row.Index);
            if (stack == null) Account.Items.Add(stack = new() { idx = NextId(), item_type = row.ItemType, item_idx = row.Index });
            stack.count = Sum(stack.count, count);
            gains.Items.Add(new() { idx = stack.idx, item_type = row.ItemType, item_idx = row.Index, count = count });
            return;
        }
        for (; count > 0; count--)
        {
            var item = new Item { idx = NextId(), item_type = row.ItemType, item_idx = row.Index, durability = row.Durability, count = 1 };
            Account.Items.Add(item);
            gains.Items.Add(item);
        }
    }

    void GivePartnerItem(tb_PartnerItem row, int count, Gains gains)
    {
        PartnerInven New(int count) => new() { idx = NextId(), item_idx = row.Index, item_type = (int)row.ItemType, count = count };

        if (PartnerRules.IsStackItem(row))
        {
            var stack = Account.PartnerItems.Find(item => item.item_idx == row.Index);
            if (stack == null) Account.PartnerItems.Add(stack = New(0));
            stack.count = Sum(stack.count, count);
            gains.PartnerItems.Add(new() { idx = stack.idx, item_idx = row.Index, item_type = stack.item_type, count = count });
            return;
        }
        for (; count > 0; count--)
        {
            var item = New(1);
            Account.PartnerItems.Add(item);
            gains.PartnerItems.Add(item);
        }
    }

    // ---- growth ----

    public void AddExp(int exp)
    {
        Player.exp = Sum(Player.exp, exp);
        while (Tables.GetCharacterInfo(Player.level + 1) is { } next && Player.exp >= next.TotalExp) Player.level++;
        while (Tables.GetTier(Player.tier + 1) is { } next && Player.level >= next.UnlockLv) Player.tier++;
    }

    public void AddGradeExp(int exp)
    {
        Player.grade_exp = Sum(Player.grade_exp, exp);
        var reached = Tables.UserGradeLevel.LastOrDefault(grade => grade.TotalExp <= Player.grade_exp);
        Player.grade = Math.Max(Player.grade, reached?.UsergradeLevel ?? 0);
    }

    /// <summary>Some levels bring a supply box. No reply has to tell of it, as the client asks for its boxes before it shows them.</summary>
    public void AddPartnerExp(Partner partner, int exp)
    {
        partner.exp = Sum(partner.exp, exp);
        while (Tables.PartnerStatus.GetItem(partner.partner_idx, partner.level + 1) is { } next && partner.exp >= next.TotalExp)
        {
            partner.level++;
            Give(next.ItemIndex, next.ItemCount, new());
        }
    }

    // The tables may ask for more or less experience than when the player reached a level. Nobody loses a level by that: whoever has too little gets
    // what the level asks for, and whoever has enough for the next level reaches it.
    void KeepLevels()
    {
        Player.exp = Math.Max(Player.exp, Tables.GetCharacterInfo(Player.level)?.TotalExp ?? 0);
        var gradeRow = Tables.UserGradeLevel.FirstOrDefault(grade => grade.UsergradeLevel == Player.grade);
        Player.grade_exp = Math.Max(Player.grade_exp, gradeRow?.TotalExp ?? 0);
        AddExp(0);
        AddGradeExp(0);
        foreach (var partner in Account.Partners)
        {
            partner.exp = Math.Max(partner.exp, Tables.PartnerStatus.GetItem(partner.partner_idx, partner.level)?.TotalExp ?? 0);
            AddPartnerExp(partner, 0);
        }
    }

    public Partner SelectedPartner => Account.Partners.First(partner => partner.selected);

    // A hook comes back every so many seconds until the level's number is reached. Paid or given ones may go beyond it.
    void ChargeHooks()
    {
        int most = Tables.GetCharacterInfo(Player.level)?.MaxFishingHook ?? 0;
        var period = TimeSpan.FromSeconds(Math.Max(1, FishingRules.HookChargeSeconds(Tables)));
        if (Player.hook < most && Account.NextHook is { } due && due <= Now)
        {
            long charged = 1 + (Now - due).Ticks / period.Ticks;
            Player.hook = (int)Math.Min(most, Player.hook + charged);
            Account.NextHook = due + charged * period;
        }
        if (Player.hook >= most) Account.NextHook = null;
        // The next hook is further away than a whole period when the clock was set back.
        else if (Account.NextHook is not { } next || next > Now + period) Account.NextHook = Now + period;
    }
}

/// <summary>What one request has given the player, for its reply.</summary>
sealed class Gains
{
    public readonly Currency Currencies = new();
    public int Exp;
    public readonly List<Item> Items = [];
    public readonly List<PartnerInven> PartnerItems = [];
    public readonly List<SupplyBox> Boxes = [];
}
