/*
 * Runs a demo screen that labels itself with the active scene and whose handlers set off samples
 * of pages, popups, notices and message boxes. Pages and popups go through FlowNavigationHelper,
 * while the other samples call their managers directly. The back key doesn't close this view but
 * opens the box that can quit the game.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

sealed class Demo_Harbour : ViewController
{
    enum Sample { Plain, Confirm, Question, Lobby, System, Long, Offline }

    readonly Label _scene;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // In a scene called Demo_Harbour the label reads Harbour; a name without the prefix stays
        // whole.
        _scene.Text = World.Current.Scenes.Active.Name.Replace("Demo_", "");
    }

    void OnNextLanguage()
    {
        int now = Array.IndexOf(CV_Define.aLanguage, CV_Localization.GetCurrentLanguage());
        // The remainder leads from the last language back to the first. A current language that
        // isn't in the array gives -1, and so the first one too.
        CV_Localization.SetCurrentLanguage(CV_Define.aLanguage[(now + 1) % CV_Define.aLanguage.Length]);
    }

    void OnMarket() => FlowNavigationHelper.Push(nameof(Demo_Market), FlowNavigation.UiLayer.Page);
    void OnPopup() => FlowNavigationHelper.Push(nameof(Demo_Card), FlowNavigation.UiLayer.Popup);
    void OnScene() => DemoScene.Change();
    void OnNotice() => CV_UiManager.Instance.notifyMessage.Open(CV_Localization.GetText("Demo_News", eTextCategory.OnlyEn));

    // What a slow request looks like.
    void OnBusy()
    {
        var block = CV_UiManager.BlockInput();
        CV_UiManager.Instance.SetLoading(true);
        Invoke(End, 2);

        void End()
        {
            block.Dispose();
            CV_UiManager.Instance.SetLoading(false);
        }
    }

    void OnBox(Sample box)
    {
        string text = CV_Localization.GetText("Update_Go_Market", eTextCategory.Update), title = CV_Localization.GetTextCommon("Common_Notify");
        switch (box)
        {
            case Sample.Plain: CV_PopupManager.Open(ePopupType.ButtonType0, text); break;
            case Sample.Confirm: CV_PopupManager.Open(ePopupType.ButtonType1, text); break;
            case Sample.Question: CV_PopupManager.Open2did(ePopupType.ButtonType2, text, "", OnNotice, OnNotice); break;
            // Takes the path of the back key, so both open the same exit box.
            case Sample.Lobby: OnBackKey(); break;
            case Sample.System: SystemPopup.Popup(title, text, OnNotice, null); break;
            // PushSystem opens the view at once and returns it, which Push can't do, so the sample
            // can be filled in directly.
            case Sample.Long: FlowNavigationHelper.PushSystem<Popup_ScrollInfo>(nameof(Popup_ScrollInfo)).ShowSample(); break;
            case Sample.Offline: CV_UiManager.Instance.popupNetworkConnectError.ShowSample(); break;
        }
    }

    public override void OnBackKey() =>
        CV_PopupManager.OpenPopupLobby(ePopupType.ExitPopupType, CV_Localization.GetText("Popup_Exit_Info", eTextCategory.Popup), "", World.Current.Quit);
}
