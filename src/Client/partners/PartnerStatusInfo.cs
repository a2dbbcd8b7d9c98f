using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

public enum PartnerStatusFilter { SelectedPartner, AllPartner }

// One ability that partners add, and the part of it that is worth a remark.
public record PartnerStatusInfo(eAbilityType Type, string Name, float Value, float ExtraValue);
