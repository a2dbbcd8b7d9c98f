using Brinecast.Engine;

namespace Brinecast.Client;

// How much of the new tables and texts is there. It appears only when there are any.
public sealed class Popup_UpdateDataLoadingBar : View, IXUpdateProgress
{
    readonly Bar sliderBar;
    readonly Label txtBarProgressInfo;
    long _size, _there;

    public void SetUpdateBarMaxCount(int count, long totalUpdateDataSize)
    {
        (_size, _there, Active) = (totalUpdateDataSize, 0, count > 0);
        Refresh();
    }

    public void AddUpdateCount(int size)
    {
        _there += size;
        Refresh();
    }

    void Refresh()
    {
        sliderBar.Value = _size == 0 ? 0 : (float)_there / _size;
        txtBarProgressInfo.Text = Numbers.Write($"{_there / 1000f:F1} / {_size / 1000f:F1} KB");
    }

    public override void ShowSample()
    {
        SetUpdateBarMaxCount(3, 184200);
        AddUpdateCount(102400);
    }
}
