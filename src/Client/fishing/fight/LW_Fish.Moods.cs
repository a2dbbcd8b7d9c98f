using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Shows what the fish is doing by its colour, movement and sound, so that the player notices from afar.
partial class LW_Fish
{
    const float ColourPace = 3;                          // the larger, the faster the fish takes on a new colour
    const float RollPace = 360;                          // degrees a second

    List<MeshRenderer> _skins = [];
    Vector3 _tint = Vector3.One;
    float _roll;                                         // degrees
    float _lag;                                          // degrees by which the body has yet to turn to where the fish swims

    void FindSkins() => _skins = Object.GetComponentsInChildren<MeshRenderer>();

    public void BeginEvent()
    {
        CV_Sound.Instance.PlayEffect(IsLarge ? eSound.FX_Fish_Struggle_Big : eSound.FX_Fish_Struggle);
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pop_Open);
        CV_Camera.Instance.SetImpactShake(0.2f);
        if (moveDirect != eFishMoveDirect.Jump) SpawnWaterEffect("Water_Splash_");
    }

    // Shows the running event, as FishEventLook says. A stunned fish sways.
    void ShowMood()
    {
        var look = Data.fishEventData.Look;
        Paint(Vector3.Lerp(_tint, look.Tint, MathF.Min(1, ColourPace * Time.Delta)));
        float step = RollPace * Time.Delta;
        if (look.RollsOver) _roll = (_roll + step) % 360;
        else
        {
            float to = look.IsBellyUp ? 180 : Fight.IsStunned ? 40 * MathF.Sin((float)Time.Now * 9) : 0;
            _roll += Math.Clamp(to - _roll, -step, step);
        }
        _lag -= Math.Clamp(_lag, -step, step);
        Object.LocalAngles = new(0, _lag, _roll);
    }

    void Paint(Vector3 tint)
    {
        if (tint == _tint) return;
        _tint = tint;
        foreach (var skin in _skins) skin.Tint = new((byte)(255 * tint.X), (byte)(255 * tint.Y), (byte)(255 * tint.Z), (byte)255);
    }

    // The model goes back to its pool, and must not take the colour to the next fish.
    protected override void OnDestroy() => Paint(Vector3.One);
}
