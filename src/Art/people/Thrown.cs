using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>A thing that leaves the hand of whoever holds it when the arm swings forward, and flies off.</summary>
sealed class Thrown : Component
{
    // Seconds until the arm swings forward, and metres a second ahead and up.
    const float Swing = 1.02f, Speed = 9, Rise = 2.2f;

    double _since;
    Vector3 _from, _way;
    bool _flies;

    protected override void OnEnable()
    {
        _since = Time.Now;
        _flies = false;
        Object.LocalPosition = Vector3.Zero;
        Object.LocalRotation = Quaternion.Identity;
    }

    // Late, as the arm must have moved first.
    protected override void OnLateUpdate()
    {
        float flown = (float)(Time.Now - _since) - Swing;
        if (flown < 0) return;
        if (!_flies)
        {
            _flies = true;
            _from = Object.Position;
            _way = (Object.GetComponentInParents<Figure>()?.Object ?? Object).Forward;
        }
        Object.Position = _from + _way * Speed * flown + Vector3.UnitY * (Rise * flown - flown * flown);
        Object.Rotation = Pose.Looking(_way, Vector3.UnitY) * Pose.FromAngles(-90, 0, flown * 260);
    }
}
