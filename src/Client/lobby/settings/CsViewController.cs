using Brinecast.Engine;

namespace Brinecast.Client;

// Where help is to be found, and the way to a question where the makers take some.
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
