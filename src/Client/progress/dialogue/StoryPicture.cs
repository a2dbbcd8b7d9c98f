using Brinecast.Engine;

namespace Brinecast.Client;

// The picture that fills the screen behind a story: a small place with its own light. Meanwhile nobody sees the scene, which needn't be drawn.
public sealed class StoryPicture : View
{
    const int Layer = 30;
    const float FadeTime = 0.5f, ApproachTime = 12, From = 52, To = 46;          // seconds; degrees

    readonly Viewport _view;

    SceneObject? _picture, _curtain;

    // Another one comes only after a line without: so a story's picture stays whatever number its next lines name.
    public void Show(int id)
    {
        if (id == 0) Clear();
        else if (_picture == null) Open(CV_PoolManager.Instance.Spawn(CV_PoolManager.ePoolMgrCategory.Story, $"StoryExtraImage_{id}"));
    }

    void Open(SceneObject picture)
    {
        _picture = picture;
        foreach (var renderer in picture.GetComponentsInChildren<Renderer>()) renderer.Object.Layer = Layer;
        var eye = picture.Find("Eye")!;
        var camera = eye.GetComponent<Camera>() ?? eye.AddComponent<Camera>();
        (camera.Enabled, camera.Layers) = (false, 1 << Layer);
        _view.Camera = camera;

        _curtain = new SceneObject("Curtain");
        var covering = _curtain.AddComponent<Camera>();
        (covering.Order, covering.IsOpaque, covering.Layers) = (int.MaxValue, true, 0);
        SkyManager.Instance.SetActive(false);            // its light is another one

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
        if (_curtain.IsAlive()) _curtain.DestroyNow();
        (_picture, _curtain, _view.Camera) = (null, null, null);
        SkyManager.Instance.SetActive(true);
    }

    public override void ShowSample() => Show(501);
}
