/*
 * Keeps the recipes for the particle effects and puts them on scene objects. Paint turns a
 * function of a place into a texture; Splash, Burst and Hit turn a few numbers into arrays of
 * ParticleKind; and All files these, with others that are written out in full, under the names by
 * which they are fetched. Build looks up a name and hands its array to a ParticleEffect, so
 * effects of one name are given the same array object.
 */
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Splashes, bubbles, foam and sparkles, by the names with which the game asks for them. Each consists of one or more kinds of particles; what can
/// be set: <see cref="ParticleKind"/>.
/// </summary>
static class Particles
{
    /// <summary>Paints a particle: the function gets a place, x to the right and y up, both from -1 to 1.</summary>
    static Texture Paint(Func<float, float, (Rgb Colour, float Alpha)> at, int side = 32) => new(side, side, () =>
    {
        var pixels = new Raylib_cs.Color[side * side];
        for (int i = 0; i < pixels.Length; i++)
        {
            // Half a pixel is added to sample the pixels' centres: with side 32 the first one is
            // at (-0.97, 0.97). i / side is a whole division that gives the row, and since rows
            // count down from the top, y is subtracted from 1.
            var (colour, alpha) = at((i % side + 0.5f) / side * 2 - 1, 1 - (i / side + 0.5f) / side * 2);
            pixels[i] = colour.ToColor(alpha);
        }
        return pixels;
    });

    static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    /// <summary>
    /// Where Smooth gets the larger bound first, it falls instead of rising: Drop is full up to
    /// 0.82 from the centre and gone at 0.95. Bubble is faint in the middle, at 0.16, grows denser
    /// towards the rim by the fourth power, and has a glint at the upper left. These fields must
    /// stay above All, because static fields are set in the order in which they are written, and
    /// All reads them.
    /// </summary>
    public static readonly Texture
        Drop = Paint((x, y) => (Rgb.Mix(0xa8e4f8, Rgb.White, Smooth(-0.7f, 0.3f, y)), Smooth(0.95f, 0.82f, Length(x, y)))),
        Puff = Paint((x, y) => (Rgb.Mix(0xc4c4e0, Rgb.White, Smooth(-0.8f, 0.5f, y - 0.4f * x)), 0.85f * Smooth(1, 0.2f, Length(x, y))), 64),
        Soft = Paint((x, y) => (Rgb.White, Smooth(1, 0, Length(x, y)))),
        Bubble = Paint((x, y) => (Rgb.White, Smooth(0.97f, 0.88f, Length(x, y)) * MathF.Min(1, 0.16f + 0.65f * MathF.Pow(Length(x, y), 4) + Smooth(0.3f, 0.18f, Length(x + 0.35f, y - 0.38f)))), 48),
        Ring = Paint((x, y) =>
        {
            // A wave is sharp in front and soft behind.
            float r = Length(x, y), behind = Smooth(0.6f, 0.9f, r);
            // Squaring makes the inner side fade more softly. The strength swings between 0.6 and
            // 1 three times around; it must be a whole number of swings, so that the two ends meet
            // where Atan2 jumps from pi to -pi.
            return (Rgb.White, Smooth(0.97f, 0.91f, r) * behind * behind * (0.8f + 0.2f * MathF.Sin(3 * MathF.Atan2(y, x) + 1)));
        }, 128),
        Beam = Paint((x, y) => (Rgb.White, Smooth(1, 0, MathF.Abs(x) / (0.72f - 0.28f * y)) * Smooth(-1, 0.5f, y) * Smooth(1, 0.92f, y)), 32),
        Sparkle = Paint((x, y) => (Rgb.White, MathF.Min(1, Smooth(0.5f, 0, Length(x, y)) + Smooth(1, 0.2f, MathF.Abs(x) + 9 * MathF.Abs(y)) + Smooth(1, 0.2f, MathF.Abs(y) + 9 * MathF.Abs(x)))), 48);

    static Raylib_cs.Color White(byte alpha) => new(255, 255, 255, (int)alpha);

    /// <summary>Water that a fish throws up when it falls in or jumps out. `size` goes from 1, small, to 4.</summary>
    static ParticleKind[] Splash(float size, bool falls)
    {
        // Under steady gravity, height goes with the square of the speed, so the root makes the
        // splash grow in proportion to size: size 4 doubles the speeds and throws four times as
        // high. Falling in gives 0.8 of the speed, and so 0.64 of the height, but a wider angle.
        float high = (falls ? 0.8f : 1) * MathF.Sqrt(size);
        // Drops come first, then mist that grows and fades, then flat rings that spread. Only the
        // drops become more with the size, 46 at 1 and 106 at 4; the mist and the rings become
        // larger.
        return
        [
            new(Drop) { Wet = true, Drops = true, Count = (int)(26 + 20 * size), Duration = 0.14f, Speed = (2.2f * high, 5.6f * high), Angle = falls ? 46 : 26, Gravity = 9,
                Size = (0.07f + 0.02f * size, 0.16f + 0.05f * size), Grow = 0.45f, Life = (0.7f, 1.1f + 0.1f * size), To = White(170), Box = V(0.15f, 0, 0.15f) * size },
            new(Soft) { Wet = true, Count = 16, Duration = 0.12f, Speed = (0.8f * high, 3.2f * high), Angle = falls ? 50 : 22, Gravity = 5,
                Size = (0.3f * MathF.Sqrt(size), 0.65f * MathF.Sqrt(size)), Grow = 1.9f, Life = (0.4f, 0.75f), From = White(170), To = White(0), Box = V(0.14f, 0, 0.14f) * size },
            new(Ring) { Count = 3, Duration = 0.5f, Speed = (0, 0), Size = (0.45f * size, 0.6f * size), Grow = 6, Life = (1.2f, 1.5f), Flat = true, From = White(220), To = White(0) },
        ];
    }

    /// <summary>
    /// Angle 180 lets the particles fly in all directions, and Drag slows them. The second kind is
    /// a single flash of a quarter of a second, which is blended by adding.
    /// </summary>
    static ParticleKind[] Burst(Rgb colour, Texture texture, int count = 14) =>
        [new(texture) { Count = count, Speed = (1, 2.4f), Angle = 180, Gravity = 1.5f, Drag = 2, Size = (0.14f, 0.34f), Grow = 0.2f, Life = (0.4f, 0.8f),
            Spin = 160, From = colour.ToColor(), To = colour.ToColor(0) },
            new(Soft) { Count = 1, Speed = (0, 0), Size = (0.9f, 0.9f), Grow = 2, Life = (0.25f, 0.25f), From = colour.ToColor(0.7f), To = colour.ToColor(0), Blend = Blend.Add }];

    /// <summary>
    /// The number of drops is cut to a whole number: size 1.6 gives 19. Their smallest size stays
    /// at 0.06.
    /// </summary>
    static ParticleKind[] Hit(Rgb colour, float size) =>
        [new(Ring) { Count = 2, Duration = 0.12f, Speed = (0, 0), Size = (0.5f * size, 0.6f * size), Grow = 4.5f, Life = (0.4f, 0.5f), Flat = true, From = colour.ToColor(), To = colour.ToColor(0) },
            new(Drop) { Wet = true, Drops = true, Count = (int)(12 * size), Speed = (1.6f * size, 3 * size), Angle = 34, Gravity = 8,
                Size = (0.06f, 0.15f * size), Grow = 0.5f, Life = (0.4f, 0.65f), To = White(120) }];

    /// <summary>
    /// The keys are the names that callers pass to Build, so renaming one breaks its callers;
    /// "Hit_normal" and "Hit_cri" are put together in BuildHit. A key that is written twice raises
    /// no error in this form: the later entry replaces the earlier one. "Water_Plop" mixes three
    /// kinds that play once with a ring that loops.
    /// </summary>
    public static readonly Dictionary<string, ParticleKind[]> All = new()
    {
        ["Water_Jumping_1"] = Splash(1, false), ["Water_Jumping_2"] = Splash(1.7f, false), ["Water_Jumping_3"] = Splash(2.6f, false), ["Water_Jumping_4"] = Splash(4, false),
        ["Water_Splash_1"] = Splash(1, true), ["Water_Splash_2"] = Splash(1.7f, true), ["Water_Splash_3"] = Splash(2.6f, true), ["Water_Splash_4"] = Splash(4, true),
        ["Water_Plop"] = [new(Drop) { Wet = true, Drops = true, Count = 16, Speed = (2.2f, 5), Angle = 22, Gravity = 9, Size = (0.1f, 0.26f),
            Grow = 0.6f, Life = (0.8f, 1.1f), To = White(170) },
            new(Soft) { Wet = true, Count = 5, Speed = (0.3f, 1), Angle = 50, Gravity = 0.8f, Size = (0.6f, 1), Grow = 1.6f,
            Life = (0.5f, 0.9f), From = White(200), To = White(0), Box = V(0.3f, 0, 0.2f) },
            new(Ring) { Count = 3, Duration = 0.6f, Speed = (0, 0), Size = (0.5f, 0.6f), Grow = 7, Life = (1, 1.3f), Flat = true, From = White(220), To = White(0) },
            new(Ring) { Count = 1, Duration = 0.9f, Loop = true, Speed = (0, 0), Size = (0.7f, 0.9f), Grow = 5, Life = (1.8f, 2), Flat = true, From = White(180), To = White(0) }],
        ["Water_Move"] = [new(Drop) { Wet = true, Drops = true, Free = true, Count = 26, Duration = 1, Loop = true, Speed = (0.8f, 2.2f), Angle = 50, Gravity = 7,
            Size = (0.04f, 0.1f), Grow = 0.6f, Life = (0.3f, 0.6f), To = White(170), Box = V(0.2f, 0, 0.2f) },
            new(Soft) { Wet = true, Free = true, Count = 12, Duration = 1, Loop = true, Speed = (0.3f, 0.6f), Angle = 60, Gravity = 0.8f,
            Size = (0.25f, 0.45f), Grow = 1.6f, Life = (0.5f, 1), From = White(190), To = White(0), Box = V(0.22f, 0, 0.16f) },
            new(Ring) { Free = true, Count = 4, Duration = 1, Loop = true, Speed = (0, 0), Size = (0.25f, 0.3f), Grow = 5, Life = (0.8f, 1), Flat = true, From = White(170), To = White(0) }],
        ["Water_Drips"] = [new(Drop) { Drops = true, Free = true, Count = 34, Duration = 1, Loop = true, Speed = (0.1f, 0.9f), Angle = 180, Gravity = 5,
            Size = (0.02f, 0.075f), Grow = 0.7f, Life = (0.5f, 0.9f), To = White(150), Box = V(0.06f, 0.12f, 0.42f) }],
        ["Water_BrakeEffect"] = Splash(1.7f, false),
        ["Effect_Damage"] = Burst(0xffd23f, Sparkle), ["Effect_EventDamage"] = Burst(0xff7a3c, Sparkle, 20), ["Effect_StatusDamage"] = Burst(0xb58cff, Bubble),
        ["Effect_Recovery"] = Burst(0x8be36b, Sparkle),
        ["Hit_normal"] = Hit(Rgb.White, 1), ["Hit_cri"] = [.. Hit(0xffc93a, 1.6f), .. Burst(0xffd23f, Sparkle, 10)],
        ["Effect_FishTouch_Bubble01"] = [new(Bubble) { Count = 14, Duration = 0.4f, Speed = (0.5f, 1.1f), Angle = 35, Size = (0.05f, 0.16f), Grow = 1.3f,
            Life = (0.9f, 1.6f), Swing = 0.05f, From = White(240), To = White(0), Box = V(0.15f, 0.05f, 0.1f) }],
        ["Effect_Bubble03"] = [new(Bubble) { Count = 8, Duration = 0.8f, Speed = (0.3f, 0.7f), Angle = 14, Size = (0.03f, 0.1f), Grow = 1.4f, Life = (1.2f, 2),
            Swing = 0.04f, From = White(230), To = White(0) }],
        ["Bubbles"] = [new(Bubble) { Count = 5, Duration = 1, Loop = true, Speed = (0.3f, 0.6f), Angle = 8, Size = (0.05f, 0.13f), Grow = 1.3f, Life = (2, 3.4f),
            Swing = 0.05f, From = White(230), To = White(120), Box = V(0.05f, 0.02f, 0.05f) }],
        ["Sparkles"] = [new(Sparkle) { Count = 9, Duration = 1, Loop = true, Speed = (0, 0.05f), Angle = 180, Size = (0.15f, 0.5f), Grow = 0.2f,
            Life = (0.4f, 0.9f), Spin = 40, From = White(255), To = White(0), Blend = Blend.Add, Box = V(6, 0.05f, 4) }],
        ["Glints"] = [new(Sparkle) { Count = 7, Duration = 1.1f, Speed = (0, 0), Grow = 0.3f, Life = (0.35f, 0.6f), Spin = 60, To = White(0), Blend = Blend.Add, Box = V(0.05f, 0.05f, 1.35f) }],
        ["Sunbeams"] = [new(Beam) { Count = 5, Duration = 4, Loop = true, Speed = (0.02f, 0.06f), Direction = V(1, 0, 0), Angle = 0, Size = (0.5f, 1.1f), Tall = 5,
            Tilt = -14, Life = (4, 6), Fades = true, From = new(190, 245, 255, 60), Blend = Blend.Add, Box = V(3.2f, 0.2f, 0.6f) }],
        ["Motes"] = [new(Soft) { Count = 7, Duration = 1, Loop = true, Speed = (0.02f, 0.08f), Angle = 180, Size = (0.03f, 0.07f), Life = (3, 5), Swing = 0.1f,
            From = White(130), To = White(0), Box = V(3.4f, 2, 1.5f) }],
    };

    public static void Build(SceneObject effect, string name)
    {
        // A name that is not in All throws a KeyNotFoundException, after the component has been
        // added.
        effect.AddComponent<ParticleEffect>().Kinds = All[name];
    }

    /// <summary>The water that splashes when a fish is hit. It is there in two strengths, of which the game shows one.</summary>
    public static void BuildHit(SceneObject effect)
    {
        // The same word names the child object and, after "Hit_", the entry in All, so a new
        // strength needs an entry there as well.
        foreach (string strength in new[] { "normal", "cri" }) Build(new SceneObject(strength, effect), "Hit_" + strength);
    }
}
