namespace Brinecast.Client;

/// <summary>Shows how much of an update is fetched. It appears only when there is something to fetch.</summary>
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
