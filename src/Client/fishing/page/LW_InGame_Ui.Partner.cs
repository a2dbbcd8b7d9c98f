/*
 * Shows the partner's remarks and turns the ready screen's camera to her and back. Remarks use a
 * large and a small notice: a new large one clears the small one, and the news of a dead fish does
 * the reverse. The view is steered by partnerViewStatus: a press starts the camera and sets
 * Moving_View, and a delayed call sets the final state and shows the controls that belong to it.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Where the ready screen looks.
public enum eInGamePartnerViewStatus { Cast_Ready, Moving_View, Partner_View }

// The partner on the page: what she says, one thing at a time, and the view of her from the ready screen.
partial class LW_InGame_Ui
{
    const float MOVE_CAMERA_TO_PARTNER_DURATION = 0.7f;

    readonly Widget partnerNoticeParent, partnerRadarNoticeParent;
    readonly LW_InGame_PartnerNotice inGamePartnerNotice;
    readonly LW_InGame_PartnerNotice_Small partnerNoticeSmall;

    /// <summary>
    /// Begins as Cast_Ready, the enum's first value, so the first press turns to the partner.
    /// </summary>
    public eInGamePartnerViewStatus partnerViewStatus;

    void SetPartnerSkillInfo()
    {
        partnerInfo.SetPartnerSkill();
        partnerInfo.SetReadyPartnerActiveSkill(false, true);
        partnerInfo.SetActivePartnerBuffParent(true);
        partnerInfo.SetPartnerBuffImage();
    }

    // ---- what she says ----

    static string PartnerText(string key) => CV_Localization.GetText($"{key}{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}", eTextCategory.InGame);

    // Without a duration it stays until the next one, or the next turn of the play.
    public void SetPartnerNotice(string text, int emotion, float duration) => SetPartnerNotice(partnerNoticeParent, text, emotion, duration);

    /// <summary>
    /// The same large notice serves both places, so it is moved under the wanted parent before it
    /// opens there.
    /// </summary>
    void SetPartnerNotice(Widget parent, string text, int emotion, float duration)
    {
        partnerNoticeSmall.Despawn();
        inGamePartnerNotice.Object.SetParent(parent.Object);
        inGamePartnerNotice.Open(text, emotion, duration);
    }

    /// <summary>
    /// Counts both notices, whereas DespawnInGamePartnerNotice below removes only the large one.
    /// </summary>
    public bool IsPartnerSpeaking => inGamePartnerNotice.Active || partnerNoticeSmall.Active;
    public void DespawnInGamePartnerNotice() => inGamePartnerNotice.RemoveNotice();

    /// <summary>
    /// Without a tension failure the distance is to blame; with one, a tension above 0 means too
    /// tight and 0 or less means slack. The tension bar must therefore still hold its last value
    /// when this is called. For partner index 3 a slack line gives the key
    /// InGame_PartnerNotice_FailSlack_3.
    /// </summary>
    public void SetFishEscapePartnerNotice(bool _isTensionFail) => SetPartnerNotice(
        PartnerText(!_isTensionFail ? "InGame_PartnerNotice_FailDistance_" : tensionBar.nowTensionValue > 0 ? "InGame_PartnerNotice_FailTension_" : "InGame_PartnerNotice_FailSlack_"),
        LW_InGame_PartnerNotice.Worried, 0);

    /// <summary>
    /// With false it takes away whatever the small notice says, and leaves the scale of the fish
    /// info alone.
    /// </summary>
    public void SetFishDieNoti(bool isActive)
    {
        if (!isActive)
        {
            partnerNoticeSmall.Despawn();
            return;
        }
        DespawnInGamePartnerNotice();
        partnerNoticeSmall.OpenFishDie();
        fishInfo.SetFishInfoObjChangeScale(true);
    }

    // Small talk, for which she doesn't interrupt herself.
    void ShowAutoSkillNotice()
    {
        if (!inGamePartnerNotice.Active) partnerNoticeSmall.OpenAutoSkill();
    }

    // ---- who has never landed a fish out here ----

    static bool IsFirstCatch => Data.IsStagePlay && !Data.CheckAutoPlay() && Data.playerData.GetTotalPlayerExp() == 0;

    // The lessons leave out the partner's skills.
    public void TellWhatIsCharged()
    {
        // Fetched before the check because it is compared with what she is saying now: repeated
        // calls then don't start the 4 seconds anew.
        var text = CV_Localization.GetText("InGame_PartnerNotice_FirstSkill", eTextCategory.InGame);
        if (IsFirstCatch && !inGamePartnerNotice.IsSaying(text)) SetPartnerNotice(text, LW_InGame_PartnerNotice.Happy, 4);
    }

    // ---- the ready screen turns to her and back ----

    public void OnBtnReturnAndViewPartner()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (partnerViewStatus == eInGamePartnerViewStatus.Cast_Ready)
        {
            uiButtons_Ready.Active = false;
            CV_Camera.Instance.CameraControllerMotos(19, true, MOVE_CAMERA_TO_PARTNER_DURATION);
            npc.NpcAniPlay(CV_Enum.eNpcAniValue.stand_basic_loop);
            npc.SetStatus(eInGameStatus.Partner_View);
            // The delay equals the camera's travel time, so her controls appear only when the view
            // has arrived.
            Invoke(OnCompleteMoveViewPartner, MOVE_CAMERA_TO_PARTNER_DURATION);
        }
        else if (partnerViewStatus == eInGamePartnerViewStatus.Partner_View)
        {
            _partnerViewController.Active = false;
            CV_Camera.Instance.CameraControllerMotos(4, true, MOVE_CAMERA_TO_PARTNER_DURATION);
            Invoke(OnCompleteMoveReadyFromViewPartner, MOVE_CAMERA_TO_PARTNER_DURATION);
        }
        // Set after both branches, because they test the old value. A press during the 0.7 seconds
        // then matches neither branch and starts no second move.
        partnerViewStatus = eInGamePartnerViewStatus.Moving_View;
    }

    void OnCompleteMoveViewPartner()
    {
        partnerViewStatus = eInGamePartnerViewStatus.Partner_View;
        _partnerViewController.Active = true;
        _partnerViewController.Show([]);
    }

    /// <summary>
    /// The npc keeps the status Partner_View during the way back and becomes Cast_ready only here,
    /// together with the buttons.
    /// </summary>
    void OnCompleteMoveReadyFromViewPartner()
    {
        uiButtons_Ready.Open();
        npc.SetStatus(eInGameStatus.Cast_ready);
        partnerViewStatus = eInGamePartnerViewStatus.Cast_Ready;
    }
}
