using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

partial class LW_Fish
{
    /// <summary>True for an exhausted fish: it has no hit points left, but it still has to be reeled in.</summary>
    public bool IsDie() => Fight.IsExhausted;

    // The rising tension has passed this damage line of the tension bar.
    void Hit(int line)
    {
        var (damage, bonus, isCritical) = Fight.HitByLine();
        if (damage > 0)
        {
            CV_Vibration.DamageTensionLine();
            CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_On);
            inGame.tensionBar.ShowDamageLineStackCount();
            TakeHit(damage, isCritical, bonus);
        }
        else inGame.fishInfo.SetMiss();

        if (!Data.IsLesson) return;
        if (line == 4) TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Up_5thDamagePin, 1);
        TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Up_DamagePin, 1);
    }

    /// <summary>Hurts the fish, and shows the damage beside it.</summary>
    public void TakeHit(float damage, bool isCritical, float bonus = 0)
    {
        inGame.fishInfo.SetDamageEffect(maxHp, (int)damage, (int)bonus, isCritical);
        TakeDamage(damage + bonus);
    }

    public void TakeDamage(float damage) => AddHp(-Fight.Capped(damage));

    /// <summary>One tap during the fever. Returns the damage that it did.</summary>
    public int HitInFever()
    {
        if (IsDie()) return 0;
        float damage = Fight.TapDamage;
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_On);
        TakeHit(damage, isCritical: false);
        return (int)damage;
    }

    public void AddHp(float change)
    {
        if (IsDie() && change <= 0) return;
        Fight.AddHp(change);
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

    /// <summary>Exhausts the fish: it has no hit points left, and can soon be reeled in quickly.</summary>
    public void SetFishDie()
    {
        nowHp = 0;
        if (inGame.nowFightingEvent != eFightingEvent.None) isReservedGroggy = true;
        else PlanGroggyReelPress();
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

    // An exhausted fish fights no more after the time in which it may still recover.
    void PlanGroggyReelPress() => Invoke(SetGroggyReelPress, CV_App.Instance.GetGlobal(eGlobal.FISH_EVENT_CHECK_TIME));
    void SetGroggyReelPress() => Fight.IsLimp = true;

    void CancelInvokeSetGroggyReelPress()
    {
        CancelInvoke(SetGroggyReelPress);
        Fight.IsLimp = false;
    }

    /// <summary>Gives a weak or exhausted fish so many hit points back, and lets it fight on.</summary>
    public void SetResurrection(float _fishHp)
    {
        AddHp(_fishHp);
        SetMoveSpeed(NORMAL_MOVE_SPEED);
        CancelInvokeSetGroggyReelPress();
        isReservedGroggy = false;
        if (!inGame.isReelPress) inGame.reel.Unwind();
        inGame.partnerTalk.SetFishDieNoti(false);
        inGame.fishInfo.InitFishInfoObjScale();
        inGame.fishInfo.SetFishStatus();
        inGame.partnerInfo.activeSkillInfo.SetInteractableActiveSkillButton(true);
        inGame.tensionBar.RefreshFeverButton();
        inGame.SetFightingCamera(0.2f);
    }
}
