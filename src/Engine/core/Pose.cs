using System.Numerics;

namespace Brinecast.Engine;

/// <summary>Rotations in the left-handed world.</summary>
public static class Pose
{
    const float Degree = MathF.PI / 180;

    public static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);
    public static Quaternion FromAngles(float x, float y, float z) => FromAngles(new Vector3(x, y, z));

    /// <summary>The rotation that turns z to the direction and keeps y as near to up as it can.</summary>
    public static Quaternion Looking(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(direction);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-8f) x = Vector3.Cross(Vector3.UnitZ, z);      // looking straight up or down
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Degrees from 0 to 360, as <see cref="FromAngles(Vector3)"/> takes them.</summary>
    public static Vector3 ToAngles(this Quaternion q)
    {
        float sine = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x = MathF.Asin(sine), y, z;
        // Straight up or down, turns about y and z are the same, so all of it counts as y.
        if (MathF.Abs(sine) > 0.9999f) (y, z) = (2 * MathF.Atan2(q.Y, q.W), 0);
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Wrap(x), Wrap(y), Wrap(z));

        static float Wrap(float radians)
        {
            float d = radians / Degree;
            return d < -0.0001f ? d + 360 : MathF.Max(0, d);
        }
    }
}
