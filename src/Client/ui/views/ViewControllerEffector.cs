using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Fades the view on the same object in and out. While it fades, the view catches touches and ignores them, so that the second half of a double click
/// doesn't reach what lies below.
/// </summary>
public sealed class ViewControllerEffector : Component
{
    public enum Style { None, Pop, Roll }

    public bool _isEnableFade = true, _raycastTarget = true;
    public float _duration = 0.2f, _popScale = 0.1f;
    public Style _style;

    Widget CanvasGroup => Object.Widget!;

    public void Show()
    {
        var group = CanvasGroup;
        Tween.Kill(group);
        Object.GetComponentInChildren<PopIn>()?.Restart();
        group.Touchable = true;
        if (_isEnableFade)
        {
            group.Alpha = 0;
            group.Frozen = true;
            Tween.Fade(group, 1, _duration).Unscaled().OnDone(Open);
        }
        else Open();
        if (_style == Style.Roll) ChangeScale(new(1, 0.3f), Vector2.One);
        if (_style == Style.Pop) ChangeScale(new(1 + _popScale), Vector2.One);

        void Open()
        {
            group.Alpha = 1;
            group.Frozen = false;
            group.Touchable = _raycastTarget;
        }
    }

    public void Hide(Action complete)
    {
        var group = CanvasGroup;
        Tween.Kill(group);
        group.Frozen = true;
        // It fades slowly at first, as the next view may open a moment later. Otherwise the screen would flash up in between.
        if (_isEnableFade) Tween.Fade(group, 0, _duration, Ease.InQuad).Unscaled().OnDone(complete);
        if (_style == Style.Roll) ChangeScale(Vector2.One, new(1, 0.3f));
        if (_style == Style.Pop) ChangeScale(Vector2.One, new(1 + _popScale));
        if (!_isEnableFade)
        {
            group.Alpha = 0;
            complete();
        }
    }

    void ChangeScale(Vector2 from, Vector2 to) =>
        Tween.Value(CanvasGroup, 0, 1, _duration, t => CanvasGroup.Scale = Vector2.Lerp(from, to, t)).Unscaled();
}
