using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Lets the loose ends of hair and scarves hang down, lag behind and swing. This works out how far the ends are moved; the shader moves every
/// corner by its share of that, as <see cref="Clay.Loosen"/> told.
/// </summary>
sealed class Dangle : Component
{
    // The ends swing 1.5 times a second, calm down slowly (1 would be at once), and never move farther than 0.3 metres.
    const float Pace = MathF.Tau * 1.5f, Calm = 0.28f, Most = 0.3f;
    static readonly Material Hair = new(Toon.Moving("p += motion.xyz * loose;"));

    /// <summary>Where the ends are at rest, seen from the object.</summary>
    public Vector3 Ends { get; set; }
    Vector3 _ends, _speed;
    double _last = -1;
    MeshRenderer _renderer = null!;

    protected override void OnCreate()
    {
        _renderer = GetComponent<MeshRenderer>()!;
        _renderer.Material = Hair;
        _renderer.Slack = Most;
    }

    protected override void OnDisable() => _last = -1;

    protected override void OnLateUpdate()
    {
        var (root, turn) = (Object.Position, Object.Rotation);
        var stiff = root + Vector3.Transform(Ends, turn);
        var goal = Vector3.Lerp(stiff, root - Vector3.UnitY * Ends.Length(), 0.45f);
        float delta = (float)(Time.Now - _last);
        if (_last < 0 || delta > 0.5f || Vector3.Distance(_ends, goal) > 1)
        {
            _ends = goal;
            _speed = default;
        }
        else
            for (int i = 0; i < 2; i++)
            {
                _speed += ((goal - _ends) * Pace * Pace - _speed * 2 * Calm * Pace) * (delta / 2);
                _ends += _speed * (delta / 2);
            }
        _last = Time.Now;
        var away = Vector3.Transform(_ends - stiff, Quaternion.Inverse(turn));
        if (away.Length() > Most) away *= Most / away.Length();
        _renderer.Motion = new(away, 0);
    }
}
