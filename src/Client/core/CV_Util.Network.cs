using System.Net.NetworkInformation;

namespace Brinecast.Client;

public static partial class CV_Util
{
    // The game's own server runs on this machine and needs no network.
    public static bool CheckConnectNetwork() =>
        NetworkInterface.GetIsNetworkAvailable() || Uri.TryCreate(CV_App.Instance.serverUrl, UriKind.Absolute, out var server) && server.IsLoopback;

    // Tells the player that there is no connection. The answer is 0 for the button, to try again, and 1 for the back key.
    public static WaitForTask<int> SetNetworkErrorResult()
    {
        CV_UiManager.Instance.SetLoading(false);
        var box = FlowNavigationHelper.PushSystem<BasePopup>("Popup");
        box.Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(0), CV_Localization.GetTextCommon("Common_Notify"));
        return box.WaitForRun;
    }
}
