/*
 * Builds rods and reels as scene objects, with shapes and colours that depend on the style. A rod
 * is modelled straight: on each update Bent reads the joint "Bend", passes its position to the
 * shader that curves the mesh, and moves the ring objects along the same curve. The drawn rings
 * and these objects both get their places from RingAt, so they stay together. A reel gets a
 * separate handle, which Cranked turns towards the left hand in the late update.
 */
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The rods and reels that the player holds, in metres, in the ten styles of <see cref="ItemModels"/>. A rod is held at 0 and points to +z; the
/// reel hangs below it.
/// </summary>
static class Rods
{
    /// <summary>The length of the reel's handle, and in `CrankAt` where it turns.</summary>
    public const float CrankLength = 0.055f;
    /// <summary>
    /// The axle in Reel ends here, the object "Crank" stands here and Cranked measures the hand
    /// from here, all in the reel's own space.
    /// </summary>
    public static readonly Vector3 CrankAt = V(-0.13f, -0.12f);
    const float Length = 2.3f;
    const int Steel = 0xb8c6da;

    // Motion tells how far the tip is moved to the side and up; the rest of the rod follows in a curve.
    static readonly Shading Bending = Toon.Moving($$"""
        float t = max(0.0, p.z) / {{Length:0.0}}, bend = t * t;
        p.xy += motion.xy * bend; p.z -= dot(motion.xy, motion.xy) * 0.2 * bend;
        """);
    /// <summary>
    /// One material serves all rods, because the bend is not kept in it but in each renderer's
    /// Motion. It must stand below Bending, which has to be set first.
    /// </summary>
    static readonly Material Material = new(Bending);

    public static void BuildRod(SceneObject rod, int style)
    {
        var renderer = rod.AddComponent<MeshRenderer>();
        renderer.Shape = Make($"rod {style}", c => Rod(c, style));
        renderer.Material = Material;
        renderer.Slack = 2;
        // Bent takes ring i as Children[i - 1], so these must be the rod's first children, and in
        // this order.
        for (int i = 1; i <= Rings; i++) new SceneObject($"Rod_Line_Dummy_{i}", rod).LocalPosition = RingAt(i);
        rod.AddComponent<Bent>();
    }

    /// <summary>Builds a reel. The line on it, the object "Lines", is white: the game tints it.</summary>
    public static void BuildReel(SceneObject reel, int style)
    {
        reel.AddComponent<MeshRenderer>().Shape = Make($"reel {style}", c => Reel(c, style));
        // The line lies just outside the drum, at a radius of 0.066 to 0.071 against 0.06 to
        // 0.064. Its shape has no style in its name, because it is the same for all reels.
        new SceneObject("Lines", reel).AddComponent<MeshRenderer>()
            .Shape = Make("line on the reel",
                c => c.At(0, -0.12f, 0, s => s.Turned(Rgb.White, (0.066f, -0.036f), (0.071f, 0), (0.066f, 0.036f)), turnZ: 90));
        var crank = new SceneObject("Crank", reel) { LocalPosition = CrankAt };
        crank.AddComponent<MeshRenderer>().Shape = Make($"crank {style}", c => c.Tube(Steel, 0.012f, 0.012f, default, V(0, 0, CrankLength))
            .Ball(-0.02f, 0, CrankLength, 0.03f, 0.026f, 0.026f, ItemModels.Styles[style].Trim, 10));
        crank.AddComponent<Cranked>();
    }

    /// <summary>
    /// Builds the three reels that count the metres of line. They are one model; the game shows the part that is named after the item.
    /// </summary>
    public static void BuildCountingReel(SceneObject reel)
    {
        // The style is the item's number less 2001, so these items get the styles 4, 8 and 9.
        foreach (int item in new[] { 2005, 2009, 2010 }) BuildReel(new SceneObject($"Reel_{item}", reel), item - 2001);
    }

    static Shape Make(string name, Action<Clay> model) => Clay.Once(name, model, 0.9f, unit: 2);

    const int Rings = 7;
    static float Thickness(float t) => 0.017f - 0.011f * t;
    /// <summary>
    /// i counts from 1, and the last ring is at the tip, z = 2.3. The power below 1 sets the rings
    /// closer together towards the tip: the first gap is about 0.31 metres, the last 0.25. Without
    /// the casts the division would give 0 for all but the last ring.
    /// </summary>
    static Vector3 RingAt(int i) => V(0, -0.028f - 0.02f * (1 - i / (float)Rings), 0.3f + (Length - 0.3f) * MathF.Pow(i / (float)Rings, 0.85f));

    static void Rod(Clay c, int style)
    {
        var (main, second, trim) = ItemModels.Styles[style];
        c.Tube(second, 0.03f, 0.026f, V(0, 0, -0.3f), V(0, 0, -0.06f), V(0, 0, 0.2f))
            .Tube(trim, 0.03f, 0.028f, V(0, 0, 0.2f), V(0, 0, 0.225f))
            .Ball(0, 0, -0.32f, 0.042f, 0.042f, 0.03f, trim, 10);
        // The tube is straight but has 25 points, since the shader can only move points that are
        // there: with two, the rod could not curve. A stripe of trim takes the first tenth of each
        // sixth of the length.
        c.Tube(t => t * 6 % 1 < 0.1f ? trim : main, Thickness, [.. Enumerable.Range(0, 25).Select(i => V(0, 0, 0.2f + (Length - 0.2f) * i / 24))]);
        for (int i = 1; i <= Rings; i++)
        {
            float r = 0.03f - 0.0025f * i;
            c.Tube(0xdfe9f7, 0.006f, 0.006f, Circle(0, RingAt(i).Y, RingAt(i).Z, r, 8));
        }
        Adorn(c, style);
    }

    /// <summary>What is special about each style, at the places that the player sees: in front of the hands and at the end of the grip.</summary>
    static void Adorn(Clay c, int style)
    {
        var (main, second, trim) = ItemModels.Styles[style];
        // Style 0 has no case and stays plain.
        switch (style)
        {
            case 1:
                for (int i = 0; i < 14; i++)
                {
                    float a = i * 2.4f, r = 0.03f + 0.06f * (i % 4 / 3f);
                    c.Tube(0xe8c66a, 0.011f, 0.006f, V(0.02f * MathF.Cos(a), 0.02f * MathF.Sin(a), -0.3f),
                        V(r * MathF.Cos(a), r * MathF.Sin(a), -0.56f));
                }
                break;
            case 2:
                for (int i = 0; i < 4; i++) c.Box(0, 0.035f, 0.34f + i * 0.085f, 0.13f, 0.14f, 0.035f, 0.014f, 0x9a5f2c)
                    .Box(0, 0.035f, 0.34f + i * 0.085f, 0.105f, 0.115f, 0.04f, 0.012f, 0xf2c98a);
                break;
            case 3:
                for (int i = 0; i < 9; i++) c.Ball(0, 0, -0.29f + i * 0.06f, 0.046f, 0.046f, 0.036f, i % 2 == 0 ? second : trim, 12);
                for (int i = 0; i < 26; i++)
                {
                    // Equal steps in y share out the ball's surface evenly. 13 is half of 26,
                    // which keeps y between -0.96 and 0.96 and the number under the root positive,
                    // so the two must change together.
                    float y = 1 - (i + 0.5f) / 13, r = MathF.Sqrt(1 - y * y);
                    c.Ball(0.05f * r * MathF.Cos(i * 2.4f), -0.07f + 0.05f * y, 0.42f + 0.05f * r * MathF.Sin(i * 2.4f), 0.024f, 0.024f, 0.024f,
                        second, 6);
                }
                break;
            case 4:
                c.Tube(second, 0.006f, 0.006f, V(0, -0.01f, 0.5f), V(0, -0.08f, 0.5f))
                    .Ball(0, -0.145f, 0.5f, 0.058f, 0.066f, 0.058f, n => Rgb.Mix(0xffb84a, 0xfff9d8, 0.5f + n.Y), 16)
                    .Ball(0, -0.085f, 0.5f, 0.036f, 0.016f, 0.036f, second, 12).Ball(0, -0.208f, 0.5f, 0.034f, 0.014f, 0.034f, second, 12);
                break;
            case 5:
                foreach (float z in new[] { 0.24f, 0.32f, 0.4f })
                    c.At(0, 0, z, b => b.Cushion(trim, 0.026f, Clay.Round(0.05f), 0.3f))
                        .Ball(0, 0.05f, z, 0.018f, 0.018f, 0.018f, main, 10);
                break;
            case 6:
                for (int i = 0; i < 7; i++)
                    c.Ball(0, 0.018f, 0.28f + i * 0.07f, 0.011f, 0.006f, 0.016f, trim, 8)
                        .Ball(0.024f, 0.006f, 0.3f + i * 0.07f, 0.012f, 0.012f, 0.012f, second, 8);
                break;
            case 7:
                for (int i = 0; i < 6; i++) c.Tube(t => Rgb.Mix(0xffe27a, 0xff4a1e, t), t => 0.03f * MathF.Sin(MathF.PI * (0.3f + 0.68f * t)),
                    V(0, 0.01f, 0.26f + i * 0.075f), V(0, 0.07f, 0.25f + i * 0.075f), V(0, 0.11f + 0.02f * (i % 2), 0.2f + i * 0.075f));
                break;
            case 8:
                for (int i = 0; i < 9; i++) c.Tube(t => Rgb.Mix(0xbfe6fa, Rgb.White, t), t => 0.014f - 0.012f * t, V(0, -0.008f, 0.26f + i * 0.065f),
                    V(0, -0.07f - 0.04f * (i % 3), 0.26f + i * 0.065f));
                break;
            case 9:
                foreach (int side in new[] { -1, 1 })
                    c.Tube(t => Rgb.Mix(second, trim, t), t => 0.034f * MathF.Sin(MathF.PI * (0.25f + 0.7f * t)), V(0, 0, -0.33f),
                        V(side * 0.06f, 0.01f, -0.42f), V(side * 0.15f, 0.03f, -0.47f));
                for (int i = 0; i < 5; i++) c.Ball(0, 0.022f, 0.27f + i * 0.08f, 0.016f, 0.016f, 0.016f, trim, 10);
                break;
        }
    }

    static void Reel(Clay c, int style)
    {
        var (main, second, trim) = ItemModels.Styles[style];
        c.Tube(second, 0.018f, 0.022f, V(0, -0.01f), V(0, -0.07f))
            .At(0, -0.12f, 0, s => s.Turned(second, (0, -0.06f), (0.075f, -0.06f), (0.08f, -0.045f), (0.06f, -0.04f))
            .Turned(main, (0.06f, -0.04f), (0.064f, 0), (0.06f, 0.04f)).Turned(second, (0.06f, 0.04f), (0.08f, 0.045f), (0.075f, 0.06f), (0, 0.06f))
            .Turned(trim, (0.03f, 0.06f), (0.025f, 0.075f), (0, 0.075f)), turnZ: 90);
        c.Tube(Steel, 0.012f, 0.012f, V(-0.07f, -0.12f), CrankAt);
    }

    /// <summary>Turns the reel's handle with the hand that is on it.</summary>
    sealed class Cranked : Component
    {
        SceneObject? _hand;

        protected override void OnLateUpdate()
        {
            // The hand is looked up until it is found and then kept; without a Rig above, or a
            // "Hand_L" in it, the handle stays as it is.
            _hand ??= Object.GetComponentInParents<Rig>()?.Object.Find("Hand_L");
            if (_hand == null) return;
            // The hand is measured in the parent's space, not the crank's own, so the turn that is
            // set below does not feed back into it. A hand straight above CrankAt gives -90
            // degrees, which swings the arm from +z up to it.
            var hand = Object.Parent!.ToLocal(_hand.Position) - CrankAt;
            Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.Atan2(hand.Y, hand.Z));
        }
    }

    /// <summary>Bends the rod with its rings, as far as the <see cref="Angler"/> has moved the joint "Bend".</summary>
    sealed class Bent : Component
    {
        SceneObject? _bend;
        MeshRenderer _renderer = null!;

        protected override void OnStart() => _renderer = GetComponent<MeshRenderer>()!;
        /// <summary>
        /// Forgets the joint, so that a rod that has been moved to another holder looks for the
        /// joint there.
        /// </summary>
        protected override void OnEnable() => _bend = null;

        protected override void OnUpdate()
        {
            _bend ??= Object.Parent?.Parent?.Find("Bend");
            if (_bend == null) return;
            var bend = _bend.LocalPosition;
            _renderer.Motion = new(bend.X, bend.Y, 0, 0);
            for (int i = 1; i <= Rings; i++)
            {
                var ring = RingAt(i);
                // This is the shader's t * t at the ring's z. At the tip it is 1: a bend of 0.5 to
                // the side moves the ring by 0.5 and pulls it back by 0.05, as the mesh does. If
                // one formula changes, the other must too, or the line's rings leave the rod.
                float part = ring.Z / Length * ring.Z / Length;
                Object.Children[i - 1].LocalPosition = ring + V(bend.X * part, bend.Y * part, -0.2f * bend.LengthSquared() * part);
            }
        }
    }
}
