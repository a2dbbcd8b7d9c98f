using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What every list of settings offers. Each change holds at once.
public abstract class SettingsPopup : PopupViewController
{
    readonly Toggle _sound, _music, _effects, _vibration, _push, cmToggle, ftToggle;
    readonly Label _language;

    protected static OptionViewModel Model => GameIoc.OptionViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Refresh();
    }

    public override void Hide()
    {
        base.Hide();
        SavedOptions.Save();
        Next?.Invoke();
    }

    protected virtual void Refresh()
    {
        (_sound.On, _music.On, _effects.On) = (CV_Sound.Instance.LoadSoundOnOff(), CV_Sound.Instance.LoadBGMOnOff(), CV_Sound.Instance.LoadEffectOnOff());
        (_vibration.On, _push.On) = (CV_Vibration.LoadOnOff(), CV_Platform.Instance.LoadPushOnOff());
        _music.Interactable = _effects.Interactable = _sound.On;
        (CV_DataManager.Instance.distanceUnitType == eUnitType.cm ? cmToggle : ftToggle).On = true;
        _language.Text = CV_Localization.GetText("Setting_Language_Type", eTextCategory.Setting);
    }

    void OnBtnSound()
    {
        CV_Sound.Instance.SaveSoundOnOff(_sound.On);
        CV_Sound.Instance.PlayUiButtonSound();
        Refresh();
    }

    void OnBtnSoundBgm() => CV_Sound.Instance.SaveBGMOnOff(_music.On);

    void OnBtnSoundEffect()
    {
        CV_Sound.Instance.SaveEffectOnOff(_effects.On);
        if (_effects.On) CV_Sound.Instance.PlayUiButtonSound();
    }

    void OnBtnVibration() => CV_Vibration.SaveOnOff(_vibration.On);

    void OnBtnPush()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Model.SetPushEnable(_push.On);
    }

    void OnBtnSetDistanceUnitType(eUnitType unit)
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tab);
        Model.SetDistanceUnit(unit);
    }

    protected void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    public override void ShowSample() => Refresh();
}
