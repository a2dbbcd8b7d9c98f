using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Moves the player's hands and rod, which are the joints here, to where the present state of the animator wants them. Each step covers only a part
/// of the way, so that every movement flows into the next one. Joints that a state doesn't mention go back to rest. Partners and villagers move by
/// a <see cref="Figure"/> instead.
/// </summary>
sealed class Rig : Component
{
    sealed class Joint(SceneObject thing)
    {
        public readonly SceneObject Object = thing;
        public readonly Vector3 Rest = thing.LocalPosition;
        public Vector3 Shift, Turn;
    }

    readonly Dictionary<string, Joint> _joints = [];
    int _appeared;

    /// <summary>Which part of the remaining way a joint covers in one step: with 1 it is there at once.</summary>
    public float Softness { get; set; } = 0.25f;

    protected override void OnEnable() => _appeared = Object.World.Frame;

    /// <summary>
    /// Turns a joint by degrees, and <see cref="Shift"/> moves it by metres, both from where it rests. Several calls for one joint add up.
    /// </summary>
    public void Turn(string joint, float x, float y = 0, float z = 0) => Turn(joint, new(x, y, z));
    public void Turn(string joint, Vector3 angles) => Of(joint).Turn += angles;
    public void Shift(string joint, float x, float y, float z) => Of(joint).Shift += new Vector3(x, y, z);

    /// <summary>Moves a joint to a place, seen from its parent, wherever it rests.</summary>
    public void Place(string joint, Vector3 at)
    {
        var known = Of(joint);
        known.Shift = at - known.Rest;
    }

    Joint Of(string name)
    {
        if (!_joints.TryGetValue(name, out var joint))
            _joints[name] = joint = new(Object.Find(name) ?? throw new ArgumentException($"{Object.Name} has no joint '{name}'"));
        return joint;
    }

    /// <summary>A state of the animator in which `pose` places the joints; it gets the seconds since the state began.</summary>
    public static Clip Act(string state, float seconds, Action<Rig, float> pose, string? next = null, bool loop = false) =>
        new(state, seconds, loop, next) { Pose = (somebody, t) => somebody.GetComponent<Rig>()!.Take(pose, t) };

    void Take(Action<Rig, float> pose, float time)
    {
        foreach (var joint in _joints.Values) joint.Shift = joint.Turn = Vector3.Zero;
        pose(this, time);
        float way = Object.World.Frame <= _appeared + 1 ? 1 : Softness;          // whoever has just appeared takes the pose at once
        foreach (var joint in _joints.Values)
        {
            joint.Object.LocalPosition = Vector3.Lerp(joint.Object.LocalPosition, joint.Rest + joint.Shift, way);
            joint.Object.LocalRotation = Quaternion.Slerp(joint.Object.LocalRotation, Pose.FromAngles(joint.Turn), way);
        }
    }
}
