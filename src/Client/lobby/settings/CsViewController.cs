using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells where players find help. The button for a question appears only if the makers have an address for questions.</summary>
public sealed class CsViewController : PopupViewController
{
    readonly Button questionBtn;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        questionBtn.Active = GameIoc.OptionViewModel.SupportUrl != "";
    }

    void ButtonClose() => FlowNavigationHelper.Pop(this);

    void ButtonQuestion()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GameIoc.OptionViewModel.KestruneCsUrl();
    }
}
