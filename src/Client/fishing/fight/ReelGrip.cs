using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Whether somebody holds the reel. The tension, the rod and the fish ask for it; sounds, view and the finger's mark follow it here.
public sealed class ReelGrip(LW_InGameTouch mark)
{
    float _heldTime;                                     // seconds

    public bool IsHeld { get; private set; }
    public bool IsLong => _heldTime > CV_Define.TUG_CONTINUE_TIME;

    public void Hold()
    {
        TakeAway();
        SetHeld(true);
        Play(eSound.FX_Rod_Spool);
    }

    public void LetGo()
    {
        TakeAway();
        Unwind();
    }

    // The play needs the reel for something else: no line runs out, and nothing is judged.
    public void TakeAway()
    {
        SetHeld(false);
        _heldTime = 0;
        CV_Sound.Instance.StopEffect(eSound.FX_Rod_Spool);
        CV_Sound.Instance.StopEffect(eSound.FX_Rod_Unwind);
    }

    // The fish takes line, and one hears it.
    public void Unwind() => Play(eSound.FX_Rod_Unwind);

    // In each step in which the player may reel.
    public void Step()
    {
        if (!IsHeld) return;
        _heldTime += Time.Delta;
        if (IsLong) CV_Camera.Instance.CameraControllerShake(0.02f, 0.1f);
    }

    void SetHeld(bool isHeld)
    {
        IsHeld = isHeld;
        mark.SetActive(isHeld);
        CV_Camera.Instance.SetIsUpFightingFov(isHeld);
    }

    static void Play(eSound sound)
    {
        if (!TutorialManager.Instance.isTutorialChapter) CV_Sound.Instance.PlayEffect(sound);
    }
}
