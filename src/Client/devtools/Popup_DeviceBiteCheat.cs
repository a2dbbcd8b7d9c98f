using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Chooses the next bite of a play, or changes what the player has. The server refuses all that it is asked unless it was started for developers.
public sealed class Popup_DeviceBiteCheat : PopupViewController
{
    public enum Category { Bite, Player }
    public readonly record struct BiteCheatMessage(CheatBitingFishService.ResponseContext ResponseContext);

    readonly Widget _biteCategoryObject, _playerCategoryObject, _account;
    readonly CustomDropDownList _fishes, _items, _gear;
    readonly ScrollList _fishList, _itemList, _gearList;
    readonly Label _biteFishIdLabel, _biteFishSizeLabel, _itemIdLabel, _itemEnhanceIdLabel, _itemEnhanceLvLabel;
    readonly Button _biteButton, _itemIdSettingButton, _itemEnhanceSettingButton;
    readonly Slider _biteFishSizeSlider, _itemEnhanceLvSlider;
    readonly InputField _playerLvInputField, _gradeLvInputField, _tierLvInputField, _hookAmountInputField, _coinAmountInputField, _coralAmountInputField,
        _pearlAmountInputField, _materialAmountInputField, _partnerInputField, _itemAmountInputField;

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
        SelectFish(null);
        SelectItem(null);
        SelectEnhanceItem(null);
        foreach (var field in Object.GetComponentsInChildren<InputField>()) field.Text = "";
        var player = CV_DataManager.Instance.playerData;
        (_playerLvInputField.Hint, _gradeLvInputField.Hint, _tierLvInputField.Hint) = (Now(player.PlayerLevel.CurrentValue),
            Now(GameIoc.MyProfileViewModel.GetGradeLevel()), Now(player.GetPlayerTier()));
        _partnerInputField.Hint = Now(GameIoc.PartnerViewModel.GetPartnerLevel());
        (_biteCategoryObject.Active, _playerCategoryObject.Active) = (category == Category.Bite, category == Category.Player);
        CloseLists();
        var near = TableData.Instance.GetStage(_selectedStageIndex)?.FishIndex ?? [];      // these first
        _fishList.Show([.. TableData.Instance.Fish.OrderByDescending(fish => near.Contains(fish.Index)).Select(fish => new CheatIdListUnit.Choice(fish.GetName(), fish.Index, fish.Code, fish))]);
        // Currencies have their fields.
        _itemList.Show([.. TableData.Instance.Item.Where(row => !ResourceHelper.IsCurrencyItemType(row.ItemType)).Select(row => row.Index)
            .Concat(TableData.Instance.PartnerItem.Select(row => row.Index)).Select(index => ChoiceOf(index, index))]);
        _gearList.Show([.. TableData.Instance.Item
            .Where(row => row.ItemType is (int)CV_Enum.eItemType.Rod or (int)CV_Enum.eItemType.Reel && !CV_DataManager.Instance.itemData.IsDefaultItem(row.ItemType, row.Index))
            .SelectMany(row => GameIoc.InventoryViewModel.GetHaveItemList(row.Index)).Select(item => ChoiceOf(item.itemIndex, item))]);
    }

    static CheatIdListUnit.Choice ChoiceOf(int index, object row) => new(ItemLook.Of(index).Name, index, ItemLook.Of(index).Picture, row);

    // ---- the lists to pick from ----

    bool IsListOpen => _fishes.IsOpen || _items.IsOpen || _gear.IsOpen;

    void CloseLists()
    {
        foreach (var list in new[] { _fishes, _items, _gear }) list.CloseList();
    }

    // The account's fields make room for an open list.
    protected override void OnUpdate() => _account.Active = !IsListOpen;

    void OnFish(object picked) => SelectFish((tb_FishEx)((CheatIdListUnit.Choice)picked).Row);
    void OnItem(object picked) => SelectItem((int)((CheatIdListUnit.Choice)picked).Row);
    void OnGear(object picked) => SelectEnhanceItem((ItemInfo)((CheatIdListUnit.Choice)picked).Row);

    // ---- the next bite ----

    void SelectFish(tb_FishEx? fish)
    {
        _selectedFishRecord = fish;
        _biteFishIdLabel.Text = fish?.GetName() ?? Text("NoFish");
        _biteFishSizeSlider.Interactable = _biteButton.Interactable = fish != null;
        _biteFishSizeSlider.Value = 0;
        OnValueChangedBiteFishSize(0);
    }

    static int SizeAt(tb_FishEx fish, float value) => fish.MinLength + (int)MathF.Ceiling((fish.MaxLength - fish.MinLength) * value);

    void OnValueChangedBiteFishSize(float value) =>
        _biteFishSizeLabel.Text = _selectedFishRecord is { } fish ? $"{CV_Util.GetFishSizeText(SizeAt(fish, value))} {CV_DataManager.Instance.distanceUnitType}" : "";

    void OnClickBite()
    {
        var service = CheatBitingFishService.Spawn();
        (service.Context.fish_index, service.Context.fish_size, service.Context.stage_idx) = (_selectedFishRecord!.Index, SizeAt(_selectedFishRecord, _biteFishSizeSlider.Value), _selectedStageIndex);
        service.Request().OnSuccess(reply =>
        {
            GameMessenger.Instance.Send(new BiteCheatMessage(reply));
            Close();
        });
    }

    // ---- what the player has; a field without a number changes nothing ----

    static int Number(InputField field) => int.TryParse(field.Text, out var number) ? number : 0;

    void OnClickPlayerSetting()
    {
        var service = CheatService.Spawn();
        var context = service.Context;
        (context.level, context.grade, context.tier, context.max_fish) = (Number(_playerLvInputField), Number(_gradeLvInputField), Number(_tierLvInputField), 0);
        (context.hook, context.coin, context.coral, context.pearl, context.material) =
            (Number(_hookAmountInputField), Number(_coinAmountInputField), Number(_coralAmountInputField), Number(_pearlAmountInputField), Number(_materialAmountInputField));
        // The reply tells nothing of materials.
        service.Request().OnSuccess(_ => LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply).OnSuccessContinueWith(Close));
    }

    void OnClickPartnerSetting()
    {
        if (!int.TryParse(_partnerInputField.Text, out var level)) return;
        var service = CheatPartnerLevelService.Spawn();
        service.Context.change_lv = level;
        service.Request().OnSuccess(reply =>
        {
            GameIoc.PartnerViewModel.UpdatePartnerInfo(reply.partner);
            Close();
        });
    }

    void SelectItem(int? index)
    {
        _selectedItemIndex = index ?? 0;
        _itemIdLabel.Text = index is { } known ? ItemLook.Of(known).Name : Text("NoItem");
        _itemIdSettingButton.Interactable = index != null;
    }

    void OnClickItemIdSetting()
    {
        if (!int.TryParse(_itemAmountInputField.Text, out var amount)) return;
        var service = CheatItemInsertService.Spawn();
        (service.Context.item_idx, service.Context.item_count) = (_selectedItemIndex, amount);
        service.Request().OnSuccess(reply =>
        {
            if (reply.item != null) GameIoc.InventoryViewModel.AddItem(reply.item, newMarkCount: 1);
            else if (reply.partner_inven != null) GameIoc.PartnerViewModel.AddItem(reply.partner_inven, isNew: true);
            else if (reply.supply_box != null) GameIoc.SupplyBoxViewModel.AddSupplyBox(reply.supply_box, isNew: true);
            Close();
        });
    }

    // ---- reinforcement ----

    void SelectEnhanceItem(ItemInfo? item)
    {
        _selectedEnhanceItem = item;
        _itemEnhanceIdLabel.Text = item == null ? Text("NoItem") : ItemLook.Of(item.itemIndex).Name;
        _itemEnhanceSettingButton.Interactable = _itemEnhanceLvSlider.Interactable = item != null;
        _itemEnhanceLvSlider.Value = 0;
        OnEnhanceLevel(0);
    }

    int EnhanceLevel => 1 + (int)MathF.Round((TableData.Instance.ItemReinforce.GetItemReinforceList(_selectedEnhanceItem!.reinforceType).Length - 1) * _itemEnhanceLvSlider.Value);

    void OnEnhanceLevel(float value) => _itemEnhanceLvLabel.Text = _selectedEnhanceItem == null ? "" : $"+{EnhanceLevel}";

    void OnClickItemEnhanceSetting()
    {
        var (item, level, service) = (_selectedEnhanceItem!, EnhanceLevel, CheatItemReinForceService.Spawn());
        (service.Context.user_item_idx, service.Context.reinforce_count) = (item.itemUId, level);
        service.Request().OnSuccess(_ =>
        {
            item.reinforceCount = level;
            Close();
        });
    }

    void Close() => FlowNavigationHelper.Pop(this);

    public override void OnBackKey()
    {
        if (IsListOpen) CloseLists();
        else base.OnBackKey();
    }

    public override void ShowSample() => Show(new() { ["category"] = Category.Player });
}

public sealed class CheatIdListUnit : Cell<CheatIdListUnit.Choice>
{
    public sealed record Choice(string Name, int Index, string Picture, object Row);

    readonly Picture _picture;
    readonly Label _nameLabel, _idLabel;

    protected override void Show(Choice choice) => (_nameLabel.Text, _idLabel.Text, _picture.Source) = (choice.Name, choice.Index.ToString(), choice.Picture);

    public override void ShowSample() => Show(new("Porridge Sprat", 50001, "fishing", 0));
}
