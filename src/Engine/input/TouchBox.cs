using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// Lets the player tap and drag an object of the 3D scene where no widget covers it. What can be touched is a box around the object's
/// meshes and those of its descendants, which turns with the object.
/// </summary>
public sealed class TouchBox : Component
{
    Vector3 _low, _high;
    Vector2 _start;
    bool _isHeld, _isDragging;

    public Action? Tapped { get; set; }
    /// <summary>Gets how far the finger went since the last step, in units with y up.</summary>
    public Action<Vector2>? Dragged { get; set; }

    protected internal override void OnEnable() => Refresh();

    /// <summary>Measures the box again. Call this after adding meshes.</summary>
    public void Refresh()
    {
        (_low, _high) = (new(float.MaxValue), new(float.MinValue));
        foreach (var mesh in Object.GetComponentsInChildren<MeshRenderer>())
            foreach (var point in mesh.Shape?.Points ?? [])
            {
                var local = Object.ToLocal(mesh.Object.ToWorldPoint(point));
                (_low, _high) = (Vector3.Min(_low, local), Vector3.Max(_high, local));
            }
    }

    protected internal override void OnUpdate()
    {
        var input = Input.Current;
        var stage = Stage.Current;
        if (input.Finger.Began && !stage.IsBlocked && stage.Hit(input.Position) == null && IsHit(input.Position))
        {
            _isHeld = true;
            _isDragging = false;
            _start = input.Position;
        }
        if (!_isHeld) return;
        _isDragging |= Vector2.Distance(input.Position, _start) > Screen.Current.DragThreshold;
        if (_isDragging && input.Movement != Vector2.Zero) Dragged?.Invoke(input.Movement / stage.Scale * new Vector2(1, -1));
        if (input.Finger.Held) return;
        _isHeld = false;
        if (!_isDragging) Tapped?.Invoke();
    }

    protected internal override void OnDisable() => _isHeld = false;

    /// <summary>True when the box is seen at this pixel of the window.</summary>
    public bool IsHit(Vector2 pixel)
    {
        if (SceneView.Current.Cameras.MaxBy(static camera => camera.Order) is not { } camera) return false;
        var (origin, direction) = camera.RayAt(pixel);
        var from = Object.ToLocal(origin);
        var way = Object.ToLocal(origin + direction) - from;
        // Where the ray enters and leaves the space between each pair of sides.
        var (a, b) = ((_low - from) / way, (_high - from) / way);
        var (enters, leaves) = (Vector3.Min(a, b), Vector3.Max(a, b));
        float exit = MathF.Min(leaves.X, MathF.Min(leaves.Y, leaves.Z));
        return exit >= 0 && exit >= MathF.Max(enters.X, MathF.Max(enters.Y, enters.Z));
    }
}
