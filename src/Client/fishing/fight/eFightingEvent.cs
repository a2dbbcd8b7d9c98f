namespace Brinecast.Client;

/// <summary>
/// What interrupts the fight: the fever, or the partner's active skill, for which the fish bolts. The skill's button begins with RunAway_start;
/// nothing in the game sets RunAway_warning, which would announce it.
/// </summary>
public enum eFightingEvent
{
    None, Fever_notice, Fever_start, Fever_result, Fever_end,
    RunAway_warning, RunAway_start, RunAway_pinMove, RunAway_pinStop, RunAway_brake_npcAni, RunAway_brake_arrow, RunAway_brake, RunAway_end
}
