using Brinecast.Engine;

namespace Brinecast.Client;

// How good the cast was.
public sealed class LW_InGameNotice_CastResult : View
{
    public void Init() => Active = false;
    public void SetActive(bool isActive, eCastResult _castResult) => Active = isActive;
}
