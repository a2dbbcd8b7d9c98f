using Brinecast.Engine;

namespace Brinecast.Client;

// The partners on the boat.
public sealed partial class LobbyViewController
{
    int touchedPartnerArrIndex = -1;                     // by the order of the partners

    void InitLobbyPartner()
    {
        touchedPartnerArrIndex = -1;
        var partners = GameIoc.PartnerViewModel.GetPartners();
        for (int i = 0; i < partners.Length && i < sceneMain.npc.Length; i++) sceneMain.npc[i].Init(this, partners[i], i);
    }

    void OnTouchScene()
    {
        var finger = Input.Current.Position;
        Array.Find(sceneMain.npc, partner => partner.IsAt(sceneMain.view, finger))?.OnTouchNpc();
    }

    // Touched, or touched again and so let go. The others look away.
    public void OnBtnNpc(int _touchNpcArrIndex)
    {
        touchedPartnerArrIndex = _touchNpcArrIndex == touchedPartnerArrIndex ? -1 : _touchNpcArrIndex;
        for (int i = 0; i < sceneMain.npc.Length; i++)
            if (i != touchedPartnerArrIndex) sceneMain.npc[i].InitNpcAniPlay();
        if (touchedPartnerArrIndex >= 0) SubMenuObj.Active = false;
    }
}
