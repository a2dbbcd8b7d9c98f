using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows a chest that came up with the fish. A tap opens it.</summary>
public sealed class Popup_LandingReward_Effect : PopupViewController
{
    readonly Widget _chest;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Tween.Shake(_chest.Object, 7, 0.5f).After(0.4f).Loop();
        this.PressUnattended(OnBtnOk, CV_Enum.eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    void OnBtnOk() => GoOn();

    public override void Hide()
    {
        base.Hide();
        Tween.Kill(_chest.Object);
    }

    public override bool IsCloseableAsBackKey() => false;
}
