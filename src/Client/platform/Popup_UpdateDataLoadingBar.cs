using Brinecast.Engine;

namespace Brinecast.Client;

// How much of the new tables and texts is there. It appears only when there are any.
public sealed class Popup_UpdateDataLoadingBar : View, IXUpdateProgress
{
    readonly Bar sliderBar;
    readonly Label txtBarProgressInfo;
    int maxUpdateCount, nowUpdateCount;                  // files
    float _kilobytes;

    public void SetUpdateBarMaxCount(int count, long totalUpdateDataSize)
    {
        (maxUpdateCount, nowUpdateCount, _kilobytes, Active) = (count, 0, totalUpdateDataSize / 1000f, count > 0);
        Refresh();
    }

    public void AddUpdateCount()
    {
        nowUpdateCount++;
        Refresh();
    }

    void Refresh()
    {
        sliderBar.Value = maxUpdateCount == 0 ? 0 : (float)nowUpdateCount / maxUpdateCount;
        txtBarProgressInfo.Text = Numbers.Write($"({_kilobytes * sliderBar.Value:F1}KB / {_kilobytes:F1}KB)");
    }

    public override void ShowSample()
    {
        SetUpdateBarMaxCount(3, 184200);
        AddUpdateCount();
    }
}
