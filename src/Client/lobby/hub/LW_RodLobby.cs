/*
 * Builds the hand on the first Init and refreshes it on later ones. LobbyViewController calls Init
 * whenever it switches the harbour on.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

/// <summary>The player's own hand in the harbour: it holds a glass instead of the rod.</summary>
public sealed class LW_RodLobby : Component
{
    PlayerCharacterSystem? _playerCharacterSystem;

    public void Init()
    {
        // The field also marks the first call: without this check, each return would add another
        // character and another glass.
        if (_playerCharacterSystem == null)
        {
            _playerCharacterSystem = Object.AddComponent<PlayerCharacterSystem>();
            _playerCharacterSystem.Load(CV_Define.PLAYER_BASE_PARTS_INDEX);
            Object.Find("Hand_R")?.SetActive(false);
            CV_PoolManager.Instance.Spawn(ePoolMgrCategory.PlayerAccessories, "WineGlass").SetParentLocalReset(Object.Find("L_Hand_Dummy"));
        }
        // Stands outside the block, so that a later call puts on the watch again and restarts the
        // loop.
        _playerCharacterSystem.WearWatch();
        _playerCharacterSystem.Animator.Play(nameof(CV_Enum.eRodAniValue.h_glass_loop));
    }
}
