using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Grasps the reel and lets go of it. It also plays the reel's sounds, widens the camera's view and shows the mark under the finger.
/// </summary>
public sealed class ReelGrip(LW_InGameTouch mark)
{
    float _heldTime;                                     // seconds since the reel was grasped

    static Fight Fight => CV_DataManager.Instance.fight;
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

    /// <summary>Ends the hold because something else begins. No line runs out then, and the player isn't judged.</summary>
    public void TakeAway()
    {
        SetHeld(false);
        _heldTime = 0;
        CV_Sound.Instance.StopEffect(eSound.FX_Rod_Spool);
        CV_Sound.Instance.StopEffect(eSound.FX_Rod_Unwind);
    }

    /// <summary>Lets the player hear that the fish takes line.</summary>
    public void Unwind() => Play(eSound.FX_Rod_Unwind);

    /// <summary>Runs in each step in which the player may reel.</summary>
    public void Step()
    {
        if (!Fight.IsReelHeld)
        {
            if (Fight.IsExhausted) CV_Sound.Instance.StopEffect(eSound.FX_Rod_Unwind);           // the fish takes no more line
            return;
        }
        _heldTime += Time.Delta;
        if (IsLong) CV_Camera.Instance.CameraControllerShake(0.02f, 0.1f);
    }

    void SetHeld(bool isHeld)
    {
        Fight.IsReelHeld = isHeld;
        mark.SetActive(isHeld);
        CV_Camera.Instance.SetIsUpFightingFov(isHeld);
    }

    static void Play(eSound sound)
    {
        if (!TutorialManager.Instance.isTutorialChapter) CV_Sound.Instance.PlayEffect(sound);
    }
}
