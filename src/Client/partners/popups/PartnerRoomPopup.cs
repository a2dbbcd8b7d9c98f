using Brinecast.Contract;

namespace Brinecast.Client;

// A popup that the partner's room opens. The room gets its buttons back when it closes.
public abstract class PartnerRoomPopup : PopupViewController
{
    protected static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    // Of the partner, until the popup closes.
    protected static void Ask(CV_Enum.eNpcAniValue motion) => GameMessenger.Instance.Send(new Partner3DObjectViewController.ChangeAnimationMessage(motion));

    public override void Hide()
    {
        if (IsVisible) Ask(CV_Enum.eNpcAniValue.stand_basic_loop);
        base.Hide();
        DisposableManager.Dispose(this);
        GameMessenger.Instance.Unregister(this);
        ActivePartnerMainInteraction.Room.Send();
    }

    protected void ButtonClose() => FlowNavigationHelper.Pop(this);
    public override void OnBackKey() => ButtonClose();
}
