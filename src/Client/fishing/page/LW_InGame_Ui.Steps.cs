/*
 * Carries out the timed steps of a play, from the intro through the bite to the fever and the
 * run-away of the fish. SetInvoke starts a routine that waits, checks nowStatus and hands the step
 * to Take, which turns it into a call of SetStatus or SetFightingEvent, or into a slowed close-up.
 * AllDeSpawn ends waiting routines through StopRoutines, so that they don't reach into the next
 * play.
 */
using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// What a play does by itself after a while.
partial class LW_InGame_Ui
{
    // Takes the step after so much game time, 0 meaning the next frame. Steps are never cancelled: once the fish is out of the water or away, they do nothing.
    public void SetInvoke(eCoroutineType _type, float _waitTime) => StartRoutine(SetCoroutine(_type, _waitTime));

    IEnumerator SetCoroutine(eCoroutineType type, float waitTime)
    {
        // A negative time counts as 0 here.
        yield return waitTime > 0 ? Wait.Seconds(waitTime) : null;
        // The status is read after the wait, not when the step was asked for: a fish lost during
        // the wait drops the step.
        if (nowStatus is not (eInGameStatus.Fish_catch or eInGameStatus.Fish_escape or eInGameStatus.Fail or eInGameStatus.Landing)) Take(type);
    }

    void Take(eCoroutineType step)
    {
        switch (step)
        {
            // Down to the sunglasses info, a step is named after the phase that ends; from
            // HiFive_1 on, after the one that begins.
            case eCoroutineType.InvokeFishingPrepareDelay: SetStatus(eInGameStatus.Fishing_Sunglasses_Give); break;
            case eCoroutineType.InvokeFishing_Sunglasses_Give: SetStatus(eInGameStatus.Fishing_Sunglasses); break;
            case eCoroutineType.InvokeFishing_Sunglasses: SetStatus(eInGameStatus.Fishing_Sunglasses_Info); break;
            case eCoroutineType.InvokeFishing_Sunglasses_Info: SetStatus(eInGameStatus.Fishing_Hifive); break;
            case eCoroutineType.InvokeFishingHiFive_1: SetStatus(eInGameStatus.Fishing_Hifive_1); break;
            case eCoroutineType.InvokeFishingHiFive_2: SetStatus(eInGameStatus.Fishing_Hifive_2); break;
            case eCoroutineType.InvokeFishingHiFive_3: SetStatus(eInGameStatus.Fishing_Hifive_3); break;
            case eCoroutineType.InvokeFishingHiFive_end: SetStatus(eInGameStatus.Fishing_Hifive_end); break;
            case eCoroutineType.InvokeCastReady: SetStatus(eInGameStatus.Cast_ready); break;
            case eCoroutineType.InvokeSetBiteReady: SetStatus(eInGameStatus.Bite_ready); break;
            case eCoroutineType.InvokeSetBiteAction:
                SetStatus(eInGameStatus.Bite_action);
                // Biting follows 0.3 seconds later, unless the play reaches one of the four
                // closing statuses first.
                SetInvoke(eCoroutineType.InvokeSetBiting, 0.3f);
                break;
            case eCoroutineType.InvokeSetBiting: SetStatus(eInGameStatus.Biting); break;

            case eCoroutineType.InvokeCameraStrikeMoveComplete:
                Time.Scale = 0.1f;
                noticeStrike.SetActive(true);
                CV_Camera.Instance.SetCameraControllerAnchor(7, null);
                break;
            case eCoroutineType.InvokeCameraPredationMoveComplete:
                Time.Scale = 0.1f;
                noticePredator.SetActive(true);
                CV_Sound.Instance.StopEffect(CV_Enum.eSound.FX_Rod_Spool);
                CV_Sound.Instance.StopEffect(CV_Enum.eSound.FX_Rod_Unwind);
                // Chooses 12 if 13 is active, otherwise 13, so two predations in a row can differ.
                CV_Camera.Instance.CameraControllerMotos(CV_Camera.Instance.IsActiveCameraControllerMotos(13) ? 12 : 13, true, 0.5f);
                break;

            case eCoroutineType.InvokeCompleteFeverResult: SetFightingEvent(eFightingEvent.Fever_end); break;
            case eCoroutineType.InvokeCompleteRunAwayWarning:
                // Without a fish the comparison gives null == false, which is false, so nothing
                // starts. A warning that has given way to another event is ignored too.
                if (fish?.IsDie() == false && nowFightingEvent == eFightingEvent.RunAway_warning) SetFightingEvent(eFightingEvent.RunAway_start);
                break;
            // The clock goes back to 0 before the event is set, so that the pin doesn't start with
            // time left from an earlier run.
            case eCoroutineType.InvokeCompleteRunAwayStart:
                (runawayPinMoveFlowTime, runawayPinMoveMaxTime) = (0, CV_App.Instance.GetGlobal(CV_Enum.eGlobal.PARTNER_ACTIVE_SKILL_WAIT_TIME));
                SetFightingEvent(eFightingEvent.RunAway_pinMove);
                break;
            case eCoroutineType.InvokeCompleteRunAwayPinStop: SetFightingEvent(eFightingEvent.RunAway_brake_npcAni); break;
            case eCoroutineType.InvokeCompleteRunAwayBrakeNpcAni: SetFightingEvent(eFightingEvent.RunAway_brake_arrow); break;
        }
    }
}
