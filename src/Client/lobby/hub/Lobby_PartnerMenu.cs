/*
 * SetData keeps the lobby and the partner, and a press of the button then asks for that partner
 * and hands a successful answer to the lobby. SetData has to run first, since both fields are null
 * until then.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The button over a touched partner, which asks that partner to come along.</summary>
public sealed class Lobby_PartnerMenu : View
{
    readonly Label _name;

    LobbyViewController? _lobby;
    PartnerDesc _partner = null!;

    public void SetData(LobbyViewController lobby, LW_NPCLobby npc)
    {
        _lobby = lobby;
        _partner = npc.partnerInfo;
        _name.Text = _partner.Name;
        Active = true;
    }

    void OnChange()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GameIoc.PartnerViewModel.RequestPartnerChange(_partner.PartnerIndex).OnSuccessContinueWith(_lobby!.OnPartnerChanged);
    }

    public override void ShowSample() => _name.Text = "Tamsin";
}
