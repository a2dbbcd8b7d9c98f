namespace Brinecast.Client;

/// <summary>The pages and popups that can be opened. All also has the page about the player's data, which is no member of ePageUi.</summary>
public static class ScreenNames
{
    // These have no view and only keep their numbers: every message box is Popup, and a partner's notice belongs to the fishing page.
    static readonly ePopupUi[] Reserved =
    [
        ePopupUi.Null, ePopupUi.Popup_2did, ePopupUi.PartnerNotice, ePopupUi.Popup_Lobby, ePopupUi.Popup_ChangePlayerImage, ePopupUi.Popup_SelectStageInfo,
        ePopupUi.Popup_PlayerInfo
    ];

    public static IEnumerable<ePageUi> Pages => Enum.GetValues<ePageUi>().Except([ePageUi.Null, ePageUi.Max]);
    public static IEnumerable<ePopupUi> Popups => Enum.GetValues<ePopupUi>().Except(Reserved);
    public static IEnumerable<string> All => [.. Pages.Select(page => $"{page}"), .. Popups.Select(popup => $"{popup}"), GDPRManager.PanelsName];
}
