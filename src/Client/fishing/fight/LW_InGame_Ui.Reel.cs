/*
 * Turns presses of the reel button into actions and advances the fight step by step. OnReelPress
 * and OnReelRelease filter the player's input, while PressReel and ReleaseReel do the work for the
 * player and auto play alike. OnFixedUpdate moves the tension bar and the fish, then
 * UpdateFighting runs the timers, skills and effects that the current event allows. When a
 * predator has eaten the fish, ApplyPredatorFishData hands the page's references over to it.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The fight, as far as the page runs it: the reel button, the damage lines, the order of each step and the exchange of the fish.
partial class LW_InGame_Ui
{
    const int DistanceFontSize = 34;

    public readonly Widget fishDamageParent;             // where the numbers of hits pop

    public bool isReelPress;
    public float shakePlusDistanceTime;                  // how long the reel has been held
    public float[] tensionDamageLinePosionRate = [];     // where on the bar the damage lines are, from 0 to 1
    public int checkedTensionDamageArr = -1;             // the line that hit last
    public int nextTensionDamageArr;                     // the first line above the tension

    /// <summary>
    /// The status has to be Fighting for both events; a mere warning of a run-away doesn't stop the
    /// reeling.
    /// </summary>
    bool IsReeling => nowStatus == eInGameStatus.Fighting && nowFightingEvent is eFightingEvent.None or eFightingEvent.RunAway_warning;

    // ---- the button ----

    void OnReelPress()
    {
        // A second press while the reel is held is dropped, or it would restart the sound and the
        // bar's rise.
        if (!Data.CheckAutoPlay() && !(IsReeling && isReelPress)) PressReel();
    }

    void OnReelRelease()
    {
        if (Data.CheckAutoPlay() || !IsReeling || !isReelPress) return;
        ReleaseReel();
        tensionBar.CheckFinalPin();
    }

    /// <summary>
    /// What a press does depends on the moment: it reels, stops a pin or hits the fish in the
    /// fever. In any other state it does nothing.
    /// </summary>
    void PressReel()
    {
        if (IsReeling)
        {
            SetReelPress(true);
            CV_Sound.Instance.StopEffect(eSound.FX_Rod_Unwind);
            if (!TutorialManager.Instance.isTutorialChapter) CV_Sound.Instance.PlayEffect(eSound.FX_Rod_Spool);
            tensionBar.SetTensionBarMoveType(eTensionBarMoveType.Up);
            CV_Camera.Instance.SetIsUpFightingFov(true);
        }
        else if (nowStatus == eInGameStatus.Fighting && nowFightingEvent == eFightingEvent.RunAway_pinMove) StopMovePinForRunAway();
        else if (nowStatus == eInGameStatus.Fighting && nowFightingEvent == eFightingEvent.Fever_start) feverActiveInfo.AddDamage(fish!.HitInFever());
        else if (nowStatus == eInGameStatus.Cast_pinMove)
        {
            CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Stop);
            castBar.StopMovePin();
        }
    }

    void ReleaseReel()
    {
        SetReelPress(false);
        // The next hold has to last the full TUG_CONTINUE_TIME again before the camera shakes.
        shakePlusDistanceTime = 0;
        fishInfo.SetNowDistanceFontSize(DistanceFontSize);
        CV_Sound.Instance.StopEffect(eSound.FX_Rod_Spool);
        if (!TutorialManager.Instance.isTutorialChapter) CV_Sound.Instance.PlayEffect(eSound.FX_Rod_Unwind);
        tensionBar.SetTensionBarMoveType(eTensionBarMoveType.Down);
        CV_Camera.Instance.SetIsUpFightingFov(false);
    }

    public void SetReelPress(bool isPress)
    {
        isReelPress = isPress;
        inGameTouch.SetActive(isPress);
        if (isPress) inGameTouch.SetPosition(Input.Current.Position);
    }

    // ---- each step, in this order; none while the game is held ----

    protected override void OnFixedUpdate()
    {
        tensionBar.Step();
        fish?.Step();
        predatorFish?.Step();
        if (nowStatus == eInGameStatus.Fighting) UpdateFighting();
    }

    void UpdateFighting()
    {
        // The clock runs in the master cup only, and stands still during an event.
        if (nowFightingEvent == eFightingEvent.None && Data.inGameType == eInGameType.MasterCup) masterCupInfo.SetTime(fightingTime += Time.Delta);
        if (IsReeling)
        {
            // The time is added only while the reel is held, as the right side isn't evaluated
            // otherwise. Past the limit, the camera shakes in each step until the release.
            if (isReelPress && (shakePlusDistanceTime += Time.Delta) > CV_Define.TUG_CONTINUE_TIME)
            {
                fishInfo.SetNowDistanceFontSize(DistanceFontSize);
                CV_Camera.Instance.CameraControllerShake(0.02f, 0.1f);
            }
            // Counts whether or not the reel is held, but pauses during events that stop the
            // reeling.
            UpdatePartnerAutoSkill();
        }
        if (CV_Camera.Instance.IsActiveCameraControllerMotos(16)) CV_Camera.Instance.CameraControllerShake(0.1f, 0.1f);
        UpdateRunAway();
        // Tested after UpdateRunAway, so that a change of event made there already counts in this
        // step.
        if (nowFightingEvent != eFightingEvent.None || TutorialManager.Instance.isTutorial) return;
        Data.fishEventData.UpdateFishEvent();
        Data.fishStatusData.UpdateFishStatus();
    }

    // ---- damage lines ----

    public int GetNextTensionDamageArr(float nowTension)
    {
        var fill = nowTension / CV_App.Instance.GetGlobal(eGlobal.MAX_TENSION);
        // Needs the lines in rising order. With lines at 0.3, 0.6 and 0.9 and a fill of 0.7, the
        // last one reached has index 1, so the result is 2. Below the first line it is 0, and past
        // the last one it equals the array's length, so check it before indexing.
        return Array.FindLastIndex(tensionDamageLinePosionRate, rate => rate <= fill) + 1;
    }

    public void SetMovingTensionDamageLine(int perfectTensionCount)
    {
        var rows = TableData.Instance.GetTbTensionDamageList(perfectTensionCount);
        // Percent become shares of the bar, 45 giving 0.45. Lines without a row keep their place.
        for (var i = 0; i < Math.Min(rows.Count, tensionDamageLinePosionRate.Length); i++) tensionDamageLinePosionRate[i] = rows[i].PositionRate / 100f;
    }

    // ---- the strike's slow motion is over ----

    public void SetFightingStatus()
    {
        Time.Scale = 1;
        SetStatus(eInGameStatus.Fighting);
    }

    // The predator takes the place of the fish that it ate.
    public void ApplyPredatorFishData()
    {
        // The old fish has to go back to the pool before fishTransform is overwritten below, or
        // its object would be lost to the page.
        if (fish != null)
        {
            fish.SetDestroyTouchComponents();
            fish.Object.Remove(fish);
            CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Fish, fishTransform);
        }
        // The fish data changes first, as GetTbFish reads from it below. The predator's references
        // are cleared after the handover, or OnFixedUpdate would step the same fish twice.
        Data.fishData.ApplyPredatorFishData();
        (fishTransform, fish, fishParent) = (predatorFishTransform, predatorFish, predatorParent);
        (predatorFishTransform, predatorFish) = (null, null);
        fish!.tbFish = Data.fishData.GetTbFish();
        fish.SetFishMouthObj();
    }
}
