namespace Brinecast.Client;

// On the desktop nobody sells videos. The people of the harbour show their own.
public sealed class HouseVideo : IRewardedVideo
{
    public void Load(Action<bool> callback) => callback(true);
    public void Show(Action rewarded, Action closed) => FlowNavigationHelper.PushPopup<Popup_HouseVideo>(ePopupUi.Popup_HouseVideo).Open(rewarded, closed);
}
