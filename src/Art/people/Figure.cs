using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// What is special about somebody's movements. Pace: how quickly they move, 1 being usual. Bounce: how far they swing beyond the goal before they
/// settle. Habit: what they add to every pose, such as a tilted head, in the words of <see cref="Stance.Change"/>.
/// </summary>
sealed record Temper(float Pace = 1, float Bounce = 1, string Habit = "");

/// <summary>
/// Moves the body of a partner or villager from pose to pose. Every part is drawn to its place in the pose as if by a spring, light parts faster
/// than heavy ones: so poses blend, overshoot and settle without being drawn picture by picture. Of arms and legs a pose tells only where hands
/// and feet are, and where the elbows point: how they bend follows from that.
/// </summary>
sealed class Figure : Component
{
    // Seconds: a longer step is divided, as springs would fly apart otherwise.
    const float MostStep = 1 / 90f;

    // How many times a second each part would swing, and how soon that dies down: 1 at once, 0 never.
    static readonly (float Pace, float Calm)[] Springs = [.. Enum.GetValues<Part>().Select(part => part switch
    {
        Part.Hips => (2.7f, 0.62f),
        Part.Pelvis => (2.4f, 0.72f),
        Part.Chest => (2.5f, 0.6f),
        Part.Head => (2.6f, 0.55f),
        Part.HandL or Part.HandR => (3.1f, 0.62f),
        Part.GripL or Part.GripR => (5f, 0.8f),
        Part.HeartSize => (3.4f, 0.4f),
        Part.FootL or Part.FootR or Part.ToesL or Part.ToesR => (4.5f, 0.85f),
        _ => (2.8f, 0.8f),
    })];

    static readonly Lazy<Shape> Heart = new(() => new Clay(0.6f).At(0, 0, 0, Icons.All["heart"], scale: 0.13f).Build());

    readonly Vector3[] _places = new Vector3[Stance.Parts], _speeds = new Vector3[Stance.Parts], _goals = new Vector3[Stance.Parts];
    readonly Stance _habit = new();
    SceneObject[] _joints = [];
    BodyPlan _plan = null!;
    Temper _temper = null!;
    Motion? _motion;
    double _last;
    float _clock;
    bool _isSettled;
    MeshRenderer _head = null!;
    SceneObject _heart = null!;

    public void Set(BodyPlan plan, Temper temper, SceneObject[] joints, MeshRenderer head)
    {
        _plan = plan;
        _temper = temper;
        _joints = joints;
        _head = head;
        _habit.Change(temper.Habit);
        _heart = new SceneObject("Heart", joints[(int)Joint.Chest], active: false);
        _heart.AddComponent<MeshRenderer>().Shape = Heart.Value;
    }

    // Whoever appears again takes the pose at once instead of moving on from the last one.
    protected override void OnDisable() => _isSettled = false;

    /// <summary>Moves on towards the pose that the motion has at that second. The animator calls it in each step.</summary>
    public void Follow(Motion motion, float seconds)
    {
        double now = Time.Now;
        Step(motion, seconds, _isSettled ? (float)Math.Clamp(now - _last, 0, 0.1) : -1, blinks: true);
        _last = now;
    }

    /// <summary>Plays the motion from its beginning up to that second at once, for pictures. `before` is the motion out of which it begins.</summary>
    public void Rehearse(Motion motion, float seconds, Motion? before = null)
    {
        Step(before ?? motion, 0, -1);
        for (float t = 0; t < seconds; t += Time.Step) Step(motion, t, Time.Step);
    }

    void Step(Motion motion, float seconds, float delta, bool blinks = false)
    {
        _clock = motion == _motion ? _clock + MathF.Max(0, delta) : 0;
        _motion = motion;
        var stance = motion.At(seconds, _clock * _temper.Pace, _goals);
        // After a whole turn the body stands at 360 degrees. That counts as 0, or it would turn back for the next pose.
        ref float turn = ref _places[(int)Part.Pelvis].Y;
        turn -= 360 * MathF.Round((turn - _goals[(int)Part.Pelvis].Y) / 360);
        for (int i = 0; i < _goals.Length; i++) _goals[i] += _habit.Places[i];
        if (delta < 0)
        {
            _goals.CopyTo(_places, 0);
            Array.Clear(_speeds);
            _isSettled = true;
        }
        else if (delta > 0)
            for (int i = 0; i < _places.Length; i++) Spring(i, delta, stance.Haste * _temper.Pace);
        Pose();
        ShowFace(stance, seconds, blinks);
    }

    void Spring(int i, float delta, float haste)
    {
        var (pace, calm) = Springs[i];
        float swing = MathF.Tau * pace * haste;
        calm = Math.Clamp(calm / _temper.Bounce, 0.3f, 1);
        int steps = (int)MathF.Ceiling(delta / MostStep);
        for (int k = 0; k < steps; k++)
        {
            _speeds[i] += ((_goals[i] - _places[i]) * swing * swing - _speeds[i] * 2 * calm * swing) * (delta / steps);
            _places[i] += _speeds[i] * (delta / steps);
        }
    }

    // ---- from the places to the joints ----

    Vector3 this[Part part] => _places[(int)part];
    SceneObject Of(Joint joint) => _joints[(int)joint];

    void Pose()
    {
        float leg = _plan.Legs;
        var hips = Of(Joint.Hips);
        // A body that jumps up is stretched a little, and one that lands is squeezed.
        float stretch = 1 + Math.Clamp(_speeds[(int)Part.Hips].Y * 0.035f, -0.09f, 0.09f);
        hips.LocalPosition = _plan[Joint.Hips] + this[Part.Hips] * leg;
        hips.LocalRotation = Engine.Pose.FromAngles(this[Part.Pelvis]);
        hips.LocalScale = new(1 / MathF.Sqrt(stretch), stretch, 1 / MathF.Sqrt(stretch));
        Of(Joint.Chest).LocalRotation = Engine.Pose.FromAngles(this[Part.Chest]);
        Of(Joint.Head).LocalRotation = Engine.Pose.FromAngles(this[Part.Head]);
        Arm(-1, Joint.ArmL, this[Part.HandL], this[Part.ElbowL], this[Part.PalmL], this[Part.GripL], _speeds[(int)Part.HandL]);
        Arm(1, Joint.ArmR, this[Part.HandR], this[Part.ElbowR], this[Part.PalmR], this[Part.GripR], _speeds[(int)Part.HandR]);
        Leg(-1, Joint.LegL, this[Part.FootL], this[Part.ToesL]);
        Leg(1, Joint.LegR, this[Part.FootR], this[Part.ToesR]);

        float love = this[Part.HeartSize].X;
        _heart.SetActive(love > 0.03f);
        _heart.LocalScale = new(love);
        _heart.LocalPosition = (_plan[Joint.ArmL] - _plan[Joint.Chest]) with { X = 0 } + this[Part.Heart] * _plan.Arms * 0.8f;
    }

    void Arm(float s, Joint joint, Vector3 hand, Vector3 elbow, Vector3 palm, Vector3 grip, Vector3 speed)
    {
        var mirror = new Vector3(s, 1, 1);
        Vector3 shoulder = _plan[joint] - _plan[Joint.Chest], middle = shoulder with { X = 0 };
        float length = _plan.Arms * 0.8f;
        var target = KeepOff(middle + hand * length * mirror);
        Bend(Of(joint), Of(joint + 2), shoulder, target,
            _plan[joint].Y - _plan[joint + 2].Y, _plan[joint + 2].Y - _plan[joint + 4].Y, elbow * mirror, front: -1);

        // The hand is turned about the forearm until its palm looks the way that the pose wants, and trails behind when it moves.
        var wrist = Of(joint + 4);
        var turn = Quaternion.Inverse(Of(joint).LocalRotation * Of(joint + 2).LocalRotation);
        var look = Vector3.Transform(palm * mirror, turn);
        float twist = look.X * look.X + look.Z * look.Z < 1e-4f ? 0 : MathF.Atan2(look.X, look.Z) - MathF.Atan2(-s, 0);
        var drag = Vector3.Transform(speed * mirror, turn) * 0.11f;
        wrist.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, Math.Clamp(drag.Z, -0.6f, 0.6f), Math.Clamp(-drag.X, -0.6f, 0.6f))
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, twist);

        Curl(joint + 6, grip.X * 95);
        Curl(joint + 8, grip.Y * 95);
        Of(joint + 10).LocalRotation = Engine.Pose.FromAngles(-28 + 45 * grip.Z, 0, -s * 55 * grip.Z);

        void Curl(Joint finger, float degrees) => Of(finger).LocalRotation = Engine.Pose.FromAngles(0, 0, -s * degrees);
    }

    /// <summary>Moves a hand's goal out of the head and the trunk if it would lie inside them.</summary>
    Vector3 KeepOff(Vector3 hand)
    {
        var head = hand - V(0, _plan.Neck + _plan.HeadMiddle - _plan[Joint.Chest].Y, 0.03f);
        float near = head.Length(), reach = 0.40f * _plan.Head + 0.5f * _plan.Limbs;
        if (near < reach) hand += head * (reach / near - 1);
        float low = _plan[Joint.Hips].Y - _plan[Joint.Chest].Y - 0.1f, high = _plan.Neck - _plan[Joint.Chest].Y;
        if (hand.Y < low || hand.Y > high) return hand;
        float across = _plan.Girth + _plan.Limbs * 0.9f,
            ahead = across * 0.95f,
            r = MathF.Sqrt(hand.X * hand.X / (across * across) + hand.Z * hand.Z / (ahead * ahead));
        return r is >= 1 or < 0.01f ? hand : hand with { X = hand.X / r, Z = hand.Z / r };
    }

    void Leg(float s, Joint joint, Vector3 foot, Vector3 toes)
    {
        var hips = Of(Joint.Hips);
        var turn = Quaternion.Inverse(hips.LocalRotation);
        // The feet stay where they are while the hips turn up to 35 degrees, and turn along beyond that. After a whole turn they have caught up.
        float turned = this[Part.Pelvis].Y, aside = MathF.Abs(MathF.IEEERemainder(turned, 360)),
            around = turned - MathF.CopySign(MathF.Min(aside, 35), turned);
        var target = Vector3.Transform(_plan[joint + 4] + new Vector3(foot.X * s, MathF.Max(0, foot.Y), foot.Z) * _plan.Legs,
            Engine.Pose.FromAngles(0, around, 0));
        target = Vector3.Transform(target - hips.LocalPosition, turn) / hips.LocalScale;
        Bend(Of(joint), Of(joint + 2), _plan[joint] - _plan[Joint.Hips], target,
            _plan[joint].Y - _plan[joint + 2].Y, _plan[joint + 2].Y - _plan[joint + 4].Y, new(s * 0.25f, 0, 1), front: 1);
        var flat = Quaternion.Inverse(hips.LocalRotation * Of(joint).LocalRotation * Of(joint + 2).LocalRotation);
        Of(joint + 4).LocalRotation = flat * Engine.Pose.FromAngles(toes.X, toes.Y * s + around, 0);
    }

    /// <summary>
    /// Bends an arm or a leg so that its end comes to the target. Its two bones, of the lengths `first` and `second`, hang down at rest. The elbow
    /// or knee between them points to `side`. `front` is 1 if that is the limb's front side, as for a knee, and -1 if it is the back, as for an
    /// elbow.
    /// </summary>
    static void Bend(SceneObject upper, SceneObject lower, Vector3 from, Vector3 target, float first, float second, Vector3 side, int front)
    {
        var way = target - from;
        float far = Math.Clamp(way.Length(), MathF.Abs(first - second) + 0.02f, (first + second) * 0.998f);
        var along = way.LengthSquared() < 1e-6f ? -Vector3.UnitY : Vector3.Normalize(way);
        var aside = side - along * Vector3.Dot(side, along);
        aside = aside.LengthSquared() < 1e-5f ? Vector3.UnitZ : Vector3.Normalize(aside);
        float cos = Math.Clamp((first * first + far * far - second * second) / (2 * first * far), -1, 1);
        var elbow = along * cos + aside * MathF.Sqrt(1 - cos * cos);
        var down = Vector3.Normalize(along * far - elbow * first);
        upper.LocalRotation = Aim(elbow, aside * front);
        lower.LocalRotation = Quaternion.Inverse(upper.LocalRotation) * Aim(down, aside * front);
    }

    /// <summary>The rotation with which a hanging bone points to `down`, and its front as near as can be to `front`.</summary>
    static Quaternion Aim(Vector3 down, Vector3 front)
    {
        Vector3 x = Vector3.Normalize(Vector3.Cross(front, down)), z = Vector3.Cross(x, -down);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, -down.X, -down.Y, -down.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    // ---- the face ----

    // `blinks` is false for pictures, which would go on showing closed eyes.
    void ShowFace(Stance stance, float seconds, bool blinks)
    {
        var (eyes, mouth) = (stance.Eyes, stance.Mouth);
        if (stance.IsTalking)
        {
            int syllable = (int)(seconds * 9);
            mouth = Hash(syllable, 7) switch { < 0.3f => Lips.Say, < 0.6f => Lips.Tell, < 0.8f => Lips.Grin, _ => Lips.Smile };
        }
        double now = Time.Now;
        int blink = (int)(now / 2.7);
        if (blinks && eyes is not (Eyes.Happy or Eyes.Wink) && now - blink * 2.7 - Hash(blink, (int)(_plan.Girth * 1000)) * 2.3 is > 0 and < 0.13)
            eyes = Eyes.Blink;
        _head.Motion = Face.Show(eyes, mouth);
    }
}
