/*
 * Runs the trade popup: a filtered list of recipes, the details of the selected one and the
 * request that carries out the trade. SetList filters by tab, rarity and possession and selects
 * the first hit. Select fills the details and the needs and sets the stepper, whose number goes
 * through OnCount to Refresh, where the price, the needs and the trade button are updated. After a
 * successful reply Trade books the goods, builds the list again and opens Popup_ItemTradeResult.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Makes a new thing out of others. A recipe tells what is needed for it.</summary>
public sealed class Popup_ItemTrade : PopupViewController
{
    readonly Tabs _tabs, _rarities;
    readonly Toggle _onlyTradable;
    readonly ScrollList _recipes, _needs;
    readonly Label _name, _level, _owned, _explain, _cost;
    readonly CommonItemInfo_Ability _abilities;
    readonly CountStepper _count;
    readonly Button btnTrade;
    readonly Picture iconTradeCost;
    readonly Widget _recipe, _nothing;

    /// <summary>
    /// The recipes that passed the filters. When none did, selected and needs keep their former
    /// values, or null and empty if there never was one, so a count of 0 has to be checked before
    /// selected is used.
    /// </summary>
    List<ItemTradeListUnit.Recipe> recipes = [];
    ItemTradeListUnit.Recipe? selected;
    Need[] needs = [];
    /// <summary>
    /// The tab for which SetList last built the list. OnTab compares with it, so a touch on the
    /// open tab keeps the selection and the picks.
    /// </summary>
    int shownTab;

    static CV_DataManager Data => CV_DataManager.Instance;

    // ---- open and close ----

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // A higher tier can open locked recipes, so the list is built again and the trade button
        // is judged anew. Hide ends the registration.
        GameMessenger.Instance.Register<ListUnitTierLocked.TierUpMessage>(this, _ => SetList());
        (_tabs.Selected, _rarities.Selected) = (0, 0);
        SetList();
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.ItemTrade);
    }

    // The player may have taken off a piece of gear in a popup above, and the abilities are compared with what is equipped.
    public override void OnForeground(string closedName)
    {
        base.OnForeground(closedName);
        // Describe reads selected, which is null as long as no recipe has ever been in the list.
        if (recipes.Count > 0) Describe();
    }

    // Whoever opened the popup is told by "did_ok", however it is closed.
    public override void OnBackKey() => GoOn();
    void OnBtnClose() => GoOn();

    public override void Hide()
    {
        base.Hide();
        GameMessenger.Instance.Unregister(this);
    }

    // ---- which recipes ----

    void OnTab()
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tab);
        if (_tabs.Selected != shownTab) SetList();
    }

    void OnOnlyTradable() => SetList();

    // The first entry stands for all rarities.
    void OnRarity()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SetList();
    }

    void SetList()
    {
        shownTab = _tabs.Selected;
        // Rarity entry 0 lets each row through, and entry n keeps rarity n - 1, so entry 3 keeps
        // rarity 2. The tradable filter wants at least one need and enough of each for a single
        // trade; a recipe without needs drops out while it is on. It looks only at what the player
        // has, not at the price or the tier lock, so a recipe that passes may still have its trade
        // button disabled.
        recipes = [.. TableData.Instance.GetTbItemTradeList(shownTab)
            .Where(row => _rarities.Selected == 0 || ItemLook.Of(row.ItemIndex).Rarity == _rarities.Selected - 1)
            .Where(row => !_onlyTradable.On
                || NeedsOf(row) is { Length: > 0 } all && Array.TrueForAll(all, need => Possessions.Count(need.Index) >= need.Count))
            .Select(row => new ItemTradeListUnit.Recipe(row))];
        (_recipe.Active, _nothing.Active) = (recipes.Count > 0, recipes.Count == 0);
        _recipes.Show(recipes);
        if (recipes.Count > 0) Select(recipes[0]);
    }

    /// <summary>
    /// A recipe keeps its needs in three parallel arrays, and a slot with a count of 0 is unused.
    /// Counts of 5, 0 and 2 give two needs, from slots 0 and 2. Each Count is therefore above 0,
    /// which the division in Select relies on. The objects are new at each call, so no pick carries
    /// over from an earlier selection.
    /// </summary>
    static Need[] NeedsOf(tb_ItemTradeEx row) =>
    [
        .. Enumerable.Range(0, row.MaxNeedItemCount)
            .Where(i => row.NeedItemCount_Normalized[i] > 0)
            .Select(i => new Need(row.NeedItemType_Normalized[i], row.NeedItemIndex_Normalized[i], row.NeedItemCount_Normalized[i])),
    ];

    // ---- the chosen recipe ----

    void OnRecipe(object recipe)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Select((ItemTradeListUnit.Recipe)recipe);
    }

    void Select(ItemTradeListUnit.Recipe recipe)
    {
        selected = recipe;
        foreach (var other in recipes) other.IsSelected = other == recipe;
        // IsSelected is a plain field that tells nobody of its change, so the list has to be
        // updated by hand.
        _recipes.Update();

        var row = recipe.Row;
        var look = ItemLook.Of(row.ItemIndex);
        (_name.Text, _level.Text) = (look.Name, look.LevelText);
        _owned.Text = CV_Localization.Format("Common_Pair", eTextCategory.Common,
            CV_Localization.GetText("Popup_CommonItemInfo_Quantity", eTextCategory.Popup), Possessions.Count(row.ItemIndex));
        Describe();

        // This has to come before _count.Set, because the stepper reports its first number at once
        // and OnCount writes it into needs.
        needs = NeedsOf(row);
        // A need holds only one pick, so a recipe with such a need is traded once per request and
        // the stepper is hidden.
        bool canRepeat = needs.Length > 0 && !Array.Exists(needs, need => need.IsPick);
        _count.Active = canRepeat;
        // The scarcest need sets the limit: with 17 owned of a thing that takes 5, and 9 of one
        // that takes 4, it is the smaller of 3 and 2, so 2. If something is missing the quotient
        // is 0, and Math.Max lifts it to 1, since Math.Clamp in the stepper throws when its upper
        // bound lies below the lower one. The price plays no part in this limit.
        _count.Set(canRepeat ? Math.Max(1, needs.Min(need => Possessions.Count(need.Index) / need.Count)) : 1);
    }

    // Gear is compared with what is equipped at the moment.
    void Describe()
    {
        var item = TableData.Instance.GetItem(selected!.Row.ItemIndex);
        var partnerItem = TableData.Instance.GetPartnerItem(selected.Row.ItemIndex);
        if (item != null) _abilities.Open(item, null);
        else if (partnerItem != null) _abilities.Open(partnerItem);
        // Read after Open, because the explanation takes the place of the ability panel when that
        // is inactive. An index found in neither table gives an empty text.
        _explain.Active = !_abilities.Active;
        _explain.Text = item?.GetExplain() ?? partnerItem?.GetDesc() ?? "";
    }

    void OnBtnDetail()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(selected!.Row.ItemIndex);
    }

    void OnCount(int times)
    {
        // Need.Covers, the amounts in the cells and Need.UseUp multiply by Times, so it has to be
        // right before Refresh asks whether the needs are ready.
        foreach (var need in needs) need.Times = times;
        Refresh();
    }

    void Refresh()
    {
        var row = selected!.Row;
        // The cast comes before the multiplication, so the product is formed as a long and a high
        // cost times a high number doesn't overflow an int.
        bool isPayable = _cost.ShowPrice(iconTradeCost, row.CostIndex, (long)row.Cost * _count.Value);
        _needs.Show(needs);
        bool isLocked = ItemLook.Of(row.ItemIndex).Tier > Data.playerData.GetPlayerTier();         // as the lock over the recipe tells
        btnTrade.Interactable = isPayable && !isLocked && Array.TrueForAll(needs, need => need.IsReady);
    }

    void OnNeed(object touched)
    {
        var need = (Need)touched;
        CV_Sound.Instance.PlayUiButtonSound();
        // Refresh runs as the callback after a pick, so the cell and the trade button follow it;
        // closing the list without a pick changes nothing.
        if (need.IsPick) need.Choose(PopupHaveItemSelectListUiType.itemTrade, null, Refresh);
        else FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(need.Index);
    }

    // ---- the trade ----

    void OnBtnTrade()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Only the first need is looked at. If the player picks it, a confirmation with the guide
        // text comes before Trade; an empty list, or one that starts with counted goods, goes
        // straight on.
        if (needs is not [{ IsPick: true }, ..]) Trade();
        else CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.GetText("Itemtrade_Guide", eTextCategory.Itemtrade), didOk: Trade);
    }

    void Trade()
    {
        // The reply comes later, and by then Select may have put another array in needs. What was
        // sent has to be what is used up.
        var given = needs;
        var service = ExchangeItemService.Spawn();
        service.Context.item_trade_idx = selected!.Row.Index;
        service.Context.item_trade_count = _count.Value;
        // Needs without a pick add 0, so a recipe of counted goods sends 0 and any other the
        // number of its picked thing.
        service.Context.user_item_idx = given.Sum(need => need.PickedId);
        service.Request().OnSuccess(reply =>
        {
            // The order matters: UseUp leaves currencies alone because they come with the player
            // data, and SetList runs after the goods are booked, so its filter, the owned count
            // and the limit of the stepper see the new stock.
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            foreach (var need in given) need.UseUp();
            if (reply.exchange_partner_item is { } partnerItem) GameIoc.PartnerViewModel.AddItem(partnerItem, isNew: true);
            if (reply.exchange_item is { } item) GameIoc.InventoryViewModel.AddItem(item, newMarkCount: 1);
            SetList();
            FlowNavigationHelper.PushPopup<Popup_ItemTradeResult>(ePopupUi.Popup_ItemTradeResult)
                .Open(reply.exchange_item, reply.exchange_partner_item);
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Item, eFacebookEventParam.Item_Trade,
                $"itemType {reply.exchange_partner_item?.item_type ?? reply.exchange_item?.item_type}");
        });
    }

    public override void ShowSample()
    {
        Data.playerData.SetPlayerTier(4);
        GameIoc.PlayerViewModel.SetConsumeItem(eConsumeItem.Coin, 20000);
        foreach (int index in new[] { 1005, 5102, 5103 })
            GameIoc.InventoryViewModel.AddItem(new() { idx = index, item_idx = index, count = 30, durability = 90 }, 0);
        SetList();
    }
}

/// <summary>Shows what the player got in a trade.</summary>
public sealed class Popup_ItemTradeResult : PopupViewController
{
    readonly ItemSlot _slot;
    readonly Picture _rays;
    readonly Label _name;

    public void Open(Item? item, PartnerInven? partnerItem)
    {
        // The item goes before the partner item if both are given. A count of 5 is passed on as 5,
        // but a single thing as 0.
        int index = item?.item_idx ?? partnerItem?.item_idx ?? 0;
        int count = item?.count ?? partnerItem?.count ?? 0;
        _slot.Show(index, count > 1 ? count : 0, item?.reinforce ?? 0);
        _name.Text = ItemLook.Of(index).Name;
        CV_Sound.Instance.PlayEffect(eSound.FX_Pop_Reward);
        Tween.Spin(_rays.Object, new(0, 0, -360), 20).Loop();
    }

    public override void Hide()
    {
        base.Hide();
        // The spin started in Open loops, so it doesn't end by itself.
        Tween.Kill(_rays.Object);
    }

    void OnBtnOk() => GoOn();

    public override void ShowSample() => Open(new() { item_idx = 1009, count = 1 }, null);
}
