using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Shows the partner's buffs and active skill, and knows the abilities that player and partner have together.
public sealed class LW_InGame_PartnerInfo : View
{
    public readonly LW_InGame_PartnerActiveSkill activeSkillInfo;
    readonly Widget activeSkillInfoObj;
    readonly AllBuffListViewController partnerBuffParent;

    readonly float[] totalPlayerAbility = new float[(int)eAbilityType.Max];
    readonly float[] partnerBaseAbility = new float[(int)eAbilityType.Max];
    float[] partnerBuffAbility = new float[(int)eAbilityType.Max];

    // Capsules that this bite has used up. They still help with its fish.
    public List<ItemInfo> SpentCapsules { private get; set; } = [];

    static PartnerViewModel Partner => GameIoc.PartnerViewModel;

    public void Init(LW_InGame_Ui page)
    {
        Active = true;
        activeSkillInfoObj.Active = false;
        activeSkillInfo.Init(page);
        Array.Clear(partnerBaseAbility);
        Array.Clear(partnerBuffAbility);
        SpentCapsules = [];
    }

    public void SetActive(bool isActive) => Active = isActive;

    public void SetPartnerSkill()
    {
        SetBaseAbility();
        partnerBuffAbility = Partner.GetBuffAbilities();
        activeSkillInfo.SetPartnerSkill(Partner.GetPartnerSkill().Active);
    }

    void SetBaseAbility()
    {
        Array.Clear(partnerBaseAbility);
        foreach (var status in Partner.GetStatus(PartnerStatusFilter.AllPartner, true)) partnerBaseAbility[(int)status.Type] = status.Value;
    }

    // Fixes the player's own abilities for this fish. The partner's are read when the player gets ready to cast.
    public void InitTotalPlayerAbility()
    {
        var data = CV_DataManager.Instance;
        for (var type = eAbilityType.None; type < eAbilityType.Max; type++)
            totalPlayerAbility[(int)type] = data.playerData.GetTotalAbility(type)
                + SpentCapsules.Sum(item => GameIoc.InventoryViewModel.GetHaveItemAbility(item, type));
        totalPlayerAbility[(int)eAbilityType.AddDamage] *= 1 - data.fishData.tbFish.Ability[(int)eFishAbilityType.AddDamageDec];
    }

    public float GetTotalPlayerAbility(eAbilityType type) =>
        totalPlayerAbility[(int)type] + partnerBaseAbility[(int)type] + partnerBuffAbility[(int)type];

    public void SetReadyPartnerActiveSkill(bool isActive, bool enablePress)
    {
        activeSkillInfoObj.Active = isActive;
        activeSkillInfo.SetBtnEnablePress(enablePress);
    }

    public void CheckActiveSkillForFever(float nowFever) => activeSkillInfo.CheckActiveSkillActiveForFever(nowFever);

    // The buffs are below the top bar, or in its place while it is hidden, so that there is room for notices below them.
    public void SetActivePartnerBuffParent(bool isActive)
    {
        partnerBuffParent.Active = isActive;
        partnerBuffParent.At = partnerBuffParent.At with { Y = CV_UiManager.Instance.topInfo.Active ? -106 : -36 };
    }

    public void SetPartnerBuffImage() => partnerBuffParent.Refresh();
}
