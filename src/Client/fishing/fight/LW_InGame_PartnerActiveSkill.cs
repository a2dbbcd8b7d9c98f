using Brinecast.Engine;

namespace Brinecast.Client;

// The button of the partner's active skill, which the fever fills.
public sealed class LW_InGame_PartnerActiveSkill : View
{
    public void SetInteractableActiveSkillButton(bool isInteractable) { }
}
