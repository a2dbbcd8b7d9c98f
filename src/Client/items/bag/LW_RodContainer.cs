using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Holds the equipped rod and reel in a place of their own, far above everything else, with the camera that shows them in the bag.
/// </summary>
public sealed class LW_RodContainer : Component
{
    PlayerCharacterSystem _characterSystem = null!;
    LW_ReelDistanceInfo _reelDistanceInfo = null!;
    SceneObject _glints = null!;                         // shown on a precious rod

    public Camera Camera { get; private set; } = null!;

    protected override void OnCreate()
    {
        Object.LocalPosition = new(0, 1200, 0);
        _characterSystem = new SceneObject("Player", Object).AddComponent<PlayerCharacterSystem>();
        _characterSystem.Load(CV_Define.PLAYER_BASE_PARTS_INDEX);
        foreach (string hand in new[] { "Hand_R", "Hand_L" }) _characterSystem.BaseObject.Find(hand)?.SetActive(false);
        _reelDistanceInfo = _characterSystem.BaseObject.Find("Canvas")!.AddComponent<LW_ReelDistanceInfo>();
        _glints = new SceneObject("Glints", _characterSystem.BaseObject.Find("Rod"));
        Model.Put("Effect/Glints", _glints, new(0, 0, 0.45f), scale: 0.45f);
        _glints.AddComponent<ItemEffectViewController>();
        Camera = new SceneObject("Camera", Object) { LocalPosition = new(1.25f, 0.4f, -0.85f) }.AddComponent<Camera>();
        Camera.Enabled = false;
        Camera.Near = 0.05f;
        Camera.Far = 20;
        Camera.FieldOfView = 46;
        Camera.Object.LookAt(Object.Position + new Vector3(0, 0, 0.28f));
    }

    /// <summary>Returns the line counter on the reel. It is switched off for a reel that has none.</summary>
    public LW_ReelDistanceInfo RefreshAll()
    {
        _characterSystem.RefreshRodAndReel();
        _glints.SetActive(GameIoc.InventoryViewModel.GetEquipItemByType((int)CV_Enum.eItemType.Rod)?.itemRarity >= (int)CV_Enum.eItemRarity.Special);
        _reelDistanceInfo.Init(
            GameIoc.InventoryViewModel.GetEquipItemMeshType((int)CV_Enum.eItemType.Reel) == (int)CV_Enum.eItemMeshType.View_Distance_Type);
        return _reelDistanceInfo;
    }
}
