using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>While the player reels, the boat leans towards a fish that pulls from the side, and slowly comes up again.</summary>
public sealed class LeaningBoat : Component
{
    const float RollPace = 5;                            // degrees a second

    public void InitBoatRotation() => Object.LocalAngles = Object.LocalAngles with { Z = 0 };

    public void SetBoatRotation(float angle, bool isReeling)
    {
        var angles = Object.LocalAngles;
        float roll = angles.Z > 180 ? angles.Z - 360 : angles.Z;
        bool isPulled = isReeling && MathF.Abs(angle) >= 8;
        float target = isPulled ? -4 * angle / 35 : 0;
        if (isPulled && angle > 0 == roll < target) return;          // the boat leans further already
        float step = RollPace * Time.Delta;
        Object.LocalAngles = angles with { Z = roll + Math.Clamp(target - roll, -step, step) };
    }
}
