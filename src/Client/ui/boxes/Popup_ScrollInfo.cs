using Brinecast.Engine;

namespace Brinecast.Client;

// A long text to read.
public sealed class Popup_ScrollInfo : ViewController
{
    readonly Label _titleLabel, _explainLabel;

    // An empty title leaves the template's.
    public void Open(string title, string explain)
    {
        if (!string.IsNullOrEmpty(title)) _titleLabel.Text = title;
        _explainLabel.Text = explain;
    }

    public void OnClickConfirm() => FlowNavigationHelper.Pop(this);

    public override void OnEnterKey() => OnClickConfirm();

    public override void ShowSample() => Open("", string.Join("\n\n", Enumerable.Repeat(CV_Localization.GetText("Update_Go_Market", eTextCategory.Update), 12)));
}
