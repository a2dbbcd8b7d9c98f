using Brinecast.Engine;

namespace Brinecast.Client;

// Holds the fish that got away and may be tried for again.
public sealed class LW_InGameRetryFishContainer : Component
{
    public void Init(LW_InGame_Ui page) { }
}
