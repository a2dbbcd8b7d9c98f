/*
 * Carries the player's settings through the account's slot as JSON. Save gathers the present
 * values from the managers that hold them and does nothing when nobody is signed in. Fetch loads
 * the slot and hands its values back to those managers through Apply, or calls Save when the slot
 * holds nothing usable.
 */
using System.Text.Json;
using Brinecast.Contract;

namespace Brinecast.Client;

// The player's settings follow him to wherever he signs in.
public sealed record SavedOptions(bool Sound, bool Music, bool Effects, bool Vibration, bool Reminders, CV_Enum.eUnitType Unit, int Language)
{
    static IGameService Game => PlatformService.Instance.Game;

    public static void Save()
    {
        if (!Game.IsLoggedIn) return;
        var now = new SavedOptions(CV_Sound.Instance.LoadSoundOnOff(), CV_Sound.Instance.LoadBGMOnOff(), CV_Sound.Instance.LoadEffectOnOff(), CV_Vibration.LoadOnOff(), CV_Platform.Instance.LoadPushOnOff(),
            CV_DataManager.Instance.distanceUnitType, CV_App.Instance.LoadLanguage());
        Game.SavedGameData(JsonSerializer.SerializeToUtf8Bytes(now), static _ => { });
    }

    // Who signs in for the first time brings his own.
    public static void Fetch() => Game.LoadGameData((isThere, data) =>
    {
        // False means that loading failed, which says nothing about the slot's content, so it is
        // neither applied nor overwritten.
        if (!isThere) return;
        if (Read(data) is { } saved) saved.Apply();
        else Save();
    });

    static SavedOptions? Read(byte[]? data)
    {
        // An empty slot and broken JSON both give null, upon which Fetch writes the present
        // settings.
        try { return data == null ? null : JsonSerializer.Deserialize<SavedOptions>(data); }
        catch (JsonException) { return null; }
    }

    void Apply()
    {
        CV_Sound.Instance.SaveSoundOnOff(Sound);
        CV_Sound.Instance.SaveBGMOnOff(Music);
        CV_Sound.Instance.SaveEffectOnOff(Effects);
        if (CV_Vibration.LoadOnOff() != Vibration) CV_Vibration.SaveOnOff(Vibration);
        CV_Platform.Instance.SavePushOnOff(Reminders);
        GameIoc.OptionViewModel.SetDistanceUnit(Unit);
        CV_App.Instance.SaveLanguage(Language);
        CV_App.Instance.SetLanguage();
    }
}
