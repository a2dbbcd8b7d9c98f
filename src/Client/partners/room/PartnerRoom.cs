using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Client;

/// <summary>The 3D room of the selected partner, with a camera of its own. It stands far above the scene from which the player came.</summary>
public sealed class PartnerRoom : Component
{
    const float Altitude = 300, MoveTime = 0.45f;        // metres; seconds
    const float HalfWidth = 1.02f;                       // how much has to be in view to the left and right of the partner, in metres

    // The camera's view of the whole room: X is its distance from the partner, Y its height, and Z the height at which it looks.
    static readonly Vector3 Whole = new(6.1f, 1.7f, 1.22f);
    const float SheetDistance = 4.5f;                    // while a sheet covers the lower half: the distance for each metre of the partner's height

    Camera _camera = null!;
    SceneObject? _walls;
    Vector3 _view = Whole;                               // the camera's present view, in the same form as Whole

    public SceneObject Partner { get; private set; } = null!;
    // The partner's height in metres, with the hat.
    public float Tall { get; set; } = 1.7f;
    public SceneObject Bowl { get; private set; } = null!;
    public SceneObject Weapon { get; private set; } = null!;

    public static PartnerRoom Build() => new SceneObject("PartnerRoom") { LocalPosition = new(0, Altitude, 0) }.AddComponent<PartnerRoom>();

    protected override void OnCreate()
    {
        Partner = new SceneObject("Partner", Object) { LocalAngles = new(0, 180, 0) };
        Bowl = new SceneObject("Bowl", Object) { LocalPosition = new(0.72f, 0.82f, -0.1f), LocalAngles = new(0, 180, 0) };
        Weapon = new SceneObject("Weapon", Object) { LocalPosition = new(-0.84f, 0.45f, 0.1f), LocalAngles = new(-90, 30, 0) };
        _camera = new SceneObject("Camera", Object).AddComponent<Camera>();
        _camera.Order = 10;
        _camera.IsOpaque = true;
        _camera.Far = 40;
        Look();
    }

    public void SetOwner(int partnerIndex)
    {
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Map, _walls);
        _walls = CV_PoolManager.Instance.Spawn(ePoolMgrCategory.Map, $"Room_{partnerIndex}").SetParentLocalReset(Object);
        AutoFitCameraSize.FitBackdrop(_walls, _camera);
    }

    public void TurnPartner(bool toBowl) => Tween.Turn(Partner, new(0, toBowl ? 122 : 180, 0), MoveTime);

    /// <summary>Moves the camera so that the partner stays in view above a sheet that covers the lower half of the screen, and back.</summary>
    public void MakeRoomForSheet(bool isOpen)
    {
        float distance = SheetDistance * Tall;
        var (from, to) = (_view, isOpen ? new(distance, 0.24f * distance, 0.02f * distance) : Whole);
        Tween.Kill(_camera);
        Tween.Value(_camera, 0, 1, MoveTime, t => _view = Vector3.Lerp(from, to, t), Ease.InOutQuad);
    }

    void Look()
    {
        _camera.Object.LocalPosition = new(0, _view.Y, -_view.X);
        _camera.Object.LocalAngles = new(MathF.Atan2(_view.Y - _view.Z, _view.X) * 180 / MathF.PI, 0, 0);
        // In a narrow window the field of view grows, so that what stands beside the partner stays in view.
        _camera.FieldOfView = MathF.Max(36, 2 * MathF.Atan(HalfWidth / Whole.X / _camera.Aspect) * 180 / MathF.PI);
    }

    protected override void OnLateUpdate() => Look();

    public Vector2 ToScreen(Vector3 place) => _camera.ToScreen(Object.ToWorldPoint(place));

    /// <summary>Ends the room. The walls came from a pool and go back there.</summary>
    public void Leave()
    {
        CV_PoolManager.Instance.DeSpawn(ePoolMgrCategory.Map, _walls);
        Object.Destroy();
    }
}
