using System.Collections;
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>An archer who turns slowly above the sea. One press draws the bow, a later one lets the arrow go.</summary>
public sealed class BSAnimations1 : View
{
    const float DrawTime = 5, TurnSpeed = 4, ArrowSpeed = 50, Gravity = 9.8f, Pull = 0.58f;  // seconds, degrees a second, units
    const int Arrows = 5, Bends = 14;

    readonly Label _arrows, _guide;

    SceneObject _world = null!, _archer = null!;
    LineRenderer _bow = null!, _string = null!;
    SimplePrefabPool _pool = null!;
    readonly Stack<SceneObject> _quiver = [];
    SceneObject? _onString;
    readonly List<(SceneObject Arrow, Vector3 Velocity)> _flying = [];
    readonly MicroFsm _hands = new();
    float _drawn;                                                    // how far the bow is drawn: 1 is all the way

    public override void ShowSample()
    {
        _world = DemoScene.Build(505);
        _archer = new SceneObject("Archer", _world) { LocalPosition = new(0, 2.7f, 0) };
        DemoScene.AddCamera(_archer, default, new(4, 0, 0));
        _bow = Line(16, "#b5713a");
        _string = Line(2.5f, "white");
        Model.Put("Object/Pennant", _archer, new(-0.96f, 0.1f, 3.6f), scale: 0.8f).AddComponent<AnimateTex>();

        _pool = new(new SceneObject("Shot arrows", _world), Model.Find("Object/Arrow"), Arrows);
        var quiver = Model.Put("Object/Quiver", _archer, new(-0.6f, -1.6f, 2.6f), scale: 0.85f);
        quiver.LocalAngles = new(0, 0, -8);
        for (int i = 0; i < Arrows; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Arrows);
            var arrow = _pool.Spawn(quiver);
            arrow.LocalPosition = new(0.1f * cos, 1.2f + 0.05f * sin, 0.1f * sin);
            arrow.LocalAngles = new(90, 0, 0);                       // head down
            _quiver.Push(arrow);
        }
        _hands.RegisterState(nameof(Rest), Rest);
        _hands.RegisterState(nameof(Draw), Draw);
        _hands.ChangeState(nameof(Rest));
        ShowCount();
    }

    LineRenderer Line(float width, Paint colour)
    {
        var line = new SceneObject("Line", _world).AddComponent<LineRenderer>();
        line.Width = width;
        line.From = colour.Top;
        line.To = colour.Bottom;
        return line;
    }

    void ShowCount()
    {
        _arrows.Text = $"Number of arrows= {_quiver.Count + (_onString == null ? 0 : 1)}";
        _guide.Text = "Press ''Fire'' to fire arrows.";
    }

    // ---- the archer's hands ----

    IEnumerator Rest()
    {
        _drawn = 0;
        yield break;
    }

    IEnumerator Draw()
    {
        _onString = _quiver.Pop();
        _onString.SetParent(_world);
        for (double start = Time.Now; _drawn < 1; _drawn = MathF.Min(1, (float)(Time.Now - start) / DrawTime)) yield return null;
    }

    void OnFire()
    {
        if (_hands.CurrentStateName == nameof(Rest) && _quiver.Count > 0) _hands.ChangeState(nameof(Draw));
        else if (_onString != null && _drawn == 1)
        {
            _flying.Add((_onString, Vector3.Transform(Vector3.UnitZ, _archer.Rotation) * ArrowSpeed));
            _onString = null;
            _hands.ChangeState(nameof(Rest));
        }
        ShowCount();
    }

    // A place on the bow or its string: `limb` goes from one end (-1) to the other (1), and `ahead` away from the archer.
    // The bow is held aslant, and the archer looks down on it.
    Vector3 Ahead(float limb, float ahead) =>
        _archer.Position + Vector3.Transform(new(limb * 0.62f, limb * 0.2f - 0.5f, 2.2f + ahead), _archer.Rotation);

    protected override void OnUpdate()
    {
        if (_archer == null) return;
        _hands.Update();
        _archer.LocalAngles = new(0, (float)(Time.Now * TurnSpeed % 360), 0);
        _bow.SetCount(Bends);
        for (int i = 0; i < Bends; i++)
        {
            float t = i / (Bends - 1f) * 2 - 1;
            _bow[i] = Ahead(t, 0.35f * (1 - t * t) - _drawn * Pull * 0.25f * t * t);
        }
        _string.SetCount(3);
        _string[0] = _bow[0];
        _string[1] = Ahead(0, -_drawn * Pull);
        _string[2] = _bow[Bends - 1];
        if (_onString != null)
        {
            _onString.Position = _string[1];
            _onString.Rotation = _archer.Rotation;
        }
        for (int i = _flying.Count - 1; i >= 0; i--) Fly(i);
    }

    // Moves an arrow that was shot, and points it where it flies, until it falls into the water.
    void Fly(int i)
    {
        var (arrow, velocity) = _flying[i];
        velocity.Y -= Gravity * Time.Delta;
        arrow.Position += velocity * Time.Delta;
        arrow.Rotation = Pose.Looking(velocity, Vector3.UnitY);
        _flying[i] = (arrow, velocity);
        if (arrow.Position.Y > 0) return;
        DemoScene.Splash(_world, arrow.Position with { Y = 0 });
        _pool.Despawn(arrow);
        _flying.RemoveAt(i);
    }
}
