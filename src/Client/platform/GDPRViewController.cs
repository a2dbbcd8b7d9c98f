using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The privacy policy. Players who come from the options and refuse it are led step by step to the end of their account.</summary>
public sealed class GDPRViewController : ViewController
{
    readonly Widget _PrivacyPolicy, _AppQuitNotice, _AccountRemove;
    readonly Widget _learnMore;
    readonly Label _typeThis;
    readonly InputField accountFild;
    readonly Button accountRemovalBtn;

    bool _isFromOption;

    // What players have to type before they can delete the account. It is the same in all languages.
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
        accountFild.Text = "";
        accountRemovalBtn.Interactable = false;
        if (panel == _AccountRemove) accountFild.Focus();
    }

    // From the options this only goes back to the harbour, and doesn't count as an answer: a player who has just taken the consent back, but kept the
    // account, is asked again at the next start.
    void OnReadAndAgree()
    {
        if (_isFromOption) FlowNavigationHelper.ChangeScene(eScene.Lobby, new() { ["from_gdpr"] = true });
        else
        {
            GDPRManager.IsAgreed = true;
            FlowNavigationHelper.ChangeScene(eScene.Title);
        }
    }

    // Nobody can play without having agreed, so before the title the game just ends. The account can only be deleted from the options.
    void OnDisAgree()
    {
        if (_isFromOption) ShowPanel(_AppQuitNotice);
        else CV_App.Instance.GameQuit();
    }

    void NoticeYes() => ShowPanel(_AccountRemove);
    void NoticeNoButton() => ShowPanel(_PrivacyPolicy);
    void NoAccountRemoveButton() => ShowPanel(_AppQuitNotice);
    void LearnMore() => Web.OpenUrl(CV_App.Instance.Build.PrivacyUrl);

    // The consent is taken back even if the server fails to answer. The account is deleted here only after the server has deleted it.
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
