using System.Collections;
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// A small fishing game of its own. A and D walk, and F casts to where the mouse points. A fish that leaps is caught by pressing G with the
/// mouse in the ring, before it falls back.
/// </summary>
public sealed class QM_Fishing : View
{
    const float MinFishingDistance = 7, MaxFishingDistance = 28, Stride = 0.2f, Railing = 0.6f;

    readonly QM_Message _message;
    readonly Panel setHook;

    Camera _camera = null!;
    SceneObject _angler = null!, _tip = null!;
    LineRenderer _line = null!;
    QM_Cast _cast = null!;

    public override void ShowSample()
    {
        setHook.Active = false;
        var world = DemoScene.Build(501);
        _angler = new SceneObject("Angler", world);
        _camera = DemoScene.AddCamera(_angler, new(0, 3.4f, -3.6f), new(9, 0, 0));
        Model.Put("Object/Deck", world);
        _tip = Model.Put("Object/Rod", _angler, new(0.9f, 1.5f, -0.6f));
        _tip.LocalAngles = new(-38, -8, 0);
        _line = new SceneObject("Line", world).AddComponent<LineRenderer>();
        _cast = new SceneObject("Cast", world).AddComponent<QM_Cast>();
        _cast.Angler = _angler;
        _cast.Message = _message;
    }

    protected override void OnUpdate()
    {
        if (_camera == null) return;
        if (IsTyped('a')) Walk(-Stride);
        if (IsTyped('d')) Walk(Stride);
        if (IsTyped('f')) Cast();
        setHook.Active = _cast.Hook != null;
        if (_cast.Hook is { } hook)
        {
            setHook.At = Middle(_camera.ToScreen(hook));
            if (IsTyped('g') && Vector2.Distance(Middle(Input.Current.Position), setHook.At) < setHook.Size.X / 2) _cast.Catch();
        }
        _line.SetCount(_cast.OnLine == null ? 0 : 2);
        if (_cast.OnLine != null)
        {
            _line[0] = _tip.Position + Vector3.Transform(new(0, -0.34f, 2.06f), _tip.Rotation);
            _line[1] = _cast.OnLine.Position;
        }
    }

    // Where a place on the screen lies in the interface, counted from the middle with y growing upwards.
    static Vector2 Middle(Vector2 pixels) => new(
        pixels.X / Stage.Current.Scale - Stage.Current.Size.X / 2,
        Stage.Current.Size.Y / 2 - pixels.Y / Stage.Current.Scale);

    static bool IsTyped(char key) => Input.Current.Text.Contains(key, StringComparison.OrdinalIgnoreCase);

    void Walk(float by) => _angler.LocalPosition = new(Math.Clamp(_angler.LocalPosition.X + by, -Railing, Railing), 0, 0);

    void Cast()
    {
        _cast.Stop();
        var (origin, direction) = _camera.RayAt(Input.Current.Position);
        if (direction.Y >= 0) return;                                // the mouse points at the sky
        var hit = origin - direction * (origin.Y / direction.Y);
        float distance = Vector3.Distance(hit, new(origin.X, 0, origin.Z));
        if (distance < MinFishingDistance) GameLog.Verbose("You scare away the fish; try casting further away.");
        else if (distance > MaxFishingDistance) GameLog.Verbose("Out of range.");
        else _cast.To(hit);
    }
}

/// <summary>What the demo tells the angler, for a moment.</summary>
public sealed class QM_Message : View
{
    readonly Label _text;

    public void Say(string key, float seconds = 2.5f, string colour = "white")
    {
        Active = true;
        _text.Text = CV_Localization.GetText($"OnlyEn_Dev_{key}", eTextCategory.OnlyEn);
        _text.Colour = colour;
        CancelInvoke(Clear);
        Invoke(Clear, seconds);
    }

    public void Clear() => Active = false;

    public override void ShowSample() => Say("YouCast");
}

/// <summary>What is at the end of the line: nothing, a float that waits for a bite, or the fish that leaps with it.</summary>
public sealed class QM_Cast : CoroutineFsmBase
{
    // Times in seconds, the chance that nobody bites, how high the float lies and bobs, and the fish's speed and fall.
    const float Patience = 10, EarliestBite = 5, LatestBite = 6.5f, NoNibble = 0.1f, Afloat = 0.3f, Bob = 0.05f, FishJumpingSpeed = 3, Gravity = 9.8f;

    Vector3 _hit, _startPos;

    public SceneObject Angler { get; set; } = null!;
    public QM_Message Message { get; set; } = null!;
    public SceneObject? OnLine { get; private set; }
    public Vector3? Hook { get; private set; }                       // where the fish can be caught, while it rises

    public void To(Vector3 hit)
    {
        _hit = hit;
        _startPos = Angler.Position;
        ChangeState(Wait);
    }

    public void Stop() => ChangeState(Idle);

    public void Catch()
    {
        Hook = null;
        Message.Say("YouCaught");
    }

    bool HasAnglerMoved()
    {
        if (Angler.Position == _startPos) return false;
        GameLog.Verbose("You stop fishing.");
        return true;
    }

    IEnumerator Wait()
    {
        Message.Say("YouCast");
        var thing = OnLine = Model.Put("Object/Lure", Object, _hit, scale: 5);
        bool noNibble = CV_Util.RandomRange(0f, 1f) <= NoNibble;
        double start = Time.Now, end = start + (noNibble ? Patience : CV_Util.RandomRange(EarliestBite, LatestBite));
        while (IsExecuteState && Time.Now < end && !HasAnglerMoved())
        {
            thing.LocalPosition = _hit with { Y = Afloat + Bob * MathF.Sin((float)(Time.Now - start) * 5) };
            yield return null;
        }
        TakeIn();
        if (!IsExecuteState) yield break;                            // another cast has ended this one
        if (noNibble) Message.Say("NoBite");
        ChangeState(noNibble || Time.Now < end ? Idle : Leap);
    }

    IEnumerator Leap()
    {
        Message.Say("SetHook", 2, "#8be36b");
        int height = CV_Util.RandomRange(4, 7);
        Hook = _hit + new Vector3(CV_Util.RandomRange(-3, 3), height - CV_Util.RandomRange(0, 2), 0);
        var fish = OnLine = Model.Put("Fish/HoneycombSnapper", Object, _hit, scale: 2.4f);
        fish.LocalAngles = new(-70, 110, 0);
        bool isRising = true;
        for (float speed = FishJumpingSpeed;
            IsExecuteState && fish.LocalPosition.Y >= _hit.Y && !HasAnglerMoved();
            fish.LocalPosition += new Vector3(0, speed * Time.Delta, 0))
        {
            if (isRising && fish.LocalPosition.Y > _hit.Y + height)
            {
                isRising = false;
                TakeHookAway();
                fish.LocalAngles = new(60, 110, 0);
            }
            if (!isRising) speed -= Gravity * Time.Delta;
            yield return null;
        }
        TakeIn();
        DemoScene.Splash(Object, _hit);
        if (IsExecuteState) ChangeState(Idle);
    }

    // Ends the chance to catch the fish, and clears the message that asks for it.
    void TakeHookAway()
    {
        if (Hook != null) Message.Clear();
        Hook = null;
    }

    void TakeIn()
    {
        TakeHookAway();
        OnLine?.Destroy();
        OnLine = null;
    }
}
