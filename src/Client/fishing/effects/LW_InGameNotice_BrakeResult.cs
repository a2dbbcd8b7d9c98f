/*
 * Opening the view picks a word for the judgement, passes a matching remark to the partner's talk,
 * and starts a timer that hides the view. Init has to come first, since it supplies the page that
 * the remark goes through.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells how well the partner's skill was aimed, and lets the partner comment on it.</summary>
public sealed class LW_InGameNotice_BrakeResult : View
{
    const float CommentTime = 1.5f;

    readonly Label textResult;
    LW_InGame_Ui inGame = null!;

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        Active = false;
    }

    public void SetActive(bool isActive, eBrakeResult _result)
    {
        Active = isActive;
        if (!isActive) return;
        // Any result besides Perfect and Good falls to the last case, the worried one.
        var (word, comment, emotion) = _result switch
        {
            eBrakeResult.Perfect => ("COOL", "Perfect", LW_InGame_PartnerNotice.Happy),
            eBrakeResult.Good => ("NICE", "Good", LW_InGame_PartnerNotice.Happy),
            _ => ("OOPS", "Oops", LW_InGame_PartnerNotice.Worried)
        };
        textResult.Text = CV_Localization.GetText($"OnlyEn_{word}", eTextCategory.OnlyEn);
        int partner = GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex;
        inGame.partnerTalk.SetPartnerNotice(
            CV_Localization.GetText($"InGame_PartnerNotice_{comment}_{partner}", eTextCategory.InGame),
            emotion,
            CommentTime);
        // A hide still pending from an earlier result would close this one too soon. The remark is
        // given 1.5 seconds, longer than this word's one.
        CancelInvoke();
        Invoke(InvokeHide, 1);
    }

    void InvokeHide() => Active = false;

    public override void ShowSample() => textResult.Text = "COOL!";
}
