namespace Brinecast.Client;

/// <summary>The pages. Each name is also that of the page's template, and its key in the history.</summary>
public enum ePageUi
{
    Null, Title_Ui, Lobby_Ui, SelectMap_Ui, FishTank_Ui, InGame_Ui, Partner_Ui, Shop_Ui, Inventory_Ui, Collection_Ui, Mail_Ui, Ranking_Ui,
    MasterCup_Ui, Max
}
