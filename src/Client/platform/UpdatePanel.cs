/*
 * Turns a count of fetched files into a bar and a text. SetUpdateBarMaxCount starts a round at
 * zero, AddUpdateCount moves it on by one file, and both redraw through Refresh.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A bar that shows how many files of an update are fetched.</summary>
public abstract class UpdatePanel : View, IXUpdateProgress
{
    protected readonly Bar sliderBar;
    readonly Label txtBarProgressInfo;
    int maxUpdateCount, nowUpdateCount;

    protected float Kilobytes { get; private set; }
    protected bool IsComplete => nowUpdateCount >= maxUpdateCount;

    public virtual void SetUpdateBarMaxCount(int count, long totalUpdateDataSize)
    {
        maxUpdateCount = count;
        nowUpdateCount = 0;
        Kilobytes = totalUpdateDataSize / 1000f;
        Refresh();
    }

    public virtual void AddUpdateCount()
    {
        nowUpdateCount++;
        Refresh();
    }

    void Refresh()
    {
        // Without files the bar stays at 0 instead of dividing by zero. The kilobytes follow the
        // count: 3 of 4 files claim 1500 of 2000 KB, whatever their sizes.
        sliderBar.Value = maxUpdateCount == 0 ? 0 : (float)nowUpdateCount / maxUpdateCount;
        txtBarProgressInfo.Text = Numbers.Write($"({Kilobytes * sliderBar.Value:F1}{Numbers.Unit("KB")} / {Kilobytes:F1}{Numbers.Unit("KB")})");
    }
}
