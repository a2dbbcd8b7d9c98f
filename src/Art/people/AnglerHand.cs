using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>A hand of the player, with as much of the arm as she sees. What the hand holds passes through the point 0.</summary>
sealed class AnglerHand(char side)
{
    public static readonly AnglerHand Right = new('R'), Left = new('L');

    const int Sleeve = 0xf3f0ee, Stripe = 0x5a9be6, Cuff = 0xff7a4a, Skin = 0xffd0ac;
    const float Knuckles = 0.036f, Back = -0.05f, Finger = 0.056f, Bend = 82;

    static readonly Material Soft = new(Toon.Matte);                 // neither skin nor cloth shines like the toys around

    readonly string _palm = "Palm_" + side, _fingers = "Fingers_" + side, _tips = "Tips_" + side, _thumb = "Thumb_" + side;
    readonly float _thumbSide = side == 'R' ? -1 : 1;

    /// <summary>
    /// Turns the hand so that its palm looks to `palm`, and its fingers would point to `fingers` if they were straight. `bent` is 0 for straight
    /// fingers and 1 for a fist. `thumb` is the thumb's direction on a right hand whose fingers point up and whose palm looks ahead; the left hand
    /// mirrors it.
    /// </summary>
    public void Turn(Rig rig, Vector3 palm, Vector3 fingers, float bent, Vector3 thumb)
    {
        thumb.X *= -_thumbSide;
        rig.Turn(_palm, Pose.Looking(palm, fingers).ToAngles());
        rig.Turn(_fingers, new(Bend * bent, 0, 0));
        rig.Turn(_tips, new(Bend * bent, 0, 0));
        rig.Turn(_thumb, Pose.Looking(thumb, Vector3.UnitY).ToAngles());
    }

    /// <summary>Closes the hand around a bar, with the thumb along it.</summary>
    public void Grasp(Rig rig, Vector3 palm, Vector3 fingers) => Turn(rig, palm, fingers, 1, V(-0.5f, -0.08f, 0.7f));

    /// <summary>Builds the hand with its arm, and gives the arm, which reaches from the wrist towards the elbow.</summary>
    public SceneObject Build(SceneObject body, Vector3 at, Vector3 elbow)
    {
        var hand = new SceneObject("Hand_" + side, body) { LocalPosition = at };
        _ = new SceneObject(side + "_Hand_Dummy", hand);
        var palm = Part(_palm, hand, default, c => c.At(0, -0.01f, Back, p => p.Cushion(Skin, 0.029f, Outline, 0.5f, 56))
            .Ball(_thumbSide * 0.03f, -0.028f, Back + 0.012f, 0.032f, 0.036f, 0.028f, Skin, 24), detail: 0.5f);
        var fingers = Part(_fingers, palm, V(0, Knuckles, Back), c => Fingers(c, 0.0225f, 0.021f, Finger));
        Part(_tips, fingers, V(0, Finger), c => Fingers(c, 0.021f, 0.0185f, 0.042f));
        Part(_thumb, palm, V(_thumbSide * 0.042f, -0.034f, Back + 0.012f), c => c.Tube(Skin, 0.025f, 0.0205f, default, V(0, 0, 0.078f)));
        var arm = Part("Arm", palm, V(0, -0.055f, Back), Arm);
        arm.AddComponent<Forearm>().Elbow = new SceneObject("Elbow_" + side, body) { LocalPosition = elbow };
        return arm;
    }

    static SceneObject Part(string name, SceneObject parent, Vector3 at, Action<Clay> model, float detail = 1)
    {
        var part = new SceneObject(name, parent) { LocalPosition = at };
        var renderer = part.AddComponent<MeshRenderer>();
        renderer.Shape = Clay.Once(name, model, detail, unit: 2);
        renderer.Material = Soft;
        return part;
    }

    // The palm's outline: broad at the knuckles, round at the wrist.
    static float Outline(float angle) => Clay.Oval(angle, 0.055f, 0.055f, MathF.Sin(angle) > 0 ? 3.4f : 2);

    // Three fingers side by side, the middle one a little longer.
    static void Fingers(Clay c, float from, float to, float length)
    {
        for (int i = -1; i <= 1; i++) c.Tube(Skin, from, to, V(i * 0.036f, 0), V(i * 0.037f, i == 0 ? length + 0.004f : length));
    }

    static void Arm(Clay c)
    {
        const float wrist = 0.2f, stripe = 0.1f;
        c.Tube(Skin, 0.038f, 0.044f, default, V(0, 0, 0.18f)).At(0, 0, 0, sleeve =>
        {
            sleeve.Lathe(_ => Cuff, 9, (0.03f, 0.155f), (0.06f, 0.142f), (0.07f, 0.155f), (0.073f, 0.185f), (0.071f, 0.215f), (0.058f, 0.222f));
            for (int i = 0; i < 12; i++)
                sleeve.Turned(i % 2 == 0 ? Stripe : Sleeve, (Width(i), wrist + i * stripe), (Width(i + 1), wrist + (i + 1) * stripe));
        }, turnX: 90);

        static float Width(int i) => 0.057f + 0.0025f * i;
    }

    sealed class Forearm : Component
    {
        public SceneObject Elbow = null!;

        protected override void OnLateUpdate() => Object.LookAt(Elbow.Position);
    }
}
