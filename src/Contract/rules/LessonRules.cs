using static Brinecast.Contract.eTutorialNextConditionType;

namespace Brinecast.Contract;

/// <summary>How the game plays the rows of the table TutorialChapter, as far as these have to fit that.</summary>
public static class LessonRules
{
    /// <summary>The step groups that are played when the line is about to break, and when the fish is lost.</summary>
    public const int TensionLimitGroup = 100, FailedGroup = 110;

    /// <summary>True when time stands still until the player has read the step group that follows on this.</summary>
    public static bool StopsTime(eTutorialNextConditionType condition) =>
        condition is InGame_CompleteCasting or InGame_CompleteBiting or >= InGame_Up_5thDamagePin and <= InGame_Tension_Combo;
}
