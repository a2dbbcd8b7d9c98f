using Brinecast.Engine;

namespace Brinecast.Client;

// What floats beside the hooked fish: its hit points, how far it is, its mood and what holds it.
public sealed class LW_InGame_FishInfo : View
{
    public SceneObject fishStatusDamageParent, fishRecoveryParent;   // where the numbers rise
    public Picture iconFishEvent;
    public Bar fishEventTimeBar;
    public Widget fishIconObj, fishEventParent;

    public void Init(LW_InGame_Ui page) { }
    public void SetActive(bool _active) => Active = _active;
    public void UpdateInfo() { }
    public void SetHp() { }
    public void SetFishStatus() { }
    public void SetStatusInfo(eFishStatusType type, bool _isActive, float time) { }
    public void SetDamageEffect(float maxHp, int _damage, int _addDamage, bool _isCri) { }
    public void SetMaxDistanceInfo() { }
    public void SetQkxDamage(float damage) { }
    public void SetMaxQkxDamage(float damage) { }
    public void SetNowDistanceFontSize(int _size) { }
    public void InitFishInfoObjScale() { }
    public void SetFishInfoObjChangeScale(bool _isDie) { }
    public void SetFishEventIconExpand() { }
    public void OnCompleteFishEventIconDeduction() { }
    public void CancelInvokeFishEventIconDeduction() { }
}
