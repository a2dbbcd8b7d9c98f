namespace Brinecast.Client;

/// <summary>
/// The phases of a play. The page changes the phase, and the actors follow.
/// The order counts, as some places ask whether the phase lies between two others.
/// </summary>
public enum eInGameStatus
{
    None = -1,
    // the intro
    Fishing_Prepare_Delay, Fishing_Sunglasses_Give, Fishing_Sunglasses, Fishing_Sunglasses_Info,
    Fishing_Hifive, Fishing_Hifive_1, Fishing_Hifive_2, Fishing_Hifive_3, Fishing_Hifive_end,
    // the cast and the bite
    Cast_ready, Cast_pinMove, Casting, Bite_ready, Bite_action, Biting,
    // the fight and its ends
    Fighting, Fish_catch, Fish_escape, Fail, Landing, Predation,
    Partner_View                                         // only told to the partner, while the player looks there
}
