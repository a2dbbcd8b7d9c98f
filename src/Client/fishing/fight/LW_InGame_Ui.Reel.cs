namespace Brinecast.Client;

// The fight, as far as the page runs it: the reel button, the damage lines and the exchange of the fish.
partial class LW_InGame_Ui
{
    public bool isReelPress;
    public float shakePlusDistanceTime;                  // how long the reel has been held
    public float[] tensionDamageLinePosionRate = [];
    public int checkedTensionDamageArr = -1, nextTensionDamageArr;

    void OnReelPress() { }
    void OnReelRelease() { }
    public void SetReelPress(bool isPress) => isReelPress = isPress;
    public int GetNextTensionDamageArr(float nowTension) => 0;
    public void SetMovingTensionDamageLine(int perfectTensionCount) { }
    public void SetFightingStatus() { }
    public void ApplyPredatorFishData() { }
}
