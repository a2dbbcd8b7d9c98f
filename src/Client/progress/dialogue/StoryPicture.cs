using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The picture that fills the screen behind a story: a small place with its own light.</summary>
public sealed class StoryPicture : View
{
    const int Layer = 30;                                // the picture's camera sees only this layer, and so nothing of the play
    const float FadeTime = 0.5f, ApproachTime = 12;      // seconds
    const float From = 52, To = 46;                      // the camera's angle of view in degrees: it narrows, as if the camera came nearer

    readonly Viewport _view;

    SceneObject? _picture;

    /// <summary>
    /// Shows the picture with this number, and 0 removes it. While one is shown, all numbers but 0 are ignored. The number of a picture that nobody
    /// has modelled yet is always ignored.
    /// </summary>
    public void Show(int id)
    {
        string name = $"StoryExtraImage_{id}";
        if (id == 0) Clear();
        else if (_picture == null && CV_PoolManager.IsModelled(CV_PoolManager.ePoolMgrCategory.Story, name))
            Open(CV_PoolManager.Instance.Spawn(CV_PoolManager.ePoolMgrCategory.Story, name));
    }

    void Open(SceneObject picture)
    {
        _picture = picture;
        picture.SetLayer(Layer);
        var eye = picture.Find("Eye")!;
        var camera = eye.GetComponent<Camera>() ?? eye.AddComponent<Camera>();
        camera.Enabled = false;
        camera.Layers = 1 << Layer;
        _view.Camera = camera;

        Active = true;
        _view.Alpha = 0;
        Tween.Fade(_view, 1, FadeTime).Unscaled();
        Tween.Value(eye, From, To, ApproachTime, angle => camera.FieldOfView = angle).Unscaled();
    }

    public void Clear()
    {
        Active = false;
        if (_picture == null) return;
        Tween.KillBelow(_picture);
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Story, _picture);
        _picture = null;
        _view.Camera = null;
    }

    public override void ShowSample() => Show(501);
}
