/*
 * Builds a small scene of water, sky and an archer with a camera, and draws the bow, its string
 * and the arrows as lines. ShowSample creates the objects, and until it has run OnUpdate returns
 * at once. OnFire only changes the state: when the draw began, how many arrows are left and which
 * ones fly. OnUpdate turns that state into points through Ahead, which works from the archer's
 * pose, so that the bow follows each turn.
 */
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// A bow on a boat that turns slowly. One press draws it, a later one lets the arrow go.
public sealed class BSAnimations1 : View
{
    const float DrawTime = 5, TurnSpeed = 4, ArrowSpeed = 50, Gravity = 9.8f, ArrowLength = 1.1f, Drawn = 0.45f;       // seconds, degrees a second, units
    const int Bends = 14;

    readonly Label _arrows, _guide;

    SceneObject _archer = null!;
    LineRenderer _bow = null!, _string = null!, _onString = null!;
    readonly List<(LineRenderer Line, Vector3 Position, Vector3 Velocity)> _flying = [];
    int n = 5;
    /// <summary>
    /// Null while the bow rests, else the game time at which the draw began.
    /// </summary>
    double? _drawnAt;

    public override void ShowSample()
    {
        var world = new SceneObject("BowDemo");
        foreach (var name in new[] { "Map/World_505", "Sky/Water_505", "Object/Sea" }) Model.Put(name, world, scale: name.StartsWith("Sky") ? 40 : 1);
        _archer = new SceneObject("Archer", world) { LocalPosition = new(0, 2.7f, 0) };
        new SceneObject("Camera", _archer) { LocalAngles = new(4, 0, 0) }.AddComponent<Camera>().FieldOfView = 60;
        (_bow, _string, _onString) = (Line(16, "#b5713a"), Line(2.5f, "white"), Line(7, "gold"));
        ShowCount();
    }

    LineRenderer Line(float width, Paint colour)
    {
        var line = new SceneObject("Line", _archer.Parent).AddComponent<LineRenderer>();
        (line.Width, line.From, line.To) = (width, colour.Top, colour.Bottom);
        return line;
    }

    void ShowCount() => (_arrows.Text, _guide.Text) = ($"Number of arrows= {n}", "Press ''Fire'' to fire arrows.");

    void OnFire()
    {
        if (n < 1) return;
        // A press during the draw changes nothing: drawn at 10 s, the bow ignores a press at 13 s
        // and shoots at one from 15 s on.
        if (_drawnAt is not { } drawn) _drawnAt = Time.Now;
        else if (Time.Now - drawn >= DrawTime)
        {
            (_drawnAt, n) = (null, n - 1);
            _flying.Add((Line(7, "gold"), Ahead(0, 0), Vector3.Transform(Vector3.UnitZ, _archer.Rotation) * ArrowSpeed));
            ShowCount();
        }
    }

    // The bow is held aslant before the archer, who looks down on it.
    Vector3 Ahead(float limb, float ahead) => _archer.Position + Vector3.Transform(new(limb * 0.62f, limb * 0.2f - 0.5f, 2.2f + ahead), _archer.Rotation);

    protected override void OnUpdate()
    {
        if (_archer == null) return;
        _archer.LocalAngles = new(0, (float)(Time.Now * TurnSpeed % 360), 0);
        // Grows evenly to 0.45 within 5 s and then stays there; after 2.5 s it is 0.225.
        float pull = _drawnAt is { } drawn ? Drawn * MathF.Min(1, (float)(Time.Now - drawn) / DrawTime) : 0;
        _bow.SetCount(Bends);
        for (int i = 0; i < Bends; i++)
        {
            float t = i / (Bends - 1f) * 2 - 1;
            // The curve runs from limb -1 to 1, bulges 0.35 ahead in the middle and ends at the
            // tips, which a full pull bends back by 0.135.
            _bow[i] = Ahead(t, 0.35f * (1 - t * t) - pull * 0.3f * t * t);
        }
        Put(_string, _bow[0], Ahead(0, -pull * 1.3f), _bow[Bends - 1]);
        if (_drawnAt == null) _onString.SetCount(0);
        else Put(_onString, Ahead(0, -pull * 1.3f), Ahead(0, ArrowLength - pull * 1.3f));
        // Runs backwards, because Fly may remove the arrow at i.
        for (int i = _flying.Count - 1; i >= 0; i--) Fly(i);
    }

    // It turns into the way that it flies.
    void Fly(int i)
    {
        var (line, position, velocity) = _flying[i];
        velocity.Y -= Gravity * Time.Delta;
        position += velocity * Time.Delta;
        Put(line, position, position + Vector3.Normalize(velocity) * ArrowLength);
        // The tuple was a copy, so the new state has to be stored.
        _flying[i] = (line, position, velocity);
        if (position.Y > 0) return;
        Model.Put("Effect/Water_Splash_2", _archer.Parent, position with { Y = 0 });
        line.Object.Destroy();
        _flying.RemoveAt(i);
    }

    static void Put(LineRenderer line, params ReadOnlySpan<Vector3> points)
    {
        line.SetCount(points.Length);
        for (int i = 0; i < points.Length; i++) line[i] = points[i];
    }
}
