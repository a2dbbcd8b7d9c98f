/*
 * Holds the event that interrupts the fight; reeling, the skill button and the fish's effects
 * depend on its value.
 */
namespace Brinecast.Client;

// What interrupts the fight.
partial class LW_InGame_Ui
{
    public eFightingEvent nowFightingEvent;
    public float runawayPinMoveFlowTime, runawayPinMoveMaxTime;

    public eFightingEvent GetFightingEvent() => nowFightingEvent;
    public void SetFightingEvent(eFightingEvent fightingEvent) => nowFightingEvent = fightingEvent;
    public void SetActiveBrakeArrow(bool isActive) { }
}
