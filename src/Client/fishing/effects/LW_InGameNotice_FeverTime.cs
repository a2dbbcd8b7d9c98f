namespace Brinecast.Client;

// Opens the fever. When the card goes, the tapping begins.
public sealed class LW_InGameNotice_FeverTime : NoticeCard
{
    protected override void InvokeHide()
    {
        inGame.SetFightingEvent(eFightingEvent.Fever_start);
        Active = false;
    }
}
