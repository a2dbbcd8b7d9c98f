using Brinecast.Engine;

namespace Brinecast.Client;

// Counts down what a lesson asks for.
public sealed class LW_InGame_TutorialInfo : View
{
    public void SetActive(bool isActive) => Active = isActive;
    public void SetTutorialConditionCount(int count) { }
}
