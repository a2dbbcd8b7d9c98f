using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// All missions of these waters are done.
public sealed class Popup_StageClear : PopupViewController
{
    readonly List<Widget> _stars = [];

    public void Open(Action? didOk)
    {
        Next = didOk;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.Jingle_Levelup_Player);
        for (int i = 0; i < _stars.Count; i++)
        {
            _stars[i].Scale = default;
            Tween.Scale(_stars[i].Object, 1, 0.5f, Ease.OutBack).After(0.2f + i * 0.25f);
        }
        this.PressUnattended(OnBtnOk, CV_Enum.eGlobal.AUTO_LEVEL_UP_CLOSE_TIME);
    }

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoOn();
    }

    public override void OnBackKey() => OnBtnOk();
}
