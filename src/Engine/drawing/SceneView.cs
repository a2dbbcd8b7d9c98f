using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Draws the world through its cameras. This is the one place where the left-handed world meets the right-handed graphics library:
/// the view is mirrored in z, and with it the side that triangles show.
/// </summary>
public sealed class SceneView
{
    public static SceneView Current => World.Current.Get<SceneView>();

    static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(1, 1, -1);
    const float CloseToWater = 0.3f;                                 // a camera so near to the surface may see below it
    const float Surrounding = 100;                                   // things with a larger radius surround the others, such as clouds
    const float SmallRadius = 90;                                    // pixels
    const int One = 1, SourceAlpha = 0x0302, OneMinusSourceAlpha = 0x0303, Sum = 0x8006;     // OpenGL's numbers for mixing colours
    static int _pictures;                                            // counts what was drawn, so that shaders get their values once a picture

    internal List<Camera> Cameras { get; } = [];
    internal List<Renderer> Renderers { get; } = [];
    internal List<Daylight> Lights { get; private set; } = [];
    internal List<Climate> Climates { get; private set; } = [];
    internal WetLens? Lens { get; set; }

    Renderer[] _seen = [];                                           // what the camera sees, in the order of the keys
    float[] _keys = [];
    Vector4 _eye, _forward, _time, _sun;
    readonly Vector4[] _air = new Vector4[Atmosphere.Count];
    Blend _blend;
    bool _twoSided, _isDry;
    float _unit, _pixel;                                             // how large 1/1280 of the picture's height and a pixel are at distance 1

    // Axes and place of the camera that draws, for things that always face it.
    internal Vector3 Right { get; private set; }
    internal Vector3 Up { get; private set; }
    internal Vector3 Eye { get; private set; }
    internal float UnitAt(float distance) => _unit * distance;

    /// <summary>True when a thing is so small in the picture that nobody sees how finely it is modelled.</summary>
    internal bool IsSmall(Renderer thing)
    {
        var (centre, radius) = thing.Bounds;
        return radius * Stretch(thing.Place) < SmallRadius * _pixel * Vector3.Distance(Vector3.Transform(centre, thing.Place), Eye);
    }

    /// <summary>The moving pattern of light on what lies in the water.</summary>
    internal Texture2D Cookie { get; private set; }
    /// <summary>Game time for the shaders. It starts over each hour, as their numbers aren't exact enough for more.</summary>
    internal static Vector4 Time => new((float)(World.Current.GameTime % 3600), 0, 0, 0);

    /// <summary>Draws the moving patterns of light. This comes before the scene, as the graphics card can't draw into two pictures at once.</summary>
    internal void DrawCookies()
    {
        foreach (var light in Lights)
            if (light.Cookie is { } cookie) Caustics_Renderer.UpdateTexture(cookie);
        Caustics_Renderer.Reset();
    }

    /// <summary>
    /// Draws through the cameras, from the lowest order to the highest, into the window or whatever texture is being drawn on. Cameras below an
    /// opaque one are left out.
    /// </summary>
    public void Draw(int width, int height)
    {
        Cameras.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        int first = Math.Max(0, Cameras.FindLastIndex(static camera => camera.IsOpaque));
        for (int i = first; i < Cameras.Count; i++)
        {
            if (i > first) ClearDepth();
            Draw(Cameras[i], width, height);
        }
    }

    static void ClearDepth()
    {
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    public void Draw(Camera camera, int width, int height)
    {
        var view = camera.View;
        int count = Choose(camera, view, (float)width / height);
        Eye = camera.Object.Position;
        Right = camera.Object.Right;
        Up = camera.Object.Up;
        _eye = new Vector4(Eye, 1);
        _time = Time;
        Cookie = Lights.Find(static light => light.Cookie != null)?.Cookie?.Handle ?? default;
        _forward = new Vector4(camera.Object.Forward, 0);
        Atmosphere.Mix(camera, Lights, Climates, _air);
        _sun = FindSun(camera);
        _isDry = Eye.Y > CloseToWater && !camera.SeesUnderWater;
        _unit = 2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360) / 1280;
        _pixel = _unit * 1280 / height;
        _pictures++;

        Rlgl.DrawRenderBatchActive();
        var (projection, modelView) = (Rlgl.GetMatrixProjection(), Rlgl.GetMatrixModelview());
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(Projection(camera, (float)width / height)));
        Rlgl.SetMatrixModelView(Matrix4x4.Transpose(view * Mirror));
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(0);                                         // the front, for the mirrored view
        _blend = Blend.None;
        _twoSided = false;
        Rlgl.DisableColorBlend();
        for (int i = 0; i < count; i++)
        {
            if (_seen[i].Pass == Pass.Clear && (i == 0 || _seen[i - 1].Pass != Pass.Clear)) Rlgl.DisableDepthMask();
            _seen[i].Draw(this);
        }
        Rlgl.DrawRenderBatchActive();
        Use(Blend.Alpha, twoSided: false);
        Rlgl.EnableDepthMask();
        Rlgl.SetCullFace(1);
        Rlgl.DisableDepthTest();
        Rlgl.SetMatrixProjection(projection);                        // what comes next may be the interface
        Rlgl.SetMatrixModelView(modelView);
        Array.Clear(_seen, 0, count);
    }

    /// <summary>Collects what the camera sees, in the order to draw it.</summary>
    int Choose(Camera camera, in Matrix4x4 view, float aspect)
    {
        if (_seen.Length < Renderers.Count)
        {
            _seen = new Renderer[Renderers.Count * 2];
            _keys = new float[Renderers.Count * 2];
        }
        float up = MathF.Tan(camera.FieldOfView * MathF.PI / 360), side = up * aspect;
        float upReach = MathF.Sqrt(1 + up * up), sideReach = MathF.Sqrt(1 + side * side);
        int count = 0;
        foreach (var renderer in Renderers)
        {
            if (!camera.Sees(renderer.Object)) continue;
            renderer.Place = renderer.FindPlace();
            var (centre, radius) = renderer.Bounds;
            var p = Vector3.Transform(Vector3.Transform(centre, renderer.Place), view);
            radius *= Stretch(renderer.Place);
            if (p.Z + radius < camera.Near || p.Z - radius > camera.Far) continue;
            if (MathF.Abs(p.X) - p.Z * side > radius * sideReach || MathF.Abs(p.Y) - p.Z * up > radius * upReach) continue;
            _seen[count] = renderer;
            // Solid things are drawn from near to far, since what they hide needn't be painted then, and transparent ones from far to near.
            // Something that surrounds the others, such as clouds, counts as far. Skies keep their order, as one fades over the other.
            // No distance reaches 10000, so the passes never mix.
            float order = renderer.Pass switch
            {
                Pass.Clear => -(radius > Surrounding ? radius : p.Z),
                Pass.Solid => p.Z + radius,
                Pass.Sky => count,
                _ => p.Z
            };
            _keys[count++] = (int)renderer.Pass * 10000 + order;
        }
        Array.Sort(_keys, _seen, 0, count);
        return count;
    }

    /// <summary>
    /// The direction to the sun, the mean of all lights. Its length along the ground is 1; it is 0 when there is no sun or it stands
    /// overhead.
    /// </summary>
    Vector4 FindSun(Camera camera)
    {
        var sum = Vector3.Zero;
        foreach (var light in Lights)
            if (camera.Sees(light.Object)) sum += light.Strength * Vector3.Transform(light.Sun, light.Object.Rotation);
        float along = MathF.Sqrt(sum.X * sum.X + sum.Z * sum.Z);
        return along < 1e-3f ? default : new Vector4(sum / along, 0);
    }

    /// <summary>Runs the action without the scene's lights and climates. Those that it adds don't reach the scene either.</summary>
    internal void Apart(Action action)
    {
        var (lights, climates) = (Lights, Climates);
        (Lights, Climates) = ([], []);
        try { action(); }
        finally { (Lights, Climates) = (lights, climates); }
    }

    /// <summary>The most by which the matrix lengthens one of the three axes.</summary>
    static float Stretch(in Matrix4x4 m) => MathF.Sqrt(MathF.Max(
        new Vector3(m.M11, m.M12, m.M13).LengthSquared(),
        MathF.Max(
            new Vector3(m.M21, m.M22, m.M23).LengthSquared(),
            new Vector3(m.M31, m.M32, m.M33).LengthSquared())));

    static Matrix4x4 Projection(Camera camera, float aspect)
    {
        float f = 1 / MathF.Tan(camera.FieldOfView * MathF.PI / 360), near = camera.Near, far = camera.Far;
        return new Matrix4x4(f / aspect, 0, 0, 0, 0, f, 0, 0, 0, 0, (far + near) / (near - far), -1, 0, 0, 2 * far * near / (near - far), 0);
    }

    // ---- for renderers ----

    internal void Use(Material material, bool fades = false)
    {
        material.Shading.Begin(_pictures, _isDry, _eye, _forward, _time, _sun, _air);
        Use(material.Blend == Blend.None && fades ? Blend.Alpha : material.Blend, material.TwoSided);
    }

    internal void Use(Blend blend, bool twoSided)
    {
        if (blend != _blend)
        {
            Rlgl.DrawRenderBatchActive();
            _blend = blend;
            if (blend == Blend.None) Rlgl.DisableColorBlend();
            else Rlgl.EnableColorBlend();
            // Where transparent things lie on opaque ones the picture stays opaque. Otherwise one could look through a picture of the scene.
            if (blend != Blend.Add) Rlgl.SetBlendFactorsSeparate(SourceAlpha, OneMinusSourceAlpha, One, OneMinusSourceAlpha, Sum, Sum);
            Rlgl.SetBlendMode(blend == Blend.Add ? BlendMode.Additive : BlendMode.CustomSeparate);
        }
        if (twoSided == _twoSided) return;
        Rlgl.DrawRenderBatchActive();
        _twoSided = twoSided;
        if (twoSided) Rlgl.DisableBackfaceCulling();
        else Rlgl.EnableBackfaceCulling();
    }
}
