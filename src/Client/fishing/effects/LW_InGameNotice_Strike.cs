namespace Brinecast.Client;

/// <summary>
/// The card of the fish that was struck. It names the fish only if that has got away from the player before. When the card closes, the fight begins.
/// </summary>
public sealed class LW_InGameNotice_Strike : FishCard
{
    protected override void Fill() => Show(CV_DataManager.Instance.fishData.tbFish, isKnown: inGame.retryCount >= 1);

    protected override void InvokeHide()
    {
        inGame.SetFightingStatus();
        Active = false;
    }
}
