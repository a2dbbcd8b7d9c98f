namespace Brinecast.Contract;

/// <summary>What a condition of a fish event looks at.</summary>
public enum eFishEventConditionType { None, FishHp, Distance, TensionValue }

public enum eFishEventType
{
    None, LimitTension, DecreaseDamage, ResetCombo, DecreaseDamage_FinalPin, HpRecovery, Runaway, Resurrection, Angry, Jumping, Reverse, Excitement, Hold
}
