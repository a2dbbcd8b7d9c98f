using Brinecast.Engine;

namespace Brinecast.Client;

// Tells how much damage the taps of the fever have done. When the card closes, the fever ends.
public sealed class LW_InGameNotice_FeverResult : NoticeCard
{
    public readonly Label totalDamage;

    protected override void InvokeHide()
    {
        inGame.Then(0, eFightingEvent.Fever_end);
        Active = false;
    }

    public override void ShowSample() => totalDamage.Text = Numbers.Write($"{12480}");
}
