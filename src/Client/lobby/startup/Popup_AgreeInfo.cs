using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows one document that the player can read and agree to. Nothing in the game opens it.</summary>
public sealed class Popup_AgreeInfo : PopupViewController
{
    const float TimeToSee = 0.3f;                        // seconds between the check mark and the end

    readonly Label _titleLabel, _explainLabel;
    readonly Scroller agreeContent;
    readonly Widget _checkMark;

    internal static string Terms => CV_Util.ReadTextFile("AgreeData/agree_use");

    public void Open(string title, string explain)
    {
        (_titleLabel.Text, _explainLabel.Text) = (title, explain);
        agreeContent.Scroll = 0;
        _checkMark.Active = false;
    }

    void OnClickConfirm()
    {
        if (_checkMark.Active) return;
        CV_Sound.Instance.PlayUiButtonSound();
        _checkMark.Active = true;
        Invoke(OnClose, TimeToSee);
    }

    void OnClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Open(CV_Localization.GetText("Title_Terms", eTextCategory.Title), Terms);
}
