/*
 * Adds up the player's abilities from three sources and lists the sums as pairs of name and text.
 * Set builds one Ability record for each type with a sum above zero, and each cell of the list
 * shows one record.
 */
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>All abilities that the player's level, gear and partners give together. Those that the player doesn't have are left out.</summary>
public sealed class MyProfileStatusViewController : View
{
    readonly ScrollList statusList;

    public void Set()
    {
        var data = CV_DataManager.Instance;
        var partners = GameIoc.PartnerViewModel;
        float[] values = partners.GetBuffAbilities();
        // The number of the ability type is the index into the array, so several statuses of one
        // type add up in the same place.
        foreach (var status in partners.GetStatus(PartnerStatusFilter.AllPartner, all: true)) values[(int)status.Type] += status.Value;
        // Starts at 1, so type 0 is never listed: an array of length 4 gives the types 1, 2 and 3.
        statusList.Show(
        [
            .. Enumerable.Range(1, values.Length - 1)
                .Select(i => (Type: (eAbilityType)i, Value: values[i] + data.playerData.GetTotalAbility((eAbilityType)i)))
                .Where(ability => ability.Value > 0)
                .Select(ability => new Ability(
                    CV_Localization.GetAbilityName(ability.Type), data.itemData.GetDisplayAbility(ability.Type, ability.Value)))
        ]);
    }

    public sealed record Ability(string Name, string Value);
}

public sealed class MyProfileStatusScrollItemViewController : Cell<MyProfileStatusViewController.Ability>
{
    readonly Label textStatusName, textStatusValue;

    protected override void Show(MyProfileStatusViewController.Ability ability) =>
        (textStatusName.Text, textStatusValue.Text) = (ability.Name, ability.Value);

    public override void ShowSample() => Shown = new(CV_Localization.GetAbilityName(eAbilityType.Atk), "128");
}
