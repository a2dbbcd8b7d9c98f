namespace Brinecast.Client;

public sealed class Popup_LanguageViewController : PopupViewController
{
    readonly LanguageList _languages;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _languages.Refresh();
    }

    void OnLanguage()
    {
        Next?.Invoke();
        OnClose();
    }

    void OnClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => _languages.Refresh();
}
