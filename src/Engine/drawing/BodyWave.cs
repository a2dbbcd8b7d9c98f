using System.Numerics;

namespace Brinecast.Engine;

/// <summary>Lets bodies below it bend as they swim or sway: it moves the phase on and hands the strengths to their shader.</summary>
public sealed class BodyWave : Component
{
    readonly List<MeshRenderer> _bodies = [];
    float _phase;

    /// <summary>Beats in a second.</summary>
    public float Pace { get; set; } = 1;
    public float Sideways { get; set; }
    public float Upwards { get; set; }
    /// <summary>Of fins, wings and other loose parts.</summary>
    public float Flap { get; set; }

    protected internal override void OnEnable() => Refresh();

    /// <summary>Looks for the bodies again, after some were added.</summary>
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
        foreach (var body in _bodies) body.Motion = new Vector4(_phase, Sideways, Upwards, Flap);
    }
}
