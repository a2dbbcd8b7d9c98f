using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Vibrates at certain moments of a play, unless the player has switched that off. (On a desktop the interface trembles instead.)</summary>
public static class CV_Vibration
{
    sealed class Switch { public bool IsOn = true; }

    public static bool isActiveVibration
    {
        get => World.Current.Get<Switch>().IsOn;
        private set => World.Current.Get<Switch>().IsOn = value;
    }

    public static bool LoadOnOff() => isActiveVibration = CV_PlayerPrefs.GetBool(CV_Define.KEY_SETTING_VIBRATION, true);

    public static void SaveOnOff(bool isOn)
    {
        isActiveVibration = isOn;
        CV_PlayerPrefs.SetBool(CV_Define.KEY_SETTING_VIBRATION, isOn);
        if (isOn) Vibrate();
        else Cancel();
    }

    public static void DamageTensionLine()
    {
        if (isActiveVibration) Vibrate(30);
    }

    public static void Biting() => Restart(1000);
    public static void BitePredator() => Restart(1000);
    public static void Struggle() => Restart(500);
    public static void Success() => Restart(1000);
    public static void Fail() => Restart(500);
    public static void Touch() => Restart(100);
    public static void Casting() => Restart(300);
    public static void LureDown() => Restart(30);
    public static void RunAway_PinStop() => Restart(30);
    public static void RunAway_Brake(eBrakeResult result) => Restart(result == eBrakeResult.Miss ? 0 : 1000);

    /// <summary>These tick until they are cancelled: the fish on the hook, the strike, the line that runs out.</summary>
    public static void Bite() => Tick(500, 100);
    public static void Striking() => Tick(100, 30);
    public static void Drag() => Tick(450, 30);

    static void Tick(long pause, long buzz)
    {
        Restart(buzz);
        Vibrate([0, buzz, pause, buzz], 2);
    }

    public static void Vibrate() => Vibrate(1000);
    public static void Vibrate(long milliseconds) => Vibrator.Current.Start(milliseconds / 1000f);

    /// <summary>
    /// Plays a pattern of milliseconds: a pause, a buzz, a pause and so on. After the last one it goes on from the part with the index repeat; at -1
    /// it ends.
    /// </summary>
    public static void Vibrate(long[] pattern, int repeat)
    {
        if (isActiveVibration) Vibrator.Current.Start([.. pattern.Select(ms => ms / 1000f)], repeat);
    }

    public static void Cancel() => Vibrator.Current.Cancel();

    static void Restart(long milliseconds)
    {
        if (!isActiveVibration) return;
        Cancel();
        if (milliseconds > 0) Vibrate(milliseconds);
    }
}
