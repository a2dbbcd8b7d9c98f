/*
 * Ties each button to a language by position: button 0 stands for entry 0 of
 * CV_Define.aLanguageName, so there may not be more buttons than names.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Each language by its own name. The game speaks the chosen one at once.
public sealed class LanguageList : View
{
    readonly List<Button> buttonsList = [];

    public Action? Chosen { get; set; }

    public void Refresh()
    {
        for (int i = 0; i < buttonsList.Count; i++)
        {
            // The language in use can't be pressed, so a choice is a change.
            buttonsList[i].Interactable = i != CV_App.Instance.language;
            buttonsList[i].Object.GetComponentInChildren<Label>()!.Text = CV_Define.aLanguageName[i];
        }
    }

    void OnChoose(int language)
    {
        CV_App.Instance.SaveLanguage(language);
        CV_App.Instance.SetLanguage();
        Chosen?.Invoke();
    }

    public override void ShowSample() => Refresh();
}
