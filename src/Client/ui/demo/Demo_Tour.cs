/*
 * Runs a demo screen whose handlers set off samples of the interface, through FlowNavigationHelper
 * for views and through the managers for notices and boxes. It sets up the top bar when it is
 * shown, sets it up again when it returns to the foreground, and switches it off when it hides.
 * Both the scene handler and, inside the demo scene, the back key leave through DemoScene.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

// Opens everything that the interface can do, one thing a button.
sealed class Demo_Tour : ViewController
{
    /// <summary>
    /// OnBox has one case for each member; a member added without a case would do nothing there.
    /// </summary>
    enum Sample { Plain, Confirm, Question, Lobby, System, Long, Offline }

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        ShowTopBar();
    }

    public override void Hide()
    {
        base.Hide();
        CV_UiManager.Instance.topInfo.SetActive(false);
    }

    /// <summary>
    /// The navigation calls this when a view above has closed. That view may have set a title of
    /// its own, as Demo_Market does, and the navigation picks the bar only for members of ePageUi.
    /// </summary>
    public override void OnForeground(string closedName) => ShowTopBar();

    public override void OnBackKey()
    {
        // Inside the demo scene the back key leaves the scene; elsewhere the inherited behaviour
        // applies.
        if (DemoScene.IsHere) DemoScene.Leave();
        else base.OnBackKey();
    }

    static void ShowTopBar()
    {
        CV_UiManager.Instance.PostChangeUI(ePageUi.Max);
        CV_UiManager.Instance.topInfo.SetTopMenuTitle(CV_Localization.GetText("Demo_Tour", eTextCategory.OnlyEn));
    }

    void OnMarket() => FlowNavigationHelper.Push(nameof(Demo_Market), FlowNavigation.UiLayer.Page);
    void OnPopup() => FlowNavigationHelper.Push(nameof(Demo_Card), FlowNavigation.UiLayer.Popup);
    void OnScene() => DemoScene.Leave();
    void OnNotice() => CV_UiManager.Instance.notifyMessage.Open(CV_Localization.GetText("Demo_News", eTextCategory.OnlyEn));

    // What a slow request looks like.
    void OnBusy()
    {
        // The handle has to last until End disposes it after the delay, so End captures it
        // together with the loading sign's reset.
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
            case Sample.Lobby: CV_PopupManager.OpenPopupLobby(ePopupType.ExitPopupType, text); break;
            case Sample.System: SystemPopup.Popup(title, text, OnNotice, null); break;
            case Sample.Long: FlowNavigationHelper.PushSystem<Popup_ScrollInfo>(nameof(Popup_ScrollInfo)).ShowSample(); break;
            case Sample.Offline: CV_UiManager.Instance.popupNetworkConnectError.ShowSample(); break;
        }
    }
}
