using Brinecast.Engine;

namespace Brinecast.Client;

// The time and score of a cup play.
public sealed class LW_InGame_MasterCupInfo : View
{
    public float maxScore;

    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool isActive) => Active = isActive;
    public void SetStartFighting() { }
    public void SetTime(float time) { }
    public void SetQkxDamage(float damage) { }
    public void SetMaxQkxDamage(float damage) { }
}
