using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells how much damage the taps of the fever have done. When the card closes, the fever ends.</summary>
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
