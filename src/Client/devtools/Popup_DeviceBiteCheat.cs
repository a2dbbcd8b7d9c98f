/*
 * Lets a developer set the next bite or change the player's account, with a separate server
 * request for each kind of change. Show clears the earlier choices and opens one of two halves, as
 * the "category" parameter says. The list buttons open a shared pick list, which hands the chosen
 * row to a Select method; that stores it and unlocks the controls that depend on it, so the click
 * handlers can rely on a choice being there. The game's own data changes only after a request
 * succeeds, and then the popup closes.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Chooses the next bite of a play, or changes what the player has. The server refuses both unless it was started for developers.</summary>
public sealed class Popup_DeviceBiteCheat : PopupViewController
{
    public enum Category { Bite, Player }
    public readonly record struct BiteCheatMessage(CheatBitingFishService.ResponseContext ResponseContext);

    readonly Widget _biteCategoryObject, _playerCategoryObject;
    readonly CheatPickList _pickList;
    readonly Label _biteFishIdLabel, _biteFishSizeLabel, _itemIdLabel, _itemEnhanceIdLabel, _itemEnhanceLvLabel;
    readonly Button _biteButton, _itemIdSettingButton, _itemEnhanceSettingButton;
    readonly Slider _biteFishSizeSlider, _itemEnhanceLvSlider;
    readonly InputField _playerLvInputField, _gradeLvInputField, _tierLvInputField;
    readonly InputField _hookAmountInputField, _coinAmountInputField, _coralAmountInputField, _pearlAmountInputField, _materialAmountInputField;
    readonly InputField _partnerInputField, _itemAmountInputField;
    readonly Toggle _playerLvToggle, _gradeLvToggle, _tierLvToggle;
    readonly Toggle _hookAmountToggle, _coinAmountToggle, _coralAmountToggle, _pearlAmountToggle, _materialAmountToggle;

    /// <summary>
    /// The stage is -1 if the caller names none, and the item is 0 while none is chosen.
    /// </summary>
    int _selectedStageIndex, _selectedItemIndex;
    tb_FishEx? _selectedFishRecord;
    ItemInfo? _selectedEnhanceItem;

    static string Text(string key) => CV_Localization.GetText($"OnlyEn_Dev_{key}", eTextCategory.OnlyEn);
    static string Now(int value) => CV_Localization.Format("OnlyEn_Dev_Now", eTextCategory.OnlyEn, value);

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        var category = parameters.GetValue<Category>("category");
        _selectedStageIndex = parameters.GetValueOrDefault("stage", -1);
        // Null clears what an earlier showing left behind and locks the buttons that need a
        // choice.
        SelectFish(null);
        SelectItem(null);
        SelectEnhanceItem(null);
        // Has to come before the zeros below, or it would wipe them.
        foreach (var field in Object.GetComponentsInChildren<InputField>()) field.Text = "";
        _hookAmountInputField.Text = _coinAmountInputField.Text = _coralAmountInputField.Text = "0";
        _pearlAmountInputField.Text = _materialAmountInputField.Text = "0";
        var player = CV_DataManager.Instance.playerData;
        _playerLvInputField.Hint = Now(player.PlayerLevel.CurrentValue);
        _gradeLvInputField.Hint = Now(GameIoc.MyProfileViewModel.GetGradeLevel());
        _tierLvInputField.Hint = Now(player.GetPlayerTier());
        _partnerInputField.Hint = Now(GameIoc.PartnerViewModel.GetPartnerLevel());
        _biteCategoryObject.Active = category == Category.Bite;
        _playerCategoryObject.Active = category == Category.Player;
        _pickList.Active = false;
    }

    /// <summary>
    /// The index only serves the look of the row. The callback gets the row itself, which is a
    /// table row for new items and an owned item for reinforcement.
    /// </summary>
    static CheatIdListUnit.Choice ChoiceOf(int index, object row) => new(ItemLook.Of(index).Name, index, ItemLook.Of(index).Picture, row);

    // ---- the next bite ----

    void OnClickBiteFishList() => _pickList.Open<tb_FishEx>(
        TableData.Instance.Fish.Select(fish => new CheatIdListUnit.Choice(fish.GetName(), fish.Index, fish.Code, fish)), SelectFish);

    void SelectFish(tb_FishEx? fish)
    {
        _selectedFishRecord = fish;
        _biteFishIdLabel.Text = fish?.GetName() ?? Text("NoFish");
        _biteFishSizeSlider.Interactable = _biteButton.Interactable = fish != null;
        _biteFishSizeSlider.Value = 0;
        // Called directly, so that the label fits the new fish even if the slider stood at 0
        // already and reports no change.
        OnValueChangedBiteFishSize(0);
    }

    /// <summary>
    /// Goes evenly from the smallest to the largest size and rounds up: between 10 and 25, a slider
    /// at 0.5 gives 10 + 8 = 18. The label and the request both use it, so the size shown is the
    /// size sent.
    /// </summary>
    static int SizeAt(tb_FishEx fish, float value) => fish.MinLength + (int)MathF.Ceiling((fish.MaxLength - fish.MinLength) * value);

    void OnValueChangedBiteFishSize(float value) =>
        _biteFishSizeLabel.Text = _selectedFishRecord is { } fish
            ? $"{CV_Util.GetFishSizeText(SizeAt(fish, value))} {CV_DataManager.Instance.distanceUnitType}"
            : "";

    /// <summary>
    /// Needs a chosen fish, which the locked button ensures.
    /// </summary>
    void OnClickBite()
    {
        var service = CheatBitingFishService.Spawn();
        service.Context.fish_index = _selectedFishRecord!.Index;
        service.Context.fish_size = SizeAt(_selectedFishRecord, _biteFishSizeSlider.Value);
        service.Context.stage_idx = _selectedStageIndex;
        service.Request().OnSuccess(reply =>
        {
            // The reply travels on as a message, so the popup doesn't have to know who carries out
            // the bite.
            GameMessenger.Instance.Send(new BiteCheatMessage(reply));
            Close();
        });
    }

    // ---- what the player has ----

    // What a field says, if its toggle is on, and else 0: that tells the server to change nothing.
    static int Number(Toggle toggle, InputField field) => toggle.On && int.TryParse(field.Text, out int number) ? number : 0;

    /// <summary>
    /// Sends all fields in one request. With only the level's toggle on and "30" in its field, the
    /// level is 30 and the other values are 0. Text that isn't a whole number counts as 0 too.
    /// </summary>
    void OnClickPlayerSetting()
    {
        var service = CheatService.Spawn();
        var context = service.Context;
        context.level = Number(_playerLvToggle, _playerLvInputField);
        context.grade = Number(_gradeLvToggle, _gradeLvInputField);
        context.tier = Number(_tierLvToggle, _tierLvInputField);
        context.hook = Number(_hookAmountToggle, _hookAmountInputField);
        context.coin = Number(_coinAmountToggle, _coinAmountInputField);
        context.coral = Number(_coralAmountToggle, _coralAmountInputField);
        context.pearl = Number(_pearlAmountToggle, _pearlAmountInputField);
        context.material = Number(_materialAmountToggle, _materialAmountInputField);
        context.max_fish = 0;
        // Settled before the request, so the callback doesn't depend on the service's context
        // later.
        bool givesMaterials = context.material > 0;
        service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            if (givesMaterials) ReadAccount();                       // the reply doesn't tell of them
            else Close();
        });
    }

    /// <summary>
    /// Reads the account first, then the partner room, and closes the popup only when both have
    /// succeeded, so that the game's data is up to date by then.
    /// </summary>
    void ReadAccount() => LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply).OnSuccessContinueWith(
        () => GameIoc.PartnerViewModel.RequestPartnerRoom().OnSuccessContinueWith(Close));

    void OnClickPartnerSetting()
    {
        // An empty field or one without a whole number sends nothing, and the popup stays open.
        if (!int.TryParse(_partnerInputField.Text, out int level)) return;
        var service = CheatPartnerLevelService.Spawn();
        service.Context.change_lv = level;
        service.Request().OnSuccess(reply =>
        {
            GameIoc.PartnerViewModel.UpdatePartnerInfo(reply.partner);
            Close();
        });
    }

    /// <summary>
    /// Items and partner items come from two tables but share one list, so their rows are handled
    /// as BaseTable, of which only the index is needed.
    /// </summary>
    void OnClickItemIdListOpen() => _pickList.Open<BaseTable>(
        TableData.Instance.Item.Concat<BaseTable>(TableData.Instance.PartnerItem).Select(row => ChoiceOf(row.Index, row)), SelectItem);

    void SelectItem(BaseTable? row)
    {
        _selectedItemIndex = row?.Index ?? 0;
        _itemIdLabel.Text = row == null ? Text("NoItem") : ItemLook.Of(row.Index).Name;
        _itemIdSettingButton.Interactable = row != null;
    }

    void OnClickItemIdSetting()
    {
        // Without a valid amount nothing is sent; the field starts empty, so an amount has to be
        // typed.
        if (!int.TryParse(_itemAmountInputField.Text, out int amount)) return;
        var service = CheatItemInsertService.Spawn();
        service.Context.item_idx = _selectedItemIndex;
        service.Context.item_count = amount;
        service.Request().OnSuccess(reply =>
        {
            if (reply.item != null) GameIoc.InventoryViewModel.AddItem(reply.item, newMarkCount: 1);
            else if (reply.partner_inven != null) GameIoc.PartnerViewModel.AddItem(reply.partner_inven, isNew: true);
            else if (reply.supply_box != null) GameIoc.SupplyBoxViewModel.AddSupplyBox(reply.supply_box, isNew: true);
            // The reply tells of one thing at most, such as the first of several rods, and never of money.
            int told = reply.item?.count ?? reply.partner_inven?.count ?? reply.supply_box?.count ?? 0;
            // If 3 rods were asked for and the reply tells of 1, the whole account is read again;
            // with a count of 3 the popup just closes. The lower limit of 1 makes a reply that
            // tells of nothing lead to reading as well, even for an amount of 0.
            if (told < Math.Max(1, amount)) ReadAccount();
            else Close();
        });
    }

    // ---- reinforcement ----

    void OnClickItemEnhanceListOpen() => _pickList.Open<ItemInfo>(
        from row in TableData.Instance.Item
        where row.ItemType is (int)CV_Enum.eItemType.Rod or (int)CV_Enum.eItemType.Reel
            && !CV_DataManager.Instance.itemData.IsDefaultItem(row.ItemType, row.Index)
        from item in GameIoc.InventoryViewModel.GetHaveItemList(row.Index)
        select ChoiceOf(row.Index, item), SelectEnhanceItem);

    /// <summary>
    /// Takes an item that the player owns, not a table row, as two rods of the same kind can be
    /// reinforced differently.
    /// </summary>
    void SelectEnhanceItem(ItemInfo? item)
    {
        _selectedEnhanceItem = item;
        _itemEnhanceIdLabel.Text = item == null ? Text("NoItem") : ItemLook.Of(item.itemIndex).Name;
        _itemEnhanceSettingButton.Interactable = _itemEnhanceLvSlider.Interactable = item != null;
        _itemEnhanceLvSlider.Value = 0;
        OnEnhanceLevel(0);
    }

    /// <summary>
    /// Spreads the levels from 1 to the highest over the slider. With 10 steps, 0 gives 1 and 1
    /// gives 10; 0.5 gives 1 + 4 = 5, since MathF.Round takes 4.5 to the even number. Needs a
    /// chosen item.
    /// </summary>
    int EnhanceLevel => 1 + (int)MathF.Round((MostSteps(_selectedEnhanceItem!) - 1) * _itemEnhanceLvSlider.Value);
    /// <summary>
    /// The highest level is the number of rows that the table has for the item's reinforcement
    /// type.
    /// </summary>
    static int MostSteps(ItemInfo item) => TableData.Instance.ItemReinforce.GetItemReinforceList(item.reinforceType).Length;

    void OnEnhanceLevel(float value) => _itemEnhanceLvLabel.Text = _selectedEnhanceItem == null ? "" : $"{EnhanceLevel}";

    void OnClickItemEnhanceSetting()
    {
        // Item and level are held in locals, so that the callback changes what was sent even if
        // the choice or the slider has moved since.
        var item = _selectedEnhanceItem!;
        int level = EnhanceLevel;
        var service = CheatItemReinForceService.Spawn();
        service.Context.user_item_idx = item.itemUId;
        service.Context.reinforce_count = level;
        service.Request().OnSuccess(_ =>
        {
            // The reply isn't used here: the level that was asked for is entered in the chosen
            // item.
            item.reinforceCount = level;
            Close();
        });
    }

    void Close() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Show(new() { ["category"] = Category.Player });
}
