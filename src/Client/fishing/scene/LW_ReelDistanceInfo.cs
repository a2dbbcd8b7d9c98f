using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The line counter on the reel.</summary>
public sealed class LW_ReelDistanceInfo : Component
{
    float distance;                                      // metres
    bool isActive;

    /// <summary>What the counter shows. The page writes it beside the reel.</summary>
    public string Text { get; private set; } = "";

    public void Init(bool isShown)
    {
        SetActive(isShown);
        SetDistance(0);
    }

    public void SetActive(bool isActive)
    {
        this.isActive = isActive;
        Object.SetActive(isActive);
    }

    public void SetDistance(float metres)
    {
        if (!isActive) return;
        distance = metres;
        var (number, unit) = DistanceText.Of(metres);
        Text = $"{number} {unit}";
    }

    /// <summary>Called after the player has chosen another unit of length.</summary>
    public void Refresh() => SetDistance(distance);
}
