using Brinecast.Engine;

namespace Brinecast.Client;

// Makes the whole picture look wet for some seconds. Another splash meanwhile changes nothing.
public sealed class WaterSplashOnCamera : Component
{
    const float duringTime = 5, WetTime = 0.7f;          // seconds: in all, and until it begins to dry

    WetLens? _lens;
    float waitTimer;

    public void ActiveSplash()
    {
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
    }
}
