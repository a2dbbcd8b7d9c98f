/*
 * Checks how the game names its version, its computer and its installation, and how animation
 * events reach their handlers. The identity tests ask repeatedly, once even from a new World on
 * the same Profile, because an identity is only of use if it stays the same.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class DeviceTests : GameTest
{
    /// <summary>
    /// Type 0 adds D and 2 adds L; a type without a letter, such as 5, leaves the dot at the end.
    /// </summary>
    [Theory, InlineData(0, "Ver 1.2.3.45.D"), InlineData(2, "Ver 1.2.3.45.L"), InlineData(5, "Ver 1.2.3.45.")]
    public void The_version_tells_the_server_type(int serverType, string text) =>
        Assert.Equal(text, new CV_ProjectInformation { BundleVersion = "1.2.3", BundleCode = 45, ServerType = serverType }.GetDisplayBuildVersion());

    [Fact]
    public void The_game_knows_its_version_and_its_installation()
    {
        Assert.NotEqual("0.0.0", CV_ProjectInformation.Load().BundleVersion);
        string id = CV_SystemInformation.USER_ID;
        Assert.Matches("^[0-9A-F]{12}$", id);
        Assert.Equal(id, CV_SystemInformation.USER_ID);
        Assert.DoesNotContain(' ', CV_SystemInformation.DeviceModel);
    }

    [Fact]
    public void A_computer_is_known_by_the_same_name_each_time()
    {
        List<string> ids = [];
        // The list is read right after the loop, so the callback has to run before the call
        // returns.
        for (int i = 0; i < 2; i++) DeviceUniqueIdentifier.GetUniqueIdentifier(ids.Add);
        Assert.Matches("^[0-9a-f]{32}$", ids[0]);
        Assert.Equal(ids[0], ids[1]);
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", DeviceUniqueIdentifier.ToMd5("abc"));
    }

    // The installation is known again by either of its two files, and needs nothing of the player's settings.
    [Theory, InlineData("installation"), InlineData("installation.copy"), InlineData("settings.key")]
    public void An_installation_survives_a_damaged_file(string file)
    {
        CV_PlayerPrefs.SetInt("coins", 5);
        string Who() => CV_SystemInformation.GetUUID() + CV_SystemInformation.GetInstallSecret();
        // Who() is asked before any damage is done; its answer is what each later start has to
        // repeat.
        string who = Who(), text = File.ReadAllText(Profile.PathOf(file));
        // An empty file, one cut off after 50 characters, and one in which each occurrence of its
        // fourth character is changed.
        foreach (string damaged in new[] { "", text[..50], text.Replace(text[3], text[3] == '0' ? '1' : '0') })
        {
            File.WriteAllText(Profile.PathOf(file), damaged);
            // A new World stands for a restart: it has the same files, but nothing remembered from
            // the old one.
            using var world = new World(new GameClock(World.Clock.GetUtcNow()));
            world.Set(Profile);
            Assert.Equal(who, Who());
        }
    }

    [Fact]
    public void Handlers_hear_the_events_of_the_models_animations()
    {
        var heard = new List<string>();
        var model = new SceneObject("partner");
        var observer = model.AddComponent<AnimationEventObserver>();
        // The animator sits on a child of the observer's object, and its looping clip fires at 0.5
        // s of each second.
        new SceneObject("body", model).AddComponent<Animator>().States = new(new Clip("gift", 1, Loop: true) { Events = [(0.5f, "gift starts")] });
        observer.Register("gift starts", () => heard.Add("first"));
        observer.Register("gift starts", () => heard.Add("second"));
        Host.Run(1);
        // The second registration didn't replace the first or join it. After this the clip fires
        // again, at 1.5 s, and nobody may hear it.
        observer.Unregister("gift starts");
        Host.Run(1);
        Assert.Equal(["first"], heard);
    }
}
