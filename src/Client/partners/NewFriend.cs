namespace Brinecast.Client;

// Whoever the player has received a ticket for comes aboard by herself, and is celebrated. A ticket that the server doesn't take now waits in the partners' bag.
public static class NewFriend
{
    static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    // For when what brought the ticket has been told, and no cast can begin. Then it goes on, whether somebody came or not.
    public static void Welcome(Action? then = null)
    {
        if (Partners.TakeInvitation() is not { Item: var ticket, Record: var row })
        {
            then?.Invoke();
            return;
        }
        Partners.RequestUnlockPartner(ticket.idx, row.Index, row.PartnerMatch).OnSuccess(_ => Introduce(row.PartnerMatch, () => Welcome(then))).OnError(refusal =>
        {
            NetworkService.DefaultErrorHandler(refusal);
            Welcome(then);
        });
    }

    // She comes along at once. That this can't be arranged is no reason not to greet her.
    public static void Introduce(int partner, Action? then = null)
    {
        Partners.RequestPartnerChange(partner).OnSuccess(_ => Greet()).OnError(_ => Greet());

        void Greet() => FlowNavigationHelper.PushPopup<Popup_NewFriend>(ePopupUi.Popup_NewFriend).Open(partner, then);
    }
}
