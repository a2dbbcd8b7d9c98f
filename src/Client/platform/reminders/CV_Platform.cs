/*
 * Holds the switch for reminders in memory and in the preferences. IsActivePush reads only memory,
 * so it is false until LoadPushOnOff or SavePushOnOff has run.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Keeps whether the player wants reminders.</summary>
public sealed class CV_Platform : CV_Singleton<CV_Platform>
{
    bool _isActivePush;

    public bool IsActivePush() => _isActivePush;
    public bool LoadPushOnOff() => _isActivePush = CV_PlayerPrefs.GetBool(CV_Define.KEY_SETTING_PUSH, true);

    public void SavePushOnOff(bool isActivePush)
    {
        _isActivePush = isActivePush;
        CV_PlayerPrefs.SetBool(CV_Define.KEY_SETTING_PUSH, isActivePush);
    }
}
