/*
 * Names the parts, skills, textures and accessory bones of partners.
 */
namespace Brinecast.Contract;

public static partial class CV_Enum
{
    /// <summary>
    /// Body sets the count back to 1, so Body equals Hand, and MAX equals Rod at 2.
    /// </summary>
    public enum ePartsType { None = -1, Base, Hand, Rod, Reel, Body = 1, MAX }
    public enum ePartnerSkillType { None = -1, Passive, ActiveSkill, AutoSkill }

    public enum ePartnerTexture { PartnerBig, PartnerSmall }

    /// <summary>
    /// MAX is 102, not the number of bones, since 17 to 100 have no name.
    /// </summary>
    public enum eAccessoriesBone
    {
        None, DM_Head_Top, DM_Top_Left_Shoulder, DM_Top_Right_Shoulder, DM_Top_Breast, DM_Top_Neck_Upper, DM_Top_Hip, DM_Arm_Left_Arm,
        DM_Arm_Right_Arm, DM_Arm_Left_Wrist, DM_Arm_Left_Ringfinger, DM_Arm_Right_Wrist, DM_Arm_Right_Ringfinger, DM_Arm_Left_Forefinger,
        DM_Arm_Right_Forefinger, DM_Arm_Left_Hand, DM_Arm_Right_Hand, DM_Hair_Root = 101, MAX
    }
}
