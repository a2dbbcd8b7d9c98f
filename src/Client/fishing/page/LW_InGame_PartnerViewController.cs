using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Where the camera of the ready screen is: at its usual place, on its way, or with the partner.</summary>
public enum eInGamePartnerViewStatus { Cast_Ready, Moving_View, Partner_View }

/// <summary>
/// Moves the camera from the ready screen to the partner and back. This view lies over the play while the player looks at the partner.
/// </summary>
public sealed class LW_InGame_PartnerViewController : ViewController
{
    public const float MOVE_CAMERA_TO_PARTNER_DURATION = 0.7f;

    readonly Button openButton, _returnButton;

    LW_InGame_Ui inGame => field ??= Object.GetComponentInParents<LW_InGame_Ui>()!;

    public eInGamePartnerViewStatus partnerViewStatus { get; private set; }

    /// <summary>Called when a play begins or is left.</summary>
    public void Close()
    {
        CancelInvoke();
        partnerViewStatus = eInGamePartnerViewStatus.Cast_Ready;
        Active = false;
    }

    public void OnBtnReturnAndViewPartner()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (partnerViewStatus == eInGamePartnerViewStatus.Cast_Ready)
        {
            inGame.uiButtons_Ready.Active = false;
            CV_Camera.Instance.CameraControllerMotos(PlayView.Partner, true, MOVE_CAMERA_TO_PARTNER_DURATION);
            inGame.npc.NpcAniPlay(CV_Enum.eNpcAniValue.stand_basic_loop);
            inGame.npc.SetStatus(eInGameStatus.Partner_View);
            Invoke(OnCompleteMoveViewPartner, MOVE_CAMERA_TO_PARTNER_DURATION);
        }
        else if (partnerViewStatus == eInGamePartnerViewStatus.Partner_View)
        {
            Active = false;
            CV_Camera.Instance.CameraControllerMotos(PlayView.Ready, true, MOVE_CAMERA_TO_PARTNER_DURATION);
            inGame.npc.MoveTo(LW_NPC.eMotion.ready, MOVE_CAMERA_TO_PARTNER_DURATION);
            Invoke(OnCompleteMoveReadyFromViewPartner, MOVE_CAMERA_TO_PARTNER_DURATION);
        }
        partnerViewStatus = eInGamePartnerViewStatus.Moving_View;
    }

    void OnCompleteMoveViewPartner()
    {
        partnerViewStatus = eInGamePartnerViewStatus.Partner_View;
        Active = true;
        Show([]);
        SetOpenButtonInteractable(true);
    }

    void OnCompleteMoveReadyFromViewPartner()
    {
        inGame.uiButtons_Ready.Open();
        inGame.npc.SetStatus(eInGameStatus.Cast_ready);
        partnerViewStatus = eInGamePartnerViewStatus.Cast_Ready;
    }

    public void SetOpenButtonInteractable(bool isInteractable) => openButton.Interactable = _returnButton.Active = isInteractable;

    void OnClickOpenPartnerMenu()
    {
        CV_Sound.Instance.PlayEffect($"VC_Touch_{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}");
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerCheer);
    }
}
