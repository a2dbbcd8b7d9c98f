using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Marks the ball of a test scene, and does nothing to it.</summary>
public sealed class Ball : Component;
