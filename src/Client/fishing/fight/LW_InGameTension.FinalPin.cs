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
    readonly Widget finalPinBarMoveEffect;               // a spark at the bar's growing end
    readonly List<Widget> finalPinResultObj = [];        // Miss, Cool, Perfect
    readonly Label textComboCount;

    public Paint[] ZoneColours { get; set; } = [];       // Miss, Cool, Perfect

    public bool IsFinalPinReady => Fight.CanBeJudged;

    void InitFinalPin()
    {
        InitFinalPinResult();                            // the last play may have ended while a judgement was shown
        finalPinEffect.Active = false;
        textComboCount.Scale = textDamageLineStackCount.Scale = new(1);
        foreach (var zone in finalPinResultRange.Object.Children.ToArray()) zone.DestroyNow();
        foreach (var row in TableData.Instance.GetTbFinalPinInfo(inGame.tbStage.FinalFinGroupMatch))
        {
            if (row.Result <= 0 || row.Result > ZoneColours.Length) continue;
            var zone = finalPinResultRange.Add<Fill>();
            // The zone of Perfect is higher, too, for players who can't tell it from the others by its colour.
            float height = row.Result == (int)eFinalPinResult.Perfect ? 1 : 0.6f;
            zone.Anchor = new(new(row.MinRange, 0), new(MathF.Min(row.MaxRange, 1), height));
            zone.Colour = ZoneColours[row.Result - 1];
        }
        SetFinalPinBar(1);
        Fight.ResetCombo();
        ShowCombo();
    }

    /// <summary>Judges the tension at which the player has let go of the reel.</summary>
    public void CheckFinalPin()
    {
        if (Fight.Judge() is not var (result, hit)) return;
        switch (result)
        {
            case eFinalPinResult.Miss:
                ShowCombo();
                CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Miss);
                break;
            case eFinalPinResult.Cool:
                CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Cool);
                break;
            case eFinalPinResult.Perfect:
                CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Perfect);
                CV_Camera.Instance.SetImpactShake(0.3f);
                ShowCombo();
                Invoke(CheckTutorialConditionForTensionCombo, 0.2f);
                finalPinEffect.PlayTouchEffect();
                break;
        }
        SetFinalPinResult(result);
        if (hit is { } damage) inGame.fish!.TakeHit(damage, isCritical: true);
    }

    void CheckTutorialConditionForTensionCombo() =>
        TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Tension_Combo, 1);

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

    void CoolFinalPin()
    {
        if (IsFinalPinReady) return;
        Fight.WaitForJudgement();
        SetFinalPinBar(Fight.JudgementProgress);
    }

    void SetFinalPinBar(float value)
    {
        finalPinBar.Value = value;
        finalPinBarMoveEffect.Active = value < 1;
        finalPinBarMoveEffect.Anchor = new(new(value, 0.5f), new(value, 0.5f));
    }

    // ---- combo ----

    public void SetComboCount(int count)
    {
        Fight.SetPerfects(count);
        ShowCombo();
    }

    void ShowCombo()
    {
        int perfects = Fight.Perfects;
        textComboCount.Text = $"{perfects}";
        if (perfects > 0) Bump(textComboCount);
        else inGame.highComboEffect.SetActive(false, true);
        inGame.highComboEffect.SetCombo(perfects);
        if (Fight.ComboLevel < ComboColours.Length) tensionBar.FillColours = [ComboColours[Fight.ComboLevel]];
        ShowDamageLines();
        ShowDamageLineStackCount();
    }
}
