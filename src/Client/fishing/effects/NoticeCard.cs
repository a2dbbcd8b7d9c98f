using Brinecast.Engine;

namespace Brinecast.Client;

// A card that the play waits for. It closes by itself, and then the play goes on.
public abstract class NoticeCard : View
{
    protected LW_InGame_Ui inGame { get; private set; } = null!;

    // How long the card stays open. Slow motion doesn't prolong that, but a pause does.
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
