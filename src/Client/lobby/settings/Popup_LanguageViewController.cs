/*
 * Lists all languages and lets the player change to another one. Each cell carries only an index
 * into CV_Define.aLanguageName, which is also the number that the app stores as its language. The
 * cell itself saves and applies the choice before it reports the pick, so OnLanguage needs no
 * value and only goes on.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

public sealed class Popup_LanguageViewController : PopupViewController
{
    readonly ScrollList _languages;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _languages.Show(Popup_LanguageScrollItemViewController.All);
    }

    void OnLanguage(object _) => GoOn();
    void OnClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Show(new());
}

/// <summary>One language of the list, by its own name. The game changes to a chosen language at once.</summary>
public sealed class Popup_LanguageScrollItemViewController : Cell<Popup_LanguageScrollItemViewController.Language>
{
    public sealed record Language(int Index);
    public static Language[] All => [.. Enumerable.Range(0, CV_Define.aLanguageName.Length).Select(index => new Language(index))];

    readonly Button button;
    readonly Label text;

    protected override void Show(Language language)
    {
        text.Text = CV_Define.aLanguageName[language.Index];
        // The current language can't be chosen again.
        button.Interactable = language.Index != CV_App.Instance.language;
    }

    void OnChoose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        CV_App.Instance.SaveLanguage(Shown.Index);
        CV_App.Instance.SetLanguage();
        // Comes after SetLanguage, so that the status bar shows the new language.
        CV_UiManager.Instance.topInfo.StatusBar.ShowLanguage();
        Pick();
    }

    public override void ShowSample() => Shown = new(5);
}
