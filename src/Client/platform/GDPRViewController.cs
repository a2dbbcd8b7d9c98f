using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The privacy policy, and step by step the way out of it: to the end of the account.
public sealed class GDPRViewController : ViewController
{
    readonly Widget _PrivacyPolicy, _AppQuitNotice, _AccountRemove;
    readonly Widget _learnMore;
    readonly Label _typeThis;
    readonly InputField accountFild;
    readonly Button accountRemovalBtn;

    bool _isFromOption;

    // The same in all languages: it is to be typed with care, not read.
    const string Farewell = "Goodbye Brinecast";

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _isFromOption = parameters.GetValue<bool>("from_option");
        _learnMore.Active = CV_App.Instance.Build.PrivacyUrl != "";
        _typeThis.Text = CV_Localization.Format("Privacy_TypeThis", eTextCategory.Privacy, Farewell);
        accountFild.Change = text => accountRemovalBtn.Interactable = text == Farewell;
        ShowPanel(_PrivacyPolicy);
    }

    void ShowPanel(Widget panel)
    {
        foreach (var other in new[] { _PrivacyPolicy, _AppQuitNotice, _AccountRemove }) other.Active = other == panel;
        (accountFild.Text, accountRemovalBtn.Interactable) = ("", false);
        if (panel == _AccountRemove) accountFild.Focus();
    }

    // Only the first question counts. Whoever has just taken the consent back may still return to the game, and is asked at its next start.
    void OnReadAndAgree()
    {
        if (_isFromOption) FlowNavigationHelper.ChangeScene(eScene.Lobby, new() { ["from_gdpr"] = true });
        else
        {
            GDPRManager.IsAgreed = true;
            FlowNavigationHelper.ChangeScene(eScene.Title);
        }
    }

    // Who hasn't begun yet has nothing to lose.
    void OnDisAgree()
    {
        if (_isFromOption) ShowPanel(_AppQuitNotice);
        else CV_App.Instance.GameQuit();
    }

    void NoticeYes() => ShowPanel(_AccountRemove);
    void NoticeNoButton() => ShowPanel(_PrivacyPolicy);
    void NoAccountRemoveButton() => ShowPanel(_AppQuitNotice);
    void LearnMore() => Web.OpenUrl(CV_App.Instance.Build.PrivacyUrl);

    // The consent is taken back whatever the server says. The account isn't forgotten here before the server has.
    void AccountRemove()
    {
        GDPRManager.IsAgreed = false;
        WithdrawAccountService.Spawn().Request().OnSuccess(_ =>
        {
            NetworkService.Instance.DeleteToken();
            PlatformService.Instance.DeleteAccountForGDPR();
            FacebookWrapper.Instance.Forget();
            CV_App.Instance.GameQuit();
        });
    }

    public override void OnBackKey()
    {
        if (_AccountRemove.Active) NoAccountRemoveButton();
        else if (_AppQuitNotice.Active) NoticeNoButton();
        else if (_isFromOption) OnReadAndAgree();
        else CV_App.Instance.GameQuit();
    }

    public override void ShowSample() => Show(new() { ["from_option"] = true });
}
