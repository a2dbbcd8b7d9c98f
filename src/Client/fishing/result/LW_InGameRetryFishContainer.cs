using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Holds the fish that got away, in a place of its own, while the player may try for it again.
/// A camera there films the fish for the screen that offers this.
/// </summary>
public sealed class LW_InGameRetryFishContainer : Component
{
    const float Distance = 9;                            // units from the camera to the fish
    const float TurnTime = 9;                            // seconds in which the fish turns around once

    LW_InGame_Ui inGame = null!;
    SceneObject fishParent = null!;

    public Camera Camera { get; private set; } = null!;

    protected override void OnCreate()
    {
        Object.LocalPosition = new(0, 1000, 0);          // so high that no other camera sees it
        fishParent = new("RetryFishParent", Object);
        // It looks down a little, as one would see no more than the edge of a flatfish otherwise.
        Camera = new SceneObject("RetryFishCamera", Object) { LocalPosition = new(0, 0.45f * Distance, -0.9f * Distance) }.AddComponent<Camera>();
        Camera.Object.LookAt(Object.Position);
        Camera.Enabled = false;
        Camera.Far = 2 * Distance;
        Camera.FieldOfView = 6.8f;
    }

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        Object.SetActive(false);
    }

    public void SetRetryFish()
    {
        Object.SetActive(true);
        if (inGame.fish?.Object is not { } fish) return;
        Tween.Kill(fish);
        fish.SetParent(fishParent);
        fish.LocalPosition = Vector3.Zero;
        fish.LocalRotation = Quaternion.Identity;
        fish.LocalScale = Vector3.One;
        Tween.Kill(fishParent);
        Tween.Spin(fishParent, new(0, 360, 0), TurnTime).Loop();
    }

    public void DestroyFish()
    {
        Tween.Kill(fishParent);
        Object.SetActive(false);
    }
}
