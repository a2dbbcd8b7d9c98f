using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// Tells when a fish swims out of the picture, as seen from this point.
public sealed class FishMoveDatumPoint : Component
{
    public int limitFishMoveAngle = 15;                  // degrees to either side

    // 1 beyond the limit on the right, -1 on the left, 0 within.
    public int CheckLimitPos(Vector3 _fishPos)
    {
        var seen = Object.ToLocal(_fishPos);
        float angle = MathF.Atan2(seen.X, seen.Z) * 180 / MathF.PI;
        return angle > limitFishMoveAngle ? 1 : angle < -limitFishMoveAngle ? -1 : 0;
    }
}
