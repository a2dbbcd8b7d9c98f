using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// What the partner does for the player: buffs, and the active skill.
public sealed class LW_InGame_PartnerInfo : View
{
    public readonly LW_InGame_PartnerActiveSkill activeSkillInfo;

    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool isActive) => Active = isActive;
    public void SetPartnerSkill() { }
    public float GetBaseAbility(CV_Enum.eAbilityType type) => 0;
    public float GetBuffAbility(CV_Enum.eAbilityType type) => 0;
    public void SetReadyPartnerActiveSkill(bool isActive, bool enablePress) { }
    public void CheckActiveSkillForFever(float nowFever) { }
    public void SetActivePartnerBuffParent(bool isActive) { }
    public void SetPartnerBuffImage() { }
}
