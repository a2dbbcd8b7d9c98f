using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A long text to read. It is made to stand in another view, and so opens and closes without the navigation.</summary>
public sealed class Popup_ScrollInfo : ViewController
{
    readonly Label _titleLabel, _explainLabel;

    /// <summary>With an empty title the one of the template stays.</summary>
    public void Open(string title, string explain)
    {
        Show(new());
        if (!string.IsNullOrEmpty(title)) _titleLabel.Text = title;
        _explainLabel.Text = explain;
    }

    void OnClickConfirm() => Hide();

    public override void ShowSample() => Open("", Popup_AgreeInfo.Terms);
}
