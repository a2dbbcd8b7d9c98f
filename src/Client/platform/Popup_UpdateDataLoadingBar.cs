namespace Brinecast.Client;

// How much of the new tables and texts is there. It appears only when there are any.
public sealed class Popup_UpdateDataLoadingBar : UpdatePanel
{
    public override void SetUpdateBarMaxCount(int count, long totalUpdateDataSize)
    {
        base.SetUpdateBarMaxCount(count, totalUpdateDataSize);
        Active = count > 0;
    }

    public override void ShowSample()
    {
        SetUpdateBarMaxCount(3, 184200);
        AddUpdateCount();
    }
}
