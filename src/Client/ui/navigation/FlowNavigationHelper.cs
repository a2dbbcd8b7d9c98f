using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The way to open and close pages, popups, message boxes and scenes.</summary>
public static class FlowNavigationHelper
{
    // What has to be asked of the server before a view opens, by the view's name.
    sealed class Prefetches : Dictionary<string, Action<Action>>;

    static FlowNavigation Navigation
    {
        get
        {
            var navigation = FlowNavigation.Instance;
            if (navigation.OnUiSpawn == null)
            {
                navigation.OnUiSpawn = Spawn;
                navigation.OnUiDespawn = Despawn;
                navigation.OnForegroundUi = ShowTopBarFor;
            }
            return navigation;
        }
    }

    static ViewController Spawn(string name)
    {
        var view = CV_PoolManager.Instance.SpawnUi(name).GetComponent<ViewController>()
            ?? throw new InvalidOperationException($"'{name}' is no screen");
        view.BeginLife();
        ShowTopBarFor(name);
        return view;
    }

    static void Despawn(ViewController view) => CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Ui, view.Object);

    // Popups keep the top bar of the page below them, but it takes no touches meanwhile.
    static void ShowTopBarFor(string name)
    {
        bool isPage = Enum.TryParse<ePageUi>(name, out var page);
        if (isPage) CV_UiManager.Instance.PostChangeUI(page);
        CV_UiManager.Instance.topInfo.SetVisibleBackText(!isPage);
    }

    // ---- open ----

    /// <summary>
    /// Registers a request that is sent each time before a view opens. The view opens when the request calls back, and not at all if it never does.
    /// Views that are opened by their class, as with PushPage&lt;T&gt;, open without it.
    /// </summary>
    public static void RegisterPrefetch(string name, Action<Action> request) => World.Current.Get<Prefetches>()[name] = request;

    /// <summary>Sends the request that is registered for a view, and then calls back. Without one it calls back at once.</summary>
    public static void PrepareRequest(string name, Action ready)
    {
        if (World.Current.Get<Prefetches>().TryGetValue(name, out var request)) request(ready);
        else ready();
    }

    public static void PushPage(ePageUi page, Parameters? parameters = null, ViewController.HideCompleteDelegate? hideCallback = null) =>
        Push(page.ToString(), FlowNavigation.UiLayer.Page, parameters, hideCallback);

    public static void PushCustomPage(ePageUi page, Parameters? parameters = null) =>
        Push(page.ToString(), FlowNavigation.UiLayer.Custom, parameters);

    public static void PushPopup(ePopupUi popup, Parameters? parameters = null) =>
        Push(popup.ToString(), FlowNavigation.UiLayer.Popup, parameters);

    /// <summary>Opens a view by its name, also one that is in neither ePageUi nor ePopupUi.</summary>
    public static void Push(
        string name, FlowNavigation.UiLayer layer, Parameters? parameters = null, ViewController.HideCompleteDelegate? hideCallback = null) =>
        PrepareRequest(name, () => Navigation.PushUiAsync(Configure(name, layer, parameters, hideCallback)));

    public static T PushPage<T>(ePageUi page, Parameters? parameters = null, ViewController.HideCompleteDelegate? hideCallback = null)
        where T : ViewController =>
        Navigation.PushUi<T>(Configure(page.ToString(), FlowNavigation.UiLayer.Page, parameters, hideCallback));

    public static T PushPopup<T>(ePopupUi popup, Parameters? parameters = null) where T : ViewController =>
        Navigation.PushUi<T>(Configure(popup.ToString(), FlowNavigation.UiLayer.Popup, parameters));

    public static T PushSystem<T>(string name, Parameters? parameters = null) where T : ViewController =>
        Navigation.PushUi<T>(Configure(name, FlowNavigation.UiLayer.System, parameters));

    public static void ChangeScene(eScene scene, Parameters? parameters = null) => ChangeScene(scene.ToString(), parameters);

    public static void ChangeScene(string scene, Parameters? parameters = null) =>
        Navigation.ChangeScene(Configure(scene, FlowNavigation.UiLayer.None, parameters));

    static FlowNavigationConfiguration Configure(
        string name, FlowNavigation.UiLayer layer, Parameters? parameters, ViewController.HideCompleteDelegate? hideCallback = null) =>
        new FlowNavigationConfiguration.Builder()
            .SetName(name)
            .SetLayer(layer)
            .SetParameters(parameters)
            .SetHideCallback(hideCallback)
            .Build();

    // ---- close ----

    public static void Pop(ViewController view) => Navigation.Pop(view);
    public static void Pop(FlowNavigation.UiLayer layer) => Navigation.Pop(layer);
    public static void BackKey() => Navigation.ProcessBackKey();

    // ---- ask ----

    /// <summary>
    /// The view that takes the player's touches at this moment. Null during a request, and for a moment after the page has changed.
    /// </summary>
    public static ViewController? InReach =>
        !Stage.Current.IsBlocked && Navigation.History is [.., { uiEntity: { Parent.Frozen: false } top }] ? top : null;

    public static bool HasPage(ePageUi page) => Navigation.HasHistory(page.ToString());
    public static bool HasPopup(ePopupUi popup) => Navigation.HasHistory(popup.ToString());

    /// <summary>The page or popup, if it is open.</summary>
    public static T? GetPageViewController<T>(ePageUi page) where T : ViewController => Navigation.GetHistoryUiEntity<T>(page.ToString());
    public static T? GetPopupViewController<T>(ePopupUi popup) where T : ViewController => Navigation.GetHistoryUiEntity<T>(popup.ToString());
}
