using Brinecast.Contract;
using Brinecast.Engine;
using R3;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

// The player's own hands in the harbour. They rest from the rod around something warm.
public sealed class LW_RodLobby : Component
{
    PlayerCharacterSystem _playerCharacterSystem;
    SceneObject? watch;

    public void Init()
    {
        if (_playerCharacterSystem == null)
        {
            _playerCharacterSystem = Object.AddComponent<PlayerCharacterSystem>();
            _playerCharacterSystem.Load(CV_Define.PLAYER_BASE_PARTS_INDEX);
            CV_PoolManager.Instance.Spawn(ePoolMgrCategory.PlayerAccessories, "WineGlass").SetParentLocalReset(CV_Util.FindObject(Object, "L_Hand_Dummy", includeInactive: true));
        }
        DisposableManager.Dispose(this);
        DisposableManager.Add(this, GameIoc.PlayerViewModel.WatchIndex.Subscribe(SetWatch));
        _playerCharacterSystem.Animator.Play(nameof(CV_Enum.eRodAniValue.h_glass_loop));
    }

    void SetWatch(int watchIndex)
    {
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.PlayerAccessories, watch);
        watch = watchIndex == 0 ? null
            : CV_PoolManager.Instance.Spawn(ePoolMgrCategory.PlayerAccessories, $"watch_{watchIndex}").SetParentLocalReset(CV_Util.FindObject(Object, "Watch_Root", includeInactive: true));
    }

    protected override void OnDisable() => DisposableManager.Dispose(this);
}
