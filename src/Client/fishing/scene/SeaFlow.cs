using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lets the water run towards the boat.</summary>
public sealed class SeaFlow : Component
{
    public float speed;                                  // units a second

    float _way;

    protected override void OnUpdate()
    {
        if (speed == 0) return;
        _way += speed * Time.Delta;
        foreach (var water in Object.GetComponentsInChildren<MeshRenderer>()) water.Motion = new(0, _way, 0, 0);
    }
}
