using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The fish that was hooked, or the predator that comes for it.
public sealed class LW_Fish : Component
{
    public tb_FishEx tbFish;
    public SceneObject fishParent;                       // carries the position, the model below it the jumps
    public float nowHp, addHp, maxHp;                    // set the change and call AddFishHpNew
    public float nowDistance, maxDistance;               // metres
    public bool isBeforeMoveLeft;

    public void Init(LW_InGame_Ui _inGame, bool _isPredator) { }
    public void SetStatus(eInGameStatus _status) { }
    public void SetFightingEvent(eFightingEvent fightingEvent) { }
    public bool IsDie() => nowHp <= 0;
    public void AddFishHpNew() { }
    public void SetFishDie() { }
    public void SetResurrection(float _fishHp) { }
    public float GetNormalDamage() => 0;
    public float GetFishScale() => Object.LocalScale.X;
    public void SetMoveSpeed(float _speed) { }
    public void SetFishMouthObj() { }
    public void SetDestroyTouchComponents() { }
    public void PlayLandingStruggle(bool _isPlayerTouch) { }
}
