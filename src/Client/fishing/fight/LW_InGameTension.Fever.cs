/*
 * Turns rises in tension into fever, in steps: each rise goes into one of two running totals, and
 * a total that reaches its threshold is traded for a fever gain. Every gain or spending goes
 * through AddFeverValue, which clamps the value, refreshes the button and tells the partner info.
 * InitFever clears the value and both totals together.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Reeling fills the fever, and high tension fills it faster. The player spends it on the partner's active skill or on some seconds of tapping.
partial class LW_InGameTension
{
    readonly Button btnFever;
    readonly LW_InGameFeverInfo feverInfo;

    /// <summary>
    /// The two totals grow separately, so progress in one zone is kept while the tension is in the
    /// other.
    /// </summary>
    float nowFeverValue, totalNormalTensionUpValue, totalHighTensionUpValue;

    public void InitFever()
    {
        nowFeverValue = 0;
        totalNormalTensionUpValue = 0;
        totalHighTensionUpValue = 0;
        ShowFeverButton(false);
    }

    // The button is hidden while the fish is exhausted, as it takes no hits then. The fever stays full in case the fish recovers.
    public void RefreshFeverButton() => ShowFeverButton(nowFeverValue >= CV_Define.MAX_FEVER && !inGame.fish!.IsDie());

    void ShowFeverButton(bool isCharged)
    {
        btnFever.Active = isCharged;
        feverInfo.SetActive(isCharged);
    }

    void OnBtnActiveFever()
    {
        // The fever is spent only when no other fighting event runs, since the notice would
        // replace it.
        if (nowFeverValue < CV_Define.MAX_FEVER || inGame.nowFightingEvent != eFightingEvent.None || inGame.fish!.IsDie()) return;
        AddFeverValue(-CV_Define.MAX_FEVER);
        inGame.SetFightingEvent(eFightingEvent.Fever_notice);
    }

    void CheckTotalTensionValueForFever(float rise)
    {
        // The player's bonus and the fish's resistance are summed, not multiplied: 0.2 against
        // 0.05 gives a factor of 1.15.
        float Gain(eAbilityType player, eFishAbilityType fish) =>
            1 + inGame.partnerInfo.GetTotalPlayerAbility(player) - Data.fishData.GetTotalFishAbility(fish);

        if (nowTensionValue <= Global(eGlobal.MAX_NORMAL_TENSION))
        {
            totalNormalTensionUpValue += rise;
            if (totalNormalTensionUpValue < Global(eGlobal.NORMAL_TENSION_AMOUNT_FOR_FEVER)) return;
            // The surplus is dropped: with a threshold of 10, a total of 9 and a rise of 3 leave
            // 0, not 2.
            totalNormalTensionUpValue = 0;
            AddFeverValue(Global(eGlobal.NORMAL_FEVER_DEFAULT_INC) * Gain(eAbilityType.NormalFeverInc, eFishAbilityType.NormalFeverDec));
        }
        else
        {
            totalHighTensionUpValue += rise;
            if (totalHighTensionUpValue < Global(eGlobal.HIGH_TENSION_AMOUNT_FOR_FEVER)) return;
            totalHighTensionUpValue = 0;
            AddFeverValue(Global(eGlobal.HIGH_FEVER_DEFAULT_INC)
                * Gain(eAbilityType.NormalFeverInc, eFishAbilityType.NormalFeverDec)
                * Gain(eAbilityType.HighFeverInc, eFishAbilityType.HighFeverDec));
        }
    }

    public void AddFeverValue(float value)
    {
        // A full fever refuses only gains, so the negative value that spends it still passes.
        if (value == 0 || value > 0 && nowFeverValue >= CV_Define.MAX_FEVER || inGame.fish!.IsDie() || tensionFail) return;
        nowFeverValue = Math.Clamp(nowFeverValue + value, 0, CV_Define.MAX_FEVER);
        RefreshFeverButton();
        inGame.partnerInfo.CheckActiveSkillForFever(nowFeverValue);
    }
}
