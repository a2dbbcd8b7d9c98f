/*
 * Runs one cast at a time as a routine, while OnUpdate reads the keys and draws the line and the
 * ring. Cast finds the point on the water under the mouse, ActionMain floats the lure there until
 * a bite is due, and Jump then lets a fish leap. Both sides share _float, _hook, _isCaught and the
 * ring's Active flag, which decides whether a catch counts.
 */
using System.Collections;
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// A small fishing game of its own. F casts to where the mouse points; a fish that leaps is caught by pressing G with the mouse in the ring, before it falls back.
public sealed class QM_Fishing : View
{
    const float MinFishingDistance = 7, MaxFishingDistance = 28, FishJumpingSpeed = 3, Gravity = 9.8f;
    const float Patience = 10, EarliestBite = 5, LatestBite = 6.5f, NoNibble = 0.1f, Afloat = 0.3f, Bob = 0.05f;
        // seconds, but for the chance that nobody bites and how high the float lies

    readonly Label _message;
    readonly Panel setHook;

    Camera _camera = null!;
    SceneObject _world = null!, _tip = null!;
    SceneObject? _float, _fish;
    LineRenderer _line = null!;
    Vector3 _hook;
    bool _isCaught;

    public override void ShowSample()
    {
        setHook.Active = false;
        _world = new SceneObject("FishingDemo");
        _camera = new SceneObject("Camera", _world) { LocalPosition = new(0, 3.4f, -3.6f), LocalAngles = new(9, 0, 0) }.AddComponent<Camera>();
        _camera.FieldOfView = 60;
        foreach (var name in new[] { "Map/World_501", "Sky/Water_501", "Object/Sea", "Object/Deck" }) Model.Put(name, _world, scale: name.StartsWith("Sky") ? 40 : 1);
        _tip = Model.Put("Object/Rod", _world, new(0.9f, 1.5f, -0.6f));
        _tip.LocalAngles = new(-38, -8, 0);
        _line = new SceneObject("Line", _world).AddComponent<LineRenderer>();
        Say("Cast");
    }

    protected override void OnUpdate()
    {
        if (_camera == null) return;
        if (Input.Current.Text.Contains('f', StringComparison.OrdinalIgnoreCase)) Cast();
        if (Input.Current.Text.Contains('g', StringComparison.OrdinalIgnoreCase) && setHook.Active && IsInRing(Input.Current.Position)) Catch();
        // The line leads to the float even during the leap, as ActionMain destroys the float only
        // after Jump.
        if (_float.IsAlive()) DrawLine(_float.Position);
        if (setHook.Active) setHook.At = Middle(_camera.ToScreen(_hook));
    }

    /// <summary>
    /// Turns pixels into interface units from the middle, y upwards: at scale 2 and size 800 by
    /// 600, pixel (1000, 200) becomes (100, 200).
    /// </summary>
    static Vector2 Middle(Vector2 pixels) => new(pixels.X / Stage.Current.Scale - Stage.Current.Size.X / 2, Stage.Current.Size.Y / 2 - pixels.Y / Stage.Current.Scale);
    bool IsInRing(Vector2 pixels) => Vector2.Distance(Middle(pixels), setHook.At) < setHook.Size.X / 2;

    void Say(string key) => _message.Text = CV_Localization.GetText($"OnlyEn_Dev_{key}", eTextCategory.OnlyEn);

    void Cast()
    {
        Reset();
        var (origin, direction) = _camera.RayAt(Input.Current.Position);
        if (direction.Y >= 0) return;                                // into the sky
        // Follows the ray to height 0. From height 3.4 with direction.Y -0.5 the quotient is -6.8,
        // so the hit lies 6.8 direction lengths along the ray.
        var hit = origin - direction * (origin.Y / direction.Y);
        float distance = Vector3.Distance(hit, new(origin.X, 0, origin.Z));
        if (distance < MinFishingDistance) Say("TooNear");
        else if (distance > MaxFishingDistance) Say("TooFar");
        else StartRoutine(ActionMain(hit));
    }

    /// <summary>
    /// Routines stop first, or the old one would go on moving a destroyed float. Cast calls this
    /// before it checks the aim, so even a cast at the sky ends the current one.
    /// </summary>
    void Reset()
    {
        StopRoutines();
        if (_float.IsAlive()) _float.Destroy();
        if (_fish.IsAlive()) _fish.Destroy();
        (_float, _fish, setHook.Active) = (null, null, false);
        _line.SetCount(0);
    }

    void DrawLine(Vector3 end)
    {
        _line.SetCount(2);
        (_line[0], _line[1]) = (_tip.Position + Vector3.Transform(new(0, -0.34f, 2.06f), _tip.Rotation), end);
    }

    IEnumerator ActionMain(Vector3 hit)
    {
        Say("YouCast");
        _float = Model.Put("Object/Lure", _world, hit, scale: 5);
        // A draw of at most 0.1 sets the full 10 seconds, which no real bite reaches (6.5 at the
        // latest), so the test after the loop can tell the two apart.
        double start = Time.Now, bite = start + (CV_Util.RandomRange(0f, 1f) <= NoNibble ? Patience : CV_Util.RandomRange(EarliestBite, LatestBite));
        while (Time.Now < bite)
        {
            _float.LocalPosition = hit with { Y = Afloat + Bob * MathF.Sin((float)(Time.Now - start) * 5) };
            yield return null;
        }
        if (bite >= start + Patience) Say("NoBite");
        else yield return Jump(hit);
        _float.Destroy();
        _line.SetCount(0);
    }

    IEnumerator Jump(Vector3 hit)
    {
        Say("SetHook");
        _isCaught = false;
        int height = CV_Util.RandomRange(4, 7);
        _hook = hit + new Vector3(CV_Util.RandomRange(-3, 3), height - CV_Util.RandomRange(0, 2), 0);
        setHook.Active = true;
        bool fishjump = true;
        var fish = _fish = Model.Put("Fish/HoneycombSnapper", _world, hit, scale: 2.4f);
        fish.LocalAngles = new(-70, 110, 0);
        for (float speed = FishJumpingSpeed; fish.LocalPosition.Y >= hit.Y; fish.LocalPosition += new Vector3(0, speed * Time.Delta, 0))
        {
            // Once false this stays false, so the fish keeps falling after it drops below the
            // height again. Until then it rises at a steady 3 units a second, about 1.3 seconds
            // for a height of 4.
            fishjump &= fish.LocalPosition.Y <= hit.Y + height;
            if (!fishjump)
            {
                speed -= Gravity * Time.Delta;
                fish.LocalAngles = new(60, 110, 0);
                setHook.Active = false;
            }
            yield return null;
        }
        // A caught fish still finishes its leap; the flag only holds back this message.
        if (!_isCaught) Say("Away");
        Model.Put("Effect/Water_Splash_2", _world, hit);
        fish.Destroy();
    }

    void Catch()
    {
        // Hiding the ring also keeps a second G from counting for the same fish.
        setHook.Active = false;
        _isCaught = true;
        Say("YouCaught");
    }
}
