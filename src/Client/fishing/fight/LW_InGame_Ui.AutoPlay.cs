namespace Brinecast.Client;

// Plays by itself.
partial class LW_InGame_Ui
{
    public void InitAutoPlayControl() { }
    public void AutoPlayControlReelPress() { }
    public void AutoPlayControlReelRelease() { }
    void OnBtnStopAuto() { }
}
