using Brinecast.Engine;

namespace Brinecast.Client;

// The line counter on the reel.
public sealed class LW_ReelDistanceInfo : Component
{
    public void Init(bool isShown) { }
    public void SetActive(bool isActive) { }
    public void SetDistance(float metres) { }
    public void Refresh() { }
}
