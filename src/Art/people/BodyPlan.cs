using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>The bones of people, each after the one that carries it. R is the person's own right, where x is above 0.</summary>
enum Joint : byte
{
    Hips, Chest, Head,
    ArmL, ArmR, ForeL, ForeR, HandL, HandR, FingersL, FingersR, IndexL, IndexR, ThumbL, ThumbR,
    LegL, LegR, ShinL, ShinR, FootL, FootR,
}

/// <summary>
/// How somebody is built, in metres, standing on height 0 with the arms down and looking along z. Legs and Torso are heights; Shoulders and Stance
/// tell how far an arm and a leg are from the middle; Girth is the radius of the trunk, Limbs that of arms and legs; Belly is how far it stands
/// out. Head is a factor: 1 is the usual size.
/// </summary>
sealed record BodyPlan(float Legs, float Torso, float Shoulders, float Arms, float Stance, float Girth, float Limbs, float Head = 1, float Belly = 0)
{
    /// <summary>The size of the hands, as a factor.</summary>
    public float Hands => Limbs / 0.057f;
    public float Neck => Legs + Torso;
    /// <summary>How far the middle of the head is above the neck.</summary>
    public float HeadMiddle => 0.33f * Head;

    Vector3[]? _joints;
    Vector3[] Joints => _joints ??= [.. Enum.GetValues<Joint>().Select(Find)];
    public Vector3 this[Joint joint] => Joints[(int)joint];

    Vector3 Find(Joint joint)
    {
        float s = joint.ToString()[^1] == 'L' ? -1 : 1, hand = Neck - 0.085f - Arms * 0.8f, size = Hands;
        return joint switch
        {
            Joint.Hips => V(0, Legs),
            Joint.Chest => V(0, Legs + Torso * 0.38f),
            Joint.Head => V(0, Neck),
            Joint.ArmL or Joint.ArmR => V(s * Shoulders, Neck - 0.085f),
            Joint.ForeL or Joint.ForeR => V(s * Shoulders, Neck - 0.085f - Arms * 0.41f),
            Joint.HandL or Joint.HandR => V(s * Shoulders, hand),
            Joint.FingersL or Joint.FingersR => V(s * Shoulders, hand - 0.075f * size, -0.016f * size),
            Joint.IndexL or Joint.IndexR => V(s * Shoulders, hand - 0.075f * size, 0.03f * size),
            Joint.ThumbL or Joint.ThumbR => V(s * (Shoulders - 0.008f), hand - 0.03f * size, 0.036f * size),
            Joint.LegL or Joint.LegR => V(s * Stance, Legs - 0.03f),
            Joint.ShinL or Joint.ShinR => V(s * Stance, (Legs - 0.03f + Ankle) / 2),
            _ => V(s * Stance, Ankle),
        };
    }

    public const float Ankle = 0.075f;

    public static Joint ParentOf(Joint joint) => joint switch
    {
        <= Joint.Chest => Joint.Hips,
        Joint.Head or Joint.ArmL or Joint.ArmR => Joint.Chest,
        Joint.LegL or Joint.LegR => Joint.Hips,
        >= Joint.FingersL and <= Joint.ThumbR => (joint - Joint.FingersL) % 2 == 0 ? Joint.HandL : Joint.HandR,
        _ => joint - 2,
    };

    public IReadOnlyList<(string, Vector3)> Bones => [.. Enum.GetValues<Joint>().Select(joint => (joint.ToString(), this[joint]))];

    /// <summary>Makes a scene object for each bone below the body, and for each place on which accessories and things are hung.</summary>
    public SceneObject[] Assemble(SceneObject body)
    {
        var joints = new SceneObject[Joints.Length];
        foreach (var joint in Enum.GetValues<Joint>())
            joints[(int)joint] = new SceneObject(joint.ToString(),
                joint == Joint.Hips ? body : joints[(int)ParentOf(joint)])
            { LocalPosition = this[joint] - (joint == Joint.Hips ? default : this[ParentOf(joint)]) };

        foreach (var (name, joint, at) in Hooks()) _ = new SceneObject(name, joints[(int)joint]) { LocalPosition = at };
        return joints;
    }

    // The places on which accessories and weapons are hung. Those for accessories are named as in eAccessoriesBone.
    IEnumerable<(string, Joint, Vector3)> Hooks()
    {
        Vector3 chest = this[Joint.Chest], head = V(0, HeadMiddle), palm = V(0, -0.06f * Hands);
        yield return ("DM_Head_Top", Joint.Head, head);
        yield return ("DM_Hair_Root", Joint.Head, head);
        yield return ("DM_Top_Breast", Joint.Chest, V(0, Neck - 0.17f, Girth * 0.93f) - chest);
        yield return ("DM_Top_Neck_Upper", Joint.Chest, V(0, Neck) - chest);
        yield return ("DM_Top_Hip", Joint.Hips, default);
        foreach (var (side, s) in new[] { ("Left", -1), ("Right", 1) })
        {
            var (arm, hand, fingers, index) = s < 0
                ? (Joint.ArmL, Joint.HandL, Joint.FingersL, Joint.IndexL)
                : (Joint.ArmR, Joint.HandR, Joint.FingersR, Joint.IndexR);
            yield return ($"DM_Top_{side}_Shoulder", Joint.Chest, V(s * Shoulders, Neck - 0.03f) - chest);
            yield return ($"DM_Arm_{side}_Arm", arm, default);
            yield return ($"DM_Arm_{side}_Wrist", hand, default);
            yield return ($"DM_Arm_{side}_Hand", hand, palm);
            yield return ($"DM_Arm_{side}_Ringfinger", fingers, default);
            yield return ($"DM_Arm_{side}_Forefinger", index, default);
            yield return ($"Weapon_{side}", hand, palm);
        }
    }
}
