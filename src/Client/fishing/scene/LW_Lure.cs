using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// What flies out at the end of the line.
public sealed class LW_Lure : Component
{
    public float castingDistance;

    public Vector3 GetPosition() => Object.Position;
    public void SetPosition(Vector3 position) => Object.Position = position;
}
