using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Brinecast.Engine;

/// <summary>Photographs things apart from the scene, on a transparent ground: for icons, portraits and contact sheets. It needs a window.</summary>
public static class Photo
{
    const int Layer = 31;
    const int Large = 240;                                           // pixels: smaller pictures get smoother edges

    /// <summary>
    /// The builder puts together what is to be seen. It stands at the origin and is seen from so many degrees to the right and above, so
    /// large that a ball of the radius fills the picture. Null while one of its textures is still being painted: call this again later, with
    /// a builder that uses the same textures.
    /// </summary>
    public static Pixels? Take(Action<SceneObject> build, int width, int height, float radius = 1, float right = 0, float up = 9) =>
        Take(build, width, height, () => radius, right, up);

    /// <summary>Calls the function until it gives a picture.</summary>
    public static Pixels Await(Func<Pixels?> picture)
    {
        while (true)
        {
            if (picture() is { } taken) return taken;
            Thread.Sleep(1);
        }
    }

    /// <summary>The rotation of a camera that sees things from so many degrees to the right and above.</summary>
    public static Quaternion Side(float right, float up) => Pose.FromAngles(up, -right, 0);

    /// <summary>Takes a picture like the other Take, but asks for the radius only when the builder has finished.</summary>
    public static Pixels? Take(Action<SceneObject> build, int width, int height, Func<float> radius, float right, float up)
    {
        // Not in the scene's light, as the picture will be shown at any time of day.
        Pixels? picture = null;
        SceneView.Current.Apart(() => picture = TakeIt(build, width, height, radius, right, up));
        return picture;
    }

    static Pixels? TakeIt(Action<SceneObject> build, int width, int height, Func<float> radius, float right, float up)
    {
        var view = SceneView.Current;
        var studio = new SceneObject("Photo studio") { LocalPosition = new Vector3(0, 100, 0) };         // far above the water
        build(studio);
        // Counts them all instead of stopping at the first one, so that all textures are painted at the same time.
        if (studio.GetComponentsInChildren<Renderer>().Count(static thing => thing.Texture?.Begin() == false) > 0)
        {
            studio.DestroyNow();
            return null;
        }
        studio.SetLayer(Layer);
        const float distance = 9;
        var stand = new SceneObject("Camera", studio);
        var turn = Side(right, up);
        stand.LocalPosition = Vector3.Transform(new Vector3(0, 0, -distance), turn);
        stand.LocalRotation = turn;
        var camera = stand.AddComponent<Camera>();
        camera.Enabled = false;                                      // it isn't one of the scene's
        camera.Layers = 1 << Layer;
        camera.FieldOfView = 2 * MathF.Atan(radius() / distance) * 180 / MathF.PI;

        int finer = Math.Max(width, height) < Large ? 3 : 2;
        var target = LoadRenderTexture(width * finer, height * finer);
        Rlgl.DrawRenderBatchActive();
        BeginTextureMode(target);
        ClearBackground(Color.Blank);
        view.Draw(camera, width * finer, height * finer);
        EndTextureMode();
        var image = LoadImageFromTexture(target.Texture);
        var picture = Reduce(image, finer);
        UnloadImage(image);
        UnloadRenderTexture(target);
        studio.DestroyNow();
        return picture;
    }

    /// <summary>
    /// Makes a picture that was drawn too large smaller, which smooths its edges, and turns it the right way up. Pixels beside the thing add no
    /// colour, so that the colours come out multiplied with alpha, as <see cref="Pixels"/> has them.
    /// </summary>
    static unsafe Pixels Reduce(Image image, int finer)
    {
        int width = image.Width / finer, height = image.Height / finer, all = finer * finer;
        var pixels = new Pixels(width, height);
        nint data = (nint)image.Data;
        int row = image.Width * 4;
        Parallel.For(0, height, y =>
        {
            byte* first = (byte*)data + (height - 1 - y) * finer * row;
            fixed (byte* line = &pixels.Data[y * width * 4])
                for (int x = 0; x < width; x++)
                {
                    int r = 0, g = 0, b = 0, a = 0;
                    for (int j = 0; j < finer; j++)
                        for (int i = 0; i < finer; i++)
                        {
                            byte* from = first + j * row + (x * finer + i) * 4;
                            if (from[3] == 0) continue;
                            r += from[0];
                            g += from[1];
                            b += from[2];
                            a += from[3];
                        }
                    line[x * 4] = (byte)(r / all);
                    line[x * 4 + 1] = (byte)(g / all);
                    line[x * 4 + 2] = (byte)(b / all);
                    line[x * 4 + 3] = (byte)(a / all);
                }
        });
        return pixels;
    }
}
