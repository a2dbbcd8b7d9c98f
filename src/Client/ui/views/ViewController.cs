using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A screen or popup that the navigation opens and closes.</summary>
public abstract class ViewController : View
{
    public delegate void HideCompleteDelegate();

    readonly List<HideCompleteDelegate> _hideCallback = [];
    int _life;

    public bool IsVisible { get; private set; }

    /// <summary>Whether nothing is to be seen of the page below any more.</summary>
    public virtual bool IsCovering => IsVisible && !Frozen;

    /// <summary>What the player answers to this opening: whoever opened the view may wait for it and then read the result.</summary>
    public WaitForTask<int> WaitForRun { get; private set; } = new(wait: false);

    /// <summary>Fades and moves the view when it comes and goes. Without it, it comes and goes at once.</summary>
    public ViewControllerEffector.Style Effect { set => Object.GetOrAddComponent<ViewControllerEffector>()._style = value; }

    /// <summary>Runs before the view is shown, and may take its time.</summary>
    protected virtual IEnumerator OnPrepareShow() { yield break; }

    /// <summary>An override calls this first and copies what it needs of the parameters.</summary>
    public virtual void Show(Parameters parameters)
    {
        if (IsVisible) return;
        IsVisible = true;
        WaitForRun = new();
        Next = parameters.TryGetValue("did_ok", out object? next) ? next as Action : null;
        Alpha = 1;
        GetComponent<ViewControllerEffector>()?.Show();
    }

    /// <summary>Also ends the delayed calls of the view itself, or they would reach whoever it serves next.</summary>
    public virtual void Hide()
    {
        IsVisible = false;
        CancelInvoke();
        if (GetComponent<ViewControllerEffector>() is { } effector) effector.Hide(CompleteHide);
        else CompleteHide();
    }

    protected virtual void OnHideComplete() => Alpha = 0;

    /// <summary>What follows when the player is done here: whoever opened the view may give it as "did_ok". A change of the scene closes the view without it.</summary>
    protected Action? Next { get; set; }

    protected void GoOn()
    {
        if (!IsVisible) return;                                      // it is closing already
        var next = Next;
        FlowNavigationHelper.Pop(this);
        next?.Invoke();
    }

    public virtual bool IsCloseableAsBackKey() => true;
    public virtual void OnBackKey() => FlowNavigationHelper.Pop(this);

    /// <summary>Confirms a notice.</summary>
    public virtual void OnEnterKey() { }

    /// <summary>Gets the name of what was closed above.</summary>
    public virtual void OnForeground(string closedName) { }
    /// <summary>Gets the name of what was opened above.</summary>
    public virtual void OnBackground(string foregroundName) { }

    internal IEnumerator Prepare() => OnPrepareShow();
    public void AddHideComplete(HideCompleteDelegate callback) => _hideCallback.Add(callback);

    void CompleteHide()
    {
        var (life, run, callbacks) = (_life, WaitForRun, _hideCallback.ToArray());
        _hideCallback.Clear();
        foreach (var callback in callbacks)
            try { callback(); }
            catch (Exception e) { GameLog.Exception(e, $"A callback at the end of {Object.Path} failed"); }
        run.Finish();
        if (life == _life) OnHideComplete();                         // or a callback has opened this very view again
    }

    /// <summary>For who gives views out: the same one serves again and again.</summary>
    public void BeginLife()
    {
        _life++;
        IsVisible = false;
        (Alpha, Touchable, Frozen) = (1, true, false);
        _hideCallback.Clear();
    }
}
