using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Two rings that turn against each other. The nearer their pins are when the player stops them, the better the cast.</summary>
public sealed class LW_InGameCast : View
{
    const int PERFECT_INTERVAL = 9, GOOD_INTERVAL = 30;  // degrees between the pins

    readonly Widget insidePin, outsidePin;

    LW_InGame_Ui inGame = null!;
    bool isPinMove;
    float insidePinValue, outsidePinValue;               // degrees
    int pinMoveDirect;                                   // 1 or -1
    int pinStopValueForAutoPlay;                         // degrees between the pins, below which auto play stops them

    public void Init(LW_InGame_Ui page) => inGame = page;

    public void SetActive(bool isActive)
    {
        CancelInvoke(InvokeHide);
        Active = isActive;
        isPinMove = isActive;
        if (!isActive) return;
        (insidePinValue, outsidePinValue) = (CV_Util.RandomRange(0, 360), CV_Util.RandomRange(0, 360));
        pinMoveDirect = outsidePinValue % 2 == 0 ? 1 : -1;           // a random angle gives a random direction
        if (CV_DataManager.Instance.CheckAutoPlay())
            pinStopValueForAutoPlay = CV_DataManager.Instance.autoPlayCastResult switch
            {
                eCastResult.Perfect => CV_Util.RandomRange(1, PERFECT_INTERVAL),
                eCastResult.Good => CV_Util.RandomRange(PERFECT_INTERVAL + 2, GOOD_INTERVAL),
                eCastResult.Miss => CV_Util.RandomRange(GOOD_INTERVAL + 5, 180),
                _ => 0
            };
        ShowPins();
    }

    void ShowPins() => (insidePin.Turn, outsidePin.Turn) = (insidePinValue, outsidePinValue);

    protected override void OnUpdate()
    {
        if (!isPinMove) return;
        float way = CV_Define.CAST_PIN_MOVE_SPEED * Time.Delta * pinMoveDirect;
        // The pins may move further in a step than the range that auto play aims at is wide, and would then jump over it
        // in every round. So auto play moves them in smaller parts, and checks after each whether to stop them.
        bool isAuto = CV_DataManager.Instance.CheckAutoPlay();
        int looks = isAuto ? Math.Max(1, (int)MathF.Ceiling(MathF.Abs(way) * 4)) : 1;
        for (int i = 0; i < looks && isPinMove; i++)
        {
            insidePinValue += way / looks;
            outsidePinValue -= way / looks;
            if (isAuto && IsTimeForAutoPlay()) StopMovePin();
        }
        ShowPins();
    }

    bool IsTimeForAutoPlay()
    {
        float apart = AngleBetween(insidePinValue, outsidePinValue);
        return apart < pinStopValueForAutoPlay && CV_DataManager.Instance.autoPlayCastResult switch
        {
            eCastResult.Perfect => true,
            eCastResult.Good => apart > PERFECT_INTERVAL,
            eCastResult.Miss => apart > GOOD_INTERVAL,
            _ => false
        };
    }

    static float AngleBetween(float a, float b)
    {
        float apart = MathF.Abs(a - b) % 360;
        return apart > 180 ? 360 - apart : apart;
    }

    public static eCastResult Grade(float inside, float outside) =>
        AngleBetween(inside, outside) switch
        {
            <= PERFECT_INTERVAL => eCastResult.Perfect,
            <= GOOD_INTERVAL => eCastResult.Good,
            _ => eCastResult.Miss,
        };

    public void StopMovePin()
    {
        if (!isPinMove) return;
        isPinMove = false;
        var result = Grade(insidePinValue, outsidePinValue);
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Stop);
        if (result != eCastResult.Miss)
        {
            CV_Sound.Instance.PlayEffect(result == eCastResult.Perfect ? eSound.FX_Perfect : eSound.FX_Good);
            inGame.noticeCastResult.SetActive(true, result);
        }
        Tween.Punch(Object, new(0.12f, 0.12f, 0), 0.35f);
        Invoke(InvokeHide, 1);
        inGame.SetStatus(eInGameStatus.Casting);
    }

    void InvokeHide() => SetActive(false);

    public override void ShowSample() => (insidePin.Turn, outsidePin.Turn) = (20, 35);
}
