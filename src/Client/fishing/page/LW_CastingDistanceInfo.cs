using Brinecast.Engine;

namespace Brinecast.Client;

// Flies along with the lure and tells how far it got.
public sealed class LW_CastingDistanceInfo : View
{
    public void Init(LW_InGame_Ui inGame) { }
    public void SetActive(bool isActive) => Active = isActive;
    public void SetDistance(float depth) { }
}
