using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Makes the whole picture look wet for some seconds. Another splash meanwhile adds no water.</summary>
public sealed class WaterSplashOnCamera : Component
{
    const float duringTime = 5, WetTime = 0.7f;          // seconds: in all, and until it begins to dry

    WetLens? _lens;
    SceneObject? _fish;
    float waitTimer;

    /// <summary>Drops leave the fish free.</summary>
    public void ActiveSplash(SceneObject? fish)
    {
        _fish = fish;
        if (_lens != null) return;
        waitTimer = 0;
        _lens = Object.AddComponent<WetLens>();
        Invoke(DestroySplash, duringTime);
    }

    void DestroySplash()
    {
        Object.Remove(_lens!);
        _lens = null;
    }

    protected override void OnUpdate()
    {
        if (_lens == null) return;
        waitTimer += Time.Delta;
        _lens.Dryness = MathF.Max(0, (waitTimer - WetTime) / (duringTime - WetTime));
        if (!_fish.IsAlive()) return;
        var place = CV_Camera.Instance.MainCamera.ToViewport(_fish.Position);
        _lens.Clear = new Vector2(place.X, place.Y);
    }
}
