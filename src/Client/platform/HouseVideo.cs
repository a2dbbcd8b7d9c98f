using Brinecast.Engine;

namespace Brinecast.Client;

// On the desktop nobody sells videos. The people of the harbour show their own.
public sealed class HouseVideo : IRewardedVideo
{
    const float Rest = 60;                               // seconds; the server gives nothing for one that follows sooner
    double _next;

    public void Load(Action<bool> callback) => callback(Time.RealNow >= _next);

    public void Show(Action rewarded, Action closed)
    {
        var isRewarded = false;
        FlowNavigationHelper.PushPopup<Popup_HouseVideo>(ePopupUi.Popup_HouseVideo).Open(() =>
        {
            isRewarded = true;
            rewarded();
        }, () =>
        {
            if (isRewarded) _next = Time.RealNow + Rest;
            closed();
        });
    }
}
