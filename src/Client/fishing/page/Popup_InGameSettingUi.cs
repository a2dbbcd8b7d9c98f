using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Sound, trembling and the unit of distances, while a play waits. Each change holds at once.
public sealed class Popup_InGameSettingUi : PopupViewController
{
    readonly Toggle _music, _effects, _vibration;
    readonly Label _unit;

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

    void Refresh()
    {
        (_music.On, _effects.On, _vibration.On) = (CV_Sound.Instance.LoadBGMOnOff(), CV_Sound.Instance.LoadEffectOnOff(), CV_Vibration.LoadOnOff());
        _unit.Key = CV_DataManager.Instance.distanceUnitType == CV_Enum.eUnitType.cm ? "InGame/InGame_UnitMetres" : "InGame/InGame_UnitYards";
    }

    void OnBtnClose() => FlowNavigationHelper.Pop(this);
    void OnBtnSoundBgm() => CV_Sound.Instance.SaveBGMOnOff(_music.On);
    void OnBtnVibration() => CV_Vibration.SaveOnOff(_vibration.On);

    void OnBtnSoundEffect()
    {
        CV_Sound.Instance.SaveEffectOnOff(_effects.On);
        if (_effects.On) CV_Sound.Instance.PlayUiButtonSound();
    }

    void OnBtnSetDistanceUnitType()
    {
        var data = CV_DataManager.Instance;
        data.distanceUnitType = data.distanceUnitType == CV_Enum.eUnitType.cm ? CV_Enum.eUnitType.ft : CV_Enum.eUnitType.cm;
        CV_App.Instance.SaveDistanceUnitType();
        Refresh();
    }

    public override void ShowSample() => Refresh();
}
