namespace Brinecast.Client;

public static partial class CV_Util
{
    public static bool CheckConnectNetwork() => NetworkService.Instance.IsReachable;

    /// <summary>Tells the player that there is no connection. The answer is 0 for the button, to try again, and 1 for the back key.</summary>
    public static WaitForTask<int> SetNetworkErrorResult()
    {
        CV_UiManager.Instance.SetLoading(false);
        return CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(0)).WaitForRun;
    }
}
