using Brinecast.Engine;

namespace Brinecast.Client;

// Leads to the makers' other games: to the popup with twelve of them, or else to the makers' page on the web.
static class OtherGames
{
    public static bool IsAnyKnown => MoreManager.Instance.IsComplete || CV_App.Instance.Build.DeveloperUrl != "";

    public static void Show()
    {
        if (MoreManager.Instance.isMoreViewOk()) FlowNavigationHelper.PushPopup(ePopupUi.MoreSceneUI);
        else if (!Web.OpenUrl(CV_App.Instance.Build.DeveloperUrl))
            CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetText("Advert_NoOtherGames", eTextCategory.Advert));
    }
}
