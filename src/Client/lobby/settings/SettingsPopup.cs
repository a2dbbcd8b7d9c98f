using Brinecast.Engine;

namespace Brinecast.Client;

// The few settings that a small popup has room for. Each change holds at once.
public abstract class SettingsPopup : PopupViewController
{
    readonly Toggle _music, _effects, _vibration;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Refresh();
    }

    public override void Hide()
    {
        base.Hide();
        Next?.Invoke();
    }

    protected virtual void Refresh() =>
        (_music.On, _effects.On, _vibration.On) = (CV_Sound.Instance.LoadBGMOnOff(), CV_Sound.Instance.LoadEffectOnOff(), CV_Vibration.LoadOnOff());

    protected virtual void OnBtnClose() => FlowNavigationHelper.Pop(this);
    void OnBtnSoundBgm() => CV_Sound.Instance.SaveBGMOnOff(_music.On);
    void OnBtnVibration() => CV_Vibration.SaveOnOff(_vibration.On);

    void OnBtnSoundEffect()
    {
        CV_Sound.Instance.SaveEffectOnOff(_effects.On);
        if (_effects.On) CV_Sound.Instance.PlayUiButtonSound();
    }

    public override void ShowSample() => Refresh();
}
