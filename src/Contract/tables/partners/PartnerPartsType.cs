namespace Brinecast.Contract;

/// <summary>Where on a partner's model an accessory sits; the numbers are those of eAccessoriesBone.</summary>
public enum PartnerPartsType
{
    None = 0, HeadTop = 1, TopLeftShoulder = 2, TopRightShoulder = 3, TopBreast = 4, TopNeckUpper = 5, TopHip = 6,
    ArmLeftArm = 7, ArmRightArm = 8, ArmLeftWrist = 9, ArmLeftRingFinger = 10, ArmRightWrist = 11, ArmRightRingFinger = 12,
    ArmLeftForeFinger = 13, ArmRightForeFinger = 14, ArmLeftHand = 15, ArmRightHand = 16, HairRoot = 101
}
