/*
 * Tells apart the timed steps of a play, from the intro over cast and bite to the runaway; the
 * values count up from 0, so a name put in between shifts the later ones.
 */
namespace Brinecast.Client;

// The steps that a play takes by itself after a while.
public enum eCoroutineType
{
    InvokeFishingPrepareDelay, InvokeFishing_Sunglasses_Give, InvokeFishing_Sunglasses, InvokeFishing_Sunglasses_Info, InvokeFishingHiFive_1, InvokeFishingHiFive_2,
    InvokeFishingHiFive_3, InvokeFishingHiFive_end, InvokeCastReady, InvokeSetBiteReady, InvokeSetBiteAction, InvokeCameraStrikeMoveComplete, InvokeCompleteFeverResult,
    InvokeCompleteRunAwayWarning, InvokeCompleteRunAwayStart, InvokeCompleteRunAwayPinStop, InvokeCompleteRunAwayBrakeNpcAni, InvokeSetBiting,
    InvokeCameraPredationMoveComplete
}
