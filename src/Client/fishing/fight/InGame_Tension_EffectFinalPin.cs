/*
 * Grows from 0.6 to 1.5 while fading out, then deactivates itself until the next play.
 */
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The flash of a Perfect.</summary>
public sealed class InGame_Tension_EffectFinalPin : View
{
    const float Seconds = 0.4f;

    protected override void OnBuilt() => Active = false;

    public void PlayTouchEffect()
    {
        // The fade runs on the view and the scaling on Object, so a replay stops both.
        Tween.Kill(this);
        Tween.Kill(Object);
        Active = true;
        Alpha = 1;
        Scale = new Vector2(0.6f);
        Tween.Scale(Object, 1.5f, Seconds);
        Tween.Fade(this, 0, Seconds, Ease.InQuad).OnDone(() => Active = false);
    }
}
