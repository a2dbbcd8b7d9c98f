namespace Brinecast.Contract;

/// <summary>What has to happen before the tutorial goes on.</summary>
public enum eTutorialNextConditionType
{
    None = 0, Select_Map_Ui = 1,
    InGame_Ready = 2, InGame_CompleteCasting = 3, InGame_CompleteBiting = 4, InGame_Success = 5, InGame_Fail = 6,
    InGame_Up_5thDamagePin = 7, InGame_Down_1stDamagePin = 8, InGame_Up_DamagePin = 9, InGame_Tension_Combo = 10, InGame_Predator_Radar = 11,
    InGame_TensionLimit = 100
}
