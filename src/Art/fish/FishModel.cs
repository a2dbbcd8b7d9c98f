using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Puts a fish together: its body, which swims by a shader, and the named points on which the game hangs other things, such as the hook. The z axis
/// of Fish_mouth is the direction in which the line pulls when the fish hangs on it. Flatfishes have a Flat_body, which can be tilted.
/// </summary>
public static class FishModel
{
    // The tail beats to and fro, a whale's up and down, and the fins wave. The component BodyWave sets motion: x is where in its beat the tail is,
    // y is how far it goes, and z is how far the fins wave.
    static readonly Shading Swimming = Beating("vec2(1.0, 0.0)"), WhaleSwimming = Beating("vec2(0.0, 0.6)");

    static Shading Beating(string way) => Toon.Moving($"""
        float behind = max(0.0, 0.26 - p.z), beat = behind * behind * sin(motion.x + p.z * 6.5);
        p.xy += beat * motion.y * {way};
        p.y += loose * motion.z * sin(motion.x * 0.5 + p.z * 8.0 + abs(p.x) * 6.0);
        n = normalize(n - vec3(0.0, 0.0, dot(n.xy, {way}) * motion.y * behind * 2.0 * cos(motion.x + p.z * 6.5)));
        """, textured: true, swims: true);

    static readonly Dictionary<string, (Shape Shape, Material Material, Vector3 Mouth)> Made = [];

    // Octopuses, jellyfishes, crabs and seahorses hold their heads up. All others have them in front.
    static bool IsUpright(FishLook look) => look.Body != null && look.Body != OddBodies.Squid && !look.Shape.IsFlat;

    public static void Build(SceneObject fish, string code)
    {
        if (!Made.TryGetValue(code, out var made))
        {
            var look = FishLooks.Of(code);
            var body = new FishBody(look);
            var shape = body.Build();
            shape.Coarse = body.Build(0.6f);
            // Rays, octopuses and the like have no snout at the usual place: the line holds them by what is foremost, or by what is highest.
            var mouth = look.Body == null ? body.MouthPoint : shape.Points.MaxBy(point => IsUpright(look) ? point.Y : point.Z);
            Made[code] = made = (shape, new Material(look.Tail == Tail.Fluke ? WhaleSwimming : Swimming) { Texture = FishSkin.Paint(look) }, mouth);
        }
        var mesh = new SceneObject("Fish_root", fish);
        if (FishLooks.Of(code).Shape.IsFlat) mesh = new SceneObject("Flat_body", mesh);
        var renderer = mesh.AddComponent<MeshRenderer>();
        renderer.Shape = made.Shape;
        renderer.Material = made.Material;
        renderer.Slack = 0.2f;
        var hook = new SceneObject("Fish_mouth", mesh) { LocalPosition = made.Mouth };
        // Turned so that a landed one shows its face first, and not its back or its bare belly.
        if (IsUpright(FishLooks.Of(code))) hook.LocalRotation = Pose.Looking(Vector3.UnitY, -Vector3.UnitZ);
        else if (FishLooks.Of(code).Shape.IsFlat) hook.LocalRotation = Pose.FromAngles(0, 0, -70);
        new SceneObject("Bone004", mesh).LocalPosition = new Vector3(0, 0, -0.1f);
        var wave = fish.AddComponent<BodyWave>();
        wave.Sideways = 0.45f;
        wave.Flap = 0.03f;
    }

    /// <summary>A picture of the fish from its best side, which it fills. With `room` above 1 more is left free around it.</summary>
    public static Pixels? Photograph(string code, int width, int height, float room = 1)
    {
        var look = FishLooks.Of(code);
        bool lies = look.Shape.IsFlat, faces = IsUpright(look) && look.Body != OddBodies.Seahorse;
        float right = faces ? 152 : lies ? 108 : 118, up = lies ? 42 : faces ? 9 : 4;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        return Photo.Take(thing =>
        {
            Build(thing, code);
            var turn = Quaternion.Inverse(Photo.Side(right, up));
            foreach (var point in Made[code].Shape.Points)
            {
                var p = Vector3.Transform(point, turn);
                (low, high) = (Vector2.Min(low, new(p.X, p.Y)), Vector2.Max(high, new(p.X, p.Y)));
            }
            thing.Find("Fish_root")!.LocalPosition = -Vector3.Transform(new Vector3((low + high) / 2, 0), Photo.Side(right, up));
        }, width, height, () => room * 1.06f * MathF.Max((high.Y - low.Y) / 2, (high.X - low.X) / 2 * height / width), right, up);
    }
}
