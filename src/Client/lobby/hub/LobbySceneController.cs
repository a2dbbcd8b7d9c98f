using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The harbour, where every play begins and ends. The code calls it the lobby.</summary>
public sealed class LobbySceneController : SceneController
{
    public Camera view = null!;
    public LW_RodLobby rod = null!;
    public LW_NPCLobby[] npc = [];                       // one place for each partner, in their order
    public SceneObject boat = null!, waterRenderer = null!;

    /// <summary>
    /// "sub_page" and "sub_popup" name what opens in the harbour at once, and "stage" the water that is chosen when SelectMap_Ui opens. "from_gdpr"
    /// opens the options, from where the player had gone to the privacy policy.
    /// </summary>
    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        var page = parameters.GetValueOrDefault("sub_page", ePageUi.Null);
        var popup = parameters.GetValueOrDefault("sub_popup", ePopupUi.Null);
        var lobby = FlowNavigationHelper.PushPage<LobbyViewController>(ePageUi.Lobby_Ui);
        if (parameters.GetValueOrDefault("from_gdpr", false))
        {
            lobby.OnBtnMenuType(eLobbyMenu.Menu);
            lobby.OnBtnMenuType(eLobbyMenu.Option);
        }
        if (page == ePageUi.SelectMap_Ui) FlowNavigationHelper.PushPage(page, new() { ["stage"] = parameters.GetValueOrDefault("stage", 0) });
        else if (page != ePageUi.Null) FlowNavigationHelper.PushPage(page);
        if (popup != ePopupUi.Null) FlowNavigationHelper.PushPopup(popup);
    }
}
