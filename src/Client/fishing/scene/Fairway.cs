using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Moves the coast away from a fish that swims further out than the coast stands. It does so by making the coast larger,
/// which looks the same from the boat.
/// </summary>
public sealed class Fairway : Component
{
    const float Free = 36;                               // units from the boat within which a fish doesn't move the coast
    const float Most = 2.8f;                             // times the coast's own size
    const float Pace = 2;                                // the larger, the faster the coast grows and shrinks

    public SceneObject fish = null!;

    protected override void OnUpdate()
    {
        float size = Math.Clamp(fish.Position.Z / Free, 1, Most), now = Object.LocalScale.X;
        Object.LocalScale = new(now + (size - now) * MathF.Min(1, Pace * Time.Delta));
    }
}
