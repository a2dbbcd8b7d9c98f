/*
 * Marks a press and release that end close together as a tap: the mark jumps there, shrinks or
 * grows to full size and fades, while the labels show count and place.
 */
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Counts taps, and marks where each fell. A drag doesn't count.</summary>
public sealed class TapGestureTest : View
{
    readonly Panel _mark;
    readonly Label _count, _place;

    Vector2 _start;
    int _taps;

    protected override void OnUpdate()
    {
        if (InputHelper.GetDown()) _start = InputHelper.GetPosition();
        // Only the distance between press and release counts, not the path between them.
        if (!InputHelper.GetUp() || Vector2.Distance(_start, InputHelper.GetPosition()) > Screen.Current.DragThreshold) return;
        GameLog.Verbose("Tapped");
        var place = InputHelper.GetPosition();
        // Pixels become stage units from the centre: at scale 2 on a 400 by 800 stage, (400, 800)
        // gives (0, 0).
        _mark.At = place / Stage.Current.Scale - Stage.Current.Size / 2;
        _mark.Scale = new(0.2f);
        _mark.Alpha = 1;
        Tween.Kill(_mark.Object);
        Tween.Scale(_mark.Object, 1, 0.3f, Ease.OutQuad);
        Tween.Fade(_mark, 0, 0.6f);
        (_count.Text, _place.Text) = ($"{++_taps}", $"{place.X:0}, {place.Y:0}");
    }

    public override void ShowSample() => _count.Text = "0";
}
