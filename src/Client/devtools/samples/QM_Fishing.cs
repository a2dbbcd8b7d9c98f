using System.Collections;
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// A small fishing game of its own. F casts to where the mouse points; a fish that leaps is caught by pressing G with the mouse in the ring, before it falls back.
public sealed class QM_Fishing : View
{
    const float MinFishingDistance = 7, MaxFishingDistance = 28;

    readonly Label _message;
    readonly Panel setHook;

    Camera _camera = null!;
    SceneObject _tip = null!;
    LineRenderer _line = null!;
    QM_Cast _cast = null!;

    public override void ShowSample()
    {
        setHook.Active = false;
        var world = DemoScene.Build(501);
        _camera = DemoScene.AddCamera(world, new(0, 3.4f, -3.6f), new(9, 0, 0));
        Model.Put("Object/Deck", world);
        _tip = Model.Put("Object/Rod", world, new(0.9f, 1.5f, -0.6f));
        _tip.LocalAngles = new(-38, -8, 0);
        _line = new SceneObject("Line", world).AddComponent<LineRenderer>();
        _cast = new SceneObject("Cast", world).AddComponent<QM_Cast>();
        _cast.Say = Say;
        Say("Cast");
    }

    protected override void OnUpdate()
    {
        if (_camera == null) return;
        if (Input.Current.Text.Contains('f', StringComparison.OrdinalIgnoreCase)) Cast();
        setHook.Active = _cast.Hook != null;
        if (_cast.Hook is { } hook)
        {
            setHook.At = Middle(_camera.ToScreen(hook));
            if (Input.Current.Text.Contains('g', StringComparison.OrdinalIgnoreCase) && Vector2.Distance(Middle(Input.Current.Position), setHook.At) < setHook.Size.X / 2) _cast.Catch();
        }
        _line.SetCount(_cast.OnLine == null ? 0 : 2);
        if (_cast.OnLine != null) (_line[0], _line[1]) = (_tip.Position + Vector3.Transform(new(0, -0.34f, 2.06f), _tip.Rotation), _cast.OnLine.Position);
    }

    static Vector2 Middle(Vector2 pixels) => new(pixels.X / Stage.Current.Scale - Stage.Current.Size.X / 2, Stage.Current.Size.Y / 2 - pixels.Y / Stage.Current.Scale);

    void Say(string key) => _message.Text = CV_Localization.GetText($"OnlyEn_Dev_{key}", eTextCategory.OnlyEn);

    void Cast()
    {
        var (origin, direction) = _camera.RayAt(Input.Current.Position);
        if (direction.Y >= 0) return;                                // into the sky
        var hit = origin - direction * (origin.Y / direction.Y);
        float distance = Vector3.Distance(hit, new(origin.X, 0, origin.Z));
        if (distance < MinFishingDistance) Say("TooNear");
        else if (distance > MaxFishingDistance) Say("TooFar");
        else _cast.To(hit);
    }
}

// What is at the end of the line: nothing, a float that waits for a bite, or the fish that leaps with it.
public sealed class QM_Cast : CoroutineFsmBase
{
    const float Patience = 10, EarliestBite = 5, LatestBite = 6.5f, NoNibble = 0.1f, Afloat = 0.3f, Bob = 0.05f, FishJumpingSpeed = 3, Gravity = 9.8f;
        // seconds, but for the chance that nobody bites, how high the float lies, and speeds

    Vector3 _hit;
    bool _isCaught;

    public Action<string> Say { get; set; } = null!;
    public SceneObject? OnLine { get; private set; }
    public Vector3? Hook { get; private set; }                       // where the fish can be caught, while it rises

    public void To(Vector3 hit)
    {
        _hit = hit;
        ChangeState(Wait);
    }

    public void Catch()
    {
        (_isCaught, Hook) = (true, null);
        Say("YouCaught");
    }

    IEnumerator Wait()
    {
        Say("YouCast");
        var thing = OnLine = Model.Put("Object/Lure", Object, _hit, scale: 5);
        double start = Time.Now, bite = start + (CV_Util.RandomRange(0f, 1f) <= NoNibble ? Patience : CV_Util.RandomRange(EarliestBite, LatestBite));
        while (IsExecuteState && Time.Now < bite)
        {
            thing.LocalPosition = _hit with { Y = Afloat + Bob * MathF.Sin((float)(Time.Now - start) * 5) };
            yield return null;
        }
        TakeIn();
        if (!IsExecuteState) yield break;                            // cast anew
        if (bite < start + Patience) ChangeState(Leap);
        else
        {
            Say("NoBite");
            ChangeState(Idle);
        }
    }

    IEnumerator Leap()
    {
        Say("SetHook");
        int height = CV_Util.RandomRange(4, 7);
        Hook = _hit + new Vector3(CV_Util.RandomRange(-3, 3), height - CV_Util.RandomRange(0, 2), 0);
        var fish = OnLine = Model.Put("Fish/HoneycombSnapper", Object, _hit, scale: 2.4f);
        fish.LocalAngles = new(-70, 110, 0);
        _isCaught = false;
        bool isRising = true;
        for (float speed = FishJumpingSpeed; IsExecuteState && fish.LocalPosition.Y >= _hit.Y; fish.LocalPosition += new Vector3(0, speed * Time.Delta, 0))
        {
            if (isRising && fish.LocalPosition.Y > _hit.Y + height)
            {
                (isRising, Hook) = (false, null);
                fish.LocalAngles = new(60, 110, 0);
            }
            if (!isRising) speed -= Gravity * Time.Delta;
            yield return null;
        }
        TakeIn();
        DemoScene.Splash(Object, _hit);
        if (!IsExecuteState) yield break;
        if (!_isCaught) Say("Away");
        ChangeState(Idle);
    }

    void TakeIn()
    {
        OnLine?.Destroy();
        (OnLine, Hook) = (null, null);
    }
}
