using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Flies along with the lure and tells how far it got. While the player waits for a bite, the number changes a little now and then,
/// as if the water moved the lure.
/// </summary>
public sealed class LW_CastingDistanceInfo : View
{
    readonly Label textDistance, textDistanceUnit;

    LW_InGame_Ui? inGame;
    float distanceValue;                                 // from the boat to the lure, in units of the scene
    float addDistanceTime, addDistanceRandTime;          // seconds since the number last drifted, and between two such changes
    bool isAddDistanceUp, isFallDown;

    public void Init(LW_InGame_Ui inGame)
    {
        this.inGame = inGame;
        isFallDown = false;
        distanceValue = 0;
        addDistanceTime = 0;
        Alpha = 0;                                       // unseen until it has been moved to the lure
        ChooseDrift();
        SetActive(true);
    }

    public void SetActive(bool isActive) => Active = isActive;

    protected override void OnFixedUpdate()
    {
        if (inGame == null) return;                      // the view is shown as a sample, without a play
        var line = inGame.rod.rodLine;
        if (!line.isFallDownWater)
        {
            if (line.isLineStateCurveDown || inGame.nowStatus == eInGameStatus.Bite_ready) Drift();
            else if (inGame.nowStatus == eInGameStatus.Casting) Follow(inGame.rod.lure.GetPosition());
        }
        else if (!isFallDown)
        {
            isFallDown = true;
            Tween.LocalY(Object, At.Y + 24, 1, Ease.OutElastic);
            CV_Vibration.LureDown();
        }
        SetDistance(distanceValue);
    }

    void Follow(Vector3 lure)
    {
        At = inGame!.PlaceWithin(lure, Extent.X) - new Vector2(0, 44);
        distanceValue = lure.Z;
        Alpha = 1;
    }

    void Drift()
    {
        addDistanceTime += Time.Delta;
        if (addDistanceTime <= addDistanceRandTime) return;
        addDistanceTime = 0;
        distanceValue += isAddDistanceUp ? 0.05f : -0.05f;
        ChooseDrift();
    }

    // Chooses by chance whether the number grows or shrinks next, and after how many seconds.
    void ChooseDrift()
    {
        isAddDistanceUp = CV_Util.RandomRange(0, 2) == 0;
        addDistanceRandTime = CV_Util.RandomRange(0.5f, 1.5f);
    }

    public void SetDistance(float distance)
    {
        float metres = distance * CV_Define.CALCULATE_CASTING_FISH_POS_FOR_DISTANCE;
        (textDistance.Text, textDistanceUnit.Text) = DistanceText.Of(metres);
        inGame?.rod.reelDistanceInfo?.SetDistance(metres);
    }

    public override void ShowSample() => SetDistance(12);
}
