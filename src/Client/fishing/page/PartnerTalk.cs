using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>What the partner says during a play, one thing at a time.</summary>
public sealed class PartnerTalk : View
{
    readonly Widget partnerNoticeParent, partnerRadarNoticeParent;
    readonly LW_InGame_PartnerNotice inGamePartnerNotice;
    readonly LW_InGame_PartnerNotice_Small partnerNoticeSmall;

    static string PartnerText(string key) =>
        CV_Localization.GetText($"{key}{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}", eTextCategory.InGame);

    /// <summary>With a duration of 0, the notice stays until the next one, or until the play removes it.</summary>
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

    /// <summary>Shown on the ready screen, below the mission, when the player tries for a lost fish again.</summary>
    public void SetRetryNotice() => SetPartnerNotice(partnerRadarNoticeParent, PartnerText("InGame_PartnerNotice_Retry_Check_"), 0, 0);

    /// <summary>Tells why the fish got away: the line was too tight or too slack, or else it was too short.</summary>
    public void SetFishEscapePartnerNotice(bool _isTensionFail) => SetPartnerNotice(
        PartnerText(_isTensionFail ? "InGame_PartnerNotice_FailTension_" : "InGame_PartnerNotice_FailDistance_"),
        LW_InGame_PartnerNotice.Worried,
        0);

    public void SetFishDieNoti(bool isActive)
    {
        if (isActive)
        {
            DespawnInGamePartnerNotice();
            partnerNoticeSmall.OpenFishDie();
        }
        else partnerNoticeSmall.Despawn();
    }

    /// <summary>Tells that the partner uses the auto skill. Left out while the partner is saying something more important.</summary>
    public void ShowAutoSkillNotice()
    {
        if (!inGamePartnerNotice.Active) partnerNoticeSmall.OpenAutoSkill();
    }
}
