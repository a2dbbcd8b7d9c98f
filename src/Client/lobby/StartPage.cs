/*
 * Handles the page that StartScene pushes: it steps through the languages, opens the tour and asks
 * before quitting.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

sealed class StartPage : ViewController
{
    void OnNextLanguage()
    {
        int now = Array.IndexOf(CV_Define.aLanguage, CV_Localization.GetCurrentLanguage());
        // The remainder leads from the last language back to the first. An unlisted one gives -1,
        // so index 0 comes next.
        CV_Localization.SetCurrentLanguage(CV_Define.aLanguage[(now + 1) % CV_Define.aLanguage.Length]);
    }

    void OnTour() => FlowNavigationHelper.Push(nameof(Demo_Tour), FlowNavigation.UiLayer.Page);

    public override void OnBackKey() =>
        CV_PopupManager.OpenPopupLobby(ePopupType.ExitPopupType, CV_Localization.GetText("Popup_Exit_Info", eTextCategory.Popup), "", World.Current.Quit);
}
