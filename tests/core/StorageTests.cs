/*
 * Tests what is kept on disk: settings, saved objects, pictures and times. Most tests write
 * something and then call Restart, which checks it in a second world with the same profile, so the
 * value must come from the files. Others damage, lock or remove files first and expect defaults
 * instead of errors. The table Kinds pairs a setter with a check for each type of array and feeds
 * one theory.
 */
using System.Drawing;
using System.Numerics;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class StorageTests : GameTest
{
    string SettingsFolder => Profile.PathOf("settings");

    // Checks what a new start of the program finds on the disk.
    void Restart(Action check)
    {
        // The new world starts at the present time of the test's clock, so time the test has let
        // pass counts as time the game was closed.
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
            // The default for the sound is true, so the false read here can only be the stored
            // value.
            Assert.Equal(
                (-7, false, "Ahab 선장"),
                (CV_PlayerPrefs.GetInt("KEY_SETTING_LANGUAGE"), CV_PlayerPrefs.GetBool("KEY_SETTING_SOUND", true), CV_PlayerPrefs.GetString("name")));
            // A value stored as a string doesn't read as a number: the caller's default comes
            // back, just as for an unknown key.
            Assert.Equal((4, "none"), (CV_PlayerPrefs.GetInt("name", 4), CV_PlayerPrefs.GetString("unknown", "none")));
        });
        // A file is named by 32 hexadecimal digits, so its name doesn't show which setting it
        // holds.
        Assert.All(Directory.GetFiles(SettingsFolder), file => Assert.Matches("^[0-9a-f]{32}\\.txt$", Path.GetFileName(file)));
        // On Unix the key file may be read and written by its owner alone.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Profile.PathOf("settings.key")));
    }

    // For each kind of value: how it is stored, and how to tell that it can be read again.
    static readonly Dictionary<string, (Action Set, Func<bool> IsKept)> Kinds = new()
    {
        ["Int"] = (() => CV_PlayerPrefs.SetIntArray("k", [int.MinValue, 7]), () => CV_PlayerPrefs.GetIntArray("k") is [int.MinValue, 7]),
        ["Float"] = (() => CV_PlayerPrefs.SetFloatArray("k", [0.1234567f, -1e20f]), () => CV_PlayerPrefs.GetFloatArray("k") is [0.1234567f, -1e20f]),
        ["String"] = (
            () => CV_PlayerPrefs.SetStringArray("k", ["Ahab 선장", "", "a\nb"]),
            () => CV_PlayerPrefs.GetStringArray("k") is ["Ahab 선장", "", "a\nb"]),
        ["Bool"] = (() => CV_PlayerPrefs.SetBoolArray("k", [true, false, true]), () => CV_PlayerPrefs.GetBoolArray("k") is [true, false, true]),
        ["Colour"] = (
            () => CV_PlayerPrefs.SetColourArray("k", [new(0.1f, 0.2f, 0.3f, 1)]),
            () => CV_PlayerPrefs.GetColourArray("k")[0] == new Vector4(0.1f, 0.2f, 0.3f, 1)),
        ["Colour32"] = (
            () => CV_PlayerPrefs.SetColour32Array("k", [Color.FromArgb(1, 2, 3, 255)]),
            () => CV_PlayerPrefs.GetColour32Array("k")[0] == Color.FromArgb(1, 2, 3, 255)),
        ["Vector2"] = (
            () => CV_PlayerPrefs.SetVector2Array("k", [new(1, 2), new(3, 4)]),
            () => CV_PlayerPrefs.GetVector2Array("k")[1] == new Vector2(3, 4)),
        ["Vector3"] = (
            () => CV_PlayerPrefs.SetVector3Array("k", [new(1, 2, 3)]),
            () => CV_PlayerPrefs.GetVector3Array("k")[0] == new Vector3(1, 2, 3)),
        ["Vector4"] = (
            () => CV_PlayerPrefs.SetVector4Array("k", [new(1, 2, 3, 4)]),
            () => CV_PlayerPrefs.GetVector4Array("k")[0] == new Vector4(1, 2, 3, 4)),
        ["Quaternion"] = (
            () => CV_PlayerPrefs.SetQuaternionArray("k", [Pose.FromAngles(10, 200, 30)]),
            () => Vector3.Distance(new(10, 200, 30), CV_PlayerPrefs.GetQuaternionArray("k")[0].ToAngles()) < 0.01f),
        ["Rect"] = (
            () => CV_PlayerPrefs.SetRectArray("k", [new(1, 2, 3, 4), new(5, 6, 7, 8)]),
            () => CV_PlayerPrefs.GetRectArray("k")[1] == new RectangleF(5, 6, 7, 8)
                && CV_PlayerPrefs.GetFloat("Rect:PlayerPrefsArray:Rect:k0-y") == 2),
    };

    /// <summary>
    /// The names alone are the test cases, because the entries hold delegates; the test looks them
    /// up in Kinds.
    /// </summary>
    public static TheoryData<string> KindNames => [.. Kinds.Keys];

    [Theory, MemberData(nameof(KindNames))]
    public void Every_kind_of_value_comes_back_as_it_was(string kind)
    {
        // Checked before anything is stored, so a check that is true regardless would be noticed.
        Assert.False(IsKept());
        Kinds[kind].Set();
        Restart(() => Assert.True(IsKept()));

        bool IsKept()
        {
            // A list pattern simply doesn't match an empty array, but the checks that use an index
            // throw on one. Both must count as not kept.
            try { return Kinds[kind].IsKept(); }
            catch (IndexOutOfRangeException) { return false; }       // nothing was kept
        }
    }

    [Fact]
    public void What_is_deleted_is_gone_under_both_names_of_the_store()
    {
        // Written through one class and deleted through the other, which works only because both
        // use the same store.
        EncryptedPlayerPrefs.SetString("UID", "me");
        CV_PlayerPrefs.SetVector2("place", new(1, 2));
        CV_PlayerPrefs.DeleteKey("UID");
        // Deleting an unknown key must neither throw nor touch the other settings.
        CV_PlayerPrefs.DeleteKey("never there");
        Assert.Equal(("nobody", new Vector2(1, 2)), (EncryptedPlayerPrefs.GetString("UID", "nobody"), CV_PlayerPrefs.GetVector2("place")));
        CV_PlayerPrefs.DeleteAll();
        Assert.Equal(new Vector2(3, 0), CV_PlayerPrefs.GetVector2("place", new(3, 0)));
    }

    /// <summary>
    /// The cases are text that isn't Base64, Base64 of 3 bytes, Base64 of 16 bytes, and an empty
    /// file.
    /// </summary>
    [Theory, InlineData("not Base64!"), InlineData("AAAA"), InlineData("AAAAAAAAAAAAAAAAAAAAAA=="), InlineData("")]
    public void A_tampered_setting_reads_as_the_default(string content)
    {
        CV_PlayerPrefs.SetInt("coins", 5);
        // Only one setting exists, so its file is the single one in the folder and needs no lookup
        // by name.
        File.WriteAllText(Assert.Single(Directory.GetFiles(SettingsFolder)), content);
        Assert.Equal(-1, CV_PlayerPrefs.GetInt("coins", -1));
        // A damaged file must not block its key: the next write replaces it.
        CV_PlayerPrefs.SetInt("coins", 6);
        Assert.Equal(6, CV_PlayerPrefs.GetInt("coins", -1));
    }

    [Fact]
    public void Without_its_keys_the_settings_start_anew()
    {
        CV_PlayerPrefs.SetInt("coins", 5);
        // Without readable keys the old value is lost and the default comes back. New keys must
        // then be stored, because the third start has to read the 6 written by the second.
        File.WriteAllText(Profile.PathOf("settings.key"), "rubbish");
        Restart(() =>
        {
            Assert.Equal(-1, CV_PlayerPrefs.GetInt("coins", -1));
            CV_PlayerPrefs.SetInt("coins", 6);
        });
        Restart(() => Assert.Equal(6, CV_PlayerPrefs.GetInt("coins")));
    }

    [Fact]
    public void Settings_are_back_after_a_start_at_which_another_program_held_their_keys()
    {
        CV_PlayerPrefs.SetInt("coins", 5);
        // FileShare.None keeps the second start from reading the keys. It must not replace them
        // then: its 6 is not kept, and the 5 can be read again once the file is free.
        using (File.Open(Profile.PathOf("settings.key"), FileMode.Open, FileAccess.Read, FileShare.None))
            Restart(() => CV_PlayerPrefs.SetInt("coins", 6));
        Restart(() => Assert.Equal(5, CV_PlayerPrefs.GetInt("coins")));
    }

    public sealed class Catch
    {
        public string Fish = "";
        public int Length;
    }

    [Fact]
    public void A_data_folder_that_cannot_be_made_is_left_to_the_title_to_tell()
    {
        // /dev/null is not a folder, so nothing can be made beneath it. Asking for the default
        // folder must still return a path and not throw.
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", "/dev/null/nothing");
        try { Assert.EndsWith("brinecast", Profile.DefaultFolder); }
        finally { Environment.SetEnvironmentVariable("XDG_DATA_HOME", null); }
    }

    [Fact]
    public void Files_hold_what_was_written_last_and_nothing_else_is_read_from_them()
    {
        string path = Profile.PathOf("catch.dat");
        Assert.Null(CV_Save.LoadBinaryLocalData<Catch>(path));
        CV_Save.SaveBinaryLocalData(path, new Catch { Fish = new('x', 1000), Length = 1 });
        // This record is much shorter than the one before it, so any remains of the old text in
        // the file would spoil the reading.
        CV_Save.SaveBinaryLocalData(path, new Catch { Fish = "cod", Length = 12345 });
        // If nothing is read, the default tuple is compared instead, and the test fails without a
        // null reference.
        Assert.Equal(("cod", 12345), CV_Save.LoadBinaryLocalData<Catch>(path) is { } read ? (read.Fish, read.Length) : default);
        // Broken content gives null, the same answer as a missing file.
        File.WriteAllText(path, "[1, 2");
        Assert.Null(CV_Save.LoadBinaryLocalData<Catch>(path));

        CV_Save.SaveStringLocalData("best", new Catch { Fish = "eel" });
        Assert.Equal("eel", CV_Save.LoadStringLocalData<Catch>("best")?.Fish);
        Assert.Equal("", CV_Save.LoadStringLocalData("worst"));

        var time = new DateTime(2026, 5, 1, 12, 0, 0, DateTimeKind.Local);
        CV_Save.SaveDateTime("notified", time);
        Assert.Equal((time, default), (CV_Save.LoadDateTime("notified", default), CV_Save.LoadDateTime("never", default)));

        // Two pixels of four bytes each. The 128 in a fourth byte checks that a partly filled
        // value comes back exactly, not just 0 and 255.
        var picture = new Pixels(2, 1) { Data = { [0] = 64, [3] = 128, [5] = 255, [7] = 255 } };
        CV_Save.SaveLocalImg(Profile.PathOf("me.png"), picture);
        Assert.Equal(picture.Data, Pixels.Decode(File.ReadAllBytes(Profile.PathOf("me.png")))!.Data);
    }

    [Fact]
    public void A_wait_goes_on_while_the_game_is_closed()
    {
        // No time has been saved yet, so there is nothing left to wait for.
        Assert.Equal(0, CV_Time.DoElapsedTime(60));
        CV_Time.SaveSaveTime();
        World.Clock.Advance(TimeSpan.FromSeconds(10));
        // Ten seconds have passed: without a length the elapsed 10 is returned, with a length of
        // 60 the remaining 50.
        Restart(() => Assert.Equal((10, 50), (CV_Time.DoElapsedTime(), CV_Time.DoElapsedTime(60))));
        World.Clock.Advance(TimeSpan.FromSeconds(60));
        // By now 70 seconds have passed, and the rest stops at 0 instead of going negative.
        Restart(() => Assert.Equal(0, CV_Time.DoElapsedTime(60)));
    }
}
