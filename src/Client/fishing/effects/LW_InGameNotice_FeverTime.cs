namespace Brinecast.Client;

/// <summary>Announces the fever. When the card closes, the tapping begins.</summary>
public sealed class LW_InGameNotice_FeverTime : NoticeCard
{
    protected override void InvokeHide()
    {
        inGame.SetFightingEvent(eFightingEvent.Fever_start);
        Active = false;
    }
}
