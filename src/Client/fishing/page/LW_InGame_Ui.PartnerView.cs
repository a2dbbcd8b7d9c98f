/*
 * Turns the ready screen's camera to the partner and back with one button. A press goes to her
 * from Cast_Ready, back from Partner_View, and does neither during Moving_View. Each way hides the
 * controls being left at once, and shows the others in a delayed call after the camera's 0.7
 * seconds. The partner's buffs go and return with the ready buttons.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

// Where the ready screen looks.
public enum eInGamePartnerViewStatus { Cast_Ready, Moving_View, Partner_View }

// From the ready screen the player may turn to the partner.
partial class LW_InGame_Ui
{
    const float MOVE_CAMERA_TO_PARTNER_DURATION = 0.7f;

    public eInGamePartnerViewStatus partnerViewStatus;

    public void OnBtnReturnAndViewPartner()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (partnerViewStatus == eInGamePartnerViewStatus.Cast_Ready)
        {
            uiButtons_Ready.Active = false;
            partnerInfo.SetActivePartnerBuffParent(false);
            CV_Camera.Instance.CameraControllerMotos(19, true, MOVE_CAMERA_TO_PARTNER_DURATION);
            npc.NpcAniPlay(CV_Enum.eNpcAniValue.stand_basic_loop);
            npc.SetStatus(eInGameStatus.Partner_View);
            Invoke(OnCompleteMoveViewPartner, MOVE_CAMERA_TO_PARTNER_DURATION);
        }
        else if (partnerViewStatus == eInGamePartnerViewStatus.Partner_View)
        {
            _partnerViewController.Active = false;
            CV_Camera.Instance.CameraControllerMotos(4, true, MOVE_CAMERA_TO_PARTNER_DURATION);
            Invoke(OnCompleteMoveReadyFromViewPartner, MOVE_CAMERA_TO_PARTNER_DURATION);
        }
        // Must come after the tests above, which need the old value; it keeps a second press from
        // queuing another move.
        partnerViewStatus = eInGamePartnerViewStatus.Moving_View;
    }

    void OnCompleteMoveViewPartner()
    {
        partnerViewStatus = eInGamePartnerViewStatus.Partner_View;
        _partnerViewController.Active = true;
        _partnerViewController.Show([]);
    }

    /// <summary>
    /// Buttons, buffs and npc are restored before the status allows the next turn to her.
    /// </summary>
    void OnCompleteMoveReadyFromViewPartner()
    {
        SetActiveReadyButtons();
        partnerInfo.SetActivePartnerBuffParent(true);
        partnerInfo.SetPartnerBuffImage();
        npc.SetStatus(eInGameStatus.Cast_ready);
        partnerViewStatus = eInGamePartnerViewStatus.Cast_Ready;
    }
}
