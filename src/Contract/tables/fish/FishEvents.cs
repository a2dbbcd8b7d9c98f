namespace Brinecast.Contract;

// What a condition of a fish event looks at.
public enum eFishEventConditionType { None, FishHp, Distance, TensionValue }

public enum eFishEventType
{
    None, LimitTension, DecreaseDamage, ResetCombo, DecreaseDamage_FinalPin, HpRecovery, Runaway, Resurrection, Angry, Jumping, Reverse, Excitement, Hold
}
