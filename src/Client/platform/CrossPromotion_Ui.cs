/*
 * Shows the picture that CV_CrossPromotion.Init has fetched, and closes itself after opening the
 * store page.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows the game that CV_CrossPromotion recommends.</summary>
public sealed class CrossPromotion_Ui : PopupViewController
{
    readonly PixelPicture _picture;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // Null until Init has stored a picture; one that arrives later only appears at the next
        // Show.
        _picture.Pixels = CV_CrossPromotion.Instance.GetTexture();
    }

    void Button_CloseObj() => FlowNavigationHelper.Pop(this);

    void Button_FreeDownLoadLink()
    {
        CV_CrossPromotion.Instance.FreeDownLoad();
        Button_CloseObj();
    }

    public override void ShowSample() => _picture.Pixels = UIMoregames.Sample(3);
}
