using Brinecast.Engine;

namespace Brinecast.Client;

// A ball on the water that hops when it is tapped.
public sealed class Ball : View
{
    const float Hop = 5.5f, Gravity = 9.8f, Radius = 0.6f, Spin = 200;

    SceneObject? _ball;
    float _speed;

    public override void ShowSample()
    {
        var world = DemoScene.Build(501);
        DemoScene.AddCamera(world, new(0, 2.6f, -4), new(12, 0, 0));
        _ball = Model.Put("Object/BeachBall", world, new(0, Radius * 0.7f, 2.5f), scale: Radius);
        _ball.LocalAngles = new(-38, 25, 0);
        _ball.AddComponent<TouchBox>().Tapped = () => _speed = Hop;
    }

    protected override void OnUpdate()
    {
        if (_ball == null || _speed == 0) return;
        _speed -= Gravity * Time.Delta;
        _ball.LocalPosition += new System.Numerics.Vector3(0, _speed * Time.Delta, 0);
        _ball.LocalRotation = Pose.FromAngles(Spin * Time.Delta, 0, 0) * _ball.LocalRotation;
        if (_ball.LocalPosition.Y > Radius * 0.7f || _speed > 0) return;
        _speed = 0;
        _ball.LocalPosition = _ball.LocalPosition with { Y = Radius * 0.7f };
        DemoScene.Splash(_ball.Parent!, _ball.LocalPosition with { Y = 0 });
    }
}
