using Brinecast.Engine;

namespace Brinecast.Client;

// What else the makers of this game have, as much of it as is known.
static class OtherGames
{
    public static bool IsAnyKnown => MoreManager.Instance.IsComplete || CV_App.Instance.Build.DeveloperUrl != "";

    public static void Show()
    {
        if (MoreManager.Instance.isMoreViewOk()) FlowNavigationHelper.PushPopup(ePopupUi.MoreSceneUI);
        else if (!Web.OpenUrl(CV_App.Instance.Build.DeveloperUrl)) CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetText("Advert_NoOtherGames", eTextCategory.Advert));
    }
}
