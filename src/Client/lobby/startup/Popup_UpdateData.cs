/*
 * Shows a text and, on OK, runs the action that came with it.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

// The title's own notice.
public sealed class Popup_UpdateData : View
{
    readonly Label txtInfo;
    Action? m_didOk;

    public void OpenPopup(string info, Action didOk)
    {
        (txtInfo.Text, m_didOk) = (info, didOk);
        Active = true;
    }

    public void OnBtnOk()
    {
        // Hidden first, so that the action can open this notice again.
        Active = false;
        m_didOk?.Invoke();
    }

    public override void ShowSample() => OpenPopup(CV_Localization.GetProtocolResult(0), () => { });
}
