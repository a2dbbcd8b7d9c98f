/*
 * Feeds rectangles to rlgl's batch in immediate mode: Begin binds the texture, then come Add or
 * groups of four Corner calls, and End closes the run.
 */
using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>Textured rectangles in the 3D scene, for what changes with each picture: particles and lines.</summary>
static class Quads
{
    public static void Begin(Texture texture)
    {
        Rlgl.SetTexture(texture.Handle.Id);
        Rlgl.Begin(DrawMode.Quads);
    }

    /// <summary>
    /// The half vectors reach from the centre to the edges, so a halfX of length 2 gives a width of
    /// 4.
    /// </summary>
    public static void Add(Vector3 centre, Vector3 halfX, Vector3 halfY, Color colour)
    {
        Rlgl.Color4ub(colour.R, colour.G, colour.B, colour.A);
        Corner(centre - halfX + halfY, 0, 0);
        Corner(centre - halfX - halfY, 0, 1);
        Corner(centre + halfX - halfY, 1, 1);
        Corner(centre + halfX + halfY, 1, 0);
    }

    /// <summary>
    /// The vertex takes the texture coordinate and colour set last, so both must precede it.
    /// </summary>
    public static void Corner(Vector3 at, float u, float v)
    {
        Rlgl.TexCoord2f(u, v);
        Rlgl.Vertex3f(at.X, at.Y, at.Z);
    }

    public static void End()
    {
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    /// <summary>
    /// Nothing clamps t, so keep it within 0 to 1; 200 towards 100 at 0.25 gives 175.
    /// </summary>
    public static Color Mix(Color a, Color b, float t) => new(
        (byte)(a.R + (b.R - a.R) * t),
        (byte)(a.G + (b.G - a.G) * t),
        (byte)(a.B + (b.B - a.B) * t),
        (byte)(a.A + (b.A - a.A) * t));
}
