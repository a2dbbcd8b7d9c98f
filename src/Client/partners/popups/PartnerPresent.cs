using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

/// <summary>
/// The gift box, small (S) or large (L), that the selected partner holds while thanking for a gift. Events of the partner's animation tell
/// when the box appears and disappears.
/// </summary>
public sealed class PartnerPresent(string size)
{
    AnimationEventObserver? _observer;
    SceneObject? _hand, _box;
    string _shown = "", _hidden = "";                    // the animation's events that show and hide the box

    public void Await()
    {
        Release();
        int partner = GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex;
        if (CharacterManager.Instance.GetCharaterAncherTrans(partner) is not { } model) return;
        _hand = model.BaseObject.Find(nameof(CV_Enum.eAccessoriesBone.DM_Arm_Right_Hand));
        _observer = model.BaseObject.GetOrAddComponent<AnimationEventObserver>();
        _shown = CV_Define.PartnerGiftEvent(partner, size, "START");
        _hidden = CV_Define.PartnerGiftEvent(partner, size, "FINISH");
        _observer.Register(_shown, Show);
        _observer.Register(_hidden, PutAway);
    }

    void Show()
    {
        PutAway();
        _box = CV_PoolManager.Instance.Spawn(ePoolMgrCategory.PartnerAccessories, $"PresentBox_{size}").SetParentLocalReset(_hand);
    }

    void PutAway()
    {
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.PartnerAccessories, _box);
        _box = null;
    }

    public void Release()
    {
        PutAway();
        _observer?.Unregister(_shown);
        _observer?.Unregister(_hidden);
        _observer = null;
    }
}
