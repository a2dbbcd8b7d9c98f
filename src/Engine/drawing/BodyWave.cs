using System.Numerics;

namespace Brinecast.Engine;

/// <summary>Bends the bodies on its object and below it as they swim or sway, by telling their shader how strongly, and in which phase.</summary>
public sealed class BodyWave : Component
{
    readonly List<MeshRenderer> _bodies = [];
    float _phase;

    /// <summary>Beats in a second.</summary>
    public float Pace { get; set; } = 1;
    // How strongly the bodies bend to the sides, and how strongly fins, wings and other loose parts beat.
    public float Sideways { get; set; }
    public float Flap { get; set; }

    protected internal override void OnEnable() => Refresh();

    /// <summary>Looks for the bodies again. Call this after adding some.</summary>
    public void Refresh()
    {
        _bodies.Clear();
        _bodies.AddRange(Object.GetComponentsInChildren<MeshRenderer>());
        Apply();
    }

    protected internal override void OnUpdate()
    {
        _phase = (_phase + Time.Delta * Pace * MathF.Tau) % (MathF.Tau * 100);
        Apply();
    }

    void Apply()
    {
        foreach (var body in _bodies) body.Motion = new Vector4(_phase, Sideways, Flap, 0);
    }
}
