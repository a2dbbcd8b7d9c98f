using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Moves the joints of somebody to where the present state of the animator wants them, a part of the way each step: so every movement flows into
/// the next one. What a state doesn't mention goes back to rest.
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

    /// <summary>The part of the way in a step; 1 is at once.</summary>
    public float Softness { get; set; } = 0.25f;

    protected override void OnEnable() => _appeared = Object.World.Frame;

    public void Turn(string joint, float x, float y = 0, float z = 0) => Turn(joint, new(x, y, z));
    public void Turn(string joint, Vector3 angles) => Of(joint).Turn += angles;
    public void Shift(string joint, float x, float y, float z) => Of(joint).Shift += new Vector3(x, y, z);

    /// <summary>Puts it there, wherever it rests.</summary>
    public void Place(string joint, Vector3 at)
    {
        var known = Of(joint);
        known.Shift = at - known.Rest;
    }

    Joint Of(string name)
    {
        if (!_joints.TryGetValue(name, out var joint)) _joints[name] = joint = new(Object.Find(name) ?? throw new ArgumentException($"{Object.Name} has no joint '{name}'"));
        return joint;
    }

    public static Clip Act(string state, float seconds, Action<Rig, float> pose, string? next = null, bool loop = false) =>
        new(state, seconds, loop, next) { Pose = (somebody, t) => somebody.GetComponent<Rig>()!.Take(pose, t) };

    void Take(Action<Rig, float> pose, float time)
    {
        foreach (var joint in _joints.Values) joint.Shift = joint.Turn = Vector3.Zero;
        pose(this, time);
        float way = Object.World.Frame <= _appeared + 1 ? 1 : Softness;          // who has just appeared comes from nowhere
        foreach (var joint in _joints.Values)
        {
            joint.Object.LocalPosition = Vector3.Lerp(joint.Object.LocalPosition, joint.Rest + joint.Shift, way);
            joint.Object.LocalRotation = Quaternion.Slerp(joint.Object.LocalRotation, Pose.FromAngles(joint.Turn), way);
        }
    }
}
