using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class StorageTests : GameTest
{
    string SettingsFolder => Profile.PathOf("settings");

    // As after a new start of the program.
    void Restart(Action check)
    {
        using var world = new World(new GameClock(World.Clock.GetUtcNow()));
        world.Set(Profile);
        check();
    }

    [Fact]
    public void Settings_are_there_again_after_a_restart_and_their_files_tell_nothing()
    {
        CV_PlayerPrefs.SetInt("KEY_SETTING_LANGUAGE", -7);
        CV_PlayerPrefs.SetBool("KEY_SETTING_SOUND", false);
        CV_PlayerPrefs.SetString("name", "Ahab 선장");
        Restart(() =>
        {
            Assert.Equal((-7, false, "Ahab 선장"), (CV_PlayerPrefs.GetInt("KEY_SETTING_LANGUAGE"), CV_PlayerPrefs.GetBool("KEY_SETTING_SOUND", true), CV_PlayerPrefs.GetString("name")));
            Assert.Equal((4, "none"), (CV_PlayerPrefs.GetInt("name", 4), CV_PlayerPrefs.GetString("unknown", "none")));
        });
        Assert.All(Directory.GetFiles(SettingsFolder), file => Assert.Matches("^[0-9a-f]{32}\\.txt$", Path.GetFileName(file)));
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Profile.PathOf("settings.key")));
    }

    [Theory, InlineData("not Base64!"), InlineData("AAAA"), InlineData("AAAAAAAAAAAAAAAAAAAAAA=="), InlineData("")]
    public void A_tampered_setting_reads_as_the_default(string content)
    {
        CV_PlayerPrefs.SetInt("coins", 5);
        File.WriteAllText(Assert.Single(Directory.GetFiles(SettingsFolder)), content);
        Assert.Equal(-1, CV_PlayerPrefs.GetInt("coins", -1));
        CV_PlayerPrefs.SetInt("coins", 6);
        Assert.Equal(6, CV_PlayerPrefs.GetInt("coins", -1));
    }

    [Fact]
    public void Without_its_keys_the_settings_start_anew()
    {
        CV_PlayerPrefs.SetInt("coins", 5);
        File.WriteAllText(Profile.PathOf("settings.key"), "rubbish");
        Restart(() =>
        {
            Assert.Equal(-1, CV_PlayerPrefs.GetInt("coins", -1));
            CV_PlayerPrefs.SetInt("coins", 6);
        });
        Restart(() => Assert.Equal(6, CV_PlayerPrefs.GetInt("coins")));
    }

    public sealed class Catch
    {
        public string Fish = "";
        public int Length;
    }

    [Fact]
    public void Files_hold_what_was_written_last_and_nothing_else_is_read_from_them()
    {
        var path = Profile.PathOf("catch.dat");
        Assert.Null(CV_Save.LoadBinaryLocalData<Catch>(path));
        CV_Save.SaveBinaryLocalData(path, new Catch { Fish = new('x', 1000), Length = 1 });
        CV_Save.SaveBinaryLocalData(path, new Catch { Fish = "cod", Length = 12345 });
        Assert.Equal(("cod", 12345), CV_Save.LoadBinaryLocalData<Catch>(path) is { } read ? (read.Fish, read.Length) : default);
        File.WriteAllText(path, "[1, 2");
        Assert.Null(CV_Save.LoadBinaryLocalData<Catch>(path));

        CV_Save.SaveStringLocalData("best", new Catch { Fish = "eel" });
        Assert.Equal("eel", CV_Save.LoadStringLocalData<Catch>("best")?.Fish);
        Assert.Equal("", CV_Save.LoadStringLocalData("worst"));
    }
}
