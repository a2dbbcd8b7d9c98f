using Brinecast.Engine;

namespace Brinecast.Client;

// Makes the whole picture look wet for some seconds.
public sealed class WaterSplashOnCamera : Component
{
    public void ActiveSplash() { }
}
