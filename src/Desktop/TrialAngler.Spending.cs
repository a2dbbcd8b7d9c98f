using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Desktop;

// How the made-up player spends coins, coral and pearls.
partial class TrialAngler
{
    // Something that the player would like to buy. Buy returns false when that wasn't possible, as when a material is missing. Gear that was paid
    // for and didn't improve counts as bought.
    sealed record Wish(string Name, int Currency, int Price, Func<bool> Buy, bool IsRod = false)
    {
        /// <summary>The wish with the lowest value is fulfilled first. A rod leads to new waters, so it counts as cheaper than it is.</summary>
        public int Reluctance => IsRod ? Price / 4 : Price;
    }

    const int OnlyOnce = 3;                              // the BuyType of products that can be bought once
    const int CaptainsTrunk = 5803;                      // an item: a box with things inside

    static readonly int[] Currencies = [(int)eConsumeItem.Coin, (int)eConsumeItem.Coral, (int)eConsumeItem.Pearl];
    static readonly eItemType[] Gear = [eItemType.Rod, eItemType.Reel, eItemType.Lure, eItemType.Line];

    readonly Dictionary<int, int> _bought = [];          // by product: how often it was bought, for those with a limit
    readonly Dictionary<int, int> _learned = [];         // by skill or cheer of a partner: its level

    readonly HashSet<int> _inTrade = [];                 // the materials for which Has is trading just now

    int _lacking;                                        // the material that was missing when something failed last
    int _wanted;                                         // the material that better gear needs

    int Owned(int currency) => (eConsumeItem)currency switch
    {
        eConsumeItem.Coin => Purse.coin,
        eConsumeItem.Coral => Purse.coral,
        _ => Purse.pearl,
    };

    void Spend()
    {
        TakeMissions();
        TendGear();
        if (_habit.Spending == Spending.Wise) FulfilWishes();
        else if (_habit.Spending == Spending.Reckless) Squander();
    }

    // Equips the best gear of each kind, and repairs it once it is worn out. Sells the rest and all capsules, so that the bag has room. When a repair
    // is too expensive, the player wears the default gear, which never breaks.
    void TendGear()
    {
        foreach (var kind in Gear)
        {
            if (_home.items.Where(item => item.item_type == (int)kind && !ItemRules.IsDefaultItem(item.item_idx))
                .OrderByDescending(item => (item.item_idx, item.reinforce)).ToList() is not [var best, .. var others]) continue;
            if (best.durability > 0 || Done(_caller.Try(new RepairService { Context = { user_item_idx = best.idx } })))
                _caller.Ask(new ChangeItemService { Context = { user_item_idx_1 = best.idx } });
            else
                _caller.Ask(new ClearItemService { Context = { item_type = best.item_type } });
            others.ForEach(Sell);
        }
        _home.items.Where(item => ItemRules.IsCapsule(item.item_type)).ToList().ForEach(Sell);
        Look();
    }

    void Sell(Item item) => _caller.Ask(new SellItemService { Context = { user_item_idx = item.idx, item_count = 1 } });

    // Buys hooks. A wise player doesn't spend coral or pearls on them while there is something to save for.
    bool BuyHooks()
    {
        if (_habit.Spending == Spending.None) return false;
        foreach (var offer in _tables.ProductList.Where(product => product.ItemIndex == (int)eConsumeItem.Hook
            && (!IsWise || product.CostIndex == (int)eConsumeItem.Coin || !Saves(product.CostIndex))))
            if (Buy(offer)) return Purse.hook >= _water.CostHook;
        return false;
    }

    bool Buy(tb_ProductList product)
    {
        if (_caller.Try(new ShopBuyService { Context = { shop_product_idx = product.Index } }) is not { } sale) return false;
        _bought[product.Index] = sale.buy_count;
        Look();
        return true;
    }

    // Buys what the player wishes for, for each currency in the order of Reluctance. Stops at the first wish that is too expensive, so that
    // nothing delays it.
    void FulfilWishes()
    {
        _wanted = 0;
        foreach (int currency in Currencies)
            while (Wishes()
                .Where(wish => wish.Currency == currency)
                .OrderBy(wish => wish.Reluctance)
                .TakeWhile(wish => wish.Price < Owned(currency))
                .Any(wish => wish.Buy())) { }
        // A currency that the player doesn't save is spent on things that can always be bought: coins on pearls, coral on boxes, and pearls on the
        // material that better gear needs.
        (int Currency, int Thing)[] endlessThings =
        [
            ((int)eConsumeItem.Coin, (int)eConsumeItem.Pearl), ((int)eConsumeItem.Coral, CaptainsTrunk), ((int)eConsumeItem.Pearl, _wanted),
        ];
        foreach (var (currency, thing) in endlessThings)
            if (!Saves(currency)
                && _tables.ProductList.FirstOrDefault(product => product.CostIndex == currency && product.ItemIndex == thing) is { } endless)
                while (Buy(endless)) { }
    }

    // Whether the player saves this currency for a wish that is still too expensive.
    bool Saves(int currency) => Wishes().Any(wish => wish.Currency == currency && wish.Price >= Owned(currency));

    // For each currency the next wish that is still too expensive, and in how many days the player can pay it.
    string Dreams() => string.Join(", ", Wishes()
        .Where(wish => wish.Price >= Owned(wish.Currency))
        .GroupBy(wish => wish.Currency)
        .Select(group =>
        {
            var wish = group.MinBy(wish => wish.Reluctance)!;
            double days = (wish.Price - Owned(wish.Currency)) / Math.Max(1.0, IncomeOfDay(wish.Currency));
            return $"{wish.Name} ({wish.Price} {_tables.GetItem(wish.Currency)!.ItemName.ToLowerInvariant()}, {days:0.0} d)";
        }));

    // What the player earns in a day: yesterday's income, or today's if that is more already.
    int IncomeOfDay(int currency) => Math.Max(_incomeOfDay.GetValueOrDefault(currency), _income.GetValueOrDefault(currency));

    IEnumerable<Wish> Wishes()
    {
        foreach (var kind in Gear)
        {
            var worn = Worn(kind);
            var better = _tables.Item
                .Where(item => item.ItemType == (int)kind && item.TierMatch <= Purse.tier && item.Index > worn.item_idx)
                .Select(item => item.Index)
                .ToList();
            if (_tables.ProductList.LastOrDefault(product => better.Contains(product.ItemIndex)) is { } product)
                yield return new(Name(product.ItemIndex), product.CostIndex, ShopRules.Price(product),
                    () => Buy(product) && Wear(product.ItemIndex), kind == eItemType.Rod);
            else if (_tables.ItemTrade.FirstOrDefault(trade => better.Contains(trade.ItemIndex)) is { } trade)
                yield return new(Name(trade.ItemIndex), trade.CostIndex, trade.Cost,
                    () => Trade(trade, worn) && Wear(trade.ItemIndex), kind == eItemType.Rod);
            else if (ItemRules.IsReinforceable((int)kind)
                && _tables.ItemReinforce.GetItemReinforceList(Row(worn).ReinforceType).ElementAtOrDefault(worn.reinforce) is { } step)
                yield return new($"{Name(worn.item_idx)} +{worn.reinforce + 1}", (int)eConsumeItem.Coin, step.CostCoin, () => Reinforce(worn, step));
        }
        foreach (var tank in _tables.FishTank)
            if (_home.aquariums.Find(owned => owned.aquarium_idx == tank.Index) is not { } owned)
                yield return new(tank.FishtankName, tank.BuyItemIndex, tank.BuyCost,
                    () => Done(_caller.Try(new BuyAquariumService { Context = { aquarium_idx = tank.Index } })));
            else if (!FishTankRules.IsLargest(tank, owned.extend) && FishTankRules.ExtensionPrice(tank, owned.extend) is var price)
                yield return new($"larger {tank.FishtankName}", price.Currency, price.Cost,
                    () => Done(_caller.Try(new BuyAquariumSlotService { Context = { aquarium_idx = tank.Index } })));
        foreach (var product in _tables.ProductList.Where(product =>
            product.BuyType == OnlyOnce
            && product.TierMatch <= Purse.tier
            && _bought.GetValueOrDefault(product.Index) < product.BuyLimitCount
            && (product.PartnerLimit == 0 || IsAboard(product.PartnerLimit))
            && !(_tables.GetPartnerItem(product.ItemIndex) is { ItemType: PartnerItemType.PartnerUnlock } ticket && IsAboard(ticket.PartnerMatch))))
            yield return new(Name(product.ItemIndex), product.CostIndex, ShopRules.Price(product), () => Buy(product));
        if (_tables.GetTier(Purse.tier + 1) is { } next && TierRules.IsForSale(next))
            yield return new($"tier {next.Index}", next.UnlockCostIndex, TierRules.Price(_tables, next.Index, Purse.tier, Purse.level),
                () => Done(_caller.Try(new TierUpService())));
        foreach (var (step, learn) in Lessons())
            if (step.Level == _learned.GetValueOrDefault(step.SkillId) + 1
                && _partners.Exists(partner => partner.partner_idx == step.PartnerIndex && partner.level >= step.PartnerLevel))
                yield return new($"lesson {step.SkillId} of level {step.Level}", step.CostType, step.CostCount, () =>
                {
                    if (!step.Materials.All(material => Has(material.ItemIndex, material.Count)) || !Done(learn())) return false;
                    _learned[step.SkillId] = step.Level;
                    return true;
                });

        bool IsAboard(int index) => _partners.Exists(partner => partner.partner_idx == index);
    }

    // All levels of all partners' skills and cheers, with the request that learns each.
    IEnumerable<(PartnerStep Step, Func<object?> Learn)> Lessons() =>
    [
        .. _tables.PartnerSkillPassive.Select(row =>
            (row.Step, (Func<object?>)(() => _caller.Try(new ReleasePassiveSkillService { Context = { skill_idx = row.Index } })))),
        .. _tables.PartnerSkillActive.Select(row =>
            (row.Step, (Func<object?>)(() => _caller.Try(new ReleaseActiveSkillService { Context = { skill_idx = row.Index } })))),
        .. _tables.PartnerSkillAuto.Select(row =>
            (row.Step, (Func<object?>)(() => _caller.Try(new ReleaseAutoSkillService { Context = { skill_idx = row.Index } })))),
        .. _tables.PartnerCheer.Select(row =>
            (row.Step, (Func<object?>)(() => _caller.Try(new CheerUpService { Context = { cheer_idx = row.Index, partner_idx = row.PartnerIdx } })))),
    ];

    string Name(int item) => _tables.GetItem(item)?.ItemName ?? _tables.GetPartnerItem(item)!.EventName;

    // Looks what the player owns after a request that worked. False when it was refused.
    bool Done(object? reply)
    {
        if (reply != null) Look();
        return reply != null;
    }

    bool Wear(int index) => Done(_caller.Ask(new ChangeItemService
    {
        Context = { user_item_idx_1 = _home.items.FindLast(item => item.item_idx == index)!.idx },
    }));

    bool Trade(tb_ItemTradeEx trade, Item worn)
    {
        if (!Gather(trade, 1)) return LookFor(_lacking);
        _caller.Ask(new ClearItemService { Context = { item_type = worn.item_type } });
        if (Done(_caller.Try(new ExchangeItemService
        {
            Context = { item_trade_idx = trade.Index, item_trade_count = 1, user_item_idx = worn.idx },
        }))) return true;
        Wear(worn.item_idx);
        return false;
    }

    // Remembers a missing material, so that the player fishes where it is found. Always returns false.
    bool LookFor(int material)
    {
        _wanted = material;
        return false;
    }

    // Whether the player has the materials for a trade. Those that are missing are traded for simpler ones, if possible.
    bool Gather(tb_ItemTradeEx trade, int times) => Enumerable.Range(0, trade.MaxNeedItemCount)
        .All(i => trade.NeedItemType_Normalized[i] != (int)eItemType.Material
            || Has(trade.NeedItemIndex_Normalized[i], trade.NeedItemCount_Normalized[i] * times));

    bool Has(int material, int count)
    {
        int missing = count - _home.items.Where(item => item.item_idx == material).Sum(item => item.count);
        if (missing <= 0) return true;
        // Two materials may be traded for each other. So no trade for a material starts while another one for it is under way.
        if (_tables.ItemTrade.FirstOrDefault(trade => trade.ItemIndex == material) is { } trade && _inTrade.Add(material))
        {
            bool isTraded = Gather(trade, missing)
                && Done(_caller.Try(new ExchangeItemService { Context = { item_trade_idx = trade.Index, item_trade_count = missing } }));
            _inTrade.Remove(material);
            if (isTraded) return true;
        }
        _lacking = material;
        return false;
    }

    bool Reinforce(Item item, tb_ItemReinforce step)
    {
        if (step.CostItemType == (int)eItemType.Material && !Has(step.CostItemIndex, step.CostItemCount))
            return LookFor(_lacking);
        if (Purse.pearl < step.CostPearl) return false;
        if (Gear.Contains((eItemType)step.CostItemType)
            && (_tables.ProductList.FirstOrDefault(product => product.ItemIndex == step.CostItemIndex) is not { } offer || !Buy(offer))) return false;
        var spare = _home.items.Find(other => other.item_idx == step.CostItemIndex && !other.is_equip);
        return Done(_caller.Try(new ReinforceService { Context = { user_item_idx = item.idx, cost_Item_Idx = spare?.idx ?? 0 } }));
    }

    // Buys anything, until the server has refused 30 times.
    void Squander()
    {
        var offers = _tables.ProductList.Where(product => !ShopRules.IsForCash(product) && product.ItemIndex != (int)eConsumeItem.Hook).ToList();
        for (int refused = 0; refused < 30;)
        {
            var product = offers[_random.Next(offers.Count)];
            if (!Buy(product)) refused++;
            else if (ItemRules.IsGear(product.ItemType)) Wear(product.ItemIndex);
        }
    }
}
