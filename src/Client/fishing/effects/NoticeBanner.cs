/*
 * Each opening replaces the running message, slides the strip to the middle and plans a hide,
 * which slides it out by the same SetActive.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A strip with a message, which slides in from the side and out again by itself. The play goes on meanwhile.</summary>
public abstract class NoticeBanner : View
{
    const float SlideTime = 0.35f, Duration = 3;

    readonly Widget _strip;
    readonly Label txtTitle, txtInfo;

    /// <summary>
    /// Half of both widths puts the strip just past the edge: 1000 and 600 give 800, so its near
    /// side is at 500.
    /// </summary>
    float Outside => (Extent.X + _strip.Extent.X) / 2;

    public void Init() => Active = false;

    public void SetActive(bool isActive, string _title = "", string _info = "")
    {
        // A planned hide or running slide belongs to the previous message and would disturb the
        // new one.
        CancelInvoke();
        Tween.Kill(_strip.Object);
        if (!isActive)
        {
            // Starts from where the strip is now, so closing during the entrance makes no jump.
            // The view stays active until the slide is done.
            if (Active) Slide(_strip.At.X, Outside, Ease.InQuad).OnDone(() => Active = false);
            return;
        }
        Active = true;
        txtTitle.Text = _title;
        txtInfo.Text = _info;
        Slide(-Outside, 0, Ease.OutBack);
        Invoke(InvokeHide, Duration);
    }

    void InvokeHide() => SetActive(false);

    Tween Slide(float from, float to, Ease ease)
    {
        _strip.At = _strip.At with { X = from };
        return Tween.Value(_strip.Object, from, to, SlideTime, x => _strip.At = _strip.At with { X = x }, ease);
    }
}

public sealed class LW_InGameNotice_Notice : NoticeBanner
{
    public override void ShowSample() => SetActive(true, "Out of Time", "Catch 3 Toastfin Barracudas (1 / 3)");
}

public sealed class LW_InGameNotice_Warning : NoticeBanner
{
    public override void ShowSample() => SetActive(true, "Careful!", "A predator is about.");
}
