namespace Brinecast.Client;

/// <summary>On the desktop there is no service with videos, so the game shows scenes of its own.</summary>
public sealed class HouseVideo : IRewardedVideo
{
    public void Load(Action<bool> callback) => callback(true);

    public void Show(Action rewarded, Action closed) =>
        FlowNavigationHelper.PushPopup<Popup_HouseVideo>(ePopupUi.Popup_HouseVideo).Open(rewarded, closed);
}
