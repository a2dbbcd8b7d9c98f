using Brinecast.Engine;

namespace Brinecast.Client;

// Fishes swim further out than the coast stands. So the coast grows as it gives way before them, which from the boat looks the same.
public sealed class Fairway : Component
{
    const float Free = 36, Most = 2.8f, Pace = 2;        // units, times its size, parts of the way in a second

    public SceneObject fish = null!;

    protected override void OnUpdate()
    {
        float size = Math.Clamp(fish.Position.Z / Free, 1, Most), now = Object.LocalScale.X;
        Object.LocalScale = new(now + (size - now) * MathF.Min(1, Pace * Time.Delta));
    }
}
