/*
 * Builds a simple person as a tree of scene objects: Body carries the head, arms and legs, and
 * these carry hands and feet. Build calls Part for each joint, and Part runs the model for it,
 * such as Torso or Head, only when that look has no such part yet. Every call makes new scene
 * objects, while shapes and materials are shared through Made. Models are drawn around their own
 * joint, so lengths in a model and offsets in Build must be changed together.
 */
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Puts somebody together from rigid parts on joints, feet at 0, looking along +z, about 1.75 units tall. The joints are objects with
/// these names, so that poses can turn them: Body, Head, Arm_L, Hand_L, Leg_L, Foot_L and the same with _R.
/// </summary>
public static class Person
{
    /// <summary>
    /// Height of the Body joint above the ground. The leg takes 0.23 of it and the foot about 0.28,
    /// so longer legs need a higher hip.
    /// </summary>
    const float Hip = 0.5f;

    /// <summary>
    /// The name is part of the key, so two different models must not share a name for the same
    /// look: the second would get the first one's shape. Left and right have separate entries,
    /// which the mirrored thumbs need.
    /// </summary>
    static readonly Dictionary<(PersonLook, string), (Shape Shape, Material Material)> Made = [];

    public static void Build(SceneObject person, PersonLook look)
    {
        // Offsets are relative to the parent. A hand, for example, hangs at 0.5 + 0.46 - 0.2 =
        // 0.76 above the ground.
        var body = Part(person, "Body", V(0, Hip), look, Torso);
        Part(body, "Head", V(0, 0.57f), look, Head, face: true);
        foreach (int s in new[] { -1, 1 })
        {
            // Left is at negative x.
            string side = s < 0 ? "_L" : "_R";
            var arm = Part(body, "Arm" + side, V(s * 0.205f, 0.46f), look, (c, l) => c.Tube(l.Shirt, 0.082f, 0.07f, V(0, 0), V(0, -0.1f), V(0, -0.2f)));
            // The small ball is the thumb; -s puts it on the side towards the body.
            Part(arm, "Hand" + side, V(0, -0.2f), look, (c, l) => c.Tube(l.Skin, 0.06f, 0.05f, V(0, 0), V(0, -0.17f)).Ball(0, -0.215f, 0.01f, 0.066f, 0.072f, 0.062f, l.Skin, 10).Ball(s * -0.045f, -0.195f, 0.03f, 0.022f, 0.04f, 0.024f, l.Skin, 7));
            // Legs hang on Body as well, so a pose that turns Body takes them along.
            var leg = Part(body, "Leg" + side, V(s * 0.115f, 0), look, (c, l) => c.Tube(l.Trousers, 0.115f, 0.1f, V(0, 0), V(0, -0.14f)).Tube(l.Skin, 0.08f, 0.075f, V(0, -0.14f), V(0, -0.23f)));
            Part(leg, "Foot" + side, V(0, -0.23f), look, (c, l) => c.Tube(l.Boots, 0.09f, 0.088f, V(0, -0.04f), V(0, -0.2f)).Ball(0, -0.215f, 0.045f, 0.095f, 0.07f, 0.15f, l.Boots, 12).Ball(0, -0.262f, 0.045f, 0.098f, 0.024f, 0.152f, 0xfff3dc, 12).Turned(Rgb.Mix(l.Boots, Rgb.White, 0.4f), (0.095f, -0.06f), (0.108f, -0.035f), (0.1f, -0.01f), (0.07f, -0.01f)));
        }
    }

    /// <summary>
    /// With face set, the part gets a material with a face painted for this look; the others share
    /// the plain one.
    /// </summary>
    static SceneObject Part(SceneObject parent, string name, Vector3 at, PersonLook look, Action<Clay, PersonLook> model, bool face = false)
    {
        var part = new SceneObject(name, parent) { LocalPosition = at };
        if (!Made.TryGetValue((look, name), out var made))
        {
            var clay = new Clay(0.75f);
            model(clay, look);
            Made[(look, name)] = made = (clay.Build(), face ? new Material(Toon.Textured) { Texture = Face.Paint(look) } : Material.Plain);
        }
        var renderer = part.AddComponent<MeshRenderer>();
        (renderer.Shape, renderer.Material) = made;
        return part;
    }

    static void Torso(Clay c, PersonLook look)
    {
        // The belt is slightly wider than the trousers and the shirt and covers the seam where
        // they meet at 0.14.
        c.Turned(look.Trousers, (0, -0.06f), (0.19f, -0.05f), (0.235f, 0.02f), (0.235f, 0.14f)).Turned(Rgb.Mix(look.Trousers, 0x202040, 0.4f), (0.24f, 0.12f), (0.243f, 0.16f));
        c.Lathe(_ => look.Shirt, 8, (0.225f, 0.14f), (0.225f, 0.28f), (0.2f, 0.42f), (0.13f, 0.52f), (0.07f, 0.55f));
        // The neck ends at 0.62, above the head's joint at 0.57, so no gap opens when the head
        // turns.
        c.Tube(look.Skin, 0.065f, 0.065f, V(0, 0.5f), V(0, 0.62f));
        // the vest, open in front
        c.Surface(6, 16, (u, v) =>
        {
            // The angle runs from 0.17 to a full turn less 0.17, counted from the front, which
            // leaves an opening of 0.34 radians. The radius narrows from 0.256 at the hem to 0.201
            // at the top and stays outside the shirt.
            float a = 0.17f + v * (MathF.Tau - 0.34f), r = 0.256f - 0.055f * u * u;
            return V(r * MathF.Sin(a), 0.16f + 0.31f * u, r * MathF.Cos(a) * 0.98f);
        }, (u, _) => Rgb.Mix(look.Vest * 0.93f, look.Vest, u), V(0, 0.3f, 0));
        foreach (int s in new[] { -1, 1 }) c.Box(s * 0.13f, 0.235f, 0.215f, 0.11f, 0.1f, 0.05f, 0.02f, Rgb.Mix(look.Vest, 0xffe06a, 0.6f)).Ball(s * 0.13f, 0.245f, 0.245f, 0.014f, 0.014f, 0.01f, Rgb.White, 6);
        c.Tube(look.Band, 0.035f, 0.035f, V(-0.09f, 0.52f, 0.06f), V(0, 0.505f, 0.1f), V(0.09f, 0.52f, 0.06f));
    }

    // ---- head: its middle is 0.32 above the neck ----

    static readonly Vector3 Middle = V(0, 0.34f, 0.01f), Size = V(0.40f, 0.365f, 0.36f);

    static void Head(Clay c, PersonLook look)
    {
        // 17 rows go from the crown to the chin and 33 columns around; the last column falls on
        // the first and closes the skin.
        c.Net(17, 33, (i, j) =>
        {
            float a = i * MathF.PI / 16;
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 32);
            var n = V(MathF.Sin(a) * sin, MathF.Cos(a), MathF.Sin(a) * cos);
            // Only the lower half changes its width. It swells a little below the middle, to about
            // 1.005 at n.Y = -0.2, and then narrows to 0.93 at the very bottom, which gives cheeks
            // and a chin.
            float cheek = 1 + 0.05f * MathF.Max(0, -n.Y) - 0.12f * n.Y * n.Y * (n.Y < 0 ? 1 : 0);
            // Dividing by Size gives the normal of an ellipsoid; n itself would be right only for
            // a sphere. The last argument is true for the front half and false at the far sides
            // and behind.
            return new Clay.Corner(Middle + n * Size * V(cheek, 1, cheek), n / Size, Rgb.White, Face.Uv(n.X * 1.04f, n.Y * 1.04f, n.Z > -0.05f && MathF.Abs(n.X) < 0.97f));
        });
        Scalp(c, look);
        // Any other value leaves the head without a hat. Each hat is modelled around its own
        // origin and then lifted and tilted as a whole, so its pieces stay together.
        switch (look.Hat)
        {
            case Hat.Straw:
                // The sine goes through about nine and a half waves from the first point of the
                // brim to the last, which look like rings of plaited straw.
                c.At(0, Middle.Y + 0.17f, -0.03f, h => h.Lathe(t => Rgb.Mix(0xe8b84c, 0xffe08a, 0.5f + 0.5f * MathF.Sin(t * 60)), 9, true, (0.36f, 0), (0.52f, -0.015f), (0.66f, -0.05f), (0.675f, -0.035f), (0.53f, 0.012f), (0.40f, 0.03f))
                    .Lathe(t => Rgb.Mix(0xffdf86, 0xfff0b0, t), 10, (0.405f, 0.0f), (0.40f, 0.1f), (0.375f, 0.2f), (0.27f, 0.275f), (0.0f, 0.29f)).Turned(look.Band, (0.412f, 0.025f), (0.408f, 0.1f)), turnX: -9);
                break;
            case Hat.Rain:
                c.At(0, Middle.Y + 0.16f, -0.03f, h => h.Lathe(t => Rgb.Mix(0xf5b81c, 0xffd84a, t), 12, true, (0.60f, -0.12f), (0.47f, -0.02f), (0.42f, 0.05f), (0.39f, 0.17f), (0.24f, 0.27f), (0, 0.29f)), turnX: -12);
                break;
            case Hat.Cook:
                c.At(0.03f, Middle.Y + 0.24f, -0.04f, h => h.Turned(Rgb.White, (0.27f, -0.04f), (0.28f, 0.1f)).Ball(0, 0.2f, 0, 0.33f, 0.16f, 0.31f, Rgb.White, 16).Ball(0.16f, 0.22f, 0.08f, 0.19f, 0.13f, 0.18f, Rgb.White, 12).Ball(-0.16f, 0.23f, 0.04f, 0.19f, 0.13f, 0.18f, Rgb.White, 12), turnZ: -8);
                break;
        }
    }

    static void Scalp(Clay c, PersonLook look)
    {
        // The shine is a ring around the head at u = 0.42 that fades out within 0.1 on both sides.
        Rgb hair = look.HairColour, deep = hair * 0.72f, shine = Rgb.Mix(hair, Rgb.White, 0.28f);
        // How far the hair reaches down from the crown, as a share of half a turn: 0.8 is 144
        // degrees, 0.66 about 119.
        float longest = look.Hair == Hair.Bob ? 0.80f : 0.66f;
        // A shell from the crown down; in front it ends at the brow.
        c.Surface(14, 36, (u, v) =>
        {
            // Straight ahead the reach shrinks to 0.30, or 54 degrees, which leaves the face free.
            // At the sides and behind, ahead is near 0 and the full length stays.
            float a = v * MathF.Tau, ahead = MathF.Max(0, MathF.Cos(a)), down = u * (longest - (longest - 0.30f) * MathF.Pow(Smooth(0.15f, 0.75f, ahead), 0.8f)) * MathF.PI;
            // Holds the hair outside the head, at least 1.055 times its size. The nine waves grow
            // with u, so the crown, where all strands meet in one point, stays smooth.
            float puff = 1.085f + 0.03f * MathF.Sin(a * 9) * u + (look.Hair == Hair.Bob ? 0.05f * Smooth(0.5f, 1, u) : 0);
            return Middle + V(0, 0.005f, -0.012f) + Size * puff * V(MathF.Sin(down) * MathF.Sin(a), MathF.Cos(down), MathF.Sin(down) * MathF.Cos(a));
        }, (u, _) => Rgb.Mix(Rgb.Mix(hair, deep, u * u), shine, Smooth(0.10f, 0, MathF.Abs(u - 0.42f))), Middle);
        for (int i = -3; i <= 3; i++)                                // fringe
        {
            // Places the tuft on the head's ellipse. At i = 3, x is 0.276 and z about 0.26; from i
            // = 5 on, x would exceed Size.X and the root would be of a negative number.
            float x = i * 0.092f, z = Size.Z * MathF.Sqrt(1 - x * x / (Size.X * Size.X));
            // i & 1 is 1 for odd i, negative ones too, where i % 2 would give -1. Odd tufts hang
            // lower and are darker, so neighbours stand apart.
            c.Ball(x, Middle.Y + 0.195f - 0.018f * MathF.Abs(i) - 0.022f * (i & 1), z * 0.93f, 0.072f, 0.095f, 0.045f, Rgb.Mix(hair, deep, 0.12f + 0.2f * (i & 1)), 10);
        }
        // A lock in front of each ear, thinning to 0.3 of its width.
        foreach (int s in new[] { -1, 1 }) c.Tube(t => Rgb.Mix(hair, deep, t), t => 0.07f * (1 - 0.7f * t), V(s * 0.385f, Middle.Y + 0.08f, 0.1f), V(s * 0.41f, Middle.Y - 0.09f, 0.13f), V(s * 0.375f, Middle.Y - 0.26f, 0.13f));
        // The radius starts at about 0.105, swells to 0.13 a third of the way down and ends at
        // about 0.03.
        if (look.Hair == Hair.Ponytail) c.Tube(t => Rgb.Mix(hair, deep, t), t => 0.13f * MathF.Sin(MathF.PI * (0.3f + 0.62f * t)), V(0, Middle.Y + 0.1f, -0.38f), V(0.05f, Middle.Y - 0.02f, -0.53f), V(0.08f, Middle.Y - 0.22f, -0.57f), V(0.06f, Middle.Y - 0.42f, -0.5f));
        if (look.Hair == Hair.Curls)
            for (int i = 0; i < 30; i++)
            {
                // Angles run from 0.95 to a full turn less 0.95, so the face stays free; dividing
                // by 29 puts the last of the 30 curls exactly on the end. i % 3 spreads them over
                // three heights: -0.12, 0.01 and 0.14.
                float a = 0.95f + i * (MathF.Tau - 1.9f) / 29, y = i % 3 * 0.13f - 0.12f;
                c.Ball(0.405f * MathF.Sin(a), Middle.Y + y, 0.375f * MathF.Cos(a), 0.088f, 0.088f, 0.088f, Rgb.Mix(hair, deep, Hash(i) * 0.6f), 11);
            }
    }
}
