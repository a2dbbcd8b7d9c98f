/*
 * Loads the stored sound, vibration and unit settings into toggles when the popup is shown, and
 * writes each one back from its own handler. Show calls the virtual Refresh, so what a subclass
 * adds there is filled in the same pass. An override has to call the base method, or the shared
 * toggles keep their old state.
 */
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The settings that all popups for settings have. Each change takes effect at once.</summary>
public abstract class SettingsPopup : PopupViewController
{
    readonly Toggle _music, _effects, _vibration, cmToggle, ftToggle;

    protected static OptionViewModel Model => GameIoc.OptionViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Refresh();
    }

    // Whoever opened the settings goes on, no matter how they are closed.
    public override void Hide()
    {
        base.Hide();
        Next?.Invoke();
    }

    /// <summary>
    /// Of the two unit toggles, only the one that matches the stored unit is touched here.
    /// </summary>
    protected virtual void Refresh()
    {
        _music.On = CV_Sound.Instance.LoadBGMOnOff();
        _effects.On = CV_Sound.Instance.LoadEffectOnOff();
        _vibration.On = CV_Vibration.LoadOnOff();
        (CV_DataManager.Instance.distanceUnitType == eUnitType.cm ? cmToggle : ftToggle).On = true;
    }

    void OnBtnSoundBgm() => CV_Sound.Instance.SaveBGMOnOff(_music.On);

    void OnBtnSoundEffect()
    {
        CV_Sound.Instance.SaveEffectOnOff(_effects.On);
        // The state is saved first, so switching effects on is confirmed with a sound and
        // switching them off stays silent.
        if (_effects.On) CV_Sound.Instance.PlayUiButtonSound();
    }

    void OnBtnVibration() => CV_Vibration.SaveOnOff(_vibration.On);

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
