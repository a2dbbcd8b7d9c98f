using static Brinecast.Contract.eTutorialNextConditionType;

namespace Brinecast.Contract;

/// <summary>How lessons play the table TutorialChapter: what its rows have to fit.</summary>
public static class LessonRules
{
    /// <summary>The step groups that are played when the line is about to break, and when the fish is lost.</summary>
    public const int TensionLimitGroup = 100, FailedGroup = 110;

    /// <summary>True when the next step group, which has waited for this condition, stops the time until the player has read it.</summary>
    public static bool StopsTime(eTutorialNextConditionType condition) =>
        condition is InGame_CompleteCasting or InGame_CompleteBiting or >= InGame_Up_5thDamagePin and <= InGame_Tension_Combo;
}
