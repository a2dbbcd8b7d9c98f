using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A screen or popup that the navigation opens and closes.</summary>
public abstract class ViewController : View
{
    public delegate void HideCompleteDelegate();

    readonly List<HideCompleteDelegate> _hideCallback = [];
    int _life;                                                       // counts the openings, as the same object serves again and again

    public bool IsVisible { get; private set; }

    /// <summary>True when the view hides the page below it completely.</summary>
    public virtual bool IsCovering => IsVisible && !Frozen;

    /// <summary>Ends when the view closes, with the player's answer. Whoever opened the view can wait for it.</summary>
    public WaitForTask<int> WaitForRun { get; private set; } = new(wait: false);

    /// <summary>How the view moves when it fades in and out. Views without an effect open and close at once.</summary>
    public ViewControllerEffector.Style Effect { set => Object.GetOrAddComponent<ViewControllerEffector>()._style = value; }

    /// <summary>
    /// Runs before the view is shown, and may take as long as it needs. Views that are opened by their class, as with PushPage&lt;T&gt;, are shown
    /// without it.
    /// </summary>
    protected virtual IEnumerator OnPrepareShow() { yield break; }

    /// <summary>Shows the view. An override has to call the base first, and to copy what it needs later from the parameters.</summary>
    public virtual void Show(Parameters parameters)
    {
        if (IsVisible) return;
        IsVisible = true;
        WaitForRun = new();
        Next = parameters.TryGetValue("did_ok", out object? next) ? next as Action : null;
        Alpha = 1;
        GetComponent<ViewControllerEffector>()?.Show();
    }

    /// <summary>Hides the view. It also ends its delayed calls, or they would come when the same object is shown again for somebody else.</summary>
    public virtual void Hide()
    {
        IsVisible = false;
        CancelInvoke();
        if (GetComponent<ViewControllerEffector>() is { } effector) effector.Hide(CompleteHide);
        else CompleteHide();
    }

    protected virtual void OnHideComplete() => Alpha = 0;

    /// <summary>
    /// What happens when the player is done with the view. Whoever opens the view can give this action as the parameter "did_ok". It is left out when
    /// the view closes because the scene changes.
    /// </summary>
    protected Action? Next { get; set; }

    /// <summary>Closes the view and then does what is Next.</summary>
    protected void GoOn()
    {
        if (!IsVisible) return;                                      // it is closing already
        var next = Next;
        FlowNavigationHelper.Pop(this);
        next?.Invoke();
    }

    public virtual bool IsCloseableAsBackKey() => true;
    public virtual void OnBackKey() => FlowNavigationHelper.Pop(this);

    /// <summary>What the enter key does: it confirms a message box, and goes on in a lesson. Other views ignore it.</summary>
    public virtual void OnEnterKey() { }

    /// <summary>Called when another view has closed and this one lies on top.</summary>
    public virtual void OnForeground(string closedName) { }

    /// <summary>Called when another view is opened above this one.</summary>
    public virtual void OnBackground(string foregroundName) { }

    internal IEnumerator Prepare() => OnPrepareShow();
    public void AddHideComplete(HideCompleteDelegate callback) => _hideCallback.Add(callback);

    void CompleteHide()
    {
        // A callback may open this very object again, which changes all three.
        int life = _life;
        var run = WaitForRun;
        var callbacks = _hideCallback.ToArray();
        _hideCallback.Clear();
        foreach (var callback in callbacks)
            try { callback(); }
            catch (Exception e) { GameLog.Exception(e, $"A callback at the end of {Object.Path} failed"); }
        run.Finish();
        if (life == _life) OnHideComplete();
    }

    /// <summary>
    /// Puts the view back into its first state. The navigation calls it before each opening, as the same object serves again and again.
    /// </summary>
    public void BeginLife()
    {
        _life++;
        IsVisible = false;
        Alpha = 1;
        Touchable = true;
        Frozen = false;
        _hideCallback.Clear();
    }
}
