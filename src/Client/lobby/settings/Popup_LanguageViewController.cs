using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Each language by its own name. The game speaks the chosen one at once.
public sealed class Popup_LanguageViewController : PopupViewController
{
    readonly List<Button> buttonsList = [];

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetList();
    }

    void SetList()
    {
        for (int i = 0; i < buttonsList.Count; i++)
        {
            buttonsList[i].Interactable = i != CV_App.Instance.language;
            buttonsList[i].Object.GetComponentInChildren<Label>()!.Text = CV_Define.aLanguageName[i];
        }
    }

    void OnChoose(int language)
    {
        CV_App.Instance.SaveLanguage(language);
        CV_App.Instance.SetLanguage();
        Next?.Invoke();
        OnClose();
    }

    void OnClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => SetList();
}
