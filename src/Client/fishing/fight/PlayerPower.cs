using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>How strong the player is in a fight, together with gear, capsules and partner.</summary>
public sealed class PlayerPower
{
    readonly float[] _player = new float[(int)eAbilityType.Max], _partner = new float[(int)eAbilityType.Max];
    float[] _partnerBuffs = new float[(int)eAbilityType.Max];

    /// <summary>Capsules that this bite has used up. They still help with its fish.</summary>
    public List<ItemInfo> SpentCapsules { private get; set; } = [];

    public float GetTotal(eAbilityType type) => _player[(int)type] + _partner[(int)type] + _partnerBuffs[(int)type];

    /// <summary>Called when the player gets ready to cast.</summary>
    public void ReadPartner()
    {
        var partner = GameIoc.PartnerViewModel;
        Array.Clear(_partner);
        foreach (var status in partner.GetStatus(PartnerStatusFilter.AllPartner, true)) _partner[(int)status.Type] = status.Value;
        _partnerBuffs = partner.GetBuffAbilities();
    }

    /// <summary>Called when a fish has bitten: what the player has then counts until its fight is over.</summary>
    public void ReadPlayer()
    {
        var data = CV_DataManager.Instance;
        for (var type = eAbilityType.None; type < eAbilityType.Max; type++)
            _player[(int)type] = data.playerData.GetTotalAbility(type)
                + SpentCapsules.Sum(item => GameIoc.InventoryViewModel.GetHaveItemAbility(item, type));
        _player[(int)eAbilityType.AddDamage] *= 1 - data.fishData.tbFish.Ability[(int)eFishAbilityType.AddDamageDec];
    }
}
