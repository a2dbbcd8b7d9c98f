/*
 * Plays a jingle while a star grows in front of spinning rays, then goes on to the action given to
 * Open. The button, the back key and the unattended press all end in OnBtnOk.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Celebrates that the player has done all missions of these waters.</summary>
public sealed class Popup_StageClear : PopupViewController
{
    readonly Widget _star, _rays;

    public void Open(Action? didOk)
    {
        Next = didOk;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.Jingle_Levelup_Player);
        // Hides the star until its delayed growth begins.
        _star.Scale = default;
        Tween.Scale(_star.Object, 1, 0.6f, Ease.OutBack).After(0.2f);
        Tween.Spin(_rays.Object, new(0, 0, -360), 24).Loop();
        this.PressUnattended(OnBtnOk, CV_Enum.eGlobal.AUTO_LEVEL_UP_CLOSE_TIME);
    }

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoOn();
    }

    public override void Hide()
    {
        base.Hide();
        // The spin loops and would not end by itself.
        Tween.Kill(_rays.Object);
    }

    public override void OnBackKey() => OnBtnOk();

    public override void ShowSample() => Open(null);
}
