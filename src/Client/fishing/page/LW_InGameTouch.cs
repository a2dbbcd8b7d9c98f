using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shines where the finger holds the reel, and fades when it lets go.</summary>
public sealed class LW_InGameTouch : View
{
    readonly Widget spot;
    bool isActive;

    /// <summary>Shows nothing while the space bar holds the reel, as there is no finger then.</summary>
    public void SetActive(bool isActive)
    {
        this.isActive = isActive && Input.Current.Finger.Held;
        if (!this.isActive) return;
        Alpha = 1;
        var finger = FromScreen(Input.Current.Position);
        spot.At = new(finger.X - Extent.X / 2, Extent.Y / 2 - finger.Y);
        Tween.Kill(spot.Object);
        spot.Scale = new(0.4f);
        Tween.Scale(spot.Object, 1, 0.2f, Ease.OutBack);
    }

    protected override void OnLateUpdate()
    {
        if (!isActive && Alpha > 0) Alpha = MathF.Max(0, Alpha - Time.Delta * 5);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Alpha = 0;
    }

    public override void ShowSample() => Alpha = 1;
}
