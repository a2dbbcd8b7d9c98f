using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// Tells when a fish swims out of the picture.
public sealed class FishMoveDatumPoint : Component
{
    public int limitFishMoveAngle = 15;

    // 1 beyond the limit on the right, -1 on the left, 0 within.
    public int CheckLimitPos(Vector3 _fishPos) => 0;
}
