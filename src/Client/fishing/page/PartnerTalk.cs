using Brinecast.Engine;

namespace Brinecast.Client;

// What the partner says during a play, one thing at a time.
public sealed class PartnerTalk : View
{
    readonly Widget partnerNoticeParent, partnerRadarNoticeParent;
    readonly LW_InGame_PartnerNotice inGamePartnerNotice;
    readonly LW_InGame_PartnerNotice_Small partnerNoticeSmall;

    static CV_DataManager Data => CV_DataManager.Instance;
    static string PartnerText(string key) => CV_Localization.GetText($"{key}{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}", eTextCategory.InGame);

    public bool IsSpeaking => inGamePartnerNotice.Active || partnerNoticeSmall.Active;

    // Without a duration it stays until the next one, or the next turn of the play.
    public void SetPartnerNotice(string text, int emotion, float duration) => SetPartnerNotice(partnerNoticeParent, text, emotion, duration);

    void SetPartnerNotice(Widget parent, string text, int emotion, float duration)
    {
        partnerNoticeSmall.Despawn();
        inGamePartnerNotice.Object.SetParent(parent.Object);
        inGamePartnerNotice.Open(text, emotion, duration);
    }

    public void DespawnInGamePartnerNotice() => inGamePartnerNotice.RemoveNotice();

    public void Silence()
    {
        DespawnInGamePartnerNotice();
        partnerNoticeSmall.Despawn();
    }

    // ---- occasions ----

    // Below what the ready screen shows.
    public void SetRetryNotice() => SetPartnerNotice(partnerRadarNoticeParent, PartnerText("InGame_PartnerNotice_Retry_Check_"), 0, 0);

    public void SetRadarOffNotice(string lack) => SetPartnerNotice(partnerRadarNoticeParent,
        CV_Localization.Format($"InGame_PartnerNotice_RadarOff_{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}", eTextCategory.InGame, lack), LW_InGame_PartnerNotice.Worried, 0);

    public void SetBossNotice() => SetPartnerNotice(PartnerText("InGame_PartnerNotice_Boss_"), LW_InGame_PartnerNotice.Surprised, 1.5f);

    // For want of Distance, by too much Tension or by Slack.
    public void SetFishEscapePartnerNotice(string reason) => SetPartnerNotice(PartnerText($"InGame_PartnerNotice_Fail{reason}_"), LW_InGame_PartnerNotice.Worried, 0);

    public void SetFishDieNoti(bool isActive)
    {
        if (isActive)
        {
            DespawnInGamePartnerNotice();
            partnerNoticeSmall.OpenFishDie();
        }
        else partnerNoticeSmall.Despawn();
    }

    // Small talk, for which she doesn't interrupt herself.
    public void ShowAutoSkillNotice()
    {
        if (!inGamePartnerNotice.Active) partnerNoticeSmall.OpenAutoSkill();
    }

    // ---- to who has never landed a fish out here ----

    public static bool IsFirstCatch => Data.IsStagePlay && !Data.CheckAutoPlay() && Data.playerData.GetTotalPlayerExp() == 0;

    // The lessons leave out the partner's skills.
    public void TellWhatIsCharged()
    {
        var text = CV_Localization.GetText("InGame_PartnerNotice_FirstSkill", eTextCategory.InGame);
        if (IsFirstCatch && !inGamePartnerNotice.IsSaying(text)) SetPartnerNotice(text, LW_InGame_PartnerNotice.Happy, 4);
    }
}
