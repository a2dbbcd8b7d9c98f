/*
 * Chooses between two pairs of texts when opened, then hides itself after Duration.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Praises a good cast.</summary>
public sealed class LW_InGameNotice_CastResult : View
{
    const float Duration = 1.4f;

    readonly Label textResult, textBuffInfo;

    public void Init() => Active = false;

    public void SetActive(bool isActive, eCastResult _castResult)
    {
        Active = isActive;
        if (!isActive) return;
        // Any result other than Perfect reads as good, so the caller decides whether a cast
        // deserves praise at all.
        bool isPerfect = _castResult == eCastResult.Perfect;
        textResult.Text = CV_Localization.GetText(isPerfect ? "OnlyEn_PERFECT" : "OnlyEn_GOOD", eTextCategory.OnlyEn);
        textBuffInfo.Text = CV_Localization.GetText(isPerfect ? "InGame_CastResult_2" : "InGame_CastResult_1", eTextCategory.InGame);
        // Restarts the time, or an earlier cast's pending hide would cut this one short.
        CancelInvoke();
        Invoke(InvokeHide, Duration);
    }

    void InvokeHide() => Active = false;

    public override void ShowSample() => SetActive(true, eCastResult.Perfect);
}
