using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The splash where a hit has reached a fish, larger for a critical hit. It goes back to its pool by itself.</summary>
public sealed class LW_InGame_EffectDamageWater : Component
{
    const float Seconds = 1;

    SceneObject normal = null!, cri = null!;

    protected override void OnCreate() => (normal, cri) = (Object.Find("normal")!, Object.Find("cri")!);

    public void Init(Vector3 fishPosition, bool _isCri)
    {
        normal.SetActive(!_isCri);
        cri.SetActive(_isCri);
        Object.Position = fishPosition;
        Invoke(RemoveDamage, Seconds);
    }

    void RemoveDamage() => CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Effect, Object);
}
