/*
 * Lists the cheers from the view model and lets the player choose the one in use. OnCheer plays a
 * cheer that is in use at once; for another unlocked one it requests the change, and plays it
 * after success. Play translates a cheer into a motion and a voice for the 3D partner.
 * PartnerCheerItemViewController draws one entry of the list.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Lists the partner's cheers. A tap on one puts it to use, and the partner shows it.</summary>
public sealed class PartnerCheerViewController : PartnerRoomPopup
{
    readonly ScrollList _cheers;
    readonly Widget _newMark;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Ask(eNpcAniValue.look_start);
        SetCheerIconList();
    }

    void SetCheerIconList()
    {
        _cheers.Update(Partners.GetPartnerCheerData());
        _newMark.Active = Partners.IsItCheerUpgradeable();
    }

    void OnCheer(object touched)
    {
        var cheer = (PartnerCheerDesc)touched;
        if (!cheer.Unlocked) return;
        if (cheer.Selected) Play(cheer);
        else Partners.RequestChangeCheer(cheer.CheerId).OnSuccessContinueWith(() =>
        {
            GameMessenger.Instance.Send(new AllBuffListViewController.ChangePartnerBuff());
            // The message above goes out even when the popup has closed meanwhile, since the cheer
            // has changed all the same. Playing it and refreshing the list make sense just while
            // the popup is visible.
            if (!IsVisible) return;
            Play(cheer);
            SetCheerIconList();
        });
    }

    static void Play(PartnerCheerDesc cheer)
    {
        // The animation's name is read from the row for level 1, whatever level the cheer has
        // reached.
        string? animation = tb_PartnerCheer.Manager.GetItem(cheer.CheerId, 1)?.CheerAnimation;
        // A missing row, or a name that eNpcAniValue doesn't have, gives cheer_fighting, and so
        // also its voice.
        var motion = Enum.TryParse<eNpcAniValue>(animation, out var named) ? named : eNpcAniValue.cheer_fighting;
        Ask(motion);
        string? voice = motion switch
        {
            eNpcAniValue.cheer_fighting => "VC_Fighting",
            eNpcAniValue.cheer_handheart => "VC_Handheart",
            eNpcAniValue.cheer_heartgun => "VC_Heartgun",
            eNpcAniValue.cheer_dance => "VC_Dance",
            _ => null,
        };
        // A motion outside the four cases above has no voice, and the partner performs it
        // silently.
        if (voice != null) Partner3DObjectViewController.PlayVoice(voice);
    }

    void ButtonPopupCheerInfo()
    {
        ButtonClose();
        Partner3DObjectViewController.Open(ePopupUi.Popup_PartnerCheerInfo, ActivePartnerMainInteraction.Nothing);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        SetCheerIconList();
    }
}

public sealed class PartnerCheerItemViewController : Cell<PartnerCheerDesc>
{
    readonly Picture _iconImg;
    readonly Label _nameText, _levelText;
    readonly Widget _activationObj, _lockObj;

    /// <summary>
    /// Sets all widgets for both the locked and the unlocked case, so nothing remains of a cheer
    /// shown before.
    /// </summary>
    protected override void Show(PartnerCheerDesc cheer)
    {
        _iconImg.Source = ResourceHelper.GetPartnerBuffName(cheer.CheerId);
        _iconImg.Alpha = cheer.Unlocked ? 1 : 0.5f;
        _nameText.Text = CV_Localization.GetText($"PartnerCheerName_{cheer.CheerId}", eTextCategory.Partner);
        _levelText.Text = cheer.Unlocked ? PartnerLesson.Lv(cheer.CheerLv) : "Lv -";
        (_activationObj.Active, _lockObj.Active) = (cheer.Selected, !cheer.Unlocked);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Shown = GameIoc.PartnerViewModel.GetPartnerCheerData()[0];
    }
}
