/*
 * Models four tanks as small pictures, each kept as a delegate in a table keyed by the tank's
 * number. Find only hands a delegate out; shapes are made when the caller runs it on a Clay. The
 * models are seen from +z, so what should show in front, such as the shared Fish, gets a larger z
 * than the parts behind it.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Small models of the aquarium's tanks, for the list in which one chooses. The tanks themselves are made by <see cref="TankRooms"/>.
/// </summary>
static class Tanks
{
    const int White = 0xffffff, Gold = 0xffc62e, Wood = 0xc98346, Water = 0x4fc4f0, Light = 0xa8ecff, Orange = 0xff8f3a;

    static readonly Dictionary<int, Action<Clay>> All = new()
    {
        // the tea barrel, with its window
        [1] = c =>
        {
            // Twelve staves stand 30 degrees apart and each fills 0.92 of its step, which leaves a
            // gap of 2.4 degrees. The radius swells from 0.66 at both ends to 0.86 halfway up.
            for (int i = 0; i < 12; i++)
            {
                float a = i * MathF.Tau / 12, b = (i + 0.92f) * MathF.Tau / 12;
                c.Surface(8, 1, (u, v) =>
                {
                    float r = 0.66f + 0.2f * MathF.Sin(u * MathF.PI), t = float.Lerp(a, b, v);
                    return V(r * MathF.Cos(t), -0.85f + 1.55f * u, r * MathF.Sin(t));
                }, (_, _) => i % 2 == 0 ? Wood : 0xdb9a5a, V(0, 0, 0), sheet: true);
            }
            // The profile keeps 0.02 to 0.03 inside the curve of the staves, so it fills the gaps
            // without poking through; change it along with the radius above.
            c.Turned(0x8a5430, (0.64f, -0.85f), (0.78f, -0.46f), (0.83f, -0.08f), (0.78f, 0.31f), (0.64f, 0.68f));       // seen between the staves
            foreach (float y in new[] { -0.55f, 0.42f }) c.Turned(0x8fa4c4, (0.82f, y - 0.08f), (0.86f, y), (0.82f, y + 0.08f));
            c.Turned(0xd99a4a, (0.62f, 0.62f), (0, 0.64f))
                .At(0, -0.08f, 0.8f, w => w.Cushion(Gold, 0.12f, Clay.Round(0.42f), 0.3f).At(0, 0, 0.08f, g => g.Cushion(Light, 0.08f, Clay.Round(0.32f), 0.3f)))
                .At(0.02f, -0.08f, 0.98f, Fish, scale: 0.5f);
            c.Ball(0.3f, 0.74f, 0.2f, 0.16f, 0.1f, 0.16f, White, 10)
                .Tube(White, 0.03f, 0.03f, V(0.3f, 0.78f, 0.2f), V(0.62f, 0.8f, 0.4f), V(0.66f, 0.45f, 0.58f))
                .Box(0.66f, 0.34f, 0.62f, 0.2f, 0.24f, 0.04f, 0.02f, 0xff5a5f);
        },
        // the bathtub, on feet and with a tap
        [2] = c =>
        {
            c.Surface(7, 30, (u, v) =>
            {
                var (sin, cos) = MathF.SinCos(v * MathF.Tau);
                // The square root makes the wall flare early: 0.62 at the bottom, 0.81 at a
                // quarter of the height, 1 at the rim. Scaling z by 0.62 makes the tub oval.
                float r = 0.62f + 0.38f * MathF.Pow(u, 0.5f);
                return V(r * cos, -0.62f + 0.82f * u, 0.62f * r * sin);
            }, (_, _) => White, V(0, 0.3f, 0))
                .Tube(0xdfe9f7, 0.075f, 0.075f, Circle(0, 0.22f, 0, 1, 28, 0.62f));
            // At this height the tub measures about 0.99 by 0.62, so a sheet of 0.96 by 0.58 stays
            // within the wall.
            c.At(0, 0.17f, 0, w => w.Surface(1, 28,
                (u, v) => V(0.96f * u * MathF.Cos(v * MathF.Tau), 0, 0.58f * u * MathF.Sin(v * MathF.Tau)), (_, _) => Water, V(0, -9)));
            foreach (float x in new[] { -0.55f, 0.55f }) c.Ball(x, -0.74f, 0.25f, 0.14f, 0.18f, 0.14f, Gold, 12);
            c.Tube(Gold, 0.07f, 0.07f, V(-0.95f, 0.2f), V(-0.95f, 0.74f), V(-0.66f, 0.8f), V(-0.62f, 0.6f))
                .At(0.2f, 0.42f, 0.2f, Fish, turnZ: 24, scale: 0.85f);
            for (int i = 0; i < 6; i++) c.Ball(-0.5f + 0.17f * i, 0.26f + 0.05f * (i % 2), 0.42f - 0.02f * i, 0.11f, 0.11f, 0.11f, 0xeaf8ff, 9);
        },
        // the glass parlour, with pillars and a roof
        [3] = c =>
        {
            // The water is as deep as the glass but sits 0.03 farther forward, so that it shows in
            // front.
            c.Box(0, -0.1f, 0, 1.6f, 1.1f, 0.8f, 0.06f, Light).Box(0, -0.24f, 0.03f, 1.52f, 0.78f, 0.8f, 0.05f, Water)
                .Box(0, -0.76f, 0, 1.9f, 0.22f, 1.05f, 0.06f, 0x9a78e0).Box(0, 0.54f, 0, 1.9f, 0.18f, 1.05f, 0.06f, 0x9a78e0);
            foreach (float x in new[] { -0.84f, 0.84f }) c.Tube(White, 0.08f, 0.08f, V(x, -0.66f, 0.4f), V(x, 0.46f, 0.4f));
            c.At(0, 0.6f, 0, r => r.Turned(0xc4a8ff, (0.62f, 0), (0.5f, 0.2f), (0.12f, 0.34f)).Ball(0, 0.4f, 0, 0.1f, 0.1f, 0.1f, Gold, 10))
                .At(0.1f, -0.16f, 0.46f, Fish, scale: 0.8f).Tube(0x4fb46a, 0.06f, 0.02f, V(-0.55f, -0.6f, 0.44f), V(-0.48f, -0.25f, 0.46f), V(-0.58f, 0.05f, 0.44f));
        },
        // the moon pool: a crescent with pale water in its lap
        [4] = c => c.Tube(0xffefb8, 0.34f, 0.1f, Arc(0, 0.1f, 0, 0.78f, 205, 403, 18))
            .Tube(0xffefb8, 0.34f, 0.08f, Arc(0, 0.1f, 0, 0.78f, 205, 139, 6))
            .Ball(0.02f, -0.1f, 0, 0.66f, 0.16f, 0.5f, 0xd8ecff, 20).At(0.08f, 0.2f, 0.2f, Fish, turnZ: 26, scale: 0.75f)
            .At(0.62f, 0.74f, 0, s => s.Cushion(Gold, 0.1f, Clay.Star(0.2f, 0.1f), 0.5f)).Ball(-0.28f, 0.04f, 0.34f, 0.08f, 0.08f, 0.08f, White, 9),
    };

    /// <summary>
    /// A number without an entry, such as 5, gives null, so the caller must check before drawing.
    /// </summary>
    public static Action<Clay>? Find(int tank) => All.GetValueOrDefault(tank);

    static void Fish(Clay c) => Icons.Fish(c, Orange, striped: true);
}
