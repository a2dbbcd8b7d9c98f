using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Opens and closes every screen, popup, message box and scene, and keeps them in one history, the newest last. The game goes through
/// FlowNavigationHelper.
/// </summary>
public sealed class FlowNavigation : CV_Singleton_SceneUnit<FlowNavigation>
{
    public enum PathType { Ui, Scene }

    /// <summary>Custom is for the partner's room: a page like all others, except that Pop(UiLayer.Page) leaves it open.</summary>
    public enum UiLayer { None, Page, Popup, System, Custom }

    public sealed class PathDescription
    {
        public required string name;
        public UiLayer layer;
        public PathType type;
        public required Parameters parameters;
        public ViewController? uiEntity;
        public SceneController? sceneController;
    }

    /// <summary>The order of all overlays of the game. The top bar lies between the pages and the popups.</summary>
    public const int PageOrder = 0, TopBarOrder = 10, PopupOrder = 20, SystemOrder = 30, RootOrder = 40, BlindOrder = 50;
    const float BlindTime = 0.1f;                                    // seconds in which the cover of a scene change fades in or out
    const float TurnTime = 0.2f;                                     // seconds without touches after the page has changed
    const float PaintTime = 2;                                       // seconds that a new scene waits at most for its pictures and music
    const float ActivationProgress = 0.8f;                           // how far a scene must be loaded before it may begin

    readonly List<PathDescription> _history = [];
    Overlay _pageGroup = null!, _popupGroup = null!, _systemGroup = null!, _blindCanvasGroup = null!;
    Fill _cover = null!;
    PixelPicture _lastPicture = null!;
    Routine? _sceneChange;
    int _openings;                                                   // how many views and scenes are being opened at this moment

    public Func<string, ViewController>? OnUiSpawn;
    public Action<ViewController>? OnUiDespawn;
    public Action<string>? OnForegroundUi;
    public ILoadingStepper? LoadingStepper;

    public IReadOnlyList<PathDescription> History => _history;

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Name = nameof(FlowNavigation);
        _pageGroup = Object.AddComponent<Overlay>();
        _pageGroup.Order = PageOrder;
        _popupGroup = Group("Popups", PopupOrder);
        _systemGroup = Group("System", SystemOrder);
        _blindCanvasGroup = Group("Blind", BlindOrder);
        _blindCanvasGroup.Alpha = 0;
        _cover = _blindCanvasGroup.Add<Fill>();
        _cover.Anchor = Anchor.Fill;
        _cover.Colour = "#0d3c78 #0a2a58";
        _lastPicture = _blindCanvasGroup.Add<PixelPicture>();
        _lastPicture.Anchor = Anchor.Fill;

        Overlay Group(string name, int order)
        {
            var group = new SceneObject(name, Object).AddComponent<Overlay>();
            group.Order = order;
            return group;
        }
    }

    SceneObject ParentOf(UiLayer layer) => layer switch
    {
        UiLayer.Page or UiLayer.Custom => _pageGroup.Object,         // the latest lies on top
        UiLayer.Popup => _popupGroup.Object,
        UiLayer.System => _systemGroup.Object,
        _ => throw new ArgumentException("A view needs a layer")
    };

    // ---- open ----

    public ViewController PushUi(FlowNavigationConfiguration configuration)
    {
        _openings++;
        try
        {
            var entry = Append(configuration);
            Show(entry);
            return entry.uiEntity!;
        }
        finally { _openings--; }
    }

    public T PushUi<T>(FlowNavigationConfiguration configuration) where T : ViewController => (T)PushUi(configuration);

    /// <summary>Opens a view that may need time to prepare. It is in the history at once, but invisible until it is ready.</summary>
    public void PushUiAsync(FlowNavigationConfiguration configuration) => StartRoutine(PushSteps(configuration));

    IEnumerator PushSteps(FlowNavigationConfiguration configuration)
    {
        _openings++;
        try
        {
            var entry = Append(configuration);
            entry.uiEntity!.Alpha = 0;
            entry.uiEntity.Frozen = true;
            yield return null;
            if (_history.Contains(entry)) yield return entry.uiEntity.Prepare();
            if (_history.Contains(entry)) Show(entry);               // it may have been closed meanwhile, and its view be in use again
            else ParametersPool.Release(entry.parameters);
        }
        finally { _openings--; }
    }

    PathDescription Append(FlowNavigationConfiguration configuration)
    {
        string name = configuration.Name;
        var layer = configuration.Layer;
        var parent = ParentOf(layer);
        var view = (OnUiSpawn ?? throw new InvalidOperationException("The navigation has nothing that makes views"))(name);
        view.Object.SetParentLocalReset(parent);
        GameLog.Verbose($"{name} opens, driven by {view.GetType().Name}");
        if (configuration.HideCallback != null) view.AddHideComplete(configuration.HideCallback);

        if (_history.Count > 0) _history[^1].uiEntity?.OnBackground(name);
        var entry = new PathDescription { name = name, type = PathType.Ui, uiEntity = view, parameters = configuration.Parameters, layer = layer };
        _history.Add(entry);
        return entry;
    }

    void Show(PathDescription entry)
    {
        entry.uiEntity!.Frozen = false;
        try { entry.uiEntity.Show(entry.parameters); }
        finally { ReleaseParameters(entry); }
        if (IsPage(entry)) TurnPage();
        HideCoveredPages();
    }

    // ---- pages over one another ----

    static bool IsPage(PathDescription entry) => entry.layer is UiLayer.Page or UiLayer.Custom;

    // When the page changes, no page takes touches for a moment. Otherwise a double click on the back arrow, which stays in its place, would
    // lead back twice.
    void TurnPage()
    {
        if (!IsChangingScene) _pageGroup.FreezeFor(TurnTime);
    }

    // Hides the pages that another one covers. It waits until the other one really covers them, or the scene behind would flash up in between.
    void HideCoveredPages()
    {
        bool isCovered = false;
        for (int i = _history.Count - 1; i >= 0; i--)
        {
            if (!IsPage(_history[i])) continue;
            var page = _history[i].uiEntity!;
            page.Active = !isCovered;
            isCovered |= page.IsCovering;
        }
    }

    // Ends the use of a view's parameters. Keys that the view never read are reported: most likely they are misspelt, and nobody would notice.
    static void ReleaseParameters(PathDescription entry)
    {
        foreach (string key in entry.parameters.Unread) GameLog.Error($"{entry.name} was opened with '{key}', which it doesn't know");
        ParametersPool.Release(entry.parameters);
    }

    // ---- close ----

    public void Pop()
    {
        if (_history.Count > 0) Close(_history[^1]);
    }

    public void Pop(ViewController view) => Close(_history.Find(e => e.uiEntity == view));
    public void Pop(UiLayer layer) => _history.FindAll(e => e.type == PathType.Ui && e.layer == layer).ForEach(Close);

    public void PopAll()
    {
        while (_history.Count > 0) Pop();
    }

    void Close(PathDescription? entry)
    {
        if (entry == null || !_history.Remove(entry)) return;
        if (entry.uiEntity is not { } view)
        {
            entry.sceneController?.Finalized();
            return;
        }
        if (IsPage(entry)) TurnPage();
        view.AddHideComplete(() =>
        {
            (OnUiDespawn ?? throw new InvalidOperationException("The navigation has nothing that takes views back"))(view);
            if (_history.Count == 0 || _history[^1] is not { uiEntity: { } top } below) return;
            HideCoveredPages();
            top.OnForeground(entry.name);
            OnForegroundUi?.Invoke(below.name);
        });
        view.Hide();
    }

    public bool HasHistory(string name) => _history.Exists(e => e.name == name);
    public T? GetHistoryUiEntity<T>(string name) where T : ViewController => _history.Find(e => e.name == name)?.uiEntity as T;

    // ---- back ----

    protected override void OnUpdate()
    {
        if (Input.Current.Back.Began) ProcessBackKey();
        if (Input.Current.Text.Contains('\n') && Stage.Current.Focus == null && Top is { Frozen: false } top) top.OnEnterKey();
        HideCoveredPages();
    }

    public void ProcessBackKey()
    {
        if (Top is { } top && top.IsCloseableAsBackKey()) top.OnBackKey();
    }

    // The view that the back and enter keys are for. Null while anything is being opened, or while touches are blocked.
    ViewController? Top => _openings > 0 || Stage.Current.IsBlocked || _history.Count == 0 ? null : _history[^1].uiEntity;

    // ---- scenes ----

    /// <summary>The picture that covers the screen during the next change of the scene, instead of a plain colour.</summary>
    public Pixels? LastPicture
    {
        set
        {
            _lastPicture.Pixels = value;
            _cover.Active = value == null;
        }
    }

    public bool IsChangingScene => _sceneChange is { IsDone: false };

    public void ChangeScene(FlowNavigationConfiguration configuration) => _sceneChange = StartRoutine(ChangeSteps(configuration, _sceneChange));

    IEnumerator ChangeSteps(FlowNavigationConfiguration configuration, Routine? earlier)
    {
        _openings++;
        try
        {
            if (earlier is { IsDone: false }) yield return earlier;
            _blindCanvasGroup.Solid = true;
            Tween.Fade(_blindCanvasGroup, 1, BlindTime).Unscaled();
            yield return Wait.RealSeconds(BlindTime);
            yield return LoadSteps(configuration);
            double latest = Time.RealNow + PaintTime;
            yield return Wait.RealSeconds(0.1f);
            var mixer = Object.World.Get<Mixer>();
            yield return Wait.Until(() => Stage.Current.IsComplete && mixer.IsReady || Time.RealNow > latest);
            mixer.ForgetOldMusic();
            CardCopy.LeaveOldScene();
            Memory.Collect();
            Screen.Current.KeepScene = false;                        // the kept picture was taken before all characters stood in their places
            Tween.Fade(_blindCanvasGroup, 0, BlindTime).Unscaled();
            _blindCanvasGroup.Solid = false;
            yield return Wait.RealSeconds(BlindTime);
        }
        finally
        {
            // This is also done when the load has failed, or the cover would stay for ever.
            _blindCanvasGroup.Solid = false;
            _blindCanvasGroup.Alpha = 0;
            LastPicture = null;
            _openings--;
        }
    }

    IEnumerator LoadSteps(FlowNavigationConfiguration configuration)
    {
        PopAll();
        var entry = new PathDescription { name = configuration.Name, type = PathType.Scene, parameters = configuration.Parameters };
        _history.Add(entry);
        if (LoadingStepper != null)
        {
            LoadingStepper.StartLoading();
            yield return null;
        }
        var load = Object.World.Scenes.Load(configuration.Name);
        load.AllowActivation = false;
        while (!load.IsDone)
        {
            LoadingStepper?.SetLoadingStep(load.Progress);
            load.AllowActivation = load.Progress > ActivationProgress;
            yield return null;
        }
        entry.sceneController = load.Scene!.Roots.Select(r => r.GetComponent<SceneController>()).FirstOrDefault(c => c != null);
        try { entry.sceneController?.Initialize(entry.parameters); }
        catch (Exception e) { GameLog.Exception(e, $"The scene {entry.name} could not begin"); }
        finally { ReleaseParameters(entry); }
        yield return Wait.RealSeconds(0.1f);
        LoadingStepper?.FinishLoading();
    }
}
