using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

public enum PartnerStatusFilter { SelectedPartner, AllPartner }

/// <summary>What the partners add to one of the player's abilities. PartnerViewModel.GetStatus tells what the extra value is.</summary>
public record PartnerStatusInfo(eAbilityType Type, string Name, float Value, float ExtraValue);
