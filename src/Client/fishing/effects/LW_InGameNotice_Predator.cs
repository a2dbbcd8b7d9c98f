namespace Brinecast.Client;

/// <summary>The card of the predator that has taken the fish. When the card closes, the fight goes on with the predator.</summary>
public sealed class LW_InGameNotice_Predator : FishCard
{
    protected override void Fill() => Show(CV_DataManager.Instance.fishData.tbPredatorFish, isKnown: true);

    protected override void InvokeHide()
    {
        inGame.ShowWhiteFadeEffect();
        CV_Camera.Instance.CameraControllerMotos(PlayView.Fighting, false, 0.5f);
        inGame.hooked.ApplyPredatorFishData();
        inGame.SetFightingStatus();
        Active = false;
    }
}
