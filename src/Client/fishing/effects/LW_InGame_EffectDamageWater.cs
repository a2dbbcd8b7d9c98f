using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// Marks on the water where a hit has reached the fish, harder for a critical one.
public sealed class LW_InGame_EffectDamageWater : Component
{
    const float Seconds = 1;

    SceneObject normal, cri;

    public static void Show(SeaEffects sea, Vector3 fishPosition, bool isCri) =>
        sea.Spawn("Effect_DamageWater", fishPosition with { Y = 0 }, Seconds).GetOrAddComponent<LW_InGame_EffectDamageWater>().Init(isCri);

    protected override void OnCreate() => (normal, cri) = (Object.Find("normal")!, Object.Find("cri")!);

    void Init(bool _isCri)
    {
        normal.SetActive(!_isCri);
        cri.SetActive(_isCri);
        Object.LocalScale = new(1 + Object.Position.Z / 10);         // or one wouldn't see it from afar
    }
}
