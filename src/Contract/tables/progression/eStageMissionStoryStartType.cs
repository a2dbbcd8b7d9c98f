namespace Brinecast.Contract;

/// <summary>Which of a mission's three stories: the opening, the middle or the closing one.</summary>
public enum eStageMissionStoryStartType
{
    None = 0, Wait = 1, Progress = 2, Reward = 3
}
