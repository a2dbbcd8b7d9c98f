using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The tension bar with its damage lines, and the button that spends a full fever on some seconds of tapping. Fight has the rules.
/// </summary>
public sealed partial class LW_InGameTension : View
{
    const float LowZone = 0.2f, HighZone = 0.8f;         // shares of the bar: below the first and above the second, it warns the player
    const float WarningTime = 0.5f;                      // seconds for which a warning outlasts its cause, or it would flicker at a zone's edge
    const float SlackPatience = 1.5f;                    // seconds in the low zone after which the reel asks to be held
    const float LineLightTime = 0.2f;

    readonly Bar tensionBar;
    readonly Widget imageLow, imageHigh;
    readonly List<Widget> tensionDamageBaseLine = [], tensionDamageLine = [];    // each line, and its light
    readonly Widget textStackInfoObj;
    readonly Label textDamageLineStackCount;             // lines that have hurt the fish since the last Perfect
    readonly Button btnFever;
    readonly LW_InGameFeverInfo feverInfo;

    LW_InGame_Ui inGame = null!;
    bool isActive;
    double warnsLowUntil, warnsHighUntil;                // in game time
    double lowSince;                                     // when the tension was last above the low zone, in game time
    int litDamageLine;

    public Paint[] ComboColours { get; set; } = [];      // the bar's colours, by the combo's level

    static CV_DataManager Data => CV_DataManager.Instance;
    static Fight Fight => Data.fight;

    public float nowTensionValue { get => Fight.Tension; set => Fight.Tension = value; }
    public float FillAmount => Fight.TensionShare;
    public bool IsRising => Fight.IsRising;
    /// <summary>
    /// True when the player should hold the reel, as the line has been nearly slack for some time. While a fish event reverses the tension, only
    /// holding loosens the line. So then it is true until the line is nearly slack.
    /// </summary>
    public bool WantsHold => Data.fishEventData.Rule.IsReversed ? FillAmount > LowZone : Time.Now - lowSince > SlackPatience;
    public float[] tensionDamageLinePosionRate => Fight.DamageLines;

    public void Init(LW_InGame_Ui page)
    {
        if (inGame != page)
        {
            inGame = page;
            int lines = TableData.Instance.GetTbTensionDamageLineCount();
            for (int i = 0; i < tensionDamageBaseLine.Count; i++) tensionDamageBaseLine[i].Active = i < lines;
        }
        InitFinalPin();
    }

    /// <summary>Shows or hides the bar, and with it its warning and the cheer for the combo.</summary>
    public void SetActive(bool _isActive, bool isFeverReset)
    {
        isActive = _isActive;
        Active = _isActive;
        if (isFeverReset) InitFever();
        inGame?.highComboEffect.SetActive(_isActive, false);         // before the first play there is no page
        if (!_isActive)
        {
            inGame?.SetWarningEffect(false);
            return;
        }
        Fight.ResetTension();
        warnsLowUntil = 0;
        warnsHighUntil = 0;
        SetTensionBar();
        foreach (var light in tensionDamageLine) light.Active = false;
    }

    /// <summary>The page calls this in each step before the fish moves, so that the fish answers the player's finger in the same step.</summary>
    public void Step()
    {
        if (!isActive) return;
        float fever = Fight.Fever;
        Fight.ChangeTension();
        if (Fight.Fever != fever) ShowFever();
        if (Fight.IsTensionLost) SetFail();
        if (!isActive) return;                                       // the fish has just got away
        CoolFinalPin();
        SetTensionBar();
    }

    void SetTensionBar()
    {
        tensionBar.Value = FillAmount;

        if (FillAmount <= LowZone) warnsLowUntil = Time.Now + WarningTime;
        else lowSince = Time.Now;
        if (FillAmount >= HighZone) warnsHighUntil = Time.Now + WarningTime;
        var (isLow, isHigh) = (Time.Now < warnsLowUntil, Time.Now < warnsHighUntil);
        // One always sees through it where the tension ends, as the zone of Perfect lies there.
        float glow = 0.35f + 0.25f * MathF.Sin((float)Time.Now * 12);
        imageLow.Alpha = isLow ? glow : 0;
        // A full bar hides how close the line is to its limit, so the warning doesn't fade meanwhile.
        imageHigh.Alpha = FillAmount >= 1 ? 1 : isHigh ? glow : 0;
        inGame.SetWarningEffect(isLow || isHigh);

        // Shortly before the line breaks the rod creaks, and a slack line ticks until it tightens: whoever looks at the fish doesn't see the bar.
        var danger = Fight.IsLineBreaking ? eSound.FX_Rod_Draw : FillAmount <= 0 && !Fight.IsRising ? eSound.FX_UI_Count : eSound.None;
        if (!CV_Sound.Instance.IsPlaying(danger)) CV_Sound.Instance.PlayEffect(danger);
    }

    void SetFail()
    {
        if (!Fight.Lose())
        {
            TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_TensionLimit, 1);
            return;
        }
        inGame.SetStatus(eInGameStatus.Fish_escape);
        if (!Data.IsLesson) inGame.partnerTalk.SetFishEscapePartnerNotice(_isTensionFail: true);
    }

    static void Bump(Widget widget)
    {
        Tween.Kill(widget.Object);
        widget.Scale = new(1.4f);
        Tween.Scale(widget.Object, 1, 0.25f, Ease.OutBack);
    }

    // ---- damage lines ----

    /// <summary>Returns the line that hits in this step, if any.</summary>
    public int? PassDamageLine()
    {
        int next = Fight.NextLine;
        var line = Fight.PassDamageLine();
        if (line is { } passed) CheckedDamageLineEffect(passed);
        if (next > 0 && Fight.NextLine == 0)
            TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Down_1stDamagePin, 1);
        return line;
    }

    void ShowDamageLines()
    {
        var rows = TableData.Instance.GetTbTensionDamageList(Fight.ComboLevel);
        foreach (var (row, line) in rows.Zip(tensionDamageBaseLine))
        {
            Tween.Kill(line.Object);
            Tween.LocalMove(line.Object, new Vector3(row.LinePositionX, row.LinePositionY, 0), Object.IsActive ? 0.3f : 0, Ease.OutBack);
            line.Turn = row.LineRotationZ;
        }
    }

    void CheckedDamageLineEffect(int line)
    {
        CancelInvoke(UnCheckDamageLineEffect);
        UnCheckDamageLineEffect();
        if (line >= tensionDamageLine.Count) return;
        litDamageLine = line;
        tensionDamageLine[line].Active = true;
        Invoke(UnCheckDamageLineEffect, LineLightTime);
    }

    void UnCheckDamageLineEffect()
    {
        if (litDamageLine < tensionDamageLine.Count) tensionDamageLine[litDamageLine].Active = false;
    }

    public void ShowDamageLineStackCount()
    {
        textDamageLineStackCount.Text = $"{Fight.LinesPassed}";
        if (Fight.LinesPassed > 0) Bump(textDamageLineStackCount);
    }

    // ---- fever ----

    public void InitFever()
    {
        Fight.ResetFever();
        ShowFeverButton(false);
    }

    /// <summary>
    /// The button is hidden while the fish is exhausted, as it takes no hits then. The fever stays full in case the fish recovers.
    /// </summary>
    public void RefreshFeverButton() => ShowFeverButton(Fight.IsFeverFull && !Fight.IsExhausted);

    void ShowFeverButton(bool isCharged)
    {
        btnFever.Active = isCharged;
        feverInfo.SetActive(isCharged);
    }

    void OnBtnActiveFever()
    {
        if (!Fight.IsFeverFull || inGame.nowFightingEvent != eFightingEvent.None || Fight.IsExhausted) return;
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Skill);
        AddFeverValue(-CV_Define.MAX_FEVER);
        inGame.SetFightingEvent(eFightingEvent.Fever_notice);
    }

    public void AddFeverValue(float value)
    {
        if (Fight.AddFever(value)) ShowFever();
    }

    void ShowFever()
    {
        RefreshFeverButton();
        inGame.partnerInfo.CheckActiveSkillForFever(Fight.Fever);
    }

    public override void ShowSample()
    {
        tensionBar.Value = 0.7f;
        tensionBar.FillColours = [ComboColours[1]];
        foreach (var (line, i) in tensionDamageBaseLine.Select((line, i) => (line, i))) line.At = new(-208 + 104 * i, 0);
        var zone = finalPinResultRange.Add<Fill>();
        zone.Anchor = new(new(0.82f, 0), new(0.92f, 1));
        zone.Colour = ZoneColours[2];
        finalPinResultObj[2].Active = true;
        SetFinalPinBar(0.6f);
        ShowFeverButton(true);
    }
}
