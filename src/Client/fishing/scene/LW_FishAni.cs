using Brinecast.Engine;

namespace Brinecast.Client;

// Plays what a fish does.
public sealed class LW_FishAni : Component
{
    public enum eFishAni { none, f_swim, Struggle, Landing_Struggle, landing_idle, f_aqua_touch, f_bitten }

    public void SetFishAni(int fishType) { }
    public void PlayAni(eFishAni ani) { }
    public string GetAnimatorStateInfo() => "";                     // the name of the state that is playing
}
