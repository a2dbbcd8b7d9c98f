using Brinecast.Contract;

namespace Brinecast.Client;

// What the player's and the partner's abilities add up to, and the partner's automatic skill.
partial class LW_InGame_Ui
{
    // Asks what the selected partner does by herself for this fish.
    void InitPartnerAutoSkill() { }
    public void InitPartnerAutoSkillTime() { }
    public void InitTotalPlayerAbility() { }
    public float GetTotalPlayerAbility(CV_Enum.eAbilityType type) => 0;
    public void SetFishResurrection(float _fishHp) { }
}
