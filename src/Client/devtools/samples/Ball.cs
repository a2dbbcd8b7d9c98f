using Brinecast.Engine;

namespace Brinecast.Client;

// Marks the ball of a test scene, and does nothing to it.
public sealed class Ball : Component;
