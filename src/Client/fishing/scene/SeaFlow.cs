using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lets the water run towards the boat.</summary>
public sealed class SeaFlow : Component
{
    public float speed;                                  // units a second

    float _pace, _way;                                   // how fast the water runs by now, as it starts and stops gently; how far it has run

    protected override void OnUpdate()
    {
        _pace += (speed - _pace) * MathF.Min(1, 5 * Time.Delta);
        if (_pace < 0.01f) return;
        _way += _pace * Time.Delta;
        foreach (var water in Object.GetComponentsInChildren<MeshRenderer>()) water.Motion = new(0, _way, 0, 0);
    }
}
