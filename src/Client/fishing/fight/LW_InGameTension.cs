using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The tension bar shows how hard the fishing line is pulled. The damage lines on it hurt the fish when the rising tension passes them. The fish gets
// away when the tension stays at the top or at zero for too long.
public sealed partial class LW_InGameTension : View
{
    enum eTensionBarShakeType { Normal, Hold, Die }

    const float ShakeTurnTime = 0.1f;                    // seconds
    const float NormalShake = 2, HoldShake = 200;        // by how much the tension trembles: in a step, and in a second
    const float LowZone = 0.2f, HighZone = 0.8f;         // shares of the bar: below the first and above the second, it warns the player
    const float WarningTime = 0.5f;                      // seconds for which a warning outlasts its cause, or it would flicker at a zone's edge

    readonly Bar tensionBar;
    readonly Widget imageLow, imageHigh;

    LW_InGame_Ui inGame { get; set; } = null!;
    bool isActive, tensionFail, isTensionBarPlusShake;
    float G_MAX_TENSION;                                 // the tension at the end of the bar
    float tensionBarShakeTime, tensionLowFlowTime, tensionHighFlowTime;
    double warnsLowUntil, warnsHighUntil;                // in game time

    public float nowTensionValue;
    // By how much the last step of reeling raised the tension. While the fish is exhausted, this value stays as it was.
    public float addTensionUpValue;

    public Paint[] ComboColours { get; set; } = [];      // the bar's colours, by the combo's level

    static CV_DataManager Data => CV_DataManager.Instance;
    static float Global(eGlobal key) => CV_App.Instance.GetGlobal(key);

    // The highest tension, which is above the end of the bar.
    float Limit => G_MAX_TENSION * (1 + Global(eGlobal.FAIL_MAX_TENSION_RATE));

    // The tension rises while the reel is held, but during the fish event Reverse while it is let go.
    public bool IsRising => inGame.isReelPress != (Data.fishEventData.fishEventType == eFishEventType.Reverse);
    public float FillAmount => Math.Clamp(nowTensionValue / G_MAX_TENSION, 0, 1);

    public void Init(LW_InGame_Ui page)
    {
        if (inGame != page)
        {
            inGame = page;
            G_MAX_TENSION = Global(eGlobal.MAX_TENSION);
            InitDamageLines();
            InitFinalPinResult();
        }
        InitFinalPin();
    }

    // Shows or hides the bar, and with it its warning and the cheer for the combo.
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
        nowTensionValue = 0.5f * G_MAX_TENSION;
        tensionFail = false;
        tensionLowFlowTime = 0;
        tensionHighFlowTime = 0;
        warnsLowUntil = 0;
        warnsHighUntil = 0;
        SetTensionBar();
        ForgetDamageLines();
    }

    // ---- each step of the fight ----

    // The page calls this before the fish moves, so that the fish answers the player's finger in the same step.
    public void Step()
    {
        if (!isActive) return;
        if (inGame.isReelPress) Rise();
        else Sink();
        if (!isActive) return;                                       // the fish has just got away
        CoolFinalPin();
        if (nowTensionValue <= 0)
        {
            nowTensionValue = 0;
            tensionLowFlowTime += Time.Delta;
            if (tensionLowFlowTime >= Global(eGlobal.FAIL_MIN_TENSION_DELAY_TIME)) SetFail(-1);
        }
        else tensionLowFlowTime = 0;
        if (isActive) SetTensionBar();
    }

    void Rise()
    {
        var fishEvent = Data.fishEventData.fishEventType;
        float speed = Global(eGlobal.DEFAULT_TENSION_UP_SPEED)
            * ((Data.fishData.GetTotalFishAbility(eFishAbilityType.Str) - inGame.partnerInfo.GetTotalPlayerAbility(eAbilityType.Str)) / 100 + 1);
        speed = Math.Clamp(speed, Global(eGlobal.MIN_TENSION_UP_SPEED), Global(eGlobal.MAX_TENSION_UP_SPEED));
        if (!TutorialManager.Instance.IsAbout(eTutorialNextConditionType.InGame_Down_1stDamagePin))
            switch (fishEvent)
            {
                case eFishEventType.Jumping:
                    speed *= 1 + Global(eGlobal.TENSION_UP_FOR_FISH_EVENT_JUMPING);
                    break;
                case eFishEventType.Reverse:
                    FindNextDamageLine();
                    speed = -speed;
                    break;
                case eFishEventType.Runaway:
                    speed *= 1 - Global(eGlobal.TENSION_RATE_FOR_FISH_EVENT_RUNAWAY);
                    break;
                case eFishEventType.Hold:
                    speed = Global(eGlobal.HOLD_EVENT_TENSION_UP_SPEED);
                    break;
            }

        if (inGame.fish!.IsDie()) SetTensionBarShake(eTensionBarShakeType.Die);
        else
        {
            SetTensionBarShake(fishEvent == eFishEventType.Hold ? eTensionBarShakeType.Hold : eTensionBarShakeType.Normal);
            addTensionUpValue = speed * Time.Delta;
            nowTensionValue += addTensionUpValue;
            CheckTotalTensionValueForFever(addTensionUpValue);
        }

        if (nowTensionValue < Limit) tensionHighFlowTime = 0;
        else
        {
            nowTensionValue = Limit;
            tensionHighFlowTime += Time.Delta;
            if (tensionHighFlowTime >= Global(eGlobal.FAIL_MAX_TENSION_DELAY_TIME)) SetFail(G_MAX_TENSION);
        }
    }

    void Sink()
    {
        tensionHighFlowTime = 0;
        var fishEvent = Data.fishEventData.fishEventType;
        float speed = Global(eGlobal.DEFAULT_TENSION_DOWN_SPEED);
        if (inGame.fish!.IsDie()) speed *= 0.7f;
        else if (fishEvent == eFishEventType.Reverse)
        {
            FindNextDamageLine();
            speed = -speed;
        }
        else if (fishEvent == eFishEventType.Hold) speed *= 1 + Global(eGlobal.HOLD_EVENT_TENSION_DOWN_SPEED);

        // While a lesson asks the player to reach the fifth damage line, the tension doesn't sink.
        if (TutorialManager.Instance.IsAbout(eTutorialNextConditionType.InGame_Up_5thDamagePin)) return;
        if (fishEvent is eFishEventType.Jumping or eFishEventType.Runaway) SetTensionBarShake(eTensionBarShakeType.Hold);
        else nowTensionValue -= speed * Time.Delta;
    }

    void SetTensionBarShake(eTensionBarShakeType type)
    {
        tensionBarShakeTime += Time.Delta;
        if (tensionBarShakeTime > ShakeTurnTime)
        {
            tensionBarShakeTime = 0;
            isTensionBarPlusShake = !isTensionBarPlusShake;
        }
        float shake = type == eTensionBarShakeType.Normal ? NormalShake : Time.Delta * HoldShake;
        nowTensionValue += isTensionBarPlusShake ? shake : -shake;
    }

    void SetTensionBar()
    {
        tensionBar.Value = FillAmount;

        if (FillAmount <= LowZone) warnsLowUntil = Time.Now + WarningTime;
        if (FillAmount >= HighZone) warnsHighUntil = Time.Now + WarningTime;
        var (isLow, isHigh) = (Time.Now < warnsLowUntil, Time.Now < warnsHighUntil);
        float glow = 0.55f + 0.45f * MathF.Sin((float)Time.Now * 12);
        (imageLow.Alpha, imageHigh.Alpha) = (isLow ? glow : 0, isHigh ? glow : 0);
        inGame.SetWarningEffect(isLow || isHigh);
    }

    // The fish gets away. In the guided lessons the tension goes back to the middle instead.
    void SetFail(float _tension)
    {
        if (TutorialManager.Instance.IsSafe)
        {
            nowTensionValue = 0.5f * G_MAX_TENSION;
            TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_TensionLimit, 1);
            return;
        }
        nowTensionValue = _tension;
        tensionFail = true;
        inGame.SetStatus(eInGameStatus.Fish_escape);
        if (!Data.IsLesson) inGame.partnerTalk.SetFishEscapePartnerNotice(_isTensionFail: true);
    }

    static void Bump(Widget widget)
    {
        Tween.Kill(widget.Object);
        widget.Scale = new(1.4f);
        Tween.Scale(widget.Object, 1, 0.25f, Ease.OutBack);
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
        ShowFeverButton(true);
    }
}
