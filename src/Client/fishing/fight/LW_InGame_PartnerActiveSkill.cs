/*
 * Turns the fever into a charge shown by two rings. CheckActiveSkillActiveForFever sets the first
 * ring at once, and OnFixedUpdate lets the second one chase it. Only when the second ring is full
 * can the button open, provided the skill is unlocked and the fish alive. A press then spends a
 * full fever and starts the run-away event on the page.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The button of the partner's active skill, which the fever fills.</summary>
public sealed class LW_InGame_PartnerActiveSkill : View
{
    const float skillBarFollowSpeed = 1;                 // whole rings a second

    readonly Button btnActiveSkill;
    readonly Picture activeSkillIcon;
    readonly Ring skillBar, skillBarFollow;
    readonly Widget skillBarMoveEffect;                  // shines where the filling ring ends
    readonly Widget skillReadyEffectObj, lockObj;

    LW_InGame_Ui inGame = null!;
    PartnerCommonSkillDesc activeSkill = new();
    /// <summary>
    /// A gate of its own, tested at the press; closing it doesn't change how the button looks.
    /// </summary>
    bool enableBtnActivePress;

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        Active = false;
    }

    public void SetPartnerSkill(PartnerCommonSkillDesc skill)
    {
        activeSkill = skill;
        Active = true;
        activeSkillIcon.Source = ResourceHelper.GetPartnerActiveSkillName(skill.SkillId);
        lockObj.Active = !skill.Unlocked;
        CheckActiveSkillActiveForFever(0);
    }

    public void CheckActiveSkillActiveForFever(float nowFever)
    {
        skillBar.Value = nowFever / CV_Define.MAX_FEVER;
        // The second ring only ever climbs in OnFixedUpdate, so an emptied fever has to pull it
        // back here.
        if (nowFever == 0) SetSkillBarFollow(0);
    }

    // The button is ready when the second ring has caught up with the full first one.
    protected override void OnFixedUpdate()
    {
        // MathF.Min makes the ring end exactly on the first one's value, which the tests for 1
        // rely on.
        if (skillBar.Value > skillBarFollow.Value)
            SetSkillBarFollow(MathF.Min(skillBar.Value, skillBarFollow.Value + Time.Delta * skillBarFollowSpeed));
    }

    void SetSkillBarFollow(float value)
    {
        skillBarFollow.Value = value;
        skillBarMoveEffect.Active = value is > 0 and < 1;
        skillBarMoveEffect.Turn = -360 * value;
        SetInteractableActiveSkillButton(value == 1 && inGame.fish?.IsDie() != true);
    }

    /// <summary>
    /// The argument can only forbid: even with true, the button stays shut until the skill is
    /// unlocked and the second ring full.
    /// </summary>
    public void SetInteractableActiveSkillButton(bool isInteractable) =>
        btnActiveSkill.Interactable = skillReadyEffectObj.Active = isInteractable && activeSkill.Unlocked && skillBarFollow.Value == 1;

    public void SetBtnEnablePress(bool isEnabled) => enableBtnActivePress = isEnabled;

    void OnBtnActiveSkill()
    {
        if (!enableBtnActivePress || inGame.nowFightingEvent != eFightingEvent.None || inGame.fish is not { } fish || fish.IsDie()) return;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Skill);
        inGame.tensionBar.AddFeverValue(-CV_Define.MAX_FEVER);
        if (activeSkill.SkillId <= 0) return;
        inGame.SetFightingEvent(eFightingEvent.RunAway_start);
        CV_DataManager.Instance.fishEventData.InitFishEvent();
    }
}
