using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Shows the partner's buffs and active skill.</summary>
public sealed class LW_InGame_PartnerInfo : View
{
    public readonly LW_InGame_PartnerActiveSkill activeSkillInfo;
    readonly Widget activeSkillInfoObj;
    readonly AllBuffListViewController partnerBuffParent;

    public void Init(LW_InGame_Ui page)
    {
        Active = true;
        activeSkillInfoObj.Active = false;
        activeSkillInfo.Init(page);
    }

    public void SetActive(bool isActive) => Active = isActive;

    public void SetPartnerSkill()
    {
        CV_DataManager.Instance.fight.Power.ReadPartner();
        activeSkillInfo.SetPartnerSkill(GameIoc.PartnerViewModel.GetPartnerSkill().Active);
    }

    public float GetTotalPlayerAbility(eAbilityType type) => CV_DataManager.Instance.fight.Player(type);

    public void SetReadyPartnerActiveSkill(bool isActive, bool enablePress)
    {
        activeSkillInfoObj.Active = isActive;
        activeSkillInfo.SetBtnEnablePress(enablePress);
    }

    public void CheckActiveSkillForFever(float nowFever) => activeSkillInfo.CheckActiveSkillActiveForFever(nowFever);

    /// <summary>The buffs are below the top bar, or in its place while it is hidden, so that there is room for notices below them.</summary>
    public void SetActivePartnerBuffParent(bool isActive)
    {
        partnerBuffParent.Active = isActive;
        partnerBuffParent.At = partnerBuffParent.At with { Y = CV_UiManager.Instance.topInfo.Active ? -106 : -36 };
    }

    public void SetPartnerBuffImage() => partnerBuffParent.Refresh();
}
