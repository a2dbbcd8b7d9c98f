using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The bar above the pages.</summary>
public sealed class LW_TopInfo : View
{
    readonly Label _titleLabel;
    readonly Widget _contentsObject, _backButton, _blindImage;
    readonly StatusBarViewController _statusBar;

    public StatusBarViewController StatusBar => _statusBar;

    public void SetActive(bool active) => Active = active;

    public void SetMode(eTopInfoMode mode)
    {
        _contentsObject.Active = mode == eTopInfoMode.Contents;
        _statusBar.SetActiveProfile(mode is eTopInfoMode.Lobby or eTopInfoMode.InGame);
    }

    public void SetTopMenuTitle(string title) => _titleLabel.Text = title;

    /// <summary>With true it keeps touches away from the bar, while a popup lies over the page.</summary>
    public void SetVisibleBackText(bool visible)
    {
        _blindImage.Active = visible;
        _backButton.Alpha = visible ? 0.35f : 1;
    }

    void OnBtnBack()
    {
        if (FlowNavigationHelper.InReach == null) return;            // the second half of a double click doesn't go back once more
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.BackKey();
    }

    public override void ShowSample()
    {
        SetMode(eTopInfoMode.Contents);
        SetTopMenuTitle(TableData.Instance.GetStage(500)!.GetName());
        _statusBar.ShowSample();
    }
}
