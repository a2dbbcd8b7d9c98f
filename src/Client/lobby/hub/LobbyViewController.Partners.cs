using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// This part shows which partner comes along. The player can touch another partner, and ask that one to come instead.
public sealed partial class LobbyViewController
{
    const float ButtonsWidth = 124;                      // how much of the stage's width the buttons take at either side

    readonly Lobby_PartnerMenu partnerMenu;
    readonly Widget partnerSelectedMark;
    readonly Picture iconBtnPartner;
    readonly Label textPartnerLevel;

    // Both are indices in the list of partners.
    int touchedPartnerArrIndex = -1;                     // -1 for none
    int selectedPartnerArrIndex;

    void InitLobbyPartner()
    {
        touchedPartnerArrIndex = -1;
        var partners = GameIoc.PartnerViewModel.GetPartners();
        for (int i = 0; i < partners.Length && i < sceneMain.npc.Length; i++) sceneMain.npc[i].Init(this, partners[i], i);
        SetPartnerSelectedMark();
    }

    void SetPartnerSelectedMark()
    {
        var partners = GameIoc.PartnerViewModel.GetPartners();
        for (int i = 0; i < partners.Length && i < sceneMain.npc.Length; i++) sceneMain.npc[i].RefreshInfo(partners[i], i);
        selectedPartnerArrIndex = Math.Max(0, Array.FindLastIndex(partners, partner => partner.Selected));
        SetPartnerButton();
        SetPartnerMenu();
    }

    void SetPartnerButton()
    {
        var selected = GameIoc.PartnerViewModel.GetSelectedPartner();
        iconBtnPartner.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, selected.PartnerIndex);
        textPartnerLevel.Text = $"{selected.Level}";
    }

    // The menu asks the touched partner to come along. It stays closed for the one who does so already.
    void SetPartnerMenu()
    {
        partnerSelectedMark.Active = selectedPartnerArrIndex < sceneMain.npc.Length;
        if (touchedPartnerArrIndex >= 0 && touchedPartnerArrIndex != selectedPartnerArrIndex)
            partnerMenu.SetData(this, sceneMain.npc[touchedPartnerArrIndex]);
        else partnerMenu.Active = false;
    }

    internal void OnPartnerChanged()
    {
        SetPartnerSelectedMark();
        CheckNewMark();                                              // each partner can learn other things
        CV_Sound.Instance.JustStopNowBgm();
        PartnerTheme.Play();
    }

    protected override void OnLateUpdate()
    {
        if (partnerSelectedMark.Active)
            PutOverHead(partnerSelectedMark, selectedPartnerArrIndex, 8 + 6 * MathF.Sin((float)(Time.RealNow * 3 % MathF.Tau)));
        if (partnerMenu.Active) PutOverHead(partnerMenu, touchedPartnerArrIndex, 16);
    }

    void PutOverHead(Widget widget, int partner, float above)
    {
        var npc = sceneMain.npc[partner];
        if (!npc.npcHeadDummy.IsAlive()) return;
        var place = FromScreen(sceneMain.view.ToScreen(npc.Top));
        float margin = ButtonsWidth + widget.Size.X / 2;
        widget.At = new(Math.Clamp(place.X, margin, Stage.Current.Size.X - margin), above - place.Y);
    }

    // The partners stand so close that more than one may be at the finger. The nearest is meant.
    void OnTouchScene()
    {
        var (view, finger) = (sceneMain.view, Input.Current.Position);
        sceneMain.npc.Where(partner => partner.IsAt(view, finger))
            .MinBy(partner => MathF.Abs(view.ToScreen(partner.Top).X - finger.X))?.OnTouchNpc();
    }

    /// <summary>Chooses the touched partner; a second touch on the same one ends that. All others go back to standing.</summary>
    public void OnBtnNpc(int _touchNpcArrIndex)
    {
        if (_touchNpcArrIndex < 0 && touchedPartnerArrIndex < 0) return;
        touchedPartnerArrIndex = _touchNpcArrIndex == touchedPartnerArrIndex ? -1 : _touchNpcArrIndex;
        for (int i = 0; i < sceneMain.npc.Length; i++)
            if (i != touchedPartnerArrIndex) sceneMain.npc[i].InitNpcAniPlay();
        if (touchedPartnerArrIndex >= 0) SubMenuObj.Active = false;
        SetPartnerMenu();
    }
}
