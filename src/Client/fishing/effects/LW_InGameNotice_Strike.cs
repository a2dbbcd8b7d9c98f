namespace Brinecast.Client;

// The card of the fish that was struck. Who it is shows only when it has got away before. When the card goes, the fight begins.
public sealed class LW_InGameNotice_Strike : FishCard
{
    protected override void Fill() => Show(CV_DataManager.Instance.fishData.tbFish, isKnown: inGame.retryCount >= 1);

    protected override void InvokeHide()
    {
        inGame.SetFightingStatus();
        Active = false;
    }
}
