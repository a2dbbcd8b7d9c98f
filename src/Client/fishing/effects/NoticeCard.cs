using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A card that the play waits for. It closes by itself, and then the play goes on.</summary>
public abstract class NoticeCard : View
{
    protected LW_InGame_Ui inGame { get; private set; } = null!;

    /// <summary>How long the card stays open. Slow motion doesn't prolong that, but a pause does.</summary>
    public float Seconds { get; set; } = 1.5f;

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        Active = false;
    }

    public void SetActive(bool isActive)
    {
        Active = isActive;
        if (!isActive) return;
        Fill();
        StopRoutines();
        StartRoutine(Close());
    }

    System.Collections.IEnumerator Close()
    {
        yield return Wait.UnslowedSeconds(Seconds);
        InvokeHide();
    }

    protected virtual void Fill() { }
    protected abstract void InvokeHide();
}
