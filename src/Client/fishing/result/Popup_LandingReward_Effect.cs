using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows a chest that came up with the fish. A tap opens it.</summary>
public sealed class Popup_LandingReward_Effect : PopupViewController
{
    const float Admired = 1.6f;                          // seconds for which the player first sees the landed fish alone

    readonly Widget _found, _chest, _rays;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _found.Active = false;
        Invoke(ShowChest, Admired);
        this.PressUnattended(OnBtnOk, Admired + CV_App.Instance.GetGlobal(CV_Enum.eGlobal.ADD_REWARD_POPUP_CLOSE_TIME));
    }

    void ShowChest()
    {
        _found.Active = true;
        _found.Alpha = 0;
        Tween.Fade(_found, 1, 0.25f);
        Tween.Shake(_chest.Object, 7, 0.5f).After(0.4f).Loop();
        Tween.Spin(_rays.Object, new(0, 0, -360), 24).Loop();
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Pop_Open);
    }

    void OnBtnOk() => GoOn();

    public override void Hide()
    {
        base.Hide();
        CancelInvoke(ShowChest);
        Tween.Kill(_chest.Object);
        Tween.Kill(_rays.Object);
    }

    public override bool IsCloseableAsBackKey() => false;
}
