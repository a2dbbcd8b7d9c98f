namespace Brinecast.Contract;

// Which of a mission's three stories: the opening, the middle or the closing one.
public enum eStageMissionStoryStartType
{
    None = 0, Wait = 1, Progress = 2, Reward = 3
}
