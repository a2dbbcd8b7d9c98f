using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The player's skill: the tension at which the reel is let go is judged. Some seconds have to pass between two judgements. Each Perfect adds to the
// combo, and a Miss ends it.
partial class LW_InGameTension
{
    readonly InGame_Tension_EffectFinalPin finalPinEffect;
    readonly Widget finalPinResultRange;                 // holds the zones in which to let go
    readonly Bar finalPinBar;                            // fills until the next judgement
    readonly List<Widget> finalPinResultObj = [];        // Miss, Cool, Perfect
    readonly Label textComboCount;

    tb_FinalPinInfo? tbFinalPinInfo;
    float finalPinCoolTime;
    int comboCount, displayComboCount;                   // the combo's level, which has an upper limit, and the count that the player sees

    public Paint[] ZoneColours { get; set; } = [];       // Miss, Cool, Perfect

    public bool IsFinalPinReady => finalPinCoolTime <= 0;

    void InitFinalPin()
    {
        InitFinalPinResult();                            // the last play may have ended while a judgement was shown
        finalPinEffect.Active = false;
        foreach (var zone in finalPinResultRange.Object.Children.ToArray()) zone.DestroyNow();
        foreach (var row in TableData.Instance.GetTbFinalPinInfo(inGame.tbStage.FinalFinGroupMatch))
        {
            if (row.Result <= 0 || row.Result > ZoneColours.Length) continue;
            var zone = finalPinResultRange.Add<Fill>();
            zone.Anchor = new(new(row.MinRange, 0), new(MathF.Min(row.MaxRange, 1), 1));
            zone.Colour = ZoneColours[row.Result - 1];
        }
        finalPinCoolTime = 0;
        finalPinBar.Value = 1;
        textStackInfoObj.Active = true;
        SetComboCount(0);
    }

    // Judges the tension at which the player has let go of the reel.
    public void CheckFinalPin()
    {
        if (!IsFinalPinReady) return;
        float tension = nowTensionValue / G_MAX_TENSION;
        if (TableData.Instance.GetTbFinalPinInfo(inGame.tbStage.FinalFinGroupMatch, tension) is not { Result: > 0 } row) return;
        tbFinalPinInfo = row;
        nowTensionValue -= nowTensionValue * row.TensionDecRate;
        finalPinCoolTime = row.CoolTime;
        float damage = inGame.fish!.GetNormalDamage() * row.PinDamageMultiple;
        var result = (eFinalPinResult)row.Result;
        switch (result)
        {
            case eFinalPinResult.Miss:
                SetComboCount(0);
                CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Miss);
                break;
            case eFinalPinResult.Cool:
                CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Cool);
                break;
            case eFinalPinResult.Perfect:
                CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Perfect);
                CV_Camera.Instance.SetImpactShake(0.3f);
                AddComboCount();
                damage *= 1
                    + TableData.Instance.GetTbStackBoostInfoDamageIncRate(damageLineStackCount)
                    + (TableData.Instance.GetTbFinalPinCombo(comboCount)?.FinalPinDamageInc ?? 0);
                SetDamageLineStackCount(0);
                finalPinEffect.PlayTouchEffect();
                break;
        }
        SetFinalPinResult(result);
        if (damage <= 0) return;
        damage *= (1 + inGame.partnerInfo.GetTotalPlayerAbility(eAbilityType.FinalPinDamageInc))
            * (1 - Data.fishData.GetTotalFishAbility(eFishAbilityType.FinalPinDamageDec)
                * (1 + Data.fishEventData.GetFishEventAbility(eFishAbilityType.FinalPinDamageDec)));
        inGame.fishInfo.SetDamageEffect(inGame.fish.maxHp, (int)damage, 0, true);
        inGame.fish.TakeDamage(damage);
    }

    void SetFinalPinResult(eFinalPinResult result)
    {
        CancelInvoke(InitFinalPinResult);
        InitFinalPinResult();
        var label = finalPinResultObj[(int)result - 1];
        label.Active = true;
        textStackInfoObj.Active = false;
        Bump(label);
        Invoke(InitFinalPinResult, CV_Define.FINAL_PIN_RESULT_VIEW_TIME);
    }

    void InitFinalPinResult()
    {
        foreach (var label in finalPinResultObj) label.Active = false;
        textStackInfoObj.Active = true;
    }

    // Counts down to the next judgement.
    void CoolFinalPin()
    {
        if (IsFinalPinReady) return;
        finalPinCoolTime = MathF.Max(0, finalPinCoolTime - Time.Delta);
        finalPinBar.Value = 1 - finalPinCoolTime / tbFinalPinInfo!.CoolTime;
    }

    // ---- combo ----

    void AddComboCount()
    {
        SetComboCount(comboCount + 1);
        Invoke(CheckTutorialConditionForTensionCombo, 0.2f);
    }

    void CheckTutorialConditionForTensionCombo() =>
        TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Tension_Combo, 1);

    public void SetComboCount(int count)
    {
        if (Data.CheckAutoPlay()) count = 0;
        displayComboCount = count < 1 ? 0 : displayComboCount + 1;
        textComboCount.Text = $"{displayComboCount}";
        if (displayComboCount > 0) Bump(textComboCount);
        else inGame.highComboEffect.SetActive(false, true);
        inGame.highComboEffect.SetCombo(displayComboCount);

        comboCount = Math.Min(count, TableData.Instance.GetFinalPinComboCount());
        if (comboCount < ComboColours.Length) tensionBar.FillColours = [ComboColours[comboCount]];
        SetDamageLinePosition(comboCount);
        if (comboCount == 0) SetDamageLineStackCount(0);
    }
}
