using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>A pin that slides to and fro. The nearer to the middle the player stops it, the harder the partner's skill hits.</summary>
public sealed class LW_InGameBrake : View
{
    const float MAX_PIN_VALUE = 100, PERFECT_INTERVAL = 20, GOOD_INTERVAL = 50;
    const float WidthOfValue = 2.4f;                     // units on the bar for each 1 of the pin's value

    readonly Picture pin;                                // shows the partner's active skill
    readonly Panel targetPerfect, targetGood;
    readonly Label pinMoveCount;

    public eBrakeResult areaResult;
    bool isPinMove;
    float pinValue;                                      // from -100 to 100
    int pinMoveDirect;
    float runawayPinMoveFlowTime;                        // how much of the running second is over
    float runawayPinMoveMaxTime;                         // the next number that the countdown shows

    public void SetActive(bool isActive)
    {
        Active = isActive;
        isPinMove = isActive;
        pinMoveCount.Active = false;
        if (!isActive) return;
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Skill_Target);
        pin.Source = ResourceHelper.GetPartnerActiveSkillName(GameIoc.PartnerViewModel.GetPartnerSkill().Active.SkillId);
        int start = CV_Util.RandomRange(-100, 100);
        pinValue = start;
        pinMoveDirect = start % 2 == 0 ? 1 : -1;
        runawayPinMoveFlowTime = 0;
        runawayPinMoveMaxTime = CV_App.Instance.GetGlobal(eGlobal.PARTNER_ACTIVE_SKILL_WAIT_TIME);
        ShowPin();
    }

    protected override void OnUpdate()
    {
        if (!isPinMove) return;
        pinValue += CV_Define.BRAKE_PIN_MOVE_SPEED * Time.Delta * pinMoveDirect;
        if (MathF.Abs(pinValue) >= MAX_PIN_VALUE)
        {
            pinValue = MAX_PIN_VALUE * pinMoveDirect;
            pinMoveDirect = -pinMoveDirect;
        }
        ShowPin();
    }

    void ShowPin()
    {
        pin.At = pin.At with { X = pinValue * WidthOfValue };
        targetPerfect.Tint = targetGood.Tint = Grade(pinValue) switch
        {
            eBrakeResult.Perfect => "red",
            eBrakeResult.Good => "gold",
            _ => "white"
        };
    }

    public static eBrakeResult Grade(float pinValue) => MathF.Abs(pinValue) switch
    {
        <= PERFECT_INTERVAL => eBrakeResult.Perfect,
        <= GOOD_INTERVAL => eBrakeResult.Good,
        _ => eBrakeResult.Miss
    };

    public void StopMovePin()
    {
        CV_Sound.Instance.StopEffect(eSound.FX_UI_Skill_Target);
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Skill_Target_On);
        isPinMove = pinMoveCount.Active = false;
        areaResult = Grade(pinValue);
        CV_Vibration.RunAway_PinStop();
        Tween.Punch(pin.Object, new(0.4f, 0.4f, 0), 0.3f);
    }

    /// <summary>Runs in each step in which the pin moves. True when the player's time is over.</summary>
    public bool CountDown()
    {
        runawayPinMoveFlowTime += Time.Delta;
        if (runawayPinMoveFlowTime < 1) return false;
        runawayPinMoveFlowTime = 0;
        SetPinMoveTime(runawayPinMoveMaxTime);
        runawayPinMoveMaxTime--;
        return runawayPinMoveMaxTime <= -1;
    }

    void SetPinMoveTime(float count)
    {
        if (count <= 0) return;
        pinMoveCount.Active = true;
        pinMoveCount.Text = $"{count:0}";
        pinMoveCount.Scale = new(3);
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Cool);
        Tween.Scale(pinMoveCount.Object, 1, 1, Ease.OutBack);
    }

    public override void ShowSample()
    {
        pinValue = 30;
        pin.Source = "partner";
        ShowPin();
        pinMoveCount.Text = "3";
    }
}
