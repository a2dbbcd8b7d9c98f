using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>A popup of the partner's room. When it closes, the room shows its buttons again.</summary>
public abstract class PartnerRoomPopup : PopupViewController
{
    protected static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    /// <summary>Asks the partner to make a motion. When the popup closes, the partner goes back to standing.</summary>
    protected static void Ask(CV_Enum.eNpcAniValue motion) =>
        GameMessenger.Instance.Send(new Partner3DObjectViewController.ChangeAnimationMessage(motion));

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
