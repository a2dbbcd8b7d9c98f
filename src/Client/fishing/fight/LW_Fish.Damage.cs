using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

partial class LW_Fish
{
    // True for an exhausted fish: it has no hit points left, but it still has to be reeled in.
    public bool IsDie() => nowHp <= 0;

    // The rising tension has passed this damage line of the tension bar.
    void Hit(int line)
    {
        float damage = GetNormalDamage();
        bool isCritical = CV_Util.RandomRange(0f, 1f) <= PlayerTotal(eAbilityType.CriRate) - FishTotal(eFishAbilityType.CriRateDec);
        if (isCritical) damage *= Global(eGlobal.CRI_MULTIPLE) + PlayerTotal(eAbilityType.CriDamage) - FishTotal(eFishAbilityType.CriDamageDec);
        if (!IsApplyDamage()) damage = 0;
        if (damage < 0) damage = 1;
        if (damage > 0)
        {
            CV_Vibration.DamageTensionLine();
            CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_On);
            inGame.tensionBar.AddDamageLineStackCount();
            float bonus = PlayerTotal(eAbilityType.AddDamage);
            inGame.fishInfo.SetDamageEffect(maxHp, (int)damage, (int)bonus, isCritical);
            TakeDamage(damage + bonus);
        }
        else inGame.fishInfo.SetMiss();

        if (!Data.IsLesson) return;
        if (line == 4) TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Up_5thDamagePin, 1);
        TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Up_DamagePin, 1);
    }

    // Below 0 for a player who is too weak for the fish.
    public float GetNormalDamage() => (1 - FishTotal(eFishAbilityType.DamageDec)) * (PlayerTotal(eAbilityType.Atk) - FishTotal(eFishAbilityType.Dp))
        * (1 - Data.fishData.tbFish.Ability[(int)eFishAbilityType.DpPer]) * (1 + PlayerTotal(eAbilityType.DamageInc));

    // False when the fish dodges the hit.
    bool IsApplyDamage() =>
        CV_Util.RandomRange(0f, 100f) < (1 - (FishTotal(eFishAbilityType.EvasionRate) - PlayerTotal(eAbilityType.AccuracyRate))) * 100;

    // No single blow takes more than a set part of the fish's hit points.
    public void TakeDamage(float damage) => AddHp(-MathF.Min(damage, maxHp * Global(eGlobal.LIMIT_MAX_FISH_DAMAGE)));

    // The hit of a partner's skill. The fish can't dodge it, and it always does some damage.
    public void TakeSkillDamage(float power)
    {
        float damage = (1 - Data.fishData.tbFish.Ability[(int)eFishAbilityType.DpPer]) * (power - FishTotal(eFishAbilityType.Dp));
        if (damage <= 0) damage = 1;
        inGame.fishInfo.SetDamageEffect(maxHp, (int)damage, 0, true);
        TakeDamage(damage);
    }

    // One tap during the fever. Returns the damage that it did.
    public int HitInFever()
    {
        if (IsDie()) return 0;
        float damage = MathF.Max(1, GetNormalDamage())
            * Global(eGlobal.FEVER_NORMAL_DAMAGE_MULTIPLE)
            * (1 + PlayerTotal(eAbilityType.FeverDamage) - FishTotal(eFishAbilityType.FeverDamageDec));
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_On);
        inGame.fishInfo.SetDamageEffect(maxHp, (int)damage, 0, false);
        TakeDamage(damage);
        return (int)damage;
    }

    public void AddHp(float change)
    {
        if (IsDie() && change <= 0) return;
        // In guided lessons and in the damage race, the fish loses no hit points.
        if (!TutorialManager.Instance.IsSafe && !Data.IsDamageRace) nowHp = MathF.Min(nowHp + change, maxHp);
        if (IsPrey) nowHp = MathF.Max(nowHp, 1);
        if (change < 0)
        {
            inGame.totalFishDamage -= change;
            inGame.masterCupInfo.SetQkxDamage(inGame.totalFishDamage);
        }

        bool isWeak = nowHp <= maxHp * inGame.fishGroggyCameraFishRemainHpRate / 100;
        if (isWeak && !CV_Camera.Instance.IsActiveCameraControllerMotos(PlayView.WeakFish)) inGame.SetFightingFishGroggyCamera();
        else if (!isWeak && !CV_Camera.Instance.IsActiveCameraControllerMotos(PlayView.Fighting)) inGame.SetFightingCamera(0);

        if (IsDie()) SetFishDie();
        inGame.fishInfo.SetHp();
    }

    // Exhausts the fish: it has no hit points left, and can soon be reeled in quickly.
    public void SetFishDie()
    {
        nowHp = 0;
        if (inGame.nowFightingEvent != eFightingEvent.None) isReservedGroggy = true;
        else Invoke(SetGroggyReelPress, Global(eGlobal.FISH_EVENT_CHECK_TIME));
        inGame.fishInfo.SetFishStatus();
        Data.fishEventData.InitFishEvent();
        SetMoveSpeed(DIE_MOVE_SPEED);
        if (moveDirect != eFishMoveDirect.Jump)                      // a leaping fish turns once it is back in the water
        {
            moveDirect = eFishMoveDirect.None;
            ChangeDirect();
        }
        inGame.partnerInfo.activeSkillInfo.SetInteractableActiveSkillButton(false);
        inGame.tensionBar.RefreshFeverButton();
        inGame.partnerTalk.SetFishDieNoti(true);
        inGame.fishInfo.SetFishInfoObjChangeScale(true);
        Data.fishStatusData.InitFishStatus();
    }

    void SetGroggyReelPress() => isGroggyReelPress = true;

    void CancelInvokeSetGroggyReelPress()
    {
        CancelInvoke(SetGroggyReelPress);
        isGroggyReelPress = false;
    }

    // Gives a weak or exhausted fish so many hit points back, and lets it fight on.
    public void SetResurrection(float _fishHp)
    {
        AddHp(_fishHp);
        SetMoveSpeed(NORMAL_MOVE_SPEED);
        CancelInvokeSetGroggyReelPress();
        isReservedGroggy = false;
        inGame.partnerTalk.SetFishDieNoti(false);
        inGame.fishInfo.InitFishInfoObjScale();
        inGame.fishInfo.SetFishStatus();
        inGame.partnerInfo.activeSkillInfo.SetInteractableActiveSkillButton(true);
        inGame.tensionBar.RefreshFeverButton();
        inGame.SetFightingCamera(0.2f);
    }
}
