using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// One fish of a school. It can only swim forwards, so it has to turn to get anywhere, and it glides between a few beats of its tail.
/// </summary>
public sealed class SchoolChild : Component
{
    const float Steepest = 0.2f;                         // the steepest way up or down: metres for each metre ahead
    const float DragTurn = 2 / 9f;                       // how far the fish turns when the player drags it: degrees for each unit of the screen
    const float FlatTilt = 40;                           // by how many degrees a flatfish shows the player its upper side as it swims past
    const float Fright = 2.6f;                           // how many times faster a startled fish swims, at most

    SchoolController _spawner = null!;
    SceneObject _model = null!;
    LW_FishAni _fishAni = null!;
    BodyWave? _body;
    int _kind;                                           // the fish's Index in the table
    float _length;                                       // the length of the scaled model
    float _fright;                                       // 1 when it was startled just now, 0 when it is calm again
    float _beat;                                         // where it is between beating its tail and gliding, as an angle in radians
    float _rest;                                         // seconds until it chooses another goal
    float _side;                                         // to which side it turns round, 1 or -1, or 0 when it doesn't
    Vector3 _way, _goal;                                 // _way is the direction in which it swims, with a length of 1
    SceneObject? _stand;                                 // where the player looks at it, or null

    public void Enter(SchoolController spawner, int fishIndex, Vector3 scale)
    {
        _spawner = spawner;
        _kind = fishIndex;
        _length = scale.Z;
        _model = CV_PoolManager.Instance.SpawnFish(fishIndex);
        _model.SetParentLocalReset(Object);
        _model.LocalScale = scale;
        _fishAni = _model.GetOrAddComponent<LW_FishAni>();
        _fishAni.SetFishAni(TableData.Instance.GetFish(fishIndex)!.FishType);
        _fishAni.PlayAni(LW_FishAni.eFishAni.f_swim);
        _body = _model.GetComponent<BodyWave>();
        IsFlat = _model.Find("Flat_body") != null;

        if (spawner.Touched != null) Object.AddComponent<TouchBox>().Tapped = () => spawner.Touched?.Invoke(this);

        // The fish begins in the middle of its way, as if it had been here for a while.
        _beat = CV_Util.RandomRange(0f, MathF.Tau);
        Object.LocalPosition = Somewhere();
        ChooseGoal();
        _way = Level(_goal - Object.LocalPosition);
        Object.LocalRotation = Pose.Looking(_way, Vector3.UnitY);
    }

    /// <summary>Takes the place of another, and swims on as that one would have.</summary>
    public void GoOnFrom(SchoolChild other)
    {
        var there = other.Object;
        (Object.LocalPosition, Object.LocalRotation, Object.LocalScale) = (there.LocalPosition, there.LocalRotation, there.LocalScale);
        (_way, _goal, _rest, _beat) = (other._way, other._goal, other._rest, other._beat);
    }

    /// <summary>Removes the fish, and gives its model back to the pool.</summary>
    public void Leave()
    {
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Fish, _model);
        Object.Destroy();
    }

    public void Touch() => _fishAni.PlayAni(LW_FishAni.eFishAni.f_aqua_touch);

    /// <summary>
    /// Brings the fish to a place where the player looks at it. A drag then turns the place, and the fish with it. With null the fish goes
    /// back to its school.
    /// </summary>
    public void ShowAt(SceneObject? stand)
    {
        _stand = stand;
        if (GetComponent<TouchBox>() is { } touch)
            touch.Dragged = stand == null
                ? null
                : by => stand.Rotation = Pose.FromAngles(by.Y * DragTurn, by.X * -DragTurn, 0) * stand.Rotation;
    }

    public bool IsShown => _stand.IsAlive();

    /// <summary>True for flatfishes and rays, of which one sees no more than an edge from beside.</summary>
    public bool IsFlat { get; private set; }

    /// <summary>The longest side of the model before it is scaled.</summary>
    public float Span => _model.GetComponentsInChildren<MeshRenderer>().Max(static mesh => mesh.Shape?.Radius ?? 0) * 2;

    public void Flee(Vector3 from, float reach)
    {
        var away = Object.LocalPosition - from;
        float near = 1 - away.Length() / (reach + _length / 2);
        if (near <= 0) return;
        _fright = MathF.Max(_fright, 0.4f + 0.6f * near);
        _goal = Clamp(Object.LocalPosition + Vector3.Normalize(away + _way * 0.3f) * 3);
        _rest = 1.2f;
    }

    // ---- where the fish swims ----

    // How far from the middle this fish may swim to each side. A long fish needs room to turn, so it keeps away from the sides and the glass.
    // One that is longer than the room swims out of the picture a little, as it would have to stand still otherwise.
    Vector3 Reach => Vector3.Max(
        _spawner.Room - new Vector3(_length * 0.5f, _length * 0.25f, _length * 0.4f),
        Vector3.Max(_spawner.Room * 0.2f, Vector3.UnitX * (_length * 0.3f)));

    Vector3 Middle => new(_spawner.Middle, 0, 0);
    Vector3 Somewhere() => Middle + Reach * new Vector3(CV_Util.RandomRange(-1f, 1f), CV_Util.RandomRange(-1f, 1f), CV_Util.RandomRange(-1f, 1f));
    Vector3 Clamp(Vector3 place) => Vector3.Clamp(place, Middle - Reach, Middle + Reach);

    // Chooses the next place to swim to. It is far to the left or right, so that the player sees the fish from its side.
    void ChooseGoal()
    {
        _goal = Somewhere();
        if (MathF.Abs(_goal.X - Object.LocalPosition.X) < Reach.X * 0.7f)
            _goal.X = _spawner.Middle - MathF.CopySign(Reach.X * CV_Util.RandomRange(0.5f, 1f), Object.LocalPosition.X - _spawner.Middle);
        _rest = CV_Util.RandomRange(5f, 11f);
    }

    // Makes a direction less steep, and its length 1.
    static Vector3 Level(Vector3 way)
    {
        float mostUp = Steepest * MathF.Sqrt(way.X * way.X + way.Z * way.Z);
        float share = MathF.Min(1, mostUp / MathF.Max(0.001f, MathF.Abs(way.Y)));
        return Vector3.Normalize(way with { Y = Math.Clamp(way.Y, -1, 1) * share } + new Vector3(0.0001f, 0, 0));
    }

    // How a fish that would touch another drifts out of its way: up, down, to the glass or away from it.
    Vector3 Aside()
    {
        var aside = Vector3.Zero;
        foreach (var other in _spawner._roamers)
        {
            if (other == this) continue;
            var gap = Object.LocalPosition - other.Object.LocalPosition;
            float lengths = _length + other._length;
            // Fishes are long, so they begin to give way while the other is still ahead, and do so gently.
            float near = 1 - (gap with { X = gap.X / 2 }).Length() / (0.25f * lengths);
            gap.X = 0;
            if (near > 0) aside += gap / MathF.Max(0.01f, gap.Length()) * (1.2f * near * other._length / lengths);       // the smaller one gives way
        }
        return aside;
    }

    // The direction in which the fish wants to swim. It keeps away from the others, and swims along with those of its own kind.
    Vector3 Wish()
    {
        var here = Object.LocalPosition;
        var wish = Vector3.Normalize(_goal - here);
        foreach (var other in _spawner._roamers)
        {
            if (other == this) continue;
            var gap = here - other.Object.LocalPosition;
            float distance = MathF.Max(0.01f, gap.Length());
            float room = 0.25f + (_length + other._length) * 0.5f;
            if (distance < room) wish += gap / distance * (1.8f * (room - distance) / room);
            else if (other._kind == _kind && distance < room * 4) wish += other._way * 0.35f - gap / distance * 0.25f;
        }
        wish = Vector3.Normalize(wish with { Z = wish.Z * 0.6f });   // the fish swims mostly along the glass
        var ahead = here + wish * (0.3f + 0.2f * _length);
        return Level(wish + (Clamp(ahead) - ahead) * 4);             // and turns before it has to stop
    }

    protected override void OnUpdate()
    {
        float step = Time.Delta;
        if (_stand.IsAlive())
        {
            GoTo(_stand, MathF.Min(1, step * 5));
            return;
        }
        if (Object.LocalScale != Vector3.One)
            Object.LocalScale = Vector3.Lerp(Object.LocalScale, Vector3.One, MathF.Min(1, step * 4));
        _rest -= step;
        FollowSchool();
        if (_rest <= 0 || Vector3.Distance(_goal, Object.LocalPosition) < 0.35f + _length * 0.15f) ChooseGoal();
        _fright = MathF.Max(0, _fright - step * 0.75f);
        _beat += step * (0.9f + 0.4f / (0.4f + _length));

        float quick = 1 + (Fright - 1) * _fright;
        float slow = 1 / (0.7f + _length);
        var before = _way;
        float turn = (1.1f + 1.6f * slow) * (1 + 2 * _fright) * step;            // the largest turn in this step, in radians
        var wish = Wish();
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(_way, wish), -1, 1));
        if (angle > 0.001f)
            _way = Level(Turned(_way, wish, MathF.Min(1, turn * MathF.Min(1, angle * 1.4f + 0.1f) / angle)));

        float glide = 0.78f + 0.22f * MathF.Sin(_beat);
        // The largest fishes are the slowest, or they would do nothing but turn in so small a room.
        float speed = 0.75f * MathF.Sqrt(_length) / (0.6f + _length) * glide * quick;
        Object.LocalPosition = KeepIn(Object.LocalPosition + (_way * speed + Aside()) * step, step);
        // The fish leans into its turns.
        float lean = Math.Clamp(Vector3.Cross(before, _way).Y / MathF.Max(step, 1e-4f) * -0.16f, -0.35f, 0.35f);
        if (IsFlat) lean -= _way.X * FlatTilt * MathF.PI / 180;
        var pose = Pose.Looking(_way, Vector3.UnitY) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean);
        Object.LocalRotation = Quaternion.Slerp(Object.LocalRotation, pose, MathF.Min(1, step * 7));
    }

    // How far the fish is outside the room, because the room has moved on with the camera.
    float Behind => MathF.Abs(Object.LocalPosition.X - _spawner.Middle) - Reach.X;
    bool IsLeftBehind => Behind > 0.5f;

    void FollowSchool()
    {
        if (MathF.Abs(_goal.X - _spawner.Middle) > Reach.X + 0.1f) ChooseGoal();
        if (IsLeftBehind) _fright = MathF.Max(_fright, MathF.Min(1, 0.3f + Behind * 0.4f));  // the fish hurries
    }

    // Leads a fish that is outside the room back without a jump. One that is far to the side has to swim back by itself.
    Vector3 KeepIn(Vector3 place, float step) =>
        Vector3.Lerp(place, IsLeftBehind ? Clamp(place) with { X = place.X } : Clamp(place), MathF.Min(1, step * 3));

    void GoTo(SceneObject stand, float share)
    {
        Object.Position = Vector3.Lerp(Object.Position, stand.Position, share);
        Object.Rotation = Quaternion.Slerp(Object.Rotation, stand.Rotation, share);
        Object.LocalScale = Vector3.Lerp(Object.LocalScale, stand.LocalScale / (Span * _length), share);
        _way = Level(Vector3.Transform(Vector3.UnitZ, Object.LocalRotation));
    }

    // Changes the pace of the tail. The animator sets the usual pace in each step, before this runs.
    protected override void OnLateUpdate() => _body?.Pace *= 0.55f + 0.45f * MathF.Sin(_beat + 0.6f) + 1.3f * _fright;

    // Turns a direction a share of the way towards another. A fish that has to turn round does so to one side until it is done, and shows the player
    // its face meanwhile.
    Vector3 Turned(Vector3 from, Vector3 to, float share)
    {
        if (Vector3.Dot(from, to) > -0.3f) _side = 0;
        else
        {
            if (_side == 0) _side = MathF.CopySign(1, from.X);
            to = Vector3.Cross(Vector3.UnitY, from) * _side;
        }
        return Vector3.Normalize(Vector3.Lerp(from, to, share));
    }
}
