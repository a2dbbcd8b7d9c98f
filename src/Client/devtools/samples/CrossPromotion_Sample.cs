/*
 * Init starts a routine that waits for the promotion to load and then shows the result, while
 * ShowSample shows whatever picture is there already, without asking.
 */
using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks for the game that is recommended just now, shows its picture and leads to its store.</summary>
public sealed class CrossPromotion_Sample : View
{
    readonly PixelPicture CrossImg;
    readonly Label _state;
    readonly Button _download;

    void Init() => StartRoutine(Ask());

    IEnumerator Ask()
    {
        Say("Asking");
        yield return CV_CrossPromotion.Instance.Init();
        Sample_Texture();
    }

    void Sample_Texture()
    {
        CrossImg.Pixels = CV_CrossPromotion.Instance.GetTexture();
        // Without a picture the button stays off, and the message tells a build that has no
        // promotion address from one that got no picture.
        _download.Interactable = CrossImg.Pixels != null;
        Say(CrossImg.Pixels != null ? "Promotion" : CV_App.Instance.Build.PromotionUrl == "" ? "NoAddress" : "NoPromotion");
    }

    void Say(string key) => _state.Text = CV_Localization.GetText($"OnlyEn_Dev_{key}", eTextCategory.OnlyEn);

    void DownloadTEst() => CV_CrossPromotion.Instance.FreeDownLoad();

    public override void ShowSample() => Sample_Texture();
}
