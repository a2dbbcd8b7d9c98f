using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Brinecast.Engine;

/// <summary>
/// The 3D scene's picture. It is drawn coarser than the window where the machine is slow, and finer where it is fast, which smooths
/// the edges.
/// </summary>
sealed class ScenePicture
{
    static readonly float[] Scales = [0.5f, 0.75f, 1, 2];
    static readonly Color Background = new(41, 140, 237, 255);
    const int Measured = 45, SlowInARow = 4, PatienceAfterSlowness = 45 * 30;    // frames
    const double Slow = 17, Fast = 9, FastEnoughForDouble = 4;       // milliseconds

    readonly double[] _times = new double[Measured];
    int _count;                                                      // measured frames
    int _slow;                                                       // slow frames in a row
    int _step = Array.IndexOf(Scales, 1);                            // index of the present scale
    int _patience;                                                   // frames until a finer scale may be tried again
    RenderTexture2D _picture;
    bool _isKept;                                                    // the last picture of the scene can be shown again
    Camera? _camera;                                                 // the camera that took that picture
    Vector3 _eye, _forward;                                          // where it stood then, and the direction in which it looked

    public float Scale => Scales[_step];

    /// <summary>Draws as finely as possible until the returned object is disposed.</summary>
    public IDisposable UseBest()
    {
        int before = _step;
        _step = Scales.Length - 1;
        return new Ending(() => _step = before);
    }

    /// <summary>Gets the time that the last frame took to draw, and chooses by it how finely to draw the next ones.</summary>
    public void Adapt(TimeSpan time)
    {
        if (_patience > 0) _patience--;
        _times[_count++] = time.TotalMilliseconds;
        _slow = time.TotalMilliseconds > Slow ? _slow + 1 : 0;
        bool isSlow = _slow == SlowInARow;
        if (!isSlow && _count < Measured) return;
        Array.Sort(_times, 0, _count);
        isSlow |= _times[_count * 9 / 10] > Slow;                    // one frame in ten may be slower, as it has something to load
        double median = _times[_count / 2];
        (_count, _slow) = (0, 0);
        if (isSlow && _step > 0)
        {
            _step--;
            _patience = PatienceAfterSlowness;
        }
        else if (!isSlow && _patience == 0 && _step + 1 < Scales.Length && median < (Scales[_step] < 1 ? Fast : FastEnoughForDouble)) _step++;
    }

    /// <summary>Draws the scene into the window. When it is to be kept, its last picture is shown instead of a new one.</summary>
    public void Show(SceneView view, int width, int height, bool keep)
    {
        // A scene with as many pixels as the window is drawn straight into it, unless its picture is to be kept or the lens is wet.
        if (Scale == 1 && !keep && view.Lens == null)
        {
            ClearBackground(Background);
            view.Draw(width, height);
            _isKept = false;
            return;
        }
        var camera = view.Cameras.FirstOrDefault();
        if (!keep || !IsStillTrue(camera, width, height))
        {
            Take(view, (int)(width * Scale), (int)(height * Scale));
            _isKept = true;
            _camera = camera;
            _eye = camera?.Object.Position ?? default;
            _forward = camera?.Object.Forward ?? default;
        }
        Rlgl.DisableColorBlend();
        if (view.Lens != null) view.Lens.Show(_picture, width, height);
        else
            DrawTexturePro(_picture.Texture,
                new Rectangle(0, 0, _picture.Texture.Width, -_picture.Texture.Height),
                new Rectangle(0, 0, width, height),
                default, 0, Color.White);
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
    }

    // False when the kept picture shows something else than the camera sees. One popup may follow another while the camera turns away.
    bool IsStillTrue(Camera? camera, int width, int height) => _isKept && camera == _camera
        && (camera == null || Vector3.Distance(camera.Object.Position, _eye) < 0.2f && Vector3.Dot(camera.Object.Forward, _forward) > 0.995f)
        && MathF.Abs((float)_picture.Texture.Width / _picture.Texture.Height - (float)width / height) < 0.02f;

    void Take(SceneView view, int width, int height)
    {
        if (_picture.Texture.Width != width || _picture.Texture.Height != height)
        {
            if (_picture.Id != 0) UnloadRenderTexture(_picture);
            _picture = LoadRenderTexture(width, height);
            SetTextureFilter(_picture.Texture, TextureFilter.Bilinear);
            SetTextureWrap(_picture.Texture, TextureWrap.Clamp);     // or the drops on the lens show the opposite edge
        }
        BeginTextureMode(_picture);
        ClearBackground(Background);
        view.Draw(width, height);
        EndTextureMode();
    }
}
