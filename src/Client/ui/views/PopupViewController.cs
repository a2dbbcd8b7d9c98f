/*
 * Adds an opening and a closing sound to popups.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

public abstract class PopupViewController : IBaseUi
{
    public override void Show(Parameters parameters)
    {
        // Must come before base.Show, which sets IsVisible; a repeated Show stays silent.
        if (!IsVisible) CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Pop_Open);
        base.Show(parameters);
    }

    public override void Hide()
    {
        base.Hide();
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Pop_Close);
    }
}
