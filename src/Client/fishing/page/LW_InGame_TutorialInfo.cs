using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows how often the player has done what the lesson asks for.</summary>
public sealed class LW_InGame_TutorialInfo : View
{
    readonly Label textTensionDamageCount;

    public void SetActive(bool isActive) => Active = isActive;
    public void SetTutorialConditionCount(int count) => textTensionDamageCount.Text = $"{count}";

    public override void ShowSample() => SetTutorialConditionCount(2);
}
