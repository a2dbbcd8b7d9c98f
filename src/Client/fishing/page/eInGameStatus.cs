namespace Brinecast.Client;

// What a play is at. The page changes it, the actors follow.
public enum eInGameStatus
{
    None = -1,
    Fishing_Prepare_Delay, Fishing_Sunglasses_Give, Fishing_Sunglasses, Fishing_Sunglasses_Info, Fishing_Hifive, Fishing_Hifive_1, Fishing_Hifive_2, Fishing_Hifive_3,
    Fishing_Hifive_end, Cast_ready, Cast_pinMove, Casting, Bite_ready, Bite_action, Biting, Fighting, Fish_catch, Fish_escape, Fail, Landing, Predation,
    Partner_View                                         // only told to the partner, while the player looks at her
}
