using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The rules for items: what can be done with which, what their abilities are worth and how they are written.</summary>
public class ItemData
{
    static readonly eItemType[] Gear = [eItemType.Rod, eItemType.Reel, eItemType.Lure, eItemType.Line];

    // ---- kinds of items ----

    public bool IsDefaultItem(int itemType, int itemIndex) => ItemRules.IsGear(itemType) && ItemRules.DefaultItem(itemType) == itemIndex;
    public bool IsRepairableItemType(int itemType) => ItemRules.IsGear(itemType);
    public bool IsRepairableItem(int itemType, int itemIndex) => ItemRules.IsGear(itemType) && !IsDefaultItem(itemType, itemIndex);
    public bool IsReinforceableItemType(int itemType) => ItemRules.IsReinforceable(itemType);
    public bool IsReinforceableItem(int itemType, int itemIndex) => ItemRules.IsReinforceable(itemType) && !IsDefaultItem(itemType, itemIndex);
    public bool IsEquipableItemType(int itemType) => ItemRules.IsGear(itemType) || ItemRules.IsCapsule(itemType);
    public bool IsCapsuleItem(int itemType) => ItemRules.IsCapsule(itemType);
    public bool IsStackItem(int itemType) => ItemRules.IsStackItem(TableData.Instance, itemType);

    /// <summary>True for what is kept in the player's record instead of the bag: money and experience.</summary>
    public bool IsPlayerConsumeItem(int itemIndex) =>
        (eConsumeItem)itemIndex is eConsumeItem.Hook or eConsumeItem.Coin or eConsumeItem.Coral or eConsumeItem.Pearl or eConsumeItem.Exp;

    // ---- abilities ----

    /// <summary>
    /// The ability by which players choose an item of this kind, or the second most important one. None for kinds without abilities.
    /// </summary>
    public eAbilityType GetItemAbilityType(eItemAbilityMainSubType mainSub, int itemType)
    {
        var (main, sub) = (eItemType)itemType switch
        {
            eItemType.Rod => (eAbilityType.Atk, eAbilityType.CriRate),
            eItemType.Reel => (eAbilityType.AddDamage, eAbilityType.Str),
            eItemType.Lure => (eAbilityType.RareRate, eAbilityType.CriDamage),
            eItemType.Line => (eAbilityType.LineLength, eAbilityType.Elasticity),
            eItemType.CoinCapsule => (eAbilityType.AddCoinRate, eAbilityType.AddCoinRate),
            eItemType.ExpCapsule => (eAbilityType.AddExpRate, eAbilityType.AddExpRate),
            eItemType.BigFishCapsule => (eAbilityType.BigFishRate, eAbilityType.BigFishRate),
            eItemType.DamageCapsule => (eAbilityType.AddDamage, eAbilityType.AddDamage),
            _ => (eAbilityType.None, eAbilityType.None),
        };
        return mainSub == eItemAbilityMainSubType.Main ? main : sub;
    }

    public bool CheckPercentAbilityType(eAbilityType type) =>
        type is not (eAbilityType.Atk or eAbilityType.Str or eAbilityType.AddDamage or eAbilityType.LineLength);

    public float GetItemMainSubAbility(eItemAbilityMainSubType mainSub, int itemType, int itemIndex, int reinforceCount) =>
        GameIoc.InventoryViewModel.GetItemAbility(itemIndex, reinforceCount, GetItemAbilityType(mainSub, itemType));

    public float GetEquipItemMainSubAbility(eItemAbilityMainSubType mainSub, int itemType) =>
        GameIoc.InventoryViewModel.GetEquipItemAbility(itemType, GetItemAbilityType(mainSub, itemType));

    /// <summary>Above 0 when the item is better than the equipped one.</summary>
    public float GetCompareEquipItemMainSubAbility(eItemAbilityMainSubType mainSub, int itemType, int itemIndex, int reinforceCount = 0) =>
        GetItemMainSubAbility(mainSub, itemType, itemIndex, reinforceCount) - GetEquipItemMainSubAbility(mainSub, itemType);

    public string GetDisplayAbility(eAbilityType type, float value) => type switch
    {
        _ when CheckPercentAbilityType(type) => Numbers.Write($"{value * 100:0.#}{Numbers.Unit("%")}"),
        eAbilityType.LineLength when IsMetric => Numbers.Write($"{value:0.##}{Numbers.Unit("m")}"),
        eAbilityType.LineLength => Numbers.Write($"{Yards(value):F1}{Numbers.Unit("yd")}"),
        _ => $"{(int)value}",
    };

    /// <summary>
    /// The value, and in colour how much it differs from the equipped item's. A length that differs is written in metres without the unit.
    /// </summary>
    public string GetEquipItemAbilityCompareString(eAbilityType type, float value, float equippedValue)
    {
        bool isPercent = CheckPercentAbilityType(type);
        var (shown, difference, unit) = isPercent
            ? (value * 100, (value - equippedValue) * 100, Numbers.Unit("%"))
            : ((int)value, (int)(value - equippedValue), "");
        return difference == 0 ? GetDisplayAbility(type, isPercent ? value : shown)
            : difference > 0 ? Numbers.Write($"{shown:0.#}{unit} <color=#47DB90FF>(+{difference:0.#}{unit})</color>")
            : Numbers.Write($"{shown:0.#}{unit} <color=red>({difference:0.#}{unit})</color>");
    }

    /// <summary>
    /// The name and value of an item's most important ability, as offers show it: in percent, or a line's length in whole metres or yards.
    /// </summary>
    public (string Name, float Value, string Unit) GetMainAbility(int itemType, int itemIndex, int reinforceCount = 0)
    {
        var type = GetItemAbilityType(eItemAbilityMainSubType.Main, itemType);
        string name = CV_Localization.GetAbilityName(type);
        float value = GetItemMainSubAbility(eItemAbilityMainSubType.Main, itemType, itemIndex, reinforceCount);
        return CheckPercentAbilityType(type) ? (name, value * 100, Numbers.Unit("%"))
            : type != eAbilityType.LineLength ? (name, (int)value, "")
            : IsMetric ? (name, (int)value, Numbers.Unit("m")) : (name, (int)Yards(value), Numbers.Unit("yd"));
    }

    static bool IsMetric => CV_DataManager.Instance.distanceUnitType == eUnitType.cm;
    static float Yards(float metres) => CV_Util.ConvertUnit(metres * 100, eUnitType.yd);

    // ---- sets: two and more equipped pieces of one set give more ----

    // The set that the equipped item of this type belongs to: 0 when it belongs to none, -1 when there is no such item.
    public int GetEquipItemSetType(int itemType) => GameIoc.InventoryViewModel.GetEquipItemByType(itemType)?.itemSetType ?? -1;
    public int GetEquipItemSetTypeCount(int setType) => setType <= 0 ? 0 : Gear.Count(type => GetEquipItemSetType((int)type) == setType);
    public bool CheckItemSet(int setType) => GetEquipItemSetTypeCount(setType) >= 2;
    public bool CheckEquipItemSet(int itemType) => CheckItemSet(GetEquipItemSetType(itemType));

    public float GetItemSetAbility(eAbilityType type) =>
        ItemRules.SetOptions(TableData.Instance, Gear.Select(gear => GetEquipItemSetType((int)gear)))
            .SelectMany(row => row.OptionAbilityType_Normalized.Zip(row.OptionAbilityValue_Normalized))
            .Where(bonus => bonus.First == (int)type)
            .Sum(bonus => bonus.Second);

    // ---- the check before each cast ----

    /// <summary>-1 when the gear is fit for a cast, else the item type that is not.</summary>
    public int CheckEquipItemForFishing()
    {
        bool IsMissing(eItemType type) =>
            type is eItemType.Lure or eItemType.Line && GameIoc.InventoryViewModel.GetEquipItemByType((int)type) == null;

        bool IsWornOut(eItemType type) =>
            GameIoc.InventoryViewModel.GetEquipItemByType((int)type) is { durability: <= 0 } item && !IsDefaultItem(item.itemType, item.itemIndex);
        return (int)Gear.LastOrDefault(type => IsMissing(type) || IsWornOut(type), eItemType.None);
    }
}
