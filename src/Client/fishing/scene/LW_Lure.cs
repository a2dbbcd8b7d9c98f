using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The lure. It flies out at the end of the line, and floats there until something bites.</summary>
public sealed class LW_Lure : Component
{
    const float SwingTime = 0.45f;                       // seconds until the swinging rod lets the lure go
    const float FloatDepth = -0.1f;

    public float castingDistance;                        // metres
    public bool isThrown;                                // in a cast: false until the rod lets the lure go

    LW_Rod rod = null!;
    LW_InGame_Ui inGame = null!;
    SceneObject? _model, _ring;

    /// <summary>The lure's upper end, where the line is tied.</summary>
    public SceneObject Ring => _ring ??= new("Ring", Object) { LocalPosition = new(0, 0.9f, 0) };

    public void Init(LW_Rod _rod, LW_InGame_Ui _inGame)
    {
        rod = _rod;
        inGame = _inGame;
    }

    public void SetModel(int itemIndex)
    {
        var pools = CV_PoolManager.Instance;
        pools.DeSpawn(CV_PoolManager.ePoolMgrCategory.Object, _model);
        // A new lure that nobody has modelled yet looks like the one that everybody has.
        if (!CV_PoolManager.IsModelled(CV_PoolManager.ePoolMgrCategory.Object, $"Lure_{itemIndex}")) itemIndex = CV_Define.DEFAULT_LURE_ITEM_INDEX;
        _model = pools.Spawn(CV_PoolManager.ePoolMgrCategory.Object, $"Lure_{itemIndex}").SetParentLocalReset(Object);
    }

    public Vector3 GetPosition() => Object.Position;
    public void SetPosition(Vector3 position) => Object.Position = position;
    public void SetActive(bool isActive) => Object.SetActive(isActive);

    public void SetCasting()
    {
        castingDistance = CV_Util.RandomRange(CV_Define.POINT_CASTING, CV_Define.POINT_CASTING + 10);
        isThrown = false;
        var place = new Vector3(1.5f, FloatDepth, castingDistance / CV_Define.CALCULATE_CASTING_FISH_POS_FOR_DISTANCE);
        Tween.Kill(this);
        Tween.Sequence(this)
            .Wait(SwingTime)
            .Append(() => isThrown = true)
            .Append(Tween.Jump(Object, place, 10, CV_Define.CASTINT_TIME))
            .OnDone(FallIntoWater);
    }

    void FallIntoWater()
    {
        if (inGame.nowStatus != eInGameStatus.Casting) return;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Water_Plop);
        inGame.LurePlop = inGame.sea.Spawn("Water_Plop", Object.Position with { Y = 0 });
        rod.rodLine.isFallDownWater = true;
    }

    protected override void OnLateUpdate()
    {
        var place = Object.Position;
        Object.LocalScale = new(0.15f * (1 + MathF.Max(0, place.Z) / 5));        // it is small, so it is drawn the larger the further away it is
        // In the air, its upper end points to the rod, as the line pulls there. It floats upright, and rocks on the waves.
        var line = rod.rodLine.Tip - place;
        float rocking = place.Y < 0 ? 12 * MathF.Sin((float)Time.Now * 2.5f) : 0;
        Object.LocalAngles = new(MathF.Atan2(line.Z, line.Y) * 180 / MathF.PI * Math.Clamp(place.Y, 0, 1), 0, rocking);
    }
}
