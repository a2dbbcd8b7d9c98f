using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Leads to the makers' other games: to the popup with twelve of them, or else to the makers' page on the web.</summary>
static class OtherGames
{
    public static bool IsAnyKnown => MoreManager.Instance.IsComplete || CV_App.Instance.Build.DeveloperUrl != "";

    public static void Show()
    {
        var games = MoreManager.Instance;
        if (!games.isMoreViewOk() && Web.OpenUrl(CV_App.Instance.Build.DeveloperUrl)) return;
        if (games.IsComplete) FlowNavigationHelper.PushPopup(ePopupUi.MoreSceneUI);
        else CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetText("Advert_NoOtherGames", eTextCategory.Advert));
    }
}
